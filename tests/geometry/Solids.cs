/*
 * Builds sized boxes for tests and measures solids by their triangles. Box puts the size into the
 * mesh through ScaleMesh instead of the object's scale. Volume and Area both draw on Faces, which
 * yields the triangles in world space, so scale and parents count in the result.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.GeometryKernel;

namespace Pelvora.Tests.GeometryKernel;

/// <summary>Boxes to cut, and what can be measured on them without knowing how they were made.</summary>
internal static class Solids
{
    public static SceneObject Box(World world, Vector3 size, Vector3 place = default, Material? material = null)
    {
        var box = CustomMesh.ErstelleCube(material, "box", world);
        box.Add<ScaleMesh>().ScaleXYZ((decimal)size.X, (decimal)size.Y, (decimal)size.Z);
        box.Position = place;
        return box;
    }

    /// <summary>
    /// The exclamation marks merely silence the compiler; an object without a renderer or mesh
    /// fails here or in the caller.
    /// </summary>
    public static Mesh Shape(this SceneObject solid) => solid.Get<MeshRenderer>()!.Mesh!;

    public static void Carve(this SceneObject target, SceneObject brush, BooleanOps.Operation operation) =>
        new BooleanOps { gameObjectA = target, gameObjectB = brush, operation = operation }.Carve();

    /// <summary>By the tetrahedra between each face and the middle: right only where the surface is closed.</summary>
    public static double Volume(this SceneObject solid) => Faces(solid, Enumerable.Range(0, solid.Shape().SubMeshCount))
        .Sum(face => Vector3.Dot(face.A, Vector3.Cross(face.B, face.C)) / 6.0);

    /// <summary>
    /// The length of the cross product has no sign, so faces count in full whichever way they look.
    /// </summary>
    public static double Area(this SceneObject solid, int subMesh) =>
        Faces(solid, [subMesh]).Sum(face => Vector3.Cross(face.B - face.A, face.C - face.A).Length() / 2.0);

    /// <summary>
    /// Takes the indices three at a time and keeps their order, because Volume reads the sign from
    /// it. In a unit cube each of the 12 triangles has area 0.5 at distance 0.5, which gives 0.5 *
    /// 0.5 / 3 = 1/12 and 1 in total.
    /// </summary>
    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Faces(SceneObject solid, IEnumerable<int> subMeshes) =>
        from subMesh in subMeshes
        from corners in solid.Shape().GetTriangles(subMesh).Chunk(3)
        let places = Array.ConvertAll(corners, corner => Vector3.Transform(solid.Shape().Vertices[corner], solid.LocalToWorld))
        select (places[0], places[1], places[2]);
}
