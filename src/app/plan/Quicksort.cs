using static Pelvora.GeometryKernel.CustomRect;

namespace Pelvora.Plan;

/// <summary>The orders of tiles: row by row, beginning with the row next to the origin.</summary>
public static class Quicksort
{
    /// <summary>Rows of one x; within each the tile next to the origin first.</summary>
    public static IReadOnlyList<CRect> SortXThenZ(IEnumerable<CRect> kacheln) =>
        [.. ByRow(kacheln, MitteX).ThenBy(kachel => Math.Abs(MitteZ(kachel)))];

    /// <summary>Rows of one x; within each the farthest tile first.</summary>
    public static IReadOnlyList<CRect> SortXThenZReverse(IEnumerable<CRect> kacheln) =>
        [.. ByRow(kacheln, MitteX).ThenByDescending(kachel => Math.Abs(MitteZ(kachel)))];

    /// <summary>Rows of one z; within each the tile next to the origin first.</summary>
    public static IReadOnlyList<CRect> SortZThenX(IEnumerable<CRect> kacheln) =>
        [.. ByRow(kacheln, MitteZ).ThenBy(kachel => Math.Abs(MitteX(kachel)))];

    // Rows at both sides of the origin stay apart.
    private static IOrderedEnumerable<CRect> ByRow(IEnumerable<CRect> kacheln, Func<CRect, decimal> row) =>
        kacheln.OrderBy(kachel => Math.Abs(row(kachel))).ThenBy(row);

    private static decimal MitteX(CRect kachel) => kachel.x + kachel.width / 2;

    private static decimal MitteZ(CRect kachel) => kachel.y - kachel.height / 2;
}
