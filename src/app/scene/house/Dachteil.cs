using System.Numerics;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>
/// A simple roof over one rectangle: at each place its lowest slope counts. Where several overlap, the highest is seen;
/// so valleys and the ends of ridges need no cases of their own.
/// </summary>
/// <param name="Feld">What the walls enclose.</param>
/// <param name="Rand">With what stands out over them.</param>
/// <param name="Ebenen">Heights above the walls.</param>
internal sealed record Dachteil(HausFeld Feld, HausFeld Rand, Ebene[] Ebenen)
{
    public const float EavesOut = 0.55f;
    public const float VergeOut = 0.45f;

    private const float Pitch = 0.90f; // 42°
    private const float ShedPitch = 0.21f;

    /// <summary>A half hip is steeper, and begins so far up the gable whose tip it cuts off.</summary>
    private const float HalfHipPitch = 1.25f;
    private const float HalfHipStart = 0.55f;

    /// <summary>The roofs of a ground plan. The first lies along the house; those before it run up to its ridge.</summary>
    public static Dachteil[] Of(HausUmriss umriss, Dachtypen typ)
    {
        if (typ == Dachtypen.Schraegdach)
        {
            Ebene slope = new(ShedPitch, 0, -ShedPitch * umriss.Felder.Min(feld => feld.Min.X));
            return [.. umriss.Felder.Select((feld, i) =>
                new Dachteil(feld, Widen(feld, VergeOut, i > 0 ? 0 : VergeOut, VergeOut, VergeOut), [slope]))];
        }

        var main = umriss.Felder[0];
        return [Along(umriss, typ), .. umriss.Felder.Skip(1).Select(feld => Across(feld, (main.Min.X + main.Max.X) / 2, typ))];
    }

    /// <summary>Along z, with a gable at either end; one of them stands against another house.</summary>
    public static Dachteil Gable(HausFeld feld, bool isOpenLeft, float highest)
    {
        var (min, max) = feld;
        var pitch = MathF.Min(Pitch, highest * 2 / (max.X - min.X));
        return new Dachteil(feld, Widen(feld, EavesOut, EavesOut, isOpenLeft ? 0 : VergeOut, isOpenLeft ? VergeOut : 0),
            [new(pitch, 0, -pitch * min.X), new(-pitch, 0, pitch * max.X)]);
    }

    /// <summary>The height above the walls, inside the rim.</summary>
    public float At(Vector2 place) => Ebenen.Min(ebene => ebene.At(place));

    /// <summary>Together not below 0 where this roof hides a slope of another one. Of two at the same height the first is seen.</summary>
    public IEnumerable<Ebene> Over(Ebene slope, bool isFirst)
    {
        const float nothing = 1e-4f;
        return Rand.Sides().Concat(Ebenen.Select(ebene => ebene - slope + (isFirst ? nothing : -nothing)));
    }

    /// <summary>Where a roof before it ends at the same side, the end slopes, too, and the two share that slope.</summary>
    private static Dachteil Along(HausUmriss umriss, Dachtypen typ)
    {
        var feld = umriss.Felder[0];
        var (min, max) = feld;
        var half = (max.X - min.X) / 2;
        var right = End(umriss.Felder.Skip(1).Any(other => other.Min.Y == min.Y) ? Dachtypen.Walmdach : typ, half);
        var left = End(umriss.Felder.Skip(1).Any(other => other.Max.Y == max.Y) ? Dachtypen.Walmdach : typ, half);
        List<Ebene> slopes = [new(Pitch, 0, -Pitch * min.X), new(-Pitch, 0, Pitch * max.X)];
        if (right.Pitch > 0)
            slopes.Add(new(0, right.Pitch, right.Start - right.Pitch * min.Y));
        if (left.Pitch > 0)
            slopes.Add(new(0, -left.Pitch, left.Start + left.Pitch * max.Y));
        return new Dachteil(feld, Widen(feld, EavesOut, EavesOut, right.Out, left.Out), [.. slopes]);
    }

    private static Dachteil Across(HausFeld feld, float ridge, Dachtypen typ)
    {
        var (min, max) = feld;
        var end = End(typ, (max.Y - min.Y) / 2);
        List<Ebene> slopes = [new(0, Pitch, -Pitch * min.Y), new(0, -Pitch, Pitch * max.Y)];
        if (end.Pitch > 0)
            slopes.Add(new(end.Pitch, 0, end.Start - end.Pitch * min.X));
        return new Dachteil(feld, Widen(feld, end.Out, ridge - max.X, EavesOut, EavesOut), [.. slopes]);
    }

    /// <summary>The slope at the end of a ridge, and how far it stands out. A gable has none.</summary>
    private static (float Pitch, float Start, float Out) End(Dachtypen typ, float half) => typ switch
    {
        Dachtypen.Walmdach => (Pitch, 0, EavesOut),
        Dachtypen.Krueppelwalmdach => (HalfHipPitch, HalfHipStart * half * Pitch, VergeOut),
        _ => (0, 0, VergeOut),
    };

    private static HausFeld Widen(HausFeld feld, float front, float back, float right, float left) =>
        new(feld.Min - new Vector2(front, right), feld.Max + new Vector2(back, left));
}
