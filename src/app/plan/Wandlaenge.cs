using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>Gives a wall a typed length: the wall that meets it at the chosen end moves.</summary>
public static class Wandlaenge
{
    // In millimetres. A wall is as much shorter than the way between the centre lines at its ends as walls are thick.
    private const long ShortestWall = 200;
    private const long WallThickness = 100;

    /// <param name="richtung">The end that moves: the left or right one of upper and lower walls, the upper or lower one of the others.</param>
    public static PlanAenderung RaumVerlaengernVerkuerzen(this PlanGeschoss geschoss, Guid refWand, decimal newValue, Side richtung)
    {
        var laenge = Run.ToMillimetres(newValue);
        if (laenge < ShortestWall)
            return Ablehnung.KurzeWand;

        var raum = geschoss.Raeume.First(raum => raum.RaumWaende.Any(wand => wand.UUID == refWand));
        var shape = raum.AnalyzeRoom();
        if (!shape.Region.IsOneRing || shape.OffeneWaende.Count > 0)
            return Ablehnung.Offen;

        var sides = shape.Region.Runs.ToList();
        var index = sides.FindIndex(shape.Traces.First(trace => trace.Wand.UUID == refWand).LeadsTo);
        var old = sides[index];
        var length = laenge + WallThickness;
        var isFarEnd = richtung is Side.oben or Side.rechts;
        var typed = isFarEnd ? old with { To = old.From + length } : old with { From = old.To - length };
        if (typed == old)
            return new PlanAenderung();

        var (from, to) = isFarEnd ? (old.To, typed.To) : (old.From, typed.From);
        Run[] corners = [sides[(index + sides.Count - 1) % sides.Count], sides[(index + 1) % sides.Count]];
        return new Wandverschiebung(Array.Find(corners, side => side.Line == from), to).Move(geschoss, raum, refWand, typed);
    }
}
