/*
 * Lays out two texts in one of two ways, chosen anew in each measure pass. MeasureOverride stores
 * the choice in m_isStacked, and ArrangeOverride relies on it and on the desired sizes from that
 * same pass.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>A caption at the left and its value at the right; a value too long for that stands below.</summary>
internal sealed class SummaryRow : Panel
{
    private const double Gap = 12;
    private const double FontSize = 17;
    private const double StackedFontSize = 16;

    private readonly I18nText m_caption = new() { Classes = { "cap" } };
    private readonly TextBlock m_value = new() { FontWeight = FontWeight.SemiBold, TextWrapping = TextWrapping.Wrap };
    private bool m_isStacked;

    public SummaryRow(I18n_String caption, string value)
    {
        (m_caption.i18n_text, m_value.Text) = (caption, value);
        Children.AddRange([m_caption, m_value]);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        // An earlier pass may have left the smaller stacked size, which would distort the test for
        // one line.
        m_value.FontSize = FontSize;
        // Unlimited space yields the widths without wrapping, which the comparison below needs.
        m_caption.Measure(Size.Infinity);
        m_value.Measure(Size.Infinity);
        var (caption, value) = (m_caption.DesiredSize, m_value.DesiredSize);
        // A caption of 100 and a value of 150 need 262 with the gap: they share a line at 262 and
        // stack at 261.
        m_isStacked = caption.Width + Gap + value.Width > availableSize.Width;
        if (!m_isStacked)
            return new Size(caption.Width + Gap + value.Width, Math.Max(caption.Height, value.Height));

        m_value.FontSize = StackedFontSize;
        // Measured again with the real width, so that a long value wraps and its height counts all
        // its lines.
        m_value.Measure(availableSize);
        return new Size(Math.Max(caption.Width, m_value.DesiredSize.Width), caption.Height + m_value.DesiredSize.Height);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var (caption, value) = (m_caption.DesiredSize, m_value.DesiredSize);
        m_caption.Arrange(new Rect(caption));
        m_value.Arrange(m_isStacked
            ? new Rect(0, caption.Height, finalSize.Width, value.Height)
            : new Rect(finalSize.Width - value.Width, 0, value.Width, value.Height));
        return finalSize;
    }
}
