/*
 * Draws the order from top to bottom: head, framed work order, table with totals, framed work
 * report, and signatures at the foot of the last page. From the table on, a part starts at the
 * height reached before it, which may already be on a further page. The signatures are measured
 * before the work report is drawn but drawn after it, so that its frame stays above them and they
 * land on the page where it ends. DrawKasten frames both texts and carries them over pages.
 */
using Pelvora.Reports.Melvaren_App_PDF;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// The service order, signed by the customer and the fitter.
public sealed partial class SimplePDF
{
    private const double SignatureWidth = 200;
    private const double MaxSignatureHeight = 80;
    /// <summary>
    /// Height above the lower edge of the page; picture and caption are placed from it.
    /// </summary>
    private const double SignatureLine = 34;

    /// <summary>Above the line, also for signing by hand.</summary>
    private const double SignatureRoom = 40;

    public void CreateMelvarenAuftragPDF(Auftrag auftrag)
    {
        // An empty record stands in for a missing one: no texts, ShowListPrice false and MwSt 0.
        var (kunde, zusatz) = (auftrag.Kunde, auftrag.Zusatz ?? new IZusatzData());
        AddPage();
        DrawLogo(auftrag.Firmenlogo, bottom: 720);
        DrawFirma(auftrag.Firma, FirstText);
        DrawText(MarginLeft, 700, "Liegenschaft/Rechnungsanschrift", 9, false, Soft);
        DrawKunde(kunde);
        DrawAuftragsdaten(
            ("Datum:", DateTime.Now.ToString("G", s_german)),
            ("Kunden-Nr", kunde?.CustomerID ?? ""),
            ("Wartungszyklus:", "-"),
            ("Abrechnungszyklus:", "-"),
            ("Belegnummer:", ""),
            ("Termin am:", auftrag.Termin?.StartDate.ToString("G", s_german) ?? "-"),
            ("Geplante Dauer:", "-"),
            ("Telefon:", kunde?.Phone1 ?? ""));

        DrawText(MarginLeft, 500, "Kundendienstauftrag", 17, true);
        DrawText(RightColumn, 500, "Monteur: ", 11, false, Soft);
        DrawRule(498, RightColumn);
        DrawText(RightColumn, 485, $"{auftrag.Mitarbeiter?.Firstname}, {auftrag.Mitarbeiter?.Lastname}", 11);

        const double Totals = 60;
        var end = DrawKasten(480, 80, LetterBottom, "Arbeitsauftrag", zusatz.Arbeitsauftrag);
        end = Ensure(DrawWarenkorb(auftrag.Warenkorb, zusatz.ShowListPrice, end - 20), Totals);
        DrawSumme(auftrag.Warenkorb, zusatz, end - Totals);

        var (customer, fitter) = (FitSignature(auftrag.Kundenunterschrift), FitSignature(auftrag.Monteurunterschrift));
        // Without pictures 34 + 40 + 6 = 80; a signature 70 high makes it 110.
        var signatures = SignatureLine + Math.Max(SignatureRoom, Math.Max(customer?.Height ?? 0, fitter?.Height ?? 0)) + 6;
        DrawArbeitsbericht(end - Totals - 10, signatures, zusatz.Arbeitsbericht);
        var place = $"{OrLabel(zusatz.Arbeitsbericht_Ort, "Ort")} / {OrLabel(zusatz.Arbeitsbericht_Datum, "Datum")}, Unterschrift ";
        DrawSignature(customer, MarginLeft, place + "Auftraggeber");
        DrawSignature(fitter, RightEdge - SignatureWidth, place + "Monteur");
    }

    private void DrawAuftragsdaten(params ReadOnlySpan<(string Label, string Value)> rows)
    {
        const double Left = 404;
        var y = 690.0;
        foreach (var (label, value) in rows)
        {
            DrawText(Left, y, label, 10, false, Soft);
            // A value is not wrapped here, so it shrinks into what its label leaves of the row,
            // less a gap of 5.
            var size = FitSize(value, 10, RightEdge - Left - Measure(label, 10) - 5, smallest: SizeStep);
            DrawText(RightEdge, y, value, size, align: 1);
            DrawRule(y - 5, Left, width: 0.4);
            y -= 17;
        }
    }

    /// <summary>One that would reach the signatures moves to the next page.</summary>
    private void DrawArbeitsbericht(double top, double bottom, string text)
    {
        const double MinHeight = 130;
        // Has to agree with DrawKasten, whose frame ends 10 times (lines + 3) below its top: 12
        // lines give 150, while 5 lines give only 80 and so take the 130.
        var height = Math.Max(MinHeight, 10 * (BreakLines(text).Count + 3));
        DrawKasten(Ensure(top, height, bottom), MinHeight, bottom, "Arbeitsbericht", text);
    }

    /// <summary>A framed text. Where it goes on on another page, the frame is open.</summary>
    /// <returns>The last line or, where that is lower, the edge of the smallest frame.</returns>
    private double DrawKasten(double top, double minHeight, double bottom, string title, string text)
    {
        const double Line = 10;
        DrawRule(top, width: 1, colour: Ink);
        DrawText(MarginLeft + 5, top - 11, title, 10, true);
        var (edge, lowest, y) = (top, top - minHeight, top - 2 * Line);
        foreach (var line in BreakLines(text))
        {
            y -= Line;
            if (y - Line < bottom)
            {
                DrawSides(edge, bottom);
                // The smallest height counts on the first page only: from here on lowest is the
                // top of the new page, and the frame closes 10 below the last line.
                edge = BeginNextPage();
                (lowest, y) = (edge, edge - Line);
            }

            DrawText(MarginLeft + 5, y, line, 10);
        }

        var end = Math.Min(lowest, y - Line);
        DrawSides(edge, end);
        DrawRule(end);
        // With top 480, minHeight 80 and six lines, the last line stands at 400 and the frame ends
        // at 390, yet 400 is returned. What follows needs a gap larger than that 10; the table
        // leaves 20.
        return Math.Min(lowest, y);
    }

    private List<string> BreakLines(string text) => [.. SplitLines(text).SelectMany(line => Wrap(line, TextWidth - 10, 10))];

    private void DrawSides(double top, double bottom)
    {
        DrawLine(MarginLeft, top, MarginLeft, bottom);
        DrawLine(RightEdge, top, RightEdge, bottom);
    }

    private void DrawSignature(PrintedPicture? picture, double left, string caption)
    {
        if (picture is not null)
            DrawPicture(picture, left, SignatureLine + 1);
        DrawRule(SignatureLine, left, left + SignatureWidth, 0.8, Ink);
        DrawOnLine(left, SignatureLine - 11, caption, 8, SignatureWidth, Soft);
    }

    /// <summary>
    /// A picture of 1000 by 300 pixels comes out as 200 by 60, one of 600 by 600 as 80 by 80. Null,
    /// for a missing or unreadable one, leaves the space free to sign in.
    /// </summary>
    private static PrintedPicture? FitSignature(IMedia? picture) => PrintedPicture.Fit(picture?.Tex2D, SignatureWidth, MaxSignatureHeight);

    /// <summary>
    /// With both texts empty the caption reads "Ort / Datum, Unterschrift Auftraggeber", which
    /// shows what to write by hand.
    /// </summary>
    private static string OrLabel(string text, string label) => text.Length > 0 ? text : label;
}
