using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>One side of a ground plan; its frame lies at the height of the storey's floor.</summary>
/// <param name="StartsInside">The corner where its frame begins points into the house.</param>
internal sealed record HausSeite(WandTypen Seite, Frame Frame, float Length, bool StartsInside, bool EndsInside)
{
    public string Name => $"{(char)('A' + Seite - WandTypen.A_Seite)}-Seite";
}

/// <summary>A rectangle of a ground plan, seen from above. In the depth, x, the front is lower.</summary>
internal readonly record struct HausFeld(Vector2 Min, Vector2 Max)
{
    /// <summary>Clockwise from above, so that a face through them looks up.</summary>
    public Vector2[] Corners => [Min, new(Min.X, Max.Y), Max, new(Max.X, Min.Y)];

    /// <summary>All above 0 inside.</summary>
    public Ebene[] Sides() => [new(1, 0, -Min.X), new(0, 1, -Min.Y), new(-1, 0, Max.X), new(0, -1, Max.Y)];
}

/// <summary>
/// The four ground plans in metres. They do not follow the recorded lengths: those stand on labels. The front looks
/// towards −x, the left side towards +z.
/// </summary>
internal sealed class HausUmriss
{
    public const float HalfWidth = 5.5f;

    private const float Front = -4.7f;
    private const float Back = 6;

    /// <summary>Where the rear part begins that runs over the whole width.</summary>
    private const float Middle = 0.6f;

    private static readonly HausUmriss s_r = new(
        [new(new(-4.5f, -HalfWidth), new(4.5f, HalfWidth))],
        WandTypen.C_Seite, WandTypen.C_Seite, new(-4.5f, -HalfWidth),
        (WandTypen.C_Seite, new(-4.5f, HalfWidth)), (WandTypen.B_Seite, new(4.5f, HalfWidth)),
        (WandTypen.A_Seite, new(4.5f, -HalfWidth)), (WandTypen.D_Seite, new(-4.5f, -HalfWidth)));

    private static readonly HausUmriss s_t = new(
        [new(new(Middle, -HalfWidth), new(Back, HalfWidth)), new(new(Front, -2.6f), new(Middle, 2.6f))],
        WandTypen.E_Seite, WandTypen.E_Seite, new(Front, -2.6f),
        (WandTypen.E_Seite, new(Front, 2.6f)), (WandTypen.D_Seite, new(Middle, 2.6f)),
        (WandTypen.C_Seite, new(Middle, HalfWidth)), (WandTypen.B_Seite, new(Back, HalfWidth)),
        (WandTypen.A_Seite, new(Back, -HalfWidth)), (WandTypen.H_Seite, new(Middle, -HalfWidth)),
        (WandTypen.G_Seite, new(Middle, -2.6f)), (WandTypen.F_Seite, new(Front, -2.6f)));

    private static readonly HausUmriss s_l = new(
        [new(new(Middle, -HalfWidth), new(Back, HalfWidth)), new(new(Front, -HalfWidth), new(Middle, -0.3f))],
        WandTypen.E_Seite, WandTypen.A_Seite, new(Front, -HalfWidth),
        (WandTypen.A_Seite, new(Front, -0.3f)), (WandTypen.F_Seite, new(Middle, -0.3f)),
        (WandTypen.E_Seite, new(Middle, HalfWidth)), (WandTypen.D_Seite, new(Back, HalfWidth)),
        (WandTypen.C_Seite, new(Back, -HalfWidth)), (WandTypen.B_Seite, new(Front, -HalfWidth)));

    private static readonly HausUmriss s_u = new(
        [
            new(new(Middle, -HalfWidth), new(Back, HalfWidth)),
            new(new(Front, -HalfWidth), new(Middle, -1.7f)), new(new(Front, 1.7f), new(Middle, HalfWidth)),
        ],
        WandTypen.E_Seite, WandTypen.G_Seite, new(Front, -HalfWidth),
        (WandTypen.G_Seite, new(Front, -1.7f)), (WandTypen.F_Seite, new(Middle, -1.7f)),
        (WandTypen.E_Seite, new(Middle, 1.7f)), (WandTypen.D_Seite, new(Front, 1.7f)),
        (WandTypen.C_Seite, new(Front, HalfWidth)), (WandTypen.B_Seite, new(Back, HalfWidth)),
        (WandTypen.A_Seite, new(Back, -HalfWidth)), (WandTypen.H_Seite, new(Front, -HalfWidth)));

    /// <param name="sides">In turn, each with the corner at its end; the first begins at the given start.</param>
    private HausUmriss(
        HausFeld[] felder, WandTypen eingang, WandTypen hausnummer, Vector2 start, params (WandTypen Seite, Vector2 End)[] sides)
    {
        (Felder, Eingang, Hausnummer) = (felder, eingang, hausnummer);
        var seiten = new HausSeite[sides.Length];
        for (var i = 0; i < sides.Length; i++)
        {
            var from = i == 0 ? start : sides[i - 1].End;
            var to = sides[i].End;
            var way = Vector2.Normalize(to - from);
            var before = from - (i == 0 ? sides[^2].End : i == 1 ? start : sides[i - 2].End);
            var after = sides[(i + 1) % sides.Length].End - to;
            var right = new Vector3(way.X, 0, way.Y);
            var frame = new Frame(new Vector3(from.X, 0, from.Y), right, Vector3.UnitY, Vector3.Cross(right, Vector3.UnitY));
            seiten[i] = new HausSeite(sides[i].Seite, frame, Vector2.Distance(from, to), Turn(before, way) < 0, Turn(way, after) < 0);
        }
        Seiten = seiten;
    }

    /// <summary>Once round the house.</summary>
    public IReadOnlyList<HausSeite> Seiten { get; }

    /// <summary>Rectangles that make up the plan without overlapping. The first runs over the whole width, others stand
    /// before it.</summary>
    public IReadOnlyList<HausFeld> Felder { get; }

    public WandTypen Eingang { get; }
    public WandTypen Hausnummer { get; }

    public static HausUmriss Of(HouseTypes form) => form switch
    {
        HouseTypes.R_House => s_r,
        HouseTypes.T_House => s_t,
        HouseTypes.L_House => s_l,
        _ => s_u,
    };

    public HausSeite this[WandTypen seite] => Seiten.First(side => side.Seite == seite);

    /// <summary>Against which side a neighbour stands.</summary>
    public HausSeite Nachbarseite(NebengebaeudeTyp typ)
    {
        var @out = typ == NebengebaeudeTyp.Left ? 1 : -1;
        return Seiten.Where(side => side.Frame.Out.Z * @out > 0.5f).MaxBy(side => side.Frame.Origin.Z * @out)!;
    }

    /// <summary>Below 0 where the corner points into the house.</summary>
    private static float Turn(Vector2 way, Vector2 next) => way.Y * next.X - way.X * next.Y;
}
