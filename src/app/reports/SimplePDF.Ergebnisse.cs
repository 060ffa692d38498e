/*
 * Builds three results reports by running one page sequence, Draw, with a Fassung that carries the
 * titles, letter texts and switches of each. The order is cover, project data, building data, the
 * rooms of each storey, notes and photos. Page starts are handed down as callbacks, so that the
 * room table and the notes can begin a further page with the right header in the middle of their
 * work. m_pageNumber and m_fehlendeFotos belong to the instance and grow during Draw, so
 * FehlendeFotos is complete only after a Create method has returned.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Reports.Wendraxo_App_PDF;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// The three results reports: the same pages with other titles and a few parts more or less.
public sealed partial class SimplePDF
{
    private const double LowestRow = 30;
    private const double PhotoLeft = MarginLeft + 12;
    private const double MaxPhotoWidth = 512;
    /// <summary>
    /// A photo of this height has its lower edge 738 points below the top of the page, so its upper
    /// edge is at 41, just where the rule under the header runs.
    /// </summary>
    private const double MaxPhotoHeight = 697;

    /// <summary>A higher photo stands lower on its page.</summary>
    private const double HighPhoto = 500;

    /// <summary>
    /// Counted both when BreakNotiz tests whether a pair fits and when DrawNotizen places the
    /// value, so both must use the same gap.
    /// </summary>
    private const string ColumnGap = "  ";

    /// <summary>Under the headings in the summary of the house. Its columns are as wide.</summary>
    private static readonly string s_underline = new('-', 64);

    private static readonly PdfTableLook s_raumlisteLook = new(22, 15, 9, true, Ink, Olive, 14, 11, Shrinks: true);

    /// <summary>
    /// In the same order as the cells in DrawRaumliste. The heat load has to stay last, because
    /// reports without it cut off the last column and the last cell.
    /// </summary>
    private static readonly PdfColumn[] s_raumliste =
    [
        new("Nr", 62.5, CellAlign.Center),
        new("Bezeichnung", 81, Width: 96),
        new("Typ", 186, Width: 88),
        new("°C", 298, CellAlign.Decimal, Middle: 292.5),
        new("Fläche m²", 343, CellAlign.Decimal, Middle: 342.5),
        new("Volumen m³", 408, CellAlign.Decimal, Middle: 407.5),
        new("Luftwechsel 1/h", 478, CellAlign.Decimal, Middle: 480),
        new("Heizlast W", 556, CellAlign.Decimal, Middle: 545),
    ];

    private readonly List<int> m_fehlendeFotos = [];
    /// <summary>
    /// The cover counts as 1 and does not pass through BeginPage, which counts up before it draws,
    /// so the page after the cover shows 2.
    /// </summary>
    private int m_pageNumber = 1;

    /// <summary>The numbers of the photos that could not be read whole and have no page.</summary>
    public IReadOnlyList<int> FehlendeFotos => m_fehlendeFotos;

    /// <summary>The heat-load report.</summary>
    public void Create_Heizlast_PDF(Ergebnisdaten daten) => Draw(daten, new Fassung("Heizlast ", "Berechnung nach DIN EN 12831 Bbl 3")
    {
        Betreff = "Heizlastberechnung vom ",
        Text1 = "anbei erhalten Sie die Ergebnis-Zusammenfassung für die Heizlastberechnung nach",
        Text2 = "DIN EN 12831 Beiblatt 3 für das oben angegebene Gebäude.",
        MitUnterschrift = true,
        MitHeizlast = true,
    });

    /// <summary>The summary.</summary>
    public void Create_Quindara_PDF(Ergebnisdaten daten) => Draw(daten, new Fassung("", "Berechnung"));

    /// <summary>The summary for a drawing office: to be signed, with the names of the storeys.</summary>
    public void Create_GlevarinCAD_PDF(Ergebnisdaten daten) =>
        Draw(daten, new Fassung("", "Berechnung") { MitUnterschrift = true, MitGeschossnamen = true });

    private void Draw(Ergebnisdaten daten, Fassung fassung)
    {
        var zusatz = daten.Zusatz;
        void BeginPage(string title)
        {
            AddPage();
            m_pageNumber++;
            Draw_TGA_Header(fassung.Vorsatz + title, fassung.Untertitel, zusatz, m_pageNumber);
        }

        void BeginResults()
        {
            BeginPage("Ergebniszusammenfassung");
            DrawFooter(m_pageNumber);
        }

        AddPage();
        GenerateDeckblatt(fassung.Betreff + Date(DateTime.Today), "Sehr geehrte Damen und Herren,", fassung.Text1, fassung.Text2,
            daten.PrjAdresse, daten.UserAdresse, fassung.MitUnterschrift);
        DrawFooter(m_pageNumber);

        BeginResults();
        DrawProjektdaten_1(daten.PrjAdresse, daten.Bauherr, zusatz);
        if (HasName(daten.Planer) || HasName(daten.Sachbearbeiter))
        {
            BeginResults();
            DrawProjektdaten_2(daten.Planer, daten.Sachbearbeiter);
        }

        BeginResults();
        DrawGebaeudedaten_Vorgaben(zusatz, fassung.MitHeizlast);
        foreach (var (index, geschoss) in daten.Geschosse.Index())
        {
            var count = $"{index + 1}/{daten.Geschosse.Count}";
            // The callback draws header, footer and storey bar on each page it begins, with the
            // same count, such as 2/5 for the second of five storeys.
            DrawRaumliste(daten, geschoss, fassung, () =>
            {
                BeginResults();
                return DrawGeschoss(geschoss, count, zusatz.StampEdit, fassung);
            });
        }

        // Gets BeginPage and not BeginResults, so the pages of notes have a header but no footer.
        DrawNotizen(daten.Notizen, fassung, () => BeginPage("Notizen"));
        foreach (var (index, foto) in daten.Fotos.Index())
        {
            // Fitted before the page begins, so a photo that fails takes no page and no page
            // number. If the second of three fails, 2 is noted and the third still follows.
            if (PrintedPicture.Fit(foto.Image(), MaxPhotoWidth, MaxPhotoHeight) is not { } picture)
            {
                m_fehlendeFotos.Add(index + 1);
                continue;
            }

            BeginPage("Foto-Anhang");
            DrawFooter(m_pageNumber);
            DrawPicture(picture, PhotoLeft, SetYPosLine(picture.Height <= HighPhoto ? 30 : 41) + 5);
        }
    }

    private void DrawRaumliste(Ergebnisdaten daten, IGeschoss geschoss, Fassung fassung, Func<double> beginPage)
    {
        // Runs before the rooms are looked up, so a storey without rooms still gets its page.
        var top = beginPage();
        var table = new PdfTable(this, s_raumlisteLook, fassung.MitHeizlast ? s_raumliste : s_raumliste[..^1]);
        SerializableGuid uuid = geschoss.UUID;
        foreach (var raum in daten.Raeume.Where(raum => raum.Geschoss_UUID == uuid))
        {
            // The volume comes from the unrounded area: 10.004 m² at 3 m gives 30.01 and not 30. A
            // room without a heat load shows PdfTable.Unknown.
            string[] cells =
            [
                raum.RaumId.ToString(s_german),
                raum.Name,
                EnumClasses.GetDescription(raum.Nutzungsart),
                raum.Temperatur.ToString(s_german),
                Rounded((double)raum.Raumflaeche),
                Rounded((double)raum.Raumflaeche * raum.Raumhoehe),
                Number(raum.Luftwechselrate),
                raum.RaumHeizlast is { } heizlast ? Rounded(heizlast, 0) : PdfTable.Unknown,
            ];
            table.AddRow2Table(fassung.MitHeizlast ? cells : cells[..^1]);
        }

        table.Draw(top, LowestRow, beginPage);
    }

    /// <returns>Where the table of its rooms begins.</returns>
    private double DrawGeschoss(IGeschoss geschoss, string count, DateTime stampEdit, Fassung fassung)
    {
        // The first arm has to stay first: it takes the stored name whatever the number is.
        // Otherwise 1 is the ground floor, 2 becomes "Obergeschoss 1" and 0 becomes
        // "Kellergeschoss -1".
        var name = geschoss.SortNum switch
        {
            _ when fassung.MitGeschossnamen => geschoss.Name,
            < 1 => $"Kellergeschoss {geschoss.SortNum - 1}",
            1 => "Erdgeschoss 0",
            _ => $"Obergeschoss {geschoss.SortNum - 1}",
        };
        DrawSingleRectangle(4, "Raumliste nach Geschossen", new string(' ', 33) + count);
        DrawValue(MarginLeft, GetYPosInLine(5), " Geschoss-Nr.: " + name, 12, Middle - MarginLeft - 5);
        DrawText(Middle, GetYPosInLine(5), "Datum: " + (fassung.MitGeschossnamen ? Date(stampEdit) : DateOrToday(stampEdit)));
        return GetYPosInLine(6);
    }

    private void DrawNotizen(IReadOnlyList<IProjectNote> notizen, Fassung fassung, Action beginPage)
    {
        const int FirstLine = 5;
        var line = FirstLine;
        beginPage();
        if (notizen.Count == 0)
            DrawSingleRectangle(line, "Es wurden keine Notizen hinterlegt.");

        void Ensure(int lines)
        {
            if (line + lines - 1 <= LastLine || line == FirstLine)
                return;

            beginPage();
            line = FirstLine;
        }

        foreach (var notiz in notizen)
        {
            // The bar stays with the first line of its text.
            var lines = BreakNotiz(notiz);
            Ensure(FitBar(notiz.Header).Lines.Count + CountHeading(lines, 0) + 1);
            line += DrawSingleRectangle(line, notiz.Header, fassung.MitHeizlast ? Date(notiz.StampCreate) : DateOrToday(notiz.StampCreate));
            foreach (var (index, (text, value)) in lines.Index())
            {
                if (line > LastLine && text.Length == 0 && value is null)
                    continue; // a blank line begins no page

                Ensure(CountHeading(lines, index) + 1);
                DrawText(TextInBar, GetYPosInLine(line), text);
                if (value is not null)
                {
                    // Values end flush with the underline of 64 dashes. A pair that is wider
                    // pushes its own value further right, so that the gap remains.
                    var width = Math.Max(Measure(s_underline, 12), Measure(text + ColumnGap + value, 12));
                    DrawText(TextInBar + width, GetYPosInLine(line), value, align: 1);
                }

                line++;
            }

            line++;
        }
    }

    /// <summary>The lines of a note. In the summary of the house those in columns have a value, too.</summary>
    private List<(string Text, string? Value)> BreakNotiz(IProjectNote notiz)
    {
        const double Width = RightEdge - TextInBar;
        var isSummary = notiz.OwnerType == EnumClasses.ProgrammKontext.Zusammenfassung;
        var lines = new List<(string Text, string? Value)>();
        foreach (var line in SplitLines(notiz.Body))
        {
            // A pair too wide for the page falls through to Wrap as plain text. Below, the length
            // is tested because All is true for an empty line, which would otherwise turn into an
            // underline.
            if (isSummary && Notizzeile.Read(line) is (var label, var value) && Measure(label + ColumnGap + value, 12) <= Width)
                lines.Add((label, value));
            else if (isSummary && line.Length > 0 && line.All(sign => sign == '-'))
                lines.Add((s_underline, null));
            else
                lines.AddRange(Wrap(line, Width, 12).Select(text => (text, (string?)null)));
        }

        return lines;
    }

    /// <summary>How many lines from this one on are the heading of a line in columns, and stay with it.</summary>
    private static int CountHeading(List<(string Text, string? Value)> lines, int index)
    {
        if (index > 0 && lines[index - 1].Text.Length > 0)
            return 0; // it was kept together from its first line on

        // Takes the text lines up to the first blank or paired one. A title and an underline
        // before a pair give 2, so three lines stay together; before a blank line or the end of
        // the note they give 0.
        var count = lines.Skip(index).TakeWhile(line => line is { Text.Length: > 0, Value: null }).Count();
        return index + count < lines.Count && lines[index + count].Value is not null ? count : 0;
    }

    /// <summary>Texts come from every system, with its own line ends.</summary>
    private static string[] SplitLines(string text) => text.ReplaceLineEndings("\n").Replace("\t", "    ").Split('\n');

    private static string DateOrToday(DateTime stamp) => Date(stamp == default ? DateTime.Today : stamp);

    /// <summary>What one results report has of its own.</summary>
    /// <param name="Vorsatz">Before every title.</param>
    private sealed record Fassung(string Vorsatz, string Untertitel)
    {
        public string Betreff { get; init; } = "Zusammenfassung vom ";
        public string Text1 { get; init; } = "anbei erhalten Sie die Ergebnis-Zusammenfassung";
        public string Text2 { get; init; } = "für das oben angegebene Gebäude.";
        public bool MitUnterschrift { get; init; }

        /// <summary>Also with the norm's values for the building.</summary>
        public bool MitHeizlast { get; init; }

        /// <summary>
        /// Also prints the storey's date as stored; without it an unset date shows today.
        /// </summary>
        public bool MitGeschossnamen { get; init; }
    }
}
