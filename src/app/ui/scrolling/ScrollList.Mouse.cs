using Avalonia;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

// Scroll views leave the mouse alone; here its left button drags the list like a finger.
public partial class ScrollList
{
    private const double DragStart = 5;

    private Point? m_pressed;
    private double m_pressedOffset;

    private void AddMouseDrag()
    {
        AddHandler(PointerPressedEvent, OnMousePressed, RoutingStrategies.Tunnel);
        AddHandler(PointerMovedEvent, OnMouseMoved, RoutingStrategies.Tunnel);
        AddHandler(PointerReleasedEvent, OnMouseReleased, RoutingStrategies.Tunnel);
        PointerCaptureLost += (_, _) => EndMouseDrag();
    }

    private void OnMousePressed(object? sender, PointerPressedEventArgs e)
    {
        if (m_scroll is null || e.Pointer.Type != PointerType.Mouse || !e.Properties.IsLeftButtonPressed)
            return;
        m_pressed = e.GetPosition(this);
        m_pressedOffset = m_scroll.Offset.Y;
        e.Pointer.Capture(this);
        e.Handled = true;
    }

    private void OnMouseMoved(object? sender, PointerEventArgs e)
    {
        if (m_pressed is not { } pressed)
            return;
        var way = pressed.Y - e.GetPosition(this).Y;
        if (!m_moved && Math.Abs(way) < DragStart)
            return;
        m_settling?.Remove();
        m_moved = true;
        m_scroll!.Offset = m_scroll.Offset.WithY(m_pressedOffset + way);
    }

    private void OnMouseReleased(object? sender, PointerReleasedEventArgs e)
    {
        if (m_pressed is null)
            return;
        if (!m_moved)
            SelectTapped(e);
        EndMouseDrag();
        e.Pointer.Capture(null);
        e.Handled = true;
    }

    private void SelectTapped(PointerEventArgs e)
    {
        for (var i = 0; i < ItemCount; i++)
        {
            if (ContainerFromIndex(i) is not { } item || !new Rect(item.Bounds.Size).Contains(e.GetPosition(item)))
                continue;
            SelectIndex(i);
            item.Focus();
        }
    }

    private void EndMouseDrag()
    {
        if (m_pressed is null)
            return;
        m_pressed = null;
        SettleSlowly();
    }
}
