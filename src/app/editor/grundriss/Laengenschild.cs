using Avalonia;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>The length of a wall, to be pressed.</summary>
internal sealed record Laengenschild(RaumWand Wand, Point Mitte)
{
    private const double Breite = 80;
    private const double Hoehe = 32;
    private const double Abstand = 30;
    private const double Schritt = 6;
    private const double Daumen = 44;

    public static readonly BoxShadows Schatten = BoxShadows.Parse("0 2 5 0 #331E241A");

    /// <summary>What a finger meets.</summary>
    public Rect Flaeche => Around(Mitte, Breite, Daumen);

    /// <summary>The labels of a room stand outside its walls, each as near to its wall's middle as leaves free what is taken.</summary>
    public static IReadOnlyList<Laengenschild> Place(Raum raum, PlanLage lage, IReadOnlyList<Rect> taken)
    {
        var schilder = new List<Laengenschild>();
        foreach (var wand in raum.RaumWaende.Values)
        {
            var middle = lage.ToView(wand.Box.Center) + Outwards(wand) * Abstand;
            var reach = (double)wand.Laenge * lage.Massstab / 2 - Breite / 2;
            var places = Enumerable.Range(0, Math.Max(1, (int)(reach / Schritt))).SelectMany(step => (double[])[step * Schritt, -step * Schritt])
                .Select(shift => new Laengenschild(wand, middle + (wand.IsHorizontal ? new Vector(shift, 0) : new Vector(0, shift))));
            schilder.Add(places.FirstOrDefault(schild => !taken.Any(schild.Tafel.Intersects)) ?? new Laengenschild(wand, middle));
        }

        return schilder;
    }

    public void Draw(DrawingContext context)
    {
        using var turned = context.PushPlace(Mitte, Wand.Ausrichtung switch
        {
            WandAusrichtung.links => -90,
            WandAusrichtung.rechts => 90,
            _ => 0,
        });
        var plate = new RoundedRect(new Rect(-Breite / 2, -Hoehe / 2, Breite, Hoehe), 8);
        context.DrawRectangle(Brushes.White, new Pen(PlanFarben.Measure, 1.5), plate, Schatten);
        context.DrawCentred(PlanText.Of(PlanText.Laenge((double)Wand.Laenge), 18, PlanFarben.Measure), default);
    }

    private Rect Tafel => Around(Mitte, Breite, Hoehe);

    private Rect Around(Point middle, double along, double across) => Wand.IsHorizontal
        ? new Rect(middle.X - along / 2, middle.Y - across / 2, along, across)
        : new Rect(middle.X - across / 2, middle.Y - along / 2, across, along);

    /// <summary>Away from the wall's room.</summary>
    public static Vector Outwards(RaumWand wand) => wand.Ausrichtung switch
    {
        WandAusrichtung.links => new Vector(-1, 0),
        WandAusrichtung.rechts => new Vector(1, 0),
        WandAusrichtung.oben => new Vector(0, -1),
        _ => new Vector(0, 1),
    };
}
