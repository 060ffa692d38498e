using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Plan;

/// <summary>Lets doors, windows and heating surfaces follow their walls.
/// Each keeps its place along the wall, or moves into the clear length that is left.</summary>
internal sealed class ElementPlaces
{
    // The walls of the rooms that change or go, as they were; those of the changed rooms as they are now; and all others.
    private readonly ILookup<Guid, PlanWand> m_old;
    private readonly List<PlanWand> m_new;
    private readonly ILookup<Guid, PlanWand> m_others;

    // What remains of the old walls, by their Guids.
    private readonly ILookup<Guid, (WandTrace Trace, PlanRaum Raum)> m_traces;

    /// <param name="geschoss">The storey before the change.</param>
    /// <param name="changed">The changed rooms as they are now.</param>
    /// <param name="gone">The rooms that went into others.</param>
    /// <param name="traces">What remains of old walls, each piece with its changed room.</param>
    public ElementPlaces(
        PlanGeschoss geschoss, IReadOnlyList<PlanRaum> changed, IReadOnlyList<PlanRaum> gone,
        IEnumerable<(WandTrace Trace, PlanRaum Raum)> traces)
    {
        var touched = changed.Concat(gone).Select(raum => raum.UUID).ToHashSet();
        var waende = geschoss.Raeume
            .SelectMany(raum => raum.RaumWaende.Select(wand => (Wand: wand, IsTouched: touched.Contains(raum.UUID))))
            .ToLookup(wand => wand.IsTouched, wand => wand.Wand);
        m_old = waende[true].ToLookup(wand => wand.UUID);
        m_others = waende[false].ToLookup(wand => wand.UUID);
        m_new = [.. changed.SelectMany(raum => raum.RaumWaende)];
        m_traces = traces.ToLookup(trace => trace.Trace.Wand.UUID);
    }

    /// <summary>The element on its walls as they are now, itself where nothing changed, and none where it has no place any more.</summary>
    public PlanElement? Follow(PlanElement element)
    {
        var walls = element.ParentRaumwaende.Select(id => FindWall(id, element)).ToList();
        var isMoved = element.ParentRaumwaende.Zip(walls).Any(wall => m_old[wall.First].Any(wand => !IsSame(wand, wall.Second)));
        var placed = isMoved ? Place(element, [.. walls.OfType<PlanWand>()]) : element;
        return placed is null ? null : LeadOn(placed);
    }

    private static bool IsSame(PlanWand wand, PlanWand? now) => now is not null && wand.UUID == now.UUID && wand.Box == now.Box;

    // Between two rooms a door or window needs a stretch that both walls share. Without one it stays in that wall where it moves least.
    private static PlanElement? Place(PlanElement element, PlanWand[] walls) =>
        PutInto(walls, element)
        ?? walls.Select(wand => PutInto([wand], element)).OfType<PlanElement>().MinBy(placed => Math.Abs(placed.Mitte - element.Mitte));

    private static PlanElement? PutInto(PlanWand[] walls, PlanElement element)
    {
        var runs = Array.ConvertAll(walls, Run.Of);
        if (runs.DistinctBy(run => run.Line).Count() != 1)
            return null;

        var (from, to) = (runs.Max(run => run.Clear.From), runs.Min(run => run.Clear.To));
        var isTooWide = element.Breite > to - from;
        if (isTooWide && element.Art is not Tervana_Bauteil.Heizung)
            return null;

        var half = element.Breite / 2;
        return element with
        {
            ParentRaumwaende = [walls[0].UUID, walls.Length > 1 ? walls[1].UUID : Guid.Empty],
            Mitte = isTooWide ? (from + to) / 2 : Math.Clamp(element.Mitte, from + half, to - half),
        };
    }

    // An outer door or window leads into the room that now lies behind it.
    private PlanElement LeadOn(PlanElement element)
    {
        if (element.Art is Tervana_Bauteil.Heizung || element.ParentRaumwaende is not [var id, var second] || second != Guid.Empty)
            return element;
        if ((m_new.Find(wand => wand.UUID == id) ?? m_others[id].FirstOrDefault()) is not { } wall)
            return element;

        var run = Run.Of(wall);
        var behind = m_new.Find(wand => wand.Ausrichtung.EntgegengesetzteAusrichtung(run.Side) && Holds(Run.Of(wand), run.Line, element));
        return behind is null ? element : element with { ParentRaumwaende = [id, behind.UUID] };
    }

    private static bool Holds(Run run, long line, PlanElement element) =>
        run.Line == line
        && run.Clear.From <= element.Mitte - element.Breite / 2
        && element.Mitte + element.Breite / 2 <= run.Clear.To;

    // The wall of the same room that the element's own stretch became part of; where it was cut, rather a piece that is long enough.
    private PlanWand? FindWall(Guid id, PlanElement element)
    {
        if (m_old[id].FirstOrDefault() is not { } wall)
            return m_others[id].FirstOrDefault();

        var stretch = StretchOf(element, Run.Of(wall));
        return (
            from trace in m_traces[id]
            where trace.Trace.Run.Overlap(stretch) > 0
            from wand in trace.Raum.RaumWaende
            let run = Run.Of(wand)
            where run.Side == trace.Trace.Wand.Ausrichtung && trace.Trace.LeadsTo(run)
            let share = run.Overlap(stretch)
            orderby share > 0 && wand.Laenge >= element.Breite descending, share descending
            select wand).FirstOrDefault();
    }

    // Old plans may hold elements beside their wall: those count as standing at its end.
    private static Run StretchOf(PlanElement element, Run wall)
    {
        var middle = Math.Clamp(Run.ToMillimetres(element.Mitte), wall.From, wall.To);
        var half = Math.Max(1, Run.ToMillimetres(element.Breite / 2));
        return wall with { From = middle - half, To = middle + half };
    }
}
