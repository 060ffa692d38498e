/*
 * Measures how smoothly the floor plan follows a moving camera and a drawing stroke, and how long
 * a finished stroke takes to become visible. Run builds a window with the plan and a FrameCounter
 * in one panel, starts MeasureAsync without waiting for it and then enters the application loop,
 * which the measurements need in order to go on after their first await. When they are done,
 * cancelling the token ends that loop. The steps build on each other: the stroke is drawn on the
 * plan as moving and zooming left it.
 */
using System.Numerics;
using Avalonia.Controls;
using Pelvora.Bench.Gallery;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Bench;

/// <summary>How smooth the plan of a storey with 40 rooms moves under a finger and is drawn on.</summary>
internal sealed class PlanMoveBenchmark : IBenchmark
{
    private const int SettleMs = 1000;
    private const int Frames = 90;

    public string Name => "rooms-move";

    public string Summary => "frames a second while the plan of 40 rooms is moved, zoomed and drawn on (needs a display)";

    private static RoomManager Manager => RoomManager.Instance;

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        using var database = new TrialDatabase();
        RoomsBenchmark.CreateProjekt();
        Manager.Show(DataManager.Instance.Current_Haus);
        // With tiles and lengths.
        (Manager.Werkzeug, Manager.SelektierterRaum) = (Werkzeug.Zeichnen, Manager.Geschoss!.Raeume.Values.First());

        var done = new CancellationTokenSource();
        var counter = new FrameCounter();
        var window = new Window { Content = new Panel { Children = { new GrundrissView(), counter } }, Width = 1280, Height = 800 };
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        _ = MeasureAsync();
        app.Run(done.Token);

        async Task MeasureAsync()
        {
            var camera = Manager.Cam2D;
            await Measure("moved", counter, step => camera.Object.Position += new Vector3(MathF.Sin(step * 0.1f) * 0.4f, 0, 0.05f));
            // The factor stays between 0.98 and 1.02 and multiplies the present size, so the zoom
            // swings in and out and the size cannot change its sign.
            await Measure("zoomed", counter, step => camera.OrthographicSize *= 1 + MathF.Sin(step * 0.1f) * 0.02f);
            await MeasureStroke(counter);
            done.Cancel();
        }
    }, args);

    private static async Task MeasureStroke(FrameCounter counter)
    {
        // Takes the free area with the greatest y. Its y is the upper edge, so half the height is
        // subtracted to reach the middle, where the stroke begins.
        var tile = Manager.Bauflaechen!.Freie.MaxBy(tile => tile.y);
        var (x, z) = ((double)(tile.x + tile.width / 2), (double)(tile.y - tile.height / 2));
        Manager.BeginStroke(x, z);
        // Step 0 gives a sine of 0, so the drag starts where BeginStroke was; after that it swings
        // up to 12 to either side at the same z.
        await Measure("drawn", counter, step => Manager.DragStroke(x + Math.Sin(step * 0.05) * 12, z, true));
        await Task.Delay(SettleMs);

        // Drops the frames of the stroke, so that the first one found below was counted after the
        // finger was lifted.
        counter.Take();
        var start = FrameCounter.Now;
        Manager.EndStroke();
        var stored = FrameCounter.Now;
        counter.InvalidateVisual();
        var frames = counter.Take();
        while (frames.Count == 0)
        {
            await FrameClock.Main.NextFrame();
            frames = counter.Take();
        }

        Console.WriteLine($"from the lifted finger to the room: {frames[0] - start:0} ms, of these {stored - start:0} ms until it is stored (limit 100 ms)");
    }

    private static async Task Measure(string what, FrameCounter counter, Action<int> move)
    {
        await Task.Delay(SettleMs);
        counter.Take();
        for (var step = 0; step < Frames; step++)
        {
            move(step);
            counter.InvalidateVisual();
            await FrameClock.Main.NextFrame();
        }

        var frames = counter.Take();
        // Sorted ascending, so the last gap is the longest. For example, 91 frames over 1500 ms
        // have 90 gaps and give 60 frames a second. At least two frames are needed.
        var gaps = frames.Zip(frames.Skip(1), (first, second) => second - first).Order().ToList();
        Console.WriteLine($"{what}: {(frames.Count - 1) * 1000 / (frames[^1] - frames[0]):0} frames a second, longest wait {gaps[^1]:0} ms");
    }
}
