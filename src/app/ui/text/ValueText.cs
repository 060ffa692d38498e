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
        var widest = parts.Max(part => new FormattedText(part, CultureInfo.CurrentCulture, FlowDirection,
            new Typeface(FontFamily, FontStyle, FontWeight), size, null).Width);
        FontSize = widest <= availableSize.Width ? size : Math.Max(Smallest, Math.Floor(size * availableSize.Width / widest));
        // A single word is cut, and shows it.
        MaxLines = text.AsSpan().ContainsAny(' ', '-') ? 0 : 1;
        return base.MeasureOverride(availableSize);
    }
}
