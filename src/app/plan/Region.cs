using Clipper2Lib;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>An area of the plan, bounded by the centre lines of walls. Rooms that stand back to back
/// share their border, or lie apart by no more than the thickness of a wall.</summary>
internal sealed class Region
{
    private static readonly Region s_empty = new([]);

    private readonly Paths64 m_rings;

    private Region(Paths64 rings) => m_rings = rings;

    /// <summary>The corners of each border: counter-clockwise, round a hole clockwise, from the lowest run on.
    /// Where an area touches itself at a corner, its border is two rings.</summary>
    public IReadOnlyList<Path64> Rings => m_rings;

    public bool IsEmpty => m_rings.Count == 0;

    /// <summary>Whether the area has neither holes nor several parts.</summary>
    public bool IsOneRing => m_rings.Count == 1;

    /// <summary>Whether the area lies in one piece, with or without holes.</summary>
    public bool IsOnePart => m_rings.Count(Clipper.IsPositive) == 1;

    public double Area => Clipper.Area(m_rings);

    public Rect64 Bounds => Clipper.GetBounds(m_rings);

    /// <summary>The straight runs of all borders, in walk order.</summary>
    public IEnumerable<Run> Runs => m_rings.SelectMany(RunsOf);

    public static Region operator +(Region a, Region b) => Combine(ClipType.Union, a, b);

    public static Region operator -(Region a, Region b) => a.IsNear(b) ? Combine(ClipType.Difference, a, b) : a;

    /// <summary>What both cover.</summary>
    public static Region operator &(Region a, Region b) => a.IsNear(b) ? Combine(ClipType.Intersection, a, b) : s_empty;

    /// <summary>What an odd number of rings encloses, whichever way round they run.</summary>
    public static Region Within(Paths64 rings) =>
        rings is [{ Count: 4 } rectangle] ? Rectangle(rectangle[0], rectangle[2]) : Combine(ClipType.Union, FillRule.EvenOdd, rings, []);

    public static Point64 Corner(decimal x, decimal z) => new(Run.ToMillimetres(x), Run.ToMillimetres(z));

    public static Region Rectangle(Point64 corner, Point64 opposite)
    {
        var (left, right) = (Math.Min(corner.X, opposite.X), Math.Max(corner.X, opposite.X));
        var (low, high) = (Math.Min(corner.Y, opposite.Y), Math.Max(corner.Y, opposite.Y));
        return left == right || low == high ? s_empty : new Region([[new(left, low), new(right, low), new(right, high), new(left, high)]]);
    }

    /// <summary>What the box of a tile encloses, from centre line to centre line. Its y is the upper edge.</summary>
    public static Region InsideOf(CustomRect.CRect box)
    {
        const decimal HalfWall = PlanWand.Dicke / 2;
        return Rectangle(Corner(box.x + HalfWall, box.y - HalfWall), Corner(box.x + box.width - HalfWall, box.y - box.height + HalfWall));
    }

    /// <summary>What runs sweep over on their way to another line.</summary>
    public static Region Swept(IReadOnlyList<Run> runs, long toLine) =>
        Union([.. runs.Select(run => Rectangle(run.At(run.From), (run with { Line = toLine }).At(run.To)))]);

    public static Region Union(IReadOnlyList<Region> regions) =>
        regions is [var only] ? only : Combine(ClipType.Union, FillRule.NonZero, [.. regions.SelectMany(region => region.m_rings)], []);

    public bool Covers(Region other) => (other - this).IsEmpty;

    /// <summary>The area with its border moved outwards, or inwards by a negative distance.</summary>
    public Region Grow(long distance) => new(Tidy(Clipper.InflatePaths(m_rings, distance, JoinType.Miter, EndType.Polygon)));

    /// <summary>The area together with all gaps that are no wider than a wall is thick.</summary>
    // What has grown and shrunk again is not the area itself: parts that touch at a corner would be joined there.
    public Region Close() => Grow(Run.HalfWall).Grow(-Run.HalfWall) - this is { IsEmpty: false } gaps ? this + gaps : this;

    /// <summary>The same area as rectangles as high as they can be, or as wide.</summary>
    public IEnumerable<Rect64> CutIntoRectangles(bool inColumns)
    {
        var rectangles = new List<Rect64>();
        var cuts = m_rings.SelectMany(ring => ring).Select(corner => inColumns ? corner.X : corner.Y).Distinct().Order().ToList();
        foreach (var (from, to) in cuts.Zip(cuts.Skip(1)))
        {
            var strip = inColumns
                ? Rectangle(new Point64(from, Bounds.top), new Point64(to, Bounds.bottom))
                : Rectangle(new Point64(Bounds.left, from), new Point64(Bounds.right, to));
            foreach (var piece in (this & strip).m_rings.Select(Clipper.GetBounds))
            {
                var before = rectangles.FindIndex(other => inColumns
                    ? (other.right, other.top, other.bottom) == (piece.left, piece.top, piece.bottom)
                    : (other.bottom, other.left, other.right) == (piece.top, piece.left, piece.right));
                if (before < 0)
                    rectangles.Add(piece);
                else
                    rectangles[before] = new Rect64(rectangles[before].left, rectangles[before].top, piece.right, piece.bottom);
            }
        }
        return rectangles;
    }

    public static IEnumerable<Run> RunsOf(Path64 ring) => ring.Select((corner, i) => Run.Between(corner, ring[(i + 1) % ring.Count]));

    private bool IsNear(Region other) => Bounds.Intersects(other.Bounds);

    private static Region Combine(ClipType how, Region a, Region b) => Combine(how, FillRule.NonZero, a.m_rings, b.m_rings);

    private static Region Combine(ClipType how, FillRule inside, Paths64 subject, Paths64 clip)
    {
        var clipper = new Clipper64 { PreserveCollinear = false };
        clipper.AddSubject(subject);
        clipper.AddClip(clip);
        var rings = new Paths64();
        clipper.Execute(how, inside, rings);
        return new Region(Tidy(rings));
    }

    // The library may join parts that touch at a corner, or even parts that lie apart by a way there and back.
    private static Paths64 Tidy(Paths64 rings) =>
    [
        .. rings.SelectMany(SplitAtRepeatedCorners)
            .Select(ring => Clipper.TrimCollinear(ring))
            .Where(ring => ring.Count > 0)
            .Select(StartAtLowestRun)
            .OrderBy(ring => ring[0].Y)
            .ThenBy(ring => ring[0].X),
    ];

    private static IEnumerable<Path64> SplitAtRepeatedCorners(Path64 ring)
    {
        var way = new Path64();
        foreach (var corner in ring)
        {
            var earlier = way.IndexOf(corner);
            if (earlier >= 0)
            {
                yield return [.. way.Skip(earlier)];
                way.RemoveRange(earlier, way.Count - earlier);
            }
            way.Add(corner);
        }
        yield return way;
    }

    private static Path64 StartAtLowestRun(Path64 ring)
    {
        var runs = RunsOf(ring).ToList();
        var lowest = runs.IndexOf(runs.Where(run => run.IsHorizontal).MinBy(run => (run.Line, run.From)));
        return [.. ring.Skip(lowest), .. ring.Take(lowest)];
    }
}
