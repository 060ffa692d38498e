using System.Numerics;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>A triangle of one of the two meshes. Whatever is cut from it lies in its plane and takes texture and shading from it.</summary>
internal sealed class Facet
{
    // Normals closer than this are one.
    private const float FlatTolerance = 1e-3f;

    private readonly Vector3[] m_normals;
    private readonly Vector2[] m_texturePlaces;
    private readonly Vector3 m_towardsB;
    private readonly Vector3 m_towardsC;

    /// <summary>The outside is where cross(b − a, c − a) points. A flat triangle needs no normals, one without texture no places.</summary>
    public Facet(Vector3[] corners, Vector3[] normals, Vector2[] texturePlaces, int subMesh)
    {
        var (ab, ac) = (corners[1] - corners[0], corners[2] - corners[0]);
        var cross = Vector3.Cross(ab, ac);
        var normal = Vector3.Normalize(cross);
        Corners = corners;
        SubMesh = subMesh;
        Area = cross.Length() / 2;
        Plane = new Plane(normal, Vector3.Dot(normal, corners[0]));
        IsDegenerate = 2 * Area <= Plane.EPSILON * MathF.Max(ab.Length(), MathF.Max(ac.Length(), (ac - ab).Length()));

        m_normals = normals.Length == 0 ? [normal, normal, normal] : normals;
        m_texturePlaces = texturePlaces.Length == 0 ? new Vector2[3] : texturePlaces;
        IsFlat = Vector3.Distance(m_normals[0], m_normals[1]) < FlatTolerance
            && Vector3.Distance(m_normals[0], m_normals[2]) < FlatTolerance;

        // Their dot products with the way from a to a point say how far it goes towards b and towards c.
        m_towardsB = Vector3.Cross(ac, cross) / cross.LengthSquared();
        m_towardsC = Vector3.Cross(cross, ab) / cross.LengthSquared();
    }

    public Vector3[] Corners { get; }

    public int SubMesh { get; }

    public float Area { get; }

    public Plane Plane { get; }

    /// <summary>Too thin to say in which plane it lies.</summary>
    public bool IsDegenerate { get; }

    /// <summary>Whether it is shaded as a flat face, not as part of a round one.</summary>
    public bool IsFlat { get; }

    /// <summary>Normal and texture place at a point of the plane, also beyond the triangle.</summary>
    public (Vector3 Normal, Vector2 TexturePlace) At(Vector3 point)
    {
        var way = point - Corners[0];
        var (b, c) = (Vector3.Dot(way, m_towardsB), Vector3.Dot(way, m_towardsC));
        var normal = IsFlat
            ? m_normals[0]
            : m_normals[0] + b * (m_normals[1] - m_normals[0]) + c * (m_normals[2] - m_normals[0]);
        var place = m_texturePlaces[0]
            + b * (m_texturePlaces[1] - m_texturePlaces[0])
            + c * (m_texturePlaces[2] - m_texturePlaces[0]);
        return (normal, place);
    }
}
