using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Plan;

public static class AnalyzeRoomWalls
{
    /// <summary>The shape of a room. Its walls get their side and number from the walk round the room, whatever they had before.</summary>
    public static Grundriss AnalyzeRoom(this PlanRaum raum)
    {
        var walls = raum.RaumWaende;
        var lines = walls.Select(wand => Run.Along(wand.Box)).ToList();
        var rings = WandRings.FindRings(lines);
        var region = Region.Within([.. rings.Select(ring => WandRings.FindCorners(ring.Select(wall => lines[wall])))]);

        var runs = region.Runs.ToList();
        var closed = rings
            .SelectMany(ring => ring)
            .Select(wall => (Wall: wall, Run: FindRun(runs, lines[wall])))
            .Where(wall => wall.Run >= 0)
            .OrderBy(wall => wall.Run)
            .ThenBy(wall => runs[wall.Run].Side is Side.unten or Side.rechts ? lines[wall.Wall].From : -lines[wall.Wall].From)
            .ToList();
        return new Grundriss(
            region,
            [.. closed.Select((wall, i) => OnRun(walls[wall.Wall], lines[wall.Wall], runs[wall.Run], i))],
            [.. walls.Where((_, i) => !closed.Exists(wall => wall.Wall == i))]);
    }

    private static WandTrace OnRun(PlanWand wand, Run line, Run run, int sortNum) =>
        new(wand with { Ausrichtung = run.Side, SortNum = sortNum }, run.Beside(line));

    // The run that a wall covers most of. It may lie a little beside its line when it is one of several pieces.
    private static int FindRun(List<Run> runs, Run wall)
    {
        var (found, most) = (-1, 0L);
        for (var i = 0; i < runs.Count; i++)
        {
            var covered = runs[i].IsHorizontal == wall.IsHorizontal ? runs[i].Overlap(wall) - Math.Abs(runs[i].Line - wall.Line) : 0;
            if (covered > most)
                (found, most) = (i, covered);
        }
        return found;
    }
}
