using Pelvora.Core;

namespace Pelvora.Storage;

public sealed partial class DbManager
{
    private int m_transactionCounter;

    // Tells a scope whether the transaction it belongs to is still the open one.
    private int m_transactionNumber;

    // Where a text that was refused earlier is out of date as soon as the transaction is on the disk.
    private readonly List<(Guid Record, string Column)> m_writtenColumns = [];

    /// <summary>Groups writes: <c>using var transaction = DbManager.Instance.OpenTransaction(); ... transaction.Commit();</c>.
    /// Scopes nest; only the outermost reaches SQLite. Leaving one without Commit undoes the whole outermost transaction.</summary>
    /// <param name="isReading">It mostly reads: while nothing can be written it begins all the same, and only a write is refused.</param>
    public DbTransaction OpenTransaction(bool isReading = false)
    {
        Begin(isReading);
        return new DbTransaction(this, m_transactionNumber);
    }

    /// <summary>True only when it began a real transaction. Prefer <see cref="OpenTransaction"/>, which cannot stay open.</summary>
    public bool BEGIN_Transaction()
    {
        try
        {
            return Begin();
        }
        catch (SqliteException)
        {
            return false; // is in the log
        }
    }

    /// <summary>True only when it committed a real transaction. A refused commit is rolled back.</summary>
    public bool COMMIT_Transaction()
    {
        try
        {
            return Commit();
        }
        catch (SqliteException)
        {
            return false; // is in the log
        }
    }

    /// <summary>Undoes the whole outermost transaction, at any depth.</summary>
    public bool ROLLBACK_Transaction()
    {
        if (m_transactionCounter < 1)
            return false;

        m_transactionCounter = 0;
        m_writtenColumns.Clear();
        // A full disk makes SQLite do it by itself.
        return !SqliteConnection.IsInTransaction || TryExecute("ROLLBACK TRANSACTION", "Fehler in ROLLBACK:");
    }

    internal void Commit(int transactionNumber)
    {
        if (!IsOpen(transactionNumber))
            throw new SqliteException("The transaction has already been rolled back.");

        Commit();
    }

    internal void Abandon(int transactionNumber)
    {
        if (IsOpen(transactionNumber))
            ROLLBACK_Transaction();
    }

    private bool IsOpen(int transactionNumber) => m_transactionCounter > 0 && m_transactionNumber == transactionNumber;

    private bool Begin(bool isReading = false)
    {
        if (m_transactionCounter > 0)
        {
            m_transactionCounter++;
            return false;
        }

        lock (m_upkeep)
        {
            // Immediate: one that first reads and then writes could otherwise be refused halfway.
            try
            {
                Execute("BEGIN IMMEDIATE TRANSACTION", "Fehler in Begin:");
            }
            catch (SqliteException ex) when (isReading && ex.IsPassing)
            {
                Execute("BEGIN TRANSACTION", "Fehler in Begin:");
            }

            m_transactionCounter = 1;
        }

        m_transactionNumber++;
        return true;
    }

    private bool Commit()
    {
        if (m_transactionCounter != 1)
        {
            m_transactionCounter = Math.Max(0, m_transactionCounter - 1);
            return false;
        }

        try
        {
            Execute("COMMIT TRANSACTION", "Fehler in COMMIT:");
            m_transactionCounter = 0;
        }
        catch (SqliteException)
        {
            ROLLBACK_Transaction();
            throw;
        }

        ForgetRefusedTexts();
        RefusedTexts.Instance.TryAgain(); // there is room on the disk again
        return true;
    }

    private void ForgetRefusedTexts()
    {
        m_writtenColumns.ForEach(written => RefusedTexts.Instance.Remove(written.Record, written.Column));
        m_writtenColumns.Clear();
    }
}
