/*
 * Measures one SceneView in a window and prints each result to the console. Run has SampleScene
 * supply window and view, adds the fence and then awaits one measurement after another. Prepare
 * must come first, since it puts the view into the window, still hidden; Enter makes it visible,
 * and the later steps need it there. The view's FrameCount tells them that a picture has been
 * drawn.
 */
using System.Diagnostics;
using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;
using Pelvora.Engine;

namespace Pelvora.Bench.Scene;

/// <summary>What the 3D view costs: preparing, entering, turning, standing still, and going in and out.</summary>
internal sealed class SceneBenchmark : IBenchmark
{
    private const int Parts = 500;

    private static readonly Material s_white = new() { Colour = Material.Rgb(0xF7F6F1) };

    public string Name => "scene";

    public string Summary => "[level 0-2] [inout]: the 3D view with 500 parts at 1280×800";

    public void Run(string[] args)
    {
        // The level is read from the first argument, so inout goes behind it, as in "2 inout".
        var level = args.Length > 0 ? int.Parse(args[0]) : 2;
        SampleScene.Run(new PixelSize(1280, 800), level, async (window, view) =>
        {
            AddFence(view.World.Find("PelvoraApp")!);
            await Prepare(window, view);
            await Enter(view);
            await ViewMeasures.Turn(view);
            await StandStill(view);
            if (args.Contains("inout"))
                await GoInAndOut(window, view);
        });
    }

    /// <summary>Many separate parts, each with a place of its own.</summary>
    public static void AddFence(SceneObject garden)
    {
        // One mesh and one material serve all slats, so a higher Parts adds objects and renderers,
        // not meshes.
        var post = new MeshBuilder().In(s_white);
        post.Box(new Vector3(-0.02f, 0, -0.045f), new Vector3(0.02f, 0.95f, 0.045f));
        var mesh = post.ToMesh();
        var fence = new SceneObject("Zaun", garden);
        for (var i = 0; i < Parts; i++)
        {
            // The row is centred on z = 0, from -250 × 0.14 = -35 to 249 × 0.14 = 34.86. A slat
            // takes 0.09 of each step, which leaves gaps of 0.05.
            var slat = new SceneObject("Latte", fence) { LocalPosition = new Vector3(14.5f, 0.02f, (i - Parts / 2) * 0.14f) };
            var renderer = slat.Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material) = (mesh, s_white);
        }
    }

    /// <summary>While the view gets ready behind the first screen, somebody clicks all the time.</summary>
    private static async Task Prepare(Window window, SceneView view)
    {
        await Task.Delay(1000);
        var watch = Stopwatch.StartNew();
        var slowest = 0.0;
        view.IsVisible = false;
        window.Content = view;
        if (!await view.Availability)
            throw new InvalidOperationException("There is no OpenGL.");
        while (!view.IsPrepared)
        {
            var sent = Stopwatch.GetTimestamp();
            // An empty job of input rank runs when the UI thread would get round to a click, so
            // its delay is the click's.
            await Dispatcher.UIThread.InvokeAsync(() => { }, DispatcherPriority.Input);
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
        }
        Console.WriteLine($"{view.Device}\nprepared in {watch.ElapsedMilliseconds} ms; a click waited {slowest:0} ms at most; "
            + ViewMeasures.Memory);
        await ViewMeasures.Frame(window);
    }

    private static async Task Enter(SceneView view)
    {
        var watch = Stopwatch.StartNew();
        view.IsVisible = true;
        await ViewMeasures.Drawn(view);
        Console.WriteLine($"entered in {watch.ElapsedMilliseconds} ms");
        await Task.Delay(500);
    }

    private static async Task StandStill(SceneView view)
    {
        await Task.Delay(1000);
        using var process = Process.GetCurrentProcess();
        var (busy, drawn) = (process.TotalProcessorTime, view.FrameCount);
        await Task.Delay(4000);
        // Process keeps values it has read; Refresh drops them before the second reading.
        process.Refresh();
        // 0.2 s of processor time within the 4 s gives 5.0 %; several busy threads can exceed 100
        // %.
        var share = (process.TotalProcessorTime - busy).TotalSeconds / 4;
        Console.WriteLine($"standing still: {view.FrameCount - drawn} frames, {share:0.0 %} of a core; {ViewMeasures.Memory}");
    }

    /// <summary>Hidden and shown, as the program does it, and every tenth time taken out of the window with all that it holds.</summary>
    private static async Task GoInAndOut(Window window, SceneView view)
    {
        for (var i = 0; i <= 100; i++)
        {
            var watch = Stopwatch.StartNew();
            if (i % 10 == 0)
            {
                window.Content = null;
                window.Content = view;
            }
            else
            {
                view.IsVisible = false;
                // A frame must pass in between, or hiding and showing would fall into one turn of
                // the UI thread.
                await ViewMeasures.Frame(window);
                view.IsVisible = true;
            }
            await ViewMeasures.Drawn(view);
            // Prints rounds 0, 1, 20, 21 and so on up to 100: one that took the view out, then one
            // that only hid it.
            if (i % 20 is 0 or 1)
                Console.WriteLine($"in and out {i}: {watch.ElapsedMilliseconds} ms, {ViewMeasures.Memory}");
        }
    }
}
