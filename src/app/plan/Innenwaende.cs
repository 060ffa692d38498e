using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Tells the walls between rooms from those to the open air.</summary>
public static class Innenwaende
{
    /// <summary>From each wall to the walls of other rooms that stand back to back with it, if only along a stretch.</summary>
    public static ILookup<Guid, Guid> FindNachbarwaende(IEnumerable<Grundriss> raeume)
    {
        // Walls that are back to back lie in the same band of the plan, or in the next one.
        const long Band = 2 * Run.HalfWall;
        var baender = raeume.SelectMany(raum => raum.Traces.Select(trace => (Raum: raum, trace.Run, trace.Wand.UUID)))
            .ToLookup(wand => (wand.Run.IsHorizontal, Nummer: wand.Run.Line / Band));
        return (
            from band in baender
            from wand in band
            from next in (long[])[-1, 0, 1]
            from nachbar in baender[band.Key with { Nummer = band.Key.Nummer + next }]
            where nachbar.Raum != wand.Raum && wand.Run.IsBackToBack(nachbar.Run) && IsRoomBehind(wand.Run, nachbar.Run)
            select (wand.UUID, Nachbar: nachbar.UUID)).ToLookup(pair => pair.UUID, pair => pair.Nachbar);
    }

    /// <summary>What lies between rooms back to back, from centre line to centre line: it is wall too.</summary>
    /// <param name="geschoss">The shape of the storey with these rooms.</param>
    public static IEnumerable<CustomRect.CRect> FindFugen(this Grundriss geschoss, IEnumerable<Grundriss> raeume) =>
        (geschoss.Region - Region.Union([.. raeume.Select(raum => raum.Region)])).CutIntoRectangles(inColumns: true).Select(Run.ToMetres);

    // Measured rooms often reach a little past the next one. Up to the thickness of a wall that is their own end wall, and no room.
    internal static bool IsRoomBehind(Run run, Run other) => run.Overlap(other) is > 0 and var overlap && (overlap > 2 * Run.HalfWall || overlap == run.Length);
}
