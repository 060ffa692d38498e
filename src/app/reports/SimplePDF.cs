using System.Globalization;
using PdfSharp.Drawing;
using PdfSharp.Fonts;
using PdfSharp.Pdf;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

/// <summary>One report and what is drawn on its pages, without a window. Lengths are points from the lower left corner of the page;
/// texts stand on their baseline.</summary>
public sealed partial class SimplePDF : IDisposable
{
    /// <summary>How the program calls itself in its reports.</summary>
    public const string Programm = "Pelvora";

    private const double PageWidth = 612;
    private const double PageHeight = 792;
    private const double MarginLeft = 50;
    private const double MarginRight = 30;
    private const double RightEdge = PageWidth - MarginRight;
    private const double TextWidth = RightEdge - MarginLeft;

    private static readonly CultureInfo s_german = CultureInfo.GetCultureInfo("de-DE");

    private readonly PdfDocument m_document = new();
    private XGraphics? m_page;

    static SimplePDF() => GlobalFontSettings.FontResolver = new ReportFonts();

    public SimplePDF(string pTitle)
    {
        m_document.Info.Title = pTitle;
        m_document.Info.Author = m_document.Info.Creator = Programm;
    }

    private XGraphics CurrentPage => m_page ?? throw new InvalidOperationException("The report has no page yet.");

    public void Save(Stream file) => m_document.Save(file, closeStream: false);

    public void Dispose()
    {
        m_page?.Dispose();
        m_document.Dispose();
    }

    private void AddPage()
    {
        m_page?.Dispose();
        var page = m_document.AddPage();
        (page.Width, page.Height) = (XUnit.FromPoint(PageWidth), XUnit.FromPoint(PageHeight));
        m_page = XGraphics.FromPdfPage(page);
    }

    /// <param name="align">The part of the text that stands left of x: 0.5 centres it, 1 ends it there.</param>
    internal void DrawText(double x, double y, string text, double size = 12, bool bold = false, XColor? colour = null, double align = 0)
    {
        text = ReportFonts.LeaveOutSigns(text);
        if (text.Length > 0)
            CurrentPage.DrawString(text, GetFont(size, bold), new XSolidBrush(colour ?? Ink), x - align * Measure(text, size, bold), PageHeight - y);
    }

    internal void DrawRule(double y, double from = MarginLeft, double to = RightEdge, double width = 0.5, XColor? colour = null) =>
        DrawLine(from, y, to, y, width, colour);

    private void DrawLine(double x1, double y1, double x2, double y2, double width = 0.5, XColor? colour = null) =>
        CurrentPage.DrawLine(new XPen(colour ?? Hair, width), x1, PageHeight - y1, x2, PageHeight - y2);

    /// <summary>The picture is scaled to the size in which it is printed.</summary>
    private void DrawPicture(PrintedPicture picture, double left, double bottom)
    {
        using var image = XImage.FromStream(new MemoryStream(picture.Jpeg));
        CurrentPage.DrawImage(image, left, PageHeight - bottom - picture.Height, picture.Width, picture.Height);
    }

    private static XFont GetFont(double size, bool pBold) => new("Helvetica", size, pBold ? XFontStyleEx.Bold : XFontStyleEx.Regular);

    private static string Date(DateTime date) => date.ToString("d", s_german);

    /// <summary>With the decimals it has, and without what the processor adds to them.</summary>
    private static string Number(double number) => number.ToString("G15", s_german);
}
