using System.Numerics;

namespace Pelvora.Engine;

/// Makes a world an open landscape with sky, haze and shadows. One unit of its object's own space is a metre of that
/// landscape, and the object stands in its middle: haze grows and shadows reach from there.
public sealed class Sky : Component
{
    /// Its cover makes the clouds.
    public Texture? Clouds { get; set; }

    /// Side of the square that has shadows. A high house needs more than the default.
    public float ShadowMetres { get; set; } = 64;

    /// What the cameras look at, and what obstacles give way to.
    public Vector3 Focus { get; set; } = new(0, 3.5f, 0);
}
