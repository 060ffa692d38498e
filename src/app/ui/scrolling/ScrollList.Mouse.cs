/*
 * Turns a left-button drag into movement of the list. The press captures the pointer and stores
 * where it began, moves set the offset from there, and the release either selects the tapped row
 * or lets SettleSlowly glide to the nearest one. A set m_pressed means that a mouse drag is under
 * way; m_moved is shared with the touch gestures.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

// Scroll views leave the mouse alone; here its left button drags the list like a finger.
public partial class ScrollList
{
    private const double DragStart = 5;

    private Point? m_pressed;
    private double m_pressedOffset;

    private void AddMouseDrag()
    {
        // Tunnelling reaches the list before its rows, so a press handled here does not select a
        // row yet.
        AddHandler(PointerPressedEvent, OnMousePressed, RoutingStrategies.Tunnel);
        AddHandler(PointerMovedEvent, OnMouseMoved, RoutingStrategies.Tunnel);
        AddHandler(PointerReleasedEvent, OnReleased, RoutingStrategies.Tunnel);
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
        // Measured from the press, not the last move, so nothing adds up: from Y 100 to 70 the
        // offset is 30 above its start. Once m_moved is set, short ways count too.
        var way = pressed.Y - e.GetPosition(this).Y;
        if (!m_moved && Math.Abs(way) < DragStart)
            return;
        m_settling?.Remove();
        KeepKeyboard();
        m_moved = true;
        m_scroll!.Offset = m_scroll.Offset.WithY(m_pressedOffset + way);
    }

    private void OnReleased(object? sender, PointerReleasedEventArgs e)
    {
        // A finger that came from beside the rows has tapped none.
        var isTap = !m_moved && (m_pressed is not null || (e.Source as Visual)?.FindAncestorOfType<ListBoxItem>(true) is not null);
        var tapped = isTap && e.InitialPressMouseButton == MouseButton.Left ? IndexAt(e) : -1;
        // Compared before SelectIndex runs, or a newly chosen row would pass for one selected
        // already.
        if (tapped >= 0 && tapped == base.SelectedIndex)
            OnSelectedTapped?.Invoke();
        // A finger chooses by itself.
        if (m_pressed is null)
            return;
        if (tapped >= 0)
        {
            SelectIndex(tapped);
            ContainerFromIndex(tapped)!.Focus();
        }

        EndMouseDrag();
        e.Pointer.Capture(null);
        e.Handled = true;
    }

    /// <summary>
    /// Goes by position because a captured pointer reports the list as its source, not the row.
    /// Gives -1 between or outside rows.
    /// </summary>
    private int IndexAt(PointerEventArgs e) => Enumerable.Range(0, ItemCount).FirstOrDefault(
        index => ContainerFromIndex(index) is { } item && new Rect(item.Bounds.Size).Contains(e.GetPosition(item)), -1);

    private void EndMouseDrag()
    {
        // Releasing the capture after a finished drag calls this again; the cleared m_pressed
        // stops a second settling.
        if (m_pressed is null)
            return;
        m_pressed = null;
        SettleSlowly();
    }
}
