using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

/// <summary>The single owner of the project database: opening and migration, transactions,
/// and one way for every record to read and write its row. Used on the window's thread only.</summary>
public sealed partial class DbManager
{
    private const string DBNAME = AppFolders.DatabaseName;

    private SqliteDatabase? m_connection;

    private DbManager()
    {
    }

    public static DbManager Instance { get; } = new();

    public SqliteDatabase SqliteConnection => m_connection ?? throw new SqliteException("SQLite database is not open.");

    public bool IsConnectionOpen => m_connection is { IsConnectionOpen: true };

    /// <summary>The open project, which counts as edited with every change; the empty Guid while none is open. Start-up sets it.</summary>
    public Func<Guid> EditedProject { get; set; } = () => Guid.Empty;

    /// <summary>The drive of the data folder was away and is there again. Start-up sets it.</summary>
    public Func<bool> HasDriveReturned { get; set; } = () => false;

    /// <summary>Then the database is to be opened anew, with all that was read from it. Start-up sets it.</summary>
    public Action OnDriveReturned { get; set; } = () => { };

    /// <summary>The database that comes with the program, with the sample project; null when there is none.</summary>
    internal Func<Stream?> PackagedDatabase { get; set; } = () => typeof(DbManager).Assembly.GetManifestResourceStream(DBNAME);

    /// <summary>Opens the database in the data folder. On the first start it is the one that comes with the program, or an empty one.
    /// False when there is none to work with: <see cref="Problem"/> tells why, and the log has the details.</summary>
    /// <param name="beginAnew">Also when the former file has been lost.</param>
    public bool InitDBConnection(string dataFolder, bool beginAnew = false)
    {
        Close();
        Problem = DatabaseProblem.None;
        try
        {
            Directory.CreateDirectory(dataFolder);
            var path = Path.Combine(dataFolder, DBNAME);
            if (new FileInfo(path) is not { Exists: true, Length: >= DatabaseFile.LeastBytes })
            {
                if (DatabaseFile.HasRemains(path))
                    AsideFiles.Move(path);
                if (!beginAnew && AsideFiles.Of(path).Count > 0)
                {
                    GiveUp(DatabaseProblem.Missing);
                    return false;
                }

                var fresh = DatabaseFile.Prepare(path, PackagedDatabase);
                DatabaseFile.DeleteJournals(path);
                File.Move(fresh, path);
            }

            Open(path);
            return true;
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            Fail("Fehler in OpenDB: ", ex);
            GiveUp(Problem);
            return false;
        }
    }

    /// <summary>Gives up all data for a fresh copy of the database that comes with the program.
    /// False when that fails; the old database is then still there and open.</summary>
    public bool ResetDB()
    {
        if (m_connection is null)
            return false;

        var path = m_connection.DatabasePath;
        var old = path + OldEnding;
        var isReplaced = false;
        try
        {
            var fresh = DatabaseFile.Prepare(path, PackagedDatabase);
            File.Delete(old);
            if (!WriteBack() || !Close())
                throw new SqliteException("The file is in use.");

            DatabaseFile.DeleteJournals(path);
            File.Replace(fresh, path, old);
            isReplaced = true;
            RefusedTexts.Instance.Clear(); // the fresh file may hold a project of the same Guid
            Open(path);
            File.Delete(old);
            File.Delete(path + BeforeUpdateEnding);
            return true;
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in DeleteDB: " + ex.Message);
            Close();
            if (isReplaced || !File.Exists(path))
            {
                DatabaseFile.DeleteJournals(path);
                File.Move(old, path, true);
            }

            InitDBConnection(Path.GetDirectoryName(path)!);
            return false;
        }
    }

    /// <summary>Closes the file; everything stored is then in it alone.</summary>
    public bool Close()
    {
        m_endOfChecks.Cancel();
        lock (m_checking)
            lock (m_upkeep)
                return m_connection is null || m_connection.Close();
    }

    public bool SetTemporaryStore() => TryExecute("PRAGMA temp_store = MEMORY;", "Fehler in SetTemporaryStore: ");

    private void Open(string path)
    {
        DatabaseFile.UnlockJournals(path);
        m_connection = new SqliteDatabase(path) { HasReturned = HasDriveReturned, OnReturned = OnDriveReturned };
        m_connection.Open();
        m_transactionCounter = 0; // one that was open went with the former connection
        (m_endOfChecks, m_isSound, IsRepaired) = (new CancellationTokenSource(), false, false);
        m_completeTables.Clear();
        RefuseUnusable();
        // Deleted photos can then be given back to the disk in small steps. A file that holds something already would only be written to.
        if (ReadNumber(m_connection, "page_count") == 0)
            m_connection.ExecuteNonQuery("PRAGMA auto_vacuum = INCREMENTAL");
        m_connection.ExecuteQuery("PRAGMA journal_mode = WAL");
        SetTemporaryStore();
        KeepOldVersion();
    }

    private bool TryExecute(string statement, string failureText)
    {
        try
        {
            Execute(statement, failureText);
            return true;
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    private void Execute(string statement, string failureText) => Change(statement, [], [], failureText);
}
