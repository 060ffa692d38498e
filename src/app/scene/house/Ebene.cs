using System.Numerics;

namespace Pelvora.Scene;

/// <summary>A number for every place of a plane, changing evenly: the height of a roof, or how far a place lies inside a line.</summary>
internal readonly record struct Ebene(float X, float Y, float Offset)
{
    private const float Tolerance = 1e-5f;

    public static Ebene operator -(Ebene a, Ebene b) => new(a.X - b.X, a.Y - b.Y, a.Offset - b.Offset);

    public static Ebene operator -(Ebene a) => new(-a.X, -a.Y, -a.Offset);

    public static Ebene operator +(Ebene a, float height) => a with { Offset = a.Offset + height };

    /// <summary>Above 0 left of the way from a to b.</summary>
    public static Ebene LeftOf(Vector2 a, Vector2 b) => new(a.Y - b.Y, b.X - a.X, (b.Y - a.Y) * a.X - (b.X - a.X) * a.Y);

    public float At(Vector2 place) => X * place.X + Y * place.Y + Offset;

    /// <summary>What is left of a convex polygon where this is not below 0.</summary>
    public List<Vector2> Clip(List<Vector2> polygon)
    {
        var kept = new List<Vector2>(polygon.Count + 1);
        for (var i = 0; i < polygon.Count; i++)
        {
            var (p, q) = (polygon[i], polygon[(i + 1) % polygon.Count]);
            var (here, next) = (At(p), At(q));
            if (here >= -Tolerance)
                kept.Add(p);
            if (here > Tolerance && next < -Tolerance || here < -Tolerance && next > Tolerance)
                kept.Add(Vector2.Lerp(p, q, here / (here - next)));
        }
        return kept;
    }

    /// <summary>The part of a way from p to q, as shares of it, where this is not below 0.</summary>
    public (float From, float To) Clip(Vector2 p, Vector2 q, (float From, float To) part)
    {
        var (here, rise) = (At(p), At(q) - At(p));
        if (MathF.Abs(rise) < Tolerance)
            return here >= -Tolerance ? part : (0, 0);
        var cross = -here / rise;
        return rise > 0 ? (MathF.Max(part.From, cross), part.To) : (part.From, MathF.Min(part.To, cross));
    }
}
