using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Buttons of equal width side by side, or one below the other when a text would not fit. Lines part them.</summary>
public sealed class ButtonRow : Panel
{
    private const double Line = 1;

    private bool m_isColumn;

    protected override Size MeasureOverride(Size availableSize)
    {
        if (Children.Count == 0)
            return default;

        var (width, height, sum) = (0.0, 0.0, 0.0);
        foreach (var child in Children)
        {
            child.Measure(availableSize.WithWidth(double.PositiveInfinity));
            width = Math.Max(width, child.DesiredSize.Width);
            height = Math.Max(height, child.DesiredSize.Height);
            sum += child.DesiredSize.Height;
        }

        var lines = (Children.Count - 1) * Line;
        var rowWidth = width * Children.Count + lines;
        m_isColumn = rowWidth > availableSize.Width;

        // Texts that are too long even below each other make themselves smaller, and large again when there is room.
        width = Math.Min(width, availableSize.Width);
        foreach (var child in Children)
            child.Measure(new Size(width, height));

        return m_isColumn ? new Size(width, sum + lines) : new Size(rowWidth, height);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var cell = m_isColumn
            ? new Size(finalSize.Width, (finalSize.Height + Line) / Children.Count - Line)
            : new Size((finalSize.Width + Line) / Children.Count - Line, finalSize.Height);
        for (var i = 0; i < Children.Count; i++)
            Children[i].Arrange(new Rect(m_isColumn ? new Point(0, i * (cell.Height + Line)) : new Point(i * (cell.Width + Line), 0), cell));
        return finalSize;
    }
}
