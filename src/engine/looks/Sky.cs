using System.Numerics;

namespace Pelvora.Engine;

/// Makes a world an open landscape with sky, haze and shadows. One unit of its object's own space is a metre of that
/// landscape, and the object stands in its middle: haze grows and shadows reach from there.
public sealed class Sky : Component
{
    internal const float DefaultHaze = 0.0032f;

    internal static readonly Vector3 DefaultSkylight = new(0.47f, 0.59f, 0.78f);
    internal static readonly Vector3 DefaultGroundlight = new(0.36f, 0.35f, 0.25f);

    /// Its cover makes the clouds.
    public Texture? Clouds { get; set; }

    /// Side of the square that has shadows. A high house needs more than the default.
    public float ShadowMetres { get; set; } = 64;

    /// What falls from above and from below on whatever the sun does not reach.
    public Vector3 Skylight { get; set; } = DefaultSkylight;
    public Vector3 Groundlight { get; set; } = DefaultGroundlight;

    /// How fast things far from the middle fade away, for each metre. 0 for a scene indoors.
    public float Haze { get; set; } = DefaultHaze;

    /// What the cameras look at, and what obstacles give way to.
    public Vector3 Focus { get; set; } = new(0, 3.5f, 0);
}
