using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

// Requests of any record: select, insert, update, delete. Each logs its own failure.
// Where the result tells a failure (false, null) the caller must look at it; Insert2DB throws.
public sealed partial class DbManager
{
    /// <summary>The addressed rows, or the whole table for a request that names none; null on failure.</summary>
    public DbResult? SelectTable(dbCRUD pdbObj) => Select(pdbObj, "");

    /// <summary>As <see cref="SelectTable"/>, ascending by a column.</summary>
    public DbResult? SelectTableASC(dbCRUD pdbObj, string orderField) => Select(pdbObj, $" ORDER BY {orderField} ASC");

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
        SelectTable(dbCRUD.Children(pTableName, pForeignFieldName, pForeignUUID))?.Rows ?? [];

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

        if (InsertObject(request, true) != Guid.Empty)
            return uuid;

        var failure = $"Warning - {pTableName}-Insert2DB: Der Datensatz konnte nicht hinzugefügt werden!";
        Logger.Instance.Log_Error(failure);
        throw new SqliteException(failure);
    }

    /// <summary>Adds a row with the request's columns and the three stamps.
    /// Returns its Guid: empty on failure, and always empty for a table without Guids.</summary>
    public Guid InsertObject(dbCRUD pDbObj, bool pForceUUID)
    {
        var now = GetDateTimeSQLite();
        pDbObj.Keys.AddRange(["StampCreate", "StampEdit", "StampAdded"]);
        pDbObj.Values.AddRange([now, now, now]);
        if (pForceUUID && !pDbObj.Keys.Contains("UUID"))
        {
            pDbObj.Keys.Add("UUID");
            pDbObj.Values.Add(StoredValue.Format(Guid.NewGuid()));
        }

        IEnumerable<string> columns = [.. pDbObj.Keys, .. pDbObj.BlobKeys];
        var places = string.Join(", ", columns.Select(_ => "?"));
        var statement = $"INSERT INTO {pDbObj.TableName} ({string.Join(", ", columns)}) VALUES ({places})";
        try
        {
            SqliteConnection.ExecuteNonQueryWithBind(statement, pDbObj.Values, pDbObj.BlobValues);
            var position = pDbObj.Keys.IndexOf("UUID");
            return position < 0 ? Guid.Empty : GetValidGuid(pDbObj.Values[position]);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in InsertObject for {statement}Exception{ex.Message}");
            return Guid.Empty;
        }
    }

    /// <summary>Writes the request's columns into the row named by its UUID. A missing row is no failure.</summary>
    public bool UpdateObject(dbCRUD pdbObj, bool pSetEditStamp)
    {
        if (pSetEditStamp)
        {
            pdbObj.Keys.Add("StampEdit");
            pdbObj.Values.Add(GetDateTimeSQLite());
        }

        var assignments = pdbObj.Keys.Concat(pdbObj.BlobKeys).Select((column, index) => $"{column} = ?{index + 2}");
        var statement = $"UPDATE {pdbObj.TableName} SET {string.Join(", ", assignments)} WHERE UUID = ?1";
        try
        {
            SqliteConnection.ExecuteNonQueryWithBind(statement, [pdbObj.UUID, .. pdbObj.Values], pdbObj.BlobValues);
            return true;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in UpdateObject for {statement} Exception:{ex.Message}");
            return false;
        }
    }

    /// <summary>Removes the addressed rows. A request that addresses none is refused.</summary>
    public bool Delete(dbCRUD pdbObj) => Delete(pdbObj, "", [], "Fehler in Delete for:");

    /// <summary>Removes the windows of one kind, for example from one wall.</summary>
    public bool DeleteByFensterTyp(dbCRUD pdbObj, string type) =>
        Delete(pdbObj, " AND FensterTyp = ?", [type], "Fehler in DeleteByFensterTyp:");

    /// <summary>Removes the link between a heating circuit and a room.</summary>
    public bool DeleteHeizkreisRaum(Guid pHeizkreisUUID, Guid pRaumUUID) =>
        Delete(dbCRUD.Children("HeizkreisRaum", "Heizkreis_UUID", pHeizkreisUUID), " AND Raum_UUID = ?", [StoredValue.Format(pRaumUUID)],
            "Fehler in Delete for:");

    private DbResult? Select(dbCRUD request, string order)
    {
        var (condition, values) = Condition(request);
        try
        {
            return SqliteConnection.ExecuteQuery(
                $"SELECT * FROM {request.TableName}{condition}{(condition.Length > 0 ? order : "")}", values);
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in SelectTable: " + ex.Message);
            return null;
        }
    }

    private bool Delete(dbCRUD request, string furtherCondition, string[] furtherValues, string failureText)
    {
        var (condition, values) = Condition(request);
        var statement = condition.Length > 0 ? $"DELETE FROM {request.TableName}{condition}{furtherCondition}" : "";
        try
        {
            SqliteConnection.ExecuteNonQueryWithBind(statement, [.. values, .. furtherValues], []);
            return true;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"{failureText}{statement}Exception:{ex.Message}");
            return false;
        }
    }

    private static (string Condition, string[] Values) Condition(dbCRUD request) => request switch
    {
        { UUID.Length: > 0 } => (" WHERE UUID = ?", [request.UUID]),
        { ForeignField.Length: > 0 } => ($" WHERE {request.ForeignField} = ?", [request.ForeignUUID]),
        _ => ("", []),
    };
}
