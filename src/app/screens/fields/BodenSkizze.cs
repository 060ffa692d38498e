/*
 * Draws a cross-section of a floor heating whose pipe depth and pipe spacing follow the record.
 * Show copies the three values it needs and asks for a repaint, so a later change of the record
 * appears only after another Show. Draw stacks the layers from top to bottom, places the pipes
 * along the screed and adds the dimensions for spacing and cover.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A floor heating in section: the covering, the screed with its pipes at their distance, the insulation.</summary>
public sealed class BodenSkizze : Zeichnung
{
    private const double Links = 78;
    private const double Rechts = 16;
    private const double Oben = 34;
    private const double Unten = 36;
    private const double Belag = 15;
    private const double Rohr = 9;
    private const double Daemmung = 30;
    /// <summary>
    /// Spacing and cover have scales of their own: 15 cm between pipes become 81 units, 45 mm of
    /// cover 47.25.
    /// </summary>
    private const double ProZentimeter = 5.4;
    private const double ProMillimeter = 1.05;

    private string m_belag = "";
    private double m_abstand;
    private int m_ueberdeckung;

    public void Show(Heizung heizung)
    {
        m_belag = EnumClasses.GetDescription(heizung.Bodenbelag);
        (m_abstand, m_ueberdeckung) = (heizung.Verlegeabstand, heizung.Estrichueberdeckung);
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        var (left, right) = (Links - Rand, Bounds.Width - Rand - Rechts);
        // It may be drawn once before it has a place.
        if (right <= left)
            return;

        // The height left for the cover once the fixed layers, the pipe's diameter and the margins
        // are taken off.
        var most = Bounds.Height - Oben - Belag - 2 * Rohr - Daemmung - Unten;
        var screed = Oben + Belag;
        // The cover reaches from the top of the screed to the top of the pipe; adding Rohr gives
        // the pipe's centre. A cover outside the limits is drawn shortened or lengthened, while
        // its label still states the real value.
        var pipe = screed + Math.Clamp(m_ueberdeckung * ProMillimeter, 4, most) + Rohr;
        var insulation = pipe + Rohr;

        Text(context, m_belag, new((left + right) / 2, Oben / 2), s_soft);
        context.DrawRectangle(s_line, null, new Rect(left, Oben, right - left, Belag));
        context.DrawRectangle(s_neighbour, null, new Rect(left, screed, right - left, insulation - screed));
        DrawDaemmung(context, new Rect(left, insulation, right - left, Daemmung));

        var step = m_abstand * ProZentimeter;
        var pipes = new List<double>();
        // A step under one pipe diameter draws no pipes. This also ends the loop at once for a
        // spacing of 0, where x would never advance.
        for (var x = left + 2 * Rohr; x <= right - Rohr && step >= 2 * Rohr; x += step)
            pipes.Add(x);
        foreach (var x in pipes)
        {
            context.DrawEllipse(Brushes.White, new Pen(s_line, 3), new(x, pipe), Rohr, Rohr);
            context.DrawEllipse(s_measure, null, new(x, pipe), Rohr / 2, Rohr / 2);
        }

        // The spacing is measured between the first two pipes, so a single pipe gets no dimension.
        if (pipes.Count > 1)
            Mass(context, new(pipes[0], insulation + Daemmung + 8), new(pipes[1], insulation + Daemmung + 8), m_abstand.DoubleToString("0.##") + " cm");
        Line(context, s_measure, 2, new(left - 12, screed), new(left - 12, pipe - Rohr));
        Text(context, $"{m_ueberdeckung} mm", new(left - Links / 2 - 4, (screed + pipe - Rohr) / 2), s_measure);
    }

    private static void DrawDaemmung(DrawingContext context, Rect box)
    {
        context.DrawRectangle(Brushes.White, new Pen(s_soft, 1.5), box);
        // An even number of steps lets the zigzag begin and end at the bottom: a width of 200
        // gives 2 * 6 = 12 steps.
        var steps = 2 * (int)(box.Width / 30);
        Line(context, s_soft, 1.5, [.. Enumerable.Range(0, steps + 1).Select(i =>
            new Point(box.X + i * box.Width / steps, i % 2 == 0 ? box.Bottom - 1 : box.Y + 1))]);
    }
}
