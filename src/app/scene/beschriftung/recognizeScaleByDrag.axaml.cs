using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>The stretch of a side that touches a neighbour, with the handle that changes its length.</summary>
internal sealed partial class recognizeScaleByDrag : UserControl
{
    /// <summary>Half the length of the short lines at both ends.</summary>
    private const double Tick = 13;

    /// <summary>A finger stops at whole steps of 5 cm.</summary>
    private const double Step = 0.05;

    private readonly HausSzene m_haus;
    private Point m_fixed;
    private Vector m_side;
    private IPointer? m_pointer;

    public recognizeScaleByDrag(HausSzene haus, NebengebaeudeTyp typ)
    {
        InitializeComponent();
        (m_haus, GebaeudeTyp) = (haus, typ);
        SpokenName.Set(Griff, new I18n_String("Berührte Länge", "Touching length"));
        Griff.PointerPressed += OnPressed;
        Griff.PointerMoved += OnMoved;
        Griff.PointerCaptureLost += (_, e) => Release(e.Pointer, null);
        Griff.PointerReleased += (_, e) => Release(e.Pointer, ScaleAt(e));
    }

    /// <summary>A handle is held, or let go: controls in its way give way to it.</summary>
    public static event Action<bool>? ArrowActivateScale;

    public NebengebaeudeTyp GebaeudeTyp { get; }

    /// <summary>The share of the side that is touched.</summary>
    public double getScale { get; private set; }

    /// <summary>The place of handle and number.</summary>
    public Rect Taken { get; private set; }

    private double Side => m_haus.GetNachbarlaenge(GebaeudeTyp);

    /// <summary>Stores the touching length as a share of the side.</summary>
    public void setScale(double scale) => m_haus.SetBeruehrung(GebaeudeTyp, scale);

    /// <summary>Lies over a side that is seen from one point to another; the touching stretch begins at the first.</summary>
    public void Show(Point from, Point to, double scale)
    {
        (m_fixed, m_side, getScale) = (from, to - from, scale);
        var end = from + m_side * scale;
        var across = m_side.Length > 0 ? new Vector(-m_side.Y, m_side.X) / m_side.Length * Tick : default;
        Line.Data = new LineGeometry(from, end);
        Ends.Data = new GeometryGroup { Children = { new LineGeometry(from - across, from + across), new LineGeometry(end - across, end + across) } };
        // The number stands away from the house.
        Taken = Place(Griff, end).Union(Place(Pill, end + across / Tick * (GebaeudeTyp == NebengebaeudeTyp.Left ? 1 : -1) * 76));
        Laenge.Text = (Side * scale).DoubleToString("0.00") + " m";
        Arrows.Data = SpriteManager.Instance.GetIcon(scale >= 1 ? "arrow-down" : scale <= 0 ? "arrow-up" : "arrow-up-down");
        Arrows.RenderTransform = new RotateTransform(Math.Atan2(m_side.X, -m_side.Y) * 180 / Math.PI);
    }

    private static Rect Place(Control control, Point center)
    {
        var place = new Rect(center.X - control.Width / 2, center.Y - control.Height / 2, control.Width, control.Height);
        Canvas.SetLeft(control, place.X);
        Canvas.SetTop(control, place.Y);
        return place;
    }

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (m_pointer is not null || !e.GetCurrentPoint(this).Properties.IsLeftButtonPressed)
            return;
        e.Pointer.Capture(Griff);
        m_pointer = e.Pointer;
        ArrowActivateScale?.Invoke(true);
    }

    private void OnMoved(object? sender, PointerEventArgs e)
    {
        if (e.Pointer == m_pointer)
            m_haus.ShowBeruehrung(GebaeudeTyp, ScaleAt(e));
    }

    private double ScaleAt(PointerEventArgs e)
    {
        if (m_side.SquaredLength < 1 || Side <= 0)
            return getScale;
        var length = Vector.Dot(e.GetPosition(this) - m_fixed, m_side) / m_side.SquaredLength * Side;
        return Math.Clamp(Math.Round(length / Step) * Step / Side, 0, 1);
    }

    private void Release(IPointer pointer, double? scale)
    {
        if (pointer != m_pointer)
            return;
        m_pointer = null;
        ArrowActivateScale?.Invoke(false);
        if (scale is { } share)
            setScale(share);
        m_haus.ShowBeruehrung(GebaeudeTyp, null);
    }
}
