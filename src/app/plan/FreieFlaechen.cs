using Clipper2Lib;
using Pelvora.GeometryKernel;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

/// <summary>Finds where further rooms can be drawn: free rectangles along all outer walls of a storey, also in its courtyards.</summary>
public static class FreieFlaechen
{
    private const long ShortestMillimetres = 500;

    /// <summary>Rectangles from centre line to centre line that overlap neither rooms nor each other.</summary>
    /// <param name="kachel">The edge of a tile.</param>
    public static IReadOnlyList<CustomRect.CRect> ExpandGrundriss(this Grundriss grundriss, decimal kachel)
    {
        var region = grundriss.Region;
        if (region.IsEmpty)
            return [];

        var pitch = Run.ToMillimetres(kachel + PlanWand.Dicke);
        var free = new List<Rect64>();
        var taken = region;
        foreach (var rect in Algorithms.MinimumDissectionIntoRectanglesOfARectilinearPolygon(FrameAndHouse(region, pitch)))
            Take(Region.Rectangle(Region.Corner(rect.XMin, rect.YMin), Region.Corner(rect.XMax, rect.YMin - rect.Height)), inColumns: true);

        // The dissection sees one block from outside, and misses a stretch here and there.
        foreach (var run in region.Runs)
        {
            foreach (var stretch in FindUntaken(run, taken).Where(stretch => stretch.Length >= ShortestMillimetres))
                Take(Region.Swept([stretch], run.Line + run.Outwards * pitch), inColumns: run.IsHorizontal);
        }
        return free.ConvertAll(rect => new CustomRect.CRect(
            Run.ToMetres(rect.left), Run.ToMetres(rect.bottom), Run.ToMetres(rect.Width), Run.ToMetres(rect.Height)));

        void Take(Region rectangle, bool inColumns)
        {
            free.AddRange((rectangle - taken).CutIntoRectangles(inColumns));
            taken += rectangle;
        }
    }

    private static IEnumerable<Run> FindUntaken(Run run, Region taken) =>
        from ring in (Region.Swept([run], run.Line + run.Outwards) - taken).Rings
        let bounds = Clipper.GetBounds(ring)
        select run.IsHorizontal ? run with { From = bounds.left, To = bounds.right } : run with { From = bounds.top, To = bounds.bottom };

    // The dissection wants the frame counter-clockwise and the inner faces of the house clockwise, from its lowest upper wall on.
    private static string FrameAndHouse(Region region, long pitch)
    {
        var text = new PointString();
        var bounds = region.Bounds;
        var frame = Region.Rectangle(new(bounds.left - pitch, bounds.top - pitch), new(bounds.right + pitch, bounds.bottom + pitch));
        foreach (var corner in frame.Rings[0])
            text.addPoint(Run.ToMetres(corner.X), Run.ToMetres(corner.Y));
        text.addString("\n");

        var house = region.Rings.MaxBy(Clipper.Area)!;
        var runs = Region.RunsOf(house).ToList();
        var first = runs.IndexOf(runs.Where(run => run.Side is Side.oben).MinBy(run => (run.Line, run.From)));
        for (var i = first + house.Count; i > first; i--)
        {
            var (before, after) = (runs[(i - 1) % house.Count], runs[i % house.Count]);
            var (upright, level) = before.IsHorizontal ? (after, before) : (before, after);
            text.addPoint(InnerFace(upright), InnerFace(level));
        }
        return text.PointStr;
    }

    private static decimal InnerFace(Run run) => Run.ToMetres(run.Line - run.Outwards * Run.HalfWall);
}
