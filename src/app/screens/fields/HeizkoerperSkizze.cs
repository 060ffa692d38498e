/*
 * Draws a radiator seen from the front, fitted to the space at hand, and on a wide surface its
 * section as well. Show takes a snapshot of the record and the circuit's colour and asks for a
 * repaint. Draw computes one scale for length, height and depth, places the front view, and then
 * adds pipes, body, dimensions and section. The type decides between panels with fins and a row of
 * sections.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A radiator to scale, with its pipes in the colour of the circuit. Where there is room, a section stands beside it: the panels and
/// fins of its type, or the depth of its sections.</summary>
public sealed class HeizkoerperSkizze : Zeichnung
{
    private const double Oben = 16;
    private const double Unten = 38;
    private const double Leitung = 62;
    private const double Massabstand = 16;
    private const double Massbreite = 76;
    private const double Schnittbreite = 74;
    private const double BreiteMitSchnitt = 450;
    private const double Plattendicke = 7;
    private const double Lamellen = 10;

    private static readonly IBrush s_return = new SolidColorBrush(Color.FromRgb(63, 127, 166)).ToImmutable();

    private Radiator m_radiator;
    private IBrush m_supply = s_measure;

    public void Show(Heizung heizung)
    {
        // Length times 1000 has the same unit as the height, which it needs because one scale
        // serves both.
        m_radiator = new(heizung.RadiatorTyp, heizung.HKTyp, (double)heizung.Baulaenge * 1000, heizung.Hoehe, heizung.Tiefe, heizung.Gliederzahl);
        m_supply = new SolidColorBrush(HeizkreisFarben.ImPlan(heizung.Heizkreis)).ToImmutable();
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        var (typ, _, laenge, hoehe, tiefe, glieder) = m_radiator;
        if (laenge <= 0 || hoehe <= 0)
            return;

        // Sections are drawn as deep as they are, panels and fins in a width of their own.
        var hasSection = Bounds.Width >= BreiteMitSchnitt;
        // A panel radiator's section has fixed widths, so its depth must not influence the scale.
        var depth = hasSection && typ != Radiatortyp.Platte ? tiefe : 0;
        var room = new Size(Bounds.Width - Leitung - Massbreite, Bounds.Height - Oben - Unten);
        // The section takes the larger of Schnittbreite and the scaled depth, so the width sets
        // two limits and the height a third. For a room of 362 by 200 and a radiator 1000 long,
        // 600 high and 160 deep they are 0.288, 0.312 and 0.333. The smallest wins: 288 for the
        // front and 74 for the section fill the 362 exactly.
        var scale = Math.Min(Math.Min((room.Width - (hasSection ? Schnittbreite : 0)) / laenge, room.Width / (laenge + depth)), room.Height / hoehe);
        var size = new Size(laenge * scale, hoehe * scale);
        var section = hasSection ? Math.Max(Schnittbreite, depth * scale) : 0;
        var box = new Rect(
            new Point(Leitung - Rand + (room.Width - size.Width - section) / 2, Oben + (room.Height - size.Height) / 2), size);

        // On a low radiator the pipes move inward with a quarter of its height, which keeps supply
        // above return: at a height of 20 they lie 5 from the edges.
        DrawLeitung(context, m_supply, box.X, box.Y + Math.Min(12, box.Height / 4));
        DrawLeitung(context, s_return, box.X, box.Bottom - Math.Min(12, box.Height / 4));
        if (typ == Radiatortyp.Platte)
            DrawPlatte(context, box);
        else
            DrawGlieder(context, box, glieder);
        Mass(context, new(box.X, box.Bottom + Massabstand / 2), new(box.Right, box.Bottom + Massabstand / 2), $"{laenge:0}");
        Mass(context, new(box.Right + Massabstand, box.Y), new(box.Right + Massabstand, box.Bottom), $"{hoehe:0}");
        if (hasSection)
            DrawSchnitt(context, new Rect(box.Right + Massbreite, box.Y, section, box.Height), scale);
    }

    private void DrawLeitung(DrawingContext context, IBrush brush, double end, double y)
    {
        Line(context, brush, 4, new(-Rand, y), new(end - 2, y));
        // Drawn after the line, so that the white filling interrupts the pipe.
        context.DrawEllipse(Brushes.White, new Pen(brush, 3), new(end - 16, y), 6.5, 6.5);
    }

    private static void DrawPlatte(DrawingContext context, Rect box)
    {
        context.DrawRectangle(Brushes.White, new Pen(s_line, 3), new RoundedRect(box, 5));
        // At a height of 20 or less the strokes, which keep 8 from both edges, would have almost
        // no length and are left out.
        for (var x = box.X + 14; x < box.Right - 8 && box.Height > 20; x += 12)
            Line(context, s_line, 1.5, new(x, box.Y + 8), new(x, box.Bottom - 8));
    }

    private static void DrawGlieder(DrawingContext context, Rect box, int glieder)
    {
        // Without sections the floating-point division gives infinity instead of throwing, and the
        // loop draws nothing.
        var width = box.Width / glieder;
        for (var i = 0; i < glieder; i++)
            context.DrawRectangle(Brushes.White, new Pen(s_line, Math.Min(2, width / 4)), new RoundedRect(new(box.X + i * width, box.Y, width, box.Height), width / 3));
    }

    private void DrawSchnitt(DrawingContext context, Rect room, double scale)
    {
        if (m_radiator.Typ != Radiatortyp.Platte)
        {
            var depth = m_radiator.Tiefe * scale;
            context.DrawRectangle(Brushes.White, new Pen(s_line, 2), new RoundedRect(new(room.Center.X - depth / 2, room.Y, depth, room.Height), depth / 4));
            Text(context, $"{m_radiator.Tiefe}", new(room.Center.X, room.Bottom + Massabstand + 8), s_measure);
            return;
        }

        // The tens digit counts the panels, the ones digit the rows of fins: type 21 has two
        // panels and one row.
        var (platten, lamellen) = (m_radiator.HKTyp / 10, m_radiator.HKTyp % 10);
        var x = room.Center.X - (platten * Plattendicke + lamellen * Lamellen) / 2;
        // x moves on by a panel in the loop header and by a row of fins in the body, and continue
        // still runs the header. Type 21 starts 12 left of the centre: panel from -12 to -5, fins
        // to 5, second panel to 12.
        for (var i = 0; i < platten; i++, x += Plattendicke)
        {
            context.DrawRectangle(s_line, null, new RoundedRect(new(x, room.Y, Plattendicke, room.Height), 3));
            if (i >= lamellen)
                continue;
            DrawLamellen(context, new Rect(x + Plattendicke, room.Y + 6, Lamellen, room.Height - 12));
            x += Lamellen;
        }

        Text(context, new I18n_String("Typ ", "Type ").Current + m_radiator.HKTyp, new(room.Center.X, room.Bottom + Massabstand + 8), s_soft);
    }

    private static void DrawLamellen(DrawingContext context, Rect box)
    {
        // At least two steps, so that a low box still shows a zigzag and the division below never
        // meets zero.
        var steps = Math.Max(2, (int)(box.Height / 7));
        Line(context, s_soft, 1.5, [.. Enumerable.Range(0, steps + 1).Select(i =>
            new Point(i % 2 == 0 ? box.X + 1 : box.Right - 1, box.Y + i * box.Height / steps))]);
    }

    /// <summary>
    /// Its default has a length of 0, for which Draw stops early; so nothing appears before the
    /// first Show.
    /// </summary>
    private readonly record struct Radiator(Radiatortyp Typ, int HKTyp, double Laenge, double Hoehe, int Tiefe, int Glieder);
}
