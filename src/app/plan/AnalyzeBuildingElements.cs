using Pelvora.Core;
using Pelvora.GeometryKernel;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Plan;

/// <summary>Ties doors, windows and heating surfaces to the walls and rooms of a storey for CAD programs.</summary>
internal static class AnalyzeBuildingElements
{
    // At this height those programs expect the point to which a door opens.
    private const decimal OpenPointHeight = 0.4m;

    /// <summary>The opening in the last wall line that holds its middle; none where it lies in no line.</summary>
    public static CadOeffnung? Zuweisen(
        PlanOeffnung oeffnung, IReadOnlyDictionary<Guid, PlanWand> waende, List<(Guid UUID, WallLines Line)> lines)
    {
        var element = oeffnung.Element;
        if (element.ParentRaumwaende.Select(waende.GetValueOrDefault).OfType<PlanWand>().FirstOrDefault() is not { } wand)
            return null;

        var box = BoxOf(oeffnung, wand.Box);
        var (uuid, line) = lines.FindLast(row => row.Line.IsPointInsideXZArea(box.Center));
        if (line is null)
            return null;

        var corners = CornersOf(box, line.Ausrichtung);
        var inwards = Vector3d.Normalize(corners[3] - corners[0]);
        var openPoint = (corners[3] + inwards * element.Breite).newYVec(OpenPointHeight);
        Data3D umriss = element.Art is Tervana_Bauteil.Tuer
            ? new Tuer3D { data3d = ToRecord([.. corners, openPoint, corners[0]]) }
            : new Fenster3D { data3d = ToRecord(corners), fensterPositionsHoehe = (double)oeffnung.Bruestung };
        umriss.height = (double)oeffnung.Hoehe;
        return new CadOeffnung(element.UUID, uuid, umriss);
    }

    /// <summary>From each heating surface to its room.</summary>
    public static Dictionary<Guid, Guid> HeizungenZuweisen(PlanGeschoss geschoss) => (
        from heizung in geschoss.Elemente
        where heizung.Art is Tervana_Bauteil.Heizung
        from raum in geschoss.Raeume
        where raum.RaumWaende.Any(wand => heizung.ParentRaumwaende.Contains(wand.UUID))
        select (heizung.UUID, raum.UUID)).ToDictionary();

    private static DecimalBox BoxOf(PlanOeffnung oeffnung, DecimalBox wall)
    {
        var (mitte, breite) = (oeffnung.Element.Mitte, oeffnung.Element.Breite);
        var middle = wall.Center.newYVec(wall.bottomY + oeffnung.Bruestung + oeffnung.Hoehe / 2);
        return wall.isHorizontal
            ? new DecimalBox(middle.newXVec(mitte), new Vector3d(breite, oeffnung.Hoehe, wall.Size.z))
            : new DecimalBox(middle.newZVec(mitte), new Vector3d(wall.Size.x, oeffnung.Hoehe, breite));
    }

    // Along the outer face and back along the inner one.
    private static Vector3d[] CornersOf(DecimalBox box, WandAusrichtung side) => side switch
    {
        WandAusrichtung.unten => [box.BottomRightFront, box.BottomLeftFront, box.BottomLeftBack, box.BottomRightBack],
        WandAusrichtung.oben => [box.BottomLeftBack, box.BottomRightBack, box.BottomRightFront, box.BottomLeftFront],
        WandAusrichtung.links => [box.BottomLeftFront, box.BottomLeftBack, box.BottomRightBack, box.BottomRightFront],
        _ => [box.BottomRightBack, box.BottomRightFront, box.BottomLeftFront, box.BottomLeftBack],
    };

    private static List<Vector3dClass> ToRecord(Vector3d[] points) => [.. points.Select(point => point.ToVec3Class())];
}
