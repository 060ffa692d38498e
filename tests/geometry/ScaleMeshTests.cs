/*
 * Checks that ScaleMesh writes the typed size into the mesh itself and finds the boxes that touch
 * it. NewBox sizes a unit cube first and then places it.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class ScaleMeshTests
{
    private readonly World m_world = new();

    [Fact]
    public void TheMeshFollowsTheTypedSize()
    {
        var box = NewBox(4, 2.6m, 0.2m);
        Assert.Equal(Bounds.Around(Vector3.Zero, new Vector3(4, 2.6f, 0.2f)), box.Object.Shape().Bounds);

        // A size of 0 must not ruin the mesh for the next value, and the sign of -3 is dropped:
        // width 3, so the right edge is at 1.5.
        box.ScaleX(0);
        box.ScaleX(-3);

        Assert.Equal(3m, box.XScale);
        Assert.Equal(1.5f, box.Object.Shape().Bounds.Max.X, 1e-6f);
        box.RecalculateMeshBounds();
        Assert.Equal(Vector3d.zero, box.Center);
    }

    [Fact]
    public void OnlyWhatTouchesTheBoxIsFound()
    {
        var box = NewBox(1, 1, 1);
        var beside = NewBox(1, 1, 1, Vector3d.right);
        // Ends at x = -0.501, a millimetre short of the box, and must not be found. The box does
        // not report itself either.
        NewBox(1, 1, 1, new Vector3d(-1.001m, 0, 0));

        Assert.Equal([beside], box.FindCollidingMeshs());
    }

    private ScaleMesh NewBox(decimal x, decimal y, decimal z, Vector3d center = default)
    {
        var box = CustomMesh.ErstelleCube(null, "Wand", m_world).Add<ScaleMesh>();
        box.ScaleXYZ(x, y, z);
        box.SetCenter(center);
        return box;
    }
}
