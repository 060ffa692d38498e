/*
 * Draws a heating circuit as two pipes between the heat source at the left and the heated surface
 * at the right, with the installed parts in between. Teile.Of reads a circuit into a plain value,
 * Show stores it and asks for a repaint, and Draw collects the parts that exist and spreads them
 * evenly. Helpers draw the single parts around a given x, while the heights of the two pipes are
 * shared constants.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The way of the water through a heating circuit. A part appears when the circuit has one.</summary>
public sealed class HeizkreisSkizze : HydraulikSkizze
{
    /// <summary>
    /// Heights of the supply and return pipes. Parts are placed relative to these, so moving a pipe
    /// moves its fittings too.
    /// </summary>
    private const double Vorlauf = 35;
    private const double Ruecklauf = 71;
    private const double ErsterTeil = 151;
    private const double Heizflaeche = 56;
    /// <summary>
    /// Kept free between the last part and the right edge, for the supply temperature and the sign
    /// of the heated surface.
    /// </summary>
    private const double Platz = 186;
    private const double Zeilenhoehe = 20;

    // Captions of parts that are closer to each other stand in two rows.
    private const double BreiteEinerBeschriftung = 136;

    private static readonly I18n_String s_mischer = new("Mischer", "Mixer");
    private static readonly I18n_String s_pumpe = new("Pumpe", "Pump");
    private static readonly I18n_String s_einbauten = new("Sondereinbauten", "Fittings");
    private static readonly I18n_String s_regler = new("Regler", "Regulator");
    private static readonly I18n_String s_ventil = new("Überströmventil", "Overflow valve");

    private Teile m_teile;

    public void Show(Teile teile)
    {
        m_teile = teile;
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        // The drawing's x axis starts Rand inside the control; these are the control's true edges
        // in that system.
        var (left, right) = (-Rand, Bounds.Width - Rand);
        // Pipes are drawn first, because the parts that follow cover them.
        Line(context, s_return, 3, new(left + 70, Ruecklauf), new(right - Heizflaeche, Ruecklauf));
        Line(context, s_measure, 3, new(left + 70, Vorlauf), new(right - Heizflaeche, Vorlauf));
        DrawErzeuger(context, m_teile.IstFernwaerme ? "fernwaerme" : "heating", new Rect(left + 1, 14, 70, 78));
        DrawSign(context, m_teile.IstFussboden ? "bild_fussbodenheizung" : "bild_heizkoerper", new(right - 31, (Vorlauf + Ruecklauf) / 2), 50);
        if (m_teile.Vorlauftemperatur is { } grad)
            Text(context, grad + " °C", new(right - 110, Vorlauf - 15), s_line, 18);

        // Parts that are missing take no place. The order of the Add calls is the order along the
        // pipe from left to right.
        List<(I18n_String Name, Action<DrawingContext, double> Draw)> teile = [];
        void Add(bool isThere, I18n_String name, Action<DrawingContext, double> draw)
        {
            if (isThere)
                teile.Add((name, draw));
        }

        Add(m_teile.HatMischer, s_mischer, DrawMischer);
        Add(m_teile.HatPumpe, s_pumpe, (target, x) => DrawPumpe(target, new(x, Vorlauf), 13));
        Add(m_teile.HatEinbauten, s_einbauten, DrawEinbau);
        Add(m_teile.HatRegler, s_regler, (target, x) => DrawRegler(target, new(x, (Vorlauf + Ruecklauf) / 2), 12, Ruecklauf - Vorlauf));
        Add(m_teile.HatVentil, s_ventil, DrawVentil);

        // Distance that would put the last part exactly at the free space on the right. A width of
        // 937 leaves 600, so five parts stand 150 apart. Max avoids a division by zero when there
        // is one part or none.
        var pitch = (Bounds.Width - ErsterTeil - Platz) / Math.Max(1, teile.Count - 1);
        for (var i = 0; i < teile.Count; i++)
        {
            // The cap keeps few parts together: two parts with 600 between them stand only 240
            // apart.
            var x = left + ErsterTeil + i * Math.Min(pitch, 240);
            teile[i].Draw(context, x);
            // At a pitch of 100, captions alternate between the rows 0, 1, 0, 1, 0, so that
            // neighbours do not run into each other. From 136 on they share one row.
            var row = pitch < BreiteEinerBeschriftung ? i % 2 : 0;
            Text(context, teile[i].Name.Current, new(x, Ruecklauf + 21 + row * Zeilenhoehe), s_soft);
        }
    }

    // Hot and cold water meet: the valve lies over a gap in the supply pipe.
    private static void DrawMischer(DrawingContext context, double x)
    {
        Line(context, s_return, 3, new(x, Vorlauf + 12), new(x, Ruecklauf));
        // The white ellipse makes the gap in the pipe, so it has to come before the triangles.
        context.DrawEllipse(Brushes.White, null, new(x, Vorlauf), 14, 12);
        var middle = new Point(x, Vorlauf);
        // Three triangles meet with their tips in the middle. The first point of a pair leads to
        // the centre of the triangle's base, the second is half that base: (14, 0) with (0, 9)
        // gives a base 14 to the right, from 9 above the pipe to 9 below it.
        foreach (var (way, across) in ((Point, Point)[])[(new(-14, 0), new(0, 9)), (new(14, 0), new(0, 9)), (new(0, 14), new(9, 0))])
            Area(context, s_line, null, middle + way - across, middle, middle + way + across);
    }

    private static void DrawEinbau(DrawingContext context, double x)
    {
        // Filled white, so that the supply pipe does not show through the box.
        context.DrawRectangle(Brushes.White, new Pen(s_line, 2), new RoundedRect(new Rect(x - 11, Vorlauf - 9, 22, 18), 2));
        Line(context, s_line, 2, new(x - 10, Vorlauf + 8), new(x + 10, Vorlauf - 8));
    }

    private static void DrawVentil(DrawingContext context, double x)
    {
        // Halfway between the pipes, at 53. The two triangles touch here with their tips, their
        // bases at 43 and 63, on a line that links supply and return.
        var middle = new Point(x, (Vorlauf + Ruecklauf) / 2);
        Line(context, s_line, 2, new(x, Vorlauf), new(x, Ruecklauf));
        Area(context, s_line, null, middle + new Point(-9, -10), middle + new Point(9, -10), middle);
        Area(context, s_line, null, middle + new Point(-9, 10), middle + new Point(9, 10), middle);
    }

    /// <summary>What is built into a circuit.</summary>
    public readonly record struct Teile(bool IstFernwaerme, bool IstFussboden, int? Vorlauftemperatur, bool HatMischer, bool HatPumpe,
        bool HatEinbauten, bool HatRegler, bool HatVentil)
    {
        /// <summary>
        /// The source belongs to the house and not to the circuit, so it is read through Haus. The
        /// temperature is passed on only if one is wanted for this circuit; otherwise it is null
        /// and Draw writes no figure.
        /// </summary>
        public static Teile Of(Heizkreis kreis) => new(kreis.Haus.Waermeerzeuger.Waermequelle == Waermequelle.Nah_Fernwaerme, kreis.Fussbodenheizkreis,
            kreis.Vorlauftemperatur_Gewuenscht ? kreis.Vorlauftemperatur : null, kreis.Temperatur_ueber_Mischer, kreis.Pumpe_Vorhanden,
            kreis.Sondereinbauten.Count > 0, kreis.DiffdruckVorhanden, kreis.UeberstromventilVorhanden);
    }
}
