/*
 * Draws the front of a window or door with its width and height as dimension lines. Show stores
 * the kind and the size and asks for a repaint; Draw then scales the opening into a fixed area and
 * leaves the details to DrawFenster or DrawTuer. The opening keeps its proportions and stands on
 * the same base line whatever its size.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A window with its sashes or a door with its handle, to scale.</summary>
public sealed class OeffnungSkizze : Zeichnung
{
    private const double Oben = 16;
    private const double MaxHoehe = 124;
    private const double MaxBreite = 200;
    private const double Rahmen = 7;
    private const double Massabstand = 14;

    // From this width on a window has two sashes.
    private const double BreiteMitZwei = 0.9;

    private static readonly IBrush s_glass = new SolidColorBrush(Color.FromRgb(207, 227, 238)).ToImmutable();

    private (Tervana_Bauteil Art, double Breite, double Hoehe) m_oeffnung;

    public void Show((Tervana_Bauteil Art, double Breite, double Hoehe) oeffnung)
    {
        m_oeffnung = oeffnung;
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        var (art, breite, hoehe) = m_oeffnung;
        // Before the first call of Show both sizes are zero. Nothing is drawn then, which also
        // keeps the divisions below from dividing by zero.
        if (breite <= 0 || hoehe <= 0)
            return;

        // The tighter limit wins: a door of 1 by 2 allows 200 and 62, so it is drawn 62 wide and
        // 124 high.
        var scale = Math.Min(MaxBreite / breite, MaxHoehe / hoehe);
        var (width, height) = (breite * scale, hoehe * scale);
        // Shifted left from the centre to make room for the height dimension on the right. The
        // bottom edge comes out at 16 + 124 = 140 for every height.
        var box = new Rect((Breite - width) / 2 - Massabstand, Oben + MaxHoehe - height, width, height);
        context.DrawRectangle(Brushes.White, new Pen(s_line, 3), box);
        if (art == Tervana_Bauteil.Fenster)
            DrawFenster(context, box, breite > BreiteMitZwei ? 2 : 1);
        else
            DrawTuer(context, box);
        Mass(context, new(box.X, box.Bottom + Massabstand), new(box.Right, box.Bottom + Massabstand), Meter(breite));
        Mass(context, new(box.Right + Massabstand + Rahmen, box.Y), new(box.Right + Massabstand + Rahmen, box.Bottom), Meter(hoehe));
    }

    private static void DrawFenster(DrawingContext context, Rect box, int sashes)
    {
        // One frame strip more than there are sashes: a box 148.8 wide with two sashes leaves
        // (148.8 - 21) / 2 = 63.9 for each pane.
        var width = (box.Width - (sashes + 1) * Rahmen) / sashes;
        // In a box too small for its frame the panes are left out, as their size would be zero or
        // negative.
        for (var i = 0; i < sashes && width > 0 && box.Height > 2 * Rahmen; i++)
        {
            var pane = new Rect(box.X + Rahmen + i * (width + Rahmen), box.Y + Rahmen, width, box.Height - 2 * Rahmen);
            context.DrawRectangle(s_glass, new Pen(s_line, 1.5), pane);
        }

        Line(context, s_line, 5, new(box.X - Rahmen, box.Bottom + 2), new(box.Right + Rahmen, box.Bottom + 2));
    }

    private static void DrawTuer(DrawingContext context, Rect box)
    {
        // Narrower doors get neither leaf nor handle, only outline and floor line. The leaf
        // reaches down to the floor, so just one frame strip is taken off its height.
        if (box.Width > 4 * Rahmen)
        {
            context.DrawRectangle(s_neighbour, new Pen(s_line, 1.5), new Rect(box.X + Rahmen, box.Y + Rahmen, box.Width - 2 * Rahmen, box.Height - Rahmen));
            Line(context, s_line, 4, new(box.Right - 3 * Rahmen, box.Center.Y), new(box.Right - 2 * Rahmen, box.Center.Y));
        }

        Line(context, s_soft, 2, new(box.X - 3 * Rahmen, box.Bottom), new(box.Right + Rahmen, box.Bottom));
    }
}
