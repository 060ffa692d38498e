/*
 * Checks cutting, joining and intersecting solids by what is left: volume, area, triangles,
 * submeshes and ray hits. Most tests build a wall with Solids.Box, change it with Carve and
 * measure it again; two call CSG itself. The wall is 4 by 2.6 by 0.2, so most figures start from
 * its volume of 2.08. A brush that should not be hit by rays is put into a World of its own.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Pelvora.GeometryKernel.Booleans;
using Xunit;
using Operation = Pelvora.GeometryKernel.BooleanOps.Operation;

namespace Pelvora.Tests.GeometryKernel;

public class BooleanOpsTests
{
    private static readonly Vector3 s_wallSize = new(4, 2.6f, 0.2f);

    private readonly World m_world = new();

    [Fact]
    public void AWindowIsARealOpeningUntilItIsClosed()
    {
        var wall = Solids.Box(m_world, s_wallSize);
        var through = new Ray(new Vector3(0.1f, 0.2f, -5), Vector3.UnitZ);
        Assert.Equal(2.08, wall.Volume(), 5);

        // The brush is deeper than the wall and sticks out 0.1 on both sides. It takes 1 x 1 x 0.2
        // = 0.2 away, which leaves 1.88.
        wall.Carve(Solids.Box(new World(), new Vector3(1, 1, 0.4f)), Operation.Subtract);

        Assert.Equal(1.88, wall.Volume(), 5);
        Assert.Equal(2, wall.Shape().SubMeshCount);
        // Submesh 1 holds the four inner sides of the opening, each 1 x 0.2.
        Assert.Equal(0.80, wall.Area(1), 5);
        Assert.Null(Picking.Nearest(m_world, through));

        wall.Carve(Solids.Box(new World(), new Vector3(1, 1, 0.2f)), Operation.Union);

        Assert.Equal(2.08, wall.Volume(), 5);
        // The filling is flush with the wall, whose near side is at z = -0.1, 4.9 from the ray's
        // start at -5.
        Assert.Equal(4.9f, Picking.Nearest(m_world, through)!.Distance, 1e-5f);
    }

    // On the grid, faces of box and wall lie in one plane all the time.
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void AnyBoxCanBeCutAndClosedWithoutAGap(float grid)
    {
        // A fixed seed gives the same boxes in each run, so a failure can be repeated.
        var random = new Random(5);
        for (var i = 0; i < 500; i++)
        {
            var world = new World();
            var wall = Solids.Box(world, s_wallSize);
            var (low, high) = (Somewhere(1.5f), Somewhere(1.5f));
            // On the grid both corners may round to the same value; one more grid step keeps the
            // box from being flat.
            var (min, max) = (Vector3.Min(low, high), Vector3.Max(low, high) + new Vector3(grid));
            var brush = Solids.Box(new World(), max - min, (min + max) / 2);
            // The overlap of brush and wall, axis by axis. An x from 1.8 to 2.4 gives 2 - 1.8 =
            // 0.2; one from 2.1 to 2.5 gives -0.1, which is raised to 0 so that a miss cuts
            // nothing.
            var cut = Vector3.Max(Vector3.Zero, Vector3.Min(max, s_wallSize / 2) - Vector3.Max(min, -s_wallSize / 2));
            var cutVolume = (double)cut.X * cut.Y * cut.Z;
            var boxVolume = (double)(max.X - min.X) * (max.Y - min.Y) * (max.Z - min.Z);

            wall.Carve(brush, Operation.Subtract);
            Assert.Equal(2.08 - cutVolume, wall.Volume(), 0.00208);
            AssertWatertight(wall, random);

            wall.Carve(brush, Operation.Union);
            // The union adds the whole brush, with the parts that stick out of the wall, to what
            // the cut has left.
            Assert.Equal(2.08 - cutVolume + boxVolume, wall.Volume(), 0.00208);
            AssertWatertight(wall, random);
        }

        Vector3 Somewhere(float reach)
        {
            // A reach of 1.5 goes up to 0.75 of the wall's size from its middle, so some boxes
            // stick out and some miss the wall.
            var place = (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) - new Vector3(0.5f)) * s_wallSize * reach;
            return grid == 0 ? place : Vector3.Round(place / grid) * grid;
        }
    }

    [Fact]
    public void ABallIsRoundClosedAndCanBeCutFromABox()
    {
        var ball = CSG.sphere(new Vector3(0.5f, 0, 0), 0.5f, 64, 32);
        var mesh = CSG.toMeshOrig(ball);
        var solid = new SceneObject("ball", m_world);
        solid.Add<MeshRenderer>().Mesh = mesh;
        // A ball of radius 0.5 has a volume of 4/3 x pi x 0.125 = pi / 6; its flat facets lose a
        // little of that.
        Assert.Equal(Math.PI / 6, solid.Volume(), 0.003);
        // The product is near 1 only if the normal points away from the centre and also has a
        // length of about 1.
        Assert.All(mesh.Vertices.Zip(mesh.Normals), corner =>
            Assert.InRange(Vector3.Dot(Vector3.Normalize(corner.First - new Vector3(0.5f, 0, 0)), corner.Second), 0.99f, 1.01f));

        var box = CSG.fromMeshOrig(Solids.Box(m_world, new Vector3(1, 2, 2)).Shape(), Matrix4x4.Identity);
        solid.Get<MeshRenderer>()!.Mesh = CSG.toMeshOrig(CSG.Subtract(box, ball));
        // The ball's centre lies on the box's side at x = 0.5, so just half of it, pi / 12, is cut
        // from the volume of 4.
        Assert.Equal(4 - Math.PI / 12, solid.Volume(), 0.003);
    }

    [Fact]
    public void APlaceOfTheTextureIsFoundOnItsTriangle()
    {
        Vector3[] corners = [new(1, 0, 0), new(5, 0, 0), new(1, 4, 2)];
        // A quarter of the way to the second corner and half of the way to the third: (1, 0, 0) +
        // (1, 0, 0) + (0, 2, 1).
        Assert.Equal(new Vector3(2, 2, 1), CSG.Get3DFromUV(new(0.25f, 0.5f), Vector2.Zero, Vector2.UnitX, Vector2.UnitY, corners[0], corners[1], corners[2]));
        // Three equal texture places span no area, and the answer must then be zero instead of a
        // division by it.
        Assert.Equal(Vector3.Zero, CSG.Get3DFromUV(Vector2.One, Vector2.One, Vector2.One, Vector2.One, corners[0], corners[1], corners[2]));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(33)]
    public void AWindowMovedOftenLeavesTheWallAsOneCutDoes(float turn)
    {
        var house = new SceneObject("house", m_world) { Position = new Vector3(17, 3, -21), LocalEulerAngles = new Vector3(0, turn, 0) };
        var plaster = new Material();
        var wall = Solids.Box(m_world, s_wallSize, material: plaster);
        var window = Solids.Box(m_world, new Vector3(1, 1, 0.2f), material: new Material());
        wall.SetParent(house, keepWorld: false);
        window.SetParent(house, keepWorld: false);
        wall.Carve(window, Operation.Subtract);
        var triangles = wall.Shape().Triangles.Length;

        for (var move = 0; move < 30; move++)
        {
            window.Get<MeshRenderer>()!.Material = plaster;
            wall.Carve(window, Operation.Union);
            // Twelve triangles are a plain box again. Were the seams of the old hole to stay, the
            // mesh would grow with each move.
            Assert.Equal(12 * 3, wall.Shape().Triangles.Length);

            window.Get<MeshRenderer>()!.Material = new Material();
            // Goes from -0.6 to 0.473 across and from -0.3 to 0.36 in height, so the whole window
            // stays within the wall and each hole is equal in size.
            window.LocalPosition = new Vector3(move * 0.037f - 0.6f, move % 7 * 0.11f - 0.3f, 0);
            wall.Carve(window, Operation.Subtract);
        }

        Assert.Equal(triangles, wall.Shape().Triangles.Length);
        Assert.Equal(1.88, wall.Volume(), 3);
        // Each move brings a new material, yet those of closed holes must not pile up as
        // submeshes. Materials has to keep the same count, as it is matched to them.
        Assert.InRange(wall.Shape().SubMeshCount, 2, 3);
        Assert.Equal(wall.Shape().SubMeshCount, wall.Get<MeshRenderer>()!.Materials.Count);
    }

    [Fact]
    public void TheTextureOfAClosedWallIsTheOldOne()
    {
        var wall = Solids.Box(m_world, s_wallSize);
        var before = Corners(wall.Shape());
        var window = Solids.Box(new World(), new Vector3(1, 1, 0.2f), new Vector3(0.3f, 0.1f, 0));

        wall.Carve(window, Operation.Subtract);
        wall.Carve(window, Operation.Union);

        // Six sides with four corners each; the two corners that the triangles of a side share
        // fall together in the set.
        Assert.Equal(24, before.Count);
        Assert.Equal(before, Corners(wall.Shape()));

        // A set, since the order of triangles may change. Places are compared exactly, while
        // normals and texture places are rounded first.
        static HashSet<(Vector3, Vector3, Vector2)> Corners(Mesh mesh) => [.. mesh.Triangles.Select(corner =>
            (mesh.Vertices[corner], Vector3.Round(mesh.Normals[corner]), Vector2.Round(mesh.TexturePlaces[corner] * 1000) / 1000))];
    }

    [Fact]
    public void ABrushLaidInTheSceneCutsOnceAndVanishes()
    {
        var (wall, window) = (Solids.Box(m_world, s_wallSize), Solids.Box(m_world, Vector3.One));
        var cut = new SceneObject("cut", m_world).Add<BoolOp>();
        (cut.a, cut.b) = (wall, window);

        m_world.Step(0.02f);
        // The second step shows that the cut is not tried again with a brush that is gone.
        m_world.Step(0.02f);

        Assert.Equal(1.88, wall.Volume(), 5);
        Assert.True(window.IsDestroyed);
    }

    [Fact]
    public void TheWallIsCutWhereTheWindowIsSeen()
    {
        // Both hang under turned and scaled parents; the window also is a scaled unit box.
        var house = new SceneObject("house", m_world) { LocalScale = new Vector3(2), LocalEulerAngles = new Vector3(0, 30, 0) };
        var wall = Solids.Box(m_world, s_wallSize);
        wall.SetParent(house, keepWorld: false);
        wall.LocalPosition = new Vector3(3, 1.3f, 5);
        var frame = new SceneObject("frame", house) { LocalPosition = new Vector3(3, 1.3f, 5) };
        var window = Solids.Box(m_world, Vector3.One);
        window.SetParent(frame, keepWorld: false);
        window.LocalScale = new Vector3(0.4f, 1, 1);
        window.LocalEulerAngles = new Vector3(0, 90, 0);

        wall.Carve(window, Operation.Subtract);

        // The quarter turn lays the window's 0.4 along the wall's thickness, so the hole is 1 x 1
        // x 0.2 = 0.2. The house doubles all three axes, hence the factor of 8.
        Assert.Equal((2.08 - 0.2) * 8, wall.Volume(), 3);
        AssertNormalsPointOutwards(wall.Shape());
    }

    [Theory]
    [InlineData(Operation.Subtract, 2.08)]
    [InlineData(Operation.Union, 3.08)]
    [InlineData(Operation.Intersection, 0)]
    public void ABrushBesideTheWallLeavesItsShape(Operation operation, double volume)
    {
        var wall = Solids.Box(m_world, s_wallSize);

        wall.Carve(Solids.Box(m_world, Vector3.One, new Vector3(9, 0, 0)), operation);

        Assert.Equal(volume, wall.Volume(), 5);
        // Wall and brush each keep a submesh, even where nothing of them is left.
        Assert.Equal(2, wall.Shape().SubMeshCount);
    }

    [Theory]
    [InlineData(Operation.Subtract, 0)]
    [InlineData(Operation.Union, 1)]
    [InlineData(Operation.Intersection, 0)]
    public void AnEmptySolidIsNothing(Operation operation, double volume)
    {
        var (nothing, box) = (Solids.Box(m_world, Vector3.One), Solids.Box(m_world, Vector3.One));
        nothing.Get<MeshRenderer>()!.Mesh = new Mesh();

        nothing.Carve(box, operation);
        Assert.Equal(volume, nothing.Volume(), 5);

        // Emptied again, as the union above has filled it with the box.
        nothing.Get<MeshRenderer>()!.Mesh = new Mesh();
        box.Carve(nothing, operation);
        Assert.Equal(operation == Operation.Intersection ? 0 : 1, box.Volume(), 5);
    }

    [Fact]
    public void AReplacedMeshIsHeldByNobody()
    {
        var wall = Solids.Box(m_world, s_wallSize);
        var old = CutAndForget();

        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        Assert.False(old.TryGetTarget(out _));
        Assert.Equal(2, wall.Shape().SubMeshCount);

        // Kept out of line so that no local or register of the test itself still holds the old
        // mesh when it is collected.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        WeakReference<Mesh> CutAndForget()
        {
            var mesh = new WeakReference<Mesh>(wall.Shape());
            wall.Carve(Solids.Box(new World(), Vector3.One), Operation.Subtract);
            return mesh;
        }
    }

    private static void AssertNormalsPointOutwards(Mesh mesh) => Assert.All(mesh.Triangles.Chunk(3), corners =>
    {
        var (a, b, c) = (mesh.Vertices[corners[0]], mesh.Vertices[corners[1]], mesh.Vertices[corners[2]]);
        // The order of a triangle's corners gives the outward direction, and the stored normal has
        // to agree with it.
        Assert.Equal(1f, Vector3.Dot(Vector3.Normalize(Vector3.Cross(b - a, c - a)), mesh.Normals[corners[0]]), 1e-4f);
    });

    // Of a closed surface every ray leaves as often as it enters.
    private static void AssertWatertight(SceneObject solid, Random random)
    {
        var mesh = solid.Shape();
        for (var i = 0; i < 20; i++)
        {
            var target = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * s_wallSize;
            // Starts 15 in front of or behind the wall in turn, while the target lies within the
            // wall's bounds.
            var origin = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, i % 2 == 0 ? 3 : -3) * 5;
            var ray = new Ray(origin, target - origin);
            var (entered, left) = (0, 0);
            foreach (var t in mesh.Triangles.Chunk(3))
            {
                var (a, b, c) = (mesh.Vertices[t[0]], mesh.Vertices[t[1]], mesh.Vertices[t[2]]);
                entered += ray.Cross(a, b, c) is null ? 0 : 1;
                // Cross hits a triangle from one side only; with two corners swapped it finds
                // those met from behind, where the ray leaves.
                left += ray.Cross(a, c, b) is null ? 0 : 1;
            }
            Assert.Equal(entered, left);
        }
    }
}
