using Avalonia;
using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The ground plan turned so that the side one looks at is at the bottom.</summary>
public sealed class SeitenSkizze : Skizze
{
    private const double Distance = 14;

    private static readonly Rect s_plan = new(Breite / 2 - 32, 25, 64, 54);

    /// <summary>The side one looks at.</summary>
    public WandTypen Seite
    {
        get;
        set
        {
            field = value;
            InvalidateVisual();
        }
    }

    protected override void Draw(DrawingContext context, Haus haus)
    {
        var seiten = GrundrissSeite.Place(haus, s_plan, Seite);
        Area(context, Brushes.White, new Pen(s_soft, 2.5), [.. seiten.Select(seite => seite.From)]);
        foreach (var seite in seiten)
        {
            var (isChosen, middle) = (seite.Typ == Seite, seite.Middle);
            if (isChosen)
                Line(context, s_line, 7, seite.From, seite.To);
            if (IsInCourt(haus, seite.Typ))
                continue;
            // Only a rectangle has room inside.
            var distance = isChosen && haus.Haustyp == HouseTypes.R_House ? -Distance : Distance;
            Text(context, seite.Typ.ToString()[..1], middle + seite.Out * distance, isChosen ? s_line : s_soft, isChosen ? 18 : 14);
        }
    }

    /// <summary>There is no room for letters; the page names the side.</summary>
    private static bool IsInCourt(Haus haus, WandTypen seite) =>
        haus.Haustyp is HouseTypes.U_House or HouseTypes.Benutzerdefiniert && seite is WandTypen.D_Seite or WandTypen.E_Seite or WandTypen.F_Seite;
}
