/*
 * Times the creation of projects and houses and then the opening of one large project, all in a
 * trial database through the shared DataManager. The steps build on each other: the first
 * measurement leaves the 200 other projects behind, and its last project is the one that gets the
 * first new house. What has to be reset between runs happens in the action after each run, outside
 * the measured time.
 */
using Pelvora.Model;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench;

/// <summary>What a user waits for between the project list and the capture, with 200 other projects in the file.</summary>
internal sealed class ProjectBenchmark : IBenchmark
{
    private const int OtherProjects = 200;
    private const int Storeys = 12;
    private const int Windows = 300;
    private const int Photos = 50;
    private const int PhotoBytes = 200_000;
    private const int Runs = 20;

    public string Name => "project";

    public string Summary => "a new project, its house, opening one with 12 storeys, 300 windows and 50 photos";

    private static DataManager Data => DataManager.Instance;

    public void Run(string[] args)
    {
        using var database = new TrialDatabase();
        Measure("a new project", 20, OtherProjects, () => Data.Current_Projekt = new Projekt());
        // A project gets its house only once, so a new project is made current after every run.
        Measure("its new house", 20, Runs, () => Data.LoadHaus(), () => Data.Current_Projekt = new Projekt());

        var large = CreateLarge();
        Measure("opening a large project", 100, Runs, () =>
        {
            Data.Current_Projekt = large;
            var haus = Data.LoadHaus();
            if (haus.Geschosse.Count != Storeys || large.Fotos.Count != Photos
                || haus.Erdgeschoss.GeschossWaende.Sum(wand => wand.WandFenster.Count) != Windows)
                throw new InvalidOperationException("Something is missing.");
        }, () =>
        {
            // Lets go of the project and its pictures, so that the next run has to load them
            // again.
            Data.Current_Projekt = null;
            large.ReleaseBilder(true);
        });
    }

    private static Projekt CreateLarge()
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        var projekt = Data.Current_Projekt = new Projekt();
        var haus = Data.LoadHaus();
        while (haus.Geschosse.Count < Storeys)
            haus.AddFloor();
        // The windows go round eight wall types that follow one another from A_Seite: 300 windows
        // put 38 on each of the first four and 37 on each of the others.
        for (var i = 0; i < Windows; i++)
            haus.GetWallByType(WandTypen.A_Seite + i % 8)!.AddFenster(FensterTyp.Doppelt_Verglast);
        for (var i = 0; i < Photos; i++)
            projekt.AddFoto(new byte[PhotoBytes], ProgrammKontext.Projekt);
        transaction.Commit();
        projekt.ReleaseBilder(true);
        return projekt;
    }

    private static void Measure(string what, double limit, int times, Action action, Action? after = null)
    {
        // The durations stay in the order of the runs, since Order() sorts a copy. The first run
        // is shown by itself and left out of the longest, so there must be at least two runs.
        var durations = Durations.Of(times, action, after);
        var (first, median, longest) = (durations[0], durations.Order().ElementAt(times / 2), durations.Skip(1).Max());
        Console.WriteLine($"{what,-26}{first,8:0.0} ms first{median,8:0.0} ms median{longest,8:0.0} ms longest (limit {limit} ms)");
    }
}
