/*
 * Builds the pond from water, stones, reeds and water lilies, and defines its outline for the rest
 * of the garden. EdgeAt is the common measure: Terrain digs the hollow with it, and the plants and
 * stones here find their places by it. The heights then come back from Terrain, which needs only
 * EdgeAt and Center from here, so the calls do not run in a circle. Build makes each mesh once and
 * hands it to three variants, of which one starts active.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// The pond "Teich" with a variant for each quality level. They look alike: what the water mirrors is the renderer's matter.
internal static class Pond
{
    public static readonly Vector2 Center = new(-10.9f, 6.0f);

    /// <summary>
    /// The height of the water. The ground in the middle lies at about -0.95, so the pond is some
    /// 0.73 m deep there.
    /// </summary>
    private const float Level = -0.22f;

    /// 1 on the shore line, less in the water. The outline is an ellipse with two waves in it.
    public static float EdgeAt(float x, float z)
    {
        var off = new Vector2(x, z) - Center;
        // Turns the offset by about 35 degrees to the axes of the ellipse and divides by its half
        // axes, so that a length of 1 is the plain ellipse.
        off = new Vector2(off.X * 0.82f + off.Y * 0.57f, off.Y * 0.82f - off.X * 0.57f) / new Vector2(2.5f, 4.1f);
        var turn = MathF.Atan2(off.Y, off.X);
        // The waves depend only on the direction, so the value grows evenly outwards from 0 at the
        // centre. At the end of the short axis it is 1 + 0.11 * sin(0.8), about 1.08: the shore
        // lies slightly further in there.
        return off.Length() * (1 + 0.11f * MathF.Sin(3 * turn + 0.8f) + 0.05f * MathF.Sin(5 * turn));
    }

    public static void Build(SceneObject parent)
    {
        var pond = new SceneObject("Teich", parent);
        var (water, stones, reeds, lilies) = (Water(), Stones(), Reeds(), Lilies());
        foreach (var name in (ReadOnlySpan<string>)["Low", "Medium", "High"])
        {
            // The variants differ in name only. High starts active, so just one of them is seen at
            // first.
            var variant = new SceneObject(name, pond) { IsActive = name == "High" };
            Show("Wasser", water);
            Show("Steine", stones);
            Show("Schilf", reeds);
            Show("Seerosen", lilies);

            void Show(string part, (Mesh Mesh, Material Material) look)
            {
                var renderer = new SceneObject(part, variant).Add<MeshRenderer>();
                (renderer.Mesh, renderer.Material) = look;
            }
        }
    }

    /// The vertices carry the depth, which makes the shore soft.
    private static (Mesh, Material) Water()
    {
        // The disc is wider than the pond, whose outline stays within 4.9 m of the centre. Beyond
        // the shore the ground is higher than the water and covers the rest.
        const int around = 48, rings = 10;
        const float radius = 5.4f;
        var builder = new MeshBuilder().In(GardenMaterials.Water);
        for (var ring = 0; ring <= rings; ring++)
        {
            // Ring 0 puts all its 48 vertices on the centre. That wastes a few, but lets the same
            // index sum serve for each ring.
            for (var i = 0; i < around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                var place = Center + new Vector2(cos, sin) * (radius * ring / rings);
                // Negative where the ground rises above the water. Half a metre of water is passed
                // on as 0.8.
                var depth = Level - Terrain.HeightAt(place.X, place.Y);
                builder.Vertex(new Vector3(place.X, Level, place.Y), Vector3.UnitY, place, sky: depth * 1.6f);
            }
        }
        for (var ring = 0; ring < rings; ring++)
        {
            for (var i = 0; i < around; i++)
            {
                // The remainder closes the ring: after vertex 47 comes vertex 0 of the same ring.
                var (here, next) = (ring * around + i, ring * around + (i + 1) % around);
                builder.Quad(here, next, next + around, here + around);
            }
        }
        return (builder.ToMesh(), GardenMaterials.Water);
    }

    private static (Mesh, Material) Stones()
    {
        const int count = 46;
        var builder = new MeshBuilder().In(GardenMaterials.Rock);
        for (var i = 0; i < count; i++)
        {
            // Gaps a few stones wide.
            if (Noise.Hash(i / 4, 7) < 0.3f)
                continue;
            // The shift of up to 0.1 radians is less than the 0.137 between two stones, so they
            // keep their order along the shore.
            var place = OnShore(i * MathF.Tau / count + Noise.Hash(i, 1) * 0.1f, 1 + 0.1f * Noise.Hash(i, 2));
            var size = 0.14f + 0.2f * Noise.Hash(i, 3);
            builder.Tint = new Vector3(0.85f + 0.25f * Noise.Hash(i, 4));
            builder.Lump(Terrain.On(place, size * 0.25f), new Vector3(1.2f, 0.7f, 1) * size, 1, 0.3f, i);
        }
        return (builder.ToMesh(), GardenMaterials.Rock);
    }

    /// The place in a direction where the outline has the given edge value.
    private static Vector2 OnShore(float turn, float edge)
    {
        var way = new Vector2(MathF.Cos(turn), MathF.Sin(turn));
        var place = Center + way * 0.5f;
        // Goes outwards in steps of 5 cm and so ends at most one step past the edge. It comes to
        // an end because EdgeAt grows steadily along a fixed direction.
        while (EdgeAt(place.X, place.Y) < edge)
            place += way * 0.05f;
        return place;
    }

    private static (Mesh, Material) Reeds()
    {
        var builder = new MeshBuilder().In(GardenMaterials.Blades);
        for (var i = 0; i < 260; i++)
        {
            // Blades go round the five clumps in turn, 52 to each, and scatter up to 0.15 radians
            // to either side of the clump's direction.
            var clump = i % 5;
            var place = OnShore(2.5f + clump * 0.42f + (Noise.Hash(i, 1) - 0.5f) * 0.3f, 0.9f + 0.14f * Noise.Hash(i, 2));
            var height = 0.5f + 0.7f * Noise.Hash(i, 3);
            var turn = Noise.Hash(i, 4) * MathF.Tau;
            var foot = Terrain.On(place);
            var side = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * 0.025f;
            var lean = new Vector3(MathF.Sin(turn * 3), 0, MathF.Cos(turn * 5)) * height * 0.22f;
            var normal = Vector3.Normalize(Vector3.UnitY + lean);
            builder.Tint = Material.Rgb(Noise.Hash(i, 5) > 0.5f ? 0x8FA35Bu : 0x74904Au).AsVector3();
            // The last corner is the tip, and the third lies on one side only, so the quad narrows
            // to a blade. Lean is 0.4 at a height of 0.6, which bends it.
            builder.Quad(
                builder.Vertex(foot - side, normal, default, sky: 0.55f),
                builder.Vertex(foot + side, normal, default, sky: 0.55f),
                builder.Vertex(foot + lean * 0.4f + new Vector3(0, height * 0.6f, 0) + side * 0.8f, normal, default),
                builder.Vertex(foot + lean + new Vector3(0, height, 0), normal, default));
        }
        return (builder.ToMesh(), GardenMaterials.Blades);
    }

    private static (Mesh, Material) Lilies()
    {
        var builder = new MeshBuilder().In(GardenMaterials.Blades);
        for (var i = 0; i < 22; i++)
        {
            // Even numbers start at 3.6 radians and odd ones at 5.8, which makes two groups of
            // leaves.
            var turn = 3.6f + i % 2 * 2.2f + Noise.Hash(i, 1) * 0.9f;
            var place = Center + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (1.2f + 1.1f * Noise.Hash(i, 2));
            // Leaves too near the shore are dropped, so fewer than 22 may remain.
            if (EdgeAt(place.X, place.Y) > 0.82f)
                continue;
            var radius = 0.11f + 0.08f * Noise.Hash(i, 3);
            builder.Tint = Material.Rgb(i % 3 == 0 ? 0x93A95Cu : 0x7D9A55u).AsVector3();
            var middle = builder.Vertex(new Vector3(place.X, Level + 0.012f, place.Y), Vector3.UnitY, default);
            // Not quite all the way round: the notch of the leaf.
            for (var k = 0; k <= 11; k++)
            {
                // Eleven steps of 0.55 make 6.05 radians of the full 6.28. Adding i turns the
                // notch differently for each leaf.
                var (sin, cos) = MathF.SinCos(k * 0.55f + i);
                builder.Vertex(new Vector3(place.X + cos * radius, Level + 0.015f, place.Y + sin * radius), Vector3.UnitY, default);
                // Rim vertices follow directly after the middle, so rim point k has the index
                // middle + k + 1.
                if (k > 0)
                    builder.Triangle(middle, middle + k, middle + k + 1);
            }
        }
        return (builder.ToMesh(), GardenMaterials.Blades);
    }
}
