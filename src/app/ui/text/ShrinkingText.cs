/*
 * Measures the title at its largest size and scales the font down to the width on offer, from 22
 * to 18.
 */
using System.Globalization;
using Avalonia;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>A title that becomes a little smaller before it is cut.</summary>
public sealed class ShrinkingText : I18nText
{
    private const double Largest = 22;
    private const double Smallest = 18;

    protected override Size MeasureOverride(Size availableSize)
    {
        var whole = new FormattedText(Text ?? "", CultureInfo.CurrentCulture, FlowDirection, new Typeface(FontFamily, FontStyle, FontWeight),
            Largest, null);
        // A title 275 wide in a space of 240 gives 19.2, so 19. Max keeps an empty title from
        // dividing by zero.
        FontSize = Math.Clamp(Math.Floor(Largest * availableSize.Width / Math.Max(1, whole.Width)), Smallest, Largest);
        return base.MeasureOverride(availableSize);
    }
}
