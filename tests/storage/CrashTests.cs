using System.Diagnostics;
using System.Globalization;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

/// <summary>Kills a process that updates an old file and then writes without pause. PELVORA_KILLS sets how often, as in
/// <c>PELVORA_KILLS=200 dotnet test --project tests/Tests.csproj -- --filter-class "*CrashTests"</c>.</summary>
public sealed class CrashTests
{
    private const string FolderVariable = "PELVORA_CRASH_FOLDER";
    private const int AtOnce = 4;

    // How long a killed process has been at work: the update takes the first part of it.
    private const int LongestLifeMs = 200;

    private static readonly Guid s_first = Guid.Parse("11111111-1111-1111-1111-111111111111");
    private static readonly Guid s_second = Guid.Parse("22222222-2222-2222-2222-222222222222");

    private static DbManager Manager => DbManager.Instance;

    [Fact]
    public async Task AKilledProcessLosesNothingThatWasStored()
    {
        var kills = int.Parse(Environment.GetEnvironmentVariable("PELVORA_KILLS") ?? "4", CultureInfo.InvariantCulture);
        foreach (var group in Enumerable.Range(0, kills).Chunk(AtOnce))
        {
            var folders = await Task.WhenAll(group.Select(_ => WriteAndKill()));
            foreach (var folder in folders)
            {
                CheckFile(folder);
                Directory.Delete(folder, true);
            }
        }
    }

    /// <summary>The process that is killed.</summary>
    [Fact(Explicit = true)]
    public void WriteUntilKilled()
    {
        var folder = Environment.GetEnvironmentVariable(FolderVariable)!;
        using (new TestDatabase())
            Manager.UpdateDB(); // once beforehand, or most processes would die while their code is still being compiled

        using var stored = File.Create(StoredFile(folder));
        Manager.InitDBConnection(folder);
        Manager.CreateTables();
        Manager.UpdateDB();
        using (var transaction = Manager.OpenTransaction())
        {
            Manager.Insert2DB("Projekt", "", "", s_first.ToString());
            Manager.Insert2DB("Projekt", "", "", s_second.ToString());
            transaction.Commit();
        }

        for (var number = 1; ; number++)
        {
            Manager.Save2DB("Kennung", number, "Projekt", s_first, false);
            using (var transaction = Manager.OpenTransaction())
            {
                Manager.Save2DB("Haustyp", number, "Projekt", s_first, false);
                Manager.Save2DB("Haustyp", number, "Projekt", s_second, false);
                transaction.Commit();
            }

            stored.Position = 0;
            stored.Write(BitConverter.GetBytes(number));
            stored.Flush();
        }
    }

    private static async Task<string> WriteAndKill()
    {
        var folder = Directory.CreateTempSubdirectory("pelvora").FullName;
        OldDatabase.Write(Path.Combine(folder, "Xm.sdb"), 0);
        var start = new ProcessStartInfo("dotnet")
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder, ["TMPDIR"] = folder }, // what it cannot clean up goes with the folder
        };
        var tests = typeof(CrashTests).Assembly.Location;
        foreach (var argument in (string[])[tests, "--explicit", "only", "--filter-method", $"*.{nameof(WriteUntilKilled)}"])
            start.ArgumentList.Add(argument);

        using var process = Process.Start(start)!;
        while (!File.Exists(StoredFile(folder)))
        {
            Assert.False(process.HasExited);
            await Task.Delay(1);
        }

        await Task.Delay(Random.Shared.Next(LongestLifeMs));
        process.Kill();
        await process.WaitForExitAsync();
        return folder;
    }

    private static void CheckFile(string folder)
    {
        var bytes = File.ReadAllBytes(StoredFile(folder));
        var stored = bytes.Length > 0 ? BitConverter.ToInt32(bytes) : 0;

        Assert.True(Manager.InitDBConnection(folder) && Manager.CreateTables() && Manager.UpdateDB());
        Assert.Equal("ok", Manager.SqliteConnection.ExecuteQuery("PRAGMA integrity_check").Rows[0].GetText("integrity_check"));
        Assert.Equal(2, TestDatabase.Count("SELECT count(*) FROM Media WHERE Owner_UUID LIKE '_ Projekt_UUID'"));
        if (stored > 0)
        {
            var first = Manager.LoadDb(s_first, "Projekt");
            Assert.InRange(first.GetInt("Kennung"), stored, stored + 1);
            Assert.InRange(first.GetInt("Haustyp"), stored, stored + 1);
            Assert.Equal(first.GetInt("Haustyp"), Manager.LoadDb(s_second, "Projekt").GetInt("Haustyp"));
        }

        Manager.Close();
    }

    private static string StoredFile(string folder) => Path.Combine(folder, "stored");
}
