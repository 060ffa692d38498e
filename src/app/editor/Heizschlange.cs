using System.Numerics;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>The pipe of a floor heating: to and fro through its room, with a half circle at each turn.</summary>
internal static class Heizschlange
{
    private const int Bogenpunkte = 8;

    /// <summary>One line, or several where the room leaves no way from one part to the next. In metres.</summary>
    /// <param name="abstand">From pipe to pipe.</param>
    /// <param name="rand">From the centre lines of the walls.</param>
    public static IEnumerable<IReadOnlyList<Vector2>> Lay(Grundriss grundriss, float abstand, float rand)
    {
        List<Vector2[]> rings = [.. grundriss.Ringe.Select(ring => Rings.Grow(ring, -rand))];
        if (rings.Count == 0)
            yield break;

        var parts = new List<List<Lane>>();
        var (top, bottom) = (rings.Max(ring => ring.Max(corner => corner.Y)), rings.Min(ring => ring.Min(corner => corner.Y)));
        for (var y = top - 0.001f; y > bottom; y -= abstand)
        {
            foreach (var bahn in FindLanes(rings, y).Where(bahn => bahn.Bis - bahn.Von > 2 * abstand))
            {
                var part = parts.Find(part => part[^1].Y > y && part[^1].Y < y + 1.5f * abstand && part[^1].Overlap(bahn) > 2 * abstand);
                if (part is null)
                    parts.Add([bahn]);
                else
                    part.Add(bahn);
            }
        }

        foreach (var part in parts)
            yield return Connect(part, abstand / 2);
    }

    private static IEnumerable<Lane> FindLanes(List<Vector2[]> rings, float y) =>
        from pair in (
            from ring in rings
            from i in Enumerable.Range(0, ring.Length)
            let a = ring[i]
            let b = ring[(i + 1) % ring.Length]
            where a.Y > y != b.Y > y
            orderby a.X
            select a.X).Chunk(2)
        where pair.Length == 2
        select new Lane(y, pair[0], pair[1]);

    private static List<Vector2> Connect(List<Lane> bahnen, float radius)
    {
        var points = new List<Vector2> { new(bahnen[0].Von, bahnen[0].Y) };
        for (var i = 1; i < bahnen.Count; i++)
        {
            // To the right on every other stretch.
            var (bahn, next, way) = (bahnen[i - 1], bahnen[i], i % 2 == 1 ? 1 : -1);
            var turn = way > 0 ? MathF.Min(bahn.Bis, next.Bis) - radius : MathF.Max(bahn.Von, next.Von) + radius;
            for (var step = 0; step <= Bogenpunkte; step++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * step / Bogenpunkte);
                points.Add(new Vector2(turn + way * radius * sin, (bahn.Y + next.Y) / 2 + radius * cos));
            }
        }

        points.Add(new Vector2(bahnen.Count % 2 == 1 ? bahnen[^1].Bis : bahnen[^1].Von, bahnen[^1].Y));
        return points;
    }

    /// <summary>A straight stretch, from left to right.</summary>
    private readonly record struct Lane(float Y, float Von, float Bis)
    {
        public float Overlap(Lane other) => MathF.Min(Bis, other.Bis) - MathF.Max(Von, other.Von);
    }
}
