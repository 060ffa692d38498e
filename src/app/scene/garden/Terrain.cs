/*
 * Defines the height of the ground as a formula and makes the visible ground from it. HeightAt
 * depends on nothing but the place, so plants, paths and pond can ask for heights before or after
 * Build. Build lays one uneven grid over the land and deals its cells out to three objects by the
 * middle of each cell. Their vertices take height, normal and tint from the same formulas, so the
 * seams between the objects match.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// The ground: flat around the house, hollow at the pond, hills in the distance. Lengths are metres from the house's middle.
internal static class Terrain
{
    private const float GardenHalf = 31;
    private const float PondHalf = 5.6f;
    private const float GardenStep = 2;
    private const float Horizon = 1300;

    public static float HeightAt(float x, float z)
    {
        var distance = MathF.Sqrt(x * x + z * z);
        // Hills fade in between 75 and 420 m. A noise value of 0.25 gives height 0, and smaller
        // ones a valley.
        var hills = Noise.Step(75, 420, distance) * (Noise.Cloudy(x / 900 + 0.37f, z / 900 + 0.21f, 3, 3, 5) * 120 - 30);
        var swell = Noise.Step(24, 70, distance) * (Noise.Cloudy(x / 260 + 0.5f, z / 260 + 0.5f, 4, 2, 9) * 5 - 2.2f);
        // The pond is 0.95 m deep in the middle and its bank runs out at edge value 1.18, a bit
        // outside the shore line.
        return hills + swell - 0.95f * (1 - Noise.Step(0.62f, 1.18f, Pond.EdgeAt(x, z)));
    }

    /// <summary>
    /// The Y of a flat place is the Z of the world. The same holds for Pond.Center.
    /// </summary>
    public static Vector3 On(Vector2 place, float above = 0) => new(place.X, HeightAt(place.X, place.Y) + above, place.Y);

    /// One grid in three objects: the shore with its soil, the garden with its shadows, and the distance with neither.
    public static void Build(SceneObject parent)
    {
        float[] xs = GridLines(Pond.Center.X), zs = GridLines(Pond.Center.Y);
        Add(parent, "Teichufer", GardenMaterials.Shore, xs, zs, IsShore);
        // The shore square lies wholly inside the garden, so with this exception each cell belongs
        // to exactly one of the three objects.
        Add(parent, "Garten", GardenMaterials.Lawn, xs, zs, place => IsGarden(place) && !IsShore(place));
        Add(parent, "Umland", GardenMaterials.Meadow, xs, zs, place => !IsGarden(place));
    }

    private static bool IsShore(Vector2 place) =>
        MathF.Abs(place.X - Pond.Center.X) < PondHalf && MathF.Abs(place.Y - Pond.Center.Y) < PondHalf;

    /// <summary>
    /// Applied to the middle of a cell. The one from 30 to 32 has its middle at 31 and counts as
    /// outside, so the lawn ends at 30.
    /// </summary>
    private static bool IsGarden(Vector2 place) => MathF.Abs(place.X) < GardenHalf && MathF.Abs(place.Y) < GardenHalf;

    /// Close together at the pond, two metres apart in the garden, ever wider towards the hills.
    private static float[] GridLines(float pond)
    {
        // Sorted, because neighbouring entries become the sides of a cell, and without doubles: 0
        // and -0 count as one line.
        var lines = new SortedSet<float>();
        for (var i = -10; i <= 10; i++)
            lines.Add(pond + i * PondHalf / 10);
        // Steps of 2 m up to 48, then 2.4, 2.88 and so on, each a fifth wider, until the horizon
        // is reached.
        for (float line = 0, step = GardenStep; line < Horizon; line += step, step = line < 48 ? GardenStep : step * 1.2f)
        {
            foreach (var at in (ReadOnlySpan<float>)[line, -line])
            {
                // Leaves out garden lines in or close to the pond's fine grid, which would cut
                // very narrow cells there.
                if (MathF.Abs(at - pond) > PondHalf + 1.4f)
                    lines.Add(at);
            }
        }
        return [.. lines];
    }

    private static void Add(SceneObject parent, string name, Material material, float[] xs, float[] zs, Predicate<Vector2> isIn)
    {
        var builder = new MeshBuilder().In(material);
        // Remembers the vertex of each grid point, so that neighbouring cells of an object share
        // it.
        var corners = new Dictionary<(int, int), int>();
        for (var i = 0; i + 1 < xs.Length; i++)
        {
            for (var k = 0; k + 1 < zs.Length; k++)
            {
                if (isIn(new Vector2(xs[i] + xs[i + 1], zs[k] + zs[k + 1]) / 2))
                    builder.Quad(Corner(i, k), Corner(i, k + 1), Corner(i + 1, k + 1), Corner(i + 1, k));
            }
        }
        var ground = new SceneObject(name, parent) { Tag = GardenScene.TerrainTag };
        builder.ShowOn(ground);
        ground.Add<MeshCollider>();

        int Corner(int i, int k) =>
            corners.TryGetValue((i, k), out var corner) ? corner : corners[(i, k)] = AddVertex(builder, xs[i], zs[k]);
    }

    private static int AddVertex(MeshBuilder builder, float x, float z)
    {
        var distance = MathF.Sqrt(x * x + z * z);
        // The slope is measured over 0.4 m to each side near the house and over one percent of the
        // distance further out, 2 m at 200 m, in keeping with the coarser grid.
        var reach = MathF.Max(0.4f, distance * 0.01f);
        var normal = new Vector3(
            HeightAt(x - reach, z) - HeightAt(x + reach, z), 2 * reach, HeightAt(x, z - reach) - HeightAt(x, z + reach));
        var edge = Pond.EdgeAt(x, z);
        // Set before the vertex is added, as the builder gives its current tint to new vertices.
        builder.Tint = TintAt(x, z, distance);
        return builder.Vertex(
            new Vector3(x, HeightAt(x, z), z), Vector3.Normalize(normal), new Vector2(x, z),
            sky: edge < 1 ? 0.75f : 1, weight: 1 - Noise.Step(0.95f, 1.32f, edge));
    }

    /// Lawn has lighter and darker spots of every size; meadows and fields further out differ in tone.
    private static Vector3 TintAt(float x, float z, float distance)
    {
        var field = Noise.Hills(x / 62, z / 48, Noise.Endless, 14);
        var tone = Material.Rgb(field < 0.4f ? 0xD9E2B8u : field < 0.62f ? 0xFFF3C4u : 0xE9F5D2u).AsVector3();
        // Three sizes of spots, the largest weighing most. The weights add up to 1.
        var spots = 0.5f * Noise.Hills(x / 23, z / 23, Noise.Endless, 16) + 0.3f * Noise.Hills(x / 9, z / 9, Noise.Endless, 15)
            + 0.2f * Noise.Hills(x / 4, z / 4, Noise.Endless, 17);
        // Dry spots are not just lighter, but warmer too.
        var dry = Vector3.Lerp(new Vector3(0.84f, 0.88f, 0.84f), new Vector3(1.02f, 0.99f, 0.94f), Noise.Step(0.2f, 0.8f, spots));
        // The tone of the fields fades in between 40 and 110 m, so the garden shows only the
        // spots.
        return Vector3.Lerp(Vector3.One, tone, Noise.Step(40, 110, distance)) * dry;
    }
}
