using System.Diagnostics;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.GeometryKernel;

// The corners of a wall that stands on a given side of its room. The outer face is the one away from the room.
public readonly partial record struct DecimalBox
{
    // How far inside the wall its control points lie.
    private const decimal ControlDepth = 0.05m;

    public Vector3d BottomFrontLeftOuterPoint(WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: true, isFarEnd: false);

    public Vector3d BottomRightBackOuterPoint(WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: true, isFarEnd: true);

    public Vector3d BottomLeftFrontInnerPoint(WandAusrichtung ausrichtung)
    {
        if (ausrichtung is WandAusrichtung.none)
            Debug.WriteLine("Keine Wandausrichtung");
        return BottomCorner(ausrichtung, isOuter: false, isFarEnd: false);
    }

    public Vector3d BottomRightBackInnerPoint(WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: false, isFarEnd: true);

    /// <summary>Both bottom corners of the outer face.</summary>
    public Vector3d[] GetAussenPunkte(WandAusrichtung ausrichtung) => ausrichtung switch
    {
        WandAusrichtung.links => [BottomLeftBack, BottomLeftFront],
        WandAusrichtung.rechts => [BottomRightFront, BottomRightBack],
        WandAusrichtung.oben => [BottomRightBack, BottomLeftBack],
        WandAusrichtung.unten => [BottomRightFront, BottomLeftFront],
        _ => [Vector3d.zero, Vector3d.zero],
    };

    /// <summary>A point just inside either end of the wall.</summary>
    public Vector3d[] BerechneVersatzKontrollPunkte(bool isScaleMeshHorizontal) =>
    [
        BottomLeftFront + new Vector3d(ControlDepth, 0m, ControlDepth),
        isScaleMeshHorizontal
            ? BottomRightFront + new Vector3d(-ControlDepth, 0m, ControlDepth)
            : BottomLeftBack + new Vector3d(ControlDepth, 0m, -ControlDepth),
    ];

    private Vector3d BottomCorner(WandAusrichtung ausrichtung, bool isOuter, bool isFarEnd) => ausrichtung switch
    {
        WandAusrichtung.links => new(isOuter ? leftX : rightX, bottomY, isFarEnd ? backZ : frontZ),
        WandAusrichtung.rechts => new(isOuter ? rightX : leftX, bottomY, isFarEnd ? backZ : frontZ),
        WandAusrichtung.oben => new(isFarEnd ? rightX : leftX, bottomY, isOuter ? backZ : frontZ),
        WandAusrichtung.unten => new(isFarEnd ? rightX : leftX, bottomY, isOuter ? frontZ : backZ),
        _ => new(isFarEnd ? rightX : leftX, bottomY, 0m),
    };
}
