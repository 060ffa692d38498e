/*
 * Supplies waits and readings for measurements of a SceneView. Frame completes at the window's
 * next animation frame, Drawn repeats it until the view's FrameCount has moved, and Turn awaits
 * Drawn after each camera step. The view must be in a window and drawing, or Drawn has no end.
 */
using System.Diagnostics;
using System.Numerics;
using Avalonia.Controls;
using Pelvora.Engine;

namespace Pelvora.Bench.Scene;

/// <summary>What measurements of the 3D view share.</summary>
internal static class ViewMeasures
{
    public static string Memory
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            // The managed figure dates from the last garbage collection, the working set from now.
            return $"{process.WorkingSet64 >> 20} MB, {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} of them managed";
        }
    }

    public static async Task Drawn(SceneView view)
    {
        var before = view.FrameCount;
        while (view.FrameCount == before)
            await Frame(TopLevel.GetTopLevel(view)!);
    }

    public static Task Frame(TopLevel window)
    {
        var next = new TaskCompletionSource();
        window.RequestAnimationFrame(_ => next.SetResult());
        return next.Task;
    }

    /// <returns>The frames a second.</returns>
    public static async Task<double> Turn(SceneView view)
    {
        const int warm = 10, frames = 100;
        var watch = new Stopwatch();
        var busy = TimeSpan.Zero;
        for (var i = 0; i < warm + frames; i++)
        {
            // The first 10 turns go untimed; the clock covers the other 100, so 2 s would give
            // 50.0 frames a second.
            if (i == warm)
            {
                watch.Restart();
                busy = Environment.CpuUsage.TotalTime;
            }
            var camera = view.Camera!.Object;
            // Position and rotation take the same 4° about the world's Y axis, so the camera
            // circles the origin and keeps its angle to it.
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 4 * MathF.PI / 180);
            (camera.Position, camera.Rotation) = (Vector3.Transform(camera.Position, turn), turn * camera.Rotation);
            await Drawn(view);
        }
        var rate = frames / watch.Elapsed.TotalSeconds;
        Console.WriteLine($"turning: {rate:0.0} frames a second, "
            + $"{(Environment.CpuUsage.TotalTime - busy).TotalMilliseconds / frames:0} ms of processor each");
        return rate;
    }
}
