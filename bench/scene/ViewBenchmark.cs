/*
 * Runs the real program on a temporary data folder and measures it from inside, through the same
 * global managers and controllers that its pages use. Run hooks into the start, and once the
 * window is open either Measure or, for "2d", MeasurePages does the work. Measure waits for the
 * view to be ready, then calls Enter and Leave in turn; each returns only when its change of sides
 * is over, so the next can start from a settled state. Rides need the view entered.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Scene;

/// <summary>The way of a consultant in the real program: start, into the 3D view of the sample project, back, and again.</summary>
internal sealed class ViewBenchmark : IBenchmark
{
    private const int Visits = 100;

    /// <summary>Rides round the house are watched so long.</summary>
    private static readonly TimeSpan s_ride = TimeSpan.FromSeconds(4);

    public string Name => "view";

    public string Summary => $"[visits] from a project into the 3D view and back, {Visits} times: waits, rides beside a page, memory; "
        + "2d: its pages alone (needs a display)";

    public void Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("pelvora-bench-").FullName;
        // Set before the program is built, so that its settings and database are opened in the
        // temporary folder.
        AppFolders.Use(folder);
        Pelvora.Program.BuildAvaloniaApp().StartWithClassicDesktopLifetime([], lifetime => lifetime.Startup += (_, _) =>
        {
            // At Startup the main window exists but is not shown yet, so the handler for Opened is
            // still in time.
            var window = lifetime.MainWindow!;
            var is2D = args is ["2d"];
            // MainWindow.GetReady reads this after the first screen and builds the 3D stage only
            // when it is true.
            SettingsManager.Instance.Erfassung3D = !is2D;
            var visits = args is [var count] && int.TryParse(count, out var wanted) ? wanted : Visits;
            window.Opened += (_, _) => GlobalMonobehaviour.Instance.Start(
                "measuring the 3D view", cancel => is2D ? MeasurePages(cancel) : Measure(window, visits, cancel), window.Close);
        });
        // The call above returns when the program has ended; by then Initializer.End has closed
        // the database in this folder.
        Directory.Delete(folder, recursive: true);
    }

    private async Task Measure(Window window, int visits, CancellationToken cancel)
    {
        await Task.Delay(500, cancel);
        Console.WriteLine($"first screen: {Memory} MB");
        await Prepare(window);

        DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        // The two calls run from left to right, so the first figure also carries what is done only
        // once, such as compiling.
        Console.WriteLine($"the house opens in {OpenHaus():0} ms, the second time in {OpenHaus():0} ms of processor");
        for (var visit = 1; visit <= visits; visit++)
        {
            var first = await Enter(window, cancel);
            await Leave(cancel);
            // With 100 visits this prints 1, 2, 10, 20 and so on. Memory is read before
            // GetTotalMemory(true) forces a collection, and the collection falls outside the timed
            // entry.
            if (visit is 1 or 2 || visit % 10 == 0)
                Console.WriteLine($"visit {visit}: first picture after {first:0} ms, {Memory} MB, "
                    + $"{GC.GetTotalMemory(true) >> 20} MB of it managed");
        }

        // One more visit, not counted above, stays open for both rides, so they differ by the open
        // page.
        await Enter(window, cancel);
        var alone = await Ride(window, cancel);
        ((SceneController)GUIController.SceneController!).ActiveController!.ActivateSidePanel(EnumClasses.ProgrammKontext.GebaeudeArt);
        await Task.Delay(1500, cancel);
        Console.WriteLine($"pictures of a ride: {alone} alone, {await Ride(window, cancel)} beside an open page");
        await Leave(cancel);

        await Task.Delay(3000, cancel);
        // The clock of the whole window is counted here, not the view's pictures. The variable
        // processor holds the starting value first and the difference afterwards: 0.1 s over 4 s
        // is 2.5 %.
        var (processor, frames) = (Environment.CpuUsage.TotalTime, FrameClock.Main.FrameCount);
        await Task.Delay(4000, cancel);
        processor = Environment.CpuUsage.TotalTime - processor;
        Console.WriteLine($"back at the project: {FrameClock.Main.FrameCount - frames} frames, {processor.TotalSeconds / 4:P1} of a core");
    }

    private static async Task MeasurePages(CancellationToken cancel)
    {
        // The pages are put in behind the first screen only after its pictures have loaded; the
        // lines below take them as present.
        await Task.Delay(2000, cancel);
        DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        await GUIController.SceneController!.Prepare();
        await ((ProjectController)GUIController.ProjectCanvas!).HideView(DataManager.Instance.Current_Projekt, GUIController.SceneController!, cancel);
        await Task.Delay(3000, cancel);
        var frames = FrameClock.Main.FrameCount;
        await Task.Delay(4000, cancel);
        Console.WriteLine($"pages alone: {FrameClock.Main.FrameCount - frames} frames while nothing moves, {Memory} MB, "
            + (MainManager.Instance.PelvoraApp is null ? "no 3D world" : "a 3D world"));
    }

    /// <summary>
    /// Counts the pictures drawn within s_ride: 240 in 4 s would be 60 a second.
    /// </summary>
    private static async Task<int> Ride(Window window, CancellationToken cancel)
    {
        CameraAnimation.Instance.StartAutoRotate();
        var drawn = ViewOf(window)!.FrameCount;
        await Task.Delay(s_ride, cancel);
        drawn = ViewOf(window)!.FrameCount - drawn;
        CameraAnimation.Instance.StopAnimation();
        return drawn;
    }

    /// <summary>Somebody clicks all the time while the view gets ready.</summary>
    private static async Task Prepare(Window window)
    {
        var watch = Stopwatch.StartNew();
        var slowest = 0.0;
        // The pattern also fails while the window holds no SceneView, so this waits for the view
        // to appear and then to be prepared.
        while (ViewOf(window) is not { IsPrepared: true })
        {
            var sent = Stopwatch.GetTimestamp();
            await Dispatcher.UIThread.InvokeAsync(() => { }, DispatcherPriority.Input);
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            await Task.Delay(5); // or nothing of lower rank would ever run
        }

        Console.WriteLine($"ready after another {watch.ElapsedMilliseconds} ms; a click waited {slowest:0} ms at most; {Memory} MB");
    }

    /// <summary>What the first picture waits for when another project is opened.</summary>
    private static double OpenHaus()
    {
        // Processor time of the whole process, not time on the clock: two threads busy for 50 ms
        // each count as 100 ms.
        var busy = Environment.CpuUsage.TotalTime;
        HouseManager.Instance.Open(MainManager.Instance.PelvoraApp!, DataManager.Instance.LoadHaus());
        return (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds;
    }

    private static async Task<double> Enter(Window window, CancellationToken cancel)
    {
        var view = ViewOf(window)!;
        var (watch, drawn) = (Stopwatch.StartNew(), view.FrameCount);
        // Started without being awaited, so that the loop below can catch the first picture while
        // the change is still going on. The frame count was read before, so that picture cannot be
        // missed.
        GlobalMonobehaviour.Instance.Start("entering",
            stop => ((ProjectController)GUIController.ProjectCanvas!).HideView(DataManager.Instance.Current_Projekt, GUIController.SceneController!, stop));
        while (view.FrameCount == drawn)
            await FrameClock.Main.NextFrame(cancel);
        var first = watch.Elapsed.TotalMilliseconds;
        // The time is already taken; this only waits until the project page has gone, so that
        // Leave does not cut into the change.
        while (GUIController.ProjectController!.IsActive)
            await FrameClock.Main.NextFrame(cancel);
        return first;
    }

    private static async Task Leave(CancellationToken cancel)
    {
        GUIController.ShowProjectView(false);
        // ShowProjectView does not wait for the change to end, so the scene is watched until it is
        // inactive.
        while (GUIController.SceneController!.IsActive)
            await FrameClock.Main.NextFrame(cancel);
    }

    private static SceneView? ViewOf(Visual window) => window.GetVisualDescendants().OfType<SceneView>().FirstOrDefault();

    private static long Memory
    {
        get
        {
            // A new Process each time gives a fresh value; shifting by 20 bits divides the bytes
            // by 1,048,576.
            using var process = Process.GetCurrentProcess();
            return process.WorkingSet64 >> 20;
        }
    }
}
