using Avalonia.Controls.Primitives;
using Pelvora.Capture;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A pump of the catalogue, which opens by a tap on any of its values.</summary>
internal sealed class GridPump : GridRow<Heizkreispumpe>
{
    public GridPump()
        : base(Spalte.Pumpe)
    {
        AddValue(pumpe => pumpe.Name);
        AddValue(pumpe => pumpe.Hersteller);
        AddValue(pumpe => GetDescription(pumpe.Typ));
        AddValue(pumpe => GetDescription(pumpe.Nennweite));
        AddValue(pumpe => GetDescription(pumpe.Energielabel));
        Bindings.Add(pumpe => pumpe.Austauschbar, (pumpe, isOn) => pumpe.Austauschbar = isOn).In(AddNamed(new ToggleButton()));
    }

    private void AddValue(Func<Heizkreispumpe, string> value)
    {
        var field = AddNamed(new ValueField());
        Bindings.Add(value).Follow(field.Show);
        field.Classes.Add("plain");
        field.Click += (_, _) => PumpenFilter.Open(Bindings.Record!);
    }
}
