using System.Numerics;
using Avalonia.Controls;
using Pelvora.Bench.Gallery;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Bench;

/// <summary>How smooth the plan of a storey with 40 rooms moves under a finger.</summary>
internal sealed class PlanMoveBenchmark : IBenchmark
{
    private const int SettleMs = 1000;
    private const int Frames = 90;

    public string Name => "rooms-move";

    public string Summary => "frames a second while the plan of 40 rooms is moved and zoomed (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        var folder = Directory.CreateTempSubdirectory("pelvora-bench").FullName;
        AppFolders.Use(folder);
        if (!Initializer.OpenDatabase())
            throw new InvalidOperationException("The database could not be opened.");
        RoomsBenchmark.CreateProjekt();
        RoomManager.Instance.Show(DataManager.Instance.Current_Haus);

        var done = new CancellationTokenSource();
        var counter = new FrameCounter();
        var window = new Window { Content = new Panel { Children = { new GrundrissView(), counter } }, Width = 1280, Height = 800 };
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        _ = MeasureAsync();
        app.Run(done.Token);
        DataManager.Instance.Current_Projekt = null;
        DbManager.Instance.Close();
        Directory.Delete(folder, true);

        async Task MeasureAsync()
        {
            var camera = RoomManager.Instance.Cam2D;
            await Measure("moved", counter, step => camera.Object.Position += new Vector3(MathF.Sin(step * 0.1f) * 0.4f, 0, 0.05f));
            await Measure("zoomed", counter, step => camera.OrthographicSize *= 1 + MathF.Sin(step * 0.1f) * 0.02f);
            done.Cancel();
        }
    }, args);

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
        var gaps = frames.Zip(frames.Skip(1), (first, second) => second - first).Order().ToList();
        Console.WriteLine($"{what}: {(frames.Count - 1) * 1000 / (frames[^1] - frames[0]):0} frames a second, longest wait {gaps[^1]:0} ms");
    }
}
