/*
 * Builds balls of radius 1 as shared points and triangles, and keeps each level once made. Of asks
 * itself for the level below and has Divide refine it, down to the icosahedron at level 0.
 * MeshBuilder.Lump stretches and roughens the result.
 */
using System.Numerics;

namespace Pelvora.Engine;

/// An even ball of triangles: an icosahedron whose faces are cut into four, step by step.
internal static class Ball
{
    private static readonly (Vector3[] Points, (int A, int B, int C)[] Faces)[] s_balls = new (Vector3[], (int, int, int)[])[4];

    /// <summary>
    /// Steps run from 0 to 3, the length of the cache. The arrays returned are the cached ones, so
    /// callers must only read them.
    /// </summary>
    public static (Vector3[] Points, (int A, int B, int C)[] Faces) Of(int steps)
    {
        if (s_balls[steps].Points == null)
            s_balls[steps] = steps == 0 ? Icosahedron() : Divide(Of(steps - 1));
        return s_balls[steps];
    }

    private static (Vector3[], (int, int, int)[]) Icosahedron()
    {
        var t = (1 + MathF.Sqrt(5)) / 2;
        Vector3[] points =
        [
            new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0),
            new(0, -1, t), new(0, 1, t), new(0, -1, -t), new(0, 1, -t),
            new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1),
        ];
        (int, int, int)[] faces =
        [
            (0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11),
            (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6), (7, 1, 8),
            (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9),
            (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7), (9, 8, 1),
        ];
        return ([.. points.Select(Vector3.Normalize)], faces);
    }

    private static (Vector3[], (int, int, int)[]) Divide((Vector3[] Points, (int A, int B, int C)[] Faces) ball)
    {
        var points = ball.Points.ToList();
        var faces = new List<(int, int, int)>();
        // Two faces share an edge; the second finds the first one's middle here. So 12 points and
        // 30 edges give 42 points.
        var middles = new Dictionary<(int, int), int>();
        foreach (var (a, b, c) in ball.Faces)
        {
            int ab = Middle(a, b), bc = Middle(b, c), ca = Middle(c, a);
            // All four keep the turning direction of (a, b, c), so their outsides stay outside.
            faces.AddRange([(a, ab, ca), (ab, b, bc), (ca, bc, c), (ab, bc, ca)]);
        }
        return ([.. points], [.. faces]);

        int Middle(int a, int b)
        {
            var edge = (Math.Min(a, b), Math.Max(a, b));
            if (middles.TryGetValue(edge, out var middle))
                return middle;
            points.Add(Vector3.Normalize(points[a] + points[b]));
            return middles[edge] = points.Count - 1;
        }
    }
}
