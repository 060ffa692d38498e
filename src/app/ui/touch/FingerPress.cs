using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Input.GestureRecognizers;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>Keeps a finger that swipes over a page from pressing what it began on, also where the page has no way left to scroll.</summary>
internal static class FingerPress
{
    /// <summary>A tap may slip so far on a page that scrolls. From 10 on a text field would keep the finger.</summary>
    public const int ScrollStart = 9;

    private static readonly ConditionalWeakTable<IPointer, Press> s_presses = [];

    /// <summary>Called once, before there is a window.</summary>
    public static void Watch()
    {
        InputElement.PointerPressedEvent.AddClassHandler<TopLevel>(OnPressed, RoutingStrategies.Tunnel, true);
        InputElement.PointerPressedEvent.AddClassHandler<ScrollContentPresenter>(OnPagePressed, RoutingStrategies.Tunnel, true);
        // Scroll views come first: a finger that they follow is theirs.
        InputElement.PointerMovedEvent.AddClassHandler<TopLevel>(OnMoved, RoutingStrategies.Bubble, true);
        InputElement.PointerReleasedEvent.AddClassHandler<TopLevel>(OnReleased, RoutingStrategies.Tunnel);
    }

    private static void OnPressed(TopLevel window, PointerPressedEventArgs e)
    {
        if (e.Pointer.Type != PointerType.Mouse)
            s_presses.AddOrUpdate(e.Pointer, new Press(e.GetPosition(window)));
    }

    private static void OnPagePressed(ScrollContentPresenter page, PointerPressedEventArgs e)
    {
        foreach (var scrolling in page.GestureRecognizers.OfType<ScrollGestureRecognizer>())
        {
            scrolling.ScrollStartDistance = ScrollStart;
            // Told where the page stands it follows no finger that drifts towards that end, and a table would not go sideways.
            if (page is { CanHorizontallyScroll: true, CanVerticallyScroll: true })
                scrolling.SetCurrentValue(ScrollGestureRecognizer.OffsetProperty, null);
        }
    }

    private static void OnMoved(TopLevel window, PointerEventArgs e)
    {
        if (!s_presses.TryGetValue(e.Pointer, out var press) || e.Pointer.Captured is not Visual captured
            || Point.Distance(e.GetPosition(window), press.Place) <= DpCanvasScaler.DragThreshold)
            return;
        // A number pad never scrolls, and a digit that a quick finger slips on must not be missing.
        var pressed = captured.GetSelfAndVisualAncestors()
            .FirstOrDefault(part => part is (Button and not (RepeatButton or ZahleneingabeButton)) or ListBoxItem or TextBox { IsFocused: false });
        if (pressed.FindAncestorOfType<ScrollContentPresenter>() is not { } page)
            return;
        // The page goes on following the finger, and may still scroll when that turns round.
        e.Pointer.Capture(page);
        press.IsSwipe = true;
    }

    // Where a swipe ends nothing is tapped, and nothing gets the keyboard.
    private static void OnReleased(TopLevel window, PointerReleasedEventArgs e) =>
        e.Handled |= s_presses.TryGetValue(e.Pointer, out var press) && press.IsSwipe;

    private sealed class Press(Point place)
    {
        public Point Place => place;

        public bool IsSwipe { get; set; }
    }
}
