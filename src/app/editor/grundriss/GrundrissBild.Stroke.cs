/*
 * Draws the layers that belong to editing: tiles and handles, walls that can take the chosen
 * element, and what the current stroke covers. Draw calls these methods between its other layers,
 * and their order decides what stays visible: tiles and glow lie under the walls, the marks of
 * DrawStroke over them. Shapes come from plan coordinates through transform, while margins and
 * line widths are in view units and keep their size at any scale.
 */
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Plan;

namespace Pelvora.Editor;

// What a user draws on: tiles, and all that a stroke has crossed.
internal sealed partial class GrundrissBild
{
    private static readonly ImmutableSolidColorBrush s_markiert = new(Color.Parse("#DCE5CC"));
    private static readonly ImmutableSolidColorBrush s_verbinden = new(Color.Parse("#FFEB04"), 0.45);
    private static readonly ImmutableSolidColorBrush s_loeschen = new(Color.Parse("#F00101"), 0.25);
    private static readonly ImmutableSolidColorBrush s_schein = new(Color.Parse("#C9D6B4"));
    /// <summary>
    /// Dashes count in multiples of the line width, so 7 / 1.5 at a width of 1.5 makes dashes of 7
    /// and gaps of 5. Whoever changes the width must change both divisors.
    /// </summary>
    private static readonly ImmutablePen s_kachel = new(new ImmutableSolidColorBrush(Color.Parse("#9BA68D")), 1.5, new ImmutableDashStyle([7 / 1.5, 5 / 1.5], 0));

    private void DrawKacheln(DrawingContext context, Bauflaechen flaechen)
    {
        const double Rand = 4;
        // Deflate takes 4 from each side, so a tile of 8 or less would have nothing left and is
        // skipped; one of 9 still shows 1.
        foreach (var kachel in flaechen.Freie.Select(transform.ToView).Where(place => Math.Min(place.Width, place.Height) > 2 * Rand))
            context.DrawRectangle(null, s_kachel, new RoundedRect(kachel.Deflate(Rand), 4));
        if (flaechen.Markierte.Count == 0)
            return;

        const double LineWidth = 6;
        // Marked tiles are drawn as one area along their common outline, so no lines show between
        // them.
        var area = Polygon(flaechen.Umriss.Select(ring => ring.Select(transform.ToView)));
        context.DrawGeometry(s_markiert, new Pen(PlanFarben.App, LineWidth, lineJoin: PenLineJoin.Miter), area);
    }

    /// <summary>
    /// Draw calls this twice, before the floors and after the names. The flag splits the handles,
    /// so each is drawn in just one of the passes. While a wall is measured or a stroke runs, there
    /// are none.
    /// </summary>
    private void DrawHandles(DrawingContext context, bool verdeckte)
    {
        if (manager is not { Wandmass: null, Stroke: null } || Flaechen is not { } flaechen)
            return;

        foreach (var griff in flaechen.Griffe.Select(klein => klein.Griff).Where(griff => flaechen.IsVerdeckt(griff) == verdeckte))
            context.DrawRectangle(PlanFarben.Schwenk, s_kachel, new RoundedRect(transform.ToView(griff), 4));
    }

    /// <summary>
    /// Draw calls this only for a stroke that does not delete and has crossed more than one room.
    /// </summary>
    private void DrawVerbinden(DrawingContext context, Stroke stroke)
    {
        foreach (var raum in stroke.Raeume)
            context.DrawGeometry(s_verbinden, null, Form(raum.Grundriss));
    }

    /// <summary>The walls on which the chosen kind of element has room glow.</summary>
    private void DrawFreieWaende(DrawingContext context)
    {
        const double Schein = 12;
        if (Werkzeug != Werkzeug.Bauteile || manager.FindVorlage(manager.AssetModus) is not { } vorlage)
            return;

        // Drawn before the walls, which then cover its middle: beside an inner wall 6 of the glow
        // remain on either side.
        var pen = new ImmutablePen(s_schein, m_wand + Schein, lineCap: PenLineCap.Round);
        foreach (var wand in geschoss.Raeume.Values.SelectMany(raum => raum.RaumWaende.Values).Where(wand => wand.Laenge >= vorlage.PlanBreite))
            DrawLine(context, pen, wand.Box);
    }

    /// <summary>
    /// A stroke over rooms alone, without deleting, draws nothing here; its colour comes from
    /// DrawVerbinden, under the walls.
    /// </summary>
    private void DrawStroke(DrawingContext context, Stroke stroke)
    {
        if (stroke.IsLoeschen)
        {
            foreach (var raum in stroke.Raeume)
                context.DrawGeometry(s_loeschen, new Pen(PlanFarben.CancelLine, 3, lineJoin: PenLineJoin.Miter), Form(raum.Grundriss));
        }
        else if (stroke.HasKacheln)
        {
            DrawLaenge(context, stroke);
        }
    }

    // Above the tiles in one line with the last, or beside them: never under the finger.
    private void DrawLaenge(DrawingContext context, Stroke stroke)
    {
        const double Abstand = 34;
        const double Hoehe = 54;
        const double Rand = 18;
        // Relies on the caller having checked HasKacheln.
        var strecke = stroke.Flaechen!.FindStretch(stroke.IsHorizontal);
        var place = transform.ToView(strecke);
        // Less the walls at both ends, as in the names of the tiles.
        var metres = (stroke.IsHorizontal ? strecke.width : strecke.height) - 2 * PlanWand.Dicke;
        var text = PlanText.Of(PlanText.Laenge((double)metres), 30, Brushes.White);
        var half = text.Width / 2 + Rand;
        // At the right edge of the view there is room on the other side.
        var isLeft = place.Right + Abstand + 2 * half > manager.Cam2D.ScreenSize.X && place.Left > Abstand + 2 * half;
        // An upright line moves to the left only if the plate does not fit on the right but does
        // on the left. With half 60, a right edge of 700 and a view of 800, 700 + 34 + 120 is too
        // much, so it goes left if the tiles begin beyond 154. If neither side has room, it stays
        // on the right.
        var (length, turn, origin) = stroke.IsHorizontal
            ? (place.Width, 0, place.TopLeft - new Point(0, Abstand))
            : (place.Height, 90, isLeft ? place.TopLeft - new Point(Abstand, 0) : place.TopRight + new Point(Abstand, 0));
        // The turn must end before the plate is drawn, so that its text stays level beside an
        // upright line too.
        using (context.PushPlace(origin, turn))
            DrawMasslinie(context, length, 0);

        // On a level line the plate sits in the middle and ends 7 above the tiles, 34 less half of
        // 54. On an upright one it is moved by half its width, so its edge touches the line.
        var middle = origin + (stroke.IsHorizontal ? new Point(length / 2, 0) : new Point(isLeft ? -half : half, length / 2));
        var plate = new Rect(middle.X - half, middle.Y - Hoehe / 2, 2 * half, Hoehe);
        context.DrawRectangle(PlanFarben.Measure, new Pen(Brushes.White, 2), new RoundedRect(plate, 12), Laengenschild.Schatten);
        context.DrawCentred(text, middle);
    }
}
