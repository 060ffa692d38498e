/*
 * Static helpers that drawings of pipework call to paint their symbols onto a given
 * DrawingContext; they keep no state between calls. The symbols with an outline fill themselves
 * with white, so they hide what was painted under them before.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A scheme of pipes, with the signs of what is built into them.</summary>
public abstract class HydraulikSkizze : Zeichnung
{
    protected static readonly IBrush s_return = new SolidColorBrush(Color.FromRgb(130, 140, 120)).ToImmutable();

    /// <summary>
    /// The sign is centred on the point. Where the manager has no sprite of that name, nothing is
    /// painted.
    /// </summary>
    protected static void DrawSign(DrawingContext context, string sign, Point middle, double size) =>
        SpriteManager.Instance.GetSprite(sign)?.Draw(context, new Rect(middle.X - size / 2, middle.Y - size / 2, size, size), s_line);

    protected static void DrawErzeuger(DrawingContext context, string sign, Rect box)
    {
        context.DrawRectangle(Brushes.White, new Pen(s_line, 2), new RoundedRect(box, 8));
        DrawSign(context, sign, box.Center, box.Width * 0.77);
    }

    protected static void DrawPumpe(DrawingContext context, Point middle, double radius)
    {
        context.DrawEllipse(Brushes.White, new Pen(s_line, 2), middle, radius, radius);
        // The corners scale with the radius and stay inside the circle: with radius 10 the
        // triangle runs from 4.5 left to 8 right of the middle, its tip pointing right.
        Area(context, s_line, null, middle + new Point(-0.45, -0.68) * radius, middle + new Point(0.8, 0) * radius, middle + new Point(-0.45, 0.68) * radius);
    }

    /// <param name="height">From pipe to pipe.</param>
    protected static void DrawRegler(DrawingContext context, Point middle, double radius, double height)
    {
        // The pipe comes first, so that the white circle covers its middle part.
        Line(context, s_line, 2, middle - new Point(0, height / 2), middle + new Point(0, height / 2));
        context.DrawEllipse(Brushes.White, new Pen(s_line, 2), middle, radius, radius);
        Text(context, "Δp", middle, s_line, radius + 0.5);
    }
}
