using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>The way once round a storey, beside its outer walls. A place on it is named by its way from the first corner.</summary>
internal sealed class Leitungsring
{
    private readonly List<decimal> m_anfaenge = [];

    /// <param name="ecken">Each stretch between two of them follows one axis.</param>
    public Leitungsring(IReadOnlyList<Vector3d> ecken)
    {
        Ecken = ecken;
        for (var i = 0; i < ecken.Count; i++)
        {
            m_anfaenge.Add(Umfang);
            Umfang += Leitung.Abstand(ecken[i], Nach(i));
        }
    }

    public IReadOnlyList<Vector3d> Ecken { get; }

    public decimal Umfang { get; }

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
