using Avalonia;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.WandTypen;

namespace Pelvora.Capture;

/// <summary>A side of the ground plan in a drawing, where y runs down.</summary>
/// <param name="Way">From its one end to the other, one unit long.</param>
internal readonly record struct GrundrissSeite(WandTypen Typ, Point From, Point To, Vector Way)
{
    private static readonly Vector s_right = new(1, 0);
    private static readonly Vector s_left = new(-1, 0);
    private static readonly Vector s_up = new(0, -1);
    private static readonly Vector s_down = new(0, 1);

    /// <summary>Away from the house.</summary>
    public Vector Out => new(-Way.Y, Way.X);

    public Point Middle => (From + To) / 2;

    /// <summary>From the middle to the next wall on that way; endless where none stands.</summary>
    public double RoomTowards(Vector way, IEnumerable<GrundrissSeite> seiten)
    {
        var (middle, along) = (Middle, Way);
        return seiten.Where(other => Vector.Dot(other.From - middle, along) * Vector.Dot(other.To - middle, along) < 0)
            .Select(other => Vector.Dot(other.From - middle, way)).Where(distance => distance > 1)
            .DefaultIfEmpty(double.PositiveInfinity).Min();
    }

    /// <summary>All sides, as large as they fit into the middle of an area.</summary>
    /// <param name="below">The side that looks down; without one the plan lies with its front on top.</param>
    public static IReadOnlyList<GrundrissSeite> Place(Haus haus, Rect area, WandTypen below)
    {
        var umriss = Umriss(haus.Haustyp);
        var right = umriss.FirstOrDefault(seite => seite.Seite == below, (Seite: None, Way: s_right)).Way;
        var corner = default(Point);
        var seiten = new List<GrundrissSeite>();
        foreach (var (typ, given) in umriss)
        {
            var way = new Vector(given.X * right.X + given.Y * right.Y, given.Y * right.X - given.X * right.Y);
            var next = corner + way * haus.GetWandlaenge(typ);
            seiten.Add(new GrundrissSeite(typ, corner, next, way));
            corner = next;
        }

        var min = new Point(seiten.Min(seite => seite.To.X), seiten.Min(seite => seite.To.Y));
        var max = new Point(seiten.Max(seite => seite.To.X), seiten.Max(seite => seite.To.Y));
        var scale = Math.Min(area.Width / (max.X - min.X), area.Height / (max.Y - min.Y));
        var shift = area.Center - (min + max) / 2 * scale;
        return seiten.ConvertAll(seite => seite with { From = seite.From * scale + shift, To = seite.To * scale + shift });
    }

    /// <summary>Once round the house, from the lower left corner to the right.</summary>
    private static (WandTypen Seite, Vector Way)[] Umriss(HouseTypes form) => form switch
    {
        HouseTypes.R_House => [(A_Seite, s_right), (B_Seite, s_up), (C_Seite, s_left), (D_Seite, s_down)],
        HouseTypes.L_House =>
            [(C_Seite, s_right), (D_Seite, s_up), (E_Seite, s_left), (F_Seite, s_up), (A_Seite, s_left), (B_Seite, s_down)],
        HouseTypes.T_House =>
        [
            (A_Seite, s_right), (B_Seite, s_up), (C_Seite, s_left), (D_Seite, s_up),
            (E_Seite, s_left), (F_Seite, s_down), (G_Seite, s_left), (H_Seite, s_down),
        ],
        _ =>
        [
            (A_Seite, s_right), (B_Seite, s_up), (C_Seite, s_left), (D_Seite, s_down),
            (E_Seite, s_left), (F_Seite, s_up), (G_Seite, s_left), (H_Seite, s_down),
        ],
    };
}
