using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>The exact size and centre of a box of the floor plan: a wall, floor, ceiling or tile.
/// Resizing it also resizes the mesh of its scene object.</summary>
public sealed class ScaleMesh : Component
{
    public EnumClasses.Bauteil_Angrenztyp Angrenzart { get; set; } = EnumClasses.Bauteil_Angrenztyp.Innen;

    public decimal XScale { get; private set; } = 1m;

    public decimal YScale { get; private set; } = 1m;

    public decimal ZScale { get; private set; } = 1m;

    public Vector3d Scale => new(XScale, YScale, ZScale);

    public decimal CenterX { get; set; }

    public decimal CenterY { get; set; }

    public decimal CenterZ { get; set; }

    public Vector3d Center => new(CenterX, CenterY, CenterZ);

    /// <summary>Size and centre as they are now, and all that follows from them.</summary>
    public DecimalBox Box => new(Center, Scale);

    private Mesh? Mesh => Object.Get<MeshRenderer>()?.Mesh;

    /// <summary>Notes a size that the mesh already has.</summary>
    public void setScale(Vector3d scale)
    {
        XScale = SizeOr(XScale, scale.x);
        YScale = SizeOr(YScale, scale.y);
        ZScale = SizeOr(ZScale, scale.z);
    }

    public void ScaleX(decimal scale) => ScaleXYZ(scale, YScale, ZScale);

    public void ScaleY(decimal scale) => ScaleXYZ(XScale, scale, ZScale);

    public void ScaleZ(decimal scale) => ScaleXYZ(XScale, YScale, scale);

    /// <summary>Resizes the box about the origin of its mesh. A size of 0 along an axis is ignored.</summary>
    public void ScaleXYZ(decimal xScale, decimal yScale, decimal zScale)
    {
        var old = Scale;
        setScale(new Vector3d(xScale, yScale, zScale));
        if (Mesh is not { } mesh || Scale == old)
            return;

        var (x, y, z) = ((double)(XScale / old.x), (double)(YScale / old.y), (double)(ZScale / old.z));
        mesh.Vertices = Array.ConvertAll(
            mesh.Vertices, vertex => new Vector3((float)(vertex.X * x), (float)(vertex.Y * y), (float)(vertex.Z * z)));
        mesh.RecalculateNormals();
    }

    /// <summary>Notes the centre in the world; the scene object stays where it is.</summary>
    public void SetCenter(decimal x, decimal y, decimal z) => (CenterX, CenterY, CenterZ) = (x, y, z);

    public void SetCenter(Vector3d centerV) => SetCenter(centerV.x, centerV.y, centerV.z);

    /// <summary>Takes the centre from the mesh, in its own space.</summary>
    public void RecalculateMeshBounds()
    {
        if (Mesh is not { Vertices.Length: > 0 } mesh)
            return;
        var corner = SortVerticesXLeft(SortVerticesZFront(SortVerticesYTop(mesh.Vertices.ToVecD())))[0];
        var half = Scale / 2;
        SetCenter(corner.x + half.x, corner.y - half.y, corner.z + half.z);
    }

    /// <summary>All other active boxes that overlap or touch this one, or only those of a name.</summary>
    public List<ScaleMesh> FindCollidingMeshs(string? byName = null) =>
    [
        .. Object.World.Active<ScaleMesh>()
            .Where(other => other != this && (byName is null || other.Object.Name == byName) && other.Box.Intersects(Box)),
    ];

    public static List<Vector3d> SortVerticesYTop(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => v.y);

    public static List<Vector3d> SortVerticesYBottom(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => -v.y);

    public static List<Vector3d> SortVerticesZFront(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => -v.z);

    public static List<Vector3d> SortVerticesZBack(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => v.z);

    public static List<Vector3d> SortVerticesXLeft(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => -v.x);

    public static List<Vector3d> SortVerticesXRight(IReadOnlyCollection<Vector3d> vertices) => Outermost(vertices, v => v.x);

    private static List<Vector3d> Outermost(IReadOnlyCollection<Vector3d> vertices, Func<Vector3d, decimal> along)
    {
        var farthest = vertices.Max(along);
        return [.. vertices.Where(vertex => along(vertex) == farthest)];
    }

    private static decimal SizeOr(decimal old, decimal size) => size == 0 ? old : Mathd.Abs(size);
}
