using Avalonia;
using Pelvora.Model;

namespace Pelvora.Editor;

// What lies under a point.
internal sealed partial class GrundrissBild
{
    // Beside the centre line of a wall, in metres; more where a thumb would miss it.
    private const double Fangweite = 0.25;
    private const double Daumen = 22;

    /// <summary>Labels lie over all else, then what sits in a wall, then the wall.</summary>
    public Treffer Find(Point point, IEnumerable<Laengenschild> schilder)
    {
        if (schilder.FirstOrDefault(schild => schild.Flaeche.Contains(point)) is { } schild)
            return new Treffer(schild.Wand.ParentRaum, Laenge: schild.Wand);

        var (x, z) = lage.ToPlan(point);
        var raum = geschoss.Raeume.Values.FirstOrDefault(raum => Umring.Contains([.. raum.Grundriss.Ringe.Select(Umring.Of)], (float)x, (float)z));
        var wand = geschoss.Raeume.Values.SelectMany(raum => raum.RaumWaende.Values)
            .Where(wand => Abstand(wand, x, z) <= Math.Max(Fangweite, Daumen / lage.Massstab))
            .OrderByDescending(wand => wand.ParentRaum == selektiert)
            .ThenByDescending(wand => wand.IsHorizontal)
            .ThenByDescending(wand => wand.ParentRaum == raum)
            .FirstOrDefault();
        if (wand is null)
            return new Treffer(raum);

        var along = (decimal)(wand.IsHorizontal ? x : z);
        var element = wand.Elemente.FirstOrDefault(element => Math.Abs(element.Mitte - along) <= element.PlanBreite / 2);
        return new Treffer(raum ?? wand.ParentRaum, wand, element);
    }

    /// <summary>From the centre line of the wall.</summary>
    private static double Abstand(RaumWand wand, double x, double z)
    {
        var (along, across) = wand.IsHorizontal ? (x, z - (double)wand.PositionZ) : (z, x - (double)wand.PositionX);
        var (from, to) = wand.IsHorizontal ? (wand.Box.leftX, wand.Box.rightX) : (wand.Box.frontZ, wand.Box.backZ);
        return Math.Max(Math.Abs(across), Math.Max((double)from - along, along - (double)to));
    }
}
