using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>A pulsing triangle that points to the chosen element. It lies over the whole plan.</summary>
internal sealed class ElementPointer : Control
{
    private const double Breite = 26;
    private const double Hoehe = 21;
    private const double Pulse = 1.2;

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

            if (m_ziel is null != value is null)
                Run(value is not null);
            m_ziel = value;
            InvalidateVisual();
        }
    }

    public override void Render(DrawingContext context)
    {
        if (m_ziel is not var (spitze, richtung))
            return;

        var (back, aside) = (spitze - richtung * Hoehe, new Vector(-richtung.Y, richtung.X) * (Breite / 2));
        var triangle = new PolylineGeometry([spitze, back + aside, back - aside], isFilled: true);
        context.DrawGeometry(PlanFarben.App, new Pen(Brushes.White, 2, lineJoin: PenLineJoin.Round), triangle);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Ziel = null;
        base.OnDetachedFromVisualTree(e);
    }

    private void Run(bool isRunning)
    {
        if (isRunning)
            FrameClock.Main.Frame += OnFrame;
        else
            FrameClock.Main.Frame -= OnFrame;
    }

    private void OnFrame(double seconds) => Opacity = 0.65 + 0.35 * Math.Cos(FrameClock.Main.Time / Pulse * Math.Tau);
}
