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
            where other.Run.Side != trace.Run.Side && other.Run.Overlap(trace.Run) > 0
            select (trace.Wand.UUID, Nachbar: other.Wand.UUID)).ToLookup(pair => pair.UUID, pair => pair.Nachbar);
    }
}
