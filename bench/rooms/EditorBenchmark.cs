/*
 * Measures the way from a project into the floor-plan editor and back, in two processes. Called
 * without a folder, Run furnishes a trial house, closes its database and starts the published
 * program with the same command and that folder. Called with the folder, the program opens its
 * real window, and Measure presses the buttons as a user would. The first visit is reported alone,
 * since it includes compiling; the later ones are summed up by their median and maximum.
 */
using System.Diagnostics;
using System.Runtime;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Interactivity;
using Avalonia.VisualTree;
using Pelvora.Bench.Gallery;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Bench;

/// <summary>The way into the floor-plan editor in the real program, from the press on the project's button until the plan can be drawn on.</summary>
internal sealed class EditorBenchmark : IBenchmark
{
    /// <summary>
    /// One first visit and ten repeated ones; with fewer than two the list of repeated visits would
    /// be empty and the last line of Measure would throw.
    /// </summary>
    private const int Visits = 11;

    // A user looks at each screen for a moment.
    private const int LookMs = 2000;

    // Of the project's screen: twenty fixed steps.
    private const double SlideMs = 400;

    /// <summary>
    /// Serves PullOutTree; the visits themselves are timed by the clock.
    /// </summary>
    private readonly FrameCounter m_counter = new();

    public string Name => "rooms-enter";

    public string Summary => "from the project into the drawn house of 120 rooms, and its tree pulled out (needs a display)";

    private static DataManager Data => DataManager.Instance;

    private static ProjectController Projects => (ProjectController)GUIController.ProjectCanvas!;

    private static RaumController Raeume => (RaumController)GUIController.RaumCanvas!;

    public void Run(string[] args)
    {
        // One argument means the second process, which finds its data ready in that folder.
        if (args is [var existing])
        {
            Enter(existing);
            return;
        }

        // Lives until the end of Run, and so until the other process has ended, which works in its
        // folder.
        using var database = new TrialDatabase();
        RoomsBenchmark.CreateProjekt();
        TreeBenchmark.Furnish(Data.Current_Haus!);
        var projekt = Data.Current_Projekt!;
        (projekt.AufnahmeTyp, projekt.BauflaechenGroesse) = (EnumClasses.Projektaufnahme.Zeichnen, 2);
        Data.Current_Projekt = null;
        // Closed before the other process opens the same database.
        DbManager.Instance.Close();
        // A program that has just started, compiled as the user's is.
        Process.Start("dotnet", [StartBenchmark.Publish("bench", "Pelvora.Bench.dll"), Name, database.Folder]).WaitForExit();
    }

    private void Enter(string folder)
    {
        // Before the application is built, so that it starts with the trial data instead of the
        // user's.
        AppFolders.Use(folder);
        Pelvora.Program.BuildAvaloniaApp().StartWithClassicDesktopLifetime([], lifetime => lifetime.Startup += (_, _) =>
        {
            var window = lifetime.MainWindow!;
            // Measuring begins when the window is open, as its content and buttons are needed;
            // Close is handed over to end the program.
            window.Opened += (_, _) => GlobalMonobehaviour.Instance.Start("measuring the way into the editor", _ => Measure(window), window.Close);
        });
    }

    private async Task Measure(Window window)
    {
        ((Panel)window.Content!).Children.Add(m_counter);
        await Task.Delay(LookMs * 2);
        // Any question left open from the start would lie over the screen; they are removed until
        // none is active.
        while (PopUpManager.ActivePopUp is { } question)
            question.ForceDelete();
        var again = new List<double>();
        for (var visit = 0; visit < Visits; visit++)
        {
            // Set anew at each visit, since the end of the loop sets it to null and so has the
            // house read again.
            Data.Current_Projekt = Data.Projekte[^1];
            var screen = new ProjektViewController();
            screen.Initialize(Projects.NavigationController);
            Projects.NavigationController.Push(screen, NavigationController.NavAnimation.None);
            await Task.Delay(LookMs);

            // Counts for this thread alone; what other threads compile does not show in the
            // figure.
            var compiled = JitInfo.GetCompilationTime(currentThread: true);
            var start = FrameCounter.Now;
            Press(window, "ErfassungRaeume");
            // The way in counts as finished when the project's canvas is no longer active, looked
            // at once per frame.
            while (Projects.IsActive)
                await FrameClock.Main.NextFrame();
            // The slide takes its 400 ms in any case and is taken off: 1150 ms from the press
            // leave 750.
            var usable = FrameCounter.Now - start - SlideMs;
            if (visit == 0)
            {
                Console.WriteLine($"first in a run: {usable:0} ms beside the slide (limit 800 ms), {(JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds:0} ms of it compiling");
                // After the first visit only, while the tree's code has not yet run in this
                // process.
                await PullOutTree(window);
            }
            else
            {
                again.Add(usable);
            }

            // Leaves the editor; the next visit may not begin until its canvas is inactive.
            Press(window, "CloudButton");
            while (Raeume.IsActive)
                await FrameClock.Main.NextFrame();
            // Closed: its house is read again.
            Data.Current_Projekt = null;
        }

        // Of ten sorted values this takes the one at index 5, the upper of the two in the middle.
        Console.WriteLine($"again: {again.Order().ElementAt(again.Count / 2):0} ms, at most {again.Max():0} ms (limit 400 ms)");
    }

    private async Task PullOutTree(Window window)
    {
        // Lets the editor come to rest, so that its own drawing does not count; the Take that
        // follows empties the counter.
        await Task.Delay(LookMs);
        m_counter.Take();
        var compiled = JitInfo.GetCompilationTime(currentThread: true);
        var start = FrameCounter.Now;
        Press(window, "PullerButton");
        await Task.Delay(LookMs);
        var frames = m_counter.Take();
        // Whatever holds the slide up is seen as a gap.
        var slowest = frames.Prepend(start).Zip(frames, (before, after) => after - before).Max();
        // The gaps begin at the press: pictures at 20, 140 and 156 ms give 20, 120 and 16, so 120
        // is printed. At least one picture must have come, or Max throws.
        Console.WriteLine($"tree first pulled out: {slowest:0} ms without a new picture (limit 100 ms), "
            + $"{(JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds:0} ms of it compiling");
    }

    /// <summary>
    /// Raises the click itself, without a pointer. Hidden screens may hold a button of the same
    /// name, so it must be visible; if none is found, First throws and the measuring stops.
    /// </summary>
    private static void Press(Window window, string name) => window.GetVisualDescendants().OfType<Button>()
        .First(button => button.Name == name && button.IsEffectivelyVisible).RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
}
