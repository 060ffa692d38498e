/*
 * Builds a database holding the sample project and writes it to the path in the first argument.
 * The tables and the sample are made in a temporary folder, the closed database is copied, and
 * Projektbild then runs the program on that folder to get the picture stored in the copy.
 */
using System.Diagnostics;
using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.PackDb;

internal static class Program
{
    [STAThread]
    private static int Main(string[] args)
    {
        // Taking the picture opens a window, which needs a display. xvfb-run sets DISPLAY for the
        // child, so this test fails there and the child does the work.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(
            Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")))
        {
            return RunOnVirtualScreen(args);
        }

        var target = Path.GetFullPath(args.FirstOrDefault() ?? "src/app/assets/Xm.sdb");
        var folder = Directory.CreateTempSubdirectory("packdb").FullName;
        AppFolders.Use(folder);
        try
        {
            var manager = DbManager.Instance;
            manager.PackagedDatabase = () => null; // not the one that the program carries already
            if (!manager.InitDBConnection(folder) || !manager.CreateTables() || !manager.UpdateDB())
                throw new SqliteException("The tables could not be made.");

            using (var transaction = manager.OpenTransaction())
            {
                Demoprojekt.Add(Path.Combine(AppContext.BaseDirectory, "photos"));
                transaction.Commit();
            }

            manager.Close();
            var packed = Path.Combine(folder, "packed.sdb");
            File.Copy(AppFolders.Database, packed); // what the program adds to its own while it runs stays out of it
            var bild = Projektbild.Take();
            // By these stamps the first login knows a sample in which nothing was entered.
            new SqliteDatabase(packed).ExecuteNonQueryWithBind("UPDATE Projekt SET StampEdit = StampCreate, ProjektBild = ?", [], [bild]);
            // The target is written only here, so a failure in an earlier step leaves an existing
            // one as it was.
            DatabaseFile.Copy(packed, target);
            // Integer division drops the rest: 2,345,678 bytes print as 2345 kB.
            Console.WriteLine($"{target}: {new FileInfo(target).Length / 1000} kB");
            return 0;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static int RunOnVirtualScreen(string[] args)
    {
        // With -a, xvfb-run looks for a free display number.
        using var screen = Process.Start("xvfb-run", ["-a", "-s", "-screen 0 1280x800x24", Environment.ProcessPath!, .. args]);
        screen.WaitForExit();
        return screen.ExitCode;
    }
}
