/*
 * Draws a building component true to scale, with dimension lines and its area. Show stores type
 * and sizes and asks for a repaint; Draw then fits the outline into the space left by the margins,
 * fills it with the art for the type and adds the measures on top. Missing sizes still give an
 * outline, but no figure is written for them.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A component to scale with its sizes: bricks for walls, sashes for windows, a leaf for doors, hatching for what lies flat.
/// A size that is not recorded yet is drawn as one metre.</summary>
public sealed class BauteilSkizze : Zeichnung
{
    /// <summary>
    /// Margins around the component, measured from the edges of the control. They leave room for
    /// the dimension lines at the left and below, and for an area text that stands at the right.
    /// </summary>
    private const double Links = 76;
    private const double Rechts = 114;
    private const double Oben = 18;
    private const double Unten = 46;
    private const double Massabstand = 15;
    private const double Ziegelhoehe = 15;
    private const double Ziegellaenge = 40;
    private const double Schraffur = 16;

    private static readonly IPen s_frame = new Pen(s_soft, 2).ToImmutable();

    private (Bauteil_Typ Typ, double Breite, double Hoehe) m_bauteil;

    public void Show((Bauteil_Typ Typ, double Breite, double Hoehe) bauteil)
    {
        m_bauteil = bauteil;
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        var (typ, breite, hoehe) = m_bauteil;
        var (meterBreit, meterHoch) = (breite > 0 ? breite : 1, hoehe > 0 ? hoehe : 1);
        // The drawing's x axis starts Rand inside the control, so Rand is taken off the left
        // margin. The width stays at least 1 however narrow the control is.
        var room = new Rect(Links - Rand, Oben, Math.Max(1, Bounds.Width - Links - Rechts), Bounds.Height - Oben - Unten);
        // The tighter direction sets the scale for both, which keeps the proportions. In a room of
        // 300 by 200, a wall of 5 m by 2.5 m gets min(60, 80) = 60 units per metre and is drawn
        // 300 by 150.
        var scale = Math.Min(room.Width / meterBreit, room.Height / meterHoch);
        var box = room.CenterRect(new Rect(0, 0, meterBreit * scale, meterHoch * scale));
        context.DrawRectangle(Brushes.White, null, box);
        // Bricks, hatching and the door leaf run past the outline and are cut off here. The frame
        // is drawn after that, so it lies over their ends.
        using (context.PushClip(box))
            DrawArt(context, typ, box);
        context.DrawRectangle(null, new Pen(s_line, 2.5), new RoundedRect(box, 2));

        Mass(context, new(box.X, box.Bottom + Massabstand), new(box.Right, box.Bottom + Massabstand), breite > 0 ? Meter(breite) : "");
        Mass(context, new(box.X - Massabstand, box.Y), new(box.X - Massabstand, box.Bottom), hoehe > 0 ? Meter(hoehe) : "", isLeft: true);
        if (breite > 0 && hoehe > 0)
            DrawFlaeche(context, box, (breite * hoehe).DoubleToString("0.00") + " m²");
    }

    private static void DrawArt(DrawingContext context, Bauteil_Typ typ, Rect box)
    {
        switch (typ)
        {
            case Bauteil_Typ.Aussenwand or Bauteil_Typ.Innenwand:
                DrawZiegel(context, box);
                break;
            case Bauteil_Typ.Aussenfenster or Bauteil_Typ.Innenfenster or Bauteil_Typ.Dachfenster:
                // Two equal sashes, 9 from the outer edges and 6 apart. In a box 200 wide the
                // first spans 9 to 97 and the second, moved by 94, spans 103 to 191. Max keeps the
                // size from turning negative in a tiny box.
                var sash = new Rect(box.X + 9, box.Y + 9, Math.Max(0, box.Width / 2 - 12), Math.Max(0, box.Height - 18));
                context.DrawRectangle(null, s_frame, sash);
                context.DrawRectangle(null, s_frame, sash.Translate(new(box.Width / 2 - 6, 0)));
                Line(context, s_line, 3, box.Center - new Point(0, 9), box.Center + new Point(0, 9));
                break;
            case Bauteil_Typ.Aussentuer or Bauteil_Typ.Innentuer:
                // The leaf starts 8 below the top but has the full height of the box, so its lower
                // edge falls outside the clip and the door stands open to the floor.
                context.DrawRectangle(null, s_frame, new Rect(box.X + 8, box.Y + 8, Math.Max(0, box.Width - 16), box.Height));
                Line(context, s_line, 4, new(box.Right - 28, box.Center.Y), new(box.Right - 16, box.Center.Y));
                break;
            default:
                // Slanting lines fall to the left by the height of the box. They must start as far
                // out as width plus height, or the lower right corner would stay empty: in a box
                // of 100 by 50, the last one runs from 144 at the top to 94 at the bottom.
                for (var x = Schraffur; x < box.Width + box.Height; x += Schraffur)
                    Line(context, s_neighbour, 2, new(box.X + x, box.Y), new(box.X + x - box.Height, box.Bottom));
                break;
        }
    }

    private static void DrawZiegel(DrawingContext context, Rect box)
    {
        var isShifted = false;
        for (var y = box.Y; y < box.Bottom; y += Ziegelhoehe, isShifted = !isShifted)
        {
            Line(context, s_neighbour, 2, new(box.X, y), new(box.Right, y));
            // Upright joints stand at 40, 80 and so on in one row and at 20, 60 in the next, which
            // gives the half-brick offset.
            for (var x = box.X + (isShifted ? Ziegellaenge / 2 : Ziegellaenge); x < box.Right; x += Ziegellaenge)
                Line(context, s_neighbour, 2, new(x, y), new(x, y + Ziegelhoehe));
        }
    }

    // In the middle, or beside what is too narrow for it.
    private static void DrawFlaeche(DrawingContext context, Rect box, string text)
    {
        var size = new Size(112, 38);
        // The text fits inside only if the box is wider than 132 and higher than 38. Only there
        // does it need the white ground, which hides the art behind it.
        var isInside = box.Width > size.Width + 20 && box.Height > size.Height;
        var place = isInside ? box.CenterRect(new Rect(size)) : new Rect(box.Right + 4, box.Center.Y - size.Height / 2, size.Width, size.Height);
        if (isInside)
            context.DrawRectangle(Brushes.White, null, new RoundedRect(place, 8));
        Text(context, text, place.Center, s_line, 20);
    }
}
