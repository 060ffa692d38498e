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
    private const int ScrollStart = 9;

    private static readonly ConditionalWeakTable<IPointer, PointerPressedEventArgs> s_presses = [];

    /// <summary>Called once, before there is a window.</summary>
    public static void Watch()
    {
        InputElement.PointerPressedEvent.AddClassHandler<TopLevel>(OnPressed, RoutingStrategies.Tunnel, true);
        InputElement.PointerPressedEvent.AddClassHandler<ScrollContentPresenter>(OnPagePressed, RoutingStrategies.Tunnel, true);
        // Scroll views come first: a finger that they follow is theirs.
        InputElement.PointerMovedEvent.AddClassHandler<TopLevel>(OnMoved, RoutingStrategies.Bubble, true);
    }

    private static void OnPressed(TopLevel window, PointerPressedEventArgs e)
    {
        if (e.Pointer.Type != PointerType.Mouse)
            s_presses.AddOrUpdate(e.Pointer, e);
    }

    private static void OnPagePressed(ScrollContentPresenter page, PointerPressedEventArgs e)
    {
        foreach (var scrolling in page.GestureRecognizers.OfType<ScrollGestureRecognizer>())
        {
            scrolling.ScrollStartDistance = ScrollStart;
            // A table would not go sideways for a finger that also drifts towards the end where the table stands.
            if (page is { CanHorizontallyScroll: true, CanVerticallyScroll: true })
                scrolling.SetCurrentValue(ScrollGestureRecognizer.OffsetProperty, null);
        }
    }

    private static void OnMoved(TopLevel window, PointerEventArgs e)
    {
        if (!s_presses.TryGetValue(e.Pointer, out var press) || e.Pointer.Captured is not Visual captured
            || Point.Distance(e.GetPosition(window), press.GetPosition(window)) <= DpCanvasScaler.DragThreshold)
            return;
        var pressed = captured.GetSelfAndVisualAncestors()
            .FirstOrDefault(part => part is (Button and not RepeatButton) or ListBoxItem or TextBox { IsFocused: false });
        // The page goes on following the finger, and may still scroll when that turns round.
        if (pressed.FindAncestorOfType<ScrollContentPresenter>() is { } page)
            e.Pointer.Capture(page);
    }
}
