/*
 * Paints a solid disc with a hand in it, over a pale one whose size follows Pulse. Raumhinweis
 * passes Pulse on and arranges this control on the tile.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>The hand on the first tile, in a disc that swells. It is apart from the rest of the invitation, which is not drawn anew with it.</summary>
internal sealed class TileHand : Control
{
    private const double Scheibe = 50;
    private const double Wachstum = 30;

    public double Pulse
    {
        private get;
        set
        {
            if (field == value)
                return;

            field = value;
            InvalidateVisual();
        }
    } = 1;

    public override void Render(DrawingContext context)
    {
        var middle = new Rect(Bounds.Size).Center;
        // At Pulse 0 the pale disc is as large as the solid one, 25 in radius, and at 1 it reaches
        // 40; a tile 60 wide stops it at 30.
        var radius = Math.Min(Scheibe + Wachstum * Pulse, Bounds.Width) / 2;
        using (context.PushOpacity(0.2))
            context.DrawEllipse(PlanFarben.App, null, middle, radius, radius);
        context.DrawEllipse(PlanFarben.App, new Pen(Brushes.White, 2), middle, Scheibe / 2, Scheibe / 2);
        DrawHand(context, middle);
    }

    private static void DrawHand(DrawingContext context, Point middle)
    {
        const double Groesse = 28;
        var hand = SpriteManager.Instance.GetIcon("gesture-swipe-right");
        var scale = Groesse / Math.Max(hand.Bounds.Width, hand.Bounds.Height);
        // Applied from left to right: the icon's centre goes to the origin, is scaled there, then
        // moves to the middle.
        using var placed = context.PushTransform(
            Matrix.CreateTranslation(-hand.Bounds.Center.X, -hand.Bounds.Center.Y) * Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(middle.X, middle.Y));
        context.DrawGeometry(Brushes.White, null, hand);
    }
}
