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

        box.ScaleX(0);
        box.ScaleX(-3);

        Assert.Equal(3m, box.XScale);
        Assert.Equal(1.5f, box.Object.Shape().Bounds.Max.X, 1e-6f);
        box.RecalculateMeshBounds();
        Assert.Equal(Vector3d.zero, box.Center);
    }

    [Fact]
    public void PlacesFollowFromSizeAndCentre()
    {
        var box = NewBox(4, 2.6m, 0.2m, new Vector3d(1, 1.3m, 2));

        Assert.Equal(new Vector3d(-1, 0, 1.9m), box.BottomLeftFront);
        Assert.Equal(new Vector3d(1, 1.3m, 2.05m), box.CenterBackConnection);
        Assert.Equal(new Vector3d(-0.95m, 1.3m, 2), box.CenterLeftConnection);
        Assert.Equal(new CustomRect.CRect(-1, 2.1m, 4, 0.2m), box.GetRect());
        Assert.Equal(new CustomRect.CRect(-1, 1.9m, 4, 0.2m), box.GetReverseRect());
        Assert.True(box.isHorizontal);
    }

    [Theory]
    [InlineData(-1, 0, 1.9, true)]
    [InlineData(2.99, 2.6, 2.09, true)]
    [InlineData(3, 1, 2, false)]
    [InlineData(0, 1, 2.1, false)]
    public void TheRightAndBackFaceAreOutside(double x, double y, double z, bool inside) => Assert.Equal(
        inside,
        NewBox(4, 2.6m, 0.2m, new Vector3d(1, 1.3m, 2)).Contains(new Vector3d((decimal)x, (decimal)y, (decimal)z)));

    [Fact]
    public void BoxesThatTouchIntersect()
    {
        var box = NewBox(1, 1, 1);
        var beside = NewBox(1, 1, 1, Vector3d.right);
        var apart = NewBox(1, 1, 1, new Vector3d(-1.001m, 0, 0));

        Assert.True(box.Intersects(beside));
        Assert.False(box.Intersects(apart));
        Assert.True(box.Intersects(apart, 0.001m));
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
