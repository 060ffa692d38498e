using System.Numerics;
using Pelvora.GeometryKernel;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>Borders of rooms and storeys as corners in metres: x to the right, y for the way back. The inside lies on their left.</summary>
internal static class Rings
{
    public static Vector2 ToVector2(this Vector3d corner) => new((float)corner.x, (float)corner.z);

    public static Vector2[] Of(IReadOnlyList<Vector3d> ring) => [.. ring.Select(ToVector2)];

    /// <summary>The same border so much further out, or in by a negative distance.</summary>
    public static Vector2[] Grow(IReadOnlyList<Vector3d> ring, float by)
    {
        var corners = Of(ring);
        return [.. corners.Select((corner, i) => corner + by * (Outwards(corners, i - 1) + Outwards(corners, i)))];
    }

    /// <summary>The stretches between two corners, and whether the border turns left at each of them.</summary>
    public static IEnumerable<(Vector2 From, Vector2 To, bool IsConvexStart, bool IsConvexEnd)> Stretches(IReadOnlyList<Vector3d> ring)
    {
        var corners = Of(ring);
        for (var i = 0; i < corners.Length; i++)
            yield return (corners[i], corners[(i + 1) % corners.Length], IsConvex(corners, i), IsConvex(corners, i + 1));
    }

    /// <summary>Rectangles that together fill what the rings enclose, cut also along the borders at this distance.</summary>
    public static IEnumerable<(Vector2 Min, Vector2 Max)> Fill(IReadOnlyList<Vector2[]> rings, float distance = 0)
    {
        float[] Cuts(Func<Vector2, float> along) => [.. rings.SelectMany(ring => ring).Select(along)
            .SelectMany(cut => (float[])[cut - distance, cut, cut + distance]).Distinct().Order()];

        var (xs, ys) = (Cuts(corner => corner.X), Cuts(corner => corner.Y));
        for (var row = 1; row < ys.Length; row++)
        {
            for (var column = 1; column < xs.Length; column++)
            {
                var (min, max) = (new Vector2(xs[column - 1], ys[row - 1]), new Vector2(xs[column], ys[row]));
                var middle = (min + max) / 2;
                if (Contains(rings, middle.X, middle.Y))
                    yield return (min, max);
            }
        }
    }

    public static bool Contains(IReadOnlyList<Vector2[]> rings, float x, float y)
    {
        var isInside = false;
        foreach (var ring in rings)
        {
            for (var i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                if (a.X == b.X && a.X > x && a.Y > y != b.Y > y)
                    isInside = !isInside;
            }
        }

        return isInside;
    }

    /// <summary>The room at a place of the plan.</summary>
    public static Raum? FindRaum(this Geschoss geschoss, double x, double z) =>
        geschoss.Raeume.Values.FirstOrDefault(raum => Contains([.. raum.Grundriss.Ringe.Select(Of)], (float)x, (float)z));

    /// <summary>To the nearest border.</summary>
    public static float Distance(IReadOnlyList<Vector2[]> rings, Vector2 place)
    {
        var nearest = float.MaxValue;
        foreach (var ring in rings)
        {
            for (var i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                nearest = MathF.Min(nearest, Vector2.DistanceSquared(place, Vector2.Clamp(place, Vector2.Min(a, b), Vector2.Max(a, b))));
            }
        }

        return MathF.Sqrt(nearest);
    }

    private static Vector2 Outwards(Vector2[] corners, int stretch)
    {
        var way = Way(corners, stretch);
        return new Vector2(way.Y, -way.X);
    }

    private static bool IsConvex(Vector2[] corners, int corner)
    {
        var (before, after) = (Way(corners, corner - 1), Way(corners, corner));
        return before.X * after.Y - before.Y * after.X > 0;
    }

    private static Vector2 Way(Vector2[] corners, int stretch)
    {
        var i = (stretch + corners.Length) % corners.Length;
        return Vector2.Normalize(corners[(i + 1) % corners.Length] - corners[i]);
    }
}
