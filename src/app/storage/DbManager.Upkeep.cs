using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

// Copies of the file, and giving the space of deleted photos back to the disk.
public sealed partial class DbManager
{
    private const string OldEnding = ".old";
    private const string BeforeUpdateEnding = ".vor-update";

    private const int MinimumGainBytes = 5_000_000;
    private const int PagesPerStep = 250;

    // As much as is written anew in about half a second.
    private const int MaximumAtOnceBytes = 100_000_000;
    private static readonly TimeSpan s_pauseBetweenSteps = TimeSpan.FromMilliseconds(50);

    // Held while another thread works on the file, so that it is not closed or replaced meanwhile.
    private readonly Lock m_upkeep = new();

    // The copy made before an update goes once a later run has found the file up to date.
    private bool m_isUpdateProven;

    /// <summary>Shrinks the whole file at once, which takes seconds for a large one.
    /// All that is stored is then in the one file that an upload reads.</summary>
    public bool VaccumTable() => TryExecute("VACUUM", "Fehler in VaccumTable:") && WriteBack();

    /// <summary>Writes a compact copy of the whole database, beside the work that goes on.</summary>
    public Task CopyToAsync(string path)
    {
        var source = SqliteConnection.DatabasePath;
        return Task.Run(() => DatabaseFile.Copy(source, path));
    }

    /// <summary>To be started once the first screen is up: removes what an earlier update or reset left behind and, when it is worth it,
    /// shrinks the file in steps short enough that nobody waits for one.</summary>
    public Task TidyUpAsync() => IsConnectionOpen ? Task.Run(TidyUp) : Task.CompletedTask;

    /// <summary>Moves all changes from the log into the file itself; false while somebody still reads from the log.</summary>
    private bool WriteBack() => SqliteConnection.ExecuteQuery("PRAGMA wal_checkpoint(TRUNCATE)").Rows[0].GetInt("busy") == 0;

    private async Task TidyUp()
    {
        try
        {
            var path = SqliteConnection.DatabasePath;
            if (m_isUpdateProven)
                File.Delete(path + BeforeUpdateEnding);
            File.Delete(path + OldEnding);

            var least = MinimumGainBytes;
            while (ReleasePages(least))
            {
                least = 0;
                await Task.Delay(s_pauseBetweenSteps);
            }
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in TidyUp: " + ex.Message);
        }
    }

    /// <summary>One step; false when there is nothing more to gain than the given number of bytes.</summary>
    private bool ReleasePages(long least)
    {
        lock (m_upkeep)
        {
            if (!IsConnectionOpen)
                return false;
            if (m_transactionCounter > 0)
                return true; // some work takes several frames: the file is free again after it

            var database = new SqliteDatabase(SqliteConnection.DatabasePath);
            database.Open();
            try
            {
                var free = ReadNumber(database, "freelist_count");
                long pageSize = ReadNumber(database, "page_size");
                if (free * pageSize <= least)
                    return false;

                if (ReadNumber(database, "auto_vacuum") == 0)
                {
                    // A file of another program must be written anew as a whole before it can shrink in steps. Every change waits
                    // meanwhile, so a large one stays as it is: new photos fill its free space.
                    if ((ReadNumber(database, "page_count") - free) * pageSize <= MaximumAtOnceBytes)
                    {
                        database.ExecuteNonQuery("PRAGMA auto_vacuum = INCREMENTAL");
                        database.ExecuteNonQuery("VACUUM");
                        Shorten(database);
                    }

                    return false;
                }

                database.ExecuteQuery($"PRAGMA incremental_vacuum({PagesPerStep})");
                Shorten(database);
                return ReadNumber(database, "freelist_count") < free;
            }
            finally
            {
                database.Close();
            }
        }
    }

    /// <summary>Before an update changes an existing file, a copy of it is kept.</summary>
    private void KeepOldVersion()
    {
        m_isUpdateProven = ReadVersion() >= m_CurrentDBVersion;
        var path = SqliteConnection.DatabasePath;
        var copy = path + BeforeUpdateEnding;
        // One that is there already is from the first try of an interrupted update: it is the older one.
        var isEmpty = SqliteConnection.ExecuteQuery("SELECT 1 FROM sqlite_master LIMIT 1").Rows.Count == 0;
        if (!m_isUpdateProven && !isEmpty && !File.Exists(copy))
            DatabaseFile.Copy(path, copy);
    }

    /// <summary>The file itself becomes shorter only when the log is written back.</summary>
    private static void Shorten(SqliteDatabase database) => database.ExecuteQuery("PRAGMA wal_checkpoint");

    private static int ReadNumber(SqliteDatabase database, string pragma) =>
        database.ExecuteQuery("PRAGMA " + pragma).Rows[0].GetInt(pragma);
}
