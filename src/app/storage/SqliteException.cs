using SQLitePCL;

namespace Pelvora.Storage;

/// <summary>The project database could not be opened, read or written.</summary>
/// <param name="code">SQLite's own number for the reason; 0 when the reason is not SQLite's.</param>
public sealed class SqliteException(string message, int code = 0) : Exception(message)
{
    // The lower byte is the reason, the others tell it more closely.
    private readonly int m_reason = code & 0xff;

    /// <summary>Another program holds the file.</summary>
    public bool IsLocked => m_reason is raw.SQLITE_BUSY or raw.SQLITE_LOCKED;

    /// <summary>What the file holds cannot be read.</summary>
    public bool IsDamage => m_reason is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB;

    /// <summary>The same write may succeed later: the disk is full or out of reach, or another program holds the file.</summary>
    public bool IsPassing => IsLocked
        || m_reason is raw.SQLITE_FULL or raw.SQLITE_IOERR or raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN or raw.SQLITE_NOMEM;
}
