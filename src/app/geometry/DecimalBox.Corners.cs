using System.Diagnostics;
using Pelvora.Core;

namespace Pelvora.GeometryKernel;

// The corners of a wall that stands on a given side of its room. The outer face is the one away from the room.
public readonly partial record struct DecimalBox
{
    // How far inside the wall its control points lie.
    private const decimal ControlDepth = 0.05m;

    public Vector3d BottomFrontLeftOuterPoint(EnumClasses.WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: true, isFarEnd: false);

    public Vector3d BottomRightBackOuterPoint(EnumClasses.WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: true, isFarEnd: true);

    public Vector3d BottomLeftFrontInnerPoint(EnumClasses.WandAusrichtung ausrichtung)
    {
        if (ausrichtung is EnumClasses.WandAusrichtung.none)
            Debug.WriteLine("Keine Wandausrichtung");
        return BottomCorner(ausrichtung, isOuter: false, isFarEnd: false);
    }

    public Vector3d BottomRightBackInnerPoint(EnumClasses.WandAusrichtung ausrichtung) => BottomCorner(ausrichtung, isOuter: false, isFarEnd: true);

    /// <summary>Both bottom corners of the outer face.</summary>
    public Vector3d[] GetAussenPunkte(EnumClasses.WandAusrichtung ausrichtung) => ausrichtung switch
    {
        EnumClasses.WandAusrichtung.links => [BottomLeftBack, BottomLeftFront],
        EnumClasses.WandAusrichtung.rechts => [BottomRightFront, BottomRightBack],
        EnumClasses.WandAusrichtung.oben => [BottomRightBack, BottomLeftBack],
        EnumClasses.WandAusrichtung.unten => [BottomRightFront, BottomLeftFront],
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

    private Vector3d BottomCorner(EnumClasses.WandAusrichtung ausrichtung, bool isOuter, bool isFarEnd) => ausrichtung switch
    {
        EnumClasses.WandAusrichtung.links => new(isOuter ? leftX : rightX, bottomY, isFarEnd ? backZ : frontZ),
        EnumClasses.WandAusrichtung.rechts => new(isOuter ? rightX : leftX, bottomY, isFarEnd ? backZ : frontZ),
        EnumClasses.WandAusrichtung.oben => new(isFarEnd ? rightX : leftX, bottomY, isOuter ? backZ : frontZ),
        EnumClasses.WandAusrichtung.unten => new(isFarEnd ? rightX : leftX, bottomY, isOuter ? frontZ : backZ),
        _ => new(isFarEnd ? rightX : leftX, bottomY, 0m),
    };
}
