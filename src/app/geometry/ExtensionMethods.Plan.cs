using Pelvora.Engine;
using Pelvora.GeometryKernel;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Core;

// How boxes, footprints and sides of the floor plan lie to one another.
public static partial class ExtensionMethods
{
    private const decimal SameBoxTolerance = 0.001m;

    /// <summary>The longer side of the footprint.</summary>
    public static float longestSideLength(this Bounds bounds) => Math.Max(bounds.Size.X, bounds.Size.Z);

    /// <summary>The shorter side of the footprint.</summary>
    public static float smallestSideLength(this Bounds bounds) => Math.Min(bounds.Size.X, bounds.Size.Z);

    public static bool CubeContainsCube(this DecimalBox cube, DecimalBox cubeOther) =>
        cube.CubeContainsPoint(cubeOther.Min) && cube.CubeContainsPoint(cubeOther.Max);

    /// <summary>Whether the point lies in the box or on its surface.</summary>
    public static bool CubeContainsPoint(this DecimalBox cube, Vector3d point) =>
        Vector3d.Max(cube.Min, point) == point && Vector3d.Min(cube.Max, point) == point;

    /// <summary>Whether the point lies in the box; its surface is outside.</summary>
    public static bool CubeIncludesPoint(this DecimalBox cube, Vector3d point) =>
        cube.leftX < point.x && point.x < cube.rightX
        && cube.bottomY < point.y && point.y < cube.topY
        && cube.frontZ < point.z && point.z < cube.backZ;

    public static bool CompareBoundsSize(this DecimalBox bounds, DecimalBox target) =>
        Vector3d.Distance(bounds.Size, target.Size) < SameBoxTolerance;

    public static bool CompareBoundsCenter(this DecimalBox bounds, DecimalBox target) =>
        Vector3d.Distance(bounds.Center, target.Center) < SameBoxTolerance;

    /// <summary>Whether two footprints overlap, and where; just touching is not enough. In all three y is the upper edge.</summary>
    public static bool Intersects(this CustomRect.CRect a, CustomRect.CRect b, out CustomRect.CRect area)
    {
        var (left, right) = (Mathd.Max(a.x, b.x), Mathd.Min(a.x + a.width, b.x + b.width));
        var (low, high) = (Mathd.Max(a.y - a.height, b.y - b.height), Mathd.Min(a.y, b.y));
        var isOverlapping = left < right && low < high;
        area = isOverlapping ? new CustomRect.CRect(left, high, right - left, high - low) : CustomRect.CRect.zero;
        return isOverlapping;
    }

    public static bool EntgegengesetzteAusrichtung(this WandAusrichtung ausrichtung, WandAusrichtung other) => (ausrichtung, other) is
        (WandAusrichtung.oben, WandAusrichtung.unten) or (WandAusrichtung.unten, WandAusrichtung.oben)
        or (WandAusrichtung.links, WandAusrichtung.rechts) or (WandAusrichtung.rechts, WandAusrichtung.links);

    /// <summary>Whether both walls stand on the same side; those without a side do not.</summary>
    public static bool GleicheAusrichtung(this WandAusrichtung ausrichtung, WandAusrichtung other) =>
        ausrichtung == other && ausrichtung is not WandAusrichtung.none;
}
