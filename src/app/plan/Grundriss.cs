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

    /// <summary>The clear area between the walls.</summary>
    public decimal Flaeche => m_flaeche ??= (decimal)Region.Grow(-Run.HalfWall).Area / SquareMillimetres;

    /// <summary>Whether the area has a hole, lies in several parts or touches itself at a corner. A storey may, a room must not.</summary>
    public bool HatLoch => Region.Rings.Count > 1;

    internal Region Region { get; }

    /// <summary>The walls on the lines of the area. A stored wall may lie a little beside its own.</summary>
    internal IReadOnlyList<WandTrace> Traces { get; }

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

    internal static IReadOnlyList<IReadOnlyList<Vector3d>> CornersOf(Region region) =>
        [.. region.Rings.Select(ring => ring.ConvertAll(corner => new Vector3d(Run.ToMetres(corner.X), 0m, Run.ToMetres(corner.Y))))];
}
