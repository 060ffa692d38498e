using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The page of the heat generator.</summary>
public sealed class HeatGeneratorDataViewController(Waermeerzeuger waermeerzeuger) : RecordViewController<Waermeerzeuger>(waermeerzeuger)
{
    internal static readonly I18n_String Frage = new(
        "Wenn Sie diesen Anlagentyp wählen, werden alle bestehende Pumpen entfernt. Wollen Sie fortfahren?",
        "If you choose this type of system, all present pumps are removed. Do you want to continue?");

    public override I18n_String Title => new("Wärmeerzeuger", "Heat generator");

    protected override Waermeerzeuger? Find(Guid uuid) => Haus?.Waermeerzeuger is { } erzeuger && erzeuger.UUID == uuid ? erzeuger : null;

    protected override ContentView CreateView()
    {
        var view = new HeatGeneratorDataView();
        view.Quelle.SetList(WaermeerzeugerFields.Quellen);
        view.Anlagentyp.SetList(WaermeerzeugerFields.Anlagentypen);
        Bindings.AddQuelle().In(view.Quelle);
        Bindings.BindKessel(view.Hersteller, view.Typ, view.Baujahr);
        Bindings.Add(erzeuger => erzeuger.Brennwert, (erzeuger, isOn) => erzeuger.Brennwert = isOn).In(view.Brennwert);
        Bindings.BindTemperaturen(view.MaxKessel, view.MaxVorlauf, view.MaxRuecklauf, view.Mindestvorlauf, view.MinVorlauf);
        Bindings.Add(erzeuger => erzeuger.MindestvorlaufGefordert).Follow(isOn => view.Felder.Show(view.MinVorlauf, isOn));
        Bindings.AddAnlagentyp(jeHeizkreis: true, _ => Frage).In(view.Anlagentyp);
        Bindings.BindPumpe(view.PumpeVorhanden, view.Pumpe);
        Bindings.Add(erzeuger => erzeuger.Waermequelle == Waermequelle.Heizkessel).Follow(isKessel =>
        {
            view.Felder.Show(isKessel, view.Hersteller, view.Typ, view.Baujahr, view.Brennwert, view.MaxKessel);
            view.Felder.Show(!isKessel, view.MaxVorlauf, view.MaxRuecklauf);
        });
        Bindings.Add(erzeuger => erzeuger.Anlagentyp).Follow(typ =>
        {
            view.Schema.Show(typ);
            view.Felder.Show(view.PumpeVorhanden, typ == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        });
        Bindings.Add(erzeuger => erzeuger.Pumpe_Vorhanden).Follow(isOn => view.Felder.Show(view.Pumpe, isOn));
        view.Pumpe.Click += (_, _) => Select(Record.Pumpe);
        return view;
    }
}
