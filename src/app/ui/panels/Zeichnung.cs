using System.Globalization;
using Avalonia;
using Avalonia.Automation;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A small drawing above the number fields of a page: it shows what they measure, and follows every value. Its middle is drawn
/// <see cref="Breite"/> wide, with y running down; lines of the ground go on to the edges.</summary>
public abstract class Zeichnung : Control
{
    protected const double Breite = 296;

    private const double TickHalf = 6;

    protected static readonly IBrush s_line = new ImmutableSolidColorBrush(StandardColor.StandardAppColor);
    protected static readonly IBrush s_soft = Brush(88, 97, 82);
    protected static readonly IBrush s_measure = Brush(154, 59, 22);
    protected static readonly IBrush s_neighbour = Brush(213, 220, 201);

    private static readonly IBrush s_back = Brush(232, 236, 225);
    private static readonly Typeface s_typeface = new("fonts:Inter#Inter", weight: FontWeight.SemiBold);

    protected Zeichnung() => AutomationProperties.SetControlTypeOverride(this, AutomationControlType.Image);

    /// <summary>What it is drawn on. None: on whatever lies below.</summary>
    public IBrush? Grund { get; set; } = s_back;

    /// <summary>How far the drawing reaches to the left of its middle part.</summary>
    protected double Rand => (Bounds.Width - Breite) / 2;

    public sealed override void Render(DrawingContext context)
    {
        context.DrawRectangle(Grund, null, new RoundedRect(new Rect(Bounds.Size), 10));
        using (context.PushClip(new RoundedRect(new Rect(Bounds.Size), 10)))
        using (context.PushTransform(Matrix.CreateTranslation(Rand, 0)))
        {
            Draw(context);
        }
    }

    protected abstract void Draw(DrawingContext context);

    protected static string Meter(double laenge) => laenge.DoubleToString("0.00");

    protected static void Line(DrawingContext context, IBrush brush, double thickness, params ReadOnlySpan<Point> points) =>
        Shape(context, null, new Pen(brush, thickness, lineCap: PenLineCap.Round, lineJoin: PenLineJoin.Round), false, points);

    protected static void Area(DrawingContext context, IBrush fill, Pen? border, params ReadOnlySpan<Point> points) =>
        Shape(context, fill, border, true, points);

    /// <summary>A text with its middle at a place.</summary>
    protected static void Text(DrawingContext context, string text, Point middle, IBrush brush, double size = 16)
    {
        var words = Words(text, brush, size);
        context.DrawText(words, middle - new Point(words.Width / 2, words.Height / 2));
    }

    /// <summary>A dimension line with its text beside it: right of an upright one, below any other. Without a text it is faint: nobody has
    /// measured there yet.</summary>
    protected static void Mass(DrawingContext context, Point from, Point to, string text, bool isLeft = false)
    {
        var way = to - from;
        var size = Math.Max(1, Math.Sqrt(way.X * way.X + way.Y * way.Y));
        var across = new Point(-way.Y, way.X) * (TickHalf / size);
        var colour = text == "" ? s_neighbour : s_measure;
        Line(context, colour, 2, from, to);
        Line(context, colour, 2, from - across, from + across);
        Line(context, colour, 2, to - across, to + across);

        var words = Words(text, s_measure, 16);
        var middle = (from + to) / 2;
        context.DrawText(words, Math.Abs(way.Y) > Math.Abs(way.X)
            ? middle + new Point(isLeft ? -TickHalf - 5 - words.Width : TickHalf + 5, -words.Height / 2)
            : middle + new Point(-words.Width / 2, TickHalf));
    }

    private static FormattedText Words(string text, IBrush brush, double size) =>
        new(text, CultureInfo.CurrentCulture, FlowDirection.LeftToRight, s_typeface, size, brush);

    private static void Shape(DrawingContext context, IBrush? fill, Pen? pen, bool isClosed, ReadOnlySpan<Point> points)
    {
        var shape = new StreamGeometry();
        using (var path = shape.Open())
        {
            path.BeginFigure(points[0], isClosed);
            foreach (var point in points[1..])
                path.LineTo(point);
            path.EndFigure(isClosed);
        }

        context.DrawGeometry(fill, pen, shape);
    }

    private static ImmutableSolidColorBrush Brush(byte red, byte green, byte blue) => new(Color.FromRgb(red, green, blue));
}
