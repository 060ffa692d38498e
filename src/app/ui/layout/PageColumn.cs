/*
 * Puts a margin around its child that depends on the width and on the orientation. Measure and
 * arrange both take it from MarginFor, so at the same width the child gets the room it was
 * measured for. While attached, it is measured anew on each size change that GUIController tells,
 * since layout does not notice a new orientation by itself.
 */
using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>The column of cards on settings, help, notes and the like, with wide margins on a wide window.</summary>
public sealed class PageColumn : Decorator
{
    private const double NarrowWidth = 500;
    private const double WideMarginShare = 0.2;
    private const double NarrowMargin = 20;
    private const double VerticalMargin = 36;

    protected override Size MeasureOverride(Size availableSize)
    {
        var margin = MarginFor(availableSize.Width);
        Classes.Set("narrow", margin.Left == NarrowMargin);
        Child?.Measure(availableSize.Deflate(margin));
        return (Child?.DesiredSize ?? default).Inflate(margin);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        Child?.Arrange(new Rect(finalSize).Deflate(MarginFor(finalSize.Width)));
        return finalSize;
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnSizeChanged += InvalidateMeasure;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        // Otherwise the event would go on calling a column that has been removed.
        GUIController.OnSizeChanged -= InvalidateMeasure;
        base.OnDetachedFromVisualTree(e);
    }

    private static Thickness MarginFor(double width)
    {
        // In landscape a width of 1000 gives 200 at the sides and 36 above and below. Portrait, or
        // a width up to 500, gives 20 all round.
        var isWide = GUIController.IsLandscape && width > NarrowWidth;
        return new Thickness(isWide ? Math.Truncate(width * WideMarginShare) : NarrowMargin, isWide ? VerticalMargin : NarrowMargin);
    }
}
