using System.Numerics;
using Clipper2Lib;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>Makes the floor slab of a room from its outline, given as lines "x;z".
/// Empty lines part the rings; whatever an odd number of rings encloses is floor.</summary>
public static class Triangulator
{
    // The outline stands upright in x and y; the slab reaches from its plane towards the viewer.
    private const float SlabFace = -1f;

    /// <summary>The slab, one unit thick behind the plane z = 0, with its origin in that plane and in the middle of the outline.
    /// Without extrude only its face.</summary>
    public static SceneObject Triangulate(string pointData, bool extrude, string name)
    {
        var outline = LoadData(pointData);
        var face = Triangulate(outline, SlabFace, name);
        face.TexturePlaces = calcUVMapping(face.Bounds, face.Vertices, weighted: true);
        if (!extrude)
            return CustomMesh.Show(face, new Material { Name = "TriangulationMat" }, "Temp", null);

        var body = ExtrudeZ(Triangulate(outline, 0f, name), -2 * SlabFace);
        var mesh = MeshCombine.Merge(body, face);
        mesh.Name = name;
        var slab = CustomMesh.Show(mesh, null, name, null);
        slab.Add<MeshCollider>();
        new SetPivotPoint(slab).SetPivotCenter();
        return slab;
    }

    /// <summary>The area that the outline encloses, without its holes.</summary>
    public static decimal areaTriangulation(string pointData)
    {
        var mesh = Triangulate(LoadData(pointData), SlabFace, "");
        return Helper3D.getAreaPlaneUpper(mesh.Triangles, mesh.Vertices.ToVecD());
    }

    /// <summary>The rings of an outline. What is no number reads as 0.</summary>
    public static List<List<Vector2>> LoadData(string inputData)
    {
        var rings = new List<List<Vector2>> { new() };
        foreach (var line in inputData.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.Length == 0)
            {
                rings.Add([]);
                continue;
            }
            var values = PointString.ReadValues(line);
            rings[^1].Add(new Vector2((float)values[0], (float)values.ElementAtOrDefault(1)));
        }
        rings.RemoveAll(ring => ring.Count == 0);
        return rings;
    }

    /// <summary>A flat mesh that shows from both sides; triangles share no vertices.</summary>
    public static Mesh Triangulate(IReadOnlyList<IReadOnlyList<Vector2>> rings, float z, string meshName)
    {
        var paths = new Paths64(rings.Select(ring => new Path64(ring.Select(point => Outlines.ToSteps(point.X, point.Y)))));
        var front = new List<Vector3>();
        foreach (var corner in Outlines.FillEvenOdd(paths).SelectMany(triangle => triangle))
            front.Add(new Vector3((float)(corner.X * Outlines.Step), (float)(corner.Y * Outlines.Step), z));

        var back = front.Chunk(3).SelectMany(corners => new[] { corners[0], corners[2], corners[1] });
        var mesh = new Mesh { Name = meshName, Vertices = [.. front, .. back] };
        mesh.Triangles = [.. Enumerable.Range(0, mesh.Vertices.Length)];
        mesh.RecalculateNormals();
        return mesh;
    }

    /// <summary>Adds walls from every open edge of a flat mesh to half the depth before it.</summary>
    public static Mesh ExtrudeZ(Mesh flatMesh, float depth)
    {
        var flat = flatMesh.Vertices;
        var triangles = flatMesh.Triangles;
        var edges = new HashSet<(int A, int B)>();
        for (var i = 0; i < triangles.Length; i++)
        {
            var (a, b) = (triangles[i], triangles[i % 3 == 2 ? i - 2 : i + 1]);
            if (!edges.Remove((b, a)))
                edges.Add((a, b));
        }

        var mesh = new Mesh
        {
            Name = flatMesh.Name,
            // No triangle uses the last copy. It keeps the middle of the bounds, and so the slab's origin, in the plane.
            Vertices =
            [
                .. flat,
                .. flat.Select(vertex => vertex with { Z = -depth / 2 }),
                .. flat.Select(vertex => vertex with { Z = depth / 2 }),
            ],
            Triangles =
            [
                .. triangles,
                .. edges.SelectMany(e => new[] { e.B, e.A, flat.Length + e.B, flat.Length + e.A, flat.Length + e.B, e.A }),
            ],
        };
        mesh.RecalculateNormals();
        return mesh;
    }

    /// <summary>Lays a texture flat over the box: repeated every metre from its lower left corner when weighted,
    /// else stretched over it once.</summary>
    public static Vector2[] calcUVMapping(Bounds bounds, IReadOnlyList<Vector3> meshVerts, bool weighted)
    {
        var corner = new Vector2(bounds.Min.X, bounds.Min.Y);
        var size = weighted ? Vector2.One : Vector2.Max(new Vector2(bounds.Size.X, bounds.Size.Y), new Vector2(float.Epsilon));
        return [.. meshVerts.Select(vertex => (new Vector2(vertex.X, vertex.Y) - corner) / size)];
    }
}
