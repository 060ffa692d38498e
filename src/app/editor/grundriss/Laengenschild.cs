using Avalonia;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>The length of a wall, and where it stands on the plan.</summary>
/// <param name="HatSeite">It names the side of the room too.</param>
/// <param name="IsGewaehlt">It is being typed, or its wall is chosen.</param>
internal sealed record Laengenschild(RaumWand Wand, string Laenge, bool HatSeite, bool IsGewaehlt, Point Mitte = default)
{
    private const double Schmalstes = 80;
    private const double Rand = 10;
    private const double Hoehe = 32;
    private const double Abstand = 30;
    private const double Schritt = 6;

    // Where there is no room outside a wall, its length moves over the wall, or inside.
    private static readonly double[] s_abstaende = [Abstand, 20, 10, 0, -10, -20, -Abstand];

    public static readonly BoxShadows Schatten = BoxShadows.Parse("0 2 5 0 #331E241A");

    public string Text { get; } = HatSeite ? $"{PlanText.Buchstabe(Wand)}  {Laenge}" : Laenge;

    public double Breite { get; private init; }

    public Rect Tafel => Wand.IsHorizontal
        ? new Rect(Mitte.X - Breite / 2, Mitte.Y - Hoehe / 2, Breite, Hoehe)
        : new Rect(Mitte.X - Hoehe / 2, Mitte.Y - Breite / 2, Hoehe, Breite);

    /// <summary>Its middle once the plan lies elsewhere: at the same place of the wall, and as far from it.</summary>
    public Point Follow(PlanTransform old, PlanTransform transform)
    {
        var along = Mitte - FindMitte(old);
        return FindMitte(transform) + along * (transform.Scale / old.Scale);
    }

    /// <summary>Outside the wall and near its middle, as far as that covers no more of what is taken than another place.</summary>
    public Laengenschild Place(PlanTransform transform, IReadOnlyList<Rect> taken)
    {
        var breite = Math.Max(Schmalstes, PlanText.Of(Text, IsGewaehlt ? 22 : 18, PlanFarben.Measure).Width + 2 * Rand);
        var middle = FindMitte(transform);
        var length = (double)Wand.Laenge * transform.Scale;
        var reach = (length - breite) / 2;
        var around = (this with { Breite = Math.Max(length, breite), Mitte = transform.ToView(Wand.Box.Center) }).Tafel.Inflate(Abstand);
        var near = taken.Where(around.Intersects).ToList();
        return (
            from abstand in s_abstaende
            from step in Enumerable.Range(0, Math.Max(1, (int)(reach / Schritt)))
            from shift in (double[])[step * Schritt, -step * Schritt]
            let along = Wand.IsHorizontal ? new Vector(shift, 0) : new Vector(0, shift)
            select this with { Breite = breite, Mitte = middle + along + Outwards(Wand) * (abstand - Abstand) })
            .MinBy(place => near.Sum(other => Area(other.Intersect(place.Tafel))))!;
    }

    private static double Area(Rect part) => part.Width * part.Height;

    private Point FindMitte(PlanTransform transform) => transform.ToView(Wand.Box.Center) + Outwards(Wand) * Abstand;

    /// <summary>Away from the wall's room.</summary>
    public static Vector Outwards(RaumWand wand) => wand.Ausrichtung switch
    {
        WandAusrichtung.links => new Vector(-1, 0),
        WandAusrichtung.rechts => new Vector(1, 0),
        WandAusrichtung.oben => new Vector(0, -1),
        _ => new Vector(0, 1),
    };
}
