using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.PackDb;

internal static class Program
{
    private static async Task<int> Main(string[] args)
    {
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

            await manager.CopyToAsync(target);
            manager.Close();
            Console.WriteLine($"{target}: {new FileInfo(target).Length / 1000} kB");
            return 0;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
