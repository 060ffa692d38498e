using System.Numerics;

namespace Pelvora.Engine;

/// A texture as the graphics card takes it: colours with cover (4 bytes) and slopes (2 bytes), each with all its smaller copies.
internal sealed record TexturePixels(IReadOnlyList<byte[]> Colours, IReadOnlyList<byte[]> Reliefs)
{
    /// From this cover on the shader draws a texel.
    private const int Drawn = 107;

    public static TexturePixels From(Texel[] texels, float metres, bool isCutOut)
    {
        const int size = Texture.Size;
        var colours = new byte[size * size * 4];
        var reliefs = new byte[size * size * 2];
        for (var i = 0; i < texels.Length; i++)
        {
            var (x, y) = (i % size, i / size);
            var texel = texels[i];
            colours[i * 4] = ToByte(texel.Colour.X);
            colours[i * 4 + 1] = ToByte(texel.Colour.Y);
            colours[i * 4 + 2] = ToByte(texel.Colour.Z);
            colours[i * 4 + 3] = ToByte(texel.Cover);

            var rise = texels[y * size + (x + 1) % size].Height - texels[y * size + (x + size - 1) % size].Height;
            var climb = texels[(y + 1) % size * size + x].Height - texels[(y + size - 1) % size * size + x].Height;
            var normal = Vector3.Normalize(new Vector3(-rise, -climb, 2 * metres / size));
            reliefs[i * 2] = ToByte(normal.X / 2 + 0.5f);
            reliefs[i * 2 + 1] = ToByte(normal.Y / 2 + 0.5f);
        }

        var copies = Copies(colours, 4);
        if (isCutOut)
            KeepCover(copies);
        return new TexturePixels(copies, Copies(reliefs, 2));
    }

    private static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    /// Halves the picture until one texel is left.
    private static List<byte[]> Copies(byte[] full, int channels)
    {
        var copies = new List<byte[]> { full };
        for (var size = Texture.Size / 2; size > 0; size /= 2)
        {
            var from = copies[^1];
            var to = new byte[size * size * channels];
            var row = size * 2 * channels;
            for (var i = 0; i < to.Length; i++)
            {
                var (texel, channel) = (i / channels, i % channels);
                var corner = texel / size * 2 * row + texel % size * 2 * channels + channel;
                to[i] = (byte)((from[corner] + from[corner + channels] + from[corner + row] + from[corner + row + channels] + 2) / 4);
            }
            copies.Add(to);
        }
        return copies;
    }

    /// Leaves would thin out in the smaller copies, and distant trees go bald: the cover is widened until as many texels
    /// are drawn as in the full size.
    private static void KeepCover(List<byte[]> copies)
    {
        var cover = Share(copies[0], 1);
        foreach (var copy in copies.Skip(1).Where(copy => copy.Length >= 64))
        {
            var scale = 1f;
            while (scale < 3 && Share(copy, scale) < cover)
                scale += 0.05f;
            for (var i = 3; i < copy.Length; i += 4)
                copy[i] = (byte)Math.Min(255, copy[i] * scale);
        }
    }

    private static float Share(byte[] copy, float scale)
    {
        var drawn = 0;
        for (var i = 3; i < copy.Length; i += 4)
        {
            if (copy[i] * scale > Drawn)
                drawn++;
        }
        return drawn * 4f / copy.Length;
    }
}
