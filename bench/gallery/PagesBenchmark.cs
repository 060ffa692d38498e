/*
 * Times how long the page of a radiator takes to appear in a real window showing the sample house.
 * Run starts MeasureAsync without awaiting it and then enters the main loop, which the delays and
 * frames depend on; MeasureAsync leaves the loop by cancelling done. The first opening is reported
 * apart from the later rounds, so its cost does not distort their figures.
 */
using Avalonia.Controls;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Opens data pages in a real window, from the tap to the picture.</summary>
internal sealed class PagesBenchmark : IBenchmark
{
    private const int Rounds = 20;
    private const int SettleMs = 500;

    public string Name => "pages";

    public string Summary => "how long the pages of the drawn house take to show (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        var done = new CancellationTokenSource();
        var haus = SampleRooms.Open(null);
        RoomManager.Instance.Show(haus);
        var counter = new FrameCounter();
        var pages = new DataPages();
        var window = new Window
        {
            Content = new Panel { Children = { new DockPanel { Children = { pages, new Panel() } }, counter } },
            Width = 1280,
            Height = 800,
        };
        window.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        _ = MeasureAsync();
        app.Run(done.Token);

        async Task MeasureAsync()
        {
            // Floor heating is left out, and at least one other radiator must remain, since index
            // 0 is read without a check.
            var heizungen = haus.AlleRaeume.Values.SelectMany(raum => raum.Heizkoerper.Values).Where(heizung => !heizung.IsFussbodenheizung).ToList();
            await Task.Delay(SettleMs * 2);
            Console.WriteLine($"a radiator, first in a run: {await OpenAsync(heizungen[0]):0} ms");
            var durations = new List<double>();
            // Counting from 1 avoids repeating the radiator just opened, if there are several:
            // three of them are opened in the order 1, 2, 0, 1.
            for (var i = 1; i <= Rounds; i++)
                durations.Add(await OpenAsync(heizungen[i % heizungen.Count]));
            durations.Sort();
            // After sorting, index 10 of the 20 values is the upper of the two middle ones, and
            // the last is the longest.
            Console.WriteLine($"a radiator: {durations[Rounds / 2]:0} ms, at most {durations[^1]:0} ms");
            done.Cancel();
        }

        async Task<double> OpenAsync(Record record)
        {
            await Task.Delay(SettleMs);
            counter.Take();
            var start = FrameCounter.Now;
            pages.Open(record);
            window.UpdateLayout();
            // Taken after the forced layout: with start 100, shown 130 and frames at 125 and 146,
            // the result is 46, because the frame at 125 is passed over.
            var shown = FrameCounter.Now;
            await Task.Delay(SettleMs);
            // The first picture that was begun with the page in place.
            return counter.Take().First(frame => frame >= shown) - start;
        }
    }, args);
}
