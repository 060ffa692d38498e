namespace Pelvora.Plan;

/// <summary>Tells the walls between rooms from those to the open air.</summary>
public static class Innenwaende
{
    /// <summary>From each wall to the walls of other rooms that stand back to back with it, if only along a stretch.</summary>
    public static ILookup<Guid, Guid> FindNachbarwaende(IEnumerable<Grundriss> raeume)
    {
        var traces = raeume.SelectMany(raum => raum.Traces).ToLookup(trace => (trace.Run.IsHorizontal, trace.Run.Line));
        return (
            from line in traces
            from trace in line
            from other in line
            where other.Run.Side != trace.Run.Side && IsRoomBehind(trace.Run, other.Run)
            select (trace.Wand.UUID, Nachbar: other.Wand.UUID)).ToLookup(pair => pair.UUID, pair => pair.Nachbar);
    }

    // Measured rooms often reach a little past the next one. Up to the thickness of a wall that is their own end wall, and no room.
    private static bool IsRoomBehind(Run run, Run other) => run.Overlap(other) is > 0 and var overlap && (overlap > 2 * Run.HalfWall || overlap == run.Length);
}
