using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>A straight stretch of wall, with the room on the left of its way.</summary>
/// <param name="Innen">How far it reaches from its centre line into the room.</param>
/// <param name="Aussen">How far it reaches to the other side.</param>
internal readonly record struct Wandbau(Vector2 Von, Vector2 Bis, float Innen, float Aussen, Schnitt Schnitt)
{
    private const float Toleranz = 0.02f;

    private float Laenge => Vector2.Distance(Von, Bis);

    private Vector2 Way => Vector2.Normalize(Bis - Von);

    /// <summary>The walls along a border, fitted together at its corners.</summary>
    public static IEnumerable<Wandbau> Around(IReadOnlyList<Vector3d> ring, float innen, float aussen, Schnitt schnitt)
    {
        foreach (var (von, bis, isConvexStart, isConvexEnd) in Rings.Stretches(ring))
        {
            // Each wall fills the corner at its end, so the next one begins beside it.
            var way = Vector2.Normalize(bis - von);
            yield return new Wandbau(von + way * (isConvexStart ? innen : aussen), bis + way * (isConvexEnd ? aussen : innen), innen, aussen, schnitt);
        }
    }

    /// <summary>A piece of wall that fills a rectangle. Its y is the upper edge.</summary>
    public static Wandbau In(CustomRect.CRect rect, Schnitt schnitt)
    {
        var (middle, size) = (new Vector2((float)(rect.x + rect.width / 2), (float)(rect.y - rect.height / 2)), new Vector2((float)rect.width, (float)rect.height));
        var (half, dicke) = size.X > size.Y ? (new Vector2(size.X / 2, 0), size.Y) : (new Vector2(0, size.Y / 2), size.X);
        return new Wandbau(middle - half, middle + half, dicke / 2, dicke / 2, schnitt);
    }

    /// <summary>Along the wall, with its room on the left.</summary>
    public static Vector2 WayOf(RaumWand wand) => wand.Ausrichtung switch
    {
        WandAusrichtung.unten => Vector2.UnitX,
        WandAusrichtung.oben => -Vector2.UnitX,
        WandAusrichtung.rechts => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    /// <summary>Along the wall, up and into the room.</summary>
    public static Frame FrameOf(Vector2 origin, Vector2 way) =>
        new(new Vector3(origin.X, 0, origin.Y), new Vector3(way.X, 0, way.Y), Vector3.UnitY, new Vector3(-way.Y, 0, way.X));

    /// <summary>Sets it into a mesh, with holes for the doors and windows that stand on it.</summary>
    public void Build(MeshBuilder builder, IEnumerable<Element> elemente, Vector3 seite, Vector3 oben)
    {
        var start = 0f;
        foreach (var (mitte, element) in FindHoles(elemente).OrderBy(loch => loch.Mitte))
        {
            var half = (float)element.PlanBreite / 2;
            var (left, right) = (Math.Clamp(mitte - half, start, Laenge), Math.Clamp(mitte + half, start, Laenge));
            var (unten, darueber) = Schnitt.Loch(element);
            Add(builder, start, left, 0, Schnitt.Hoehe, seite, oben);
            Add(builder, left, right, 0, unten, seite, Vector3.One);
            Add(builder, left, right, darueber, Schnitt.Hoehe, seite, oben);
            start = right;
        }

        Add(builder, start, Laenge, 0, Schnitt.Hoehe, seite, oben);
    }

    public IEnumerable<(float Mitte, Element Element)> FindHoles(IEnumerable<Element> elemente)
    {
        foreach (var element in elemente.Where(element => element is Tuer or RaumFenster))
        {
            var place = new Vector2(element.PositionX, element.PositionZ) - Von;
            var (along, aside) = (Vector2.Dot(place, Way), place.X * Way.Y - place.Y * Way.X);
            // An opening between two rooms has its place in the wall of one of them.
            if (MathF.Abs(aside) < Toleranz + (float)element.Wandabstand && along > 0 && along < Laenge)
                yield return (along, element);
        }
    }

    private void Add(MeshBuilder builder, float from, float to, float unten, float oben, Vector3 seite, Vector3 kappe)
    {
        if (to - from < 0.001f || oben - unten < 0.001f)
            return;

        var frame = FrameOf(Von, Way);
        Span<(float Along, float Aside)> corners = [(from, -Aussen), (to, -Aussen), (to, Innen), (from, Innen)];
        builder.Tint = seite;
        for (var i = 0; i < 4; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % 4]);
            // Light runs evenly from corner to corner, and is to change at the same height in all walls of a room.
            var knick = builder.SkyAt is null || a.Aside < Innen ? unten : Math.Clamp(RaumModell.Schatten, unten, oben);
            if (knick > unten)
                AddSeite(a, b, unten, knick);
            if (knick < oben)
                AddSeite(a, b, knick, oben);
        }

        builder.Tint = kappe;
        builder.Polygon(frame.At(from, oben, -Aussen), frame.At(from, oben, Innen), frame.At(to, oben, Innen), frame.At(to, oben, -Aussen));

        void AddSeite((float Along, float Aside) a, (float Along, float Aside) b, float low, float high) => builder.Polygon(
            frame.At(a.Along, low, a.Aside), frame.At(a.Along, high, a.Aside), frame.At(b.Along, high, b.Aside), frame.At(b.Along, low, b.Aside));
    }
}
