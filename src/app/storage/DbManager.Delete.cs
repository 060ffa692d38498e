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

            using var transaction = OpenTransaction();
            CollectRows(pProjektUUID);
            foreach (var (table, parents) in s_parents)
            {
                if (parents.Length > 0)
                    SqliteConnection.ExecuteNonQuery($"DELETE FROM {table} WHERE {BelongsToProject(parents)}");
            }

            SqliteConnection.ExecuteNonQuery("DELETE FROM Projekt WHERE UUID IN temp.Geloescht");
            transaction.Commit();
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in DeleteProjekt \n\rException:" + ex);
            throw;
        }
    }

    /// <summary>Lists the Guids of the project and of all that hangs on it, from the top down.</summary>
    private void CollectRows(Guid projekt)
    {
        SqliteConnection.ExecuteNonQuery("CREATE TEMP TABLE IF NOT EXISTS Geloescht (UUID TEXT PRIMARY KEY) WITHOUT ROWID");
        SqliteConnection.ExecuteNonQuery("DELETE FROM temp.Geloescht");
        SqliteConnection.ExecuteNonQueryWithBind(
            "INSERT INTO temp.Geloescht SELECT UUID FROM Projekt WHERE UUID = ?", [StoredValue.Format(projekt)], []);
        foreach (var (table, parents) in s_parents)
        {
            if (parents.Length == 0 || table == "HeizkreisRaum")
                continue;

            // Rows without a parent hold an empty text or the empty Guid there: neither may ever count as one.
            SqliteConnection.ExecuteNonQueryWithBind(
                "INSERT OR IGNORE INTO temp.Geloescht " +
                $"SELECT UUID FROM {table} WHERE ({BelongsToProject(parents)}) AND UUID NOT IN ('', ?)",
                [StoredValue.Format(Guid.Empty)], []);
        }
    }

    private static string BelongsToProject(string[] parents) =>
        string.Join(" OR ", parents.Select(column => column + " IN temp.Geloescht"));
}
