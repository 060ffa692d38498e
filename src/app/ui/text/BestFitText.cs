using System.Globalization;
using Avalonia;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>A label in the largest size, between two limits, in which its text fits on one line.</summary>
public class BestFitText : I18nText
{
    public double Largest { get; set; } = 22;

    public double Smallest { get; set; } = 16;

    protected override Size MeasureOverride(Size availableSize)
    {
        var line = new FormattedText(Text ?? "", CultureInfo.CurrentCulture, FlowDirection.LeftToRight,
            new Typeface(FontFamily, FontStyle, FontWeight), Largest, null);

        // Asked for its wish, it must not change: the size would swing between wish and room at every layout.
        if (double.IsInfinity(availableSize.Width))
            return new Size(Math.Ceiling(line.Width), Math.Ceiling(line.Height));

        FontSize = line.Width <= availableSize.Width
            ? Largest
            : Math.Max(Smallest, Math.Floor(Largest * availableSize.Width / line.Width));
        return base.MeasureOverride(availableSize);
    }
}
