/*
 * Keeps the reports to one set of colours, which SimplePDF imports by static using; Olive follows
 * the app's own StandardAppColor, the rest are fixed opaque values.
 */
using PdfSharp.Drawing;
using Pelvora.Ui;

namespace Pelvora.Reports;

internal static class ReportColours
{
    /// <summary>
    /// Also for heavy rules, as beside titles and under signatures.
    /// </summary>
    public static readonly XColor Ink = XColor.FromArgb(0x1E, 0x24, 0x1A);

    /// <summary>Labels.</summary>
    public static readonly XColor Soft = XColor.FromArgb(0x58, 0x61, 0x52);

    /// <summary>Rules between rows and under values.</summary>
    public static readonly XColor Hair = XColor.FromArgb(0xC6, 0xCC, 0xBD);

    /// <summary>Rules under heads.</summary>
    public static readonly XColor Olive = XColor.FromArgb((int)StandardColor.StandardAppColor.ToUInt32());

    /// <summary>Section bars.</summary>
    public static readonly XColor Moss = XColor.FromArgb(0xEF, 0xF2, 0xEA);
}
