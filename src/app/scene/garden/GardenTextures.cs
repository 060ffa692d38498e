using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// What grows and lies in the garden.
public static class GardenTextures
{
    public static readonly Texture Grass = new("Grass", 5, GrassAt);
    public static readonly Texture Soil = new("Soil", 3, SoilAt);
    public static readonly Texture Paving = new("Paving", 2.4f, PavingAt);
    public static readonly Texture Hedge = new("Hedge", 1.6f, HedgeAt);

    /// A tuft of leaves, for the cards that crowns are made of.
    public static readonly Texture Leaves = new("Leaves", 1, () => Foliage(190, 0.042f, 0.55f, 0.34f, 0, 3), isCutOut: true);

    /// A whole crown from afar.
    public static readonly Texture Crown = new("Crown", 1, () => Foliage(1500, 0.024f, 0.7f, 0.3f, 0.36f, 9), isCutOut: true);

    /// The cover makes the clouds, the relief the ripples on the pond.
    public static readonly Texture Clouds = new(
        "Clouds", 2, (u, v) => new Texel(Vector3.One, Noise.Cloudy(u, v, 8, 3, 72) * 0.3f, Noise.Cloudy(u, v, 4, 6, 71)));

    /// Fine grain only: larger spots would show from above as a pattern. Those come with the ground's vertices.
    private static Texel GrassAt(float u, float v)
    {
        var blades = Noise.Hills(u * 170, v * 170, 170, 41) * 0.6f + Noise.Hills(u * 90, v * 90, 90, 42) * 0.4f;
        var tufts = Noise.Cloudy(u, v, 28, 2, 43);
        var colour = Vector3.Lerp(Rgb(0x6A7F45), Rgb(0x98A76C), 0.17f + 0.3f * tufts + 0.35f * blades);
        return new Texel(colour, blades * 0.015f + tufts * 0.015f);
    }

    private static Texel SoilAt(float u, float v)
    {
        var rough = Noise.Cloudy(u, v, 20, 4, 91);
        var pebble = Noise.Step(0.62f, 0.75f, Noise.Hills(u * 60, v * 60, 60, 92));
        return new Texel(Vector3.Lerp(Rgb(0x8C7A5C) * (0.75f + 0.5f * rough), Rgb(0xC9C0AC), pebble * 0.8f), rough * 0.03f + pebble * 0.02f);
    }

    /// Slabs of 40 and 80 by 40 cm in a broken bond.
    private static Texel PavingAt(float u, float v)
    {
        const float slab = 0.4f;
        var row = (int)(v * 6);
        var along = (u * 6 + row % 3 * 0.66f) % 6;
        var column = (int)along;
        var isWide = Noise.Hash(column / 2, row, 4) > 0.45f;
        var x = (along - (isWide ? column / 2 * 2 : column)) * slab;
        var y = (v * 6 - row) * slab;
        var edge = MathF.Min(MathF.Min(x, (isWide ? 2 * slab : slab) - x), MathF.Min(y, slab - y));
        var face = Noise.Step(0.004f, 0.012f, edge);
        var tone = Noise.Hash(isWide ? column / 2 : column + 40, row, 6);
        var grain = Noise.Cloudy(u, v, 40, 3, 51);
        var stone = Vector3.Lerp(Rgb(0xC2B8A4), Rgb(0xDAD2C1), tone) * (0.9f + 0.2f * grain);
        return new Texel(Vector3.Lerp(Rgb(0x8E8A70), stone, face), face * 0.008f + grain * 0.002f);
    }

    /// Small leaves side by side: every cell of the noise is one.
    private static Texel HedgeAt(float u, float v)
    {
        var leaves = Noise.Hills(u * 46, v * 46, 46, 95) * 0.6f + Noise.Hills(u * 80, v * 80, 80, 96) * 0.4f;
        return new Texel(new Vector3(0.55f + 0.42f * Noise.Step(0.2f, 0.75f, leaves)), leaves * 0.06f);
    }

    /// A tuft of leaves on a clear ground, the last ones on top and lightest.
    /// <param name="bumps">0 is round; the more, the deeper the bays of the outline.</param>
    private static Texel[] Foliage(int count, float length, float slimness, float contrast, float bumps, int seed)
    {
        const int size = Texture.Size;
        var texels = new Texel[size * size];
        Array.Fill(texels, new Texel(new Vector3(0.62f), Cover: 0));
        for (var i = 0; i < count; i++)
        {
            var turn = Noise.Hash(i, 1, seed) * MathF.Tau;
            var outline = 1 - bumps * Noise.Hills(turn / MathF.Tau * 9, 0, 9, seed);
            var radius = MathF.Sqrt(Noise.Hash(i, 2, seed)) * (0.47f - length) * outline;
            var center = new Vector2(0.5f + MathF.Cos(turn) * radius, 0.5f + MathF.Sin(turn) * radius);
            var (sin, cos) = MathF.SinCos(turn + (Noise.Hash(i, 3, seed) - 0.5f) * 2.4f);
            var reach = length * (0.75f + 0.5f * Noise.Hash(i, 4, seed));
            var tone = 0.94f - contrast * (1 - i / (float)count) + contrast * 0.35f * (Noise.Hash(i, 5, seed) - 0.5f);
            for (var y = (int)((center.Y - reach) * size); y <= (center.Y + reach) * size; y++)
            {
                for (var x = (int)((center.X - reach) * size); x <= (center.X + reach) * size; x++)
                {
                    if (x < 0 || y < 0 || x >= size || y >= size)
                        continue;
                    var off = new Vector2((x + 0.5f) / size, (y + 0.5f) / size) - center;
                    var along = (off.X * cos + off.Y * sin) / reach;
                    var across = (off.Y * cos - off.X * sin) / (reach * slimness);
                    if (MathF.Abs(across) > 1 - along * along)
                        continue;
                    var vein = MathF.Abs(across) < 0.12f ? 0.93f : 1;
                    texels[y * size + x] = new Texel(new Vector3(tone * vein * (across > 0 ? 1 : 0.93f)));
                }
            }
        }
        return texels;
    }

    private static Vector3 Rgb(uint rgb) => Material.Rgb(rgb).AsVector3();
}
