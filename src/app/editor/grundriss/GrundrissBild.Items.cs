/*
 * Lists what the keyboard can reach as PlanItems, each with a name, a rectangle in view
 * coordinates and an action. FindItems picks the lists by the tool and fills them at once. The
 * actions run only when an item is used, and hand the manager a PlanHit or a stroke made from the
 * item itself, with no search by point. The FindRect overloads turn walls and openings into view
 * rectangles, on which drawing and hit testing rely too.
 */
using Avalonia;
using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

// What the keyboard can reach.
internal sealed partial class GrundrissBild
{
    /// <summary>All that a tap would do something with, by the tool in hand.</summary>
    public IReadOnlyList<PlanItem> FindItems() => Werkzeug switch
    {
        Werkzeug.Zeichnen => [.. Kacheln(), .. Raeume()],
        Werkzeug.Bauteile => [.. Waende()],
        _ => [.. Raeume(), .. Bauteile()],
    };

    /// <summary>What the user is busy with: the wall that is measured, or what is chosen.</summary>
    public Rect? FindTarget() => manager.Wandmass is { } wand ? FindRect(wand)
        : bauteil is Heizung heizung ? FindRect(heizung)
        : bauteil is Oeffnung oeffnung ? FindRect(oeffnung)
        : Markiert is { } raum ? FindRect([raum])
        : null;

    /// <summary>All rooms of the storey.</summary>
    public Rect? FindHaus() => FindRect(geschoss.Raeume.Values);

    /// <summary>
    /// Flaechen is null unless the drawing tool is in hand; the whole chain then yields null and
    /// the list is empty. Names give the size without the walls on both sides.
    /// </summary>
    private IEnumerable<PlanItem> Kacheln() => Flaechen?.Freie.Concat(Flaechen.Markierte).Select(kachel => new PlanItem(
        new($"Kachel, {kachel.width - 2 * PlanWand.Dicke:0.##} × {kachel.height - 2 * PlanWand.Dicke:0.##} m",
            $"Tile, {kachel.width - 2 * PlanWand.Dicke:0.##} × {kachel.height - 2 * PlanWand.Dicke:0.##} m"),
        transform.ToView(kachel),
        () =>
        {
            // A stroke that begins and ends in the middle of the tile stands for a tap on it. The
            // y of a tile is its upper edge: with x 2, y 5, width 3 and height 4 the middle is
            // (3.5, 3).
            manager.BeginStroke((double)(kachel.x + kachel.width / 2), (double)(kachel.y - kachel.height / 2));
            manager.EndStroke();
        })) ?? [];

    private IEnumerable<PlanItem> Raeume() =>
        from raum in geschoss.Raeume.Values
        let platz = raum.Grundriss.FindeExtremPunkteRaum()
        select new PlanItem(new(raum.Name), transform.ToView(platz), () => manager.CheckObjectClicked(new PlanHit(raum)));

    /// <summary>
    /// FindMitte is asked only when the item is used, so it sees the kind of element chosen at that
    /// moment.
    /// </summary>
    private IEnumerable<PlanItem> Waende() =>
        from wand in geschoss.Raeume.Values.SelectMany(raum => raum.RaumWaende.Values)
        // Where two rooms meet, each wall lies a little on its own side.
        select new PlanItem(PlanText.Name(wand), FindRect(wand).Translate(-Laengenschild.Outwards(wand) * m_wand),
            () => manager.CheckObjectClicked(new PlanHit(wand.ParentRaum, wand), geschoss.Plan.FindMitte(wand.Plan, manager.AssetModus)));

    private IEnumerable<PlanItem> Bauteile()
    {
        // An element between two rooms can be listed by both, so Distinct keeps it from being
        // reached twice.
        foreach (var element in geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).Distinct())
        {
            if (element is Heizung { Raum.Beheizt: false })
                continue;

            // Needs at least one wall. What is not a Heizung must be an Oeffnung, or the cast
            // below throws.
            var raum = element.Waende[0].ParentRaum;
            yield return new PlanItem(PlanText.Name(element), element is Heizung surface ? FindRect(surface) : FindRect((Oeffnung)element),
                () => manager.CheckObjectClicked(new PlanHit(raum, element.Waende[0], element), element.Mitte));
        }

        if (FindSign() is { } zeichen && geschoss.Waermeerzeuger is { } erzeuger)
        {
            yield return new PlanItem(new("Wärmeerzeuger", "Heat generator"), zeichen,
                () => manager.CheckObjectClicked(new PlanHit(erzeuger.Aufstellraum, Waermeerzeuger: erzeuger)));
        }
    }

    private Rect? FindRect(IEnumerable<Raum> raeume)
    {
        // Aggregate without a seed throws on an empty list, so rooms without walls give null
        // instead.
        var waende = raeume.SelectMany(raum => raum.RaumWaende.Values).Select(FindRect).ToList();
        return waende.Count == 0 ? null : waende.Aggregate((all, wand) => all.Union(wand));
    }

    /// <summary>
    /// Rect takes the first point as its upper left corner and does not swap them. The back, with
    /// the larger z, lies higher in the view and so must come first.
    /// </summary>
    private Rect FindRect(RaumWand wand) => new(transform.ToView(wand.Box.BottomLeftBack), transform.ToView(wand.Box.BottomRightFront));

    private Rect FindRect(Oeffnung element)
    {
        // Here dicke is already half the thickness, as Inflate adds it on both sides. A width of 1
        // m at scale 100 gives half 50, so the rectangle is 100 long.
        var (middle, half, dicke) = (FindPlace(element), (double)element.PlanBreite * transform.Scale / 2, Dicke(element) / 2);
        return new Rect(middle, default(Size)).Inflate(element.Waende[0].IsHorizontal ? new Thickness(half, dicke) : new Thickness(dicke, half));
    }
}
