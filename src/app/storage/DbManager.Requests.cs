using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

// Requests of any record: select, insert, update, delete. Each logs its own failure. A failed reading throws: no rows means that there are
// none. Where the result of a change tells a failure the caller must look at it; Insert2DB throws.
public sealed partial class DbManager
{
    /// <summary>The addressed rows, or the whole table for a request that names none.</summary>
    public DbResult SelectTable(dbCRUD pdbObj) => Select(pdbObj, "");

    /// <summary>As <see cref="SelectTable"/>, ascending by a column.</summary>
    public DbResult SelectTableASC(dbCRUD pdbObj, string orderField) => Select(pdbObj, $" ORDER BY {orderField} ASC");

    /// <summary>One row by its Guid; an empty row when there is none.</summary>
    public DbRow LoadDb(Guid pTableUUID, string pTableName)
    {
        if (SelectTable(dbCRUD.Row(pTableName, pTableUUID)) is { Rows: [var row, ..] })
            return row;

        Logger.Instance.Log_Error(
            $"Fehler in LoadDb(Guid pTableUUID): Kein Datensatz unter der angegebenen Guid gefunden! ({pTableName};{pTableUUID})");
        return new DbRow();
    }

    /// <summary>The rows of one parent, in SQLite's order.</summary>
    public IReadOnlyList<DbRow> LoadDbByForeignKey(string pTableName, string pForeignFieldName, Guid pForeignUUID) =>
        SelectTable(dbCRUD.Children(pTableName, pForeignFieldName, pForeignUUID)).Rows;

    /// <summary>Adds a row under its parent, with the given Guid or a new one, and returns that Guid.
    /// A refused row is an exception: no record may go on as if it were stored.</summary>
    public Guid Insert2DB(string pTableName, string pForeignKey, string pForeignValue, string pUUID = "")
    {
        var uuid = pUUID.Length > 0 ? Guid.Parse(pUUID) : Guid.NewGuid();
        var request = new dbCRUD { TableName = pTableName, Keys = ["UUID"], Values = [StoredValue.Format(uuid)] };
        if (pForeignKey.Length > 0)
        {
            request.Keys.Add(pForeignKey);
            request.Values.Add(pForeignValue);
        }

        try
        {
            Insert(request, true);
            return uuid;
        }
        catch (SqliteException)
        {
            Logger.Instance.Log_Error($"Warning - {pTableName}-Insert2DB: Der Datensatz konnte nicht hinzugefügt werden!");
            throw;
        }
    }

    /// <summary>Adds a row with the request's columns and the three stamps.
    /// Returns its Guid: empty on failure, and always empty for a table without Guids.</summary>
    public Guid InsertObject(dbCRUD pDbObj, bool pForceUUID)
    {
        try
        {
            return Insert(pDbObj, pForceUUID);
        }
        catch (SqliteException)
        {
            return Guid.Empty; // is in the log
        }
    }

    /// <summary>Writes the request's columns into the row named by its UUID. A missing row is no failure.</summary>
    public bool UpdateObject(dbCRUD pdbObj, bool pSetEditStamp)
    {
        try
        {
            Update(pdbObj, pSetEditStamp);
            return true;
        }
        catch (SqliteException)
        {
            return false; // is in the log
        }
    }

    /// <summary>Removes the addressed rows. A request that addresses none is refused.</summary>
    public bool Delete(dbCRUD pdbObj) => Delete(pdbObj, "", [], "Fehler in Delete for:");

    /// <summary>Removes the windows of one kind, for example from one wall.</summary>
    public bool DeleteByFensterTyp(dbCRUD pdbObj, string type) =>
        Delete(pdbObj, " AND FensterTyp = ?", [type], "Fehler in DeleteByFensterTyp:");

    /// <summary>Links a heating circuit and a room. Throws when refused.</summary>
    public void InsertHeizkreisRaum(Guid pHeizkreisUUID, Guid pRaumUUID) => Insert(
        new dbCRUD
        {
            TableName = "HeizkreisRaum",
            Keys = ["Heizkreis_UUID", "Raum_UUID"],
            Values = [StoredValue.Format(pHeizkreisUUID), StoredValue.Format(pRaumUUID)],
        }, false);

    /// <summary>Removes the links of rooms that are gone, and those of a storey to heating circuits that are. Throws when refused.</summary>
    public void DeleteLostHeizkreisRaum(Guid pGeschossUUID) => Change(
        "DELETE FROM HeizkreisRaum WHERE Raum_UUID NOT IN (SELECT UUID FROM Raum) " +
        $"OR (Raum_UUID IN ({RaeumeOfStorey}) AND Heizkreis_UUID NOT IN (SELECT UUID FROM Heizkreis))",
        [StoredValue.Format(pGeschossUUID)], [], "Fehler in DeleteLostHeizkreisRaum: ");

    /// <summary>Gives the heating surfaces that name one circuit to another with its manifold. Throws when refused.</summary>
    public void MoveHeizungen(Guid pFrom, Guid pTo, Guid pVerteiler) => Change(
        "UPDATE Heizung SET Heizkreis_UUID = ?, Verteiler_UUID = ? WHERE Heizkreis_UUID = ?",
        [StoredValue.Format(pTo), StoredValue.Format(pVerteiler), StoredValue.Format(pFrom)], [], "Fehler in MoveHeizungen: ");

    /// <summary>Removes the link between a heating circuit and a room.</summary>
    public bool DeleteHeizkreisRaum(Guid pHeizkreisUUID, Guid pRaumUUID) =>
        Delete(dbCRUD.Children("HeizkreisRaum", "Heizkreis_UUID", pHeizkreisUUID), " AND Raum_UUID = ?", [StoredValue.Format(pRaumUUID)],
            "Fehler in Delete for:");

    private DbResult Select(dbCRUD request, string order)
    {
        var (condition, values) = Condition(request);
        return Select($"SELECT * FROM {request.TableName}{condition}{(condition.Length > 0 ? order : "")}", values);
    }

    private DbResult Select(string query, params IReadOnlyList<string?> values)
    {
        try
        {
            return SqliteConnection.ExecuteQuery(query, values);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in SelectTable: " + ex.Message);
            throw;
        }
    }

    private Guid Insert(dbCRUD request, bool forceUUID)
    {
        var now = GetDateTimeSQLite();
        request.Keys.AddRange(["StampCreate", "StampEdit", "StampAdded"]);
        request.Values.AddRange([now, now, now]);
        if (forceUUID && !request.Keys.Contains("UUID"))
        {
            request.Keys.Add("UUID");
            request.Values.Add(StoredValue.Format(Guid.NewGuid()));
        }

        IEnumerable<string> columns = [.. request.Keys, .. request.BlobKeys];
        var places = string.Join(", ", columns.Select(_ => "?"));
        var statement = $"INSERT INTO {request.TableName} ({string.Join(", ", columns)}) VALUES ({places})";
        Change(statement, request.Values, request.BlobValues, $"Fehler in InsertObject for {statement}Exception");
        var position = request.Keys.IndexOf("UUID");
        return position < 0 ? Guid.Empty : GetValidGuid(request.Values[position]);
    }

    /// <summary>As <see cref="UpdateObject"/>, but throws.</summary>
    internal void Update(dbCRUD request, bool setEditStamp)
    {
        if (setEditStamp)
        {
            request.Keys.Add("StampEdit");
            request.Values.Add(GetDateTimeSQLite());
        }

        var assignments = request.Keys.Concat(request.BlobKeys).Select((column, index) => $"{column} = ?{index + 2}");
        var statement = $"UPDATE {request.TableName} SET {string.Join(", ", assignments)} WHERE UUID = ?1";
        Change(statement, [request.UUID, .. request.Values], request.BlobValues, $"Fehler in UpdateObject for {statement} Exception:");
        if (!RefusedTexts.Instance.IsEmpty)
            m_writtenColumns.AddRange(request.Keys.Select(column => (GetValidGuid(request.UUID), column)));
        if (m_transactionCounter == 0)
            ForgetRefusedTexts();
    }

    private bool Delete(dbCRUD request, string furtherCondition, string[] furtherValues, string failureText)
    {
        var (condition, values) = Condition(request);
        var statement = condition.Length > 0 ? $"DELETE FROM {request.TableName}{condition}{furtherCondition}" : "";
        try
        {
            Change(statement, [.. values, .. furtherValues], [], $"{failureText}{statement}Exception:");
            return true;
        }
        catch (SqliteException)
        {
            return false; // is in the log
        }
    }

    /// <summary>Throws what it has logged.</summary>
    private void Change(string statement, IReadOnlyList<string?> values, IReadOnlyList<byte[]?> blobValues, string failureText)
    {
        try
        {
            lock (m_upkeep)
                SqliteConnection.ExecuteNonQueryWithBind(statement, values, blobValues);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error(failureText + ex.Message);
            throw;
        }
    }

    private static (string Condition, string[] Values) Condition(dbCRUD request) => request switch
    {
        { UUID.Length: > 0 } => (" WHERE UUID = ?", [request.UUID]),
        { ForeignField.Length: > 0 } => ($" WHERE {request.ForeignField} = ?", [request.ForeignUUID]),
        _ => ("", []),
    };
}
