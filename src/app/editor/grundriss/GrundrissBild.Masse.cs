/*
 * Places the length labels of the chosen room's walls and draws the two overall lengths of the
 * storey. PlaceLaengen gives each label a place in view of the areas from Belegt and of the labels
 * before it. DrawGesamtmass measures the outline in metres and hands two lines to DrawMass, which
 * turns the context so that DrawMasslinie only has to draw along the x axis.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Model;

namespace Pelvora.Editor;

// Lengths: of the whole storey, and of the chosen room's walls.
internal sealed partial class GrundrissBild
{
    // Of the whole storey's lengths from its outer walls, in metres; tiles lie between.
    private const double Massabstand = 0.95;
    /// <summary>
    /// Added to manager.Kachel while tiles are shown, so that the line lies beyond them.
    /// </summary>
    private const double HinterKacheln = 0.5;

    /// <summary>Of the chosen room, for who draws. While one is typed they show the letters of their sides, and then the new length alone.</summary>
    public IReadOnlyList<Laengenschild> PlaceLaengen()
    {
        // Comes before the checks for room and tool, so this label does not depend on them. It
        // stands alone and has nothing to avoid.
        if (manager.Richtungsfrage is { } frage)
            return [new Laengenschild(frage.Wand, PlanText.Laenge((double)frage.Laenge), HatSeite: false, IsGewaehlt: true).Place(transform, [])];
        if (selektiert is null || manager is not { Werkzeug: Werkzeug.Zeichnen, Stroke: null })
            return [];

        // The list of taken places grows with each label, so the order of the walls decides which
        // one chooses first.
        var (offen, taken, schilder) = (manager.Wandmass, Belegt().ToList(), new List<Laengenschild>());
        foreach (var wand in selektiert.RaumWaende.Values)
        {
            // A wall being measured takes precedence over the selected one.
            var schild = new Laengenschild(wand, PlanText.Laenge((double)wand.LichteLaenge), HatSeite: offen is not null, IsGewaehlt: wand == (offen ?? manager.SelektierteWand));
            schilder.Add(schild.Place(transform, taken));
            // Place returns the placed label; its Tafel is what the next ones must avoid, not that
            // of the label before placing.
            taken.Add(schilder[^1].Tafel);
        }

        return schilder;
    }

    // By names, doors and windows, radiators and the heat generator.
    private IEnumerable<Rect> Belegt() =>
    [
        .. geschoss.Raeume.Values.Select(FindStempel).OfType<Raumstempel>().SelectMany(stempel => stempel.Zeilen),
        .. FindSign() is { } zeichen ? [zeichen] : Array.Empty<Rect>(),
        .. Oeffnungen.Select(FindRect),
        .. geschoss.Raeume.Values.SelectMany(raum => raum.Tueren.Values).Distinct().Select(Schwenk),
        .. geschoss.Heizungen.Select(FindRect),
    ];

    /// <summary>
    /// A square as wide as the door, first centred on it, then moved by half its side into the room
    /// of its first wall, where DrawTuer opens the leaf. A door of 0.9 m at scale 100 takes 90 ×
    /// 90, with one edge on the line of the door.
    /// </summary>
    private Rect Schwenk(Tuer tuer)
    {
        var (place, reach) = (transform.ToView(tuer.PositionX, tuer.PositionZ), tuer.Breite * transform.Scale);
        var corner = place - new Point(reach / 2, reach / 2);
        return new Rect(corner + Laengenschild.Outwards(tuer.Waende[0]) * (-reach / 2), new Size(reach, reach));
    }

    private void DrawGesamtmass(DrawingContext context)
    {
        // A storey without rooms may have no corners, and Min would throw on an empty list.
        var corners = geschoss.Grundriss.Umriss.SelectMany(ring => ring).ToList();
        if (corners.Count == 0)
            return;

        // With a Kachel of 1 the lines stand 1.5 m away, otherwise 0.95 m. The distance is in
        // metres, so it grows with the scale.
        var abstand = Flaechen is null ? Massabstand : manager.Kachel + HinterKacheln;
        var (left, right) = ((double)corners.Min(corner => corner.x), (double)corners.Max(corner => corner.x));
        var (lower, upper) = ((double)corners.Min(corner => corner.z), (double)corners.Max(corner => corner.z));
        DrawMass(context, transform.ToView(left, lower - abstand), transform.ToView(right, lower - abstand), right - left);
        // Upper comes first because DrawMass needs its points from above to below, and the larger
        // z lies higher in the view.
        DrawMass(context, transform.ToView(right + abstand, upper), transform.ToView(right + abstand, lower), upper - lower);
    }

    /// <summary>From left to right or from above to below.</summary>
    private static void DrawMass(DrawingContext context, Point from, Point to, double metres)
    {
        const double Luft = 10;
        var text = PlanText.Of(PlanText.Laenge(metres), 18, PlanFarben.Measure);
        // The line is level or upright, so one of the two differences is 0 and the sum is its
        // length. In the wrong direction it would be negative.
        var length = to.X - from.X + to.Y - from.Y;
        using var turned = context.PushPlace(from, to.X > from.X ? 0 : 90);
        // The gap never exceeds the line, or its halves would run backwards. On a line of 30 with
        // a text of 40 both halves shrink to nothing, and only the end marks and the text remain.
        DrawMasslinie(context, length, Math.Min(length, text.Width + 2 * Luft));
        context.DrawCentred(text, new Point(length / 2, 0));
    }

    /// <param name="gap">In its middle.</param>
    private static void DrawMasslinie(DrawingContext context, double length, double gap)
    {
        const double Kappe = 10;
        const double Schraege = 5;
        var (line, stroke) = (new Pen(PlanFarben.Measure, 1.5), new Pen(PlanFarben.Measure, 2.5));
        // A length of 200 with a gap of 60 leaves 0 to 70 and 130 to 200. A gap of 0 gives an
        // unbroken line.
        context.DrawLine(line, default, new Point((length - gap) / 2, 0));
        context.DrawLine(line, new Point((length + gap) / 2, 0), new Point(length, 0));
        foreach (var end in (double[])[0, length])
        {
            context.DrawLine(line, new Point(end, -Kappe), new Point(end, Kappe));
            context.DrawLine(stroke, new Point(end - Schraege, Schraege), new Point(end + Schraege, -Schraege));
        }
    }
}
