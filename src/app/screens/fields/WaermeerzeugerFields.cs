using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>What is recorded of a heat generator.</summary>
internal static class WaermeerzeugerFields
{
    private static readonly I18n_String s_title = new("Pumpen entfernen?", "Delete pumps?");

    private static readonly I18n_String s_question = new(
        "Wenn Sie diesen Anlagentyp wählen, werden alle bestehende Pumpen entfernt. Wollen Sie fortfahren?",
        "If you choose this type of system, all present pumps are removed. Do you want to continue?");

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

    public static void BindErzeuger(this RecordBindings<Waermeerzeuger> bindings, SelectionField quelle, TextField hersteller, TextField typ,
        SelectionField baujahr)
    {
        quelle.SetList(Quellen);
        baujahr.SetList(Jahre.Heizkessel);
        bindings.Add(erzeuger => erzeuger.Waermequelle, (erzeuger, neu) => erzeuger.Waermequelle = neu).In(quelle);
        bindings.Add(erzeuger => erzeuger.Hersteller, (erzeuger, text) => erzeuger.Hersteller = text).In(hersteller);
        bindings.Add(erzeuger => erzeuger.Typ, (erzeuger, text) => erzeuger.Typ = text).In(typ);
        bindings.Add(erzeuger => erzeuger.Baujahr, (erzeuger, jahr) => erzeuger.Baujahr = jahr).In(baujahr);
    }

    /// <param name="jeHeizkreis">Whether every circuit gets a pump when the regulators of the branches go.</param>
    public static void BindAnlagentyp(this RecordBindings<Waermeerzeuger> bindings, SelectionField anlagentyp, bool jeHeizkreis)
    {
        anlagentyp.SetList(Anlagentypen);
        bindings.Add(erzeuger => erzeuger.Anlagentyp, (erzeuger, typ) =>
        {
            if (erzeuger.MovesPumpen(typ))
                MessageManager.Ask(s_title, s_question, () => Entry.TryStore(() => erzeuger.ChangeAnlagentyp(typ, jeHeizkreis)));
            else
                erzeuger.Anlagentyp = typ;
        }).In(anlagentyp);
    }
}
