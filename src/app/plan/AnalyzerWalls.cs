using Pelvora.Core;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Writes a storey as the wall lines that CAD programs read: its outline, and what is left of the inner walls between.</summary>
public static class AnalyzerWalls
{
    /// <param name="oeffnungen">The doors and windows of the storey.</param>
    public static CadGeschoss UpdateInnerOutterWalls(this PlanGeschoss geschoss, IEnumerable<PlanOeffnung> oeffnungen)
    {
        var waende = geschoss.Raeume.SelectMany(raum => raum.AnalyzeRoom().RaumWaende).ToList();
        var outline = WallLineConverter.createWallLineList(geschoss.ErstelleGrundriss().RaumWaende, isAussen: true);
        var (outer, inner) = SortOutInnerOutterWalls(outline, WallLineConverter.createWallLineList(waende, isAussen: false));

        // Both rooms bring the wall between them along; one of the two stays.
        inner = trimWalls(inner, outline);
        List<WallLines> lines = [.. outline, .. inner];
        lines.removeDuplicates(inner);
        lines.removeCoveredWalls(inner);

        // A line is kept with whichever wall has none yet.
        var rows = waende.Zip(lines, (wand, line) => (wand.UUID, Line: line)).ToList();
        var waendeById = waende.ToDictionary(wand => wand.UUID);
        return new CadGeschoss(
            rows.ToDictionary(row => row.UUID, row => WallLineConverter.WallLines2WallData(row.Line)),
            outer.Select(WallLines.toGuid).ToHashSet(),
            [.. oeffnungen.Select(oeffnung => AnalyzeBuildingElements.Zuweisen(oeffnung, waendeById, rows)).OfType<CadOeffnung>()],
            AnalyzeBuildingElements.HeizungenZuweisen(geschoss));
    }

    private static (List<WallLines> Outer, List<WallLines> Inner) SortOutInnerOutterWalls(List<WallLines> outline, List<WallLines> rooms)
    {
        var isOuter = rooms.ToLookup(wall => wall.isDeckungsgleich(outline) || wall.isPartOf(outline));
        return ([.. isOuter[true]], [.. isOuter[false]]);
    }

    private static List<WallLines> trimWalls(List<WallLines> inner, List<WallLines> outline) =>
        inner.ConvertAll(wall => outline.Aggregate(wall, (rest, outer) => rest.Subtract(outer, outer.IsHorizontal)));
}
