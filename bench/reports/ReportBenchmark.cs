/*
 * Measures how long a large report takes and how long the window stands still meanwhile. Run fills
 * a trial database, opens a window and puts itself in the place of the programs that show
 * documents, so OpenPDF marks the end of a run instead of starting a viewer. MeasureAsync starts
 * the reports one after another, and ShowFrames keeps the window drawing and finds the longest gap
 * between two frames.
 */
using Avalonia.Controls;
using Pelvora.Bench.Gallery;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Reports;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Bench.Reports;

/// <summary>The summary of a large house, from the press to the viewer, in a window that goes on meanwhile.</summary>
internal sealed class ReportBenchmark : IBenchmark, IDocumentPrograms
{
    /// <summary>
    /// 12 × 25 are the 300 rooms that Summary names in its text; change both together.
    /// </summary>
    private const int Storeys = 12;
    private const int RoomsPerStorey = 25;
    private const int Photos = 50;
    /// <summary>
    /// Counted without the first, which is printed apart: the loop makes six reports.
    /// </summary>
    private const int Runs = 5;

    private readonly FrameCounter m_counter = new();
    /// <summary>
    /// Replaced before each run, as a completion source can be completed just once; a second
    /// OpenPDF in the same run would throw.
    /// </summary>
    private TaskCompletionSource m_opened = new();

    public string Name => "report-time";

    public string Summary => "a report of 300 rooms and 50 photos: its time, and the longest wait of a frame (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
    {
        using var database = new TrialDatabase();
        CreateProjekt();
        // Must be set before the first report, or that one would not come back to OpenPDF.
        PdfManager.Instance.Programs = this;

        var done = new CancellationTokenSource();
        // The counter has to be in the window, or invalidating it would draw nothing.
        var window = new Window { Content = new Panel { Children = { new TopLayer(), m_counter } }, Width = 1280, Height = 800 };
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        GlobalMonobehaviour.Instance.Start("measuring reports", _ => MeasureAsync(), done.Cancel);
        // Blocks until done is cancelled, so the database and the pump stay alive during the
        // measuring.
        app.Run(done.Token);
    }, args);

    public Task<bool> OpenPDF(string file)
    {
        m_opened.SetResult();
        return Task.FromResult(true);
    }

    /// <summary>
    /// Reports success without opening anything; a run ends through OpenPDF.
    /// </summary>
    public Task<bool> ComposeMail(string recipient, string subject, string attachment) => Task.FromResult(true);

    private static void CreateProjekt()
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        var projekt = DataManager.Instance.Current_Projekt = new Projekt();
        var haus = DataManager.Instance.LoadTervanaHaus();
        for (var etage = 1; etage <= Storeys; etage++)
        {
            // Draws a full storey and then deletes what exceeds 25 rooms. The surplus is copied
            // into a list first, so that deleting does not disturb the walk through the rooms.
            SampleRooms.DrawLarge(haus, etage);
            foreach (var raum in haus.Geschosse[etage].Raeume.Values.Skip(RoomsPerStorey).ToList())
                raum.Delete();
        }

        // No two alike: a report holds the same picture only once.
        for (var i = 0; i < Photos; i++)
            projekt.AddFoto(Beispielhaus.CreatePicture(1280, 960, seed: i), EnumClasses.ProgrammKontext.Projekt);
        transaction.Commit();
    }

    private async Task MeasureAsync()
    {
        // Whoever presses has the plan before them, and has seen texts and a ring that turns.
        _ = DataManager.Instance.Current_Haus!.Erdgeschoss.Grundriss;
        using (LoadingScreen.Show("Pelvora"))
            await ShowFrames(() => Task.Delay(1000));

        for (var run = 0; run <= Runs; run++)
        {
            // The same second of drawing without a report, printed beside the result to show what
            // the machine itself costs.
            var idle = await ShowFrames(() => Task.Delay(1000));
            m_opened = new TaskCompletionSource();
            var start = FrameCounter.Now;
            var wait = await ShowFrames(() =>
            {
                RaumController.ShowOrSendEmail(PdfManager.PDF_DocumentType.Quindara_Ergebnisse, false, true);
                return m_opened.Task;
            });
            // ShowFrames looks for the end once per frame, so the time can include the wait for
            // the next frame.
            Console.WriteLine($"{(run == 0 ? "first" : "again"),-6} written in {FrameCounter.Now - start,5:0} ms (limit 2500 ms), "
                + $"longest wait of a frame {wait:0} ms (limit 50 ms; {idle:0} ms without a report)");
        }
    }

    /// <returns>The longest wait of a frame from the start of the work to its end, in milliseconds.</returns>
    private async Task<double> ShowFrames(Func<Task> work)
    {
        // Thrown away, so that earlier frames do not count.
        m_counter.Take();
        var start = FrameCounter.Now;
        // What the work does before its first await holds up the window and counts as part of the
        // first gap.
        var end = work();
        while (!end.IsCompleted)
        {
            // Without this a window in which nothing changes would not be drawn, and rest would
            // look like a standstill.
            m_counter.InvalidateVisual();
            await FrameClock.Main.NextFrame();
        }

        // With a start at 0 and frames at 16, 33 and 95 ms the gaps are 16, 17 and 62, so 62 is
        // returned; with no frame at all it is 0.
        double[] frames = [start, .. m_counter.Take()];
        return frames.Zip(frames.Skip(1), (first, second) => second - first).DefaultIfEmpty().Max();
    }
}
