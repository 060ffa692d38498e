/*
 * Checks the line arithmetic that walls are built on: direction, points on a line, turns,
 * subtraction, crossings and joining. Plan builds lines on the floor plan with y = 0, and Meet
 * passes two of them to the crossing test. Several operations change the line they are called on,
 * so the tests read the result from the same object.
 */
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class LineTests
{
    /// <summary>
    /// Only the change in x counts, from 0.001 on. A slanted line therefore counts as horizontal,
    /// and a line without length does not.
    /// </summary>
    [Theory]
    [InlineData(0.0009, 5, false)]
    [InlineData(0.001, 5, true)]
    [InlineData(3, 4, true)]
    [InlineData(0, 0, false)]
    public void ALineIsHorizontalAsSoonAsXChanges(double x, double z, bool horizontal) =>
        Assert.Equal(horizontal, Plan(0, 0, x, z).IsHorizontal);

    /// <summary>
    /// Both ends belong to the line. There is no tolerance, so even 0.000001 off in z fails, and a
    /// different height fails too.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, true)]
    [InlineData(3, 0, 2, true)]
    [InlineData(3.00001, 0, 2, false)]
    [InlineData(1.5, 0, 2.000001, false)]
    [InlineData(1.5, 0.5, 2, false)]
    public void APointOnAWallMatchesItExactly(double x, double y, double z, bool on) =>
        Assert.Equal(on, MathHelper.PointOnEdge(new Vector3d((decimal)x, (decimal)y, (decimal)z), Plan(0, 2, 3, 2)));

    /// <summary>
    /// A right turn gives 90 and a left turn 270. Going straight on and slanted turns both give 0,
    /// and in those cases the corner is not checked.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 1, 1, 90)] // forward, then right
    [InlineData(0, 0, 0, 1, -1, 1, 270)]
    [InlineData(0, 0, -1, 0, -1, 1, 90)]
    [InlineData(0, 0, 1, 0, 1, 1, 270)]
    [InlineData(0, 0, 0, 1, 0, 2, 0)]
    [InlineData(0, 0, 0, 1, 1, 2, 0)] // slanted
    public void TurnsAreSeenFromAbove(double x1, double z1, double x2, double z2, double x3, double z3, int angle)
    {
        Assert.Equal(angle, MathHelper.Schnittwinkel(Plan(x1, z1, x2, z2), Plan(x2, z2, x3, z3), out var corner));
        if (angle != 0)
            Assert.Equal(Plan(x1, z1, x2, z2).Ende, corner);
    }

    /// <summary>
    /// A cut from the middle, 4 to 6, leaves just the part before it, 0 to 4. An equal line and one
    /// that merely touches at 0 leave the line as it was.
    /// </summary>
    [Theory]
    [InlineData(4, 6, 0, 4)]
    [InlineData(-2, 4, 4, 10)]
    [InlineData(0, 10, 0, 10)]
    [InlineData(0, -3, 0, 10)]
    public void SubtractingCutsOffWhatTheOtherLineCovers(double otherStart, double otherEnd, double start, double end)
    {
        var line = Plan(0, 0, 10, 0);

        // The operator shortens its left operand and returns that same object, so a caller who
        // still needs the old line has to copy it first.
        Assert.Same(line, line - Plan(otherStart, 0, otherEnd, 0));
        Assert.True(line.identisch(Plan(start, 0, end, 0)));
    }

    [Fact]
    public void SegmentsMeetInOnePointOrNot()
    {
        Assert.True(Meet(Plan(0, 0, 2, 2), Plan(0, 2, 2, 0), false, out var crossing));
        Assert.Equal(new Vector3d(1, 0, 1), crossing);
        // A shared end point counts as a crossing even without overlapCounts. That flag matters
        // for lines on top of one another; parallel or separate ones never meet.
        Assert.True(Meet(Plan(0, 0, 2, 0), Plan(2, 0, 2, 5), false, out _));
        Assert.False(Meet(Plan(0, 0, 2, 0), Plan(0, 1, 2, 1), true, out _));
        Assert.False(Meet(Plan(0, 0, 2, 0), Plan(1, 0, 3, 0), false, out _));
        Assert.True(Meet(Plan(0, 0, 2, 0), Plan(1, 0, 3, 0), true, out _));
        Assert.False(Meet(Plan(0, 0, 2, 0), Plan(3, 0, 4, 0), true, out _));
    }

    [Fact]
    public void WallLinesAreShortenedInwards()
    {
        // The vertical line runs downwards from z = 4 to 0, so shortening its end raises it to
        // 0.1, and the centre becomes (4 + 0.1) / 2 = 2.05.
        var (horizontal, vertical) = (Plan(0, 0, 4, 0), Plan(0, 4, 0, 0));
        horizontal.ShortenLine(0.1m, beginLine: true);
        vertical.ShortenLine(0.1m, beginLine: false);

        Assert.True(horizontal.identisch(Plan(0.1, 0, 4, 0)));
        Assert.True(vertical.identisch(Plan(0, 4, 0, 0.1)));
        Assert.Equal(new Vector3d(0, 0, 2.05m), vertical.Center);
    }

    /// <summary>
    /// An end at 0.1 is too near the corner at 0 and leaves rest untouched. An end at 3 is
    /// accepted, and rest then spans both walls, from 5 to -3.
    /// </summary>
    [Fact]
    public void AWallEndsInTheMiddleOfAnotherOnlyAwayFromItsCorners()
    {
        Line? rest = null;

        Assert.False(Plan(0, 0, 5, 0).isPartiallyPartOfRealWall(Plan(-3, 0, 0.1, 0), ref rest));
        Assert.Null(rest);
        Assert.True(Plan(0, 0, 5, 0).isPartiallyPartOfRealWall(Plan(-3, 0, 3, 0), ref rest));
        Assert.True(rest!.identisch(Plan(5, 0, -3, 0)));
    }

    private static bool Meet(Line a, Line b, bool overlapCounts, out Vector3d crossing) =>
        MathHelper.LineSegementsIntersect(a.Start, a.Ende, b.Start, b.Ende, out crossing, overlapCounts);

    /// <summary>
    /// Attribute arguments cannot be decimals, so the numbers arrive as doubles. The cast rounds to
    /// about 15 digits, which turns 0.1 into exactly 0.1m.
    /// </summary>
    private static Line Plan(double x1, double z1, double x2, double z2) =>
        new(new Vector3d((decimal)x1, 0, (decimal)z1), new Vector3d((decimal)x2, 0, (decimal)z2));
}
