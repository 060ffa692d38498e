/*
 * Turns a report into plain lists of texts that tests can compare. WritePlaced draws into a
 * SimplePDF, saves it to memory and hands the stream to ReadPlaced, which parses the PDF again and
 * lets Texts walk the drawing operators of each page. Write and Read take the same way and drop
 * the coordinates at the end.
 */
using PdfSharp.Pdf.Content;
using PdfSharp.Pdf.Content.Objects;
using PdfSharp.Pdf.IO;
using Pelvora.Reports;

namespace Pelvora.Tests.Reports;

/// <summary>What stands on the pages of a written report.</summary>
internal static class ReportText
{
    /// <summary>The texts of each page in the order in which they were drawn.</summary>
    public static List<List<string>> Write(Action<SimplePDF> draw) => WithoutPlaces(WritePlaced(draw));

    public static List<List<string>> Read(Stream file) => WithoutPlaces(ReadPlaced(file));

    /// <summary>As <see cref="Write"/>, each text with the place where it begins.</summary>
    public static List<List<(string Text, double X, double Y)>> WritePlaced(Action<SimplePDF> draw)
    {
        using var pdf = new SimplePDF("Test");
        draw(pdf);
        using var file = new MemoryStream();
        pdf.Save(file);
        return ReadPlaced(file);
    }

    private static List<List<(string Text, double X, double Y)>> ReadPlaced(Stream file)
    {
        using var document = PdfReader.Open(file, PdfDocumentOpenMode.Import);
        // The lists are filled here because Texts runs lazily and the document is disposed on
        // return.
        return [.. document.Pages.Cast<PdfSharp.Pdf.PdfPage>().Select(page => Texts(ContentReader.ReadContent(page)).ToList())];
    }

    private static List<List<string>> WithoutPlaces(List<List<(string Text, double X, double Y)>> pages) =>
        pages.ConvertAll(page => page.ConvertAll(text => text.Text));

    /// <summary>
    /// Follows only BT, Td and Tj, so text placed by other operators would get a wrong place or be
    /// missed. Td moves are relative and add up: after BT, "10 20 Td" gives (10, 20), and a further
    /// "0 -12 Td" gives (10, 8).
    /// </summary>
    private static IEnumerable<(string Text, double X, double Y)> Texts(CSequence content)
    {
        var (x, y) = (0.0, 0.0);
        foreach (var step in content.OfType<COperator>())
        {
            if (step.OpCode.OpCodeName == OpCodeName.BT)
                (x, y) = (0, 0);
            else if (step.OpCode.OpCodeName == OpCodeName.Td) // from the text before
                (x, y) = (x + Number(step.Operands[0]), y + Number(step.Operands[1]));
            else if (step.OpCode.OpCodeName == OpCodeName.Tj)
                yield return (((CString)step.Operands[0]).Value.Replace('\u0096', '–'), x, y);
        }
    }

    /// <summary>
    /// PDF writes whole numbers without a decimal point, and the parser gives those a type of their
    /// own. Any other operand fails the cast.
    /// </summary>
    private static double Number(CObject operand) => operand is CInteger whole ? whole.Value : ((CReal)operand).Value;
}
