/*
 * Tests a ray against the triangles of a mesh in the object's own space; the base class's Cast
 * tries LocalBounds first, then calls CastLocal and carries the result into the world.
 */
using System.Numerics;

namespace Pelvora.Engine;

/// Hit on the outside of its faces. Without a mesh of its own it takes the one that the object shows.
public sealed class MeshCollider : Collider
{
    private Mesh? m_mesh;

    public Mesh? Mesh
    {
        get => m_mesh ?? Object.Get<MeshRenderer>()?.Mesh;
        set => m_mesh = value;
    }

    protected override Bounds LocalBounds => Mesh?.Bounds ?? Bounds.Empty;

    protected override (float Distance, Vector3 Normal)? CastLocal(Ray ray)
    {
        if (Mesh is not { } mesh)
            return null;
        (float Distance, Vector3 Normal)? nearest = null;
        var vertices = mesh.Vertices;
        for (var subMesh = 0; subMesh < mesh.SubMeshCount; subMesh++)
        {
            var triangles = mesh.GetTriangles(subMesh);
            for (var i = 0; i < triangles.Length; i += 3)
            {
                var (a, b, c) = (vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
                // While nothing is found, the comparison with null is false and its negation lets
                // the first hit in; later ones must be strictly nearer. Cast normalizes the
                // normal.
                if (ray.Cross(a, b, c) is { } distance && !(distance >= nearest?.Distance))
                    nearest = (distance, Vector3.Cross(b - a, c - a));
            }
        }
        return nearest;
    }
}
