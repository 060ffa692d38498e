using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>Where the lines of a floor plan meet, and how one turns into the next.</summary>
public static class MathHelper
{
    /// <summary>How far beside a line a point may lie and still be on it.</summary>
    public const decimal EdgeTolerance = 0.00001m;

    private const decimal SamePlaneTolerance = 0.001m;
    private const decimal WallAllowance = 0.2m;

    public static bool PointOnEdge(Vector3d pointToProof, Line line) =>
        PointOnEdge(pointToProof, line.Start, line.Ende, EdgeTolerance);

    public static bool PointOnEdge(Vector3d pointToProof, Vector3d p1Line, Vector3d p2Line, decimal epsilon) =>
        Mathd.PointOnLine(pointToProof, p1Line, p2Line, epsilon);

    /// <summary>Whether the way over the point is no longer than the line itself: right for slanted lines too.</summary>
    public static bool IsPointOnEdge(Vector3d pointToProof, Vector3d p1Line, Vector3d p2Line, decimal epsilon) =>
        PointOnEdgeMinDist(pointToProof, p1Line, p2Line, 0m, epsilon);

    /// <summary>As <see cref="IsPointOnEdge"/>, for points at least minDist away from both ends.</summary>
    public static bool PointOnEdgeMinDist(
        Vector3d pointToProof, Vector3d p1Line, Vector3d p2Line, decimal minDist, decimal epsilon)
    {
        var toStart = Vector3d.Distance(pointToProof, p1Line);
        var toEnd = Vector3d.Distance(pointToProof, p2Line);
        return toStart >= minDist && toEnd >= minDist
            && Mathd.Abs(toStart + toEnd - Vector3d.Distance(p1Line, p2Line)) < epsilon;
    }

    /// <summary>The meeting point of two endless lines; false when they are parallel or pass each other.</summary>
    public static bool LineLineIntersection(
        out Vector3d intersection, Vector3d linePoint1, Vector3d lineVec1, Vector3d linePoint2, Vector3d lineVec2)
    {
        intersection = Vector3d.zero;
        var between = linePoint2 - linePoint1;
        var normal = Vector3d.Cross(lineVec1, lineVec2);
        var square = normal.sqrMagnitude;
        if (Mathd.Abs(Vector3d.Dot(between, normal)) >= SamePlaneTolerance || square <= SamePlaneTolerance)
            return false;

        intersection = linePoint1 + lineVec1 * (Vector3d.Dot(Vector3d.Cross(between, lineVec2), normal) / square);
        return true;
    }

    /// <summary>Where two segments cross or touch on the plan. Overlapping ones have no single point: it stays zero.</summary>
    public static bool LineSegementsIntersect(
        Vector3d p, Vector3d p2, Vector3d q, Vector3d q2, out Vector3d intersection, bool considerCollinearOverlapAsIntersect)
    {
        intersection = Vector3d.zero;
        var r = p2 - p;
        var s = q2 - q;
        var between = q - p;
        var rxs = r.Cross(s, zIsY: true);
        var offset = between.Cross(r, zIsY: true);
        if (IsZero(rxs))
        {
            return IsZero(offset) && considerCollinearOverlapAsIntersect
                && (IsWithin(between * r, r * r) || IsWithin(-between * s, s * s));
        }

        var t = between.Cross(s, zIsY: true) / rxs;
        if (!IsWithin(t, 1m) || !IsWithin(offset / rxs, 1m))
            return false;

        intersection = p + t * r;
        return true;
    }

    /// <summary>Whether two segments cross or touch, seen in x and y.</summary>
    public static bool LineIntersectsLine(Vector3d l1p1, Vector3d l1p2, Vector3d l2p1, Vector3d l2p2)
    {
        var way1 = l1p2 - l1p1;
        var way2 = l2p2 - l2p1;
        var between = l1p1 - l2p1;
        var d = way1.Cross(way2, zIsY: false);
        return d != 0
            && IsWithin(way2.Cross(between, zIsY: false) / d, 1m)
            && IsWithin(way1.Cross(between, zIsY: false) / d, 1m);
    }

    /// <summary>90 where the second line turns right, 270 where it turns left;
    /// 0 for anything but two axis-parallel lines at right angles.</summary>
    public static decimal Schnittwinkel(Line pLine1, Line pLine2, out Vector3d pIntersectionPoint)
    {
        var dir1 = pLine1.RichtungsVektor;
        var dir2 = pLine2.RichtungsVektor;
        if (!LineLineIntersection(out pIntersectionPoint, pLine1.Start, dir1, pLine2.Start, dir2)
            || !IsAlongAxis(dir1) || !IsAlongAxis(dir2))
        {
            return 0m;
        }

        // Clockwise from above is negative here: forward × right = −1.
        return dir1.Cross(dir2, zIsY: true) switch
        {
            -1m => 90m,
            1m => 270m,
            _ => 0m,
        };
    }

    /// <summary>The length of the box of a wall of this inner length: its two corners are part of it.</summary>
    public static decimal CalcScaleFromMeter(decimal meter) => meter + WallAllowance;

    private static bool IsZero(decimal value) => ((double)value).IsZero();

    private static bool IsWithin(decimal value, decimal end) => 0 <= value && value <= end;

    private static bool IsAlongAxis(Vector3d direction) =>
        direction == Vector3d.forward || direction == Vector3d.back
        || direction == Vector3d.right || direction == Vector3d.left;
}
