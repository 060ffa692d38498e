using PdfSharp.Pdf.Content;
using PdfSharp.Pdf.Content.Objects;
using PdfSharp.Pdf.IO;
using Pelvora.Reports;

namespace Pelvora.Tests.Reports;

/// <summary>What stands on the pages of a written report.</summary>
internal static class ReportText
{
    /// <summary>The texts of each page in the order in which they were drawn.</summary>
    public static List<List<string>> Write(Action<SimplePDF> draw)
    {
        using var pdf = new SimplePDF("Test");
        draw(pdf);
        using var file = new MemoryStream();
        pdf.Save(file);
        return Read(file);
    }

    public static List<List<string>> Read(Stream file)
    {
        using var document = PdfReader.Open(file, PdfDocumentOpenMode.Import);
        return [.. document.Pages.Cast<PdfSharp.Pdf.PdfPage>().Select(page => Texts(ContentReader.ReadContent(page)).ToList())];
    }

    private static IEnumerable<string> Texts(CSequence content) => content.OfType<COperator>()
        .Where(step => step.OpCode.OpCodeName == OpCodeName.Tj)
        .Select(step => ((CString)step.Operands[0]).Value.Replace('\u0096', '–'));
}
