using Clipper2Lib;
using Pelvora.Core;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>The way once round a storey, beside its outer walls. A place on it is named by its way from the first corner.</summary>
internal sealed class Leitungsring
{
    // From the centre line of a wall to the pipes beside it.
    private const long Wandabstand = 150;

    private readonly Path64 m_block;
    private readonly List<decimal> m_anfaenge = [];

    private Leitungsring(Path64 block, IReadOnlyList<Vector3d> ecken)
    {
        (m_block, Ecken) = (block, ecken);
        for (var i = 0; i < ecken.Count; i++)
        {
            m_anfaenge.Add(Umfang);
            Umfang += Leitung.Abstand(ecken[i], Nach(i));
        }
    }

    public IReadOnlyList<Vector3d> Ecken { get; }

    public decimal Umfang { get; }

    /// <summary>One for each separate block of a storey, and none round its courtyards.</summary>
    public static IEnumerable<Leitungsring> Around(Grundriss grundriss) =>
        from block in grundriss.Region.Rings.Where(Clipper.IsPositive)
        from ecken in Grundriss.CornersOf(Region.Within([block]).Grow(-Wandabstand))
        select new Leitungsring(block, ecken);

    /// <summary>How little a point belongs to this block: least if it lies there, and rather in a small one in the courtyard of another.</summary>
    public (double Block, decimal Abstand) Ferne(Vector3d punkt)
    {
        var isInside = Clipper.PointInPolygon(Region.Corner(punkt.x, punkt.z), m_block) != PointInPolygonResult.IsOutside;
        return (isInside ? Clipper.Area(m_block) : double.MaxValue, Find(punkt).Abstand);
    }

    /// <summary>The place nearest to a point, and how far a pipe between them is.</summary>
    /// <param name="vorWand">Rather one on a wall that the point faces, however near a corner is.</param>
    public (decimal Ort, Vector3d Punkt, decimal Abstand) Find(Vector3d punkt, bool vorWand = false) => Enumerable.Range(0, Ecken.Count)
        .Select(i =>
        {
            var (a, b) = (Ecken[i], Nach(i));
            var (min, max) = (new Vector3d(Math.Min(a.x, b.x), 0, Math.Min(a.z, b.z)), new Vector3d(Math.Max(a.x, b.x), 0, Math.Max(a.z, b.z)));
            var next = new Vector3d(Math.Clamp(punkt.x, min.x, max.x), 0, Math.Clamp(punkt.z, min.z, max.z));
            var isFacing = (min.x < punkt.x && punkt.x < max.x) || (min.z < punkt.z && punkt.z < max.z);
            return (Stelle: (m_anfaenge[i] + Leitung.Abstand(a, next), next, Leitung.Abstand(next, punkt.newYVec(0))), IsSecond: vorWand && !isFacing);
        })
        .MinBy(place => (place.IsSecond, place.Stelle.Item3)).Stelle;

    /// <summary>The shorter way from one place to another; less than 0 against the order of the corners.</summary>
    public decimal Weg(decimal von, decimal nach)
    {
        var vorwaerts = (nach - von + Umfang) % Umfang;
        return vorwaerts <= Umfang / 2 ? vorwaerts : vorwaerts - Umfang;
    }

    /// <summary>The points on such a way.</summary>
    public IReadOnlyList<Vector3d> Folge(decimal von, decimal weg)
    {
        if (weg < 0)
            return [.. Folge((von + weg + Umfang) % Umfang, -weg).Reverse()];

        // Once more round, for a way that passes the first corner.
        var dazwischen = Enumerable.Range(0, 2 * Ecken.Count).Select(i => (Ecke: i % Ecken.Count, Ort: m_anfaenge[i % Ecken.Count] + i / Ecken.Count * Umfang))
            .Where(ecke => von < ecke.Ort && ecke.Ort < von + weg);
        return [Bei(von), .. dazwischen.Select(ecke => Ecken[ecke.Ecke]), Bei((von + weg) % Umfang)];
    }

    private Vector3d Bei(decimal ort)
    {
        var i = m_anfaenge.FindLastIndex(anfang => anfang <= ort);
        var way = Nach(i) - Ecken[i];
        return Ecken[i] + new Vector3d(Math.Sign(way.x), 0, Math.Sign(way.z)) * (ort - m_anfaenge[i]);
    }

    private Vector3d Nach(int ecke) => Ecken[(ecke + 1) % Ecken.Count];
}
