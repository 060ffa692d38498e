using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>Gives a wall a typed length: the wall that meets it at the chosen end moves.</summary>
public static class Wandlaenge
{
    // As a tape reads it.
    private const long ShortestMillimetres = 200;

    /// <param name="newValue">As <see cref="PlanWand.Laenge"/> counts it.</param>
    /// <param name="richtung">The end that moves: left or right of upper and lower walls, up or down of the others.</param>
    public static PlanAenderung RaumVerlaengernVerkuerzen(this PlanGeschoss geschoss, Guid refWand, decimal newValue, Side richtung)
    {
        var raum = geschoss.Raeume.First(raum => raum.RaumWaende.Any(wand => wand.UUID == refWand));
        var shape = raum.AnalyzeRoom();
        if (!shape.Region.IsOneRing || shape.FindSeite(refWand) is not var (before, old, after))
            return Refusal.NotClosed;

        if (Run.ToMillimetres(newValue + shape.FindEckmass(refWand)) < ShortestMillimetres)
            return Refusal.ShortWand;

        // From centre line to centre line a wall is half a thickness longer at each end.
        var length = Run.ToMillimetres(newValue) + 2 * Run.HalfWall;
        var isFarEnd = richtung is Side.oben or Side.rechts;
        var typed = isFarEnd ? old with { To = old.From + length } : old with { From = old.To - length };
        if (typed == old)
            return new PlanAenderung();

        var (from, to) = isFarEnd ? (old.To, typed.To) : (old.From, typed.From);
        return new WandMove(before.Line == from ? before : after, to).Apply(geschoss, raum, refWand, typed);
    }
}
