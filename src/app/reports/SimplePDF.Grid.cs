using PdfSharp.Drawing;
using Pelvora.Reports.Wendraxo_App_PDF;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// The lines of 18 points on which the results reports stand, counted from the top.
public sealed partial class SimplePDF
{
    private const int LineHeight = 18;

    /// <summary>Nothing but the foot stands below it.</summary>
    private const int LastLine = 42;

    private const double TextInBar = MarginLeft + 3;
    private const double RightColumn = PageWidth - 204;
    private const double Middle = PageWidth / 2;

    /// <summary>The baseline of a text.</summary>
    private static double GetYPosInLine(int pLine) => PageHeight - pLine * LineHeight - 1;

    /// <summary>The lower edge of a line.</summary>
    private static double SetYPosLine(int pLine) => PageHeight - pLine * LineHeight - 5;

    private void Draw_TGA_Header(string pTextLeft, string pTextRight, IZusatzData pProjekt, int pPage)
    {
        const double Subtitle = RightColumn - 30;
        DrawText(MarginLeft, PageHeight - LineHeight, pTextLeft, 12, true);
        DrawText(Subtitle, PageHeight - LineHeight, pTextRight, 11, false, Soft);
        DrawRule(SetYPosLine(1), width: 1.4, colour: Olive);

        var number = pProjekt.Kennung.Length > 0 ? $" {pProjekt.Kennung}   " : new string(' ', 10);
        // The value gets room up to 35 spaces past the column, two fewer than stand before "Seite"
        // below.
        var right = RightColumn + Measure(new string(' ', 35), 12);
        DrawValue(TextInBar, GetYPosInLine(2), $"Projekt-Nr.:{number}Bez.: {pProjekt.Bezeichnung}", 12, right - TextInBar);
        DrawText(RightColumn, GetYPosInLine(2), new string(' ', 37) + "Seite " + pPage);
        DrawRule(SetYPosLine(2));
    }

    private void DrawFooter(int pPage)
    {
        const double Y = 10;
        DrawRule(20, width: 0.8, colour: Olive);
        DrawText(Middle - 20, Y, $"Seite - {pPage} -", 10, false, Soft);
        DrawText(PageWidth - 120, Y, Programm, 9, false, Soft);
    }

    /// <summary>A section bar. Too long a text makes it higher.</summary>
    /// <returns>How many lines it takes.</returns>
    private int DrawSingleRectangle(int pRow, string pTextLeft, string pTextRight = "")
    {
        var (size, lines) = FitBar(pTextLeft);
        var bottom = SetYPosLine(pRow + lines.Count - 1);
        CurrentPage.DrawRectangle(new XSolidBrush(Moss), MarginLeft, PageHeight - bottom - lines.Count * LineHeight, TextWidth, lines.Count * LineHeight);
        DrawRule(bottom, width: 0.8, colour: Olive);
        foreach (var (index, line) in lines.Index())
            DrawText(TextInBar, GetYPosInLine(pRow + index), line, size, true);
        DrawText(RightColumn, GetYPosInLine(pRow), pTextRight, 12, true);
        return lines.Count;
    }

    /// <summary>
    /// DrawNotizen calls this too, to know a bar's height before it is drawn, so both have to get
    /// the same result.
    /// </summary>
    private (double Size, List<string> Lines) FitBar(string text)
    {
        const double Width = RightColumn - TextInBar - 5;
        var size = FitSize(text, 12, Width, bold: true);
        return (size, Wrap(text, Width, size, bold: true));
    }
}
