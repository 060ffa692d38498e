/*
 * Builds the form of one Sondereinbau, whose values come from a catalogue chosen by its type.
 * Picking a type or a catalogue row writes through SetData, and the other fields follow the
 * record.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a special fitting of a heating circuit.</summary>
public sealed class VC_SondereinbauAssistent(Sondereinbau einbau)
    : FormViewController<Sondereinbau>(einbau, new("Weiterer Sondereinbau", "Another fitting"))
{
    protected override string Name => "Sondereinbau";

    protected override void Adjust() => Record.CorrectEinbau();

    protected override ContentView CreateView()
    {
        var view = new View_SondereinbauAssistent();
        // A new type takes over the first row of its catalogue, so each catalogue needs at least
        // one row.
        Bindings.Add(einbau => einbau.Typ, (einbau, typ) => einbau.SetData(Sondereinbau.GetKatalog(typ)[0]))
            .In(view.OhneWMZ, Tervana_SondereinbauTyp.ohne_WMZ).In(view.WMZ, Tervana_SondereinbauTyp.mit_WMZ);
        Bindings.AddChoice(view.Einbau, einbau => [.. Sondereinbau.GetKatalog(einbau.Typ).Select(row => new FieldProperty(row, new(row.Beschreibung)))],
            einbau => einbau.Einbau, (einbau, row) => einbau.SetData(row));
        Bindings.Add(einbau => einbau.Kvs, (einbau, kvs) => einbau.Kvs = kvs).In(view.Kvs);
        // Kvs can be edited only while the fitting has HatEigenenKvs.
        Bindings.Add(einbau => einbau.HatEigenenKvs).Follow(view.Kvs.SetInteractable);
        return view;
    }
}
