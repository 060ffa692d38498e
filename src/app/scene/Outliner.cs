using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Shows its object see-through, with a rim.</summary>
public sealed class Outliner : Component
{
    /// <summary>The share of glow that gives a full rim and leaves the object's own colour to be seen.</summary>
    private const float Rim = 0.4f;

    public Vector4 meshColor { get; set => Set(ref field, value); } = new(1, 1, 1, 0.5f);

    public Vector4 outlineColor { get; set => Set(ref field, value); } = new(1, 1, 0, 1);

    protected override void OnWake() => Show();

    private void Set(ref Vector4 held, Vector4 value)
    {
        held = value;
        Show();
    }

    private void Show()
    {
        if (Object.Get<MeshRenderer>() is { } renderer)
            (renderer.Colour, renderer.Glow) = (meshColor, outlineColor with { W = outlineColor.W * Rim });
    }
}
