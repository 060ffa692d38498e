/*
 * Times a drawn house of 120 rooms: opening it, building a storey in 3D, and applying, noting and
 * redrawing changes. Run creates the project in a trial database and first starts the same program
 * again with the database folder as argument; that process takes the OpenOnce path and reports the
 * cost of a cold start. Run waits for it to exit, so the two do not disturb each other, and then
 * repeats each step through Measure. CreateProjekt also supplies the house for other benchmarks.
 */
using System.Diagnostics;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Storage;

namespace Pelvora.Bench;

/// <summary>A drawn house of three storeys with 40 rooms, 240 walls and 120 windows each.</summary>
internal sealed class RoomsBenchmark : IBenchmark
{
    private const int Storeys = 3;
    private const int Runs = 100;

    public string Name => "rooms";

    public string Summary => "a drawn house of 120 rooms: opened, changed, shown";

    private static DataManager Data => DataManager.Instance;

    public void Run(string[] args)
    {
        // A single argument is the data folder handed over by the parent process below.
        if (args is [var existing])
        {
            OpenOnce(existing);
            return;
        }

        using var database = new TrialDatabase();
        var projekt = CreateProjekt();
        // A program that has just started runs most of it for the first time.
        Process.Start(Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], Name, database.Folder]).WaitForExit();
        Measure("opened", 60, () => Data.LoadTervanaHaus(), () => (Data.Current_Projekt, Data.Current_Projekt) = (null, projekt));
        var haus = Data.LoadTervanaHaus();
        RoomManager.Instance.Show(haus);
        RoomManager.Instance.KomplettesHausSichtbar3D = false;
        RaumScene? scene = null;
        Measure("a storey in 3D", 40, () => scene = new RaumScene(), () => scene!.Dispose());
        // Measure has disposed of the scenes it built, and the next measurement needs a living one
        // that takes up the changed window when the clock advances.
        scene = new RaumScene();
        var raum = haus.Erdgeschoss.Raeume.Values.First();
        var element = raum.Fenster.Values.First();
        // Comparing with 0.7 makes the width alternate between 0.6 and 0.8, so it differs from the
        // one before after every run.
        Measure("one changed room in 3D", 2, () => FrameClock.Main.Advance(0.01), () => element.Breite = element.Breite > 0.7 ? 0.6 : 0.8);
        scene.Dispose();
        var move = 0.1m;
        // The sign flips after each run, so 100 runs shift the walls by 0.1 and back 50 times and
        // leave them where they were.
        Measure("12 walls changed", 10, () => haus.Apply(Move(haus, move)), () => move = -move);
        Measure("storey noted for undo", 10, () => haus.TakeSnapshot(1));
        Measure("plan of a storey", 15, () => _ = haus.Erdgeschoss.Grundriss, () => haus.Apply(Move(haus, move = -move)));
    }

    private static void OpenOnce(string folder)
    {
        AppFolders.Use(folder);
        Initializer.OpenDatabase();
        // The last project in the list is taken, and the folder must be set and the database
        // opened before the list is read.
        Data.Current_Projekt = Data.Projekte[^1];
        Console.WriteLine($"first in a run: opened in {Durations.Of(1, () => Data.LoadTervanaHaus())[0]:0} ms (limit 150 ms)");
        RoomManager.Instance.Show(Data.Current_Haus);
        RoomManager.Instance.KomplettesHausSichtbar3D = false;
        Console.WriteLine($"first in a run: a storey in 3D in {Durations.Of(1, () => new RaumScene())[0]:0} ms (limit 120 ms)");
    }

    /// <summary>
    /// The new project has to be the current one before the house is loaded, because the load takes
    /// no project. All storeys are drawn in one transaction, committed at the end. The project
    /// stays current, and callers keep the returned one to open it again.
    /// </summary>
    internal static Projekt CreateProjekt()
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        var projekt = Data.Current_Projekt = new Projekt();
        var haus = Data.LoadTervanaHaus();
        for (var etage = 1; etage <= Storeys; etage++)
            SampleRooms.DrawLarge(haus, etage);
        transaction.Commit();
        return projekt;
    }

    // Two rooms of six walls each, a little to the right.
    private static PlanAenderung Move(Haus haus, decimal by)
    {
        // The with expressions make changed copies, so the plan itself stays as it is until the
        // result is applied.
        PlanWand Moved(PlanWand wand) => wand with { Box = wand.Box with { Center = wand.Box.Center + new GeometryKernel.Vector3d(by, 0m, 0m) } };

        var raeume = haus.Erdgeschoss.Plan.Raeume.Take(2).Select(raum => raum with { RaumWaende = [.. raum.RaumWaende.Select(Moved)] });
        return new PlanAenderung { Raeume = [.. raeume] };
    }

    private static void Measure(string what, double limit, Action action, Action? after = null)
    {
        // The list is in the order of the runs, so its first entry is the first run. Sorting
        // yields a new sequence, whose element 50 of 100 is the median.
        var durations = Durations.Of(Runs, action, after);
        Console.WriteLine($"{what,-26}{durations[0],8:0.0} ms first{durations.Order().ElementAt(Runs / 2),8:0.0} ms median (limit {limit} ms)");
    }
}
