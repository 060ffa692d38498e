/*
 * Draws the radiators, the signs of floor heatings and of the heat generator, and the pipes of a
 * floor heating. FindRect places a heating surface in the view, and DrawHeizungen hands that place
 * to DrawHeizkoerper or DrawSign. DrawSchlange works for one room and covers the pipes where its
 * name will stand, so the name has to be drawn after it. Lengths along a wall follow the scale of
 * the plan; depths, gaps and signs keep their size at any zoom.
 */
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Editor;

// Heating surfaces and the heat generator.
internal sealed partial class GrundrissBild
{
    private const double Heizungsabstand = 10;
    private const double Heizungstiefe = 9;
    private const double Zeichen = 28;

    /// <summary>In front of its wall. A floor heating has its sign there.</summary>
    private Rect FindRect(Heizung heizung)
    {
        var wand = heizung.Waende[0];
        // Rounding the half and doubling it makes the length even, so that both halves are whole
        // units: 1 m at 45.3 units gives 22.65, then 23, then 46.
        var (laenge, tiefe) = heizung.IsFussbodenheizung ? (Zeichen, Zeichen) : (2 * Math.Round((double)heizung.PlanBreite * transform.Scale / 2), Heizungstiefe);
        var middle = wand.IsHorizontal ? wand.Box.Center.newXVec(heizung.Mitte) : wand.Box.Center.newZVec(heizung.Mitte);
        // Outwards is subtracted, so the place moves into the room. With m_wand at 8, a radiator's
        // middle lies 4 + 10 + 4.5 = 18.5 from that of the wall, which leaves 10 free between
        // them.
        var place = transform.ToView(middle) - Laengenschild.Outwards(wand) * (m_wand / 2 + Heizungsabstand + tiefe / 2);
        var size = wand.IsHorizontal ? new Size(laenge, tiefe) : new Size(tiefe, laenge);
        return new Rect(place - new Point(size.Width / 2, size.Height / 2), size);
    }

    private void DrawHeizungen(DrawingContext context)
    {
        // The chosen one with its frame lies over the others.
        foreach (var heizung in geschoss.Heizungen.OrderBy(heizung => heizung == bauteil))
        {
            var platz = FindRect(heizung);
            if (heizung == bauteil)
            {
                // The frame stands out by 9 along the wall and 6 across it: a surface of 46 × 9
                // gets one of 64 × 21.
                var frame = platz.Inflate(heizung.Waende[0].IsHorizontal ? new Thickness(9, 6) : new Thickness(6, 9));
                context.DrawRectangle(PlanFarben.Moss, new Pen(PlanFarben.App, 3), new RoundedRect(frame, 8));
            }

            var farbe = new ImmutableSolidColorBrush(HeizkreisFarben.ImPlan(heizung.Heizkreis));
            if (heizung.IsFussbodenheizung)
                DrawSign(context, "fussbodenheizung", platz, farbe);
            else
                DrawHeizkoerper(context, platz, farbe);
        }

        // Comes after the loop, so the sign lies over the heating surfaces.
        if (FindSign() is { } zeichen)
            DrawSign(context, "heating", zeichen, PlanFarben.App);
    }

    /// <summary>Where the heat generator stands; none on another storey.</summary>
    private Rect? Kessel => geschoss.Waermeerzeuger is { Position: { } position }
        ? new Rect(transform.ToView(position), default(Size)).Inflate(Zeichen / 2)
        : null;

    /// <summary>That of the heat generator, which gives way to the name of its room.</summary>
    private Rect? FindSign() => Kessel is { } kessel ? FindStempel(geschoss.Waermeerzeuger!.Aufstellraum!)?.Zeichen ?? kessel : null;

    private static void DrawHeizkoerper(DrawingContext context, Rect platz, IBrush farbe)
    {
        const double Glied = 7;
        context.DrawRectangle(Brushes.White, new Pen(farbe, 2), new RoundedRect(platz, 2.5));
        var rippe = new Pen(farbe, 1.4);
        // Only one of the two loops runs, the one along the longer side. The last rib keeps more
        // than half a step from the end: a length of 46 gets ribs at 7, 14, 21, 28, 35 and 42.
        for (var x = platz.Left + Glied; platz.Width > platz.Height && x < platz.Right - Glied / 2; x += Glied)
            context.DrawLine(rippe, new Point(x, platz.Top + 1), new Point(x, platz.Bottom - 1));
        for (var y = platz.Top + Glied; platz.Height > platz.Width && y < platz.Bottom - Glied / 2; y += Glied)
            context.DrawLine(rippe, new Point(platz.Left + 1, y), new Point(platz.Right - 1, y));
    }

    private static void DrawSign(DrawingContext context, string name, Rect platz, IBrush farbe)
    {
        const double Rand = 4;
        context.DrawRectangle(Brushes.White, new Pen(farbe, 1.5), new RoundedRect(platz, 6));
        var sign = SpriteManager.Instance.GetIcon(name);
        var (bounds, room) = (sign.Bounds, platz.Deflate(Rand));
        // The smaller ratio keeps the shape and fits both sides: in a place of 28 × 28, 20 × 20
        // are left inside the margin, and an icon of 24 × 12 becomes 20 × 10.
        var scale = Math.Min(room.Width / bounds.Width, room.Height / bounds.Height);
        // Applied from left to right: the middle of the icon goes to the origin, is scaled there,
        // then moves to the middle of the place. In another order the scale would shift it too.
        using var placed = context.PushTransform(Matrix.CreateTranslation(-bounds.Center.X, -bounds.Center.Y)
            * Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(platz.Center.X, platz.Center.Y));
        context.DrawGeometry(farbe, null, sign);
    }

    private void DrawSchlange(DrawingContext context, Raum raum)
    {
        const double Abstand = 11;
        const double Rand = 12;
        // Only the first floor heating of a heated room is drawn; other rooms get no pipes.
        if (!raum.Beheizt || raum.Heizkoerper.Values.FirstOrDefault(heizung => heizung.IsFussbodenheizung) is not { } heizung)
            return;

        // While another room is chosen, the pipes of this one fade.
        var opacity = Markiert is null || Markiert == raum ? 0.38 : 0.16;
        var pen = new Pen(new ImmutableSolidColorBrush(HeizkreisFarben.ImPlan(heizung.Heizkreis), opacity), 1.5, lineJoin: PenLineJoin.Round);
        // Heizschlange works in the measure of the plan, so units of the view are divided by the
        // scale: at 50 units per metre the pipes lie 11 / 50 = 0.22 m apart and look equally dense
        // at any zoom.
        foreach (var line in Heizschlange.Lay(raum.Grundriss, (float)(Abstand / transform.Scale), (float)(Wanddicke / 2 + Rand / transform.Scale)))
            context.DrawGeometry(null, pen, new PolylineGeometry([.. line.Select(transform.ToViewExact)], isFilled: false));
        // The name stands on free ground.
        if (FindStempel(raum) is { } stempel)
            context.DrawRectangle(Boden(raum), null, new RoundedRect(stempel.Platz, 8));
    }
}
