using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>
/// Place and size of a control as the animations move them, y up. In an <see cref="AnchorPanel"/> they are its anchored
/// position and size; in any other layout the place is the shift from where the layout puts the control.
/// </summary>
internal static class ControlRect
{
    public static Vector GetPosition(Control control) =>
        IsAnchored(control) ? AnchorPanel.GetAnchoredPosition(control)
        : control.RenderTransform is TranslateTransform shift ? new Vector(shift.X, -shift.Y)
        : default;

    public static void SetPosition(Control control, Vector position)
    {
        if (IsAnchored(control))
        {
            AnchorPanel.SetAnchoredPosition(control, position);
            return;
        }

        if (control.RenderTransform is not TranslateTransform shift)
            control.RenderTransform = shift = new TranslateTransform();
        (shift.X, shift.Y) = (position.X, -position.Y);
    }

    public static double GetWidth(Control control) =>
        IsAnchored(control) ? AnchorPanel.GetSizeDelta(control).X : Length(control.Width, control.Bounds.Width);

    public static void SetWidth(Control control, double width)
    {
        if (IsAnchored(control))
            AnchorPanel.SetSizeDelta(control, AnchorPanel.GetSizeDelta(control).WithX(width));
        else
            control.Width = Math.Max(0, width);
    }

    public static double GetHeight(Control control) =>
        IsAnchored(control) ? AnchorPanel.GetSizeDelta(control).Y : Length(control.Height, control.Bounds.Height);

    public static void SetHeight(Control control, double height)
    {
        if (IsAnchored(control))
            AnchorPanel.SetSizeDelta(control, AnchorPanel.GetSizeDelta(control).WithY(height));
        else
            control.Height = Math.Max(0, height);
    }

    // A control that was just taken out of its panel keeps its anchors.
    private static bool IsAnchored(Control control) =>
        control.Parent is AnchorPanel || control.Parent is null && control.IsSet(AnchorPanel.AnchoredPositionProperty);

    private static double Length(double wish, double laidOut) => double.IsNaN(wish) ? laidOut : wish;
}
