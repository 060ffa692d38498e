using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The page of the heat generator.</summary>
public sealed class HeatGeneratorDataViewController(Waermeerzeuger waermeerzeuger) : RecordViewController<Waermeerzeuger>(waermeerzeuger)
{
    public override I18n_String Title => new("Wärmeerzeuger", "Heat generator");

    protected override Waermeerzeuger? Find(Guid uuid) => Haus?.Waermeerzeuger is { } erzeuger && erzeuger.UUID == uuid ? erzeuger : null;

    protected override ContentView CreateView()
    {
        var view = new HeatGeneratorDataView();
        Bindings.BindErzeuger(view.Quelle, view.Hersteller, view.Typ, view.Baujahr);
        Bindings.Add(erzeuger => erzeuger.Brennwert, (erzeuger, isOn) => erzeuger.Brennwert = isOn).In(view.Brennwert);
        Bindings.Add(erzeuger => (double)erzeuger.MaxKesseltemperatur, (erzeuger, grad) => erzeuger.MaxKesseltemperatur = (int)grad).In(view.MaxKessel);
        Bindings.Add(erzeuger => (double)erzeuger.MaxVorlauftemperatur, (erzeuger, grad) => erzeuger.MaxVorlauftemperatur = (int)grad).In(view.MaxVorlauf);
        Bindings.Add(erzeuger => (double)erzeuger.MaxRuecklauftemperatur, (erzeuger, grad) => erzeuger.MaxRuecklauftemperatur = (int)grad)
            .In(view.MaxRuecklauf);
        Bindings.Add(erzeuger => erzeuger.MindestvorlaufGefordert, (erzeuger, isOn) => erzeuger.MindestvorlaufGefordert = isOn)
            .In(view.Mindestvorlauf).Follow(isOn => view.Felder.Show(view.MinVorlauf, isOn));
        Bindings.Add(erzeuger => (double)erzeuger.MindestvorlaufTemperatur, (erzeuger, grad) => erzeuger.MindestvorlaufTemperatur = (int)grad)
            .In(view.MinVorlauf);
        Bindings.BindAnlagentyp(view.Anlagentyp, jeHeizkreis: true);
        Bindings.BindPumpe(view.PumpeVorhanden, view.Pumpe);
        Bindings.Add(erzeuger => erzeuger.Waermequelle == Waermequelle.Heizkessel).Follow(isKessel =>
        {
            foreach (var field in (Avalonia.Controls.Control[])[view.Hersteller, view.Typ, view.Baujahr, view.Brennwert, view.MaxKessel])
                view.Felder.Show(field, isKessel);
            view.Felder.Show(view.MaxVorlauf, !isKessel);
            view.Felder.Show(view.MaxRuecklauf, !isKessel);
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
