using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Plan;

/// <summary>Where in a wall a new door, window or heating surface has room.</summary>
public static class Elementplatz
{
    /// <summary>Elements that are nearer count as touching. Places are stored to the centimetre: half of one may be missing at a corner, or
    /// between two.</summary>
    internal const decimal Luft = 0.005m;

    /// <summary>Whether it lies wholly between the corners of the wall. A heating surface finds its place on every one.</summary>
    /// <param name="mitte">Its middle along the wall.</param>
    public static bool ElementKomplettAufWand(this PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite)
    {
        var (from, to) = Run.Of(wand).Clear;
        return art is Tervana_Bauteil.Heizung || (Math.Round(mitte - breite / 2 - from, 2) >= 0 && Math.Round(to - mitte - breite / 2, 2) >= 0);
    }

    /// <summary>Whether a new door or window would stand across a wall that meets this one from behind.</summary>
    public static bool StehtVorQuerwand(this PlanGeschoss geschoss, PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite) =>
        art is not Tervana_Bauteil.Heizung
        && geschoss.FindQuerwaende(wand).Any(quer => Math.Abs(quer - mitte) < (breite + PlanWand.Dicke) / 2 - Luft);

    /// <summary>The stretch of its walls in which a door or window can move and grow: to the next corner or wall that meets them from behind.</summary>
    public static (decimal From, decimal To) FindRange(this PlanGeschoss geschoss, PlanElement element)
    {
        var waende = geschoss.Raeume.SelectMany(raum => raum.RaumWaende).Where(wand => element.ParentRaumwaende.Contains(wand.UUID)).ToList();
        var clear = waende.ConvertAll(wand => Run.Of(wand).Clear);
        var (from, to) = (clear.Max(run => run.From), clear.Min(run => run.To));
        // Old ones may stand across a wall that was drawn later.
        var reach = (element.Breite + PlanWand.Dicke) / 2 - Luft;
        foreach (var quer in geschoss.FindQuerwaende(waende[0]))
        {
            if (quer <= element.Mitte - reach)
                from = Math.Max(from, quer + PlanWand.Dicke / 2);
            else if (quer >= element.Mitte + reach)
                to = Math.Min(to, quer - PlanWand.Dicke / 2);
        }

        return (from, to);
    }

    /// <summary>The middle of a wall. A door or window rather gets that of the longest stretch between walls that meet it from behind.</summary>
    public static decimal FindMitte(this PlanGeschoss geschoss, PlanWand wand, Tervana_Bauteil art)
    {
        var (from, to) = Run.Of(wand).Clear;
        List<decimal> quer = art is Tervana_Bauteil.Heizung
            ? []
            : [.. geschoss.FindQuerwaende(wand).Where(quer => from < quer && quer < to).Distinct().Order()];
        var (start, end) = quer.Select(quer => quer + PlanWand.Dicke / 2).Prepend(from)
            .Zip(quer.Select(quer => quer - PlanWand.Dicke / 2).Append(to))
            .MaxBy(stretch => stretch.Second - stretch.First);
        return (start + end) / 2;
    }

    /// <summary>Where a new element comes to stand, and how wide: a heating surface stays between the corners of its wall.</summary>
    public static (decimal Mitte, decimal Breite) FindPlace(this PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite)
    {
        if (art is not Tervana_Bauteil.Heizung)
            return (mitte, breite);

        var (from, to) = Run.Of(wand).Clear;
        breite = Math.Min(breite, to - from);
        return (Math.Clamp(mitte, from + breite / 2, to - breite / 2), breite);
    }

    /// <summary>Whether two cannot stand in the same place. Heating surfaces and windows go together.</summary>
    internal static bool Excludes(this Tervana_Bauteil art, Tervana_Bauteil other) =>
        (art, other) is not ((Tervana_Bauteil.Heizung, Tervana_Bauteil.Fenster) or (Tervana_Bauteil.Fenster, Tervana_Bauteil.Heizung));

    /// <summary>What already stands in the place of a new element.</summary>
    public static PlanElement? FindOverlap(this PlanGeschoss geschoss, PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite) =>
        geschoss.Elemente.Where(element => element.ParentRaumwaende.Contains(wand.UUID)
                && art.Excludes(element.Art)
                && Math.Abs(element.Mitte - mitte) < (element.Breite + breite) / 2 + Luft)
            .MinBy(element => Math.Abs(element.Mitte - mitte));

    // Where the rooms on the other side of a wall end along it.
    private static IEnumerable<decimal> FindQuerwaende(this PlanGeschoss geschoss, PlanWand wand)
    {
        var run = Run.Of(wand);
        return geschoss.Raeume.SelectMany(raum => raum.RaumWaende).Select(Run.Of)
            .Where(run.IsBackToBack)
            .SelectMany(other => (decimal[])[Run.ToMetres(other.From), Run.ToMetres(other.To)]);
    }
}
