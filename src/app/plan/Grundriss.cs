using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>The shape of a room or storey.
/// Its rings have the inside on their left: they run counter-clockwise, round a courtyard clockwise.</summary>
public sealed class Grundriss
{
    private const decimal SquareMillimetres = 1_000_000m;

    private IReadOnlyList<IReadOnlyList<Vector3d>>? m_ringe;
    private IReadOnlyList<IReadOnlyList<Vector3d>>? m_umriss;
    private decimal? m_flaeche;

    internal Grundriss(Region region, IReadOnlyList<WandTrace> walls, IReadOnlyList<PlanWand> offeneWaende)
    {
        Region = region;
        Traces = walls;
        RaumWaende = [.. walls.Select(wall => wall.Wand)];
        OffeneWaende = offeneWaende;
    }

    /// <summary>The walls in walk order, ring by ring. Each ring begins with its lowest wall.</summary>
    public IReadOnlyList<PlanWand> RaumWaende { get; }

    /// <summary>The walls that close no ring. They enclose no area.</summary>
    public IReadOnlyList<PlanWand> OffeneWaende { get; }

    /// <summary>The corners of each ring along the centre lines of its walls.</summary>
    public IReadOnlyList<IReadOnlyList<Vector3d>> Ringe => m_ringe ??= CornersOf(Region);

    /// <summary>The corners of each ring along the outer faces of its walls.</summary>
    public IReadOnlyList<IReadOnlyList<Vector3d>> Umriss => m_umriss ??= CornersOf(Region.Grow(Run.HalfWall));

    /// <summary>The way round along the outer faces, that round a courtyard included.</summary>
    public decimal Umfang => Run.ToMetres(Region.Grow(Run.HalfWall).Runs.Sum(run => run.Length));

    /// <summary>What it covers, walls included and courtyards not.</summary>
    public decimal Grundflaeche => (decimal)Region.Grow(Run.HalfWall).Area / SquareMillimetres;

    /// <summary>The clear area between the walls.</summary>
    public decimal Flaeche => m_flaeche ??= (decimal)Region.Grow(-Run.HalfWall).Area / SquareMillimetres;

    /// <summary>Whether the area has a hole, lies in several parts or touches itself at a corner. A storey may, a room must not.</summary>
    public bool HatLoch => Region.Rings.Count > 1;

    internal Region Region { get; }

    /// <summary>The walls on the lines of the area. A stored wall may lie a little beside its own.</summary>
    internal IReadOnlyList<WandTrace> Traces { get; }

    /// <summary>What a tape reads along the inner face of a wall. <see cref="PlanWand.Laenge"/> takes every corner for that of a rectangle.</summary>
    public decimal FindLichteLaenge(PlanWand wand)
    {
        var laenge = Mathd.Max(wand.Box.Size.x, wand.Box.Size.z) - 2 * PlanWand.Dicke + FindEckmass(wand.UUID);
        return laenge > 0 ? laenge : wand.Laenge;
    }

    /// <summary>The <see cref="PlanWand.Laenge"/> of a wall along which a tape reads that much.</summary>
    public decimal ToWandlaenge(Guid wand, decimal lichteLaenge) => lichteLaenge - FindEckmass(wand);

    /// <summary>The rectangle round the outer faces of all walls, also of those that do not close. Its y is the upper edge.</summary>
    public CustomRect.CRect FindeExtremPunkteRaum()
    {
        var boxes = RaumWaende.Concat(OffeneWaende).Select(wand => wand.Box).ToList();
        if (boxes.Count == 0)
            return CustomRect.CRect.zero;

        var (left, top) = (boxes.Min(box => box.leftX), boxes.Max(box => box.backZ));
        return new CustomRect.CRect(left, top, boxes.Max(box => box.rightX) - left, top - boxes.Min(box => box.frontZ));
    }

    /// <summary>Whether both share some ground, be it on different storeys.</summary>
    public bool Overlaps(Grundriss other) => !(Region & other.Region).IsEmpty;

    /// <summary>The side of the area on which a wall stands, between those that it meets; none for a wall that closes no ring.</summary>
    internal (Run Before, Run Run, Run After)? FindSeite(Guid wand)
    {
        foreach (var trace in Traces.Where(trace => trace.Wand.UUID == wand))
        {
            foreach (var ring in Region.Rings)
            {
                var runs = Region.RunsOf(ring).ToList();
                var i = runs.FindIndex(trace.LeadsTo);
                if (i >= 0)
                    return (runs[(i + runs.Count - 1) % runs.Count], runs[i], runs[(i + 1) % runs.Count]);
            }
        }

        return null;
    }

    /// <summary>How much longer its inner face is: by a thickness at each corner that juts into the room. The wall that it meets there leads
    /// away from the room.</summary>
    internal decimal FindEckmass(Guid wand) => FindSeite(wand) is var (before, run, after)
        ? PlanWand.Dicke * new[] { before, after }.Count(end => end.Line == run.From == end.Outwards > 0)
        : 0;

    internal static IReadOnlyList<IReadOnlyList<Vector3d>> CornersOf(Region region) =>
        [.. region.Rings.Select(ring => ring.ConvertAll(corner => new Vector3d(Run.ToMetres(corner.X), 0m, Run.ToMetres(corner.Y))))];
}
