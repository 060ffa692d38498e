/*
 * Puts the built things into the garden: a terrace slab with a table, benches and a parasol on it,
 * and the paths with the lane. Build is the only entry, and each helper adds its shapes to a
 * MeshBuilder handed to it, which becomes one object at the end. The material is a state of that
 * builder and holds until the next In, so the order of the helpers matters. The paths follow the
 * ground through Terrain, while the terrace has fixed heights.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// What has been laid and put up in the garden: terrace, table with parasol, paths and the lane.
internal static class Terrace
{
    public const string TableName = "Gartentisch";

    /// <summary>
    /// The slab reaches 0.2 m into the ground and stands 0.12 m above it.
    /// </summary>
    private static readonly Vector3 s_min = new(-3.6f, -0.2f, 5.5f);
    private static readonly Vector3 s_max = new(3.4f, 0.12f, 9.1f);

    public static void Build(SceneObject parent)
    {
        var slabs = new MeshBuilder().In(GardenMaterials.Slabs);
        slabs.Box(s_min, s_max);
        slabs.ShowOn(new SceneObject("Terrasse", parent));

        // The origin is on top of the slab, so the heights of table, benches and parasol count
        // from there.
        var table = new SceneObject(TableName, parent) { LocalPosition = new Vector3(-0.8f, s_max.Y, s_min.Z + 1.9f) };
        var wood = new MeshBuilder().In(GardenMaterials.Wood);
        AddBench(wood, 0, 0.75f, 0.9f, 0.45f);
        AddBench(wood, -0.8f, 0.46f, 0.8f, 0.15f);
        AddBench(wood, 0.8f, 0.46f, 0.8f, 0.15f);
        // Must come last: it leaves the builder set to cloth, and a bench added afterwards would
        // be made of it.
        AddParasol(wood);
        wood.ShowOn(table);
        AddPaths(parent);
    }

    /// A board on two trestles; the table is one, too.
    private static void AddBench(MeshBuilder wood, float z, float height, float halfLength, float halfWidth)
    {
        const float board = 0.05f, leg = 0.08f;
        wood.Box(new Vector3(-halfLength, height - board, z - halfWidth), new Vector3(halfLength, height, z + halfWidth));
        // The trestles stand 0.12 m in from the ends. For the table, 0.9 m to each side, they run
        // from -0.78 to -0.70 and from 0.70 to 0.78.
        foreach (var x in (ReadOnlySpan<float>)[0.12f - halfLength, halfLength - 0.12f - leg])
            wood.Box(new Vector3(x, 0, z - halfWidth * 0.8f), new Vector3(x + leg, height - board, z + halfWidth * 0.8f));
    }

    /// Two shallow cones, one for each side of the cloth.
    private static void AddParasol(MeshBuilder builder)
    {
        const int ribs = 8;
        // The pole takes the material the caller has set, which is wood.
        builder.Tube(6, 1, (Vector3.Zero, 0.025f), (new Vector3(0, 2.5f, 0), 0.025f));
        builder.In(GardenMaterials.Cloth);
        var top = new Vector3(0, 2.56f, 0);
        for (var i = 0; i < ribs; i++)
        {
            builder.Polygon(top, Rim(i + 1), Rim(i));
            // The lower side has its top 2 cm deeper and its corners the other way round, so that
            // it faces down. Both sides meet at the rim.
            builder.Polygon(top - new Vector3(0, 0.02f, 0), Rim(i), Rim(i + 1));
        }

        static Vector3 Rim(int rib)
        {
            // Rim 8 is a full turn and falls on rim 0, which closes the cloth.
            var (sin, cos) = MathF.SinCos(rib * MathF.Tau / ribs);
            return new Vector3(cos * 1.55f, 2.08f, sin * 1.55f);
        }
    }

    private static void AddPaths(SceneObject parent)
    {
        var paths = new MeshBuilder().In(GardenMaterials.Slabs);
        AddPath(paths, 1.3f, new(-4.9f, 0.55f), new(-8.0f, 0.45f), new(-11, -0.6f), new(-14.5f, -1.6f), new(-18.5f, -1.4f), new(-23, -0.6f));
        AddPath(paths, 2.9f, new(-2.6f, -7.2f), new(-9, -7.2f), new(-16, -7.0f), new(-24, -6.4f));
        AddPath(paths, 1.1f, new(-6.9f, 0.8f), new(-6.3f, 3.2f), new(-5.1f, 6.2f), new(-3.4f, 7.4f));
        // From here on the same mesh continues with the lane's material, so the slab paths have to
        // be added before.
        paths.In(GardenMaterials.Lane);
        AddPath(paths, 3.6f,
            new(-150, -330), new(-95, -210), new(-62, -120), new(-38, -60), new(-27, -20), new(-25, 0),
            new(-27, 22), new(-40, 60), new(-80, 120), new(-100, 210), new(-70, 330));
        paths.ShowOn(new SceneObject("Wege", parent));
    }

    /// A band over the ground along a smooth curve through the points.
    private static void AddPath(MeshBuilder builder, float width, params Vector2[] points)
    {
        var line = Curve(points);
        var along = 0f;
        for (var i = 0; i < line.Count; i++)
        {
            // The direction runs from the point before to the one after, so the band bends evenly.
            // At the two ends the point itself stands in for the missing neighbour.
            var way = Vector2.Normalize(line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)]);
            if (i > 0)
                along += Vector2.Distance(line[i], line[i - 1]);
            // Holds the newest vertex, so after the loop it is the second one of this pair.
            var last = 0;
            foreach (var aside in (ReadOnlySpan<float>)[-width / 2, width / 2])
            {
                var place = line[i] + new Vector2(-way.Y, way.X) * aside;
                // Further out the ground is coarser and would cut through.
                var above = 0.045f + 0.004f * MathF.Max(0, place.Length() - 25);
                last = builder.Vertex(Terrain.On(place, above), Vector3.UnitY, new Vector2(aside, along));
            }
            // Joins this pair with the one before. For i = 1 last is 3, and the quad is 0, 1, 3,
            // 2.
            if (i > 0)
                builder.Quad(last - 3, last - 2, last, last - 1);
        }
    }

    private static List<Vector2> Curve(Vector2[] points)
    {
        var line = new List<Vector2>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            // A Catmull-Rom curve: it runs from b to c, and the neighbours a and d set its
            // direction there. At the ends b or c is used twice.
            var (a, b, c, d) = (points[Math.Max(i - 1, 0)], points[i], points[i + 1], points[Math.Min(i + 2, points.Length - 1)]);
            var steps = Math.Max(2, (int)(Vector2.Distance(b, c) / 1.5f));
            for (var k = 0; k < steps; k++)
            {
                // Stays below 1, because the next piece begins with that point. Six metres give
                // four steps: 0, 0.25, 0.5 and 0.75. The very last point is added after the loop.
                var t = k / (float)steps;
                line.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        line.Add(points[^1]);
        return line;
    }
}
