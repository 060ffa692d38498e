/*
 * Checks the meshes that MeshBuilder makes from boxes, tubes, lumps and polygons. Signed volume
 * shows whether bodies are closed and face outwards, normals are compared with the winding of the
 * triangles, and materials with the sub-meshes. In chooses the material for the shapes that
 * follow, so it comes before them.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Tests.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.Engine;

public class MeshBuilderTests
{
    private static readonly Material s_stone = new();

    /// The volume is negative where faces look inwards and too small where some are missing.
    [Fact]
    public void BodiesAreClosedAndLookOutwards()
    {
        var box = new MeshBuilder().In(s_stone);
        box.Box(new Vector3(1, 1, 1), new Vector3(3, 4, 5));
        // The sides are 2, 3 and 4, hence 24.
        Assert.Equal(24, Volume(box), 0.01);

        // Along a wall whose "right" runs towards −z.
        var onWall = new MeshBuilder().In(s_stone);
        // The axes keep the handedness of the world, as −z × y = x, so the volume of 1 × 2 × 0.5
        // stays positive.
        onWall.Box(new Frame(new(5, 0, 0), -Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX), Vector3.Zero, new Vector3(1, 2, 0.5f));
        Assert.Equal(1, Volume(onWall), 0.01);

        var ball = new MeshBuilder().In(s_stone);
        ball.Lump(new Vector3(7, 0, 0), Vector3.One, steps: 3, roughness: 0, seed: 1);
        // A unit sphere holds about 4.19; flat faces between points on it cut off a little.
        Assert.Equal(4.15, Volume(ball), 0.1);
    }

    [Fact]
    public void NormalsFollowTheFaces()
    {
        var builder = new MeshBuilder().In(s_stone);
        builder.Box(new Vector3(-1), new Vector3(1));
        builder.Tube(8, 1, (Vector3.Zero, 0.5f), (new Vector3(0, 3, 0), 0.4f));
        builder.Lump(new Vector3(9, 0, 0), new Vector3(1, 2, 1), 2, 0.2f, 3);
        var mesh = builder.ToMesh();
        var triangles = mesh.Triangles;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[triangles[i]], mesh.Vertices[triangles[i + 1]], mesh.Vertices[triangles[i + 2]]);
            // The cross product follows the order of the corners, so a positive dot product means
            // that winding and stored normal point to the same side.
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[triangles[i]]) > 0, $"triangle {i / 3}");
        }
    }

    [Fact]
    public void EachMaterialGetsItsSubMesh()
    {
        var wood = new Material();
        var builder = new MeshBuilder().In(s_stone);
        builder.Box(Vector3.Zero, Vector3.One);
        builder.In(wood).Polygon(Vector3.Zero, Vector3.UnitY, Vector3.UnitX);
        // Returning to stone must extend its first sub-mesh, not open a third: two boxes of 36
        // indices make 72.
        builder.In(s_stone).Box(Vector3.Zero, Vector3.One);

        var renderer = builder.ShowOn(new SceneObject("Thing", new World()));

        Assert.Equal([s_stone, wood], renderer.Materials);
        Assert.Equal([72, 3], [renderer.Mesh!.GetTriangles(0).Length, renderer.Mesh.GetTriangles(1).Length]);
    }

    private static double Volume(MeshBuilder builder) => builder.ShowOn(new SceneObject("Thing", new World())).Object.Volume();
}
