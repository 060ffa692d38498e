using Pelvora.Core;
using Pelvora.GeometryKernel;
using static Pelvora.GeometryKernel.CustomRect;

namespace Pelvora.Plan;

/// <summary>The tiles of a storey on which rooms are drawn: the free ones, and those that a stroke has marked.
/// Each is a box with its walls, so neighbours overlap by the thickness of one; y is the upper edge.</summary>
public sealed class Bauflaechen
{
    // With its walls a narrower tile is hard to hit: it has a handle as wide as a fingertip.
    private const decimal Schmal = 0.5m;
    private const decimal Griff = 0.7m;

    private readonly Region m_haus;
    private readonly decimal m_kachel;

    private Bauflaechen(Region haus, decimal kachel, IReadOnlyList<CRect> freie, IReadOnlyList<CRect> markierte) =>
        (m_haus, m_kachel, Freie, Markierte) = (haus, kachel, freie, markierte);

    public IReadOnlyList<CRect> Freie { get; }

    /// <summary>The handles of very small free tiles, before all else. Their y is the upper edge too.</summary>
    public IEnumerable<(CRect Kachel, CRect Griff)> Griffe =>
        from kachel in Freie
        where IsNarrow(kachel)
        select (kachel, new CRect(kachel.x + (kachel.width - Griff) / 2, kachel.y - (kachel.height - Griff) / 2, Griff, Griff));

    /// <summary>In the order in which they were marked.</summary>
    public IReadOnlyList<CRect> Markierte { get; }

    /// <summary>The area of the marked tiles, as corners along the centre lines of its walls.</summary>
    public IReadOnlyList<IReadOnlyList<Vector3d>> Umriss => Grundriss.CornersOf(Region.Union([.. Markierte.Select(Region.InsideOf)]));

    private decimal Pitch => m_kachel + PlanWand.Dicke;

    /// <summary>Whether a tile, or a room in its place, is very small.</summary>
    public static bool IsNarrow(CRect kachel) => Math.Min(kachel.width, kachel.height) < Schmal;

    /// <summary>All tiles that share a wall with the rooms of a storey; on an empty one a single tile round the origin.</summary>
    /// <param name="kachel">The edge of a tile.</param>
    /// <param name="nachbar">The storey above or below an empty one: where the house has left the origin, the first tile lies in its corner.</param>
    public static Bauflaechen BauflaechenAnordnen(Grundriss grundriss, decimal kachel, Grundriss? nachbar = null)
    {
        var pitch = kachel + PlanWand.Dicke;
        IEnumerable<CRect> freie = grundriss.Region.IsEmpty
            ? [FindErste(pitch, nachbar)]
            : grundriss.ExpandGrundriss(kachel).SelectMany(free => Cut(free, pitch)).Where(tile => SharesWall(tile, grundriss.Region));
        return new Bauflaechen(grundriss.Region, kachel, [.. freie], []);
    }

    /// <summary>Whether the house, with its walls, leaves little to see of a handle: its tile lies between two of them.</summary>
    public bool IsVerdeckt(CRect griff)
    {
        const double Sichtbar = 1 / 3d;
        var area = Region.Rectangle(Region.Corner(griff.x, griff.y), Region.Corner(griff.x + griff.width, griff.y - griff.height));
        return (area - m_haus.Grow(Run.HalfWall)).Area < Sichtbar * area.Area;
    }

    /// <summary>The free tile at a point of the plan.</summary>
    public CRect? Find(decimal x, decimal z)
    {
        // Neighbours overlap: each ends at the middle of its wall.
        const decimal Rand = PlanWand.Dicke / 2;
        foreach (var tile in Freie)
        {
            if (tile.x + Rand < x && x < tile.x + tile.width - Rand && tile.y - tile.height + Rand < z && z < tile.y - Rand)
                return tile;
        }

        return null;
    }

    /// <summary>The tile whose handle lies there, or else the tile itself.</summary>
    public CRect? FindWithHandle(decimal x, decimal z)
    {
        foreach (var (kachel, griff) in Griffe)
        {
            if (griff.x < x && x < griff.x + griff.width && griff.y - griff.height < z && z < griff.y)
                return kachel;
        }

        return Find(x, z);
    }

    /// <summary>Marks a free tile. New ones appear at its free sides.</summary>
    public Bauflaechen Markiere(CRect kachel)
    {
        List<CRect> markierte = [.. Markierte, kachel];
        var freie = Freie.Where(tile => tile != kachel).ToList();
        var (seam, size) = (PlanWand.Dicke, Pitch + PlanWand.Dicke);
        CRect[] neighbours =
        [
            new(kachel.x, kachel.y + size - seam, kachel.width, size),
            new(kachel.x, kachel.y - kachel.height + seam, kachel.width, size),
            new(kachel.x + kachel.width - seam, kachel.y, size, kachel.height),
            new(kachel.x - size + seam, kachel.y, size, kachel.height),
        ];
        foreach (var tile in neighbours)
        {
            if (!freie.Concat(markierte).Any(other => Overlaps(tile, other)) && (Region.InsideOf(tile) & m_haus).IsEmpty)
                freie.Add(tile);
        }

        return new Bauflaechen(m_haus, m_kachel, freie, markierte);
    }

    /// <summary>The stretch of marked tiles in one line with the last one.</summary>
    public CRect FindStretch(bool isHorizontal)
    {
        var last = Markierte[^1];
        var line = Markierte.Where(tile => isHorizontal
            ? (tile.y, tile.height) == (last.y, last.height)
            : (tile.x, tile.width) == (last.x, last.width)).ToList();
        var stretch = last;
        for (var i = 0; i < line.Count; i++)
        {
            foreach (var tile in line)
                stretch = Meets(stretch, tile) ? Join(stretch, tile) : stretch;
        }

        return stretch;
    }

    private static CRect FindErste(decimal pitch, Grundriss? nachbar)
    {
        var erste = ToBox(-pitch / 2, pitch / 2, pitch, pitch);
        if (nachbar is null || nachbar.Region.IsEmpty || !(Region.InsideOf(erste) & nachbar.Region).IsEmpty)
            return erste;

        var ecke = nachbar.Ringe.SelectMany(ring => ring).MinBy(corner => (corner.x, corner.z));
        return ToBox(ecke.x, ecke.z + pitch, pitch, pitch);
    }

    private static IEnumerable<CRect> Cut(CRect free, decimal pitch) =>
        from column in Cut(free.width, pitch)
        from row in Cut(free.height, pitch)
        select ToBox(free.x + column.Start, free.y - row.Start, column.Length, row.Length);

    // The last one ends with the free rectangle. It takes along what would be too narrow for a room.
    private static IEnumerable<(decimal Start, decimal Length)> Cut(decimal length, decimal pitch)
    {
        var start = 0m;
        for (; length - start - pitch >= Run.ToMetres(Raumverbindung.SmallestRoom); start += pitch)
            yield return (start, pitch);
        yield return (start, length - start);
    }

    /// <summary>From centre line to centre line, with the walls round it.</summary>
    private static CRect ToBox(decimal left, decimal top, decimal width, decimal height) =>
        new(left - PlanWand.Dicke / 2, top + PlanWand.Dicke / 2, width + PlanWand.Dicke, height + PlanWand.Dicke);

    // What is too narrow for a room can only make one of two larger between which it lies.
    private static bool SharesWall(CRect tile, Region haus)
    {
        var inside = Region.InsideOf(tile);
        var shared = inside.Runs.Where(side => haus.Runs.Any(side.IsBackToBack)).ToList();
        var (narrow, wide) = (Math.Min(inside.Bounds.Width, inside.Bounds.Height), Math.Max(inside.Bounds.Width, inside.Bounds.Height));
        return narrow < Raumverbindung.SmallestRoom ? shared.Count(side => side.Length == wide) > 1 : shared.Count > 0;
    }

    private static (decimal Width, decimal Height) Overlap(CRect a, CRect b) => (
        Math.Min(a.x + a.width, b.x + b.width) - Math.Max(a.x, b.x),
        Math.Min(a.y, b.y) - Math.Max(a.y - a.height, b.y - b.height));

    // More than the seam between neighbours.
    private static bool Overlaps(CRect a, CRect b) =>
        Overlap(a, b) is var (width, height) && Math.Round(width, 2) > PlanWand.Dicke && Math.Round(height, 2) > PlanWand.Dicke;

    private static bool Meets(CRect a, CRect b) => Overlap(a, b) is { Width: > 0, Height: > 0 };

    private static CRect Join(CRect a, CRect b)
    {
        var (left, top) = (Math.Min(a.x, b.x), Math.Max(a.y, b.y));
        return new CRect(left, top, Math.Max(a.x + a.width, b.x + b.width) - left, top - Math.Min(a.y - a.height, b.y - b.height));
    }
}
