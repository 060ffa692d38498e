/*
 * Checks the decimal vector that plan lengths are kept in: exact sums, equality, directions,
 * projection to the plan, interpolation and measures. Expected values are mostly compared without
 * tolerance, since decimals hold typed lengths exactly. Where a square root or an angle comes in,
 * the tests either allow a few digits or demand that the result is cleaned up.
 */
using System.Numerics;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class Vector3dTests
{
    [Fact]
    public void TypedLengthsStayExact()
    {
        var corner = new Vector3d(4.365m, 0, 0.1m);

        Assert.Equal(new Vector3d(13.095m, 0, 0.3m), corner + corner + corner);
        // Converting a float to decimal keeps about seven digits, so 0.1f becomes exactly 0.1 and
        // a third becomes 0.3333333.
        Assert.Equal(new Vector3d(0.1f, 1f / 3f, 2f), new Vector3d(0.1m, 0.3333333m, 2m));
    }

    [Fact]
    public void TrailingZerosMakeNoDifference()
    {
        // A decimal remembers its trailing zeros, though 1.0 equals 1. The hash has to agree as
        // well, or equal points would be missed in sets and dictionaries.
        var typed = new Vector3d(1.0m, 2.00m, 3m);

        Assert.Equal(new Vector3d(1, 2, 3), typed);
        Assert.Equal(new Vector3d(1, 2, 3).GetHashCode(), typed.GetHashCode());
    }

    /// <summary>
    /// The limit itself no longer counts: exactly 0.1 apart is already another place.
    /// </summary>
    [Theory]
    [InlineData("0.1", false)]
    [InlineData("0.0999", true)]
    public void PointsCloserThanTenCentimetresAreTheSamePlace(string distance, bool same) =>
        Assert.Equal(same, Vector3d.zero.EqualsOffset(new Vector3d(decimal.Parse(distance, Invariant), 0m)));

    // Walls are told apart by their direction: it must come out as one of the constants, whatever the length.
    [Theory]
    [InlineData("3.2")]
    [InlineData("0.00001")]
    [InlineData("123.456789")]
    public void AnAxisParallelWayHasAnExactDirection(string length)
    {
        // Dividing by a computed length can leave an error in the last digit, which exact
        // comparison with a constant would not forgive. 0.00001 is the shortest way tested that
        // still has a direction.
        var metres = decimal.Parse(length, Invariant);

        Assert.Equal(Vector3d.forward, (Vector3d.forward * metres).normalized);
        Assert.Equal(Vector3d.left, (Vector3d.left * metres).normalized);
    }

    [Fact]
    public void NothingHasNoDirection()
    {
        // Below 0.00001 the result is zero. Projecting on a vector without length gives zero too,
        // instead of dividing by zero.
        Assert.Equal(Vector3d.zero, new Vector3d(0, 0, 0.000009m).normalized);
        Assert.Equal(Vector3d.zero, Vector3d.Project(Vector3d.right, Vector3d.zero));
    }

    [Fact]
    public void ThePlanLiesInXAndZ()
    {
        var point = new Vector3d(1, 2, 3);

        Assert.Equal(new Vector2(1, 3), point.ToVector2());
        Assert.Equal(new Vector3d(1, 0, 3), Vector3d.FromVector2(new Vector2(1, 3)));
        Assert.Equal(new Vector3(1, 2, 3), point.ToVector3());
        // On the plan, forward is (0, 1) and right is (1, 0), so the cross product is 0 * 0 - 1 *
        // 1 = -1.
        Assert.Equal(-1m, Vector3d.forward.Cross(Vector3d.right, zIsY: true));
    }

    [Fact]
    public void InterpolationStopsAtBothEndsUnlessToldOtherwise()
    {
        var (a, b) = (new Vector3d(1, 0, 0), new Vector3d(3, 4, 0));

        Assert.Equal(b, Vector3d.Lerp(a, b, 2));
        Assert.Equal(a, Vector3d.Lerp(a, b, -1));
        // Going twice the way from a gives a + 2 * (b - a) = 2 * b - a. MoveTowards stops at b,
        // because its step of 100 is longer than the way of about 4.5.
        Assert.Equal(2 * b - a, Vector3d.LerpUnclamped(a, b, 2));
        Assert.Equal(b, Vector3d.MoveTowards(a, b, 100));
    }

    [Fact]
    public void ADampedApproachArrivesWithoutOvershooting()
    {
        // SmoothDamp carries the speed from call to call through the ref argument, so it has to
        // live outside the loop. 200 frames of 0.02 make 4 seconds, far more than the smoothing
        // time of 0.3.
        var (place, speed) = (Vector3d.zero, Vector3d.zero);
        for (var frame = 0; frame < 200; frame++)
        {
            var next = Vector3d.SmoothDamp(place, Vector3d.right, ref speed, 0.3m, 100m, 0.02m);
            // The lower limit is the previous place, so stepping back fails as well as passing the
            // target.
            Assert.InRange(next.x, place.x, 1m);
            place = next;
        }

        Assert.Equal(1.0, (double)place.x, 6);
    }

    [Fact]
    public void MeasuresAgreeWithKnownTriangles()
    {
        Assert.Equal(5m, Vector3d.Distance(new Vector3d(1, 1, 1), new Vector3d(4, 1, 5)));
        Assert.Equal(90.0, (double)Vector3d.Angle(Vector3d.up, Vector3d.left), 4);
        // Decimals have no NaN, so a negative root has to throw.
        Assert.Throws<OverflowException>(() => Mathd.Sqrt(-1m));
    }

    /// <summary>
    /// With a decimal comma in the current culture, the point in "0.1" would be read as a group
    /// separator.
    /// </summary>
    private static IFormatProvider Invariant => System.Globalization.CultureInfo.InvariantCulture;
}
