/*
 * Builds the form for a radiator: CreateView creates the view and binds name, type, dimensions,
 * circuit, distance to the pump and valves to the heating record. The radiator type is bound twice
 * over, once as the user's choice and once to let the view adapt its fields.
 */
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a radiator of a room.</summary>
public sealed class VC_HeizkoerperAssistent(Heizung heizung)
    : FormViewController<Heizung>(heizung, new("Weiterer Heizkörper", "Another radiator"))
{
    protected override string Name => Record.Bezeichnung;

    protected override void Adjust() => Record.Anpassen();

    protected override ContentView CreateView()
    {
        var view = new View_HeizkoerperAssistent();
        Bindings.Add(heizung => heizung.Bezeichnung, (heizung, name) => heizung.Bezeichnung = name).In(view.Bezeichnung);
        Bindings.BindArt(view.Bauart, HeizungFields.Heizkoerperarten);
        // Only reads: the choice itself is made through BindArt, and this passes the resulting
        // type to the view.
        Bindings.Add(heizung => heizung.RadiatorTyp).Follow(view.ShowBauart);
        Bindings.BindMasse(view.HKTyp, view.Hoehe, view.Tiefe, view.Laenge, view.Gliederzahl, view.Leistung);
        Bindings.BindSonderbauform(view.Exponent, view.Normtemperatur);
        Bindings.BindSkizze(view.Skizze);
        Bindings.Add(heizung => heizung.Austauschbar, (heizung, isOn) => heizung.Austauschbar = isOn).In(view.Austauschbar);
        Bindings.BindHeizkreis(view.Heizkreis);
        // Three buttons stand for one property, so choosing one distance replaces the other.
        Bindings.Add(heizung => heizung.Entfernung, (heizung, entfernung) => heizung.Entfernung = entfernung)
            .In(view.Nah, HeizkoerperDistanceToPump.nah).In(view.Mittel, HeizkoerperDistanceToPump.mittel).In(view.Weit, HeizkoerperDistanceToPump.weit);
        view.Ventile.Bind(Bindings);
        return view;
    }
}
