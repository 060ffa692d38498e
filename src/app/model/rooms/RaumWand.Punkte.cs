using Pelvora.Core;
using Pelvora.GeometryKernel;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// The points of a wall's lower edge. Left is the end with the smaller x or z.
public sealed partial class RaumWand
{
    // How high the pipes of the ground storey run, and how much higher those of each further one.
    private const decimal Rohrhoehe = 0.4m;
    private const decimal Geschosshoehe = 2.8m;

    public Vector3d BottomLeftOuterPoint => Box.BottomFrontLeftOuterPoint(Ausrichtung);
    public Vector3d BottomRightOuterPoint => Box.BottomRightBackOuterPoint(Ausrichtung);

    /// <summary>On the centre line of the wall, as its other end.</summary>
    public Vector3d BottomLeftCenterPoint => CenterPoint(-Box.Extents);
    public Vector3d BottomRightCenterPoint => CenterPoint(Box.Extents);

    /// <summary>Where pipes that run round the room begin to follow the wall, and where they leave it.</summary>
    public Vector3d BottomLeftOuterPointStorey => (IsRightHanded ? BottomLeftOuterPoint : BottomRightOuterPoint).newYVec(PipeY);
    public Vector3d BottomRightOuterPointStorey => (IsRightHanded ? BottomRightOuterPoint : BottomLeftOuterPoint).newYVec(PipeY);

    /// <summary>In m².</summary>
    public decimal BaseArea => ScaleX * ScaleZ;

    /// <summary>Whether it runs along x.</summary>
    public bool IsHorizontal => Ausrichtung == WandAusrichtung.none ? Box.isHorizontal : Ausrichtung is WandAusrichtung.oben or WandAusrichtung.unten;

    // Counter-clockwise the way leads along these from the smaller to the larger coordinate.
    private bool IsRightHanded => Ausrichtung is WandAusrichtung.rechts or WandAusrichtung.unten;

    private decimal PipeY => (ParentRaum.Geschoss.SortNum - 1) * Geschosshoehe + Rohrhoehe;

    /// <summary>Takes the wall to another side of its room, and stores that.</summary>
    public void ChangeAusrichtung(WandAusrichtung newAusr) => SetTogether(() => (Ausrichtung, Name) = (newAusr, GetName(newAusr, UUID)));

    /// <summary>The long edges of its footprint, as a part of the storey's outline that still knows its record.</summary>
    public WallLines GetWallLines()
    {
        var lines = WallLineConverter.createWallLineList([this], isAussen: false)[0];
        lines.isAussenwand = true;
        return lines;
    }

    private Vector3d CenterPoint(Vector3d towards) => new(
        PositionX + (IsHorizontal ? towards.x : 0), Box.bottomY, PositionZ + (IsHorizontal ? 0 : towards.z));
}
