using System.Globalization;
using System.Text;
using PdfSharp.Fonts;
using SkiaSharp;

namespace Pelvora.Reports;

/// <summary>Sets Helvetica in Liberation Sans, which has the same widths and may be embedded.</summary>
internal sealed class ReportFonts : IFontResolver
{
    private static readonly SKTypeface s_regular = SKTypeface.FromStream(Open("LiberationSans-Regular"));

    /// <summary>Leaves out the signs that the font has not, such as emoji: they would print as boxes.</summary>
    public static string LeaveOutSigns(string text)
    {
        // Nearly always.
        if (!text.AsSpan().ContainsAnyExceptInRange('\0', 'ſ'))
            return text;

        var printed = new StringBuilder(text.Length);
        var isAfterSign = false;
        foreach (var rune in text.EnumerateRunes())
        {
            // A missing letter is better seen as a box than not at all.
            var isSign = Rune.GetUnicodeCategory(rune) == UnicodeCategory.Format || (!Rune.IsLetter(rune) && !s_regular.ContainsGlyph(rune.Value));
            // Of the blanks round it one is enough.
            if (!isSign && !(isAfterSign && rune.Value == ' ' && (printed.Length == 0 || printed[^1] == ' ')))
                printed.Append(rune);
            isAfterSign = isSign;
        }

        return printed.ToString();
    }

    public FontResolverInfo ResolveTypeface(string familyName, bool bold, bool italic) =>
        new(bold ? "LiberationSans-Bold" : "LiberationSans-Regular");

    public byte[] GetFont(string faceName)
    {
        using var font = Open(faceName);
        var bytes = new byte[font.Length];
        font.ReadExactly(bytes);
        return bytes;
    }

    private static Stream Open(string faceName) => typeof(ReportFonts).Assembly.GetManifestResourceStream($"fonts/{faceName}.ttf")!;
}
