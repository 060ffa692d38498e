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
            // Letters in a recess would cover each other: there only that of the chosen side is shown, if it has room.
            var isOuter = seiten.All(other => Vector.Dot(other.From - middle, seite.Out) < 1);
            if (!isOuter && (!isChosen || seite.RoomTowards(seite.Out, seiten) < Distance * 2))
                continue;
            // Only a rectangle has room inside.
            var distance = isChosen && haus.Haustyp == HouseTypes.R_House ? -Distance : Distance;
            Text(context, seite.Typ.ToString()[..1], middle + seite.Out * distance, isChosen ? s_line : s_soft, isChosen && isOuter ? 18 : 14);
        }
    }
}
