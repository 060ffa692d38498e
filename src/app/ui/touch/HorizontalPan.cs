using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Follows a finger that drags a control sideways. Lengths are canvas units, to the right positive.</summary>
public abstract class HorizontalPan
{
    private const double DragStart = 15;

    private IPointer? m_pointer;
    private Point m_last;
    private bool m_dragging;

    protected HorizontalPan(Control control)
    {
        Control = control;
        control.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);
        control.AddHandler(InputElement.PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel);
        control.AddHandler(InputElement.PointerReleasedEvent, (_, e) => Leave(e.Pointer), RoutingStrategies.Tunnel);
        control.PointerCaptureLost += (_, e) => Lost(e.Pointer);
    }

    /// <summary>The control stays where it is.</summary>
    public bool BlockDrag { get; set; }

    protected Control Control { get; }

    /// <summary>Net way since the drag began or a stop was passed.</summary>
    protected double Delta { get; private set; }

    /// <summary>Way of the latest run in one direction.</summary>
    protected double TempDelta { get; private set; }

    protected double X
    {
        get => ControlRect.GetPosition(Control).X;
        set => ControlRect.SetPosition(Control, ControlRect.GetPosition(Control).WithX(value));
    }

    protected abstract void BeginDrag(double way);

    protected abstract void Drag(double way);

    protected abstract void EndDrag();

    protected void Count(double way)
    {
        Delta += way;
        TempDelta = way * TempDelta >= 0 ? TempDelta + way : way;
    }

    protected void ResetCount() => Delta = TempDelta = 0;

    // The way is measured in the parent: the control itself moves along.
    private Point Place(PointerEventArgs e) => e.GetPosition(Control.Parent as Visual);

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (m_pointer is null && e.Properties.IsLeftButtonPressed)
            (m_pointer, m_last, m_dragging) = (e.Pointer, Place(e), false);
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (e.Pointer != m_pointer || BlockDrag)
            return;
        var way = Place(e).X - m_last.X;
        if (!m_dragging)
        {
            if (Math.Abs(way) < DragStart)
                return;
            m_dragging = true;
            e.Pointer.Capture(Control);
            e.PreventGestureRecognition();
            Delta = 0;
            BeginDrag(way);
        }

        m_last = Place(e);
        Drag(way);
    }

    // Taking the pointer from a child of the control is no end.
    private void Lost(IPointer pointer)
    {
        if (pointer.Captured != Control)
            Leave(pointer);
    }

    private void Leave(IPointer pointer)
    {
        if (pointer != m_pointer)
            return;
        var wasDragging = m_dragging;
        m_pointer = null;
        m_dragging = false;
        if (wasDragging && !BlockDrag)
            EndDrag();
    }
}
