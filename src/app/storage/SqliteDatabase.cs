using System.Text;
using Microsoft.Data.Sqlite;
using Pelvora.KVARONativeLib;
using SQLitePCL;

namespace Pelvora.Storage;

/// <summary>The one handle on the project database file. Values reach a statement through its "?" parameters, always as text or bytes; the
/// declared column types make numbers of them. Every failure is a <see cref="SqliteException"/>.</summary>
public sealed class SqliteDatabase
{
    // For another program that holds the file: nobody who types may wait longer than half a second.
    private const int LongestWaitMs = 400;

    // It has let one statement wait in vain: until one succeeds, the next ones hardly wait.
    private const int WaitAfterRefusalMs = 20;

    private const int StepsBetweenLooks = 10_000;

    private readonly SqliteConnection m_Connection;
    private bool m_isKeptOut;

    // The drive of the file does not answer, or has not answered before.
    private bool m_isOutOfReach;

    // It was away. To the system it is a new one now, and what was opened on it stays dead.
    private bool m_isDead;

    public SqliteDatabase(string path)
    {
        DatabasePath = path;
        // A pooled connection would keep the file open after Close.
        m_Connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
    }

    public string DatabasePath { get; }

    public bool IsConnectionOpen { get; private set; }

    /// <summary>Opens the file for each statement and closes it afterwards.</summary>
    public bool AutoOpenCloseOnEveryTransaction { get; set; }

    /// <summary>Asked after a failure: the drive was away and is there again.</summary>
    internal Func<bool> HasReturned { private get; init; } = () => false;

    /// <summary>The drive was away: what was read meanwhile may lack something, and the file may hold something else by now. All must be read anew
    /// by another connection; this one refuses everything.</summary>
    internal Action OnReturned { private get; init; } = () => { };

    /// <summary>Between BEGIN and its end, which a failure may have brought about.</summary>
    internal bool IsInTransaction => IsConnectionOpen && raw.sqlite3_get_autocommit(m_Connection.Handle!) == 0;

    /// <summary>SQLite opens a file all the same when it may not write to it.</summary>
    internal bool IsReadOnly => raw.sqlite3_db_readonly(m_Connection.Handle!, "main") == 1;

    public void Open()
    {
        if (IsConnectionOpen)
            throw new SqliteException("There is already an open connection");

        try
        {
            m_Connection.Open();
        }
        catch (Microsoft.Data.Sqlite.SqliteException ex)
        {
            throw new SqliteException($"Could not open database file: {DatabasePath} ({ex.Message})", ex.SqliteErrorCode);
        }

        IsConnectionOpen = true;
        raw.sqlite3_busy_timeout(m_Connection.Handle!, LongestWaitMs);
        // A change is on the disk when the call returns.
        Execute("PRAGMA synchronous = FULL", [], [], raw.sqlite3_step);
    }

    public bool Close()
    {
        try
        {
            m_Connection.Close();
            IsConnectionOpen = false;
            return true;
        }
        catch (Microsoft.Data.Sqlite.SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in CloseDB: " + ex.Message);
            return false;
        }
    }

    /// <summary>Statements end with an error when this is cancelled, from whatever thread.</summary>
    internal void StopWith(CancellationToken cancel) =>
        raw.sqlite3_progress_handler(m_Connection.Handle!, StepsBetweenLooks, _ => cancel.IsCancellationRequested ? 1 : 0, null);

    /// <summary>Closing the file then leaves its log as it is, instead of writing it back.</summary>
    internal void KeepLog()
    {
        if (IsConnectionOpen)
            raw.sqlite3_db_config(m_Connection.Handle!, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
    }

    public void ExecuteNonQuery(string query) => ExecuteNonQueryWithBind(query, [], []);

    /// <summary>The texts fill the first parameters of the statement, the BLOBs the following ones.</summary>
    public void ExecuteNonQueryWithBind(string query, IReadOnlyList<string?> values, IReadOnlyList<byte[]?> blobValues) =>
        Run(query, values, blobValues, statement =>
        {
            var code = raw.sqlite3_step(statement);
            if (code != raw.SQLITE_DONE)
                throw Error(code);

            // What only reads gets through beside another program, too.
            if (m_isKeptOut && raw.sqlite3_stmt_readonly(statement) == 0)
                SetKeptOut(false);
            return true;
        });

    public DbResult ExecuteQuery(string query, params IReadOnlyList<string?> values) =>
        Run(query, values, [], statement =>
        {
            var columns = new string[raw.sqlite3_column_count(statement)];
            var indexes = new Dictionary<string, int>();
            for (var i = 0; i < columns.Length; i++)
            {
                columns[i] = raw.sqlite3_column_name(statement, i).utf8_to_string();
                indexes[columns[i]] = i;
            }

            var rows = new List<DbRow>();
            int code;
            while ((code = raw.sqlite3_step(statement)) == raw.SQLITE_ROW)
            {
                var cells = new List<object?>(columns.Length);
                for (var i = 0; i < columns.Length; i++)
                    cells.Add(ReadCell(statement, i));
                rows.Add(new DbRow(indexes, cells));
            }

            return code == raw.SQLITE_DONE ? new DbResult(columns, rows) : throw Error(code);
        });

    private static object? ReadCell(sqlite3_stmt statement, int column)
    {
        switch (raw.sqlite3_column_type(statement, column))
        {
            case raw.SQLITE_INTEGER:
                var number = raw.sqlite3_column_int64(statement, column);
                return number is >= int.MinValue and <= int.MaxValue ? (int)number : number as object;
            case raw.SQLITE_FLOAT:
                return raw.sqlite3_column_double(statement, column);
            case raw.SQLITE_TEXT:
                // The bytes know their length; the text itself would end at its first zero character.
                raw.sqlite3_column_text(statement, column);
                return Encoding.UTF8.GetString(raw.sqlite3_column_blob(statement, column));
            case raw.SQLITE_BLOB:
                return raw.sqlite3_column_blob(statement, column).ToArray();
            default:
                return null;
        }
    }

    private T Run<T>(string query, IReadOnlyList<string?> values, IReadOnlyList<byte[]?> blobValues, Func<sqlite3_stmt, T> work)
    {
        if (!IsConnectionOpen)
            Open();
        if (m_isDead)
            throw new SqliteException("The drive of the file was away.", raw.SQLITE_IOERR);

        try
        {
            return Execute(query, values, blobValues, work);
        }
        finally
        {
            if (AutoOpenCloseOnEveryTransaction)
                Close();
        }
    }

    private T Execute<T>(string query, IReadOnlyList<string?> values, IReadOnlyList<byte[]?> blobValues, Func<sqlite3_stmt, T> work)
    {
        var code = raw.sqlite3_prepare_v2(m_Connection.Handle!, query, out var statement);
        using (statement)
        {
            if (code != raw.SQLITE_OK)
                throw Error(code);
            if (statement is null || statement.IsInvalid)
                throw new SqliteException("The statement is empty.");

            Bind(statement, values, blobValues);
            return work(statement);
        }
    }

    private void Bind(sqlite3_stmt statement, IReadOnlyList<string?> values, IReadOnlyList<byte[]?> blobValues)
    {
        if (raw.sqlite3_bind_parameter_count(statement) != values.Count + blobValues.Count)
            throw new SqliteException("The statement has another number of parameters than there are values.");

        var index = 0;
        foreach (var value in values)
        {
            index++;
            Check(value is null
                ? raw.sqlite3_bind_null(statement, index)
                : raw.sqlite3_bind_text(statement, index, Encoding.UTF8.GetBytes(value)));
        }

        foreach (var value in blobValues)
        {
            index++;
            Check(value is null ? raw.sqlite3_bind_null(statement, index) : raw.sqlite3_bind_blob(statement, index, value));
        }
    }

    private void Check(int code)
    {
        if (code != raw.SQLITE_OK)
            throw Error(code);
    }

    private SqliteException Error(int code)
    {
        if (code == raw.SQLITE_ROW)
            return new SqliteException("The statement returns rows.");

        var error = new SqliteException(raw.sqlite3_errmsg(m_Connection.Handle!).utf8_to_string(), code);
        m_isOutOfReach |= (code & 0xff) is raw.SQLITE_IOERR or raw.SQLITE_CANTOPEN || !File.Exists(DatabasePath);
        if ((m_isOutOfReach || error.IsDamage) && HasReturned())
        {
            m_isDead = m_isOutOfReach = true;
            KeepLog();
            OnReturned();
        }

        // Without its drive SQLite calls a file damaged.
        if (error.IsDamage && m_isOutOfReach)
            return new SqliteException(error.Message, raw.SQLITE_IOERR);
        if (error.IsLocked)
            SetKeptOut(true);
        return error;
    }

    private void SetKeptOut(bool isKeptOut)
    {
        m_isKeptOut = isKeptOut;
        raw.sqlite3_busy_timeout(m_Connection.Handle!, isKeptOut ? WaitAfterRefusalMs : LongestWaitMs);
    }
}
