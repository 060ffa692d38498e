namespace Pelvora.Storage;

/// <summary>
/// The single owner of the project database: opening and migration, transactions, and one way for every record to read
/// and write its row. Used on the window's thread only.
/// </summary>
public sealed partial class DbManager
{
    private const string DBNAME = "Xm.sdb";

    private const int m_CurrentDBVersion = 6;

    private SqliteDatabase? m_connection;

    private DbManager()
    {
    }

    public static DbManager Instance { get; } = new();

    public SqliteDatabase SqliteConnection => m_connection ?? throw new SqliteException("SQLite database is not open.");

    public bool IsConnectionOpen => m_connection is { IsConnectionOpen: true };

    /// <summary>
    /// The project that counts as edited with every change: the open one, or the empty Guid while none is open or one is
    /// being loaded. Start-up sets it.
    /// </summary>
    public Func<Guid> EditedProject { get; set; } = () => Guid.Empty;

    /// <summary>Opens the database in the data folder; false when that fails.</summary>
    public bool InitDBConnection(string dataFolder)
    {
        try
        {
            Directory.CreateDirectory(dataFolder);
            m_connection = new SqliteDatabase(Path.Combine(dataFolder, DBNAME));
            m_connection.Open();
            // A write-ahead log with full synchronisation: a change is on the disk when the call returns.
            m_connection.ExecuteQuery("PRAGMA journal_mode = WAL");
            m_connection.ExecuteNonQuery("PRAGMA synchronous = FULL");
            SetTemporaryStore();
            return true;
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            StorageLog.Error("Fehler in OpenDB: " + ex.Message);
            return false;
        }
    }

    public bool SetTemporaryStore() => TryExecute("PRAGMA temp_store = MEMORY;", "Fehler in SetTemporaryStore: ");

    public bool Close() => m_connection is null || m_connection.Close();

    private bool TryExecute(string statement, string failureText)
    {
        try
        {
            SqliteConnection.ExecuteNonQuery(statement);
            return true;
        }
        catch (SqliteException ex)
        {
            StorageLog.Error(failureText + ex.Message);
            return false;
        }
    }
}
