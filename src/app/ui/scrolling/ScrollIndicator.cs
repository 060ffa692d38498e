/*
 * Compares the offset, viewport and extent of the watched scroll view and shows or hides the arrow
 * accordingly. Assigning ScrollRect runs OnPropertyChanged, which moves the ScrollChanged
 * subscription to the new view and measures; from then on that view's ScrollChanged events trigger
 * Measure. Direction decides both the icon and which end is tested.
 */
using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>An arrow that shows while a scroll view hides something above or below.</summary>
public class ScrollIndicator : PathIcon
{
    public static readonly StyledProperty<ScrollDirection> DirectionProperty =
        AvaloniaProperty.Register<ScrollIndicator, ScrollDirection>(nameof(Direction));

    public static readonly StyledProperty<ScrollViewer?> ScrollRectProperty =
        AvaloniaProperty.Register<ScrollIndicator, ScrollViewer?>(nameof(ScrollRect));

    // Content that is hardly higher than the view needs no arrow, nor do the last few units.
    private const double LeastOverflow = 10;
    private const double LeastHidden = 5;

    public ScrollIndicator()
    {
        Classes.Add("scrollIndicator");
        IsHitTestVisible = false;
        IsVisible = false;
        // The default direction raises no property change, so the first icon has to be set here.
        ShowDirection();
    }

    public enum ScrollDirection
    {
        Up = 0,
        Down = 1,
    }

    public ScrollDirection Direction
    {
        get => GetValue(DirectionProperty);
        set => SetValue(DirectionProperty, value);
    }

    /// <summary>The scroll view that is watched.</summary>
    public ScrollViewer? ScrollRect
    {
        get => GetValue(ScrollRectProperty);
        set => SetValue(ScrollRectProperty, value);
    }

    /// <summary>
    /// Borrows the theme of PathIcon; under its own type as key the control would find no template.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(PathIcon);

    /// <summary>Watches another scroll view, or none, and measures at once.</summary>
    public void Reset(ScrollViewer? scrollRect)
    {
        ScrollRect = scrollRect;
        // Passing the same view again changes no property, so only this call measures then.
        Measure();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == DirectionProperty)
            ShowDirection();
        if (change.Property != ScrollRectProperty)
            return;
        // Left subscribed, the old view would go on triggering Measure and keep a reference to
        // this arrow.
        if (change.GetOldValue<ScrollViewer?>() is { } old)
            old.ScrollChanged -= OnScrollChanged;
        if (ScrollRect is { } scroll)
            scroll.ScrollChanged += OnScrollChanged;
        Measure();
    }

    private void ShowDirection() =>
        Data = SpriteManager.Instance.GetIcon(Direction == ScrollDirection.Up ? "chevron-up" : "chevron-down");

    private void OnScrollChanged(object? sender, ScrollChangedEventArgs e) => Measure();

    /// <summary>
    /// With a viewport of 300, an extent of 310 shows no arrow. With an extent of 500, the upper
    /// arrow shows above offset 5 and the lower one below offset 195.
    /// </summary>
    private void Measure()
    {
        if (ScrollRect is not { } scroll || scroll.Extent.Height - LeastOverflow <= scroll.Viewport.Height)
            IsVisible = false;
        else if (Direction == ScrollDirection.Up)
            IsVisible = scroll.Offset.Y > LeastHidden;
        else
            IsVisible = scroll.Offset.Y + scroll.Viewport.Height < scroll.Extent.Height - LeastHidden;
    }
}
