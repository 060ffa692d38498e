/*
 * Builds the form for a heating circuit and manages the fittings and manifolds that belong to it.
 * Simple values are bound to controls, and several switches also govern the visibility of the
 * fields that depend on them. The two lists share one scheme: BindListe gets the rows and the
 * actions to add, remove and open, and the latter two kinds of entry have forms of their own that
 * can add the next one.
 */
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a heating circuit, with its fittings and manifolds.</summary>
public sealed class VC_HeizkreisAssistent(Heizkreis heizkreis)
    : FormViewController<Heizkreis>(heizkreis, new("Weiterer Heizkreis", "Another circuit"))
{
    protected override string Name => Record.Bezeichnung;

    protected override void Adjust() => Record.CorrectMischer();

    protected override ContentView CreateView()
    {
        var view = new View_HeizkreisAssistent();
        Bindings.Add(HeizkreisSkizze.Teile.Of).Follow(view.Schema.Show);
        Bindings.BindKreis(view.Bezeichnung, view.LaengsterStrang, view.VorlaufGewuenscht, view.Vorlauftemperatur,
            (kreis, isOn) => kreis.ChangeVorlaufGewuenscht(isOn));
        Bindings.Add(kreis => kreis.Vorlauftemperatur_Gewuenscht).Follow(isOn => view.Vorlauftemperatur.IsVisible = isOn);
        Bindings.BindMischer(view.UeberMischer, view.Mischer, view.Kvs);
        // Mixer and Kvs appear only when the flow temperature is set by a mixer. HasKvs, bound
        // next, governs separately whether the visible Kvs field can be used.
        Bindings.Add(kreis => kreis.Temperatur_ueber_Mischer).Follow(isOn => view.Mischer.IsVisible = view.Kvs.IsVisible = isOn);
        Bindings.Add(HeizkreisFields.HasKvs).Follow(view.Kvs.SetInteractable);

        // The block binds itself to this form's bindings; the card around it is shown or hidden
        // once, from the type of system when the view is created.
        view.Pumpe.Bind(Bindings);
        // With a regulator in every branch only the heat generator has a pump.
        view.PumpenKarte.IsVisible = Record.Haus.Waermeerzeuger.Anlagentyp != Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang;

        Bindings.Add(kreis => kreis.DiffdruckVorhanden, (kreis, isOn) => kreis.DiffdruckVorhanden = isOn).In(view.Diffdruck)
            .Follow(isOn => view.Einstellbereich.IsVisible = isOn);
        // The control works with double, the record with int. The cast back cuts the fraction, so
        // 12.7 is stored as 12; the same goes for the upper limit and the trigger point.
        Bindings.Add(kreis => (double)kreis.DiffdruckVon, (kreis, mbar) => kreis.DiffdruckVon = (int)mbar).In(view.DiffdruckVon);
        Bindings.Add(kreis => (double)kreis.DiffdruckBis, (kreis, mbar) => kreis.DiffdruckBis = (int)mbar).In(view.DiffdruckBis);
        Bindings.Add(kreis => kreis.UeberstromventilVorhanden, (kreis, isOn) => kreis.UeberstromventilVorhanden = isOn).In(view.Ueberstromventil)
            .Follow(isOn => view.Ansprechpunkt.IsVisible = isOn);
        Bindings.Add(kreis => (double)kreis.UeberstromventilAnsprechpunkt, (kreis, mbar) => kreis.UeberstromventilAnsprechpunkt = (int)mbar)
            .In(view.Ansprechpunkt);

        BindListe<Sondereinbau>(view.Sondereinbauten, kreis => kreis.Sondereinbauten.Select(ToZeile), AddSondereinbau, new("Sondereinbau löschen?"),
            new("Wollen Sie den Sondereinbau wirklich löschen?"), Record.RemoveSondereinbau, OpenSondereinbau);
        // Manifolds belong to floor circuits only. The kind is read once here, not bound.
        view.Verteiler.IsVisible = Record.Fussbodenheizkreis;
        BindListe<Verteiler>(view.Verteiler, GetVerteiler, AddVerteiler, new("Verteiler löschen?"),
            new("Wollen Sie den Verteiler wirklich löschen?"), RemoveVerteiler, OpenVerteiler);
        return view;
    }

    /// <summary>
    /// Fittings with a heat meter get the counter icon, the others the valve icon.
    /// </summary>
    private static AssistentListe.Zeile ToZeile(Sondereinbau einbau) => new(
        einbau, einbau.Beschreibung, einbau.Info, einbau.Typ == Tervana_SondereinbauTyp.mit_WMZ ? "counter" : "pipe-valve");

    /// <summary>Floor heatings need one: the last stays.</summary>
    private static IEnumerable<AssistentListe.Zeile> GetVerteiler(Heizkreis kreis) => kreis.Verteiler.Select(verteiler =>
        new AssistentListe.Zeile(verteiler, verteiler.Bezeichnung, verteiler.Info, "verteiler", kreis.Verteiler.Count > 1));

    private void AddSondereinbau() => Create(Record.CreateSondereinbau, OpenSondereinbau);

    private void AddVerteiler() => Create(Record.CreateVerteiler, OpenVerteiler);

    /// <summary>
    /// Wraps the record's method to give BindListe the bool its remove action has to return.
    /// </summary>
    private bool RemoveVerteiler(Verteiler verteiler)
    {
        Record.RemoveVerteiler(verteiler);
        return true;
    }

    /// <summary>
    /// Passing AddSondereinbau as AddNext closes a loop: the fitting's form can create the next
    /// fitting of this circuit and open it.
    /// </summary>
    private void OpenSondereinbau(Sondereinbau einbau) => Open(() => new VC_SondereinbauAssistent(einbau) { AddNext = AddSondereinbau });

    private void OpenVerteiler(Verteiler verteiler) => Open(() => new VC_VerteilerAssistent(verteiler) { AddNext = AddVerteiler });
}
