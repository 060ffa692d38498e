/*
 * Fills a fresh database in a temporary folder and times single operations on it through the
 * shared DbManager. Fill writes the projects and returns their keys in order: the first ten are
 * the large ones, used for reading and then deleted, while the last one owns the house whose wall
 * length is changed again and again. That order matters, because reading must come before
 * deleting, and the changed house must outlive both. The check and the tidying up are started as
 * tasks and waited for only after the operations timed beside them.
 */
using System.Diagnostics;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;

namespace Pelvora.Bench;

/// <summary>The project database with 1,000 projects and 5,000 photos of 200 kB, made anew in a temporary folder (1 GB).</summary>
internal sealed class DatabaseBenchmark : IBenchmark
{
    private const int Projects = 1000;
    private const int PhotosOfLargeProject = 50;
    private const int Photos = 5000;
    private const int PhotoBytes = 200_000;
    private const int Changes = 1000;
    private const int Readings = 20;

    public string Name => "database";

    public string Summary => "one changed value, opening, deleting a project with 50 photos; all that while the file is checked";

    private static DbManager Manager => DbManager.Instance;

    public void Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("pelvora-bench").FullName;
        AppFolders.Use(folder);
        try
        {
            TrialDatabase.Open();
            var projects = Fill();
            Manager.Close();

            // The file is closed after each run, outside the measured time, so that the next run
            // opens it afresh.
            Measure("open the file and read the project list", 10, () =>
            {
                TrialDatabase.Open();
                if (DataManager.Instance.Projekte.Count < Projects)
                    throw new InvalidOperationException("Projects are missing.");
            }, () => Manager.Close());

            TrialDatabase.Open();
            Manager.EditedProject = () => projects[^1];
            var haus = Manager.LoadDbByForeignKey("Haus", "Projekt_UUID", projects[^1])[0].GetGuid("UUID");
            var length = 10.0;
            // The length grows by 0.01 at each call, so each run writes a value that differs from
            // the stored one.
            void Change() => Manager.Save2DB("Wandlaenge_A", length += 0.01, "Haus", haus, false);
            Measure("one changed value on the disk", Changes, Change);

            void ReadPhotos() => Manager.LoadDbByForeignKey("Media", "Owner_UUID", projects[0]);
            Measure("read 50 photos", Readings, ReadPhotos);
            var begin = Stopwatch.GetTimestamp();
            var check = Manager.CheckAsync();
            Measure("one changed value while the file is checked", Changes / 2, Change);
            Measure("read 50 photos while it is checked", Readings, ReadPhotos);
            check.Wait();
            Console.WriteLine($"the check took {Stopwatch.GetElapsedTime(begin).TotalSeconds:0.0} s");

            // Each run takes another key from the queue, as a project can be deleted only once.
            // The count of 10 is read before the first run empties it.
            var large = new Queue<Guid>(projects[..10]);
            Measure("delete a project with 50 photos", large.Count, () => Manager.DeleteProjekt(large.Dequeue()));
            var tidyUp = Manager.TidyUpAsync();
            Measure("one changed value while space is given back", Changes, Change);
            tidyUp.Wait();
            Manager.Close();
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>The first ten projects have 50 photos each, the others share the rest.</summary>
    private static List<Guid> Fill()
    {
        var photo = new byte[PhotoBytes];
        Random.Shared.NextBytes(photo);
        var projects = new List<Guid>();
        for (var i = 0; i < Projects; i++)
        {
            // One transaction for each project: its rows reach the file in a single commit instead
            // of one for every value, which keeps the filling short.
            using var transaction = Manager.OpenTransaction();
            var projekt = Manager.Insert2DB("Projekt", "", "");
            Manager.Save2DB("Bezeichnung", $"Projekt {i + 1}", "Projekt", projekt, false);
            Manager.Save2DB("ProjektBild", photo[..60_000], "Projekt", projekt, false);
            var parent = projekt.ToString();
            for (var n = 0; n < 4; n++)
                Manager.Save2DB("AdressTyp", n, "Adresse", Manager.Insert2DB("Adresse", "Projekt_UUID", parent), false);
            Manager.Insert2DB("ProjektState", "Projekt_UUID", parent);
            var geschoss = Manager.Insert2DB("Geschoss", "Haus_UUID", Manager.Insert2DB("Haus", "Projekt_UUID", parent).ToString());
            for (var n = 0; n < 6; n++)
                Manager.Insert2DB("Fenster", "Wand_UUID", Manager.Insert2DB("Wand", "Geschoss_UUID", geschoss.ToString()).ToString());

            // The large projects use up 500 photos. For the others (5000 - 500) / 990 is 4 in
            // whole numbers, and odd ones get one more, so they have 4 or 5.
            var photos = i < 10 ? PhotosOfLargeProject : (Photos - 10 * PhotosOfLargeProject) / (Projects - 10) + (i % 2);
            for (var n = 0; n < photos; n++)
                Manager.Save2DB("Content", photo, "Media", Manager.Insert2DB("Media", "Owner_UUID", parent), false);
            transaction.Commit();
            projects.Add(projekt);
        }

        return projects;
    }

    private static void Measure(string what, int times, Action action, Action? after = null)
    {
        // The median is the upper one when the count is even: of 10 sorted runs it is the sixth.
        var durations = Durations.Of(times, action, after);
        durations.Sort();
        Console.WriteLine($"{what,-42}{durations[durations.Count / 2],9:0.00} ms median{durations[^1],9:0.00} ms longest");
    }
}
