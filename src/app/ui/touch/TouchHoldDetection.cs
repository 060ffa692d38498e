/*
 * Raises an event with the place in the window once a press on a control has rested there for a
 * set time. A press arms the watch: it stores the window, the pointer and the place, adds three
 * handlers to the window and starts a delay. A second pointer, too long a way, a release, a lost
 * capture or the control leaving the visual tree ends in Abort, which takes all this back.
 * m_window is also the sign that a watch is running, so it is set and cleared together with the
 * handlers.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Reports a press that stays in its place for a while. A second finger, or moving away, ends the press.</summary>
public sealed class TouchHoldDetection
{
    private readonly Control m_control;
    private readonly TaskHost m_check = new();
    private TopLevel? m_window;
    private IPointer? m_pointer;
    private Point m_touchPosition;

    public TouchHoldDetection(Control control)
    {
        m_control = control;
        control.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel, true);
        // A list that begins to scroll takes the finger, and its further way is not heard here.
        control.PointerCaptureLost += (_, e) => Lost(e.Pointer);
        control.DetachedFromVisualTree += (_, _) => Abort();
    }

    /// <summary>With the place in the window.</summary>
    public event Action<Point>? OnHoldDetected;

    /// <summary>In seconds.</summary>
    public double PressTime { get; set; } = 1;

    /// <summary>How far the finger may slip, in screen units.</summary>
    public double MaxDelta { get; set; } = 20;

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        // An earlier watch has to end first, or its handlers on the window would be added a second
        // time.
        Abort();
        if (!e.Properties.IsLeftButtonPressed || TopLevel.GetTopLevel(m_control) is not { } window)
            return;

        (m_window, m_pointer, m_touchPosition) = (window, e.Pointer, e.GetPosition(window));
        // The handlers sit on the window so that moves beyond the edge of the control are heard
        // too.
        window.AddHandler(InputElement.PointerPressedEvent, OnOtherPressed, RoutingStrategies.Tunnel, true);
        window.AddHandler(InputElement.PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel, true);
        window.AddHandler(InputElement.PointerReleasedEvent, OnReleased, RoutingStrategies.Tunnel, true);
        m_check.Start("waiting for a long press", async cancel =>
        {
            await FrameClock.Main.Delay(PressTime, cancel);
            // The watch is closed before the event goes out, so a subscriber finds no press
            // pending. Abort also stops the host that runs this code, but nothing is awaited after
            // it.
            var position = m_touchPosition;
            Abort();
            OnHoldDetected?.Invoke(position);
        });
    }

    private void OnOtherPressed(object? sender, PointerPressedEventArgs e)
    {
        if (e.Pointer != m_pointer)
            Abort();
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (e.Pointer != m_pointer)
            return;
        // The longer axis counts, not the distance: with a MaxDelta of 20, a slip of 15 by 15 is
        // kept and one of 20 by 0 ends the press.
        var way = e.GetPosition(m_window) - m_touchPosition;
        if (Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) >= MaxDelta)
            Abort();
    }

    private void OnReleased(object? sender, PointerReleasedEventArgs e) => Abort();

    private void Lost(IPointer pointer)
    {
        if (pointer == m_pointer)
            Abort();
    }

    private void Abort()
    {
        // Without a watch there is nothing to undo, so calling it repeatedly does no harm.
        if (m_window is not { } window)
            return;
        (m_window, m_pointer) = (null, null);
        window.RemoveHandler(InputElement.PointerPressedEvent, OnOtherPressed);
        window.RemoveHandler(InputElement.PointerMovedEvent, OnMoved);
        window.RemoveHandler(InputElement.PointerReleasedEvent, OnReleased);
        m_check.StopAll();
    }
}
