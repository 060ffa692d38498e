using System.Text.RegularExpressions;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Reports.Wendraxo_App_PDF;
using Pelvora.Storage;
using static Pelvora.Capture.SummaryTexts;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Ui;

// The note "Zusammenfassung" of a project: all that was captured, as German text in two columns.
public static partial class GUIController
{
    private const string NotizHeader = "Zusammenfassung";
    private const string GebaeudeHeader = "Das Gebäude";
    private const string AnlageHeader = "Die Anlagentechnik";

    private static readonly string s_underline = new('-', 46);

    /// <summary>Adds the note once somebody has entered something on the panels; then it follows the house. That does not count as editing the
    /// project.</summary>
    public static void UpdateZusammenfassung()
    {
        if (DataManager.Instance is { Current_Projekt: { } projekt, Current_Haus: not null })
            Try(projekt, () =>
            {
                if (Find(projekt) is null && Haus.FindEingabe(projekt) is not null)
                    projekt.AddNotiz(NotizHeader, ProgrammKontext.Zusammenfassung, CreateNotizText());
                else
                    RefreshZusammenfassung(projekt);
            });
    }

    /// <summary>The first value of a house may have been entered: from now on it has its note, however the capture ends.</summary>
    public static void AddZusammenfassung()
    {
        if (SceneCanvas is { IsActive: true } && DataManager.Instance.Current_Projekt is { } projekt && Find(projekt) is null)
            UpdateZusammenfassung();
    }

    /// <summary>For whoever reads the note next: writes it anew if the house has changed since. What somebody has written there himself stays
    /// below.</summary>
    public static void RefreshZusammenfassung(Projekt projekt)
    {
        if (Find(projekt) is { } notiz)
            Try(projekt, () =>
            {
                notiz.LoadStampEdit();
                // One written while the clock was ahead would never be older.
                var isNewer = Haus.FindEingabe(projekt) >= notiz.StampEdit || notiz.StampEdit > DateTime.Now;
                if (!isNewer && !(Haus.FindTervanaEingabe(projekt) >= notiz.StampEdit))
                    return;
                var gebaeude = DataManager.ReadHaus(projekt);
                // Of what stands with the rooms only the year comes here, and only until one is entered on the panels.
                if (isNewer)
                    notiz.Body = CreateNotizText(projekt, gebaeude) + FindOwnText(notiz.Body);
                else
                    notiz.Body = Baujahr.Replace(notiz.Body, $"{gebaeude.Bauteile.Baujahr}", 1);
                if (string.IsNullOrWhiteSpace(notiz.Header))
                    notiz.Header = NotizHeader;
            });
    }

    /// <summary>Takes the building out of a report's copy of the note when nobody has entered it on the panels, but only the heating. What
    /// somebody has written there himself stays.</summary>
    public static void LeaveOutGebaeude(Projekt projekt, IEnumerable<IProjectNote> notizen) => Try(projekt, () =>
    {
        if (notizen.FirstOrDefault(notiz => notiz.OwnerType == ProgrammKontext.Zusammenfassung) is not { } summary || Haus.IsGebaeudeErfasst(projekt))
            return;

        var (haus, bauteile, _) = DataManager.ReadHaus(projekt);
        var gebaeude = CreateGebaeudeText(projekt, haus, bauteile).Split('\n').Select(WithoutBlanks).ToList();
        // What stands above is his own, and the heating below may be from the same year.
        var text = summary.Body;
        var start = Math.Max(0, text.IndexOf(Headline(GebaeudeHeader), StringComparison.Ordinal));
        var end = text.IndexOf(Headline(AnlageHeader), start, StringComparison.Ordinal) is >= 0 and var anlage ? anlage : text.Length;
        var own = text[start..end].Split('\n').Where(line => !gebaeude.Remove(WithoutBlanks(line)));
        summary.Body = text[..start] + string.Join('\n', own) + text[end..];
    });

    /// <summary>The house of the open project as its records hold it; empty without one.</summary>
    public static string CreateNotizText() =>
        DataManager.Instance is { Current_Projekt: { } projekt, Current_Haus: { } haus, Current_Bauteile: { } bauteile, Current_Anlagentechnik: { } anlage }
            ? CreateNotizText(projekt, (haus, bauteile, anlage))
            : "";

    /// <summary>A line of the note: two columns of 20 characters.</summary>
    public static string AddLine(string label, string value) => $"{label,-20} {value,20}\n";

    private static ProjectNote? Find(Projekt projekt) =>
        projekt.Notizen.FirstOrDefault(notiz => notiz.OwnerType == ProgrammKontext.Zusammenfassung);

    // Not that of the heating, farther down. How many blanks stand before a value depends on who wrote the text.
    [GeneratedRegex("(?<=" + GebaeudeHeader + @"(.*\n){2,9}Baujahr +)\d+")]
    private static partial Regex Baujahr { get; }

    // Some are so long that they come as near to their labels as somebody's own words.
    private static readonly List<string> s_heizungTexte =
    [
        .. Enum.GetValues<eTemperaturRegelung>().Select(GetDescription), .. Enum.GetValues<eDaemmQualitaet>().Select(GetDescription),
        .. Enum.GetValues<eWaermeerzeuger>().Select(GetDescription), .. Enum.GetValues<eWaermeerzeugerWarmwasser>().Select(GetDescription),
    ];

    // However the columns were brought in line: a value begins behind the 21st sign and ends behind the 36th; in somebody's own list or table it
    // stands nearer.
    [GeneratedRegex(@"(^\n)?^(
        ((Das\ Gebäude|Die\ Abmessungen|Der\ Keller|Das\ Dach|Die\ Anlagentechnik)\n)?-{46} |
        (?<=^-{46}\n)Wandlängen: |
        Verbrauch\ \d+(?=\n\t(Brennstoff|Periode|Verbrauch)\ ) |
        \t?(Baujahr|Haustyp|Gebäudetyp|Vollgeschosse|Grundrissform|Fachwerk|Himmelsrichtung|Wand\ [A-H]|lichte\ Raumhöhe|
            Unterkellert|Beheizt|Kellerhöhe|im\ Erdreich|Dachform|H1|H2|S1|Dachneigung|Giebel|Drempelhöhe|Wärmeabgabe\ über|
            Auslegungstemperatur|Leistung|Brennstoff|beheizter\ Bereich|Bereitschaftsvolumen|mit\ Zirkulation|mit\ Solaranlage|Periode|Verbrauch)
            \ +(?<=^.{21,})((?!\ \ ).)*(?<=^.{36,}).* |
        (Temperaturregelung|Dämmqualität|Wärmeerzeuger|Warmwassererzeugung)\ \ +(?<Text>.*)(?<=^.{36,})
        )$\n?", RegexOptions.Multiline | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex ProgramText { get; }

    /// <summary>What the program has not written, below an empty line.</summary>
    private static string FindOwnText(string text)
    {
        var own = ProgramText.Replace(text.ReplaceLineEndings("\n"), line => IsOwn(line.Groups["Text"]) ? line.Value : "").Trim('\n');
        return string.IsNullOrWhiteSpace(own) ? "" : "\n" + own;
    }

    // Also when somebody has shortened it, it is the program's.
    private static bool IsOwn(Group text) =>
        text.Success && !s_heizungTexte.Exists(known => known.StartsWith(text.Value.TrimEnd(), StringComparison.Ordinal));

    private static string WithoutBlanks(string line) => string.Concat(line.Where(sign => !char.IsWhiteSpace(sign)));

    private static void Try(Projekt projekt, Action write)
    {
        using var init = MainManager.Instance.BeginInitPhase();
        try
        {
            write();
        }
        catch (Exception ex)
        {
            // Whatever a damaged row leads to: who wants to open, leave or print a project does, and the next one writes the note again.
            Logger.Instance.Log_Error($"Fehler in UpdateZusammenfassung ({projekt.UUID}): {ex.Message}");
        }
    }

    private static string CreateNotizText(Projekt projekt, (Haus Haus, Bauteil Bauteile, Anlagentechnik Anlage) gebaeude)
    {
        var (haus, bauteile, anlage) = gebaeude;
        return string.Concat(
            [CreateGebaeudeText(projekt, haus, bauteile), .. DescribeAnlage(anlage), .. anlage.Verbraeuche.SelectMany(DescribeVerbrauch)]);
    }

    private static string CreateGebaeudeText(Projekt projekt, Haus haus, Bauteil bauteile) => string.Concat(
    [
        .. DescribeGebaeude(projekt, haus, bauteile), .. DescribeAbmessungen(projekt, haus), .. DescribeKeller(haus), .. DescribeDach(haus),
    ]);

    private static IEnumerable<string> DescribeGebaeude(Projekt projekt, Haus haus, Bauteil bauteile) =>
    [
        Headline(GebaeudeHeader),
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
        foreach (var seite in SidesOf(projekt))
            yield return AddLine($"\tWand {seite.ToString()[0]}", Number(haus.GetWandlaenge(seite), " m"));
        yield return AddLine("lichte Raumhöhe", Number(haus.KorpusLichteRaumHoehe, " m"));
    }

    private static IEnumerable<string> DescribeKeller(Haus haus)
    {
        yield return Headline("\nDer Keller");
        yield return AddLine("Unterkellert", YesNo(haus.KellerAktiv));
        if (!haus.KellerAktiv)
            yield break;
        yield return AddLine("Beheizt", YesNo(haus.KellerBeheizt));
        yield return AddLine("Kellerhöhe", Number(haus.KellerLichteRaumHoehe, " m"));
        yield return AddLine("im Erdreich", $"{haus.KellerImErdreich}%");
    }

    private static IEnumerable<string> DescribeDach(Haus haus)
    {
        yield return Headline("\nDas Dach");
        yield return AddLine("Dachform", GetDescription(haus.DachForm));
        if (haus.DachForm == Dachtypen.Flachdach)
            yield break;
        yield return AddLine("Beheizt", HeatedPart(haus.Dach));
        if (haus.DachForm == Dachtypen.Krueppelwalmdach)
        {
            yield return AddLine("H1", Number(haus.DachH1, " m"));
            yield return AddLine("H2", Number(haus.DachH2, " m"));
            yield return AddLine("S1", Number(haus.DachS1, " m"));
        }
        else
        {
            yield return AddLine("Dachneigung", Number(haus.Dachneigung, "°"));
        }

        if (haus.DachForm == Dachtypen.Walmdach)
            yield return AddLine("Giebel", Number(haus.DachGiebel, " m"));
        yield return AddLine("Drempelhöhe", Number(haus.DachDrempelHoehe, " m"));
    }

    private static IEnumerable<string> DescribeAnlage(Anlagentechnik anlage)
    {
        yield return Headline($"\n{AnlageHeader}");
        yield return AddLine("Wärmeabgabe über", GetDescription(anlage.WaermeUebergabe));
        yield return AddLine("Temperaturregelung", GetDescription(anlage.TemperaturAuslegung));
        if (anlage.WaermeUebergabe != eWaermeUebergabe.Dezentral)
        {
            yield return AddLine("Dämmqualität", GetDescription(anlage.DaemmQualitaet));
            yield return AddLine("Auslegungstemperatur", GetDescription(anlage.Auslegung));
            yield return AddLine("Leistung", Number(anlage.Leistung_Ist, " kW"));
        }

        yield return AddLine("Wärmeerzeuger", GetDescription(anlage.WaermeErzeuger));
        yield return AddLine("Brennstoff", GetDescription(anlage.Brennstoff));
        yield return AddLine("Baujahr", $"{anlage.WaermeErzeuger_Alter.Year}");
        yield return AddLine("beheizter Bereich", YesNo(anlage.BeheizterBereich));

        yield return "\n" + AddLine("Warmwassererzeugung", GetDescription(anlage.WaermeErzeugerWasser));
        if (!HeizungSelection.HasTank(anlage.WaermeErzeugerWasser))
            yield break;
        yield return AddLine("Bereitschaftsvolumen", Number(anlage.Warmwasser_TankVolumen, " l"));
        yield return AddLine("mit Zirkulation", YesNo(anlage.Warmwassererzeugung_mit_Zirkulation));
        if (HeizungSelection.HasSolar(anlage.WaermeErzeugerWasser))
            yield return AddLine("mit Solaranlage", YesNo(anlage.Warmwassererzeugung_ueber_Solar));
    }

    private static IEnumerable<string> DescribeVerbrauch(Verbrauch verbrauch, int index) =>
    [
        $"\nVerbrauch {index + 1}\n",
        AddLine("\tBrennstoff", GetDescription(verbrauch.Brennstoff)),
        AddLine("\tPeriode", verbrauch.Periode),
        AddLine("\tVerbrauch", verbrauch.Menge),
    ];

    private static string Headline(string title) => $"{title}\n{s_underline}\n";
}
