using Avalonia.Controls.Primitives;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A pump of the catalogue, which opens by a tap on any of its values.</summary>
internal sealed class GridPump : GridRow<Heizkreispumpe>
{
    public GridPump()
        : base(Spalte.Pumpe)
    {
        Show(Add(new ValueField()), pumpe => pumpe.Name);
        Show(AddNamed(new ValueField()), pumpe => pumpe.Hersteller);
        Show(AddNamed(new ValueField()), pumpe => GetDescription(pumpe.Typ));
        Show(AddNamed(new ValueField()), pumpe => GetDescription(pumpe.Nennweite));
        Show(AddNamed(new ValueField()), pumpe => GetDescription(pumpe.Energielabel));
        Bindings.Add(pumpe => pumpe.Austauschbar, (pumpe, isOn) => pumpe.Austauschbar = isOn).In(AddNamed(new ToggleButton()));
    }

    private void Show(ValueField field, Func<Heizkreispumpe, string> value)
    {
        Bindings.Add(value).Follow(field.Show);
        field.Classes.Add("plain");
        field.Click += (_, _) => PumpenFilter.Open(Bindings.Record!);
    }
}
