using Avalonia;
using Avalonia.Controls;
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
    private Point m_start;
    private double m_startOffset;
    private bool m_isDragging;
    private bool m_isSpringing;

    public PullArea()
    {
        AddHandler(PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel, true);
        AddHandler(PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel, true);
        AddHandler(PointerReleasedEvent, (_, e) => End(e.Pointer), RoutingStrategies.Tunnel, true);
        AddHandler(PointerCaptureLostEvent, (_, e) => Lost(e.Pointer), RoutingStrategies.Bubble, true);
    }

    /// <summary>How far the list is away from its place, and whether the finger still holds it.</summary>
    public event Action<double, bool>? Pulled;

    public bool CanPull { get; set; }

    public double Depth => m_shift.Y;

    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (m_pointer is null && e.Properties.IsLeftButtonPressed && e.Source is Visual source && !IsScrollBar(source))
            (m_pointer, m_start, m_startOffset, m_isDragging) = (e.Pointer, e.GetPosition(this), Offset.Y, false);
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (e.Pointer != m_pointer)
            return;
        var way = e.GetPosition(this).Y - m_start.Y;
        if (!m_isDragging && !Begin(e, way))
            return;

        var top = way - m_startOffset;
        Offset = Offset.WithY(Math.Max(0, -top));
        Shift(CanPull ? Math.Max(0, top) : 0);
        Pulled?.Invoke(Depth, true);
        e.Handled = true;
    }

    // A finger scrolls by itself, with a swipe at its end; only the pull at the beginning of the list is ours.
    private bool Begin(PointerEventArgs e, double way)
    {
        var isOurs = e.Pointer.Type == PointerType.Mouse || (CanPull && way > 0 && Offset.Y <= 0);
        if (!isOurs || Math.Abs(way) < DpCanvasScaler.DragThreshold / DpCanvasScaler.ScaleFactor)
            return false;
        m_isDragging = true;
        StopSpring();
        e.Pointer.Capture(this);
        e.PreventGestureRecognition();
        return true;
    }

    // Taking the pointer from a tile is no end.
    private void Lost(IPointer pointer)
    {
        if (pointer.Captured != this)
            End(pointer);
    }

    private void End(IPointer pointer)
    {
        if (pointer != m_pointer)
            return;
        m_pointer = null;
        if (!m_isDragging)
            return;
        m_isDragging = false;
        pointer.Capture(null);
        if (Depth > 0 && !m_isSpringing)
        {
            m_isSpringing = true;
            FrameClock.Main.FixedTick += SpringBack;
        }
    }

    private void SpringBack()
    {
        var depth = Depth * (1 - SpringShare);
        Set(depth < 1 ? 0 : depth);
        if (Depth == 0)
            StopSpring();
        Pulled?.Invoke(Depth, false);
    }

    private void StopSpring()
    {
        m_isSpringing = false;
        FrameClock.Main.FixedTick -= SpringBack;
    }

    private void Shift(double way) => Set(way <= EasyWay ? way : EasyWay + (way - EasyWay) * HardShare);

    private void Set(double depth)
    {
        m_shift.Y = depth;
        if (Content is Control { RenderTransform: not TranslateTransform } content)
            content.RenderTransform = m_shift;
    }

    private static bool IsScrollBar(Visual source) => source.FindAncestorOfType<Avalonia.Controls.Primitives.ScrollBar>(true) is not null;
}
