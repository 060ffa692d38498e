namespace Pelvora.Storage;

public sealed partial class DbManager
{
    private int m_transactionCounter;

    // Tells a scope whether the transaction it belongs to is still the open one.
    private int m_transactionNumber;

    /// <summary>Groups writes: <c>using var transaction = DbManager.Instance.OpenTransaction(); ... transaction.Commit();</c>.
    /// Scopes nest; only the outermost reaches SQLite. Leaving one without Commit undoes the whole outermost transaction.</summary>
    public DbTransaction OpenTransaction()
    {
        if (!BEGIN_Transaction() && m_transactionCounter == 0)
            throw new SqliteException("The transaction could not be begun.");

        return new DbTransaction(this, m_transactionNumber);
    }

    /// <summary>True only when it began a real transaction. Prefer <see cref="OpenTransaction"/>, which cannot stay open.</summary>
    public bool BEGIN_Transaction()
    {
        if (m_transactionCounter > 0)
        {
            m_transactionCounter++;
            return false;
        }

        // Immediate: one that first reads and then writes could otherwise be refused halfway.
        if (!TryExecute("BEGIN IMMEDIATE TRANSACTION", "Fehler in Begin:"))
            return false;

        m_transactionCounter = 1;
        m_transactionNumber++;
        return true;
    }

    /// <summary>True only when it committed a real transaction. A refused commit is rolled back.</summary>
    public bool COMMIT_Transaction()
    {
        if (m_transactionCounter != 1)
        {
            m_transactionCounter = Math.Max(0, m_transactionCounter - 1);
            return false;
        }

        if (TryExecute("COMMIT TRANSACTION", "Fehler in COMMIT:"))
        {
            m_transactionCounter = 0;
            return true;
        }

        ROLLBACK_Transaction();
        return false;
    }

    /// <summary>Undoes the whole outermost transaction, at any depth.</summary>
    public bool ROLLBACK_Transaction()
    {
        if (m_transactionCounter < 1)
            return false;

        m_transactionCounter = 0;
        return TryExecute("ROLLBACK TRANSACTION", "Fehler in ROLLBACK:");
    }

    internal void Commit(int transactionNumber)
    {
        if (!IsOpen(transactionNumber))
            throw new SqliteException("The transaction has already been rolled back.");

        var isOutermost = m_transactionCounter == 1;
        if (!COMMIT_Transaction() && isOutermost)
            throw new SqliteException("The transaction could not be committed and was rolled back.");
    }

    internal void Abandon(int transactionNumber)
    {
        if (IsOpen(transactionNumber))
            ROLLBACK_Transaction();
    }

    private bool IsOpen(int transactionNumber) => m_transactionCounter > 0 && m_transactionNumber == transactionNumber;
}
