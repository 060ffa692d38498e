/*
 * Sorts polygons by the side of a plane on which they lie, which is how Node builds its tree and
 * clips surfaces. SplitPolygon merges the sides of all corners and passes the polygon on whole
 * unless it has corners both in front and behind; only then does Cut divide it. Both judge corners
 * through SideOf, so they agree on what lies in the plane.
 */
using System.Numerics;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>All points p with dot(Normal, p) = W. In front is where the normal points.</summary>
internal readonly record struct Plane(Vector3 Normal, float W)
{
    /// <summary>Points closer than this to the plane lie in it.</summary>
    public const float EPSILON = 1e-5f;

    /// <summary>
    /// Sides combine by |: Front | Back is Spanning, while Coplanar adds nothing, so a polygon that
    /// merely touches the plane stays whole.
    /// </summary>
    [Flags]
    private enum Side
    {
        Coplanar = 0,
        Front = 1,
        Back = 2,
        Spanning = Front | Back,
    }

    public Plane Flipped => new(-Normal, -W);

    /// <summary>
    /// Negative behind the plane; a true length only while Normal has length 1.
    /// </summary>
    public float DistanceTo(Vector3 point) => Vector3.Dot(Normal, point) - W;

    /// <summary>Sorts the polygon into one of the lists, cut in two if need be. One list may serve twice.</summary>
    public void SplitPolygon(
        Polygon polygon, List<Polygon> coplanarFront, List<Polygon> coplanarBack, List<Polygon> front, List<Polygon> back)
    {
        var all = Side.Coplanar;
        foreach (var vertex in polygon.Vertices)
            all |= SideOf(vertex);

        switch (all)
        {
            case Side.Coplanar:
                (Vector3.Dot(Normal, polygon.Plane.Normal) > 0 ? coplanarFront : coplanarBack).Add(polygon);
                break;
            case Side.Front:
                front.Add(polygon);
                break;
            case Side.Back:
                back.Add(polygon);
                break;
            default:
                Cut(polygon, front, back);
                break;
        }
    }

    private void Cut(Polygon polygon, List<Polygon> front, List<Polygon> back)
    {
        var vertices = polygon.Vertices;
        var (before, behind) = (new List<Vector3>(vertices.Length + 1), new List<Vector3>(vertices.Length + 1));
        for (var i = 0; i < vertices.Length; i++)
        {
            var (vertex, next) = (vertices[i], vertices[(i + 1) % vertices.Length]);
            var side = SideOf(vertex);
            // A corner in the plane goes to both pieces, so an edge ending there needs no
            // crossing.
            if (side != Side.Back)
                before.Add(vertex);
            if (side != Side.Front)
                behind.Add(vertex);
            if ((side | SideOf(next)) != Side.Spanning)
                continue;

            // Distances 2 and −6 give −2 / −8 = 0.25 of the way to next.
            var crossing = Vector3.Lerp(vertex, next, -DistanceTo(vertex) / Vector3.Dot(Normal, next - vertex));
            before.Add(crossing);
            behind.Add(crossing);
        }
        // Fewer than three corners enclose no area. The copy keeps Facet and Plane.
        if (before.Count >= 3)
            front.Add(polygon with { Vertices = [.. before] });
        if (behind.Count >= 3)
            back.Add(polygon with { Vertices = [.. behind] });
    }

    private Side SideOf(Vector3 point)
    {
        var distance = DistanceTo(point);
        return distance < -EPSILON ? Side.Back : distance > EPSILON ? Side.Front : Side.Coplanar;
    }
}
