/*
 * Builds the form for a heating that is laid in the floor. It edits the same record type as the
 * radiator form but binds the floor's construction, pipes and manifold in place of a radiator's
 * dimensions. CreateView makes the view and registers its controls on Bindings.
 */
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a floor heating of a room.</summary>
public sealed class VC_FussbodenheizungAssistent(Heizung fussbodenheizung)
    : FormViewController<Heizung>(fussbodenheizung, new("Weitere Fußbodenheizung", "Another floor heating"))
{
    protected override string Name => Record.Bezeichnung;

    protected override void Adjust() => Record.Anpassen();

    protected override ContentView CreateView()
    {
        var view = new View_FussbodenheizungAssistent();
        Bindings.Add(heizung => heizung.Bezeichnung, (heizung, name) => heizung.Bezeichnung = name).In(view.Bezeichnung);
        // Two buttons share one property: each stands for the value given beside it.
        Bindings.Add(heizung => heizung.Fussbodenaufbau, (heizung, aufbau) => heizung.Fussbodenaufbau = aufbau)
            .In(view.Nass, Tervana_Fussbodenaufbau.nass).In(view.Trocken, Tervana_Fussbodenaufbau.trocken);
        Bindings.BindFussboden(view.Bodenbelag, view.Estrich, view.Durchmesser, view.Verlegeabstand, view.Flaeche);
        Bindings.BindSkizze(view.Skizze);
        Bindings.BindHeizkreis(view.Heizkreis);
        Bindings.BindVerteiler(view.Verteiler);
        view.Ventile.Bind(Bindings);
        return view;
    }
}
