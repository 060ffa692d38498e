using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Plan;

/// <summary>Lets doors, windows and heating surfaces follow their walls.
/// Each keeps its place along the wall, or moves into the clear length that is left beside the others.</summary>
internal sealed class ElementPlaces
{
    private readonly IReadOnlyList<PlanElement> m_elemente;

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
        m_elemente = geschoss.Elemente;
        m_old = waende[true].ToLookup(wand => wand.UUID);
        m_others = waende[false].ToLookup(wand => wand.UUID);
        m_new = [.. changed.SelectMany(raum => raum.RaumWaende)];
        m_traces = traces.ToLookup(trace => trace.Trace.Wand.UUID);
    }

    /// <summary>All elements and what becomes of them: themselves where nothing changed, and nothing where they have no place any more.</summary>
    public IEnumerable<(PlanElement Old, PlanElement? New)> Follow()
    {
        var moved = m_elemente.Where(IsMoved).ToHashSet();
        var (oeffnungen, heizungen) = (moved.Where(element => !IsHeizung(element)), moved.Where(IsHeizung));
        // Between the moved ones stand some that stay: doors and windows of rooms behind.
        var walls = moved.SelectMany(FindWalls).Select(wand => wand.UUID).ToHashSet();
        var others = m_elemente.Except(moved).Where(element => !IsHeizung(element) && element.ParentRaumwaende.Any(walls.Contains));
        var row = new ElementRow(others.Select(element => new ElementRow.Place(element, element, element.Mitte, element.Mitte)));

        // Each takes the first of its places that has room. Where not all fit, those go that would move farthest.
        foreach (var places in oeffnungen.Select(FindPlaces).OrderBy(places => places.FirstOrDefault()?.Way))
            places.Exists(row.TryAdd);
        row.Hold();

        // A heating surface has a place in any case, and takes none from a door or window.
        foreach (var heizung in heizungen)
        {
            if (PutInto(FindWalls(heizung), heizung, FindWay(heizung, row)) is { } place && !row.TryAdd(place))
                row.TryAdd(place with { IsAside = true });
        }

        return m_elemente.Select(element => (element, LeadOn(moved.Contains(element) ? row.Find(element) : element)));
    }

    private static bool IsHeizung(PlanElement element) => element.Art is Tervana_Bauteil.Heizung;

    private bool IsMoved(PlanElement element) =>
        element.ParentRaumwaende.Any(id => m_old[id].Any(wand => !IsSame(wand, FindWall(id, element))));

    private static bool IsSame(PlanWand wand, PlanWand? now) => now is not null && wand.UUID == now.UUID && wand.Box == now.Box;

    private PlanWand[] FindWalls(PlanElement element) => [.. element.ParentRaumwaende.Select(id => FindWall(id, element)).OfType<PlanWand>()];

    // Between two rooms a door or window needs a stretch that both walls share. Without one it stays in that wall where it moves least.
    private List<ElementRow.Place> FindPlaces(PlanElement element)
    {
        var walls = FindWalls(element);
        return
        [
            .. new[] { PutInto(walls, element) }.OfType<ElementRow.Place>(),
            .. walls.Select(wand => PutInto([wand], element)).OfType<ElementRow.Place>().OrderBy(place => place.Way),
        ];
    }

    // A heating surface goes with the window above it.
    private decimal FindWay(PlanElement heizung, ElementRow row)
    {
        var fenster = m_elemente.FirstOrDefault(element => element.Art is Tervana_Bauteil.Fenster
            && element.ParentRaumwaende.Contains(heizung.ParentRaumwaende[0])
            && Math.Abs(element.Mitte - heizung.Mitte) <= element.Breite / 2);
        return fenster is not null && row.Find(fenster) is { } now ? now.Mitte - fenster.Mitte : 0;
    }

    /// <param name="way">How far it is to move along the walls, if they are long enough.</param>
    private static ElementRow.Place? PutInto(PlanWand[] walls, PlanElement element, decimal way = 0)
    {
        var runs = Array.ConvertAll(walls, Run.Of);
        if (runs is [] || (runs is [var wand, var nachbar] && !wand.IsBackToBack(nachbar)))
            return null;

        var (from, to) = (runs.Max(run => run.Clear.From), runs.Min(run => run.Clear.To));
        if (element.Breite <= to - from)
        {
            from = Math.Round(from + element.Breite / 2 - Elementplatz.Luft, 2, MidpointRounding.ToPositiveInfinity);
            to = Math.Round(to - element.Breite / 2 + Elementplatz.Luft, 2, MidpointRounding.ToNegativeInfinity);
        }
        else if (IsHeizung(element))
        {
            from = to = (from + to) / 2;
        }
        else
        {
            return null;
        }

        IReadOnlyList<Guid> waende = [walls[0].UUID, walls.Length > 1 ? walls[1].UUID : Guid.Empty];
        return new ElementRow.Place(
            element, element with { ParentRaumwaende = waende, Mitte = Math.Clamp(element.Mitte + way, from, to) }, from, to);
    }

    // An outer door or window leads into the room that now lies behind it.
    private PlanElement? LeadOn(PlanElement? element)
    {
        if (element is not { ParentRaumwaende: [var id, var second] } || second != Guid.Empty || IsHeizung(element))
            return element;

        var changed = m_new.Find(wand => wand.UUID == id);
        if ((changed ?? m_others[id].FirstOrDefault()) is not { } wall)
            return element;

        var run = Run.Of(wall);
        var others = changed is null ? m_new : m_new.Concat(m_others.SelectMany(wand => wand));
        // Its side is known without working out where a wall lies: most are left out so.
        var behind = others.FirstOrDefault(other => other.Ausrichtung.EntgegengesetzteAusrichtung(run.Side) && run.IsBackToBack(Run.Of(other))
            && other.ElementKomplettAufWand(element.Art, element.Mitte, element.Breite));
        return behind is null ? element : element with { ParentRaumwaende = [id, behind.UUID] };
    }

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
