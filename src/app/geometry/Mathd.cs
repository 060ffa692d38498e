using System.Diagnostics;

namespace Pelvora.GeometryKernel;

/// <summary>Scalar helpers in decimal arithmetic.</summary>
public static class Mathd
{
    /// <summary>The square root to 15 significant digits; a negative value overflows.</summary>
    public static decimal Sqrt(decimal value) => (decimal)Math.Sqrt((double)value);

    public static decimal Clamp(decimal value, decimal min, decimal max) =>
        value < min ? min : value > max ? max : value;

    public static decimal Clamp01(decimal value) => Clamp(value, 0.0m, 1m);

    public static decimal Max(decimal val1, decimal val2) => val1 >= val2 ? val1 : val2;

    public static decimal Min(decimal val1, decimal val2) => val1 <= val2 ? val1 : val2;

    public static decimal Max(params IReadOnlyList<decimal> vals)
    {
        var max = vals[0];
        foreach (var val in vals)
            max = Max(max, val);
        return max;
    }

    public static decimal Min(params IReadOnlyList<decimal> vals)
    {
        var min = vals[0];
        foreach (var val in vals)
            min = Min(min, val);
        return min;
    }

    public static decimal Abs(decimal v) => v < 0 ? -v : v;

    /// <summary>Whether the point lies on the segment from a to b, its ends included.
    /// A segment within e of an axis counts as parallel to it; the point must then match exactly.</summary>
    public static bool PointOnLine(Vector3d punkt, Vector3d a, Vector3d b, decimal e)
    {
        if (a.y != b.y || b.y != punkt.y)
            Debug.WriteLine("linien bzw. punkt nicht auf einer ebene");
        else if (Abs(a.x - b.x) < e)
            return punkt.x == a.x && IsBetween(punkt.z, a.z, b.z);
        else if (Abs(a.z - b.z) < e)
            return punkt.z == a.z && IsBetween(punkt.x, a.x, b.x);

        return MathHelper.IsPointOnEdge(punkt, a, b, MathHelper.EdgeTolerance);
    }

    private static bool IsBetween(decimal value, decimal end, decimal otherEnd) =>
        (end <= value && value <= otherEnd) || (otherEnd <= value && value <= end);
}
