using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>
/// Thin lines along chosen edges. Laid over a control as the last child of its panel, it takes no room and no taps.
/// </summary>
public class Outline : Control
{
    public static readonly Color StandardLineColor = Color.FromRgb(175, 175, 175);

    public Outline() => IsHitTestVisible = false;

    public bool top { get; set; }

    public bool bottom { get; set; }

    public bool left { get; set; }

    public bool right { get; set; }

    /// <summary>Thickness in device pixels.</summary>
    public int dicke { get; set; } = 1;

    public Color color { get; set; } = StandardLineColor;

    /// <summary>Draws the lines anew after a change of the properties above.</summary>
    public void RefreshOutlines() => InvalidateVisual();

    public override void Render(DrawingContext context)
    {
        var (width, height) = (Bounds.Width, Bounds.Height);
        var t = dicke / this.ToPixels().M22;
        var brush = new ImmutableSolidColorBrush(color);
        if (top)
            context.FillRectangle(brush, new Rect(0, 0, width, t));
        if (bottom)
            context.FillRectangle(brush, new Rect(0, height - t, width, t));
        if (left)
            context.FillRectangle(brush, new Rect(0, 0, t, height));
        if (right)
            context.FillRectangle(brush, new Rect(width - t, 0, t, height));
    }
}
