/*
 * Casts rays at boxes and meshes and checks which object is hit, where, and with what normal. Most
 * tests go through Picking.Nearest on the world of their own instance, which xUnit makes anew for
 * each case. The seam test asks each collider directly, so the sheets that pile up in its world
 * cannot hide one another.
 */
using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class PickingTests
{
    private readonly World m_world = new();

    [Fact]
    public void TheNearestHitCountsAndLayersCanBeLeftOut()
    {
        var near = Box("Near", new(0, 0, 10), layer: 3);
        var far = Box("Far", new(0, 0, 20), layer: 0);
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);

        var hit = Picking.Nearest(m_world, ray);
        Assert.Same(near, hit?.Object);
        // The box is 2 wide around z = 10, so its near side lies at 9; a limit of 8 below ends
        // before it.
        Assert.Equal(9, hit!.Distance, 0.001f);
        Near.Equal(-Vector3.UnitZ, hit.Normal);

        Assert.Same(far, Picking.Nearest(m_world, ray, layerMask: ~Picking.Mask(3))?.Object);
        Assert.Null(Picking.Nearest(m_world, ray, maxDistance: 8));
        near.IsActive = false;
        Assert.Same(far, Picking.Nearest(m_world, ray)?.Object);
    }

    [Fact]
    public void AMeshIsHitThroughTurnAndScaleOnItsOutsideOnly()
    {
        var parent = new SceneObject("Parent", m_world) { LocalPosition = new(0, 0, 10), LocalScale = new(2, 4, 2), LocalEulerAngles = new(0, 180, 0) };
        var collider = new SceneObject("Plate", parent).Add<MeshCollider>();
        collider.Mesh = new Mesh
        {
            // Seen from ahead of it; the parent turns that side to the origin.
            Vertices = [new(-1, 0, 0), new(1, 0, 0), new(0, 1, 0)],
            Triangles = [0, 1, 2],
        };

        // The parent stretches the tip from height 1 to 4, so a ray at 3.9 still hits and one at
        // 4.1 passes above.
        var hit = Picking.Nearest(m_world, new Ray(new(0, 3.9f, 0), Vector3.UnitZ));
        Assert.NotNull(hit);
        Near.Equal(new(0, 3.9f, 10), hit.Point);
        Near.Equal(-Vector3.UnitZ, hit.Normal);
        Assert.Null(Picking.Nearest(m_world, new Ray(new(0, 4.1f, 0), Vector3.UnitZ)));
        Assert.Null(Picking.Nearest(m_world, new Ray(new(0, 1, 20), -Vector3.UnitZ)));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(1, 0, 0)]
    [InlineData(0, 0, -1)]
    public void ABoxIsHitOnTheSideTowardsTheRay(float x, float y, float z)
    {
        var side = new Vector3(x, y, z);
        var plate = new SceneObject("Plate", m_world).Add<BoxCollider>();
        // Without any height, as a tile of the floor.
        plate.Size = new(4, 0, 2);

        // Slanted, and far from the middle.
        var hit = Picking.Nearest(m_world, new Ray(new Vector3(1.7f, 0, 0.8f) + 9 * side, -side + new Vector3(0.01f, 0, 0.01f)));

        // Without height, top and bottom lie in one plane, so only the ray's direction can tell
        // which of the two normals is due.
        Near.Equal(side, hit!.Normal);
    }

    [Fact]
    public void NoRaySlipsThroughTheSeamOfTwoTriangles()
    {
        var random = new Random(2);
        for (var i = 0; i < 1000; i++)
        {
            var size = new Vector3(1 + 5 * random.NextSingle(), 1 + 2 * random.NextSingle(), 0);
            var sheet = new Mesh { Vertices = [-size, size with { X = -size.X }, size, size with { Y = -size.Y }], Triangles = [0, 1, 2, 2, 3, 0] };
            var collider = new SceneObject("Sheet", m_world) { LocalEulerAngles = new(0, 360 * random.NextSingle(), 0) }.Add<MeshCollider>();
            collider.Mesh = sheet;
            var ahead = Vector3.TransformNormal(Vector3.UnitZ, collider.Object.LocalToWorld);
            // A share of size between -0.5 and 0.5 lies on the line from corner 0 to corner 2, the
            // edge both triangles have in common, where rounding could make each of them miss.
            var place = Vector3.Transform((random.NextSingle() - 0.5f) * size, collider.Object.LocalToWorld);

            // It is hit from one side only.
            Assert.NotNull(collider.Cast(new Ray(place - 5 * ahead, ahead)) ?? collider.Cast(new Ray(place + 5 * ahead, -ahead)));
        }
    }

    private SceneObject Box(string name, Vector3 place, int layer)
    {
        var box = new SceneObject(name, m_world) { LocalPosition = place, Layer = layer };
        box.Add<BoxCollider>().Size = new(2);
        return box;
    }
}
