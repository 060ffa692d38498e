/*
 * Checks the comparisons used to match plans: points and boxes against a box, footprints against
 * each other, and wall sides. What matters here are the limits, such as a point exactly on a face,
 * a millimetre of difference or a shared edge.
 */
using Pelvora.Core;
using Pelvora.GeometryKernel;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.GeometryKernel;

public class PlanComparisonTests
{
    /// <summary>
    /// Reaches from -1 to 1 on each axis.
    /// </summary>
    private static readonly DecimalBox s_box = new(Vector3d.zero, new Vector3d(2));

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(1, true, false)] // on a face
    [InlineData(1.001, false, false)]
    public void TheSurfaceBelongsToOnlyOneOfTheTests(double x, bool contains, bool includes)
    {
        var point = new Vector3d((decimal)x, 0, 0);

        Assert.Equal((contains, includes), (s_box.CubeContainsPoint(point), s_box.CubeIncludesPoint(point)));
        // A box without size has to behave like the point at its centre.
        Assert.Equal(contains, s_box.CubeContainsCube(new DecimalBox(point, Vector3d.zero)));
    }

    [Fact]
    public void BoxesAMillimetreApartDiffer()
    {
        Assert.False(s_box.CompareBoundsSize(new DecimalBox(Vector3d.zero, new Vector3d(2.001m, 2, 2))));
        // The sizes differ, 2 against 1, yet just the centres are compared, and 0.0009 is still
        // the same place.
        Assert.True(s_box.CompareBoundsCenter(new DecimalBox(new Vector3d(0.0009m, 0, 0), Vector3d.one)));
    }

    /// <summary>
    /// y is the upper edge, so the squares cover z from 0 to 2 and from 1 to 3. They share the
    /// square from 1 to 2, whose upper edge is 2. Without an overlap the area is empty.
    /// </summary>
    [Theory]
    [InlineData(1, 3, true, 1, 2, 1)]
    [InlineData(2, 2, false, 0, 0, 0)] // a common edge
    public void FootprintsOverlapInARectangle(int x, int upperEdge, bool overlap, int left, int top, int size)
    {
        Assert.Equal(overlap, new CustomRect.CRect(0, 2, 2, 2).Intersects(new CustomRect.CRect(x, upperEdge, 2, 2), out var area));
        Assert.Equal(new CustomRect.CRect(left, top, size, size), area);
    }

    [Fact]
    public void WallsWithoutASideAreNeitherAlikeNorOpposite()
    {
        Assert.True(WandAusrichtung.oben.EntgegengesetzteAusrichtung(WandAusrichtung.unten));
        Assert.False(WandAusrichtung.links.EntgegengesetzteAusrichtung(WandAusrichtung.oben));
        Assert.False(WandAusrichtung.none.GleicheAusrichtung(WandAusrichtung.none));
    }
}
