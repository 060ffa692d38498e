/*
 * Draws a heating system as one or three horizontal branches between a heat generator on the left
 * and heating surfaces on the right. Show stores the system type and asks for a repaint; Draw then
 * derives the layout from that type and the current height. The branches lie evenly about the
 * middle, each with its return line Ruecklauf below the supply.
 */
using Avalonia;
using Avalonia.Media;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The scheme of a heating system: the boiler, its branches, and where the pumps are.</summary>
public sealed class AnlagenSkizze : HydraulikSkizze
{
    private const double Strangabstand = 38;
    private const double Ruecklauf = 18;
    private const double Kessel = 44;
    private const double Verteilung = 84;
    private const double Bauteil = 130;
    private const double Heizflaeche = 262;
    private const double Zeichen = 26;
    private const double Radius = 10;

    private Gebaeude_Anlagentyp m_typ;

    public void Show(Gebaeude_Anlagentyp typ)
    {
        m_typ = typ;
        InvalidateVisual();
    }

    protected override void Draw(DrawingContext context)
    {
        var straenge = m_typ == Gebaeude_Anlagentyp.ein_Heizkreis ? 1 : 3;
        var hatRegler = m_typ == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang;
        var middle = Bounds.Height / 2;
        var (vor, zurueck) = (middle - Ruecklauf / 2, middle + Ruecklauf / 2);
        // With three branches top lies 38 above vor and bottom 38 below it, so the middle branch
        // continues the generator's own pipes. With one branch top, vor and bottom coincide and
        // the vertical distributor lines have no length.
        var top = vor - (straenge - 1) * Strangabstand / 2;
        var bottom = top + (straenge - 1) * Strangabstand;

        // Return pipes come before the supply pipes that cross them, so that the supply lies on
        // top at the crossings.
        Line(context, s_return, 2, new(Kessel, zurueck), new(Verteilung + 10, zurueck));
        Line(context, s_return, 2, new(Verteilung + 10, top + Ruecklauf), new(Verteilung + 10, bottom + Ruecklauf));
        Line(context, s_measure, 2, new(Kessel, vor), new(Verteilung, vor));
        Line(context, s_measure, 2, new(Verteilung, top), new(Verteilung, bottom));
        for (var y = top; y <= bottom; y += Strangabstand)
        {
            Line(context, s_return, 2, new(Verteilung + 10, y + Ruecklauf), new(Heizflaeche, y + Ruecklauf));
            Line(context, s_measure, 2, new(Verteilung, y), new(Heizflaeche, y));
            // In this system type the lowest branch feeds a floor heating, the others radiators.
            var istFussboden = m_typ == Gebaeude_Anlagentyp.druckloser_Verteiler_mehrere_Straenge && y == bottom;
            DrawSign(context, istFussboden ? "bild_fussbodenheizung" : "bild_heizkoerper", new(Heizflaeche + Zeichen / 2, y + Ruecklauf / 2), Zeichen);
            if (hatRegler)
                DrawRegler(context, new(Bauteil, y + Ruecklauf / 2), Radius, Ruecklauf);
            else
                DrawPumpe(context, new(Bauteil, y), Radius);
        }

        DrawErzeuger(context, "heating", new Rect(0, middle - 28, Kessel, 56));
        // With regulators in the branches a single pump sits in the common supply, at x = (44 +
        // 84) / 2 = 64. Otherwise the loop has given each branch its own.
        if (hatRegler)
            DrawPumpe(context, new((Kessel + Verteilung) / 2, vor), Radius);
    }
}
