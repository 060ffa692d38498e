/*
 * Draws the house in fixed coordinates from the bottom line upwards: a cellar lifts the floor, the
 * rows of storeys stack on that floor, and the roof sits on the topmost row. Y grows downwards, so
 * higher parts have smaller values. Later fills cover earlier ones, which makes the order of the
 * steps in Draw matter.
 */
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Model;

namespace Pelvora.Capture;

/// <summary>A cut through the storeys and the cellar, with the ground.</summary>
public sealed class KorpusSkizze : Skizze
{
    private const double Left = 84;
    private const double Right = 196;
    private const double Middle = (Left + Right) / 2;

    /// <summary>Where dimension lines stand.</summary>
    private const double Outside = 216;

    private const double Bottom = 138;
    private const double HighestWall = 34;
    private const double RoofHeight = 26;
    private const double Overhang = 12;
    private const double TallestRow = 32;
    private const double Keller = 38;

    /// <summary>Higher houses show the first and the last storey with dots between.</summary>
    private const int MostRows = 4;

    private static readonly IBrush s_earth = new ImmutableSolidColorBrush(Color.FromRgb(185, 169, 140), 0.55);
    private static readonly IBrush s_cellar = new ImmutableSolidColorBrush(Color.FromRgb(238, 240, 235));

    protected override void Draw(DrawingContext context, Haus haus)
    {
        var count = haus.Geschosse.Count;
        // Up to four storeys get a row each; six become 1, null and 6, and the null row is drawn
        // as dots.
        int?[] rows = count <= MostRows ? [.. Enumerable.Range(1, count)] : [1, null, count];
        var floor = haus.KellerAktiv ? Bottom - Keller : Bottom;
        // The share below ground is a percentage, clamped: 100 puts the ground level with the
        // floor at y = 100, 0 leaves it at the bottom at 138.
        var ground = haus.KellerAktiv ? Bottom - Keller * Math.Clamp(haus.KellerImErdreich / 100, 0, 1) : Bottom;
        // Rows shrink to keep the walls from rising above HighestWall: three over a cellar get
        // (100 - 34) / 3 = 22 each, two are capped at 32. Zero storeys divide a double by zero,
        // which gives infinity and so 32 again.
        var height = Math.Min(TallestRow, (floor - HighestWall) / rows.Length);
        var top = floor - height * rows.Length;

        context.FillRectangle(s_earth, new Rect(-Rand, ground, Breite + 2 * Rand, Bounds.Height - ground));
        context.FillRectangle(Brushes.White, new Rect(Left, top, Right - Left, floor - top));
        if (haus.KellerAktiv)
            DrawKeller(context, floor, haus);
        Line(context, s_soft, 3, new Point(14 - Rand, ground), new Point(Left, ground));
        Line(context, s_soft, 3, new Point(Right, ground), new Point(Breite + Rand - 14, ground));

        var ridge = new Point(Middle, top - RoofHeight);
        Line(context, s_line, 4, new Point(Left - Overhang, top + 6), ridge, new Point(Right + Overhang, top + 6));
        Line(context, s_line, 3, new Point(Left, top), new Point(Left, Bottom), new Point(Right, Bottom), new Point(Right, top));
        foreach (var (index, number) in rows.Index())
        {
            // Index 0 is the lowest row, standing on the floor.
            var low = floor - height * index;
            Line(context, s_line, 3, new Point(Left, low), new Point(Right, low));
            Text(context, number?.ToString() ?? "⋮", new Point(Middle, low - height / 2), s_line, Math.Min(16, height));
        }

        Mass(context, new Point(Outside, floor - height + 2), new Point(Outside, floor - 3), Meter(haus.KorpusLichteRaumHoehe));
    }

    private static void DrawKeller(DrawingContext context, double floor, Haus haus)
    {
        context.FillRectangle(s_cellar, new Rect(Left, floor, Right - Left, Keller));
        Text(context, "K", new Point(Middle, floor + Keller / 2), s_line);
        Mass(context, new Point(Outside, floor + 3), new Point(Outside, Bottom - 1), Meter(haus.KellerLichteRaumHoehe));
    }
}
