using static Pelvora.Core.EnumClasses;

namespace Pelvora.Plan;

/// <summary>Where in a wall a new door, window or heating surface has room.</summary>
public static class Elementplatz
{
    // Elements that are nearer count as touching.
    private const decimal Luft = 0.005m;

    /// <summary>Whether it lies wholly between the corners of the wall. A heating surface finds its place on every one.</summary>
    /// <param name="mitte">Its middle along the wall.</param>
    public static bool ElementKomplettAufWand(this PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite)
    {
        var (from, to) = Run.Of(wand).Clear;
        return art is Tervana_Bauteil.Heizung || (Math.Round(mitte - breite / 2 - from, 2) >= 0 && Math.Round(to - mitte - breite / 2, 2) >= 0);
    }

    /// <summary>Where a new element comes to stand, and how wide: a heating surface stays between the corners of its wall.</summary>
    public static (decimal Mitte, decimal Breite) FindPlatz(this PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite)
    {
        if (art is not Tervana_Bauteil.Heizung)
            return (mitte, breite);

        var (from, to) = Run.Of(wand).Clear;
        breite = Math.Min(breite, to - from);
        return (Math.Clamp(mitte, from + breite / 2, to - breite / 2), breite);
    }

    /// <summary>What already stands in the place of a new element. Heating surfaces and windows go together.</summary>
    public static PlanElement? FindUeberlappung(this PlanGeschoss geschoss, PlanWand wand, Tervana_Bauteil art, decimal mitte, decimal breite) =>
        geschoss.Elemente.Where(element => element.ParentRaumwaende.Contains(wand.UUID)
                && (art, element.Art) is not ((Tervana_Bauteil.Heizung, Tervana_Bauteil.Fenster) or (Tervana_Bauteil.Fenster, Tervana_Bauteil.Heizung))
                && Math.Abs(element.Mitte - mitte) < (element.Breite + breite) / 2 + Luft)
            .MinBy(element => Math.Abs(element.Mitte - mitte));
}
