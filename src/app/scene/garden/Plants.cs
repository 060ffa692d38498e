/*
 * Fills the garden with greenery and the hills with woods, all as children of the parent given to
 * Build. Build walks through a table of trees and one of bushes, then adds the hedge and the
 * woods, and Terrain gives the height of the ground at each place. Tree and bush crowns are
 * gathered as lumps in a Crown, which then shows a core and leaves; trunks, blossoms, hedge and
 * woods go straight into a MeshBuilder. What varies comes from Noise, fed with fixed seeds and
 * loop counters, so a changed seed changes the look and a restart does not.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// Trees, bushes with blossoms, the clipped hedge, and the woods on the hills. Each has a seed, so nothing jumps between runs.
internal static class Plants
{
    /// <summary>
    /// The bushes share this one name, so it finds a bush but does not tell which.
    /// </summary>
    public const string BushName = "Busch";

    // Most cameras stand 20 to 30 m from the house: few trees there.
    private static readonly (float X, float Z, float Height, int Seed, uint Tint, bool IsBirch)[] s_trees =
    [
        (7, 13.5f, 8.6f, 1, 0x8FA560, false),
        (11.5f, -9.5f, 10.5f, 2, 0x7F9A55, false),
        (11.5f, 3, 9.4f, 3, 0x879F59, false),
        (-4.3f, -19.0f, 8.2f, 4, 0xA3B56C, true),
        (-2.4f, -21.2f, 9.2f, 11, 0xA9BA72, true),
        (-13.5f, -12.5f, 7.4f, 5, 0x8CA45C, false),
        (2.5f, -18.5f, 9.8f, 6, 0x7A9452, false),
        (17.5f, 8.5f, 10.6f, 7, 0x849C57, false),
        (-28, 27, 7.0f, 8, 0x96AB63, false),
        (-24, -24, 9, 9, 0x829A56, false),
        (22, -22, 11, 10, 0x78914F, false),
    ];

    /// <summary>
    /// Blossoms is their colour, or null for a bush without any. A bush has no seed of its own: its
    /// row number serves instead, so a row put in or taken out reshapes the bushes after it. Add
    /// new ones at the end.
    /// </summary>
    private static readonly (float X, float Z, float Size, uint Tint, uint? Blossoms)[] s_bushes =
    [
        (-5.4f, -4.6f, 0.62f, 0x9DB768, 0xF6B9B4),
        (-5.5f, -3.1f, 0.5f, 0xB4C67C, null),
        (-5.3f, -1.7f, 0.42f, 0x8FAA5C, 0xFFF6E4),
        (-5.4f, 3.0f, 0.5f, 0xAFC276, null),
        (-5.4f, 4.4f, 0.66f, 0x95AF62, 0xFFE9B0),
        (-13.6f, 12.6f, 0.8f, 0x9CB56A, null),
        (-12.3f, 13.7f, 0.6f, 0xB9CB80, 0xFFE9B0),
        (4.6f, 9.9f, 0.9f, 0x90AB5E, null),
        (4.9f, 8.4f, 0.7f, 0xA7BC6F, null),
    ];

    public static void Build(SceneObject parent)
    {
        // Trees bring their seed along in the table, so their rows can change places without
        // changing a tree.
        foreach (var (x, z, height, seed, tint, isBirch) in s_trees)
            AddTree(parent, Terrain.On(new Vector2(x, z)), height, seed, Material.Rgb(tint).AsVector3(), isBirch);
        for (var i = 0; i < s_bushes.Length; i++)
        {
            var (x, z, size, tint, blossoms) = s_bushes[i];
            var bush = new SceneObject(BushName, parent) { LocalPosition = Terrain.On(new Vector2(x, z)) };
            // Row 0 gets crown seed 40, row 1 gets 41, which keeps them apart from the tree seeds
            // 1 to 11.
            AddBush(bush, size, 40 + i, Material.Rgb(tint).AsVector3());
            if (blossoms is { } colour)
                AddBlossoms(bush, size, i, Material.Rgb(colour).AsVector3());
        }
        AddHedge(parent, new(-3, -12.5f), new(15, -12.5f), new(15, 15), new(2, 17));
        AddWoods(parent);
    }

    /// <summary>
    /// Trunk, core and leaves hang below one object at the foot, so their shapes are measured from
    /// there. The lumps must be in the crown before the trunk is built, because the boughs grow
    /// towards their centres.
    /// </summary>
    private static void AddTree(SceneObject parent, Vector3 foot, float height, int seed, Vector3 tint, bool isBirch)
    {
        // The crown's reach grows with the height. With a hash of 0.5 a tree of 10 m gets 2.95 m,
        // a birch of the same height about 2 m.
        var spread = height * (0.27f + 0.05f * Noise.Hash(seed, 1)) * (isBirch ? 0.68f : 1);
        var middle = new Vector3(0, height * 0.62f, 0);
        var crown = new Crown(middle, spread * 1.25f, height * 0.105f, tint, seed);
        crown.AddLump(middle + new Vector3(0, height * 0.1f, 0), spread * 0.72f);
        // Nine lumps wind upwards, each about 2.4 radians (137 degrees) further round, so that
        // none sits right above the one before. From the first to the last, level goes from 0 to
        // 1: the lumps come closer to the axis (0.72 to 0.30 of spread) and get smaller (0.54 to
        // 0.41).
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.6f * Noise.Hash(seed, i, 2)) * 2.4f);
            var level = i / 8f;
            var aside = spread * (0.72f - 0.42f * level) * (0.85f + 0.3f * Noise.Hash(seed, i, 3));
            var up = height * (-0.17f + (isBirch ? 0.47f : 0.40f) * level + 0.05f * (Noise.Hash(seed, i, 4) - 0.5f));
            crown.AddLump(middle + new Vector3(cos * aside, up, sin * aside), spread * (0.54f - 0.13f * level));
        }

        var tree = new SceneObject(isBirch ? "Birke" : "Baum", parent) { LocalPosition = foot };
        // The crown's middle is relative to the tree, the obstacle's is not, so the foot is added.
        // Trunk, core and leaves share this one obstacle.
        var obstacle = new Obstacle(foot + middle, spread * 1.1f);
        ShowTrunk(new SceneObject("Stamm", tree), height, middle, seed, isBirch, crown).Obstacle = obstacle;
        crown.ShowCore(new SceneObject("Kern", tree)).Obstacle = obstacle;
        crown.ShowLeaves(new SceneObject("Laub", tree)).Obstacle = obstacle;
    }

    private static MeshRenderer ShowTrunk(SceneObject trunk, float height, Vector3 middle, int seed, bool isBirch, Crown crown)
    {
        var builder = new MeshBuilder().In(isBirch ? GardenMaterials.BirchBark : GardenMaterials.Bark);
        var lean = new Vector3(Noise.Hash(seed, 5) - 0.5f, 0, Noise.Hash(seed, 6) - 0.5f) * height * 0.06f;
        var radius = height * (isBirch ? 0.013f : 0.021f);
        var fork = lean + new Vector3(0, height * 0.36f, 0);
        // The trunk starts 0.1 m below the foot, so that it does not end above sloping ground, and
        // thins out to a quarter of its radius at 0.74 of the height, up in the crown.
        builder.Tube(8, 0.7f,
            (new Vector3(0, -0.1f, 0), radius * 1.7f),
            (new Vector3(0, 0.25f, 0), radius * 1.15f),
            (lean * 0.6f + new Vector3(0, height * 0.2f, 0), radius),
            (fork, radius * 0.8f),
            (middle + new Vector3(0, height * 0.12f, 0), radius * 0.25f));
        // At most six boughs, leaving out the first lump in the list. Each starts at four fifths
        // of the way up to the fork, so its beginning is hidden in the trunk, and thins towards
        // the lump's centre.
        foreach (var (center, _) in crown.Lumps.Skip(1).Take(6))
        {
            builder.Tube(5, 0.6f,
                (Vector3.Lerp(lean, fork, 0.8f), radius * 0.55f),
                (Vector3.Lerp(fork, center, 0.5f) + new Vector3(0, 0.12f, 0), radius * 0.35f),
                (center, radius * 0.12f));
        }
        return builder.ShowOn(trunk);
    }

    private static void AddBush(SceneObject bush, float size, int seed, Vector3 tint)
    {
        var crown = new Crown(new Vector3(0, size * 0.3f, 0), size * 1.3f, size * 0.42f, tint, seed);
        for (var i = 0; i < 4; i++)
        {
            // The four lumps stand 1.9 radians apart and so go nearly once round. The seed is
            // added as an angle, which turns each bush differently.
            var (sin, cos) = MathF.SinCos(i * 1.9f + seed);
            var center = new Vector3(cos * 0.45f, 0.5f + 0.3f * Noise.Hash(seed, i, 6), sin * 0.45f) * size;
            crown.AddLump(center, size * (0.55f + 0.2f * Noise.Hash(seed, i, 7)));
        }
        crown.ShowCore(new SceneObject("Kern", bush));
        crown.ShowLeaves(new SceneObject("Laub", bush));
    }

    private static void AddBlossoms(SceneObject bush, float size, int seed, Vector3 tint)
    {
        const float radius = 0.085f;
        var builder = new MeshBuilder { Tint = tint }.In(GardenMaterials.Blossoms);
        for (var i = 0; i < 26; i++)
        {
            // Never below 0.15, so the blossoms stay on the upper half of the bush.
            var height = 0.15f + 0.85f * Noise.Hash(i, 1, seed);
            var (sin, cos) = MathF.SinCos(Noise.Hash(i, 2, seed) * MathF.Tau);
            var way = Vector3.Normalize(new Vector3(cos * (1.1f - height), height, sin * (1.1f - height)));
            // The cross product would vanish for a direction along Z. The upward part of way,
            // which is above zero, rules that out.
            var right = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ));
            var frame = new Frame(new Vector3(0, size * 0.42f, 0) + way * size * 1.12f, right, Vector3.Cross(right, way), way);
            builder.Quad(Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1));

            // Turns 0 and 1 into -radius and +radius: a square card of 0.17 m, lying flat against
            // the bush.
            int Corner(int u, int v) => builder.Vertex(frame.At((u * 2 - 1) * radius, (v * 2 - 1) * radius), way, new Vector2(u, v));
        }
        builder.ShowOn(new SceneObject("Blüten", bush));
    }

    /// A wavy band with slightly sloping sides, along the corners, and closed at both ends.
    private static void AddHedge(SceneObject parent, params ReadOnlySpan<Vector2> corners)
    {
        const float step = 0.7f;
        // The cross-section from one side over the top to the other: distance from the middle
        // line, height, and sky value. It starts and ends 0.1 m below the ground, so no gap shows
        // under the hedge.
        ReadOnlySpan<(float Aside, float Up, float Sky)> profile =
            [(0.42f, -0.1f, 0.45f), (0.40f, 0.7f, 0.8f), (0.32f, 1.25f, 1), (0, 1.32f, 1), (-0.32f, 1.25f, 1), (-0.40f, 0.7f, 0.8f), (-0.42f, -0.1f, 0.45f)];
        var builder = new MeshBuilder().In(GardenMaterials.Hedge);
        var rings = new List<Vector3[]>();
        for (var c = 0; c + 1 < corners.Length; c++)
        {
            var way = Vector2.Normalize(corners[c + 1] - corners[c]);
            // Rounded down, so rings stand a little wider than step: 18 m give 25 steps of 0.72 m.
            // A leg must be at least 0.7 m long, or steps is 0 and the division below yields no
            // number.
            var steps = (int)(Vector2.Distance(corners[c], corners[c + 1]) / step);
            for (var i = 0; i <= steps; i++)
            {
                var middle = Vector2.Lerp(corners[c], corners[c + 1], i / (float)steps);
                var round = 0f;
                var ring = new Vector3[profile.Length];
                rings.Add(ring);
                for (var k = 0; k < profile.Length; k++)
                {
                    var (aside, up, sky) = profile[k];
                    if (k > 0)
                        round += Vector2.Distance(new(aside, up), new(profile[k - 1].Aside, profile[k - 1].Up));
                    // Widens or narrows each point by up to 8 percent, which makes the band wavy.
                    var swell = 1 + 0.16f * (Noise.Hash(i, k, c + 50) - 0.5f);
                    var place = middle + new Vector2(way.Y, -way.X) * aside * swell;
                    // Points above 1 m look mostly upwards, those below mostly sideways. In the
                    // middle, aside is 0 and the normal is straight up.
                    var normal = Vector3.Normalize(new Vector3(way.Y * aside * 2.4f, up > 1 ? 1 : 0.15f, -way.X * aside * 2.4f));
                    ring[k] = Terrain.On(place, up * swell);
                    var corner = builder.Vertex(ring[k], normal, new Vector2(i * step, round), sky);
                    // Relies on vertices being numbered in the order they are added, seven to a
                    // ring: corner 8 joins with 0, 1 and 7. The first ring of a leg has no quads
                    // behind it, so legs are not joined to each other.
                    if (i > 0 && k > 0)
                        builder.Quad(corner - profile.Length - 1, corner - profile.Length, corner, corner - 1);
                }
            }
        }
        // The two ends are seen from opposite directions, so one of them needs its points in
        // reverse order.
        builder.Polygon([.. rings[0].Reverse()]);
        builder.Polygon(rings[^1]);
        builder.ShowOn(new SceneObject("Hecke", parent));
    }

    /// Two crossed cards a tree, close together where the noise says so, and none where the lane leaves the garden.
    /// They stand all round, so they are objects in several directions: a camera sees only some.
    private static void AddWoods(SceneObject parent)
    {
        const int parts = 16;
        var builders = Enumerable.Range(0, parts).Select(_ => new MeshBuilder().In(GardenMaterials.Woods)).ToList();
        for (var i = 0; i < 13000; i++)
        {
            // Between 120 and 660 m out. The power draws trees inwards: a hash of 0.5 gives about
            // 355 m instead of 390.
            var distance = 120 + 540 * MathF.Pow(Noise.Hash(i, 1), 1.2f);
            var turn = Noise.Hash(i, 2);
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var place = new Vector2(cos, sin) * distance;
            var density = Noise.Cloudy(place.X / 700 + 0.5f, place.Y / 700 + 0.5f, 6, 2, 33);
            // Far away the ground vanishes in the haze before the trees do: single ones would hang in the sky.
            if (density < 0.585f + 0.1f * Noise.Step(300, 400, distance) || MathF.Abs(place.X + 45) < 12 && MathF.Abs(place.Y) < 70)
                continue;
            // One builder for each sixteenth of the circle: turn 0.3 goes to number 4. The
            // remainder keeps a turn of exactly 1 inside the list.
            var builder = builders[(int)(turn * parts) % parts];
            // Half the width of a card. It grows with the distance, by about 0.5 m at the near end
            // and 2.5 m at the far one.
            var size = 2.6f + 2.6f * Noise.Hash(i, 3) + distance / 260;
            var height = size * (1.7f + 0.8f * Noise.Hash(i, 6));
            builder.Tint = Vector3.Lerp(Material.Rgb(0x6C854A).AsVector3(), Material.Rgb(0x9DB070).AsVector3(), Noise.Hash(i, 4));
            // Sunk a little, so that the lower edge of a wide card does not hover over a slope.
            var foot = Terrain.On(place, -size * 0.15f);
            for (var card = 0; card < 2; card++)
            {
                var (z, x) = MathF.SinCos(Noise.Hash(i, 5) * 3 + card * MathF.PI / 2);
                var side = new Vector3(x, 0, z) * size;
                builder.Quad(Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1));

                // Both cards of a tree take the same normals, towards the garden and further up at
                // the top, so the light does not give away the cross. Odd trees have their picture
                // mirrored.
                int Corner(int u, int v) => builder.Vertex(
                    foot + side * (u * 2 - 1) + new Vector3(0, v * height, 0),
                    Vector3.Normalize(new Vector3(-cos, 0.2f + 1.2f * v, -sin)),
                    new Vector2(i % 2 == 0 ? u : 1 - u, v), sky: 0.15f + 0.85f * v);
            }
        }
        foreach (var builder in builders)
            builder.ShowOn(new SceneObject("Wald", parent));
    }
}
