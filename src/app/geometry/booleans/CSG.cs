using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel.Booleans;

/// <summary>Joins and cuts solids that are given by the polygons of their surface.</summary>
internal static partial class CSG
{
    public static List<Polygon> Union(List<Polygon> a, List<Polygon> b)
    {
        if (a.Count == 0 || b.Count == 0)
            return [.. a, .. b];

        var (insideA, insideB) = (new Node(a), new Node(b));
        // Where faces of both lie in one plane and look the same way, both are still there: b gives its own up.
        var restOfB = Flip(insideA.ClipPolygons(Flip(insideA.ClipPolygons(b))));
        return [.. insideB.ClipPolygons(a), .. restOfB];
    }

    // Inside out a solid is everything around it. What is not (not a, or b) is a without b.
    public static List<Polygon> Subtract(List<Polygon> a, List<Polygon> b) =>
        a.Count == 0 || b.Count == 0 ? a : Flip(Union(Flip(a), b));

    public static List<Polygon> Intersect(List<Polygon> a, List<Polygon> b) =>
        a.Count == 0 || b.Count == 0 ? [] : Flip(Union(Flip(a), Flip(b)));

    /// <summary>The surface of a mesh, brought into another space by the placement.
    /// subMeshes tells where the triangles of each sub-mesh are to be drawn.</summary>
    public static List<Polygon> FromMesh(Mesh mesh, Matrix4x4 placement, Func<int, int> subMeshes)
    {
        Matrix4x4.Invert(placement, out var back);
        var turn = Matrix4x4.Transpose(back);
        var isMirrored = placement.GetDeterminant() < 0;
        var vertices = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex, placement));
        var normals = Array.ConvertAll(mesh.Normals, normal => Vector3.Normalize(Vector3.TransformNormal(normal, turn)));

        var polygons = new List<Polygon>();
        for (var subMesh = 0; subMesh < mesh.SubMeshCount; subMesh++)
        {
            foreach (var triangle in mesh.GetTriangles(subMesh).Chunk(3))
            {
                if (isMirrored)
                    Array.Reverse(triangle);
                var facet = new Facet(Corners(vertices), Corners(normals), Corners(mesh.TexturePlaces), subMeshes(subMesh));
                if (!facet.IsDegenerate)
                    polygons.Add(new Polygon(facet));

                T[] Corners<T>(T[] values) => values.Length == 0 ? [] : Array.ConvertAll(triangle, corner => values[corner]);
            }
        }
        return polygons;
    }

    private static List<Polygon> Flip(List<Polygon> surface) => surface.ConvertAll(polygon => polygon.Flip());
}
