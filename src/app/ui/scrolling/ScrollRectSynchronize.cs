using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// Keeps a second scroll view at the same share of its way as the first, also while that one coasts. Two of them, each
/// with the other's view, scroll both whichever the user drags.
/// </summary>
public sealed class ScrollRectSynchronize : IDisposable
{
    // Below this the views count as even; two that follow each other come to rest.
    private const double Tolerance = 0.5;

    private readonly ScrollViewer m_scroll;
    private ScrollViewer? m_scrollToSynchronize;

    public ScrollRectSynchronize(ScrollViewer scroll)
    {
        m_scroll = scroll;
        m_scroll.ScrollChanged += OnScrollChanged;
    }

    public void SetScrollToSynchronize(ScrollViewer? follower) => m_scrollToSynchronize = follower;

    /// <summary>Brings the own view to where the follower is.</summary>
    public void ResetToOtherScroll()
    {
        if (m_scrollToSynchronize is { } follower)
            Follow(follower, m_scroll);
    }

    public void Dispose() => m_scroll.ScrollChanged -= OnScrollChanged;

    private static void Follow(ScrollViewer leader, ScrollViewer follower)
    {
        var (way, followerWay) = (Way(leader), Way(follower));
        var offset = new Vector(
            way.X > 0 ? leader.Offset.X / way.X * followerWay.X : 0,
            way.Y > 0 ? leader.Offset.Y / way.Y * followerWay.Y : 0);
        if ((offset - follower.Offset).Length > Tolerance)
            follower.Offset = offset;
    }

    private static Vector Way(ScrollViewer scroll) =>
        new(scroll.Extent.Width - scroll.Viewport.Width, scroll.Extent.Height - scroll.Viewport.Height);

    private void OnScrollChanged(object? sender, ScrollChangedEventArgs e)
    {
        if (m_scrollToSynchronize is { } follower && e.OffsetDelta != default)
            Follow(m_scroll, follower);
    }
}
