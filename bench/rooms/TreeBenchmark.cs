/*
 * Measures the room tree and the table beside it in a real window: how long they take to appear,
 * unfold, refresh and scroll. Run draws and furnishes the house, starts MeasureAsync without
 * awaiting it and enters the application loop, which lasts until MeasureAsync cancels the token.
 * Two ways of timing are used: Measure waits for frames and so includes the drawing, while
 * Durations.Of times a bare call of Refresh. The panels and the frame counter are fields because
 * the window holds them throughout, while the controls in them come and go.
 */
using Avalonia.Controls;
using Pelvora.Bench.Gallery;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Bench;

/// <summary>The tree of a drawn house with 2,000 rows, and the table beside it.</summary>
internal sealed class TreeBenchmark : IBenchmark
{
    private const int SettleMs = 500;
    private const int Runs = 10;
    private const int Frames = 120;

    // More than a row in each frame.
    private const int ScrollStep = 60;

    private readonly FrameCounter m_counter = new();
    private readonly Panel m_place = new() { Width = 320, HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Left };

    /// <summary>
    /// Hidden until the table is measured, so that it adds nothing to the figures of the tree.
    /// </summary>
    private readonly Panel m_table = new() { IsVisible = false };

    public string Name => "rooms-tree";

    public string Summary => "the tree and the table of 120 rooms: shown, unfolded, changed, scrolled (needs a display)";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        using var database = new TrialDatabase();
        RoomsBenchmark.CreateProjekt();
        var haus = DataManager.Instance.Current_Haus!;
        Furnish(haus);
        RoomManager.Instance.Show(haus);

        var done = new CancellationTokenSource();
        var window = new Window { Content = new Panel { Children = { m_table, m_place, m_counter } }, Width = 1280, Height = 800 };
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        _ = MeasureAsync(haus, done);
        app.Run(done.Token);
    }, args);

    /// <summary>A door and a radiator for each room.</summary>
    internal static void Furnish(Haus haus)
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        // DrawLarge puts its windows on the first three walls of a room with six, so the last wall
        // is free for the door and the radiator.
        foreach (var wand in haus.AlleRaeume.Values.Select(raum => raum.RaumWaende.Values.Last()))
        {
            var mitte = wand.IsHorizontal ? wand.PositionX : wand.PositionZ;
            wand.AddTuer(mitte);
            wand.AddHeizung(mitte);
        }

        transaction.Commit();
    }

    private async Task MeasureAsync(Haus haus, CancellationTokenSource done)
    {
        RoomListViewController? tree = null;
        // The controller is kept in the outer variable so that the second delegate can dispose of
        // it, after its view has left the panel.
        await Measure("shown", 100, () => m_place.Children.Add((tree = new RoomListViewController(haus)).View), () =>
        {
            m_place.Children.Clear();
            tree!.Dispose();
        });
        // The measured trees are disposed of, so a new one is made for all that follows.
        tree = new RoomListViewController(haus);
        m_place.Children.Add(tree.View);
        await Measure("unfolded whole", 100, tree.View.Tree.OpenAll, tree.View.Tree.CloseAll);
        // Measure ends with CloseAll, so the tree is opened again to count its rows and to refresh
        // it at full length.
        tree.View.Tree.OpenAll();
        Console.WriteLine($"{tree.Rows.Count} rows");
        var raum = haus.AlleRaeume.Values.Last();
        // The name grows by a dot after every run, so each refresh that follows meets a changed
        // room. Runs * Runs makes 100 of them, affordable because no settling is waited for.
        Print("one room changed", 5, Durations.Of(Runs * Runs, tree.Refresh, () => raum.Name += "."));

        var table = new RoomGridViewController(haus, tree);
        // The left margin equals the width of the tree, 320, so the table begins where the tree
        // ends.
        table.View.Margin = new(m_place.Width, 0, 0, 0);
        m_table.Children.Add(table.View);
        await Measure("table shown", 150, () => m_table.IsVisible = table.IsOpen = true, () => m_table.IsVisible = table.IsOpen = false);
        m_table.IsVisible = table.IsOpen = true;
        await Scroll(table.View.ScrollRect);
        // The table was built on the tree, so it is taken down before the tree changes its list
        // and is timed again.
        table.Dispose();
        m_table.Children.Clear();

        tree.SetListType(RoomListViewController.ListType.Heizkreise);
        Print("the same by circuits", 5, Durations.Of(Runs * Runs, tree.Refresh, () => raum.Name += "."));
        done.Cancel();
    }

    private async Task Scroll(ScrollViewer scroll)
    {
        await Task.Delay(SettleMs);
        m_counter.Take();
        for (var step = 0; step < Frames; step++)
        {
            // 120 steps of 60 ask for 7200 in all; the ScrollViewer holds the offset at the end if
            // the table is shorter. The counter is invalidated as well, so a frame is asked for
            // even then.
            scroll.Offset += new Avalonia.Vector(0, ScrollStep);
            m_counter.InvalidateVisual();
            await FrameClock.Main.NextFrame();
        }

        var frames = m_counter.Take();
        Console.WriteLine($"table scrolled: {(frames.Count - 1) * 1000 / (frames[^1] - frames[0]):0} frames a second (at least 40)");
    }

    // Until nothing changes any more.
    private async Task Measure(string what, double limit, Action action, Action after)
    {
        var durations = new List<double>();
        for (var i = 0; i < Runs; i++)
        {
            // Lets the effects of the previous clean-up be drawn before the counter is emptied.
            await Task.Delay(SettleMs);
            m_counter.Take();
            var start = FrameCounter.Now;
            action();
            await Task.Delay(SettleMs);
            // The last frame within the half second counts, not the first: with frames 20 and 85
            // ms after the start the result is 85. What is drawn after SettleMs is missed, so
            // limits must stay well below it.
            durations.Add(m_counter.Take()[^1] - start);
            after();
        }

        Print(what, limit, durations);
    }

    private static void Print(string what, double limit, List<double> durations)
    {
        // With an even count this is the upper of the two middle values, for ten runs the sixth
        // smallest.
        var median = durations.Order().ElementAt(durations.Count / 2);
        Console.WriteLine($"{what,-22}{durations[0],8:0.0} ms first{median,8:0.0} ms median (limit {limit} ms)");
    }
}
