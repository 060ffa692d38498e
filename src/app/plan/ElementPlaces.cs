using Pelvora.Core;
using Pelvora.GeometryKernel;

namespace Pelvora.Plan;

/// <summary>Lets doors, windows and heating surfaces follow their walls.
/// Each keeps its place along the wall, or moves into the clear length that is left.</summary>
internal sealed class ElementPlaces(
    ILookup<Guid, PlanWand> touched, IEnumerable<PlanWand> untouched, IEnumerable<(Trace Trace, PlanRaum Raum)> traces)
{
    private readonly ILookup<Guid, PlanWand> m_untouched = untouched.ToLookup(wand => wand.UUID);
    private readonly ILookup<Guid, (Trace Trace, PlanRaum Raum)> m_traces = traces.ToLookup(trace => trace.Trace.Wand.UUID);

    /// <summary>The element on its new wall or walls, itself where nothing changed, and none where it has no place any more.</summary>
    public PlanElement? Follow(PlanElement element)
    {
        var slots = element.ParentRaumwaende.Select(id => FindWall(id, element)).ToList();
        var walls = slots.OfType<PlanWand>().ToList();
        if (walls.Count == 0)
            return null;
        if (slots.Zip(element.ParentRaumwaende).All(slot => IsUnchanged(slot.First, slot.Second)))
            return element;

        // A door leads through both walls: it needs a stretch that they share.
        var from = walls.Max(wand => Run.ToMetres(Run.Of(wand).From)) + PlanWand.Dicke / 2;
        var to = walls.Min(wand => Run.ToMetres(Run.Of(wand).To)) - PlanWand.Dicke / 2;
        var isTooWide = element.Breite > to - from;
        if (isTooWide && element.Art is not EnumClasses.Tervana_Bauteil.Heizung)
            return null;

        var half = element.Breite / 2;
        return element with
        {
            ParentRaumwaende = [.. slots.Select(wand => wand?.UUID ?? Guid.Empty)],
            Mitte = isTooWide ? (from + to) / 2 : Math.Clamp(element.Mitte, from + half, to - half),
        };
    }

    // The wall that the element's own stretch of the old one became part of.
    private PlanWand? FindWall(Guid id, PlanElement element)
    {
        if (touched[id].FirstOrDefault() is not { } old)
            return m_untouched[id].FirstOrDefault();

        var stretch = StretchOf(element, Run.Of(old));
        return (
            from trace in m_traces[id]
            where trace.Trace.Run.Overlap(stretch) > 0
            from wand in trace.Raum.RaumWaende
            let run = Run.Of(wand)
            where run.Side == trace.Trace.Wand.Ausrichtung && trace.Trace.LeadsTo(run)
            orderby run.Overlap(stretch) descending
            select wand).FirstOrDefault();
    }

    // Old plans may hold elements beside their wall: those count as standing at its end.
    private static Run StretchOf(PlanElement element, Run wall)
    {
        var middle = Math.Clamp(Run.ToMillimetres(element.Mitte), wall.From, wall.To);
        var half = Math.Max(1, Run.ToMillimetres(element.Breite / 2));
        return wall with { From = middle - half, To = middle + half };
    }

    private bool IsUnchanged(PlanWand? wand, Guid old) =>
        wand is null ? old == Guid.Empty : wand.UUID == old && (touched[old].FirstOrDefault()?.Box ?? wand.Box) == wand.Box;
}
