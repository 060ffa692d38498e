using Pelvora.Core;

namespace Pelvora.Plan;

/// <summary>Where a room gets its first door, window or heating surface by itself.</summary>
public static class Einrichtung
{
    // From the corner of a room to the middle of its door.
    private const long Eckabstand = 750;
    private const long Wandstaerke = 50;

    // Outer faces included, a door needs so much of a wall that is shared.
    private const long ShortestShared = 890;

    /// <summary>The places for a door into a room next door, wall by wall.</summary>
    public static IEnumerable<(PlanWand Wand, decimal Mitte)> FindTuerplaetze(this PlanGeschoss geschoss, PlanRaum raum) =>
        from wand in raum.RaumWaende
        let run = Run.Of(wand)
        from nachbar in geschoss.Raeume.Where(other => other != raum).SelectMany(other => other.RaumWaende).Select(Run.Of)
        where run.IsBackToBack(nachbar)
        let mitte = FindTuerplatz(run, nachbar)
        where mitte is not null
        select (wand, Run.ToMetres(mitte.Value));

    /// <summary>The middles of all walls that see nothing but open country.</summary>
    public static IEnumerable<(PlanWand Wand, decimal Mitte)> FindAussenplaetze(this PlanGeschoss geschoss, PlanRaum raum)
    {
        var runs = geschoss.Raeume.SelectMany(other => other.RaumWaende).Select(Run.Of).ToList();
        foreach (var wand in raum.RaumWaende)
        {
            var run = Run.Of(wand);
            var mitte = (run.From + run.To) / 2;
            if (!runs.Exists(other => other != run && other.IsHorizontal == run.IsHorizontal
                && (other.Line - run.Line) * run.Outwards >= 0 && other.From <= mitte && mitte <= other.To))
                yield return (wand, Run.ToMetres(mitte));
        }
    }

    // At the end of the wall that the neighbour reaches; the upper or right one where it reaches both.
    private static long? FindTuerplatz(Run run, Run nachbar)
    {
        var (reachesFrom, reachesTo) = (nachbar.From <= run.From, nachbar.To >= run.To);
        if (reachesFrom && reachesTo)
            return run.To + Run.HalfWall - Eckabstand - Wandstaerke;
        if (run.Overlap(nachbar) + 2 * Run.HalfWall < ShortestShared)
            return null;
        return reachesTo ? run.To + Run.HalfWall - Eckabstand : reachesFrom ? run.From - Run.HalfWall + Eckabstand : null;
    }
}
