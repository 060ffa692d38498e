using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Ui;

// The note "Zusammenfassung" of a project: all that was captured, as German text in two columns.
public static partial class GUIController
{
    private const string Measure = "0.##";

    private static readonly string s_underline = new('-', 46);

    /// <summary>Writes the note anew; the first time adds it. That does not count as editing the project.</summary>
    public static void UpdateZusammenfassung()
    {
        if (DataManager.Instance is not { Current_Projekt: { } projekt, Current_Haus: not null })
            return;

        using var init = MainManager.Instance.BeginInitPhase();
        try
        {
            const string header = "Zusammenfassung";
            if (projekt.Notizen.FirstOrDefault(notiz => notiz.OwnerType == ProgrammKontext.Zusammenfassung) is { } notiz)
                (notiz.Header, notiz.Body) = (header, CreateNotizText());
            else
                projekt.AddNotiz(header, ProgrammKontext.Zusammenfassung, CreateNotizText());
        }
        catch (SqliteException ex)
        {
            // The way back to the project stays open, and the next one writes the note again.
            Logger.Instance.Log_Error($"Fehler in UpdateZusammenfassung ({projekt.UUID}): {ex.Message}");
        }
    }

    /// <summary>The house of the open project as its records hold it; empty without one.</summary>
    public static string CreateNotizText() =>
        DataManager.Instance is { Current_Projekt: { } projekt, Current_Haus: { } haus, Current_Bauteile: { } bauteile, Current_Anlagentechnik: { } anlage }
            ? string.Concat(
            [
                .. DescribeGebaeude(projekt, haus, bauteile), .. DescribeAbmessungen(projekt, haus), .. DescribeKeller(haus),
                .. DescribeDach(haus), .. DescribeAnlage(anlage), .. anlage.Verbraeuche.SelectMany(DescribeVerbrauch),
            ])
            : "";

    /// <summary>A line of the note: two columns of 20 characters.</summary>
    public static string AddLine(string label, string value) => $"{label,-20} {value,20}\n";

    private static IEnumerable<string> DescribeGebaeude(Projekt projekt, Haus haus, Bauteil bauteile) =>
    [
        Headline("Das Gebäude"),
        AddLine("Baujahr", $"{bauteile.Baujahr}"),
        AddLine("Haustyp", GetDescription(haus.HausNutzung)),
        AddLine("Gebäudetyp", GetDescription(haus.HausLage)),
        AddLine("Vollgeschosse", $"{haus.Geschosse.Count}"),
        AddLine("Grundrissform", GetDescription(projekt.Haustyp)),
        AddLine("Fachwerk", YesNo(haus.Fachwerk)),
        AddLine("Himmelsrichtung", GetDescription(haus.HausAusrichtung)),
    ];

    private static IEnumerable<string> DescribeAbmessungen(Projekt projekt, Haus haus)
    {
        yield return Headline("\nDie Abmessungen");
        yield return "Wandlängen:\n";
        foreach (var seite in projekt.Haustyp == HouseTypes.Benutzerdefiniert ? [] : Grundform.Seiten(projekt.Haustyp))
            yield return AddLine($"\tWand {seite.ToString()[0]}", Metres(haus.GetWandlaenge(seite)));
        yield return AddLine("lichte Raumhöhe", Metres(haus.KorpusLichteRaumHoehe));
    }

    private static IEnumerable<string> DescribeKeller(Haus haus)
    {
        yield return Headline("\nDer Keller");
        yield return AddLine("Unterkellert", YesNo(haus.KellerAktiv));
        if (!haus.KellerAktiv)
            yield break;
        yield return AddLine("Beheizt", YesNo(haus.KellerBeheizt));
        yield return AddLine("Kellerhöhe", Metres(haus.KellerLichteRaumHoehe));
        yield return AddLine("im Erdreich", $"{haus.KellerImErdreich}%");
    }

    private static IEnumerable<string> DescribeDach(Haus haus)
    {
        yield return Headline("\nDas Dach");
        yield return AddLine("Dachform", GetDescription(haus.DachForm));
        if (haus.DachForm == Dachtypen.Flachdach)
            yield break;
        yield return AddLine("Beheizt", !haus.Dach.Beheizt ? "nein" : haus.Dach.Teilbeheizt ? "Geschoss" : "Komplett");
        if (haus.DachForm == Dachtypen.Krueppelwalmdach)
        {
            yield return AddLine("H1", Metres(haus.DachH1));
            yield return AddLine("H2", Metres(haus.DachH2));
            yield return AddLine("S1", Metres(haus.DachS1));
        }
        else
        {
            yield return AddLine("Dachneigung", haus.Dachneigung.DoubleToString(Measure) + "°");
        }

        if (haus.DachForm == Dachtypen.Walmdach)
            yield return AddLine("Giebel", Metres(haus.DachGiebel));
        yield return AddLine("Drempelhöhe", Metres(haus.DachDrempelHoehe));
    }

    private static IEnumerable<string> DescribeAnlage(Anlagentechnik anlage)
    {
        yield return Headline("\nDie Anlagentechnik");
        yield return AddLine("Wärmeabgabe über", GetDescription(anlage.WaermeUebergabe));
        yield return AddLine("Temperaturregelung", GetDescription(anlage.TemperaturAuslegung));
        if (anlage.WaermeUebergabe != eWaermeUebergabe.Dezentral)
        {
            yield return AddLine("Dämmqualität", GetDescription(anlage.DaemmQualitaet));
            yield return AddLine("Auslegungstemperatur", GetDescription(anlage.Auslegung));
            yield return AddLine("Leistung", anlage.Leistung_Ist.DoubleToString(Measure) + " kW");
        }

        yield return AddLine("Wärmeerzeuger", GetDescription(anlage.WaermeErzeuger));
        yield return AddLine("Brennstoff", GetDescription(anlage.Brennstoff));
        yield return AddLine("Baujahr", $"{anlage.WaermeErzeuger_Alter.Year}");
        yield return AddLine("beheizter Bereich", YesNo(anlage.BeheizterBereich));

        yield return "\n" + AddLine("Warmwassererzeugung", GetDescription(anlage.WaermeErzeugerWasser));
        if (anlage.WaermeErzeugerWasser > eWaermeerzeugerWarmwasser.Zentral_DirektBeheizterSpeicher)
            yield break;
        yield return AddLine("Bereitschaftsvolumen", anlage.Warmwasser_TankVolumen.DoubleToString(Measure) + " l");
        yield return AddLine("mit Zirkulation", YesNo(anlage.Warmwassererzeugung_mit_Zirkulation));
        if (anlage.WaermeErzeugerWasser == eWaermeerzeugerWarmwasser.Zentral_UberHeizung)
            yield return AddLine("mit Solaranlage", YesNo(anlage.Warmwassererzeugung_ueber_Solar));
    }

    private static IEnumerable<string> DescribeVerbrauch(Verbrauch verbrauch, int index) =>
    [
        $"\nVerbrauch {index + 1}\n",
        AddLine("\tBrennstoff", GetDescription(verbrauch.Brennstoff)),
        AddLine("\tPeriode", $"{verbrauch.Periode_Von:dd.MM.yyyy} - {verbrauch.Periode_Bis:dd.MM.yyyy}"),
        AddLine("\tVerbrauch", $"{verbrauch.Verbrauchswert.DoubleToString(Measure)} {GetEinheit(verbrauch.Brennstoff)}"),
    ];

    private static string Headline(string title) => $"{title}\n{s_underline}\n";

    private static string Metres(double length) => length.DoubleToString(Measure) + " m";

    private static string YesNo(bool value) => value ? "ja" : "nein";
}
