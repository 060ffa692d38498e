using System.Globalization;
using Avalonia;
using Avalonia.Controls.Documents;
using Avalonia.Media;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>A value or choice. Where it may take several lines, it becomes a little smaller before a word is broken; in a row, which is as high
/// as all others, before it takes a second line.</summary>
public sealed class ValueText : I18nText
{
    private const double Smallest = 16;

    protected override Size MeasureOverride(Size availableSize)
    {
        if (TextWrapping == TextWrapping.NoWrap || this.GetVisualParent() is not { } owner)
        {
            ClearValue(FontSizeProperty);
            ClearValue(MaxLinesProperty);
            return base.MeasureOverride(availableSize);
        }

        var text = Text ?? "";
        string[] parts = double.IsInfinity(availableSize.Height) ? text.Split(' ') : [text];
        var size = owner.GetValue(TextElement.FontSizeProperty);
        var widest = parts.Max(part => FindWidth(part, size));
        // A single word that is too long for the smallest letters, too, keeps its own: it is cut, and shows it.
        var isWord = !text.AsSpan().ContainsAny(' ', '-');
        FontSize = widest <= availableSize.Width ? size : Math.Floor(size * availableSize.Width / widest) switch
        {
            >= Smallest and var smaller => smaller,
            _ => isWord ? size : Smallest,
        };
        MaxLines = isWord ? 1 : 0;
        return base.MeasureOverride(availableSize);
    }

    private double FindWidth(string part, double size)
    {
        var formatted = new FormattedText(part, CultureInfo.CurrentCulture, FlowDirection, new Typeface(FontFamily, FontStyle, FontWeight), size, null);
        formatted.SetFontFeatures(FontFeatures);
        return formatted.Width;
    }
}
