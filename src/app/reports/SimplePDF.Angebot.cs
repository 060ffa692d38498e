/*
 * Sets two letters of a firm on fixed places of the page, in points, with y counted upwards from
 * the lower edge. Both begin with AddPage, so that there is a page to draw on, and then place logo
 * and firm before their own text. Only the offer has a table that can grow: DrawWarenkorb tells
 * where it ended, and the totals and the closing line are placed from there.
 */
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// The offer and the confirmation of an appointment.
public sealed partial class SimplePDF
{
    public void CreateMelvarenAngebotPDF(Angebot angebot)
    {
        AddPage();
        DrawLogo(angebot.Firmenlogo);
        DrawFirma(angebot.Firma, FirstText);
        DrawKunde(angebot.Kunde);
        // The moment of drawing, in German form whatever the computer is set to.
        DrawText(RightColumn, 660, "Datum: " + DateTime.Now.ToString("G", s_german), 10);
        DrawText(RightColumn, 648, "Bindefrist: ", 10);
        DrawText(RightColumn, 628, "Kunden-Nr.:" + (angebot.Kunde is { } kunde ? " " + kunde.ShortName : ""), 10);
        DrawText(RightColumn, 616, "Angebots-Nr.: ", 10);
        if (angebot.Liegenschaft is { } haus)
        {
            DrawParagraph(MarginLeft, 580, 10, TextWidth,
                "Liegenschaft: " + JoinFilled(", ", NameOf(haus), Join(haus.Street, haus.StreetNumber), Join(haus.Postcode, haus.City)));
        }

        DrawText(MarginLeft, 520, "Angebot", 16, true);
        DrawRule(511, width: 1.2, colour: Ink);
        DrawText(MarginLeft, 464, "Aufgrund Ihrer Anfrage erlauben wir uns, wie folgt anzubieten:", 10, true);

        const double Totals = 63;
        const double Closing = 123;
        var end = DrawWarenkorb(angebot.Warenkorb, angebot.Zusatz is { ShowListPrice: true }, 424);
        // Closing is the deeper of the two offsets, so reserving 123 leaves room for the totals as
        // well and keeps both on one page. With end at 300 the totals are placed at 237 and the
        // sentence at 177. Both have to use the value returned here, which may belong to a new
        // page.
        end = Ensure(end, Closing);
        DrawSumme(angebot.Warenkorb, angebot.Zusatz, end - Totals);
        DrawText(MarginLeft, end - Closing, "In der Hoffnung, dass unser Angebot Ihnen zusagt, verbleiben wir mit freundlichen Grüßen.", 10, true);
    }

    public void CreateMelvarenTerminPDF(Terminvereinbarung vereinbarung)
    {
        AddPage();
        DrawLogo(vereinbarung.Firmenlogo);
        DrawFirma(vereinbarung.Firma, FirstText - 2);
        DrawRule(692, width: 1.2, colour: Ink);
        DrawText(MarginLeft, 672, "Termin-Vereinbarung", 16, true);

        const string Before = "Wir haben mit Ihnen zusammen für den ";
        var date = vereinbarung.Termin?.StartDate.ToString("dd.MM.yyyy HH:mm", s_german) ?? "";
        // The line is pieced together because only the date is bold. The widths are measured at
        // 12, which must be the size DrawText takes when none is given, or the pieces would
        // overlap or gape.
        var x = MarginLeft + Measure(Before, 12);
        DrawText(MarginLeft, 642, Before);
        DrawText(x, 642, date, bold: true);
        DrawText(x + Measure(date, 12, true), 642, " einen Termin bei Ihnen");
        DrawText(MarginLeft, 627, "vor Ort vereinbart.");

        // Without a firm there is room to write its number.
        var phone = vereinbarung.Firma?.Phone1 ?? new string(' ', 24);
        DrawText(MarginLeft, 577, "Sollten Sie diesen Termin nicht wahrnehmen können, teilen Sie uns dies bitte mindestens 24 Stunden", 10, true);
        DrawText(MarginLeft, 567, $"vorher unter der Telefonnummer {phone} mit.", 10, true);
        DrawRule(557);
        DrawRule(497, to: Middle - 30, width: 0.8, colour: Ink);
        DrawText(MarginLeft, 482, $"Der Termin wurde vor Ort mit {vereinbarung.Mitarbeiter?.Firstname} {vereinbarung.Mitarbeiter?.Lastname} vereinbart.");
    }
}
