using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Builds what leads into the house: door, canopy and steps.</summary>
internal static class Eingang
{
    private const float Landing = 1.05f;
    private const float Rise = 0.17f;
    private const float Tread = 0.29f;

    /// <summary>A slab on two stays.</summary>
    public static void AddCanopy(MeshBuilder builder, Frame frame, Oeffnung door)
    {
        const float height = HausMass.Lintel + 0.26f;
        var (from, to) = (door.Left - 0.45f, door.Right + 0.45f);
        builder.In(HausMaterial.Rahmen).Box(frame, new(from, height, 0), new(to, height + 0.1f, 1.2f));
        foreach (var x in (ReadOnlySpan<float>)[from + 0.08f, to - 0.08f])
            builder.Tube(6, 1, (frame.At(x, height - 0.55f, 0.02f), 0.04f), (frame.At(x, height, 0.95f), 0.04f));
        builder.In(HausMaterial.Zink).Box(frame, new(from - 0.03f, height + 0.1f, 0), new(to + 0.03f, height + 0.14f, 1.24f));
    }

    /// <summary>As many as a house needs whose cellar stands out of the ground. The ground hides those that it does not.</summary>
    public static void AddSteps(MeshBuilder builder, Frame frame, Oeffnung door)
    {
        const float lowest = -HausMass.Plinth - HausMass.Cellar - 0.1f;
        var (from, to) = (door.Left - 0.35f, door.Right + 0.35f);
        builder.In(HausMaterial.Stufe).Box(frame, new(from, lowest, 0), new(to, -0.02f, Landing));
        var step = 1;
        for (var top = -Rise; top > lowest; top -= Rise, step++)
            builder.Box(frame, new(from, lowest, Landing + (step - 1) * Tread), new(to, top, Landing + step * Tread));
    }
}
