/*
 * Takes the speed of a coasting view from the distance and time between two gesture events, and
 * asks the gesture to end when it is too slow. The start of inertia arms the check and the clock,
 * the end of the gesture disarms it, so a slow finger is not cut off.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Ends the slow tail of a scroll view's coasting after a swipe.</summary>
public sealed class ScrollVelocityLimiter
{
    public const double StandardSlowest = 80;

    private readonly double m_slowest;
    private readonly Stopwatch m_sinceLast = new();
    private bool m_coasting;

    /// <param name="slowest">In canvas units per second; below it the view stands still.</param>
    public ScrollVelocityLimiter(ScrollViewer scroll, double slowest = StandardSlowest)
    {
        m_slowest = slowest;
        scroll.AddHandler(InputElement.ScrollGestureInertiaStartingEvent, OnInertiaStarting, RoutingStrategies.Bubble, true);
        scroll.AddHandler(InputElement.ScrollGestureEvent, OnScrollGesture, RoutingStrategies.Bubble, true);
        scroll.AddHandler(InputElement.ScrollGestureEndedEvent, (_, _) => m_coasting = false, RoutingStrategies.Bubble, true);
    }

    private void OnInertiaStarting(object? sender, ScrollGestureInertiaStartingEventArgs e)
    {
        m_coasting = true;
        m_sinceLast.Restart();
    }

    private void OnScrollGesture(object? sender, ScrollGestureEventArgs e)
    {
        if (!m_coasting)
            return;
        var seconds = m_sinceLast.Elapsed.TotalSeconds;
        m_sinceLast.Restart();
        // At 80 units per second and 0.02 seconds since the last event the limit is 1.6 units: 1
        // ends the coasting, 2 does not. A request to end made by another handler is kept.
        e.ShouldEndScrollGesture |= Math.Abs(e.Delta.Y) < m_slowest * seconds;
    }
}
