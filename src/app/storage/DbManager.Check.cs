using Pelvora.KVARONativeLib;
using SQLitePCL;

namespace Pelvora.Storage;

// Is everything there that the file should hold? A damaged one is left as it is.
public sealed partial class DbManager
{
    private readonly HashSet<string> m_completeTables = [];

    // Held while another thread reads the whole file. Whoever closes the file stops that.
    private readonly Lock m_checking = new();
    private CancellationTokenSource m_endOfChecks = new();
    private bool m_isSound;

    /// <summary>Why the database is not open.</summary>
    public DatabaseProblem Problem { get; private set; }

    /// <summary>The indexes of an older file were built anew when it was opened, after a copy of it was set aside.</summary>
    public bool IsRepaired { get; private set; }

    /// <summary>Reads the whole file, beside the work that goes on. That takes seconds for a large one: to be started once the first screen is
    /// up.</summary>
    public Task<DatabaseHealth> CheckAsync() => Examine(DatabaseHealth.Unknown, Check);

    /// <summary>Builds all indexes anew from their tables, after a copy of the file was set aside. Changes are refused meanwhile.
    /// False when the file is not sound then; it stays as it was.</summary>
    public Task<bool> RepairIndexesAsync() => Examine(false, RepairIndexes);

    /// <summary>Another program has let go of the file.</summary>
    public static Task<bool> IsFreeAsync(string path) => Task.Run(() =>
    {
        var database = new SqliteDatabase(path);
        try
        {
            database.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
            return true;
        }
        catch (SqliteException ex)
        {
            return !ex.IsLocked;
        }
        finally
        {
            database.Close();
        }
    });

    /// <summary>Nothing more is read from the file or written to it. What a damaged one has in its log stays there.</summary>
    public void GiveUp(DatabaseProblem problem)
    {
        if (problem == DatabaseProblem.Damaged)
            m_connection?.KeepLog();
        Close();
        m_connection = null; // no later statement may open it again
        Problem = problem;
    }

    /// <summary>Before a row is made because there seems to be none: throws when the table and its indexes disagree about their number, since
    /// then one may only be hidden.</summary>
    public void ConfirmMissing(string pTableName)
    {
        if (m_isSound || m_completeTables.Contains(pTableName))
            return;

        var rows = CountRows(SqliteConnection, pTableName);
        if (Indexes(SqliteConnection, pTableName).Any(index => CountEntries(SqliteConnection, pTableName, index) != rows))
            throw new SqliteException($"Some rows of {pTableName} are hidden.", raw.SQLITE_CORRUPT);
        m_completeTables.Add(pTableName);
    }

    /// <summary>Logs a failure and remembers what it means for the user, unless that is known already.</summary>
    internal bool Fail(string operation, Exception error)
    {
        Logger.Instance.Log_Error(operation + error.Message);
        if (Problem == DatabaseProblem.None)
        {
            Problem = error switch
            {
                SqliteException { IsDamage: true } => DatabaseProblem.Damaged,
                SqliteException { IsLocked: true } => DatabaseProblem.Locked,
                _ => DatabaseProblem.Refused,
            };
        }

        return false;
    }

    /// <summary>Before the first change to an existing file: what seems to be missing in it may be there, behind a damage.</summary>
    private void RefuseUnusable()
    {
        if (SqliteConnection.IsReadOnly)
            throw new SqliteException("The file can only be read.", raw.SQLITE_READONLY);

        var version = ReadVersion();
        if (version > m_CurrentDBVersion)
        {
            Problem = DatabaseProblem.Newer;
            throw new SqliteException($"The file has version {version}.");
        }

        if (version < 0)
            throw new SqliteException($"The file has version {version}.", raw.SQLITE_CORRUPT);

        var isAsWeLeaveIt = version == m_CurrentDBVersion && HasWholeSchema()
            && SqliteConnection.ExecuteQuery("PRAGMA journal_mode").Rows[0].GetText("journal_mode") == "wal";
        if (isAsWeLeaveIt)
            return;
        var health = Judge(SqliteConnection);
        IsRepaired = health == DatabaseHealth.FaultyIndexes && RepairIndexes(SqliteConnection);
        if (health != DatabaseHealth.Sound && !IsRepaired)
            throw new SqliteException("The file is damaged.", raw.SQLITE_CORRUPT);
    }

    private async Task<T> Examine<T>(T unknown, Func<SqliteDatabase, T> work)
    {
        if (!IsConnectionOpen)
            return unknown;

        var (path, end) = (SqliteConnection.DatabasePath, m_endOfChecks.Token);
        return await Task.Run(() =>
        {
            lock (m_checking)
            {
                // The file has been closed before its turn came, and may be gone: opening it would make an empty one.
                if (end.IsCancellationRequested)
                    return unknown;

                var database = new SqliteDatabase(path);
                try
                {
                    database.Open();
                    database.StopWith(end);
                    return work(database);
                }
                catch (SqliteException ex)
                {
                    Logger.Instance.Log_Error("Fehler in Examine: " + ex.Message);
                    return unknown;
                }
                finally
                {
                    database.Close();
                }
            }
        });
    }

    private DatabaseHealth Check(SqliteDatabase database)
    {
        try
        {
            return Judge(database);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in Check: " + ex.Message);
            return ex.IsDamage ? DatabaseHealth.Damaged : DatabaseHealth.Unknown;
        }
    }

    private DatabaseHealth Judge(SqliteDatabase database)
    {
        var faults = FindFaults(database);
        if (faults.Count == 0)
        {
            m_isSound = true;
            return DatabaseHealth.Sound;
        }

        Logger.Instance.Log_Error("Die Datenbank ist beschädigt: " + string.Join("; ", faults.Take(10)));
        return Tables(database).Any(table => HasLostRows(database, table)) ? DatabaseHealth.Damaged : DatabaseHealth.FaultyIndexes;
    }

    private bool RepairIndexes(SqliteDatabase database)
    {
        try
        {
            // An older file would otherwise be locked before it is copied.
            database.ExecuteNonQuery("PRAGMA cache_spill = OFF");
            database.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
            database.ExecuteNonQuery("REINDEX");
            if (FindFaults(database).Count > 0)
                return false; // closing undoes it

            AsideFiles.Copy(database.DatabasePath); // reads the file as it was
            database.ExecuteNonQuery("COMMIT TRANSACTION");
            Logger.Instance.Log("Indizes der Datenbank neu aufgebaut!");
            return m_isSound = true;
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            return Fail("Fehler in RepairIndexes: ", ex);
        }
    }

    private static List<string> FindFaults(SqliteDatabase database)
    {
        try
        {
            return
            [
                .. database.ExecuteQuery("PRAGMA integrity_check").Rows
                    .Select(row => row.GetText("integrity_check") ?? "").Where(fault => fault != "ok"),
            ];
        }
        catch (SqliteException ex) when (ex.IsDamage)
        {
            return [ex.Message];
        }
    }

    /// <summary>An index that knows more rows than its table is the last trace of them. One that cannot be read knows nothing.</summary>
    private static bool HasLostRows(SqliteDatabase database, string table)
    {
        var rows = CountRows(database, table);
        return Indexes(database, table).Any(index =>
        {
            try
            {
                return CountEntries(database, table, index) > rows;
            }
            catch (SqliteException ex) when (ex.IsDamage)
            {
                return false;
            }
        });
    }

    private static IEnumerable<string> Tables(SqliteDatabase database) => database
        .ExecuteQuery("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'").Rows.Select(row => row.GetText("name")!);

    private static int CountRows(SqliteDatabase database, string table) =>
        database.ExecuteQuery($"SELECT count(*) AS n FROM {table} NOT INDEXED").Rows[0].GetInt("n");

    private static IEnumerable<string> Indexes(SqliteDatabase database, string table) =>
        database.ExecuteQuery("SELECT name FROM pragma_index_list(?)", table).Rows.Select(row => row.GetText("name")!);

    private static int CountEntries(SqliteDatabase database, string table, string index) =>
        database.ExecuteQuery($"SELECT count(rowid) AS n FROM {table} INDEXED BY {index}").Rows[0].GetInt("n");
}
