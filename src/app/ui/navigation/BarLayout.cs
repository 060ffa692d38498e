using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// Left, middle and right of a bar. The middle stands in the centre of the bar; where the sides leave too little room
/// for that, it moves into the gap between them.
/// </summary>
internal sealed class BarLayout : Panel
{
    protected override Size MeasureOverride(Size availableSize)
    {
        var (left, middle, right) = (Children[0], Children[1], Children[2]);
        right.Measure(availableSize);
        left.Measure(availableSize.WithWidth(Math.Max(0, availableSize.Width - right.DesiredSize.Width)));
        var sides = left.DesiredSize.Width + right.DesiredSize.Width;
        middle.Measure(availableSize.WithWidth(Math.Max(0, availableSize.Width - sides)));
        return new Size(sides + middle.DesiredSize.Width, 0);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var (left, middle, right) = (Children[0], Children[1], Children[2]);
        var end = finalSize.Width - right.DesiredSize.Width;
        left.Arrange(new Rect(0, 0, left.DesiredSize.Width, finalSize.Height));
        right.Arrange(new Rect(end, 0, right.DesiredSize.Width, finalSize.Height));

        var width = middle.DesiredSize.Width;
        var x = Math.Clamp((finalSize.Width - width) / 2, left.DesiredSize.Width, Math.Max(left.DesiredSize.Width, end - width));
        middle.Arrange(new Rect(x, 0, width, finalSize.Height));
        return finalSize;
    }
}
