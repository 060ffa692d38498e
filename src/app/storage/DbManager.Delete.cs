using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

public sealed partial class DbManager
{
    /// <summary>Removes a project with every row below it, however it was captured.
    /// All or nothing: when one row is refused, the project stays complete and a <see cref="SqliteException"/> tells why.</summary>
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

    /// <summary>Removes one row with every row below it: a storey with its walls, windows and rooms.
    /// All or nothing; throws when refused.</summary>
    public void DeleteWithChildren(string pTableName, Guid pUUID)
    {
        // With a project goes also what has lost its owner but still names a part of it.
        var children = s_parents
            .Select(table => (table.Table, Parents: pTableName == "Projekt" ? [.. table.Owners, .. table.Others] : table.Owners))
            .Where(table => table.Parents.Length > 0)
            .Select(table => (table.Table, Condition: string.Join(" OR ", table.Parents.Select(column => column + " IN temp.Geloescht"))))
            .ToList();

        using var transaction = OpenTransaction();
        SqliteConnection.ExecuteNonQuery("CREATE TEMP TABLE IF NOT EXISTS Geloescht (UUID TEXT PRIMARY KEY) WITHOUT ROWID");
        SqliteConnection.ExecuteNonQuery("DELETE FROM temp.Geloescht");
        SqliteConnection.ExecuteNonQueryWithBind(
            $"INSERT INTO temp.Geloescht SELECT UUID FROM {pTableName} WHERE UUID = ?", [StoredValue.Format(pUUID)], []);
        foreach (var (table, condition) in children.Where(child => child.Table != "HeizkreisRaum"))
        {
            // Rows without a parent hold an empty text or the empty Guid there: neither may ever count as one.
            SqliteConnection.ExecuteNonQueryWithBind(
                $"INSERT OR IGNORE INTO temp.Geloescht SELECT UUID FROM {table} WHERE ({condition}) AND UUID NOT IN ('', ?)",
                [StoredValue.Format(Guid.Empty)], []);
        }

        foreach (var (table, condition) in children)
            SqliteConnection.ExecuteNonQuery($"DELETE FROM {table} WHERE {condition}");
        SqliteConnection.ExecuteNonQuery($"DELETE FROM {pTableName} WHERE UUID IN temp.Geloescht");
        transaction.Commit();
    }
}
