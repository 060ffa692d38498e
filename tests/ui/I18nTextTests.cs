/*
 * Wraps texts at many widths and checks that a number stays on one line with its unit.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class I18nTextTests
{
    [AvaloniaTheory]
    [InlineData("Die Wandhöhe (2,6 m) gilt.", "2,6 m")]
    [InlineData("Jede Kachel misst 2 × 2 m, genau.", "2 × 2 m")]
    [InlineData("Die Fläche ist um 1,25 m² größer.", "1,25 m²")]
    public void NoLineEndsWithinAMeasure(string text, string measure)
    {
        // Fifty widths from 100 to 296 move the line breaks through the whole text.
        for (var width = 100; width < 300; width += 4)
        {
            var label = new I18nText(new I18n_String(text)) { TextWrapping = TextWrapping.Wrap, FontSize = 18 };
            label.Measure(new(width, double.PositiveInfinity));
            var (from, to) = (text.IndexOf(measure, StringComparison.Ordinal), text.IndexOf(measure, StringComparison.Ordinal) + measure.Length);
            // A line may begin right at the measure or right after it, hence the strict
            // comparisons on both sides.
            Assert.DoesNotContain(label.TextLayout.TextLines, line => line.FirstTextSourceIndex > from && line.FirstTextSourceIndex < to);
            Assert.Equal(text, label.Text);
        }
    }
}
