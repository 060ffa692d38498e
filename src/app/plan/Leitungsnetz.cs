using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.KVARONativeLib;

namespace Pelvora.Plan;

/// <summary>The heating pipes of a house: one riser, on each storey main lines along the outer walls, and a branch to every heating surface.</summary>
public sealed class Leitungsnetz
{
    private readonly List<Leitung> m_leitungen = [];
    private readonly Dictionary<Guid, decimal> m_distanzen = [];

    private Leitungsnetz()
    {
    }

    public IReadOnlyList<Leitung> Leitungen => m_leitungen;

    /// <summary>How long the pipes are from each heating surface to the heat generator.</summary>
    public IReadOnlyDictionary<Guid, decimal> DistanzZumKessel => m_distanzen;

    /// <summary>The longest of these ways; 0 without any.</summary>
    public decimal laengsterStrang => m_distanzen.Values.DefaultIfEmpty().Max();

    /// <summary>A storey whose outer walls enclose nothing gets no pipes.</summary>
    /// <param name="kessel">Where the pipes of the heat generator begin.</param>
    /// <param name="geschosse">Also that of the heat generator.</param>
    public static Leitungsnetz VerlegeLeitungen(Vector3d kessel, int kesselGeschoss, IReadOnlyList<Leitungsgeschoss> geschosse)
    {
        var netz = new Leitungsnetz();
        var ringe = geschosse.ToDictionary(geschoss => geschoss.GeschossNr, geschoss => Leitungsring.Around(geschoss.Grundriss).ToList());
        var versorgte = geschosse.Where(geschoss => geschoss.Heizungen.Count > 0).OrderBy(geschoss => geschoss.GeschossNr).ToList();
        foreach (var offen in versorgte.Where(geschoss => ringe[geschoss.GeschossNr].Count == 0))
            Logger.Instance.Log_Error($"Fehler in VerlegeLeitungen: Die Außenwände von Geschoss {offen.GeschossNr} schließen keine Fläche ein");
        versorgte.RemoveAll(geschoss => ringe[geschoss.GeschossNr].Count == 0);
        if (versorgte.Count == 0)
            return netz;

        var boden = kessel.newYVec(PlanGeschoss.FussbodenVon(kesselGeschoss));
        var steigpunkt = ringe.GetValueOrDefault(kesselGeschoss, []).SelectMany(ring => ring.Ecken)
            .Select(ecke => ecke.newYVec(boden.y)).DefaultIfEmpty(boden).MinBy(ecke => (ecke - boden).sqrMagnitude);
        var bisher = netz.Add(kesselGeschoss, kessel, boden, boden.newXVec(steigpunkt.x), steigpunkt);
        netz.AddSteigleitung(steigpunkt, kesselGeschoss, Math.Max(kesselGeschoss, versorgte[^1].GeschossNr));
        netz.AddSteigleitung(steigpunkt, kesselGeschoss, Math.Min(kesselGeschoss, versorgte[0].GeschossNr));
        foreach (var geschoss in versorgte)
        {
            var fuss = steigpunkt.newYVec(PlanGeschoss.FussbodenVon(geschoss.GeschossNr));
            foreach (var heizungen in geschoss.Heizungen.GroupBy(heizung => ringe[geschoss.GeschossNr].MinBy(ring => ring.Ferne(heizung.Value))!))
                netz.AddHauptleitung(geschoss.GeschossNr, heizungen.Key, fuss, bisher + Math.Abs(fuss.y - steigpunkt.y), [.. heizungen]);
        }

        return netz;
    }

    private void AddSteigleitung(Vector3d steigpunkt, int von, int bis)
    {
        var way = Math.Sign(bis - von);
        Add(null, [.. Enumerable.Range(0, Math.Abs(bis - von) + 1).Select(i => steigpunkt.newYVec(PlanGeschoss.FussbodenVon(von + i * way)))]);
    }

    /// <summary>From the riser both ways round, as far as there are surfaces.</summary>
    private void AddHauptleitung(int geschossNr, Leitungsring ring, Vector3d fuss, decimal bisher, IReadOnlyList<KeyValuePair<Guid, Vector3d>> heizungen)
    {
        var anfang = ring.Find(fuss);
        bisher += AddZweig(geschossNr, fuss, anfang.Punkt.newYVec(fuss.y));
        var wege = new List<decimal> { 0 };
        foreach (var (uuid, platz) in heizungen)
        {
            var stelle = ring.Find(platz, vorWand: true);
            var weg = ring.Weg(anfang.Ort, stelle.Ort);
            wege.Add(weg);
            m_distanzen[uuid] = bisher + Math.Abs(weg) + AddZweig(geschossNr, stelle.Punkt.newYVec(fuss.y), platz);
        }

        foreach (var weg in (decimal[])[wege.Max(), wege.Min()])
            Add(geschossNr, [.. ring.Folge(anfang.Ort, weg).Select(punkt => punkt.newYVec(fuss.y))]);
    }

    /// <summary>Along the floor, and up at the end.</summary>
    private decimal AddZweig(int geschossNr, Vector3d von, Vector3d bis) =>
        Add(geschossNr, von, von.newZVec(bis.z), bis.newYVec(von.y), bis);

    /// <summary>How much longer the pipes have become.</summary>
    private decimal Add(int? geschossNr, params IReadOnlyList<Vector3d> punkte)
    {
        var leitung = new Leitung(geschossNr, [.. punkte.Where((punkt, i) => i == 0 || punkt != punkte[i - 1])]);
        if (leitung.Punkte.Count > 1)
            m_leitungen.Add(leitung);
        return leitung.Laenge;
    }
}
