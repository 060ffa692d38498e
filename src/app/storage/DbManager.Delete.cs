using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

public sealed partial class DbManager
{
    /// <summary>
    /// Removes a project with every row below it, however it was captured. All or nothing: when one row is refused, the project
    /// stays complete and a <see cref="SqliteException"/> tells why.
    /// </summary>
    public void DeleteProjekt(Guid pProjektUUID)
    {
        try
        {
            // Inside another transaction its end would decide whether the project is gone.
            if (m_transactionCounter > 0)
                throw new SqliteException("Another transaction is open.");

            DeleteWithChildren("Projekt", pProjektUUID);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in DeleteProjekt \n\rException:" + ex);
            throw;
        }
    }

    /// <summary>
    /// Removes one row with every row below it: a storey with its walls, windows and rooms. All or nothing; throws when refused.
    /// </summary>
    public void DeleteWithChildren(string pTableName, Guid pUUID)
    {
        using var transaction = OpenTransaction();
        CollectRows(pTableName, pUUID);
        foreach (var (table, parents) in s_parents)
        {
            if (parents.Length > 0)
                SqliteConnection.ExecuteNonQuery($"DELETE FROM {table} WHERE {BelongsToDeleted(parents)}");
        }

        SqliteConnection.ExecuteNonQuery($"DELETE FROM {pTableName} WHERE UUID IN temp.Geloescht");
        transaction.Commit();
    }

    /// <summary>Lists the Guid of the row and of all that hangs on it, from the top down.</summary>
    private void CollectRows(string topTable, Guid top)
    {
        SqliteConnection.ExecuteNonQuery("CREATE TEMP TABLE IF NOT EXISTS Geloescht (UUID TEXT PRIMARY KEY) WITHOUT ROWID");
        SqliteConnection.ExecuteNonQuery("DELETE FROM temp.Geloescht");
        SqliteConnection.ExecuteNonQueryWithBind(
            $"INSERT INTO temp.Geloescht SELECT UUID FROM {topTable} WHERE UUID = ?", [StoredValue.Format(top)], []);
        foreach (var (table, parents) in s_parents)
        {
            if (parents.Length == 0 || table == "HeizkreisRaum")
                continue;

            // Rows without a parent hold an empty text or the empty Guid there: neither may ever count as one.
            SqliteConnection.ExecuteNonQueryWithBind(
                "INSERT OR IGNORE INTO temp.Geloescht " +
                $"SELECT UUID FROM {table} WHERE ({BelongsToDeleted(parents)}) AND UUID NOT IN ('', ?)",
                [StoredValue.Format(Guid.Empty)], []);
        }
    }

    private static string BelongsToDeleted(string[] parents) =>
        string.Join(" OR ", parents.Select(column => column + " IN temp.Geloescht"));
}
