using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// What houses are built of. Plaster, boards and stone are light, so that a material's colour can tint them.
public static class BuildingTextures
{
    public static readonly Texture Plaster = new("Plaster", 2, PlasterAt);
    public static readonly Texture Brick = new("Brick", 2, BrickAt);

    /// Its rows are a third of a metre high: let eaves end on a whole one.
    public static readonly Texture RoofTile = new("RoofTile", 2, RoofTileAt);
    public static readonly Texture Boards = new("Boards", 2, BoardsAt);
    public static readonly Texture Stone = new("Stone", 2, StoneAt);

    /// Bricks without a colour of their own.
    public static readonly Texture Clinker = new("Clinker", 2, ClinkerAt);

    /// Plaster with slanting lines, as drawings mark an area.
    public static readonly Texture Hatched = new("Hatched", 2, HatchedAt);

    /// A speck of each, below the ground: what has been drawn once need not be sent while somebody waits for another facade.
    public static void ShowSpecks(SceneObject parent)
    {
        var specks = new MeshBuilder();
        foreach (var texture in (ReadOnlySpan<Texture>)[Plaster, Brick, RoofTile, Boards, Stone, Clinker, Hatched])
            specks.In(new Material { Texture = texture }).Polygon(Vector3.Zero, new(0.01f, 0, 0), new(0, 0, 0.01f));
        specks.ShowOn(new SceneObject("Muster", parent) { LocalPosition = new Vector3(0, -1, 0) });
    }

    private static Texel PlasterAt(float u, float v)
    {
        var grain = Noise.Cloudy(u, v, 64, 3, 11);
        var patch = Noise.Cloudy(u, v, 3, 3, 17);
        return new Texel(new Vector3(0.955f + 0.05f * (grain - 0.5f) + 0.05f * (patch - 0.5f)), grain * 0.003f);
    }

    private static Texel BrickAt(float u, float v)
    {
        var (column, row, face) = BrickAround(u, v);
        var grain = Noise.Cloudy(u, v, 48, 3, 21);
        var clay = Vector3.Lerp(Rgb(0x9C4F38), Rgb(0xB8694A), Noise.Hash(column, row, 5)) * (0.86f + 0.28f * grain);
        if (Noise.Hash(column, row, 8) > 0.9f)
            clay *= 0.8f;
        return new Texel(Vector3.Lerp(Rgb(0xC4BAA9) * (0.85f + 0.2f * grain), clay, face), face * 0.006f + grain * 0.002f);
    }

    private static Texel ClinkerAt(float u, float v)
    {
        var (column, row, face) = BrickAround(u, v);
        var grain = Noise.Cloudy(u, v, 48, 3, 23);
        var tone = (0.80f + 0.17f * Noise.Hash(column, row, 6)) * (0.93f + 0.1f * grain);
        return new Texel(new Vector3(0.66f + (tone - 0.66f) * face), face * 0.006f + grain * 0.002f);
    }

    /// 8 bricks by 24 courses on 2 m: 24 by 7.3 cm with joints of 1 cm. The face is 0 in a joint.
    private static (int Column, int Row, float Face) BrickAround(float u, float v)
    {
        const float length = 0.25f, height = 1 / 12f;
        var row = (int)(v * 24);
        var along = u * 8 + (row & 1) * 0.5f;
        var (x, y) = ((along - MathF.Floor(along)) * length, (v * 24 - row) * height);
        return ((int)along % 8, row, Noise.Step(0.004f, 0.008f, MathF.Min(MathF.Min(x, length - x), MathF.Min(y, height - y))));
    }

    /// 10 lines on 2 m.
    private static Texel HatchedAt(float u, float v)
    {
        var plaster = PlasterAt(u, v);
        var line = MathF.Abs((u + v) * 10 % 1 - 0.5f);
        return plaster with { Colour = plaster.Colour * (0.84f + 0.16f * Noise.Step(0.06f, 0.12f, line)) };
    }

    /// 8 by 6 pantiles on 2 m; up the slope each tile lies with its lower edge on the next one.
    private static Texel RoofTileAt(float u, float v)
    {
        var (column, row) = ((int)(u * 8), (int)(v * 6));
        var (x, y) = (u * 8 - column, v * 6 - row);
        var wave = 0.5f + 0.5f * MathF.Cos((x - 0.36f) * MathF.Tau);
        var grain = Noise.Cloudy(u, v, 24, 4, 31);
        var tone = Noise.Hash(column, row, 3) * 0.75f + 0.25f * grain;
        var clay = Vector3.Lerp(Rgb(0x844735), Rgb(0xA06149), tone) * (0.92f + 0.16f * grain);
        var belowNextTile = 1 - 0.38f * Noise.Step(0.84f, 1, y);
        var valley = 0.80f + 0.20f * Noise.Step(0, 0.45f, wave);
        return new Texel(clay * belowNextTile * valley, wave * 0.026f + (1 - y) * 0.022f);
    }

    /// 16 standing boards on 2 m.
    private static Texel BoardsAt(float u, float v)
    {
        var board = (int)(u * 16);
        var x = u * 16 - board;
        var face = Noise.Step(0.02f, 0.07f, MathF.Min(x, 1 - x));
        var fibre = Noise.Hills(u * 192, v * 6 + board * 3, 192, 61) * 0.6f + Noise.Hills(u * 64, v * 3, 64, 62) * 0.4f;
        var tone = 0.88f + 0.14f * Noise.Hash(board, 0, 7) + 0.14f * (fibre - 0.5f);
        return new Texel(new Vector3(tone * (0.45f + 0.55f * face)), face * 0.008f + fibre * 0.0015f);
    }

    private static Texel StoneAt(float u, float v)
    {
        var rough = Noise.Cloudy(u, v, 8, 5, 81);
        return new Texel(new Vector3(0.74f + 0.4f * (rough - 0.5f)), rough * 0.04f);
    }

    private static Vector3 Rgb(uint rgb) => Material.Rgb(rgb).AsVector3();
}
