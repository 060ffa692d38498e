using System.Numerics;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>Gives corners that differ by rounding alone the same coordinates.
/// Neighbouring faces then meet without a gap, and a wall that is cut many times keeps its size.</summary>
internal static class Welding
{
    private const int MicrometreDigits = 6;

    public static List<Polygon> Weld(List<Polygon> polygons)
    {
        var (x, y, z) = (Merge(polygons, 0), Merge(polygons, 1), Merge(polygons, 2));
        return polygons.ConvertAll(polygon => polygon with
        {
            Vertices = Array.ConvertAll(polygon.Vertices, vertex => new Vector3(x[vertex.X], y[vertex.Y], z[vertex.Z])),
        });
    }

    private static Dictionary<float, float> Merge(List<Polygon> polygons, int axis)
    {
        var merged = new Dictionary<float, float>();
        var (first, common) = (float.NegativeInfinity, 0f);
        foreach (var value in polygons.SelectMany(polygon => polygon.Vertices).Select(vertex => vertex[axis]).Order())
        {
            if (value - first > Plane.EPSILON)
                (first, common) = (value, (float)Math.Round((double)value, MicrometreDigits));
            merged[value] = common;
        }
        return merged;
    }
}
