/*
 * Supplies the choices and bindings with which forms edit a heat generator. BindKessel and
 * BindTemperaturen put their values straight into the controls they are given. AddQuelle and
 * AddAnlagentyp instead return the bound value, so that the caller decides which control shows it.
 * A new installation type may first have to be confirmed by the user, because it can cost the
 * building pumps.
 */
using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>What is recorded of a heat generator.</summary>
internal static class WaermeerzeugerFields
{
    private static readonly I18n_String s_title = new("Pumpen entfernen?", "Delete pumps?");

    public static IReadOnlyList<FieldProperty> Quellen { get; } =
    [
        new(Waermequelle.Heizkessel, new("Heizkessel", "Boiler")),
        new(Waermequelle.Nah_Fernwaerme, new("Nah- oder Fernwärme", "Local or district heating")),
    ];

    public static IReadOnlyList<FieldProperty> Anlagentypen { get; } =
    [
        new(Gebaeude_Anlagentyp.ein_Heizkreis, new("ein Heizkreis")),
        new(Gebaeude_Anlagentyp.druckloser_Verteiler_mehrere_Straenge, new("druckloser Verteiler & mehrere Stränge")),
        new(Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang, new("Differenzdruckregler pro Strang")),
    ];

    /// <summary>Boiler, or local or district heating.</summary>
    public static PanelValue<Waermequelle> AddQuelle(this RecordBindings<Waermeerzeuger> bindings) =>
        bindings.Add(erzeuger => erzeuger.Waermequelle, (erzeuger, neu) => erzeuger.Waermequelle = neu);

    public static void BindKessel(this RecordBindings<Waermeerzeuger> bindings, TextField hersteller, TextField typ, SelectionField baujahr)
    {
        // The choices come from a shared list of years; what is picked goes into the record
        // through the last binding below.
        baujahr.SetList(Jahre.Heizkessel);
        bindings.Add(erzeuger => erzeuger.Hersteller, (erzeuger, text) => erzeuger.Hersteller = text).In(hersteller);
        bindings.Add(erzeuger => erzeuger.Typ, (erzeuger, text) => erzeuger.Typ = text).In(typ);
        bindings.Add(erzeuger => erzeuger.Baujahr, (erzeuger, jahr) => erzeuger.Baujahr = jahr).In(baujahr);
    }

    /// <summary>
    /// The switch for the minimum supply temperature and the temperature itself are separate
    /// bindings. Nothing here clears or hides the number when the switch goes off.
    /// </summary>
    public static void BindTemperaturen(this RecordBindings<Waermeerzeuger> bindings, CustomInput maxKessel, CustomInput maxVorlauf,
        CustomInput maxRuecklauf, ToggleButton mindestvorlauf, CustomInput minVorlauf)
    {
        // The input works with double and the record with int, hence a cast each way. The cast
        // back cuts off decimals and does not round: 70.9 is stored as 70. The other temperatures
        // below behave alike.
        bindings.Add(erzeuger => (double)erzeuger.MaxKesseltemperatur, (erzeuger, grad) => erzeuger.MaxKesseltemperatur = (int)grad).In(maxKessel);
        bindings.Add(erzeuger => (double)erzeuger.MaxVorlauftemperatur, (erzeuger, grad) => erzeuger.MaxVorlauftemperatur = (int)grad).In(maxVorlauf);
        bindings.Add(erzeuger => (double)erzeuger.MaxRuecklauftemperatur, (erzeuger, grad) => erzeuger.MaxRuecklauftemperatur = (int)grad)
            .In(maxRuecklauf);
        bindings.Add(erzeuger => erzeuger.MindestvorlaufGefordert, (erzeuger, isOn) => erzeuger.MindestvorlaufGefordert = isOn).In(mindestvorlauf);
        bindings.Add(erzeuger => (double)erzeuger.MindestvorlaufTemperatur, (erzeuger, grad) => erzeuger.MindestvorlaufTemperatur = (int)grad)
            .In(minVorlauf);
    }

    /// <param name="jeHeizkreis">Whether every circuit gets a pump when the regulators of the branches go.</param>
    /// <param name="question">What is asked before pumps go with the type that the user wants.</param>
    public static PanelValue<Gebaeude_Anlagentyp> AddAnlagentyp(
        this RecordBindings<Waermeerzeuger> bindings, bool jeHeizkreis, Func<Gebaeude_Anlagentyp, I18n_String> question) =>
        bindings.Add(erzeuger => erzeuger.Anlagentyp, (erzeuger, typ) =>
        {
            // Where pumps are affected, this branch assigns nothing itself. The type changes only
            // in the callback of the question, through ChangeAnlagentyp, which also gets
            // jeHeizkreis; until then the record keeps its old type. A type that leaves the pumps
            // alone is assigned at once, without a question.
            if (erzeuger.MovesPumpen(typ))
                MessageManager.Ask(s_title, question(typ), () => Entry.TryStore(() => erzeuger.ChangeAnlagentyp(typ, jeHeizkreis)));
            else
                erzeuger.Anlagentyp = typ;
        });
}
