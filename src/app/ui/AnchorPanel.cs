using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// Lays children out by anchors, pivot, position and size as the screens' numbers are given: y runs up, (0, 0) is the
/// lower left corner. An anchor range stretches the child with the panel; the size delta is added to that stretch.
/// </summary>
public class AnchorPanel : Panel
{
    public static readonly AttachedProperty<Vector> AnchorMinProperty =
        AvaloniaProperty.RegisterAttached<AnchorPanel, Control, Vector>("AnchorMin", new Vector(0.5, 0.5));
    public static readonly AttachedProperty<Vector> AnchorMaxProperty =
        AvaloniaProperty.RegisterAttached<AnchorPanel, Control, Vector>("AnchorMax", new Vector(0.5, 0.5));
    public static readonly AttachedProperty<Vector> PivotProperty =
        AvaloniaProperty.RegisterAttached<AnchorPanel, Control, Vector>("Pivot", new Vector(0.5, 0.5));
    public static readonly AttachedProperty<Vector> AnchoredPositionProperty =
        AvaloniaProperty.RegisterAttached<AnchorPanel, Control, Vector>("AnchoredPosition", default);

    /// <summary>NaN in a direction takes the child's own wish there.</summary>
    public static readonly AttachedProperty<Vector> SizeDeltaProperty =
        AvaloniaProperty.RegisterAttached<AnchorPanel, Control, Vector>("SizeDelta", default);

    static AnchorPanel()
    {
        AffectsParentMeasure<AnchorPanel>(AnchorMinProperty, AnchorMaxProperty, SizeDeltaProperty);
        AffectsParentArrange<AnchorPanel>(PivotProperty, AnchoredPositionProperty);
    }

    public static Vector GetAnchorMin(Control control) => control.GetValue(AnchorMinProperty);

    public static void SetAnchorMin(Control control, Vector value) => control.SetValue(AnchorMinProperty, value);

    public static Vector GetAnchorMax(Control control) => control.GetValue(AnchorMaxProperty);

    public static void SetAnchorMax(Control control, Vector value) => control.SetValue(AnchorMaxProperty, value);

    public static Vector GetPivot(Control control) => control.GetValue(PivotProperty);

    public static void SetPivot(Control control, Vector value) => control.SetValue(PivotProperty, value);

    public static Vector GetAnchoredPosition(Control control) => control.GetValue(AnchoredPositionProperty);

    public static void SetAnchoredPosition(Control control, Vector value) => control.SetValue(AnchoredPositionProperty, value);

    public static Vector GetSizeDelta(Control control) => control.GetValue(SizeDeltaProperty);

    public static void SetSizeDelta(Control control, Vector value) => control.SetValue(SizeDeltaProperty, value);

    /// <summary>Stretches a child over the whole panel.</summary>
    public static void Fill(Control control)
    {
        SetAnchorMin(control, default);
        SetAnchorMax(control, Vector.One);
        SetAnchoredPosition(control, default);
        SetSizeDelta(control, default);
    }

    /// <summary>Takes a control over from wherever it is. Without anchors of its own it covers everything.</summary>
    public void Take(Control element)
    {
        (element.Parent as Panel)?.Children.Remove(element);
        if (!element.IsSet(AnchorMinProperty))
            Fill(element);
        Children.Add(element);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var child in Children)
            child.Measure(Wish(child, availableSize));
        return default;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        foreach (var child in Children)
        {
            var wish = Wish(child, finalSize);
            var width = double.IsInfinity(wish.Width) ? child.DesiredSize.Width : wish.Width;
            var height = double.IsInfinity(wish.Height) ? child.DesiredSize.Height : wish.Height;
            var (low, high, pivot, position) = (GetAnchorMin(child), GetAnchorMax(child), GetPivot(child), GetAnchoredPosition(child));

            // The anchored position is the way from the pivot's place in the anchor range to the child's pivot.
            var x = (low.X + (high.X - low.X) * pivot.X) * finalSize.Width + position.X - pivot.X * width;
            var y = (low.Y + (high.Y - low.Y) * pivot.Y) * finalSize.Height + position.Y - pivot.Y * height;
            child.Arrange(new Rect(x, finalSize.Height - y - height, width, height));
        }

        return finalSize;
    }

    private static Size Wish(Control child, Size panel)
    {
        var (low, high, delta) = (GetAnchorMin(child), GetAnchorMax(child), GetSizeDelta(child));
        return new Size(Length(panel.Width, high.X - low.X, delta.X), Length(panel.Height, high.Y - low.Y, delta.Y));
    }

    private static double Length(double panel, double share, double delta) =>
        double.IsNaN(delta) ? double.PositiveInfinity : Math.Max(0, (share == 0 ? 0 : panel * share) + delta);
}
