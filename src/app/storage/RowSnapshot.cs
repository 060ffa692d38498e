namespace Pelvora.Storage;

/// <summary>Rows of several tables as they were at one moment, parents before their children.</summary>
public sealed record RowSnapshot(IReadOnlyDictionary<string, IReadOnlyList<DbRow>> Tables)
{
    public IReadOnlyList<DbRow> this[string table] => Tables.GetValueOrDefault(table, []);

    /// <summary>Only the rows that the other one lacks or holds with other cells: what has to be kept of a long storey to take back one step.</summary>
    public RowSnapshot Without(RowSnapshot other)
    {
        var tables = new OrderedDictionary<string, IReadOnlyList<DbRow>>();
        foreach (var (table, rows) in Tables)
        {
            var others = other[table].ToDictionary(row => row.GetInt("ID"));
            tables.Add(table, [.. rows.Where(row => !others.TryGetValue(row.GetInt("ID"), out var same) || row.Differences(same).Any())]);
        }

        return new RowSnapshot(tables);
    }
}
