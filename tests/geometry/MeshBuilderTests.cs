/*
 * Checks the mesh builders and the tools that merge meshes or move their origin. Volumes, areas
 * and bounds are measured in world space through Solids and the renderer, so a result counts by
 * where it is seen and not by how its vertices are stored. m_world is new for each test.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class MeshBuilderTests
{
    private readonly World m_world = new();

    [Fact]
    public void TheUnitBoxIsClosedAndLooksOutwards()
    {
        // Each face lies 0.5 from the middle, so the dot product of corner and normal is 0.5 just
        // when the normal points outwards.
        var cube = CustomMesh.ErstelleCube(null, "Wand", m_world);
        var mesh = cube.Shape();

        Assert.Equal(1.0, cube.Volume(), 6);
        Assert.Equal(6.0, cube.Area(0), 6);
        Assert.All(mesh.Triangles, corner => Assert.Equal(0.5f, Vector3.Dot(mesh.Normals[corner], mesh.Vertices[corner])));
    }

    [Fact]
    public void ATileIsHitFromAbove()
    {
        // The tile covers x from 2.5 to 3.5, so the ray at 3.4 hits after 2 units and the one at
        // 3.6 passes by.
        CustomMesh.ErstellePlane(null, "Flaeche", m_world).Position = new Vector3(3, 0, 0);

        Assert.Equal(2f, Picking.Nearest(m_world, new Ray(new Vector3(3.4f, 2, 0), -Vector3.UnitY))!.Distance);
        Assert.Null(Picking.Nearest(m_world, new Ray(new Vector3(3.6f, 2, 0), -Vector3.UnitY)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PartsAreMergedWhereTheyAreSeen(bool destroy)
    {
        var material = new Material();
        // Without keepWorld the left cube takes on the parent's place and scale: it spans x from 0
        // to 2 with volume 8. With the unit cube at x = 5 the sum is 9 and the right bound 5.5.
        var house = new SceneObject("house", m_world) { LocalScale = new Vector3(2), Position = Vector3.UnitX };
        var left = CustomMesh.ErstelleCube(material, "left", m_world);
        left.SetParent(house, keepWorld: false);
        var right = CustomMesh.ErstelleCube(null, "right", m_world);
        right.Position = new Vector3(5, 0, 0);

        var merged = MeshCombine.Instance.CombineMeshes([left, right], "both", destroy);

        Assert.Equal(9.0, merged.Volume(), 5);
        Assert.Equal(new Bounds(new Vector3(0, -1, -1), new Vector3(5.5f, 1, 1)), merged.Shape().Bounds);
        Assert.Same(material, merged.Get<MeshRenderer>()!.Material);
        // Parts that are not destroyed must at least be inactive, or they would be seen twice.
        // With destroy set, the second value is false in any case.
        Assert.Equal((destroy, false), (right.IsDestroyed, right.IsActive && !destroy));
    }

    [Fact]
    public void EachMaterialBecomesOneMesh()
    {
        // Two cubes share plaster, hence volumes 2 and 1 in the order in which the materials first
        // appear. SetParent keeps the cubes at the origin although the house is at y = 7, and the
        // merged mesh has to stay there too.
        var (plaster, wood) = (new Material(), new Material());
        var house = new SceneObject("house", m_world) { Position = new Vector3(0, 7, 0) };
        foreach (var material in new[] { plaster, wood, plaster })
            CustomMesh.ErstelleCube(material, "part", m_world).SetParent(house);

        var meshes = MeshCombine.Instance.CombineMeshesAndMaterials(house);

        Assert.Equal([2.0, 1.0], meshes.Select(mesh => Math.Round(mesh.Volume(), 4)));
        Assert.Equal(0f, meshes[0].Get<MeshRenderer>()!.Bounds.Center.Y, 1e-5f);
    }

    [Fact]
    public void MovingTheOriginMovesNothingThatIsSeen()
    {
        var cube = CustomMesh.ErstelleCube(null, "Wand", m_world);
        cube.LocalScale = new Vector3(4, 2, 6);
        cube.LocalEulerAngles = new Vector3(0, 90, 0);
        cube.Position = new Vector3(1, 2, 3);

        // The pivot is given in half extents, so 1 means a face. After the turn by 90 degrees,
        // local x 1 shifts the origin by -2 in z and local z -1 shifts it by -3 in x: (1, 2, 3)
        // becomes (-2, 2, 1).
        new SetPivotPoint(cube).SetPivotXYZ(new Vector3(1, 0, -1));

        Assert.Equal(new Vector3(-2, 2, 1), Vector3.Round(cube.Position));
        // The turned box is 6 wide in x, 2 high and 4 deep, so its lower corner is (-2, 1, 1)
        // before and after. Rounding hides the float error of the rotation.
        Assert.Equal(new Vector3(-2, 1, 1), Vector3.Round(cube.Get<MeshRenderer>()!.Bounds.Min));

        new SetPivotPoint(cube).SetPivotCenter();
        Assert.Equal(new Vector3(1, 2, 3), Vector3.Round(cube.Position));
    }
}
