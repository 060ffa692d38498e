/*
 * Checks the corners, faces and plan rectangles that DecimalBox derives from a centre and a size.
 * Most cases share one wall box, s_wall, and compare exact decimals. Which long face counts as
 * outer depends on the side passed in, not on the box.
 */
using Pelvora.GeometryKernel;
using Xunit;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.GeometryKernel;

public class DecimalBoxTests
{
    /// <summary>
    /// Spans x from -1 to 3, y from 0 to 2.6 and z from 1.9 to 2.1.
    /// </summary>
    private static readonly DecimalBox s_wall = new(new Vector3d(1, 1.3m, 2), new Vector3d(4, 2.6m, 0.2m));

    [Fact]
    public void PlacesFollowFromSizeAndCentre()
    {
        Assert.Equal(new Vector3d(-1, 0, 1.9m), s_wall.BottomLeftFront);
        // The connection points lie 0.05 inside their face: 2.1 - 0.05 = 2.05 at the back and -1 +
        // 0.05 = -0.95 at the left.
        Assert.Equal(new Vector3d(1, 1.3m, 2.05m), s_wall.CenterBackConnection);
        Assert.Equal(new Vector3d(-0.95m, 1.3m, 2), s_wall.CenterLeftConnection);
        Assert.Equal(new CustomRect.CRect(-1, 2.1m, 4, 0.2m), s_wall.GetRect());
        Assert.Equal(new CustomRect.CRect(-1, 1.9m, 4, 0.2m), s_wall.GetReverseRect());
        Assert.True(s_wall.isHorizontal);
    }

    /// <summary>
    /// The upper face still counts as inside, as y = 2.6 shows, unlike the faces at x = 3 and z =
    /// 2.1.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 1.9, true)]
    [InlineData(2.99, 2.6, 2.09, true)]
    [InlineData(3, 1, 2, false)]
    [InlineData(0, 1, 2.1, false)]
    public void TheRightAndBackFaceAreOutside(double x, double y, double z, bool inside) =>
        Assert.Equal(inside, s_wall.Contains(new Vector3d((decimal)x, (decimal)y, (decimal)z)));

    [Fact]
    public void BoxesThatTouchIntersect()
    {
        var box = new DecimalBox(Vector3d.zero, Vector3d.one);
        // This box ends at x = -0.501 and the other begins at -0.5, so an offset of 0.001 just
        // closes the gap.
        var apart = new DecimalBox(new Vector3d(-1.001m, 0, 0), Vector3d.one);

        Assert.True(box.Intersects(new DecimalBox(Vector3d.right, Vector3d.one)));
        Assert.False(box.Intersects(apart));
        Assert.True(box.Intersects(apart, 0.001m));
    }

    /// <summary>
    /// For unten the outer face is the one with the smaller z, for oben the one with the larger.
    /// The outer points come right end first in both cases.
    /// </summary>
    [Theory]
    [InlineData(Side.unten, 1.9, 2.1)]
    [InlineData(Side.oben, 2.1, 1.9)]
    public void TheOuterFaceLiesAwayFromTheRoom(Side side, double outerZ, double innerZ)
    {
        Assert.Equal(new Vector3d(-1, 0, (decimal)outerZ), s_wall.BottomFrontLeftOuterPoint(side));
        Assert.Equal(new Vector3d(3, 0, (decimal)innerZ), s_wall.BottomRightBackInnerPoint(side));
        Assert.Equal([new Vector3d(3, 0, (decimal)outerZ), new Vector3d(-1, 0, (decimal)outerZ)], s_wall.GetAussenPunkte(side));
    }
}
