using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The page of a heating circuit.</summary>
public sealed class CircuitDataViewController(Heizkreis heizkreis) : RecordViewController<Heizkreis>(heizkreis)
{
    public override I18n_String Title => new(Record.Bezeichnung);

    protected override Heizkreis? Find(Guid uuid) => Haus?.Heizkreise.GetValueOrDefault(uuid);

    protected override void Adjust(Heizkreis record) => record.CorrectMischer();

    protected override ContentView CreateView()
    {
        var view = new CircuitDataView();
        Bindings.BindKreis(view.Bezeichnung, view.LaengsterStrang, view.VorlaufGewuenscht, view.Vorlauftemperatur,
            (kreis, isOn) => kreis.Vorlauftemperatur_Gewuenscht = isOn);
        Bindings.Add(kreis => kreis.Vorlauftemperatur_Gewuenscht).Follow(isOn => view.Felder.Show(view.Vorlauftemperatur, isOn));
        Bindings.BindMischer(view.UeberMischer, view.Mischer, view.Kvs);
        Bindings.Add(kreis => kreis.Temperatur_ueber_Mischer).Follow(isOn => view.Felder.Show(view.Mischer, isOn));
        Bindings.Add(HeizkreisFields.HasKvs).Follow(hasKvs => view.Felder.Show(view.Kvs, hasKvs));
        Bindings.BindPumpe(view.PumpeVorhanden, view.Pumpe);
        Bindings.Add(kreis => kreis.Pumpe_Vorhanden).Follow(isOn => view.Felder.Show(view.Pumpe, isOn));
        // With a regulator in every branch only the heat generator is given a pump.
        Bindings.Add(kreis => kreis.Haus.Waermeerzeuger.Anlagentyp != Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang)
            .Follow(isFree => view.Felder.Show(view.PumpeVorhanden, isFree));
        view.Pumpe.Click += (_, _) => Select(Record.Pumpe);
        return view;
    }
}
