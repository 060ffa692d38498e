using Avalonia;
using Avalonia.Media;
using Pelvora.Capture;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The scheme of a heating system: the boiler, its branches, and where the pumps are.</summary>
public sealed class AnlagenSkizze : Zeichnung
{
    private const double Strangabstand = 38;
    private const double Ruecklauf = 18;
    private const double Kessel = 44;
    private const double Verteilung = 84;
    private const double Bauteil = 130;
    private const double Heizflaeche = 262;
    private const double Zeichen = 26;

    private static readonly IBrush s_return = new SolidColorBrush(Color.FromRgb(130, 140, 120)).ToImmutable();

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
        var top = vor - (straenge - 1) * Strangabstand / 2;
        var bottom = top + (straenge - 1) * Strangabstand;

        Line(context, s_return, 2, new(Kessel, zurueck), new(Verteilung + 10, zurueck));
        Line(context, s_return, 2, new(Verteilung + 10, top + Ruecklauf), new(Verteilung + 10, bottom + Ruecklauf));
        Line(context, s_measure, 2, new(Kessel, vor), new(Verteilung, vor));
        Line(context, s_measure, 2, new(Verteilung, top), new(Verteilung, bottom));
        for (var y = top; y <= bottom; y += Strangabstand)
        {
            Line(context, s_return, 2, new(Verteilung + 10, y + Ruecklauf), new(Heizflaeche, y + Ruecklauf));
            Line(context, s_measure, 2, new(Verteilung, y), new(Heizflaeche, y));
            var istFussboden = m_typ == Gebaeude_Anlagentyp.druckloser_Verteiler_mehrere_Straenge && y == bottom;
            Draw(context, istFussboden ? "bild_fussbodenheizung" : "bild_heizkoerper", new(Heizflaeche + Zeichen / 2, y + Ruecklauf / 2), Zeichen);
            if (hatRegler)
                DrawRegler(context, new(Bauteil, y + Ruecklauf / 2));
            else
                DrawPumpe(context, new(Bauteil, y));
        }

        context.DrawRectangle(Brushes.White, new Pen(s_line, 2), new RoundedRect(new Rect(0, middle - 28, Kessel, 56), 8));
        Draw(context, "heating", new(Kessel / 2, middle), 34);
        if (hatRegler)
            DrawPumpe(context, new((Kessel + Verteilung) / 2, vor));
    }

    private static void Draw(DrawingContext context, string sign, Point middle, double size) =>
        SpriteManager.Instance.GetSprite(sign)?.Draw(context, new Rect(middle.X - size / 2, middle.Y - size / 2, size, size), s_line);

    private static void DrawPumpe(DrawingContext context, Point middle)
    {
        context.DrawEllipse(Brushes.White, new Pen(s_line, 2), middle, 10, 10);
        Area(context, s_line, null, middle + new Point(-4, -6), middle + new Point(7, 0), middle + new Point(-4, 6));
    }

    private static void DrawRegler(DrawingContext context, Point middle)
    {
        Line(context, s_line, 2, middle - new Point(0, Ruecklauf / 2), middle + new Point(0, Ruecklauf / 2));
        context.DrawEllipse(Brushes.White, new Pen(s_line, 2), middle, 10, 10);
        Text(context, "Δp", middle, s_line, 10);
    }
}
