/*
 * Builds a fixed house with garage as a tree of scene objects, from boxes, tubes and polygons.
 * Build sets up a Frame for each of the four sides and passes it to the Add methods, which place
 * things by distance to the right, height and distance outwards. Each of them ends in Add, which
 * fills a MeshBuilder and shows it on a new child of the house. The x axis runs from front to
 * back, y upwards and z along the length, with the middle of the house at x = z = 0. Walls and
 * their fillings come from SampleWall, materials from SampleMaterials.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Bench.Scene;

/// <summary>A family house of two storeys, 11 by 9 m, its front towards −x: something to look at and to measure with.
/// Each storey, roof slope and window is an object of its own.</summary>
internal static class SampleHouse
{
    public const float Length = 11;
    public const float Depth = 9;

    private const float Plinth = 0.4f;
    private const float Storey = 2.75f;
    /// <summary>
    /// Plinth and two storeys: 0.4 + 2 * 2.75 = 5.9 m above the ground.
    /// </summary>
    private const float Eaves = Plinth + 2 * Storey;
    private const float Pitch = 42 * MathF.PI / 180;
    private const float Overhang = 0.55f;
    private const float Verge = 0.45f;

    /// <summary>
    /// Half the depth times the slope lies above the eaves: 5.9 + 4.5 * tan 42° is about 9.95 m.
    /// Gables, roof and chimney are placed by it.
    /// </summary>
    private static readonly float s_ridge = Eaves + Depth / 2 * MathF.Tan(Pitch);

    public static SceneObject Build(SceneObject parent)
    {
        var house = new SceneObject("House", parent);
        Add(house, "Sockel", builder => builder.In(SampleMaterials.Base).Box(
            new(-Depth / 2 - 0.03f, -0.3f, -Length / 2 - 0.03f), new(Depth / 2 + 0.03f, Plinth, Length / 2 + 0.03f)));

        // Each origin is the foot of the corner at the left as seen from outside, so the wall runs
        // to the right from there: the front starts at z = -5.5 and ends at 5.5. Another corner
        // would put the wall beside the house.
        var front = SampleWall.FrameOf(new(-Depth / 2, 0, -Length / 2), -Vector3.UnitX);
        var left = SampleWall.FrameOf(new(-Depth / 2, 0, Length / 2), Vector3.UnitZ);
        var back = SampleWall.FrameOf(new(Depth / 2, 0, Length / 2), Vector3.UnitX);
        var right = SampleWall.FrameOf(new(Depth / 2, 0, -Length / 2), -Vector3.UnitZ);
        // Openings count from the left end of the wall and from the ground, in the upper storey
        // too: 4.05 is 0.9 m above that storey's foot at 3.15.
        AddSide(house, "vorn", front, Length,
            [
                new(0.9f, 1.3f, 1.35f, 1.35f, true), new(3.15f, 1.3f, 1.35f, 1.35f, true),
                new(5.45f, Plinth, 1.15f, 2.25f, IsDoor: true), new(7.9f, 1.3f, 1.9f, 1.35f, true),
            ],
            [
                new(0.9f, 4.05f, 1.35f, 1.3f, true), new(3.15f, 4.05f, 1.35f, 1.3f, true),
                new(5.45f, 4.25f, 1.1f, 1.1f), new(8.15f, 4.05f, 1.35f, 1.3f, true),
            ]);
        AddSide(house, "links", left, Depth,
            [new(1.1f, 1.3f, 1.2f, 1.35f), new(3.5f, Plinth, 2.6f, 2.25f), new(7.0f, 1.3f, 1.0f, 1.35f)],
            [new(1.6f, 4.05f, 1.2f, 1.3f), new(6.2f, 4.05f, 1.2f, 1.3f)]);
        AddSide(house, "hinten", back, Length,
            [new(1.0f, 1.3f, 1.35f, 1.35f), new(4.2f, Plinth, 2.4f, 2.25f), new(8.4f, 1.3f, 1.35f, 1.35f)],
            [new(1.0f, 4.05f, 1.35f, 1.3f), new(4.8f, 4.05f, 1.35f, 1.3f), new(8.4f, 4.05f, 1.35f, 1.3f)]);
        // The ground storey has no openings on this side, where the garage stands against the
        // wall.
        AddSide(house, "rechts", right, Depth, [], [new(1.6f, 4.05f, 1.2f, 1.3f), new(6.2f, 4.05f, 1.2f, 1.3f)]);

        AddFloor(house, "Decke EG", Plinth + Storey);
        AddFloor(house, "Decke OG", Eaves);
        AddGable(house, "Giebel links", left);
        AddGable(house, "Giebel rechts", right);
        AddSlope(house, "Dach vorn", -1, windows: [-2.9f, 2.3f]);
        AddSlope(house, "Dach hinten", 1, windows: [-3.4f, -0.4f, 2.6f]);
        AddRidge(house);
        AddEntrance(house, front);
        AddGarage(house);
        return house;
    }

    /// <summary>
    /// The build action runs at once, before the mesh is shown, so it may use loop variables of its
    /// caller.
    /// </summary>
    private static SceneObject Add(SceneObject house, string name, Action<MeshBuilder> build)
    {
        var part = new SceneObject(name, house);
        var builder = new MeshBuilder();
        build(builder);
        builder.ShowOn(part);
        return part;
    }

    private static void AddSide(SceneObject house, string side, Frame wall, float width, Opening[] ground, Opening[] upper)
    {
        AddStorey(house, "EG " + side, wall, width, Plinth, ground);
        AddStorey(house, "OG " + side, wall, width, Plinth + Storey, upper);
    }

    private static void AddStorey(SceneObject house, string name, Frame wall, float width, float bottom, Opening[] openings)
    {
        var top = bottom + Storey;
        Add(house, "Wand " + name, builder =>
        {
            // Darker towards the eaves and the foot; the cuts keep the change to that height.
            builder.SkyAt = place => Math.Clamp(MathF.Min(0.5f + 0.5f * (Eaves - place.Y), 0.72f + 0.4f * (place.Y - Plinth)), 0, 1);
            Vector2[] outline = [new(0, bottom), new(width, bottom), new(width, top), new(0, top)];
            // The two cuts are the heights at which the ramps of SkyAt reach 1, 1.1 m and 4.9 m.
            // Change them together with the ramps.
            SampleWall.Build(builder, SampleMaterials.Plaster, wall, outline, openings, Plinth + 0.7f, Eaves - 1);
        });
        AddFillings(house, name, wall, openings);
    }

    /// <summary>
    /// The pane is an object apart from its window or door. Objects for the openings of one storey
    /// side share their names, so a name alone does not tell them apart.
    /// </summary>
    private static void AddFillings(SceneObject house, string name, Frame wall, Opening[] openings)
    {
        foreach (var opening in openings)
        {
            if (opening.IsDoor)
                Add(house, "Tür " + name, builder => SampleWall.BuildDoor(builder, wall, opening));
            else
                Add(house, "Fenster " + name, builder => SampleWall.BuildWindow(builder, wall, opening));
            Add(house, "Scheibe " + name, builder => SampleWall.BuildPane(builder, wall, opening));
        }
    }

    private static void AddFloor(SceneObject house, string name, float top)
    {
        // The slab ends at the inner faces of the walls: 4.5 - 0.25 = 4.25 m to the front and
        // back, 5.25 m to the sides. The given height is its upper face.
        var half = new Vector2(Depth, Length) / 2 - new Vector2(SampleWall.Thickness);
        Add(house, name, builder => builder.In(SampleMaterials.Larch).Box(new(-half.X, top - 0.25f, -half.Y), new(half.X, top, half.Y)));
    }

    private static void AddGable(SceneObject house, string name, Frame wall)
    {
        // The two windows lie evenly about the middle at 4.5 m, from 3.35 to 4.35 and from 4.65 to
        // 5.65. Their upper corners at 7.9 m have to stay below the slope, which is at about 8.9 m
        // there.
        Opening[] openings = [new(Depth / 2 - 1.15f, Eaves + 0.75f, 1, 1.25f), new(Depth / 2 + 0.15f, Eaves + 0.75f, 1, 1.25f)];
        // The boards stand 5 cm in front of the plaster, and the windows are placed by the same
        // frame. The white band below keeps to the wall's own frame and reaches out 9 cm, so it
        // covers the lower edge of the boards.
        var boards = wall with { Origin = wall.Origin + wall.Out * 0.05f };
        Add(house, name, builder =>
        {
            SampleWall.Build(builder, SampleMaterials.Larch, boards, [new(0, Eaves), new(Depth, Eaves), new(Depth / 2, s_ridge)], openings);
            builder.In(SampleMaterials.White).Box(wall, new(0, Eaves - 0.09f, 0), new(Depth, Eaves + 0.03f, 0.09f));
        });
        AddFillings(house, name, boards, openings);
    }

    /// <summary>The side is −1 in front, 1 behind.</summary>
    private static void AddSlope(SceneObject house, string name, int side, float[] windows)
    {
        const float thickness = 0.14f;
        var (sin, cos) = MathF.SinCos(Pitch);
        var @out = new Vector3(side * sin, cos, 0);
        // Turning this with the side makes the cross product below point up the slope on both
        // sides. On the rear slope a positive x therefore runs towards -z.
        var along = new Vector3(0, 0, -side);
        // Its origin lies on the ridge and "up" runs up the slope, so the eaves are at a negative height.
        var slope = new Frame(new(0, s_ridge, 0), along, Vector3.Cross(@out, along), @out);
        var half = Length / 2 + Verge;
        // The ridge's distance from the world origin, measured up the slope; about 6.66 m.
        var row = Vector3.Dot(slope.Origin, slope.Up);
        // Moves the eaves down to the next whole third of a metre, counted from the world origin
        // and not from the ridge. The overhang asks for 5.05 / cos 42° = 6.80 m of slope; 6.66 -
        // 6.80 = -0.14 is rounded down to -0.33, so low is about -6.99. Rounding down never
        // shortens the overhang.
        var low = MathF.Floor((row - (Depth / 2 + Overhang) / cos) * 3) / 3 - row;
        Add(house, name, builder =>
        {
            // The upper edge passes the ridge line by 0.14 m, as the two raised planes meet only
            // at 0.14 * tan 42°, about 0.13 m beyond it.
            builder.In(SampleMaterials.Clay).Polygon(
                slope.At(-half, low, thickness), slope.At(half, low, thickness),
                slope.At(half, 0.14f, thickness), slope.At(-half, 0.14f, thickness));
            builder.In(SampleMaterials.Ridge).Polygon(
                slope.At(-half, low, 0.08f), slope.At(half, low, 0.08f), slope.At(half, low, thickness), slope.At(-half, low, thickness));
            // The corners run the other way round than those of the tiles, so this face looks
            // downwards.
            builder.In(SampleMaterials.Rafter).Polygon(
                slope.At(half, low, 0.02f), slope.At(-half, low, 0.02f), slope.At(-half, 0, 0.02f), slope.At(half, 0, 0.02f));
            // Only the rafter ends are built, 1.06 m long, as the rest would be under the closed
            // roof. Thirteen fit, from -5.4 to 5.4.
            for (var x = -Length / 2 + 0.1f; x < Length / 2; x += 0.9f)
                builder.Box(slope, new(x, low + 0.04f, -0.11f), new(x + 0.1f, low + 1.1f, 0.02f));
            builder.In(SampleMaterials.White).Box(slope, new(-half, low, -0.12f), new(half, low + 0.03f, 0.08f));
            foreach (var x in (ReadOnlySpan<float>)[-half - 0.03f, half])
                builder.Box(slope, new(x, low, -0.12f), new(x + 0.03f, 0.1f, thickness + 0.02f));
        });
        var gutter = slope.At(0, low, 0.02f) + new Vector3(side * 0.07f, -0.02f, 0);
        Add(house, "Rinne", builder => BuildGutter(builder.In(SampleMaterials.Zinc), gutter, along, side));
        // Places along the slope are given in its own frame. The glass stands 1 cm above the zinc,
        // which would otherwise cover it.
        foreach (var x in windows)
        {
            Add(house, "Dachfenster", builder =>
            {
                builder.In(SampleMaterials.Zinc).Box(slope, new(x - 0.45f, -3.3f, 0.1f), new(x + 0.45f, -2.1f, 0.2f));
                builder.In(SampleMaterials.Glass).Box(slope, new(x - 0.36f, -3.2f, 0.15f), new(x + 0.36f, -2.2f, 0.21f));
            });
        }
    }

    private static void BuildGutter(MeshBuilder builder, Vector3 gutter, Vector3 along, int side)
    {
        const float pipe = 0.045f;
        builder.Tube(8, 0.9f, (gutter - along * (Length / 2 + Verge), 0.075f), (gutter + along * (Length / 2 + Verge), 0.075f));
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            // Each downpipe leaves the gutter 0.25 m before the end of the house wall, drops a
            // little, bends in to 8 cm before the wall and then falls to the ground. The side
            // turns the bend towards the right wall.
            var top = gutter + along * end * (Length / 2 - 0.25f);
            var wall = new Vector3(side * (Depth / 2 + 0.08f), top.Y - 0.55f, top.Z);
            builder.Tube(8, 0.9f, (top, pipe), (top - new Vector3(0, 0.12f, 0), pipe), (wall, pipe), (wall with { Y = 0 }, pipe));
        }
    }

    private static void AddRidge(SceneObject house)
    {
        Add(house, "First", builder =>
        {
            var rings = new List<(Vector3, float)>();
            // Each ridge tile is a pair of rings, tapering from 0.13 to 0.105 over 0.39 m. The
            // next pair starts 1 cm further on with the wide ring again, so one single tube shows
            // a step at every tile.
            for (var z = -Length / 2 - Verge; z < Length / 2 + Verge - 0.1f; z += 0.4f)
                rings.AddRange([(new(0, s_ridge + 0.16f, z), 0.13f), (new(0, s_ridge + 0.15f, z + 0.39f), 0.105f)]);
            builder.In(SampleMaterials.Ridge).Tube(10, 1, [.. rings]);
        });
        Add(house, "Schornstein", builder =>
        {
            // The foot is 1.5 m below the ridge. The roof falls by at most 0.95 m as far as x =
            // 1.05, so the lower end stays hidden under it.
            builder.In(SampleMaterials.Brick).Box(new(0.35f, s_ridge - 1.5f, -2.45f), new(1.05f, s_ridge + 0.85f, -1.5f));
            builder.In(SampleMaterials.Step).Box(new(0.27f, s_ridge + 0.85f, -2.53f), new(1.13f, s_ridge + 0.94f, -1.42f));
            builder.In(SampleMaterials.Ridge);
            foreach (var z in (ReadOnlySpan<float>)[-2.2f, -1.75f])
                builder.Tube(10, 1, (new(0.7f, s_ridge + 0.9f, z), 0.12f), (new(0.7f, s_ridge + 1.2f, z), 0.11f));
        });
    }

    /// <summary>
    /// Placed by hand around the front door, which spans 5.45 to 6.6 m and starts at the plinth.
    /// Moving the door in Build means moving these numbers as well.
    /// </summary>
    private static void AddEntrance(SceneObject house, Frame front) => Add(house, "Eingang", builder =>
    {
        builder.In(SampleMaterials.Step).Box(front, new(5.0f, -0.1f, 0), new(7.05f, 0.2f, 1.45f));
        builder.Box(front, new(5.2f, 0.2f, 0), new(6.85f, Plinth - 0.02f, 1.05f));
        builder.In(SampleMaterials.White).Box(front, new(5.0f, 2.86f, 0), new(7.05f, 2.96f, 1.2f));
        foreach (var x in (ReadOnlySpan<float>)[5.08f, 6.89f])
            builder.Tube(6, 1, (front.At(x, 2.3f, 0.02f), 0.04f), (front.At(x, 2.86f, 0.95f), 0.04f));
        builder.In(SampleMaterials.Zinc).Box(front, new(4.97f, 2.96f, 0), new(7.08f, 3.0f, 1.24f));
    });

    /// <summary>Brick, with a flat roof and a gate towards the drive.</summary>
    private static void AddGarage(SceneObject house)
    {
        const float width = 3.4f, depth = 6.2f, height = 2.75f;
        // The far corner of the garage front. From there the width of 3.4 m leads to z = -5.5,
        // just to the house, whose wall closes the fourth side; so only three walls are built.
        var corner = new Vector3(-2.6f, 0, -Length / 2 - width);
        var front = SampleWall.FrameOf(corner, -Vector3.UnitX);
        Add(house, "Garage", builder =>
        {
            Opening gate = new(0.45f, 0.02f, 2.5f, 2.15f);
            SampleWall.Build(builder, SampleMaterials.Brick, front, Rectangle(width, height), [gate]);
            var side = SampleWall.FrameOf(corner + new Vector3(depth, 0, 0), -Vector3.UnitZ);
            SampleWall.Build(builder, SampleMaterials.Brick, side, Rectangle(depth, height), []);
            var back = SampleWall.FrameOf(corner + new Vector3(depth, 0, width), Vector3.UnitX);
            SampleWall.Build(builder, SampleMaterials.Brick, back, Rectangle(width, height), []);
            // The gate leaf is set back into the hole and reaches 3 cm above its upper edge, so no
            // gap shows there.
            builder.In(SampleMaterials.Olive).Box(front, new(gate.Left, 0, -0.2f), new(gate.Right, gate.Height + 0.05f, -0.12f));
        });
        Add(house, "Garagendach", builder => builder.In(SampleMaterials.White).Box(
            corner + new Vector3(-0.25f, height, -0.2f), corner + new Vector3(depth + 0.2f, height + 0.24f, width)));
    }

    /// <summary>
    /// Runs counterclockwise from the lower left, which SampleWall.Build needs for clipping.
    /// </summary>
    private static Vector2[] Rectangle(float width, float height) => [new(0, 0), new(width, 0), new(width, height), new(0, height)];
}
