using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Builds the cellar's walls, which stand out a little under those of the house.</summary>
internal static class KellerMesh
{
    private const float Out = 0.03f;

    /// <param name="hasWindows">Not while the ground would hide half of them.</param>
    /// <param name="door">What stands before the wall there leaves no room for a window.</param>
    public static void AddWall(MeshBuilder builder, HausSeite side, Material wall, float depth, bool hasWindows, Oeffnung? door)
    {
        var from = side.StartsInside ? Out : -Out;
        var length = side.Length - from + (side.EndsInside ? -Out : Out);
        var frame = side.Frame with { Origin = side.Frame.At(from, 0, Out) };
        List<Oeffnung> windows = [];
        if (hasWindows)
        {
            const float width = 0.85f, height = 0.42f, below = 0.62f;
            var count = Math.Max(1, (int)(side.Length / 3));
            for (var i = 0; i < count; i++)
                windows.Add(new Oeffnung((i + (count == 1 ? 0.2f : 0.5f)) * length / count - width / 2, depth - below, width, height));
            windows.RemoveAll(window => window.Left < 0.3f || window.Right > length - 0.3f
                || window.Left < door?.Right + 0.5f && window.Right > door?.Left - 0.5f);
        }
        builder.SkyAt = place => Math.Clamp(0.72f + 0.3f * (place.Y - depth + 0.5f), 0.6f, 1);
        WandMesh.Build(builder, wall, frame, GeschossMesh.Rectangle(length, depth), windows);
        builder.Polygon(frame.At(0, depth, 0), frame.At(length, depth, 0), frame.At(length, depth, -0.05f), frame.At(0, depth, -0.05f));
        builder.SkyAt = null;
        foreach (var window in windows)
        {
            FensterMesh.AddFrame(builder, Fassade.Of(2), frame, window);
            FensterMesh.AddPane(builder, frame, window, FensterTyp.Waermeschutz_Verglast);
        }
    }
}
