using PdfSharp.Drawing;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

/// <summary>The heat losses of a building. In watts where nothing else is said.</summary>
/// <param name="HeizlastJeGebaeude">In W/m³, like the next.</param>
/// <param name="Umfassungsflaeche">In m².</param>
/// <param name="Transmissionsverlust">In W/(m²K).</param>
internal sealed record Waermeverluste(
    double Transmission, double MindestLuftwechsel, double Infiltration, double Volumenstrom, double Lueftung, double NormHeizlast,
    double HeizlastJeGebaeude, double HeizlastJeVolumen, double Umfassungsflaeche, double Transmissionsverlust);

// Parts of forms that no report has yet.
public sealed partial class SimplePDF
{
    internal void BeginForm() => AddPage();

    /// <param name="pLeft">At the margin; otherwise from the middle of the page.</param>
    internal void DrawCheckBox(int iLine, bool pLeft, bool pChecked)
    {
        const double Size = 7;
        var (x, y) = (pLeft ? MarginLeft : Middle, GetYPosInLine(iLine));
        CurrentPage.DrawRectangle(new XPen(Ink, 1), x, PageHeight - y - Size, Size, Size);
        if (!pChecked)
            return;

        DrawLine(x + 2, y + 4, x + 5, y + 2, 1, Ink);
        DrawLine(x + 5, y + 2, x + 9, y + 9, 1, Ink);
    }

    /// <summary>The baseline of a text that stands so much below the upper edge of its line.</summary>
    internal static double SetYPosInLine(int pLine, int pMargin) =>
        PageHeight + LineHeight / 2 - (LineHeight < pMargin ? 5 : pMargin) - pLine * LineHeight - 6;

    /// <summary>A frame from one line to another across the page.</summary>
    internal void DrawRectangleMultiRow(int pRowStart, int pRowEnd) =>
        DrawFrame(MarginLeft, SetYPosLine(pRowStart - 1), TextWidth, SetYPosLine(pRowEnd), Hair);

    /// <param name="iNegativTopMargin">How much lower it begins.</param>
    internal void DrawRectangleMultiRow_FixedWidth(int pRowStart, int pRowEnd, int pStartX, int pWidth, string pText = "", int iNegativTopMargin = 0)
    {
        DrawFrame(pStartX, SetYPosLine(pRowStart - 1) - iNegativTopMargin, pWidth, SetYPosLine(pRowEnd) + (iNegativTopMargin > 0 ? 1 : 0), Ink);
        DrawText(pStartX + (pText.Length < 2 ? 15 : 11), GetYPosInLine(pRowStart), pText, iNegativTopMargin > 0 ? 11 : 12);
    }

    /// <summary>A table of rooms for an agreement, still without rows.</summary>
    internal PdfTable DrawRaumListe_Vereinbarung() => new(this, s_raumlisteLook with { HeadSize = 8 },
        new("Wohneinheiten / Geschoss", 50, Width: 128),
        new("WE / GS", 183, Width: 48),
        new("Raum-Nr. / -Name", 236, Width: 101),
        new("Innen-Temp", 342, Width: 54),
        new("Mindest-Luftwechsel", 401, Width: 83),
        new("Wiederaufheizzeit", 489, Width: 83));

    internal void DrawGebaeudeZusammenstellung(Waermeverluste verluste)
    {
        DrawText(MarginLeft, GetYPosInLine(5), "Gebäudezusammenstellung", 14, true);
        DrawSingleRectangle(7, "Wärmeverluste", "Gebäude");
        DrawResult(8, "Transmissionswärmeverluste (nach außen)       T,Geb", verluste.Transmission, "W", true);
        DrawResult(9, "Mindest - Luftwechsel:", verluste.MindestLuftwechsel, "W");
        DrawResult(10, "natürliche Infiltration:", verluste.Infiltration, "W");
        DrawResult(11, "mech. infiltrierter Volumenstrom:", verluste.Volumenstrom, "W");
        DrawResult(12, "Lüftungswärmeverluste                      V, Geb", verluste.Lueftung, "W", true);
        DrawSingleRectangle(15, "Gebäudeheizlast");
        DrawResult(16, "Norm - Heizlast", verluste.NormHeizlast, "W", true);
        DrawSingleRectangle(19, "Spezifische Werte");
        DrawResult(20, "Netto - Heizlast / beheiztes Gebäude", verluste.HeizlastJeGebaeude, "W/m³");
        DrawResult(21, "Netto - Heizlast / beheiztes Gebäudevolumen", verluste.HeizlastJeVolumen, "W/m³");
        DrawResult(22, "Wärmeübertragene Umfassungfläche", verluste.Umfassungsflaeche, "m²");
        DrawResult(23, "Wärmeübertragene Umfassungfläche", verluste.Umfassungsflaeche, "m²", true);
        DrawResult(24, "Spezifischer Transmissionswärmeverlust", verluste.Transmissionsverlust, "W/(m²K)", true);
    }

    private void DrawResult(int row, string label, double value, string unit, bool isSum = false)
    {
        DrawText(MarginLeft, GetYPosInLine(row), label, 11, isSum);
        DrawText(RightEdge, GetYPosInLine(row), $"{Number(value)} {unit}", 12, isSum, align: 1);
        DrawRule(GetYPosInLine(row) - 5);
    }

    private void DrawFrame(double left, double top, double width, double bottom, XColor colour) =>
        CurrentPage.DrawRectangle(new XPen(colour, 0.5), left, PageHeight - top, width, top - bottom);
}
