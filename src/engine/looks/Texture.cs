using System.Numerics;

namespace Pelvora.Engine;

/// One point of a texture: its colour as seen on a screen, its height in metres, and for cut-out textures whether anything is there.
public readonly record struct Texel(Vector3 Colour, float Height = 0, float Cover = 1);

/// A surface that is computed, not loaded, and repeats without a seam. The work is done once, on other threads,
/// and outlives every graphics context.
public sealed class Texture
{
    public const int Size = 512;

    /// Half of the processor: the rest of the program is starting, too.
    private static readonly TaskFactory s_workshop = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    private readonly Lazy<Task<TexturePixels>> m_pixels;

    /// <param name="metres">The length that one repetition covers.</param>
    /// <param name="isCutOut">Only the covered texels are drawn, as with leaves.</param>
    public Texture(string name, float metres, Func<Texel[]> make, bool isCutOut = false)
    {
        Name = name;
        Metres = metres;
        m_pixels = new(() => s_workshop.StartNew(() => TexturePixels.From(make(), metres, isCutOut)));
    }

    /// Each texel follows from its place, 0 to 1 in both directions.
    public Texture(string name, float metres, Func<float, float, Texel> at)
        : this(name, metres, () => Fill(at))
    {
    }

    public string Name { get; }
    public float Metres { get; }

    /// Starts the work; who needs the pixels waits for them.
    internal Task<TexturePixels> Pixels => m_pixels.Value;

    private static Texel[] Fill(Func<float, float, Texel> at)
    {
        var texels = new Texel[Size * Size];
        for (var i = 0; i < texels.Length; i++)
            texels[i] = at((i % Size + 0.5f) / Size, (i / Size + 0.5f) / Size);
        return texels;
    }
}
