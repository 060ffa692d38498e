using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What a heating surface gives, and its place in the system.</summary>
internal sealed class GridHeating : GridRow<Heizung>
{
    public GridHeating()
        : base(Spalte.Heizflaeche)
    {
        AddText(heizung => HeizungFields.Arten.First(art => art.value.Equals(heizung.RadiatorTyp)).i18n_text.Current);
        AddText(heizung => heizung.Leistung.DoubleToString("0.##") + " W");
        var entfernung = Add(new SelectionField());
        entfernung.SetList(HeizungFields.Entfernungen);
        Bindings.Add(heizung => heizung.Entfernung, (heizung, neu) => heizung.Entfernung = neu).In(entfernung);
        Bindings.BindHeizkreis(Add(new SelectionField()));
        Bindings.Add(heizung => heizung.Austauschbar, (heizung, isOn) => heizung.Austauschbar = isOn).In(Add(new ToggleButton()));
    }
}
