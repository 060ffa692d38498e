/*
 * Draws a triangle with its tip on a given point. A new Ziel asks for a redraw, while Pulse
 * changes only the opacity; taps go through to what lies beneath.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Pelvora.Editor;

/// <summary>A pulsing triangle that points to the chosen element. It lies over the whole plan.</summary>
internal sealed class ElementPointer : Control
{
    private const double Breite = 26;
    private const double Hoehe = 21;

    private (Point Spitze, Vector Richtung)? m_ziel;

    public ElementPointer() => IsHitTestVisible = false;

    /// <summary>None hides it.</summary>
    public (Point Spitze, Vector Richtung)? Ziel
    {
        get => m_ziel;
        set
        {
            if (m_ziel == value)
                return;

            m_ziel = value;
            InvalidateVisual();
        }
    }

    /// <summary>
    /// Takes 0 to 1 and gives an opacity of 0.3 to 1, so the triangle stays visible at its weakest.
    /// </summary>
    public double Pulse { set => Opacity = 0.3 + 0.7 * value; }

    public override void Render(DrawingContext context)
    {
        if (m_ziel is not var (spitze, richtung))
            return;

        // The direction must have length 1, or the triangle changes its size. Tip (100, 100) and
        // direction (0, 1) give the corners (87, 79) and (113, 79).
        var (back, aside) = (spitze - richtung * Hoehe, new Vector(-richtung.Y, richtung.X) * (Breite / 2));
        var triangle = new PolylineGeometry([spitze, back + aside, back - aside], isFilled: true);
        context.DrawGeometry(PlanFarben.App, new Pen(Brushes.White, 2, lineJoin: PenLineJoin.Round), triangle);
    }
}
