using System.Globalization;
using Avalonia.Data.Converters;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using FontManager = Pelvora.Ui.FontManager;

namespace Pelvora.Photos;

/// <summary>The summary of a house is stored in columns for letters of equal width. The notes have another font, in which other blanks
/// keep them in line.</summary>
internal static class Notizspalten
{
    // As the summary writes its headings.
    private const int UnderlineLength = 46;

    /// <summary>The text of a note as it is shown.</summary>
    public static FuncValueConverter<ProjectNote, string> Text { get; } = new(notiz => notiz is null ? "" : Align(notiz));

    public static string Align(ProjectNote notiz) => notiz.OwnerType == EnumClasses.ProgrammKontext.Zusammenfassung
        ? string.Join('\n', notiz.Body.Split('\n').Select(Align))
        : notiz.Body;

    private static string Align(string line)
    {
        if (Notizzeile.Read(line) is not (var label, var value))
            return line;

        var free = Measure(new string('-', UnderlineLength)) - Measure(label) - Measure(value);
        return label + new string(' ', (int)Math.Max(2, Math.Round(free / Measure(" ")))) + value;
    }

    private static double Measure(string text)
    {
        var font = FontManager.Instance;
        var formatted = new FormattedText(text, CultureInfo.CurrentCulture, FlowDirection.LeftToRight,
            new Typeface(font.StandardNormalFont.Family, weight: font.StandardNormalFont.Weight), font.StandardValueSize, null);
        // Figures as all texts of the program have them.
        formatted.SetFontFeatures([new FontFeature { Tag = "tnum" }]);
        return formatted.WidthIncludingTrailingWhitespace;
    }
}
