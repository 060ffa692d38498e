using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel.Booleans;

// Surfaces that are made or read without an object of the scene.
internal static partial class CSG
{
    /// <summary>All triangles of a mesh as one surface, whatever they are drawn with.</summary>
    public static List<Polygon> fromMeshOrig(Mesh mesh, Matrix4x4 placement) => FromMesh(mesh, placement, _ => 0);

    /// <summary>A mesh of these polygons as they lie, in which no two triangles share a corner.</summary>
    public static Mesh toMeshOrig(IReadOnlyList<Polygon> polygons)
    {
        var corners = polygons.SelectMany(polygon => new Face(polygon, polygon).Triangles()).ToList();
        var mesh = new Mesh
        {
            Vertices = [.. corners.Select(corner => corner.Place)],
            Normals = [.. corners.Select(corner => corner.Normal)],
            TexturePlaces = [.. corners.Select(corner => corner.TexturePlace)],
        };
        mesh.SetTriangles(0, [.. Enumerable.Range(0, corners.Count)]);
        return mesh;
    }

    /// <summary>A ball of so many slices round its upright axis and stacks from top to bottom.</summary>
    public static List<Polygon> sphere(Vector3 center, float radius, int slices, int stacks)
    {
        var polygons = new List<Polygon>(slices * stacks);
        for (var i = 0; i < slices; i++)
        {
            for (var j = 0; j < stacks; j++)
            {
                var vertices = new List<(Vector3 Place, Vector3 Normal)>(4);
                Add(i, j);
                // At both ends the stacks close to a point.
                if (j > 0)
                    Add(i + 1, j);
                if (j < stacks - 1)
                    Add(i + 1, j + 1);
                Add(i, j + 1);
                var places = vertices.ConvertAll(vertex => vertex.Place).ToArray();
                var facet = new Facet(places[..3], [.. vertices.Take(3).Select(vertex => vertex.Normal)], [], subMesh: 0);
                polygons.Add(new Polygon(facet, facet.Plane, places));

                void Add(int slice, int stack) => makeSphereVertex(vertices, center, radius, (float)slice / slices, (float)stack / stacks);
            }
        }
        return polygons;
    }

    /// <param name="theta">Share of the way round, 0 to 1.</param>
    /// <param name="phi">Share of the way down, 0 to 1.</param>
    public static void makeSphereVertex(List<(Vector3 Place, Vector3 Normal)> vertices, Vector3 center, float r, float theta, float phi)
    {
        var (round, down) = (theta * MathF.Tau, phi * MathF.PI);
        var direction = new Vector3(MathF.Cos(round) * MathF.Sin(down), MathF.Cos(down), MathF.Sin(round) * MathF.Sin(down));
        vertices.Add((center + direction * r, direction));
    }

    /// <summary>Where a place of the texture lies on a triangle, given by the texture places and the corners of that triangle.
    /// The middle of the world when the texture has no area there.</summary>
    public static Vector3 Get3DFromUV(Vector2 uv, Vector2 u1, Vector2 u2, Vector2 u3, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var area = Area(u1, u2, u3);
        return area == 0
            ? Vector3.Zero
            : (p1 * Area(u2, u3, uv) + p2 * Area(u3, u1, uv) + p3 * Area(u1, u2, uv)) / area;
    }

    /// <summary>Negative when the corners run clockwise.</summary>
    private static float Area(Vector2 p1, Vector2 p2, Vector2 p3) =>
        ((p1.X - p3.X) * (p2.Y - p3.Y) - (p1.Y - p3.Y) * (p2.X - p3.X)) / 2;
}
