using Avalonia;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The ground plan from above, with the front on top: its sides, the neighbours that they touch, and north.</summary>
public sealed class GrundrissSkizze : Skizze
{
    private const double Middle = Breite / 2;
    private const double NeighbourDepth = 74;

    /// <summary>From a side to the middle of its letter or length.</summary>
    private const double Distance = 17;
    private const double NorthY = 214;

    private static readonly Vector s_up = new(0, -1);
    private static readonly Vector s_down = new(0, 1);
    private static readonly Rect s_plan = new(70, 24, 156, 142);

    protected override void Draw(DrawingContext context, Haus haus)
    {
        var seiten = GrundrissSeite.Place(haus, s_plan, WandTypen.None);
        Area(context, Brushes.White, null, [.. seiten.Select(seite => seite.From)]);
        foreach (var seite in seiten.Where(seite => haus.IsBeruehrt(seite.Typ)))
            DrawNachbar(context, seite, haus);
        foreach (var seite in seiten)
            Line(context, s_line, 5, seite.From, seite.To);
        DrawNames(context, seiten, haus);
        DrawNorth(context, haus);
    }

    private static void DrawNachbar(DrawingContext context, GrundrissSeite seite, Haus haus)
    {
        var (laenge, beruehrt) = (haus.GetWandlaenge(seite.Typ), haus.GetBeruehrungsflaeche(seite.Typ));
        if (laenge <= 0)
            return;
        // The neighbour begins at the back, which is the lower end of an upright side.
        var isDown = seite.Way == s_down;
        var (start, end) = isDown ? (seite.To, seite.From) : (seite.From, seite.To);
        end = start + (end - start) * (beruehrt / laenge);
        var depth = seite.Out * NeighbourDepth;
        Area(context, s_neighbour, null, start, end, end + depth, start + depth);
        Line(context, s_measure, 10, start, end);
        Text(context, Meter(beruehrt) + " m", (start + end) / 2 + depth / 2, s_measure);
    }

    /// <summary>A rectangle has room for letters inside and lengths outside. The lengths of other plans stand only in the fields.</summary>
    private static void DrawNames(DrawingContext context, IReadOnlyList<GrundrissSeite> seiten, Haus haus)
    {
        var isRectangle = haus.Haustyp == HouseTypes.R_House;
        var letters = new List<Point>();
        foreach (var seite in seiten)
        {
            var isEntered = Grundform.Summanden(haus.Haustyp, seite.Typ).Count == 0;
            letters.Add(PlaceLetter(seite, seiten, letters, isInside: isRectangle || haus.IsBeruehrt(seite.Typ)));
            Text(context, seite.Typ.ToString()[..1], letters[^1], isEntered ? s_line : s_soft, 18);
            if (!isRectangle || !isEntered || haus.IsBeruehrt(seite.Typ))
                continue;
            var distance = seite.Way == s_up ? Distance + 22 : Distance;
            Text(context, Meter(haus.GetWandlaenge(seite.Typ)) + " m", seite.Middle + seite.Out * distance, s_measure);
        }
    }

    /// <summary>Outside, unless a court is too narrow for it or another letter stands there.</summary>
    private static Point PlaceLetter(GrundrissSeite seite, IReadOnlyList<GrundrissSeite> seiten, List<Point> others, bool isInside)
    {
        const double narrowest = 9, apart = 20;
        // Two sides of a court share its width.
        var distance = Math.Min(Distance, seite.RoomTowards(seite.Out, seiten) / 4);
        var outside = seite.Middle + seite.Out * distance;
        return isInside || distance < narrowest || others.Exists(other => Point.Distance(other, outside) < apart)
            ? seite.Middle - seite.Out * Math.Min(Distance, seite.RoomTowards(-seite.Out, seiten) / 2)
            : outside;
    }

    private static void DrawNorth(DrawingContext context, Haus haus)
    {
        var angle = (int)haus.HausAusrichtung * Math.PI / 4 + (Grundform.IstAVorn(haus.Haustyp) ? Math.PI : 0);
        var north = new Vector(Math.Sin(angle), Math.Cos(angle));
        var across = new Vector(-north.Y, north.X);
        var middle = new Point(Middle, NorthY);
        var tip = middle + north * 13;
        Line(context, s_soft, 2.5, middle - north * 13, tip);
        Line(context, s_soft, 2.5, tip - north * 7 + across * 6, tip, tip - north * 7 - across * 6);
        Text(context, "N", middle + new Vector(24, 0), s_soft);
    }
}
