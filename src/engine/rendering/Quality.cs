namespace Pelvora.Engine;

/// Everything that a quality level decides.
public sealed record Quality
{
    /// From the lowest to the highest.
    public static readonly IReadOnlyList<Quality> Levels =
    [
        new() { ShadowSize = 1024, MovingPixels = 500_000, MovingMs = 25, FoliageShare = 0.54f, HasRelief = false, HasSmoothCopies = false },
        new() { FoliageShare = 0.77f },
        new() { ShadowSamples = 8, MirrorsObjects = true },
    ];

    /// Pixels along each side of the sun's picture.
    public int ShadowSize { get; init; } = 2048;

    /// How often each pixel asks for the shadow: 1, or 4 to 8 for soft edges.
    public int ShadowSamples { get; init; } = 4;

    /// Samples a pixel has for smooth edges.
    public int Samples { get; init; } = 4;

    /// Most pixels of a picture while the camera moves and there is no graphics card, however large the window is.
    /// Such a picture has no extra samples, soft shadows or relief either.
    public int MovingPixels { get; init; } = 740_000;

    /// A moving picture that takes longer gets fewer pixels, down to a third of the window's.
    public double MovingMs { get; init; } = 40;

    /// Of the leaves that materials may thin out.
    public float FoliageShare { get; init; } = 1;

    public bool HasRelief { get; init; } = true;

    /// Water mirrors what stands around it, not just the sky.
    public bool MirrorsObjects { get; init; }

    /// Blends between the smaller copies of textures.
    public bool HasSmoothCopies { get; init; } = true;

    /// Keeps textures sharp on slanting faces. Software would take seconds for it.
    public int Anisotropy { get; init; } = 4;
}
