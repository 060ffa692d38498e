/*
 * Lists what can be reached on the plan without pointing at it, each thing as a PlanDing with its
 * name, its rectangle in the view and its action. FindDinge picks the lists by the tool, and the
 * FindPlatz overloads work out the rectangles, which FindZiel and FindHaus use too. The actions
 * end in the RoomManager, with a Treffer or a stroke, as taps do. The list is a snapshot: its
 * rectangles fit the plan as it lay when they were worked out, so it must be asked for again after
 * a change.
 */
using Avalonia;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

// What the keyboard can reach.
internal sealed partial class GrundrissBild
{
    /// <summary>All that a tap would do something with, by the tool in hand.</summary>
    public IReadOnlyList<PlanDing> FindDinge() => Werkzeug switch
    {
        Werkzeug.Zeichnen => [.. Kacheln(), .. Raeume()],
        Werkzeug.Bauteile => [.. Waende()],
        _ => [.. Raeume(), .. Bauteile()],
    };

    /// <summary>What the user is busy with: the wall that is measured, or what is chosen.</summary>
    public Rect? FindZiel() => manager.Wandmass is { } wand ? FindPlatz(wand)
        : bauteil is Heizung heizung ? FindPlatz(heizung)
        : bauteil is Oeffnung oeffnung ? FindPlatz(oeffnung)
        : Markiert is { } raum ? FindPlatz([raum])
        : null;

    /// <summary>All rooms of the storey.</summary>
    public Rect? FindHaus() => FindPlatz(geschoss.Raeume.Values);

    /// <summary>
    /// The name tells the size less one wall thickness at each side. Without Flaechen there are no
    /// tiles.
    /// </summary>
    private IEnumerable<PlanDing> Kacheln() => Flaechen?.Freie.Concat(Flaechen.Markierte).Select(kachel => new PlanDing(
        new($"Kachel, {kachel.width - 2 * PlanWand.Dicke:0.##} × {kachel.height - 2 * PlanWand.Dicke:0.##} m",
            $"Tile, {kachel.width - 2 * PlanWand.Dicke:0.##} × {kachel.height - 2 * PlanWand.Dicke:0.##} m"),
        lage.ToView(kachel),
        () =>
        {
            // The stroke begins and ends in the middle of the tile. Its y is the upper edge, so
            // half the height is taken off: x 2, y 5, 3 wide and 4 high give (3.5, 3).
            manager.BeginStrich((double)(kachel.x + kachel.width / 2), (double)(kachel.y - kachel.height / 2));
            manager.BeendeStrich();
        })) ?? [];

    private IEnumerable<PlanDing> Raeume() =>
        from raum in geschoss.Raeume.Values
        let platz = raum.Grundriss.FindeExtremPunkteRaum()
        select new PlanDing(new(raum.Name), lage.ToView(platz), () => manager.CheckObjectClicked(new Treffer(raum)));

    private IEnumerable<PlanDing> Waende() =>
        from wand in geschoss.Raeume.Values.SelectMany(raum => raum.RaumWaende.Values)
        // Where two rooms meet, each wall lies a little on its own side.
        select new PlanDing(PlanText.Name(wand), FindPlatz(wand).Translate(-Laengenschild.Outwards(wand) * m_wand),
            () => manager.CheckObjectClicked(new Treffer(wand.ParentRaum, wand), geschoss.Plan.FindMitte(wand.Plan, manager.AssetModus)));

    private IEnumerable<PlanDing> Bauteile()
    {
        // An element can belong to the walls of two rooms; Distinct keeps it from being listed
        // twice.
        foreach (var element in geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).Distinct())
        {
            if (element is Heizung { Raum.Beheizt: false })
                continue;

            var raum = element.Waende[0].ParentRaum;
            // What is not a Heizung must be an Oeffnung, or the cast throws.
            yield return new PlanDing(PlanText.Name(element), element is Heizung surface ? FindPlatz(surface) : FindPlatz((Oeffnung)element),
                () => manager.CheckObjectClicked(new Treffer(raum, element.Waende[0], element), element.Mitte));
        }

        if (FindZeichen() is { } zeichen)
        {
            var erzeuger = geschoss.Haus!.Waermeerzeuger;
            yield return new PlanDing(new("Wärmeerzeuger", "Heat generator"), zeichen,
                () => manager.CheckObjectClicked(new Treffer(erzeuger.Aufstellraum, Waermeerzeuger: erzeuger)));
        }
    }

    private Rect? FindPlatz(IEnumerable<Raum> raeume)
    {
        var waende = raeume.SelectMany(raum => raum.RaumWaende.Values).Select(FindPlatz).ToList();
        // Aggregate has no start value here and would throw on an empty list, so rooms without
        // walls give null.
        return waende.Count == 0 ? null : waende.Aggregate((all, wand) => all.Union(wand));
    }

    private Rect FindPlatz(RaumWand wand) => new(lage.ToView(wand.Box.BottomLeftBack), lage.ToView(wand.Box.BottomRightFront));

    private Rect FindPlatz(Oeffnung element)
    {
        var (middle, half, dicke) = (FindPlace(element), (double)element.PlanBreite * lage.Massstab / 2, Dicke(element) / 2);
        // Grows from a point without size: an element 1 m wide, at 50 units per metre, reaches 25
        // to each side along the wall and half its thickness across.
        return new Rect(middle, default(Size)).Inflate(element.Waende[0].IsHorizontal ? new Thickness(half, dicke) : new Thickness(dicke, half));
    }
}
