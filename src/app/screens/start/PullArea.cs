using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Media;
using Avalonia.VisualTree;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>
/// A scroll view that can be pulled down beyond its beginning and springs back. The mouse drags it like a finger.
/// </summary>
public sealed class PullArea : ScrollViewer
{
    // Beyond this the list follows the finger more and more slowly.
    private const double EasyWay = 200;
    private const double HardShare = 0.3;
    private const double SpringShare = 0.25;

    private readonly TranslateTransform m_shift = new();
    private IPointer? m_pointer;
    private Point m_pressed;
    private double m_pressedOffset;
    private bool m_isDragging;
    private double m_fingerWay;
    private int m_coastingGesture;
    private bool m_isSpringing;

    public PullArea()
    {
        AddHandler(PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel, true);
        AddHandler(PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel, true);
        AddHandler(PointerReleasedEvent, (_, e) => EndDrag(e.Pointer), RoutingStrategies.Tunnel, true);
        PointerCaptureLost += OnCaptureLost;
        AddHandler(ScrollGestureEvent, OnScrollGesture, RoutingStrategies.Bubble, true);
        AddHandler(ScrollGestureInertiaStartingEvent, OnInertiaStarting, RoutingStrategies.Bubble, true);
        AddHandler(ScrollGestureEndedEvent, (_, _) => LetGo(), RoutingStrategies.Bubble, true);
    }

    /// <summary>How far the list is away from its place, and whether it is still held.</summary>
    public event Action<double, bool>? Pulled;

    public bool CanPull { get; set; }

    public double Depth => m_shift.Y;

    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    // A finger scrolls by itself, but not from the beginning downwards: that is the pull.
    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        var isOnBar = (e.Source as Visual)?.FindAncestorOfType<ScrollBar>(true) is not null;
        var isFollowed = e.Pointer.Type == PointerType.Mouse || (CanPull && Offset.Y == 0);
        if (m_pointer is null && isFollowed && e.Properties.IsLeftButtonPressed && !isOnBar)
            (m_pointer, m_pressed, m_pressedOffset) = (e.Pointer, e.GetPosition(this), Offset.Y);
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (e.Pointer != m_pointer)
            return;
        var way = e.GetPosition(this).Y - m_pressed.Y;
        if (!m_isDragging)
        {
            if ((e.Pointer.Type == PointerType.Mouse ? Math.Abs(way) : way) < DpCanvasScaler.DragThreshold / DpCanvasScaler.ScaleFactor)
                return;
            m_isDragging = true;
            e.Pointer.Capture(this);
        }

        var beyondTop = way - m_pressedOffset;
        Offset = Offset.WithY(Math.Max(0, -beyondTop));
        Pull(beyondTop);
        e.Handled = true;
    }

    // Taking the pointer from a tile is no end.
    private void OnCaptureLost(object? sender, PointerCaptureLostEventArgs e)
    {
        if (e.Pointer.Captured != this)
            EndDrag(e.Pointer);
    }

    private void EndDrag(IPointer pointer)
    {
        if (pointer != m_pointer)
            return;
        m_pointer = null;
        if (!m_isDragging)
            return;
        m_isDragging = false;
        pointer.Capture(null);
        LetGo();
    }

    // What a scrolling finger moves further than to the beginning is the pull, too. Its coasting is not.
    private void OnScrollGesture(object? sender, ScrollGestureEventArgs e)
    {
        if (e.Id == m_coastingGesture || (m_fingerWay == 0 && (Offset.Y > 0 || e.Delta.Y >= 0)))
            return;
        m_fingerWay = Math.Max(0, m_fingerWay - e.Delta.Y);
        Offset = Offset.WithY(0);
        Pull(m_fingerWay);
    }

    private void OnInertiaStarting(object? sender, ScrollGestureInertiaStartingEventArgs e)
    {
        m_coastingGesture = e.Id;
        LetGo();
    }

    private void Pull(double way)
    {
        if (!CanPull)
            return;
        StopSpring();
        Shift(way <= EasyWay ? Math.Max(0, way) : EasyWay + (way - EasyWay) * HardShare);
        Pulled?.Invoke(Depth, true);
    }

    private void LetGo()
    {
        m_fingerWay = 0;
        if (Depth == 0 || m_isSpringing)
            return;
        m_isSpringing = true;
        FrameClock.Main.FixedTick += SpringBack;
    }

    private void SpringBack()
    {
        var depth = Depth * (1 - SpringShare);
        Shift(depth < 1 ? 0 : depth);
        if (Depth == 0)
            StopSpring();
        Pulled?.Invoke(Depth, false);
    }

    private void StopSpring()
    {
        m_isSpringing = false;
        FrameClock.Main.FixedTick -= SpringBack;
    }

    private void Shift(double depth)
    {
        m_shift.Y = depth;
        if (Content is Control content)
            content.RenderTransform = m_shift;
    }
}
