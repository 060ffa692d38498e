namespace Pelvora.Storage;

// Whole rows, read for a step that may be taken back or repeated elsewhere.
public sealed partial class DbManager
{
    /// <summary>The rows with every row below them: what <see cref="DeleteWithChildren"/> would remove.</summary>
    public RowSnapshot ReadWithChildren(string pTableName, IEnumerable<Guid> pUUIDs)
    {
        var tables = new OrderedDictionary<string, IReadOnlyList<DbRow>>();
        foreach (var (table, condition) in MarkWithChildren(pTableName, pUUIDs))
        {
            if (SqliteConnection.ExecuteQuery($"SELECT * FROM {table} WHERE {condition} ORDER BY ID").Rows is { Count: > 0 } rows)
                tables.Add(table, rows);
        }

        return new RowSnapshot(tables);
    }

    /// <summary>Takes back a step, given the rows from before and after it: those that it removed return with all their cells, those that
    /// it added go, and of the others the cells that it changed are written. What was changed since elsewhere in a row stays.</summary>
    public void Restore(RowSnapshot before, RowSnapshot after)
    {
        using var transaction = OpenTransaction();
        foreach (var table in before.Tables.Keys.Union(after.Tables.Keys))
        {
            var later = after[table].ToDictionary(row => row.GetInt("ID"));
            foreach (var row in before[table])
            {
                if (later.Remove(row.GetInt("ID"), out var changed))
                    WriteCells(table, row.GetInt("ID"), [.. row.Differences(changed)]);
                else
                    InsertRow(table, row);
            }

            foreach (var id in later.Keys)
                Change($"DELETE FROM {table} WHERE ID = ?", [StoredValue.Format(id)], [], $"Fehler in Restore ({table}): ");
        }

        transaction.Commit();
    }

    /// <summary>Adds the same rows once more under new Guids. What they name of each other are the new ones.</summary>
    /// <param name="change">Is given the table and the cells of each new row.</param>
    public void Copy(RowSnapshot rows, Action<string, IDictionary<string, object?>> change)
    {
        var now = GetDateTimeSQLite();
        var guids = rows.Tables.Values.SelectMany(table => table).Select(row => row.GetGuid("UUID")).Distinct()
            .Where(uuid => uuid != Guid.Empty).ToDictionary(uuid => StoredValue.Format(uuid), _ => StoredValue.Format(Guid.NewGuid()));
        using var transaction = OpenTransaction();
        foreach (var (table, row) in rows.Tables.SelectMany(table => table.Value.Select(row => (table.Key, row))))
        {
            var cells = row.Where(cell => cell.Key != "ID").ToDictionary(
                cell => cell.Key, cell => cell.Value is string text ? guids.GetValueOrDefault(text, text) : cell.Value);
            (cells["StampCreate"], cells["StampEdit"], cells["StampAdded"], cells["StampCloudSync"]) = (now, now, now, null);
            change(table, cells);
            InsertRow(table, cells);
        }

        transaction.Commit();
    }

    /// <summary>Adds a row with exactly these cells.</summary>
    public void InsertRow(string pTableName, IEnumerable<KeyValuePair<string, object?>> cells)
    {
        var (columns, texts, blobs) = Split(cells);
        Change($"INSERT INTO {pTableName} ({string.Join(", ", columns)}) VALUES ({string.Join(", ", columns.Select(_ => "?"))})",
            texts, blobs, $"Fehler in InsertRow ({pTableName}): ");
    }

    private void WriteCells(string table, int id, IReadOnlyList<KeyValuePair<string, object?>> cells)
    {
        // A date alone is no change, and the row has been edited now.
        if (cells.All(cell => cell.Key == "StampEdit"))
            return;

        var (columns, texts, blobs) = Split(
            [.. cells.Where(cell => cell.Key != "StampEdit"), KeyValuePair.Create("StampEdit", (object?)GetDateTimeSQLite())]);
        var assignments = columns.Select((column, index) => $"{column} = ?{index + 1}");
        Change($"UPDATE {table} SET {string.Join(", ", assignments)} WHERE ID = {StoredValue.Format(id)}",
            texts, blobs, $"Fehler in Restore ({table}): ");
    }

    // Texts are bound before pictures.
    private static (List<string> Columns, List<string?> Texts, List<byte[]?> Blobs) Split(IEnumerable<KeyValuePair<string, object?>> cells)
    {
        var isBlob = cells.ToLookup(cell => cell.Value is byte[]);
        return (
            [.. isBlob[false].Concat(isBlob[true]).Select(cell => cell.Key)],
            [.. isBlob[false].Select(cell => DbRow.Text(cell.Value))],
            [.. isBlob[true].Select(cell => (byte[]?)cell.Value)]);
    }
}
