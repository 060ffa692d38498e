/*
 * Connects the fields of the heating page with the hub: a binding shows the value that a message
 * brings and sends back what the user enters. Most fields write just their own value. Heat
 * transfer and generator go through Store, where Heizungswahl works out the values that depend on
 * them and the four are sent together. The Follow callbacks only adapt lists and visibility to the
 * value that has arrived; they store nothing.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The page "Heizung". What the fields offer follows the stored values; what does not fit any more is changed only when
/// the user changes what it depends on.</summary>
public sealed partial class HeizungSettings : AnlagenPage
{
    /// <summary>Everything older is one choice.</summary>
    private const int FirstYear = 1950;

    public HeizungSettings()
        : base(TechnicTypes.HeatingBoiler, ProgrammKontext.Heizung, AppGlobal.GUIState3D.Heat_Heating, Hub.setHeizung_Bearbeitet, Hub.SetHeizung_Bearbeitet)
    {
        InitializeComponent();
        cboWaermeUebergabe.SetList(HeizungTexte.WaermeUebergaben);
        cboWaermeerzeuger.SetList(HeizungTexte.Items(HeizungSelection.Dezentral, GetDescription));
        cboDaemmquali.SetList(HeizungTexte.DaemmQualitaeten);
        cboAuslegung.SetList(HeizungTexte.Items(Enum.GetValues<eAuslegung>(), GetDescription));
        // In 2024 the range has 2024 - 1950 + 1 = 75 years, turned round to run from 2024 down to
        // 1950, with 1949 behind them for everything older. Range throws on a negative count, so
        // Math.Max covers a clock that is set before 1950.
        cboBaujahr.SetList(
        [
            .. Enumerable.Range(FirstYear, Math.Max(0, DateTime.Today.Year - FirstYear + 1)).Reverse().Select(year => new FieldProperty(year)),
            new FieldProperty(FirstYear - 1, new I18n_String("vor 1950", "before 1950")),
        ]);
        // Names a fuel that the current list does not hold, such as a stored one that the
        // generator does not burn.
        cboBrennstoff.NameMissing = brennstoff => new I18n_String(HeizungTexte.TextOf((eBrennstoff)brennstoff));

        Bindings.Add(Hub.setWaermeUebergabe, (_, uebergabe, _) => Store(heizung => heizung.Change(uebergabe))).In(cboWaermeUebergabe).Follow(ShowUebergabe);
        Bindings.Add(Hub.setTemperaturRegelung, Hub.SetTemperaturRegelung).In(cboTempRegelung);
        Bindings.Add(Hub.setDaemmQualitaet, Hub.SetDaemmQualitaet).In(cboDaemmquali);
        Bindings.Add(Hub.setAuslegung, Hub.SetAuslegung).In(cboAuslegung);
        // Two controls share this value: the list for decentral generators and the button for
        // central ones. ShowUebergabe decides which of them is seen.
        Bindings.Add(Hub.setWaermeErzeuger, (_, erzeuger, _) => Store(heizung => heizung.Change(erzeuger))).In(cboWaermeerzeuger)
            .In(btnWaermeerzeuger.SetValue, send => btnWaermeerzeuger.OnValueChanged += send)
            .Follow(erzeuger => Offer(cboBrennstoff, HeizungTexte.Items(HeizungSelection.GetBrennstoffe(erzeuger), HeizungTexte.TextOf)));
        Bindings.Add(Hub.setBrennstoff, Hub.SetBrennstoff).In(cboBrennstoff);
        // Only the year counts. A stored 1920 is raised to 1949 and so meets the entry "vor 1950";
        // a chosen year is sent as its first of January.
        Bindings.Add(Hub.setBaujahr, Hub.SetBaujahr).In(
            date => cboBaujahr.SetValue(Math.Max(date.Year, FirstYear - 1)),
            send => cboBaujahr.OnPropertyChanged += year => send(new DateTime((int)year.value, 1, 1)));
        Bindings.Add(Hub.setLeistung, Hub.SetLeistung).In(inputLeistung);
        Bindings.Add(Hub.setBeheizterBereich, Hub.SetBeheizterBereich).In(chkBeheizterBereich);
    }

    /// <summary>The choices that hang together are stored together, or not at all.</summary>
    private static void Store(Func<Heizungswahl, Heizungswahl> change)
    {
        // Without a current installation there is nothing to change, and the entry is dropped.
        if (DataManager.Instance.Current_Anlagentechnik is not { } anlage)
            return;
        var stored = new Heizungswahl(anlage.WaermeUebergabe, anlage.TemperaturAuslegung, anlage.WaermeErzeuger, anlage.Brennstoff);
        var heizung = change(stored);
        // A record struct compares by its values, so choosing what is already stored sends
        // nothing.
        if (heizung == stored)
            return;

        // From Dezentral with a decentral generator to Fussboden, for example, this sends the
        // first control for Fussboden, Standard_Kessel, and the old fuel if that boiler burns it,
        // otherwise the boiler's first fuel.
        anlage.ReceiveTogether(() =>
        {
            Hub.SetTemperaturRegelung(Sender.GUI, heizung.TemperaturRegelung);
            Hub.SetWaermeErzeuger(Sender.GUI, heizung.WaermeErzeuger);
            Hub.SetBrennstoff(Sender.GUI, heizung.Brennstoff);
            Hub.SetWaermeUebergabe(Sender.GUI, heizung.WaermeUebergabe);
        });
    }

    /// <summary>Another list for a field, which goes on showing its value.</summary>
    private static void Offer(SelectionField field, IReadOnlyList<FieldProperty> items)
    {
        // Read before the list is replaced. The value is set again even if the new list lacks it,
        // so a new list alone does not turn into a new choice.
        var shown = field.SelectedProperty;
        field.SetList(items);
        if (shown is not null)
            field.SetValue(shown.value);
    }

    private void ShowUebergabe(eWaermeUebergabe uebergabe)
    {
        // Each value but Dezentral counts as central. For Dezentral the list of controls stays as
        // it is, just as Heizungswahl keeps the stored control then.
        var isZentral = uebergabe != eWaermeUebergabe.Dezentral;
        pnlCentralElements.IsVisible = btnWaermeerzeuger.IsVisible = isZentral;
        cboWaermeerzeuger.IsVisible = !isZentral;
        if (isZentral)
            Offer(cboTempRegelung, HeizungTexte.Items(HeizungSelection.GetTemperaturRegelungen(uebergabe), GetDescription));
    }
}
