using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel.Booleans;
using Pelvora.KVARONativeLib;

namespace Pelvora.GeometryKernel;

/// <summary>Cuts the shape of one object out of another, or joins it to it: windows into walls, and walls closed again.</summary>
public sealed class BooleanOps
{
    private static readonly object s_noMaterial = new();

    public enum Operation
    {
        Subtract,
        Union,
        Intersection,
    }

    /// <summary>The target, which gets the result.</summary>
    public SceneObject? gameObjectA { get; set; }

    /// <summary>The brush, which stays as it is.</summary>
    public SceneObject? gameObjectB { get; set; }

    public Operation operation { get; set; }

    /// <summary>Gives the target a new mesh, in the place where it stands.
    /// The mesh has one more sub-mesh than before: what the brush left behind, in the brush's material.</summary>
    public void Carve()
    {
        if (gameObjectA?.Get<MeshRenderer>() is not { Mesh: { } mesh } target
            || gameObjectB?.Get<MeshRenderer>() is not { Mesh: { } brushMesh } brush
            || !Enum.IsDefined(operation))
        {
            return;
        }

        // Earlier carvings may have left sub-meshes of which nothing remains.
        var used = Enumerable.Range(0, mesh.SubMeshCount).Where(i => i == 0 || mesh.GetTriangles(i).Length > 0).ToList();
        var materials = used.Select(i => MaterialOf(target, i)).Append(MaterialOf(brush, 0)).ToList();

        var solid = CSG.FromMesh(mesh, Matrix4x4.Identity, used.IndexOf);
        var tool = CSG.FromMesh(brushMesh, brush.Object.LocalToWorld * target.Object.WorldToLocal, _ => used.Count);
        var pieces = operation switch
        {
            Operation.Subtract => CSG.Subtract(solid, tool),
            Operation.Union => CSG.Union(solid, tool),
            _ => CSG.Intersect(solid, tool),
        };

        var looks = materials.ConvertAll(material => material ?? s_noMaterial);
        // Only what closes a wall becomes part of it; the sides of a hole stay on their own.
        if (operation != Operation.Union)
            looks[^1] = new object();
        target.Mesh = ToMesh(Join(pieces, looks), materials.Count, mesh);
        target.Materials = materials.TrueForAll(material => material is null)
            ? []
            : [.. materials.Select(material => material ?? new Material())];
        if (target.Object.Get<Collider>() is not { } collider)
            Logger.Instance.Log("Problem missing meshfilter component in csg");
        else if (collider is MeshCollider shape)
            shape.Mesh = null; // it follows what is shown
    }

    private static Material? MaterialOf(MeshRenderer renderer, int subMesh) =>
        renderer.Materials.ElementAtOrDefault(Math.Min(subMesh, renderer.Materials.Count - 1));

    private static List<Face> Join(List<Polygon> pieces, List<object> looks)
    {
        var faces = new List<Face>();
        // The target's pieces come first: what the brush adds joins them, not the other way round.
        foreach (var piece in Welding.Weld(pieces).OrderBy(piece => piece.Facet.SubMesh))
        {
            var look = looks[piece.Facet.SubMesh];
            if (!faces.Exists(face => face.TryAdd(piece, look)))
                faces.Add(new Face(piece, look));
        }
        return faces;
    }

    private static Mesh ToMesh(List<Face> faces, int subMeshCount, Mesh old)
    {
        var corners = faces.ConvertAll(face => face.Triangles().ToList());
        var all = corners.SelectMany(face => face).ToList();
        var mesh = new Mesh
        {
            Name = old.Name,
            Vertices = [.. all.Select(corner => corner.Place)],
            Normals = [.. all.Select(corner => corner.Normal)],
            TexturePlaces = old.TexturePlaces.Length == 0 ? [] : [.. all.Select(corner => corner.TexturePlace)],
        };

        var triangles = Enumerable.Range(0, subMeshCount).Select(_ => new List<int>()).ToList();
        var next = 0;
        for (var i = 0; i < faces.Count; i++)
        {
            triangles[faces[i].SubMesh].AddRange(Enumerable.Range(next, corners[i].Count));
            next += corners[i].Count;
        }
        for (var i = 0; i < subMeshCount; i++)
            mesh.SetTriangles(i, [.. triangles[i]]);
        return mesh;
    }
}
