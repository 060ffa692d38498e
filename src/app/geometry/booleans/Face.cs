using System.Numerics;
using Clipper2Lib;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>All pieces of a surface that lie in one plane and look alike, put together again.</summary>
internal sealed class Face
{
    private const float SamePlaneTolerance = 2 * Plane.EPSILON;
    private const float SameDirection = 0.99999f;

    private readonly List<Polygon> m_pieces;
    private readonly Plane m_plane;
    private readonly object m_look;
    private Facet m_largest;

    /// <summary>The whole face joins the sub-mesh of its first piece. Pieces of different looks never join.</summary>
    public Face(Polygon first, object look)
    {
        m_pieces = [first];
        m_plane = first.Plane;
        m_look = look;
        m_largest = first.Facet;
    }

    public int SubMesh => m_pieces[0].Facet.SubMesh;

    public bool TryAdd(Polygon piece, object look)
    {
        var facet = m_pieces[0].Facet;
        if (piece.Facet != facet && !(piece.Facet.IsFlat && facet.IsFlat && look.Equals(m_look) && IsInPlane(piece)))
            return false;

        m_pieces.Add(piece);
        // The texture of the face goes on over what was joined to it.
        if (piece.Facet.SubMesh == SubMesh && piece.Facet.Area > m_largest.Area)
            m_largest = piece.Facet;
        return true;
    }

    /// <summary>The corners of its triangles, three by three.</summary>
    public IEnumerable<(Vector3 Place, Vector3 Normal, Vector2 TexturePlace)> Triangles()
    {
        // A hole in the target shows the faces of the brush from their inside.
        var normalSign = Vector3.Dot(m_largest.Plane.Normal, m_plane.Normal) < 0 ? -1f : 1f;
        foreach (var corner in m_pieces.Count == 1 ? Fan(m_pieces[0].Vertices) : Joined())
        {
            var (normal, texturePlace) = m_largest.At(corner);
            yield return (corner, normalSign * normal, texturePlace);
        }
    }

    private bool IsInPlane(Polygon piece) =>
        Vector3.Dot(m_plane.Normal, piece.Plane.Normal) > SameDirection
        && Array.TrueForAll(piece.Vertices, vertex => MathF.Abs(m_plane.DistanceTo(vertex)) < SamePlaneTolerance);

    private static IEnumerable<Vector3> Fan(Vector3[] vertices)
    {
        for (var i = 2; i < vertices.Length; i++)
        {
            yield return vertices[0];
            yield return vertices[i - 1];
            yield return vertices[i];
        }
    }

    // Seen along the axis that the face looks at most, so that the other two coordinates stay as they are.
    private IEnumerable<Vector3> Joined()
    {
        var size = Vector3.Abs(m_plane.Normal);
        var depth = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        var (across, up) = ((depth + 1) % 3, (depth + 2) % 3);
        var corners = new Dictionary<Point64, Vector3>();
        var pieces = new Paths64(m_pieces.Count);
        foreach (var piece in m_pieces)
        {
            var path = new Path64(piece.Vertices.Length);
            foreach (var vertex in piece.Vertices)
            {
                var point = Outlines.ToSteps(vertex[across], vertex[up]);
                corners[point] = vertex;
                path.Add(point);
            }
            pieces.Add(path);
        }

        foreach (var triangle in Outlines.FillUnion(pieces))
        {
            var (a, b, c) = (Lift(triangle[0]), Lift(triangle[1]), Lift(triangle[2]));
            yield return a;
            var isOutside = Vector3.Dot(Vector3.Cross(b - a, c - a), m_plane.Normal) > 0;
            yield return isOutside ? b : c;
            yield return isOutside ? c : b;
        }

        Vector3 Lift(Point64 point)
        {
            if (corners.TryGetValue(point, out var corner))
                return corner;
            corner[across] = (float)(point.X * Outlines.Step);
            corner[up] = (float)(point.Y * Outlines.Step);
            corner[depth] = -m_plane.DistanceTo(corner) / m_plane.Normal[depth];
            return corner;
        }
    }
}
