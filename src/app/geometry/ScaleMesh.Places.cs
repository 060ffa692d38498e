using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

// What follows from size and centre, and how boxes lie to one another.
public sealed partial class ScaleMesh
{
    public decimal ExtensXMax => XScale / 2;
    public decimal ExtensYMax => YScale / 2;
    public decimal ExtensZMax => ZScale / 2;
    public Vector3d Extents => new(ExtensXMax, ExtensYMax, ExtensZMax);
    public Vector3d Size => Extents * 2;
    public Vector3d Min => Center - Extents;
    public Vector3d Max => Center + Extents;

    public decimal leftX => CenterX - ExtensXMax;
    public decimal rightX => CenterX + ExtensXMax;
    public decimal bottomY => CenterY - ExtensYMax;
    public decimal topY => CenterY + ExtensYMax;
    public decimal frontZ => CenterZ - ExtensZMax;
    public decimal backZ => CenterZ + ExtensZMax;

    public Vector3d BottomLeftFront => new(leftX, bottomY, frontZ);
    public Vector3d BottomRightFront => new(rightX, bottomY, frontZ);
    public Vector3d BottomLeftBack => new(leftX, bottomY, backZ);
    public Vector3d BottomRightBack => new(rightX, bottomY, backZ);

    public Vector3d CenterBack => Center.newZVec(backZ);
    public Vector3d CenterFront => Center.newZVec(frontZ);
    public Vector3d CenterLeft => Center.newXVec(leftX);
    public Vector3d CenterRight => Center.newXVec(rightX);

    public Vector3d CenterBackConnection => CenterBack.addToZAxis(-ConnectionDepth);
    public Vector3d CenterFrontConnection => CenterFront.addToZAxis(ConnectionDepth);
    public Vector3d CenterLeftConnection => CenterLeft.addToXAxis(ConnectionDepth);
    public Vector3d CenterRightConnection => CenterRight.addToXAxis(-ConnectionDepth);

    /// <summary>The way round the footprint.</summary>
    public decimal UmfangXZ => 2 * XScale + 2 * ZScale;

    public IReadOnlyList<Vector3d> PointsBase => [BottomLeftBack, BottomLeftFront, BottomRightBack, BottomRightFront];

    /// <summary>Whether the box runs along x; a square one does.</summary>
    public bool isHorizontal => XScale >= ZScale;

    public bool isVertical => !isHorizontal;

    /// <summary>The footprint with y as its upper edge, the largest z.</summary>
    public CustomRect.CRect GetRect() => new(leftX, backZ, XScale, ZScale);

    /// <summary>The footprint with y as its lower edge, the smallest z.</summary>
    public CustomRect.CRect GetReverseRect() => new(leftX, frontZ, XScale, ZScale);

    /// <summary>Whether a place of the world lies in the box; its right and back face are already outside.</summary>
    public bool Contains(Vector3d point) =>
        GetReverseRect().Contains(point.ReturnSwapedYZVec()) && point.y >= bottomY && point.y <= topY;

    /// <summary>Whether both boxes overlap or touch, the other one grown by the offset on every side.</summary>
    public bool Intersects(ScaleMesh bounds, decimal offset = 0m)
    {
        var grow = new Vector3d(offset);
        return Vector3d.Min(Min, bounds.Max + grow) == Min && Vector3d.Max(Max, bounds.Min - grow) == Max;
    }

    /// <summary>All other active boxes that overlap or touch this one, or only those of a name.</summary>
    public List<ScaleMesh> FindCollidingMeshs(string? byName = null) =>
    [
        .. Object.World.Active<ScaleMesh>()
            .Where(box => box != this && (byName is null || box.Object.Name == byName) && box.Intersects(this)),
    ];
}
