/*
 * Measures how smoothly panels fold and what the program costs at rest. Run builds a window with a
 * side panel and a collapsible section and lays a FrameCounter over both. MeasureAsync then runs
 * on the window's own thread: it has FoldAsync fold each panel in turn, watches the idle window,
 * and cancels the token that keeps the application running.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Folds panels in a real window and counts the frames that are drawn.</summary>
internal sealed class FoldBenchmark : IBenchmark
{
    /// <summary>
    /// A round is one opening and one closing, so each panel folds 10 times.
    /// </summary>
    private const int Rounds = 5;
    private const int SettleMs = 1000;
    private const int IdleMs = 3000;

    public string Name => "fold";

    public string Summary => "frames a second while panels fold, frames drawn while nothing moves (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        var done = new CancellationTokenSource();
        var area = new AnchorPanel();
        var sidePanel = SidePanelPage.CreatePanel(area);
        var section = new CollapsiblePanel { Header = "Maße", CollapsedHeight = double.NaN, Content = new RoofArea() };
        var sections = new CollapsibleManager { Children = { section, new CollapsiblePanel { Header = "Dach", Content = new RoofArea() } }, Width = 380 };
        DockPanel.SetDock(sections, Dock.Left);
        var counter = new FrameCounter();
        var window = new Window
        {
            Content = new Panel { Children = { new DockPanel { Children = { sections, area } }, counter } },
            Width = 1280,
            Height = 800,
        };
        window.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        // Runs up to its first await here; the rest needs the message loop that app.Run starts.
        _ = MeasureAsync();
        app.Run(done.Token);

        async Task MeasureAsync()
        {
            await Task.Delay(SettleMs);
            await FoldAsync("side panel", counter, () => sidePanel.Opened, open =>
            {
                if (open)
                    sidePanel.ActivateContent(EnumClasses.ProgrammKontext.Dach);
                else
                    sidePanel.HidePanel(true);
            });
            // A click on the title toggles the section, so the wanted state is not needed.
            await FoldAsync("section", counter, () => section.IsExpanded, _ => section.TitleClicked());

            await Task.Delay(SettleMs);
            // Drops the frames drawn while the last fold settled, so that those of the idle time
            // alone are counted.
            counter.Take();
            var before = Process.GetCurrentProcess().TotalProcessorTime;
            await Task.Delay(IdleMs);
            var used = Process.GetCurrentProcess().TotalProcessorTime - before;
            // Processor time over waiting time: 30 ms used in 3000 ms is 1 % of a core.
            Console.WriteLine($"nothing moving: {counter.Take().Count} frames and {used.TotalMilliseconds / IdleMs:P1} of a core in {IdleMs / 1000} s");
            done.Cancel();
        }
    }, args);

    private static async Task FoldAsync(string what, FrameCounter counter, Func<bool> isOpen, Action<bool> fold)
    {
        for (var i = 0; i < Rounds * 2; i++)
        {
            await Task.Delay(SettleMs);
            counter.Take();
            var open = !isOpen();
            fold(open);
            // The clock is busy while something still moves; the short delay hands the thread back
            // so that the animation can go on.
            while (FrameClock.Main.IsBusy)
                await Task.Delay(10);
            var frames = counter.Take();
            // Frames at 0, 16 and 40 ms give gaps of 16 and 24, so the longest wait is 24 ms, and
            // 2 gaps in 40 ms make 50 frames a second.
            var gaps = frames.Zip(frames.Skip(1), (first, second) => second - first).Order().ToList();
            Console.WriteLine($"{what} {(open ? "opens" : "closes")}: {(frames.Count - 1) * 1000 / (frames[^1] - frames[0]):0} frames a second, "
                + $"longest wait {gaps[^1]:0} ms");
        }
    }
}
