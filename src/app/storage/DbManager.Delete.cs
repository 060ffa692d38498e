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

    /// <summary>Removes rows with every row below them: a storey with its walls, windows and rooms.
    /// All or nothing; throws when refused.</summary>
    public void DeleteWithChildren(string pTableName, params IEnumerable<Guid> pUUIDs)
    {
        using var transaction = OpenTransaction();
        foreach (var (table, condition) in MarkWithChildren(pTableName, pUUIDs))
            SqliteConnection.ExecuteNonQuery($"DELETE FROM {table} WHERE {condition}");
        transaction.Commit();
    }

    /// <summary>Notes the Guids of the rows and of all rows below them. Returns by which condition each table finds its own,
    /// parents before their children.</summary>
    private List<(string Table, string Condition)> MarkWithChildren(string pTableName, IEnumerable<Guid> rows)
    {
        // With a project goes also what has lost its owner but still names a part of it.
        var children = s_parents
            .Select(table => (table.Table, Parents: pTableName == "Projekt" ? [.. table.Owners, .. table.Others] : table.Owners))
            .Where(table => table.Parents.Length > 0)
            .Select(table => (table.Table, Condition: string.Join(" OR ", table.Parents.Select(column => column + " IN temp.Markiert"))))
            .ToList();

        SqliteConnection.ExecuteNonQuery("CREATE TEMP TABLE IF NOT EXISTS Markiert (UUID TEXT PRIMARY KEY) WITHOUT ROWID");
        SqliteConnection.ExecuteNonQuery("DELETE FROM temp.Markiert");
        foreach (var row in rows)
        {
            SqliteConnection.ExecuteNonQueryWithBind(
                $"INSERT OR IGNORE INTO temp.Markiert SELECT UUID FROM {pTableName} WHERE UUID = ?", [StoredValue.Format(row)], []);
        }

        foreach (var (table, condition) in children.Where(child => child.Table != "HeizkreisRaum"))
        {
            // Rows without a parent hold an empty text or the empty Guid there: neither may ever count as one.
            SqliteConnection.ExecuteNonQueryWithBind(
                $"INSERT OR IGNORE INTO temp.Markiert SELECT UUID FROM {table} WHERE ({condition}) AND UUID NOT IN ('', ?)",
                [StoredValue.Format(Guid.Empty)], []);
        }

        return [(pTableName, "UUID IN temp.Markiert"), .. children];
    }
}
