using Avalonia;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// What lies under a point.
internal sealed partial class GrundrissBild
{
    // Beside the centre line of a wall, in metres; more where a thumb would miss it.
    private const double Fangweite = 0.25;
    private const double Daumen = 22;

    /// <summary>What sits in a wall lies over it, and the wall over its room.</summary>
    public PlanHit Find(Point point)
    {
        if (FindSign() is { } zeichen && IsMeant(zeichen, point) && geschoss.Waermeerzeuger is { } erzeuger)
            return new PlanHit(erzeuger.Aufstellraum, Waermeerzeuger: erzeuger);

        var (x, z) = transform.ToPlan(point);
        var raum = geschoss.FindRaum(x, z);
        // A new element belongs to the room under the finger: its tool does not show which one is chosen.
        var isNeues = Werkzeug == Werkzeug.Bauteile && manager.AssetModus != Tervana_Bauteil.None;
        var gemeint = isNeues ? raum : selektiert;
        var wand = geschoss.Raeume.Values.SelectMany(raum => raum.RaumWaende.Values)
            .Where(wand => Abstand(wand, x, z) <= Math.Max(Fangweite, Daumen / transform.Scale))
            .OrderBy(wand => HinterEnde(wand, x, z) > 0)
            .ThenByDescending(wand => wand.ParentRaum == gemeint)
            .ThenByDescending(wand => wand.IsHorizontal)
            .ThenByDescending(wand => wand.ParentRaum == raum)
            .FirstOrDefault();
        // A radiator stands so near to its wall that the nearer one of both is meant. Where a new element is set beside another wall, only a
        // finger right on it means it.
        var heizung = geschoss.Heizungen.Where(heizung => IsMeant(FindRect(heizung), point)
                && (!isNeues || heizung.Raum == raum && (wand is null || wand == heizung.Waende[0] || FindRect(heizung).Contains(point))))
            .MinBy(heizung => Abstand(FindRect(heizung), point));
        if (heizung is not null && (wand is null || Abstand(FindRect(heizung), point) < Abstand(wand, x, z) * transform.Scale))
            return new PlanHit(heizung.Waende[0].ParentRaum, heizung.Waende[0], heizung);
        if (wand is null)
            return new PlanHit(raum);

        var along = (decimal)(wand.IsHorizontal ? x : z);
        var element = wand.Elemente.OfType<Oeffnung>().FirstOrDefault(element => Math.Abs(element.Mitte - along) <= element.PlanBreite / 2);
        return new PlanHit(raum ?? wand.ParentRaum, wand, element);
    }

    private static bool IsMeant(Rect platz, Point point) =>
        platz.Inflate(new Thickness(Math.Max(Daumen - platz.Width / 2, 0), Math.Max(Daumen - platz.Height / 2, 0))).Contains(point);

    private static double Abstand(Rect platz, Point point) => Math.Max(
        Math.Abs(point.X - platz.Center.X) - platz.Width / 2, Math.Max(Math.Abs(point.Y - platz.Center.Y) - platz.Height / 2, 0));

    /// <summary>From the centre line of the wall.</summary>
    private static double Abstand(RaumWand wand, double x, double z) =>
        Math.Max(Math.Abs(wand.IsHorizontal ? z - (double)wand.PositionZ : x - (double)wand.PositionX), HinterEnde(wand, x, z));

    /// <summary>How far beyond the nearer end of the wall; less than 0 beside it.</summary>
    private static double HinterEnde(RaumWand wand, double x, double z)
    {
        var (along, from, to) = wand.IsHorizontal ? (x, wand.Box.leftX, wand.Box.rightX) : (z, wand.Box.frontZ, wand.Box.backZ);
        return Math.Max((double)from - along, along - (double)to);
    }
}
