using System.Numerics;
using System.Runtime.CompilerServices;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>Where the name of a room stands: farthest from all its walls.</summary>
/// <param name="Abstand">To the next wall, in metres.</param>
/// <param name="Breite">From wall to wall, in metres.</param>
internal sealed record Stempelplatz(Vector2 Mitte, float Abstand, float Breite)
{
    private const float Raster = 0.2f;

    // Places that are nearly as good count as one: the name stands in their middle.
    private const float Spiel = 0.94f;

    private static readonly ConditionalWeakTable<Grundriss, Stempelplatz?> s_known = [];

    /// <summary>None in a room whose walls don't close. It is worked out once for each shape.</summary>
    public static Stempelplatz? Find(Grundriss grundriss) => s_known.GetValue(grundriss, Search);

    private static Stempelplatz? Search(Grundriss grundriss)
    {
        Vector2[][] rings = [.. grundriss.Ringe.Select(Rings.Of)];
        var corners = rings.SelectMany(ring => ring).ToList();
        if (corners.Count == 0)
            return null;

        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        // Even numbers: then one place lies in the middle.
        var (columns, rows) = (2 * (int)MathF.Ceiling((max.X - min.X) / Raster / 2), 2 * (int)MathF.Ceiling((max.Y - min.Y) / Raster / 2));
        var places = (
            from column in Enumerable.Range(1, columns - 1)
            from row in Enumerable.Range(1, rows - 1)
            let place = min + (max - min) * new Vector2(column / (float)columns, row / (float)rows)
            where Rings.Contains(rings, place.X, place.Y)
            select (Place: place, Abstand: Rings.Distance(rings, place))).ToList();
        var farthest = places.Select(place => place.Abstand).DefaultIfEmpty().Max();
        places.RemoveAll(place => place.Abstand < farthest * Spiel);
        if (places.Count == 0)
            return null;

        var middle = places.Aggregate(Vector2.Zero, (sum, place) => sum + place.Place) / places.Count;
        var (best, abstand) = places.MinBy(place => Vector2.DistanceSquared(place.Place, middle));
        return new Stempelplatz(best, abstand, FindWidth(rings, best));
    }

    private static float FindWidth(Vector2[][] rings, Vector2 place)
    {
        var (left, right) = (float.MinValue, float.MaxValue);
        foreach (var ring in rings)
        {
            for (var i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                if (a.X != b.X || a.Y > place.Y == b.Y > place.Y)
                    continue;
                if (a.X < place.X)
                    left = MathF.Max(left, a.X);
                else
                    right = MathF.Min(right, a.X);
            }
        }

        return right - left;
    }
}
