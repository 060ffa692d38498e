using System.Collections;
using System.Globalization;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

/// <summary>One row: cells by column name. A column the row lacks reads as an empty cell. The typed readers never throw: an unreadable cell
/// is logged and gives the default, so that the rest of the row can still be used.</summary>
public sealed class DbRow : IEnumerable<KeyValuePair<string, object?>>
{
    // Shared by all rows of a result: a long list of projects is read at every start.
    private readonly Dictionary<string, int> m_columns;
    private readonly List<object?> m_cells;

    public DbRow()
        : this([], [])
    {
    }

    internal DbRow(Dictionary<string, int> columns, List<object?> cells)
    {
        m_columns = columns;
        m_cells = cells;
    }

    /// <summary>An int (long beyond its range), a double, a text, a byte array, or null for an empty cell.</summary>
    public object? this[string column]
    {
        get => m_columns.TryGetValue(column, out var index) ? m_cells[index] : null;
        init
        {
            m_columns[column] = m_cells.Count;
            m_cells.Add(value);
        }
    }

    public int Count => m_columns.Count;

    public bool Contains(string column) => m_columns.ContainsKey(column);

    /// <summary>The cell as its stored text, numbers with a point; null for an empty cell or a picture.</summary>
    public string? GetText(string column) => Text(this[column]);

    public bool GetBool(string column) => DbManager.Instance.GetSQLiteBoolValue(GetText(column));

    public int GetInt(string column) => Read<int>(column, StoredValue.TryParse);

    public float GetFloat(string column) => (float)GetDouble(column);

    public double GetDouble(string column) => Read<double>(column, StoredValue.TryParse);

    public decimal GetDecimal(string column) => Read<decimal>(column, StoredValue.TryParse);

    public Guid GetGuid(string column) => Read<Guid>(column, Guid.TryParse);

    /// <summary>For stamps and every other date that may be missing.</summary>
    public DateTime? GetDate(string column)
    {
        var date = Read<DateTime>(column, StoredValue.TryParse);
        return date == default ? null : date;
    }

    public byte[]? GetBlob(string column) => this[column] as byte[];

    /// <summary>The cells that the other row holds otherwise.</summary>
    public IEnumerable<KeyValuePair<string, object?>> Differences(DbRow other) => this.Where(cell => (cell.Value, other[cell.Key]) switch
    {
        (byte[] bytes, byte[] others) => !bytes.AsSpan().SequenceEqual(others),
        var (value, otherValue) => !Equals(value, otherValue),
    });

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() =>
        m_columns.Select(column => KeyValuePair.Create(column.Key, m_cells[column.Value])).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal static string? Text(object? cell) => cell switch
    {
        byte[] => null,
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => (string?)cell,
    };

    private delegate bool Parser<T>(string text, out T value);

    private T Read<T>(string column, Parser<T> parse)
        where T : struct
    {
        var text = GetText(column);
        if (string.IsNullOrEmpty(text))
            return default;

        if (parse(text, out var value))
            return value;

        Logger.Instance.Log($"Unlesbarer Wert in Spalte {column} ({GetText("UUID")}): Standardwert verwendet");
        return default;
    }
}
