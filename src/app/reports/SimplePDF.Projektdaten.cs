/*
 * Lays out the cover letter and the address pages of the results reports on pages that Draw has
 * begun. The cover mixes two systems: addresses and signatures stand at fixed heights from the
 * foot, the letter's text on the line grid from the top, so a change to one must be checked
 * against the other. The address pages use the grid alone, through DrawAdresse and DrawField.
 * Blank parts of the cover's addresses are dropped in JoinFilled and DrawParagraph, and HasName
 * decides whether some address blocks appear.
 */
using PdfSharp.Drawing;
using Pelvora.Model;
using Pelvora.Reports.Wendraxo_App_PDF;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// The first pages of the results reports: cover letter and addresses.
public sealed partial class SimplePDF
{
    private const double Third = PageWidth / 3;
    private const double ParagraphGap = 12;

    private void GenerateDeckblatt(string pBetreff, string pAndrede, string pBeschreibungsText1, string pText2,
        IAdresse pPrjAdresse, IAdresse pUserAdresse, bool mitUnterschrift)
    {
        const double Top = PageHeight - 30;
        // Used twice: as the letterhead and, joined by bars, as the small sender line above the
        // recipient.
        string[] sender =
        [
            pUserAdresse.Namenszusatz1, Join(pUserAdresse.Vorname, pUserAdresse.Nachname),
            Join(pUserAdresse.Strasse, pUserAdresse.Hausnr), Join(pUserAdresse.Plz, pUserAdresse.Ort),
        ];
        // With every part blank a hint takes the place of the letterhead, and the small sender
        // line gets an empty text.
        if (sender.All(string.IsNullOrWhiteSpace))
            DrawParagraph(Top, "Ihre Adress- und Kontaktdaten", "können Sie in den Einstellungen angeben");
        else
            DrawParagraph(Top, sender);
        // The labels keep these lines from being blank, so a missing number leaves its label
        // standing. DrawParagraph cuts the width to what is left up to RightEdge.
        DrawParagraph(RightColumn, Top, 10, TextWidth, "Datum: " + Date(DateTime.Today), "Telefon: " + pUserAdresse.Telefon,
            "Mobil: " + pUserAdresse.Mobil, "Fax: " + pUserAdresse.Fax, "Email: " + pUserAdresse.Email);

        // The field of a window envelope.
        const double FieldEdge = 282;
        DrawOnLine(MarginLeft, 700, JoinFilled(" | ", sender), 9, FieldEdge - MarginLeft, Soft);
        DrawRule(696, to: FieldEdge);
        DrawText(MarginLeft, 680, "Auftraggeber/Projekt", 7, false, Soft);
        // Up to four lines, at 660, 648, 636 and 624, before the next label at 585.
        DrawParagraph(660, pPrjAdresse.Namenszusatz1, Join(pPrjAdresse.Vorname, pPrjAdresse.Nachname),
            JoinFilled(" , ", Labelled("Tel: ", pPrjAdresse.Telefon), Labelled("Mobil: ", pPrjAdresse.Mobil)), pPrjAdresse.Email);
        DrawText(MarginLeft, 585, "Projektadresse", 7, false, Soft);
        DrawParagraph(558, Join(pPrjAdresse.Strasse, pPrjAdresse.Hausnr), Join(pPrjAdresse.Plz, pPrjAdresse.Ort), pPrjAdresse.Ortsteil);

        DrawText(MarginLeft, GetYPosInLine(22), pBetreff, 16, true);
        DrawRule(GetYPosInLine(22) - 9, width: 1.4, colour: Olive);
        DrawText(MarginLeft, GetYPosInLine(25), pAndrede);
        DrawText(MarginLeft, GetYPosInLine(27), pBeschreibungsText1);
        DrawText(MarginLeft, GetYPosInLine(28), pText2);
        if (!mitUnterschrift)
            return;

        DrawSignatureLine(MarginLeft, Third, "Unterschrift");
        DrawSignatureLine(RightColumn, RightEdge, "Ort / Datum");
    }

    private void DrawProjektdaten_1(IAdresse pPrjAdresse, IAdresse pBauherr, IZusatzData pZusatzData)
    {
        DrawText(MarginLeft, GetYPosInLine(4), "Projektdaten", 14, true);
        DrawField(5, "Projektname", pZusatzData.Bezeichnung, MarginLeft, RightEdge);
        DrawAdresse(9, "Projektadresse", pPrjAdresse);
        if (HasName(pBauherr))
            DrawAdresse(27, "Bauherr", pBauherr);
    }

    private void DrawProjektdaten_2(IAdresse pPlaner, IAdresse pSachbearbeiter)
    {
        DrawAdresse(6, "Planer", pPlaner);
        DrawAdresse(24, "Sachbearbeiter", pSachbearbeiter);
    }

    /// <param name="row">Of the first labels.</param>
    private void DrawAdresse(int row, string heading, IAdresse adresse)
    {
        const double LeftHalf = Middle - 10;
        const double Second = Third + 20;
        // The heading is also the key to the colour, so a changed wording changes the lookup.
        var colour = Adresse.GetAdresstypColor(heading);
        DrawText(MarginLeft, GetYPosInLine(row - 1), heading, 14, true, XColor.FromArgb(colour.R, colour.G, colour.B));
        DrawField(row, "Anrede", adresse.Anrede, MarginLeft, LeftHalf);
        DrawField(row, "Titel", adresse.Titel, Middle, RightEdge);
        DrawField(row + 2, "Vorname", adresse.Vorname, MarginLeft, LeftHalf);
        DrawField(row + 2, "Nachname", adresse.Nachname, Middle, RightEdge);
        DrawField(row + 4, "Namenszusatz 1", adresse.Namenszusatz1, MarginLeft, LeftHalf);
        DrawField(row + 4, "Namenszusatz 2", adresse.Namenszusatz2, Middle, RightEdge);
        DrawField(row + 6, "Straße", adresse.Strasse, MarginLeft, RightColumn - 10);
        DrawField(row + 6, "Hausnr.", adresse.Hausnr, RightColumn, RightEdge);
        DrawField(row + 8, "Postleitzahl", adresse.Plz, MarginLeft, Third - 10);
        DrawField(row + 8, "Ort", adresse.Ort, Third, RightEdge);
        DrawField(row + 10, "Ortsteil", adresse.Ortsteil, MarginLeft, LeftHalf);
        DrawField(row + 10, "Land", adresse.Land, Middle, RightEdge);
        DrawField(row + 12, "Telefon", adresse.Telefon, MarginLeft, Third + 10);
        DrawField(row + 12, "Mobil", adresse.Mobil, Second, RightColumn - 10);
        DrawField(row + 12, "Telefon 2", adresse.Telefon2, RightColumn, RightEdge);
        DrawField(row + 14, "Fax", adresse.Fax, MarginLeft, Third + 10);
        DrawField(row + 14, "E-Mail", adresse.Email, Second, RightColumn - 10);
        DrawField(row + 14, "Homepage", adresse.Homepage, RightColumn, RightEdge);
    }

    private void DrawField(int row, string label, string value, double left, double right)
    {
        // A field takes two lines, the label above its value, which is why the rows in DrawAdresse
        // go up by two.
        DrawText(left, GetYPosInLine(row), label, 10, false, Soft);
        DrawValue(left, GetYPosInLine(row + 1), value, 13, right - left - 4);
        DrawRule(GetYPosInLine(row + 1) - 5, left, right);
    }

    private void DrawSignatureLine(double left, double right, string label)
    {
        DrawRule(80, left, right, 0.8, Ink);
        DrawText(left, 70, label, 10, false, Soft);
    }

    /// <summary>
    /// Ends 10 points before RightColumn, so the sender does not run into the contact block beside
    /// it.
    /// </summary>
    private void DrawParagraph(double y, params ReadOnlySpan<string> lines) =>
        DrawParagraph(MarginLeft, y, 12, RightColumn - MarginLeft - 10, lines);

    /// <summary>Each text keeps to its line, as small as that may take. An empty one takes none.</summary>
    private void DrawParagraph(double x, double y, double size, double width, params ReadOnlySpan<string> lines)
    {
        foreach (var line in lines)
        {
            if (string.IsNullOrWhiteSpace(line))
                continue;
            DrawOnLine(x, y, line, size, Math.Min(width, RightEdge - x));
            y -= ParagraphGap;
        }
    }

    /// <summary>
    /// A town alone does not count as a name, but a street does.
    /// </summary>
    private static bool HasName(IAdresse adresse) => (adresse.Namenszusatz1 + adresse.Vorname + adresse.Nachname + adresse.Strasse).Length > 0;

    private static string Join(string first, string second) => JoinFilled(" ", first, second);

    /// <summary>
    /// Leaves no stray separator: an empty postcode and "Ulm" give just "Ulm".
    /// </summary>
    private static string JoinFilled(string separator, params IEnumerable<string> parts) =>
        string.Join(separator, parts.Where(part => !string.IsNullOrWhiteSpace(part)));

    /// <summary>
    /// An empty value gives an empty text and not a bare label, so that JoinFilled drops the part
    /// together with its separator. The value must not be null.
    /// </summary>
    private static string Labelled(string label, string value) => value.Length > 0 ? label + value : "";
}
