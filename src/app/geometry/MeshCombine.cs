/*
 * Merges the meshes of scene objects into new ones by baking each object's placement into its
 * vertices. The public methods collect renderers, turn them into Part records and choose the
 * target space through the matrix in Place: world space, the space of a reference object, or world
 * axes around an object's position. The private Merge then transforms and concatenates the parts.
 * Parts are gathered and merged before their objects are hidden or their renderers disabled,
 * because the search for active renderers skips hidden ones. Callers share one instance, which
 * keeps nothing between calls.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>Makes one mesh of several; every part stays where it is seen.</summary>
public sealed class MeshCombine
{
    private MeshCombine()
    {
    }

    public static MeshCombine Instance { get; } = new();

    /// <summary>A new object in the first one's material. The parts are hidden, or destroyed.</summary>
    public SceneObject CombineMeshes(IReadOnlyList<SceneObject> objects, string name, bool destroy)
    {
        // Needs at least one object, since the first supplies material and world; both are read
        // here because the loop below may destroy it.
        var (first, world) = (objects[0].Get<MeshRenderer>(), objects[0].World);
        // Place stays LocalToWorld here, so the merged vertices are in world coordinates.
        var combined = CustomMesh.Show(Merge(PartsOf(RenderersOf(objects))), first?.Material, name, world);
        combined.Add<MeshCollider>();
        foreach (var part in objects)
        {
            part.IsActive = false;
            if (destroy)
                part.Destroy();
        }
        return combined;
    }

    /// <summary>Gives refObj the merged mesh; the parts are hidden.</summary>
    public void CombineMeshes(IReadOnlyList<SceneObject> objects, SceneObject refObj)
    {
        var renderers = RenderersOf(objects);
        // Without any renderer nothing is hidden and refObj keeps its mesh and collider.
        if (renderers.Count == 0)
            return;

        var toLocal = refObj.WorldToLocal;
        // Row vectors apply the left matrix first: from the part to the world, then from the world
        // into refObj.
        var mesh = Merge(PartsOf(renderers).Select(part => part with { Place = part.Place * toLocal }));
        foreach (var part in objects)
            part.IsActive = false;
        (refObj.Get<MeshRenderer>() ?? refObj.Add<MeshRenderer>()).Mesh = mesh;
        // Comes after the hiding loop, so that refObj is visible even if it is one of the parts.
        refObj.IsActive = true;
        refObj.Get<MeshCollider>()?.Destroy();
        refObj.Add<MeshCollider>();
    }

    /// <summary>A new object of everything active in and below obj, which is hidden; its origin is that of obj.</summary>
    public SceneObject CombineMeshes(SceneObject obj)
    {
        // Only the position is taken out. Rotation and scale of obj stay baked into the vertices,
        // which is why the new object receives nothing but the position below.
        var origin = Matrix4x4.CreateTranslation(-obj.Position);
        var renderers = ActiveRenderers(obj);
        var mesh = Merge(PartsOf(renderers).Select(part => part with { Place = part.Place * origin }));
        foreach (var renderer in renderers)
            renderer.Object.IsActive = false;

        var combined = CustomMesh.Show(mesh, null, "", obj.World);
        combined.Position = obj.Position;
        combined.Add<MeshCollider>();
        return combined;
    }

    /// <summary>Draws everything in and below g with one mesh for each material.
    /// A single one goes to g itself; several become children of it, which are returned.</summary>
    public IReadOnlyList<SceneObject> CombineMeshesAndMaterials(SceneObject g)
    {
        var toLocal = g.WorldToLocal;
        var groups = new Dictionary<Material, List<Part>>();
        foreach (var renderer in ActiveRenderers(g).Where(renderer => renderer.Enabled))
        {
            var mesh = renderer.Mesh!;
            for (var i = 0; i < renderer.Materials.Count; i++)
            {
                var material = renderer.Materials[i];
                if (!groups.TryGetValue(material, out var parts))
                    groups[material] = parts = [];
                // With more materials than submeshes the last submesh is drawn again for each
                // extra one: three materials on two submeshes take 0, 1 and 1.
                var triangles = mesh.GetTriangles(Math.Min(i, mesh.SubMeshCount - 1));
                // The part carries all vertices of the mesh, even those its submesh does not use,
                // so the indices remain valid.
                parts.Add(new Part(mesh, triangles, renderer.Object.LocalToWorld * toLocal));
            }
            renderer.Enabled = false;
        }

        if (groups.Count == 1)
        {
            // The renderer of g may have been among those disabled above, hence Enabled is set
            // back to true.
            var renderer = g.Get<MeshRenderer>() ?? g.Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material, renderer.Enabled) = (Merge(groups.Values.First()), groups.Keys.First(), true);
            return [];
        }
        return
        [
            .. groups.Select(group =>
            {
                var combined = CustomMesh.Show(Merge(group.Value), group.Key, "Combined mesh", g.World);
                // The vertices are already in the space of g, so the child must take over its
                // placement instead of keeping its own in the world.
                combined.SetParent(g, keepWorld: false);
                return combined;
            }),
        ];
    }

    /// <summary>All triangles of the meshes, which already lie where they belong.</summary>
    internal static Mesh Merge(params IEnumerable<Mesh> meshes) =>
        Merge(meshes.Select(mesh => new Part(mesh, mesh.Triangles, Matrix4x4.Identity)));

    private static Mesh Merge(IEnumerable<Part> parts)
    {
        var (vertices, triangles) = (new List<Vector3>(), new List<int>());
        var (normals, places) = (new List<Vector3>(), new List<Vector2>());
        foreach (var (mesh, corners, place) in parts)
        {
            Matrix4x4.Invert(place, out var back);
            // Normals need the inverse transpose to stay perpendicular under uneven scaling; its
            // translation does not matter, as TransformNormal ignores it.
            var turn = Matrix4x4.Transpose(back);
            // Must run before the vertices are added: the count is then the offset of this part.
            // After a part of 4 vertices, corner 0 becomes 4.
            triangles.AddRange(corners.Select(corner => vertices.Count + corner));
            vertices.AddRange(mesh.Vertices.Select(vertex => Vector3.Transform(vertex, place)));
            // Parts that say nothing about their normals or texture places leave them zero.
            AddOrZero(normals, mesh.Normals.Select(normal => Vector3.Normalize(Vector3.TransformNormal(normal, turn))), vertices.Count);
            AddOrZero(places, mesh.TexturePlaces, vertices.Count);
        }
        // If all texture places are zero the mesh gets none at all.
        return new Mesh
        {
            Vertices = [.. vertices],
            Normals = [.. normals],
            TexturePlaces = places.TrueForAll(place => place == Vector2.Zero) ? [] : [.. places],
            Triangles = [.. triangles],
        };
    }

    /// <summary>
    /// Fills up to count, the number of vertices so far, so that entry i keeps belonging to vertex
    /// i in the parts that follow. More values than vertices would make the repeat count negative
    /// and throw.
    /// </summary>
    private static void AddOrZero<T>(List<T> all, IEnumerable<T> values, int count)
        where T : struct
    {
        all.AddRange(values);
        all.AddRange(Enumerable.Repeat(default(T), count - all.Count));
    }

    private static IEnumerable<Part> PartsOf(IEnumerable<MeshRenderer> renderers) =>
        from renderer in renderers
        let mesh = renderer.Mesh
        where mesh != null
        select new Part(mesh, mesh.Triangles, renderer.Object.LocalToWorld);

    /// <summary>
    /// Objects without a renderer drop out here; renderers without a mesh only in PartsOf.
    /// </summary>
    private static List<MeshRenderer> RenderersOf(IEnumerable<SceneObject> objects) =>
        [.. objects.Select(part => part.Get<MeshRenderer>()).OfType<MeshRenderer>()];

    private static List<MeshRenderer> ActiveRenderers(SceneObject top) =>
        [.. top.GetAllInChildren<MeshRenderer>().Where(renderer => renderer.Object.IsActiveInHierarchy && renderer.Mesh is not null)];

    /// <summary>
    /// Place leads from the mesh's own space to that of the merged mesh.
    /// </summary>
    private sealed record Part(Mesh Mesh, int[] Triangles, Matrix4x4 Place);
}
