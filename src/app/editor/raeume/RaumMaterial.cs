using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>What the rooms in 3D are made of.</summary>
internal static class RaumMaterial
{
    private const float Fuge = 0.93f;

    /// <summary>Walls and all that is painted: its colour stands in the vertices.</summary>
    public static readonly Material Farbe = new() { Name = "Farbe" };

    public static readonly Material Glas = new() { Name = "Glas", Colour = Material.Rgb(0x7FB4D2, 0.38f) };

    public static readonly Material Dielen = new() { Name = "Dielen", Texture = new Texture("Dielen", 1.6f, DielenAt) };
    public static readonly Material Fliesen = new() { Name = "Fliesen", Texture = new Texture("Fliesen", 1.6f, FliesenAt) };

    /// <summary>Round the house. It is darker beside whatever stands on it.</summary>
    public static readonly Material Grund = new() { Name = "Grund", Surface = Surface.Ground };

    /// <summary>What is behind see-through ground: just as light, and without shadows.</summary>
    public static readonly Material Tiefe = new() { Name = "Tiefe", Surface = Surface.Distance };

    /// <summary>The tint that looks like this colour in full light, where white ground looks white: bright light takes colour away.</summary>
    public static Vector3 ImLicht(uint rgb)
    {
        // Light on level ground, and what the screen then shows of white.
        const float Licht = 1.8f;
        const float Weiss = 0.955f;
        var seen = Material.Rgb(rgb).AsVector3() * Weiss;
        // The inverse of the tone curve of the shaders.
        var b = Vector3.One - 0.82f * seen * seen;
        var light = (Vector3.SquareRoot(b * b + 0.56f * seen * seen) - b) / 0.28f;
        return Vector3.SquareRoot(light / Licht);
    }

    /// <summary>Boards of 0.2 m, each a little lighter or darker.</summary>
    private static Texel DielenAt(float u, float v)
    {
        const int Reihen = 8;
        var row = (int)(v * Reihen);
        var tone = 1 - 0.02f * (row * 7 % 3);
        var isFuge = IsAtEdge(v * Reihen, 0.035f) || IsAtEdge(u + row * 0.37f, 0.005f);
        return new Texel(new Vector3(isFuge ? tone * Fuge : tone));
    }

    /// <summary>Tiles of 0.4 m.</summary>
    private static Texel FliesenAt(float u, float v) => new(new Vector3(IsAtEdge(u * 4, 0.02f) || IsAtEdge(v * 4, 0.02f) ? Fuge : 1));

    private static bool IsAtEdge(float place, float width)
    {
        place -= MathF.Floor(place);
        return place < width || place > 1 - width;
    }
}
