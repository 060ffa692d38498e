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
        if (grundriss.Region.IsEmpty)
            return [];

        var pitch = Run.ToMillimetres(kachel + PlanWand.Dicke);
        var free = new List<Rect64>();
        var region = FillSteps(grundriss.Region);
        var runs = region.Runs.ToList();
        var taken = region;
        // Where another wall lies a little further out, the places before both end in one line.
        foreach (var run in runs)
        {
            var further = runs.Where(other => other.IsHorizontal == run.IsHorizontal).Select(other => (other.Line - run.Line) * run.Outwards)
                .Where(way => way is > 0 and < Raumverbindung.SmallestRoom).DefaultIfEmpty().Max();
            if (further > 0)
                Take(Region.Swept([run], run.Line + run.Outwards * (further + pitch)), inColumns: run.IsHorizontal, Raumverbindung.SmallestRoom);
        }

        foreach (var rect in Algorithms.MinimumDissectionIntoRectanglesOfARectilinearPolygon(FrameAndHouse(region, pitch)))
            Take(Rectangle(rect), inColumns: true, Raumverbindung.SmallestRoom);

        // The dissection sees one block from outside, and misses a stretch here and there.
        foreach (var run in runs)
        {
            foreach (var stretch in FindUntaken(run, taken).Where(stretch => stretch.Length >= ShortestMillimetres))
                Take(Region.Swept([stretch], run.Line + run.Outwards * pitch), inColumns: run.IsHorizontal);
        }
        return free.ConvertAll(place => Run.ToMetres(region == grundriss.Region ? place : Trim(place, grundriss.Region)));

        // What is left of a rectangle is no place of its own where it is narrower than this.
        void Take(Region rectangle, bool inColumns, long narrowest = 0)
        {
            var places = (rectangle - taken).CutIntoRectangles(inColumns).Where(place => Math.Min(place.Width, place.Height) >= narrowest).ToList();
            free.AddRange(places);
            taken = Region.Union([taken, .. places.Select(place => Region.Rectangle(new(place.left, place.top), new(place.right, place.bottom)))]);
        }
    }

    // Beside a wall that counts as longer than it is, since it lies in line with the next one, a place ends where the wall does.
    private static Rect64 Trim(Rect64 place, Region house)
    {
        var walls = Region.RunsOf(place.AsPath()).SelectMany(side => house.Runs.Where(side.IsBackToBack)).ToLookup(wall => wall.Side);
        var (upright, level) = (walls[Side.links].Concat(walls[Side.rechts]).ToList(), walls[Side.unten].Concat(walls[Side.oben]).ToList());
        var (left, right) = (level.Select(wall => wall.From).DefaultIfEmpty(place.left).Min(), level.Select(wall => wall.To).DefaultIfEmpty(place.right).Max());
        var (low, high) = (upright.Select(wall => wall.From).DefaultIfEmpty(place.top).Min(), upright.Select(wall => wall.To).DefaultIfEmpty(place.bottom).Max());
        return new Rect64(
            IsEnd(left - place.left, Side.rechts) ? left : place.left, IsEnd(low - place.top, Side.oben) ? low : place.top,
            IsEnd(place.right - right, Side.links) ? right : place.right, IsEnd(place.bottom - high, Side.unten) ? high : place.bottom);

        // Unless another wall stands across that end.
        bool IsEnd(long way, Side across) => way is > 0 and <= 2 * Run.HalfWall && !walls[across].Any();
    }

    private static Region Rectangle(CustomRect rect) =>
        Region.Rectangle(Region.Corner(rect.XMin, rect.YMin), Region.Corner(rect.XMax, rect.YMin - rect.Height));

    // A side that lies behind the next one by no more than a wall is thick counts as in line with it: a room behind both is back to back with
    // each of them.
    private static Region FillSteps(Region region)
    {
        var reach = region.Grow(2 * Run.HalfWall);
        while (FindSteps(region).Where(reach.Covers).ToList() is [var step, ..])
            region += step;
        return region;
    }

    private static IEnumerable<Region> FindSteps(Region region)
    {
        foreach (var runs in region.Rings.Select(ring => Region.RunsOf(ring).ToList()))
        {
            for (var i = 0; i < runs.Count; i++)
            {
                var (before, after) = (runs[i], runs[(i + 2) % runs.Count]);
                if (before.Side != after.Side || runs[(i + 1) % runs.Count].Length > 2 * Run.HalfWall)
                    continue;
                var (back, front) = (after.Line - before.Line) * before.Outwards > 0 ? (before, after) : (after, before);
                yield return Region.Swept([back], front.Line);
            }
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
