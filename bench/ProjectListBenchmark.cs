/*
 * Opens the program's own window on a data folder with 1,000 projects and measures the project
 * list in it. Fill completes the data before the window is made; the measuring task is then
 * started and runs on the window's event loop. For each display mode it times showing and
 * scrolling, and afterwards it scrolls through the whole list several times to see whether memory
 * grows. A frame counter in the window supplies the frame times, and taking them also empties it.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Pelvora.Bench.Gallery;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench;

/// <summary>The list of 1,000 projects with pictures, in the program's own window.</summary>
internal sealed class ProjectListBenchmark : IBenchmark
{
    private const int Projects = 1000;
    private const int Rounds = 10;
    private const int ScrollFrames = 200;
    private const double WayPerFrame = 25;
    private const int SettleMs = 1000;

    // Meanwhile the 3D view gets ready, which takes part of every frame.
    private const int StartMs = 10_000;

    private readonly FrameCounter m_counter = new();

    public string Name => "projects";

    public string Summary =>
        "1,000 projects: time until the list shows, scrolling, memory (needs a display); projects DIR keeps the data folder";

    public void Run(string[] args)
    {
        var folder = args.Length > 0 ? Path.GetFullPath(args[0]) : Directory.CreateTempSubdirectory("pelvora-bench").FullName;
        AppFolders.Use(folder);
        try
        {
            Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
            {
                Initializer.Start();
                SettingsManager.Instance.Erfassung3DCheck = true;
                TrialDatabase.Open();
                Fill();
                DbManager.Instance.Close();

                var window = new MainWindow { Width = 1280, Height = 800 };
                window.Open();
                ((Panel)window.Content!).Children.Add(m_counter);
                window.Show();
                GlobalMonobehaviour.Instance.Start("measuring the list", _ => MeasureAsync(), window.Close);
                app.Run(window);
            }, args);
        }
        finally
        {
            DbManager.Instance.Close();
            // Only the temporary folder is removed. A folder given by the caller stays, and the
            // next start with it finds the projects in place.
            if (args.Length == 0)
                Directory.Delete(folder, true);
        }
    }

    /// <summary>The photos of the sample project become the pictures of all others.</summary>
    private static void Fill()
    {
        var projects = DataManager.Instance.Projekte = DbManager.Instance.LoadProjects();
        // A kept folder that already has its 1,000 projects is used as it is.
        if (projects.Count >= Projects)
            return;
        // Scaled once to icon width and then shared out in turn. The first project must have at
        // least one photo, or the remainder below would divide by zero.
        var pictures = projects[0].Fotos.Select(foto => foto.Content.GetScaledImage2ByteArray(Projekt.ProjectIconWidth)).ToList();
        using var transaction = DbManager.Instance.OpenTransaction();
        while (projects.Count < Projects)
        {
            var number = projects.Count + 1;
            projects.Add(new Projekt
            {
                Bezeichnung = $"Haus Lindenweg {number}",
                Kennung = $"2026-{number:0000}",
                Bild = pictures[number % pictures.Count],
            });
            projects[^1].ReleaseProjectIcon();
        }

        transaction.Commit();
    }

    private async Task MeasureAsync()
    {
        await Task.Delay(StartMs);
        var screen = (StartViewController)GUIController.ProjectController!.NavigationController.RootViewcontroller!;
        // Single throws unless the screen has exactly one such area, so a changed layout is
        // noticed at once.
        var list = screen.View!.GetVisualDescendants().OfType<PullArea>().Single();
        foreach (var mode in new[] { Projektanzeige.Liste, Projektanzeige.Kacheln })
        {
            screen.SetAnzeigeMode(mode);
            await ShowAsync(screen, mode);
            await ScrollAsync(list, mode);
        }

        // Memory is read before each pass, so the first figure shows the state without any. The
        // passes use the tiles, the mode set last.
        for (var pass = 0; pass <= 3; pass++)
        {
            await Task.Delay(SettleMs);
            Console.WriteLine($"memory after {pass} times through all: {Memory()} MB");
            await PassThroughAsync(list);
        }
    }

    private async Task ShowAsync(StartViewController screen, Projektanzeige mode)
    {
        var times = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            screen.SetActive(false);
            await Task.Delay(SettleMs / 5);
            // Throws away the frames drawn while the screen was hidden, or the wait below would
            // end at once.
            m_counter.Take();
            var start = Stopwatch.GetTimestamp();
            screen.SetActive(true);
            while (m_counter.Take().Count == 0)
                await FrameClock.Main.NextFrame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        times.Sort();
        Console.WriteLine($"{mode}: on screen after {times[Rounds / 2]:0} ms at the median, {times[^1]:0} ms at the longest");
    }

    private async Task ScrollAsync(PullArea list, Projektanzeige mode)
    {
        await Task.Delay(SettleMs);
        m_counter.Take();
        for (var i = 0; i < ScrollFrames; i++)
        {
            // One step for each frame: 200 frames of 25 make a way of 5,000.
            list.Offset = list.Offset.WithY(list.Offset.Y + WayPerFrame);
            await FrameClock.Main.NextFrame();
        }

        var frames = m_counter.Take();
        // Turns the times of the frames into the gaps between them, in milliseconds. Frames at 0,
        // 16, 33 and 50 give 16, 17 and 17, so 3 * 1000 / 50 = 60 frames a second.
        var gaps = frames.Zip(frames.Skip(1), (first, second) => second - first).Order().ToList();
        Console.WriteLine($"{mode}: {gaps.Count * 1000 / gaps.Sum():0} frames a second while scrolling, "
            + $"99 of 100 within {gaps[gaps.Count * 99 / 100]:0} ms");

        // The next mode begins at the top again.
        list.ScrollToHome();
    }

    /// <summary>From end to end, as with the scroll bar; every step brings other projects.</summary>
    private static async Task PassThroughAsync(PullArea list)
    {
        for (var share = 0.0; share <= 1; share += 0.01)
        {
            // The height of the content less that of the visible part is the furthest offset, so a
            // step moves by one hundredth of it, about ten projects.
            list.Offset = list.Offset.WithY(share * (list.Extent.Height - list.Viewport.Height));
            await Task.Delay(50);
        }
    }

    private static long Memory()
    {
        // Collected first, so that garbage does not count. The working set covers the whole
        // process, with the memory outside the managed heap.
        GC.Collect();
        using var process = Process.GetCurrentProcess();
        return process.WorkingSet64 / 1048576;
    }
}
