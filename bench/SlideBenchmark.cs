/*
 * Opens and closes a screen in the gallery window over and over, first to measure how smoothly it
 * slides and then to see whether memory is left behind. Measure drives the navigation and Slide
 * waits for the end of each movement, adding frame times to the shared list when asked. The frames
 * must be measured before MeasureMemory speeds up the clock, because their lengths are taken from
 * that same clock.
 */
using Avalonia.Controls;
using Pelvora.Bench.Gallery;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Bench;

/// <summary>How smooth it looks when a full screen slides in and out.</summary>
internal sealed class SlideBenchmark : IBenchmark
{
    private const int Rounds = 10;
    private const int Visits = 500;

    private readonly List<double> m_frames = [];

    public string Name => "slides";

    public string Summary => "frames per second while screens open and close, and memory after 500 of them (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
    {
        var window = new GalleryWindow("Bildschirme", displaySize: 2);
        window.Show();
        GlobalMonobehaviour.Instance.Start("measuring slides", cancel => Measure(window, cancel), window.Close);
        app.Run(window);
    }, args);

    private async Task Measure(GalleryWindow window, CancellationToken cancel)
    {
        var navigation = ((ContainerController)window.Shown!).NavigationController;
        var processor = TimeSpan.Zero;
        for (var round = 0; round < Rounds; round++)
        {
            // Processor time counts from the second round, like the frames.
            if (round == 1)
                processor = Environment.CpuUsage.TotalTime;
            navigation.CurrentViewController!.OnNextNavButtonClicked();
            await Slide(navigation, isCounted: round > 0, cancel);
            navigation.Pop(NavigationController.NavAnimation.LeftToRight);
            await Slide(navigation, isCounted: round > 0, cancel);
        }

        processor = Environment.CpuUsage.TotalTime - processor;
        m_frames.Sort();
        // The list is sorted and in seconds. With 900 frames, 900 / 100 + 1 picks the tenth from
        // the end, so nine frames were as slow or slower.
        Console.WriteLine($"{m_frames.Count} frames, {m_frames.Count / m_frames.Sum():0} a second; "
            + $"the slowest 1 % took {m_frames[^(m_frames.Count / 100 + 1)] * 1000:0} ms");
        Console.WriteLine($"{processor.TotalMilliseconds / m_frames.Count:0.0} ms of processor time a frame, opening and closing included");
        await MeasureMemory(navigation, cancel);
    }

    private async Task MeasureMemory(NavigationController navigation, CancellationToken cancel)
    {
        // The clock runs 20 times as fast, which shortens the many slides.
        FrameClock.Main.TimeScale = 20;
        var before = 0L;
        // Starts at -50: the first 50 visits fill what stays in memory anyway, and the starting
        // figure is taken at 0.
        for (var visit = -Visits / 10; visit < Visits; visit++)
        {
            if (visit == 0)
                before = await Memory(cancel);
            navigation.CurrentViewController!.OnNextNavButtonClicked();
            await Slide(navigation, isCounted: false, cancel);
            navigation.Pop(NavigationController.NavAnimation.None);
        }

        Console.WriteLine($"memory before {Visits} visits {before} MB, after them {await Memory(cancel)} MB");
    }

    private static async Task<long> Memory(CancellationToken cancel)
    {
        // Waits a second longer than the views' own delay after disposal, so that what they put
        // off is done before the collection. Only the managed heap is counted.
        await FrameClock.Main.Delay(ContentView.SecondsAfterDispose + 1, cancel);
        return GC.GetTotalMemory(forceFullCollection: true) / 1048576;
    }

    // The first round compiles what the others run.
    private async Task Slide(NavigationController navigation, bool isCounted, CancellationToken cancel)
    {
        // Gives the navigation one frame to begin. That frame is not counted; from then on each
        // frame is, for as long as navigation is blocked.
        await FrameClock.Main.NextFrame(cancel);
        while (navigation.BlockNavigation)
        {
            var start = FrameClock.Main.Time;
            await FrameClock.Main.NextFrame(cancel);
            if (isCounted)
                m_frames.Add(FrameClock.Main.Time - start);
        }
    }
}
