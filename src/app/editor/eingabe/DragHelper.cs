using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Slides a door along its wall and that of the room behind, between the corners of both.</summary>
internal sealed class DragHelper(Tuer tuer)
{
    /// <summary>Where its middle comes to lie when it is dragged to a place along the wall.</summary>
    public decimal FindPlace(decimal mitte)
    {
        var (half, (from, to)) = (tuer.PlanBreite / 2, tuer.Waende[0].ParentRaum.Geschoss.Plan.FindRange(tuer.Plan));
        return from + half <= to - half ? Math.Clamp(mitte, from + half, to - half) : tuer.Mitte;
    }

    /// <summary>Leaves it there, as a step that can be taken back. Like a new one it leads into the room behind its place.</summary>
    /// <returns>False where another element stands, or when it could not be stored. The door is then where it was.</returns>
    public bool Drop(decimal mitte)
    {
        var (platz, wand, geschoss) = (FindPlace(mitte), tuer.Waende[0], tuer.Waende[0].ParentRaum.Geschoss);
        RaumWand[] waende = wand.FindNachbarwand(platz) is { } nachbar ? [wand, nachbar] : [wand];
        var others = geschoss.Plan with { Elemente = [.. geschoss.Plan.Elemente.Where(element => element.UUID != tuer.UUID)] };
        return !waende.Any(seite => others.FindOverlap(seite.Plan, tuer.Art, platz, tuer.PlanBreite) is not null)
            && UndoManager.Instance.Run(AktionsTyp.NeuesElement, geschoss.SortNum, () => geschoss.Apply(new PlanAenderung
            {
                Elemente = [tuer.Plan with { ParentRaumwaende = [.. waende.Select(seite => seite.UUID)], Mitte = platz }],
            }));
    }
}
