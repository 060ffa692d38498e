using Clipper2Lib;

namespace Pelvora.GeometryKernel;

/// <summary>Fills outlines with triangles. Coordinates are whole steps of <see cref="Step"/> metres.</summary>
internal static class Outlines
{
    public const double Step = 1e-7;

    private const int MostHalvings = 24;

    public static Point64 ToSteps(double x, double y) => new(x / Step, y / Step);

    /// <summary>Triangles over whatever an odd number of rings encloses.</summary>
    public static Paths64 FillEvenOdd(Paths64 rings) => Triangulate(Clipper.Union(rings, FillRule.EvenOdd), MostHalvings);

    /// <summary>Triangles over whatever any of the pieces covers; all of them must run the same way round.</summary>
    public static Paths64 FillUnion(Paths64 pieces) => Triangulate(Clipper.Union(pieces, FillRule.NonZero), MostHalvings);

    // The library misjudges some outlines that touch themselves at a corner. Their halves come out right.
    private static Paths64 Triangulate(Paths64 outlines, int halvings)
    {
        if (outlines.Count == 0)
            return outlines;

        var bounds = Clipper.GetBounds(outlines);
        if (Clipper.Triangulate(outlines, out var triangles) == TriangulateResult.success)
        {
            var missing = Math.Abs(Clipper.Area(outlines)) - triangles.Sum(triangle => Math.Abs(Clipper.Area(triangle)));
            var rounding = 4.0 * (bounds.Width + bounds.Height);
            if (Math.Abs(missing) <= rounding)
                return triangles;
        }

        if (halvings == 0)
            return triangles;

        var (first, second) = (bounds, bounds);
        if (bounds.Width > bounds.Height)
            first.right = second.left = bounds.left + bounds.Width / 2;
        else
            first.bottom = second.top = bounds.top + bounds.Height / 2;
        return [.. Half(first), .. Half(second)];

        Paths64 Half(Rect64 half) =>
            Triangulate(Clipper.Intersect(outlines, [half.AsPath()], FillRule.EvenOdd), halvings - 1);
    }
}
