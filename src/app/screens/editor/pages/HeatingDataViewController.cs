using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of a heating surface.</summary>
public class HeatingDataViewController(Heizung heizung) : RecordViewController<Heizung>(heizung)
{
    public override I18n_String Title => new(Record.Bezeichnung);

    protected override Heizung? Find(Guid uuid) =>
        Raeume.Select(raum => raum.Heizkoerper.GetValueOrDefault(uuid)).FirstOrDefault(heizung => heizung is not null);

    protected override void Adjust(Heizung record) => record.Anpassen();

    protected override ContentView CreateView()
    {
        var view = new HeatingDataView();
        Bind(view);
        Bindings.BindArt(view.Art, HeizungFields.Arten);
        Bindings.Add(heizung => heizung.Bezeichnung, (heizung, name) => heizung.Bezeichnung = name).In(view.Bezeichnung);
        Bindings.BindHeizkreis(view.Heizkreis);
        Bindings.BindVerteiler(view.Verteiler);
        view.Entfernung.SetList(HeizungFields.Entfernungen);
        Bindings.Add(heizung => heizung.Entfernung, (heizung, neu) => heizung.Entfernung = neu).In(view.Entfernung);
        Bindings.Add(heizung => heizung.Austauschbar, (heizung, isOn) => heizung.Austauschbar = isOn).In(view.Austauschbar);
        return view;
    }

    /// <summary>What templates have too.</summary>
    protected void Bind(HeatingDataView view)
    {
        Bindings.Add(heizung => heizung.RadiatorTyp).Follow(view.ShowArt);
        Bindings.BindMasse(view.HKTyp, view.Hoehe, view.Tiefe, view.Laenge, view.Gliederzahl, view.Leistung);
        Bindings.BindSonderbauform(view.Exponent, view.Normtemperatur);
        view.Aufbau.SetList(HeizungFields.Aufbauten);
        Bindings.Add(heizung => heizung.Fussbodenaufbau, (heizung, neu) => heizung.Fussbodenaufbau = neu).In(view.Aufbau);
        Bindings.BindFussboden(view.Belag, view.Estrich, view.Durchmesser, view.Abstand, view.Flaeche);
        Bindings.BindSkizze(view.Heizkoerper);
        Bindings.BindSkizze(view.Boden);
        view.Ventile.Bind(Bindings);
    }
}
