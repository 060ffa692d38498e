using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>Moves the origin of an object within its mesh; what is seen stays where it is.</summary>
public sealed class SetPivotPoint(SceneObject activeObject)
{
    public void SetPivotCenter() => SetPivotXYZ(Vector3.Zero);

    /// <summary>Along each axis −1 is the smallest place of the mesh's bounds, 0 the middle, 1 the largest.</summary>
    public void SetPivotXYZ(Vector3 xyz)
    {
        if (activeObject.Get<MeshRenderer>()?.Mesh is not { Vertices.Length: > 0 } mesh)
            return;

        var pivot = mesh.Bounds.Center + xyz * mesh.Bounds.Extents;
        var place = Vector3.Transform(pivot, activeObject.LocalToWorld);
        mesh.Vertices = Array.ConvertAll(mesh.Vertices, vertex => vertex - pivot);
        activeObject.Position = place;
        if (activeObject.Get<BoxCollider>() is { } box)
            box.Center -= pivot;
    }
}
