using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>The exact place of a wall, floor or tile on the floor plan. Left is the smaller x, front the smaller z.</summary>
public readonly partial record struct DecimalBox(Vector3d Center, Vector3d Size)
{
    // How far inside a face its connection point lies.
    private const decimal ConnectionDepth = 0.05m;

    public decimal ExtensXMax => Size.x / 2;
    public decimal ExtensYMax => Size.y / 2;
    public decimal ExtensZMax => Size.z / 2;
    public Vector3d Extents => Size / 2;
    public Vector3d Min => Center - Extents;
    public Vector3d Max => Center + Extents;

    public decimal leftX => Center.x - ExtensXMax;
    public decimal rightX => Center.x + ExtensXMax;
    public decimal bottomY => Center.y - ExtensYMax;
    public decimal topY => Center.y + ExtensYMax;
    public decimal frontZ => Center.z - ExtensZMax;
    public decimal backZ => Center.z + ExtensZMax;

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
    public decimal UmfangXZ => 2 * Size.x + 2 * Size.z;

    public IReadOnlyList<Vector3d> PointsBase => [BottomLeftBack, BottomLeftFront, BottomRightBack, BottomRightFront];

    /// <summary>Whether the box runs along x; a square one does.</summary>
    public bool isHorizontal => Size.x >= Size.z;

    public bool isVertical => !isHorizontal;

    /// <summary>The footprint with y as its upper edge, the largest z.</summary>
    public CustomRect.CRect GetRect() => new(leftX, backZ, Size.x, Size.z);

    /// <summary>The footprint with y as its lower edge, the smallest z.</summary>
    public CustomRect.CRect GetReverseRect() => new(leftX, frontZ, Size.x, Size.z);

    /// <summary>Whether a place of the world lies in the box; its right and back face are already outside.</summary>
    public bool Contains(Vector3d point) =>
        GetReverseRect().Contains(point.ReturnSwapedYZVec()) && point.y >= bottomY && point.y <= topY;

    /// <summary>Whether both boxes overlap or touch, the other one grown by the offset on every side.</summary>
    public bool Intersects(DecimalBox bounds, decimal offset = 0m)
    {
        var grow = new Vector3d(offset);
        return Vector3d.Min(Min, bounds.Max + grow) == Min && Vector3d.Max(Max, bounds.Min - grow) == Max;
    }
}
