/*
 * Maps the attributed properties of a record type to database columns by reflection. The
 * constructor picks a reader delegate for each property from its type, and Of caches the result
 * per type, so the reflection scan is not repeated for each row. Load then runs those readers
 * against a row, while Copy moves values between two records without one. Both assign through the
 * property setters, so any logic in a setter runs too.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>The stored properties of one kind of record, found once by their attribute.</summary>
internal sealed class RecordColumns
{
    /// <summary>
    /// Racing threads may each build an instance, but GetOrAdd keeps one. That does no harm, as
    /// nothing changes an instance after its constructor.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, RecordColumns> s_known = new();

    private readonly List<(PropertyInfo Property, string Column, Func<DbRow, string, object?> Read)> m_readers = [];
    private readonly Dictionary<string, string> m_columns = [];

    private RecordColumns(Type record)
    {
        foreach (var property in record.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (property.GetCustomAttribute<ColumnAttribute>() is not { } attribute)
                continue;
            var column = attribute.Name ?? property.Name;
            // A property type without a reader throws here, when the record type is first used,
            // and not at some later row.
            m_readers.Add((property, column, Reader(property.PropertyType, attribute.Standard)));
            m_columns.Add(property.Name, column);
        }
    }

    public static RecordColumns Of(Type record) => s_known.GetOrAdd(record, type => new RecordColumns(type));

    public string ColumnOf(string property) => m_columns.TryGetValue(property, out var column)
        ? column
        : throw new InvalidOperationException($"{property} has no column.");

    /// <summary>Assigns every stored property that the row has a cell for.
    /// An empty cell leaves a text as it is in a new record: null where that means "not recorded yet", or "".</summary>
    public void Load(Record record, DbRow row)
    {
        foreach (var (property, column, read) in m_readers)
        {
            // A null from the reader skips the setter, so the property keeps the value it had.
            // Setters may convert: a Baujahr cell of 2 becomes 1949 while its record loads.
            if (row.Contains(column) && read(row, column) is { } value)
                property.SetValue(record, value);
        }
    }

    /// <summary>Assigns every stored property that this kind of record itself declares.</summary>
    public void Copy(Record from, Record to)
    {
        // Inherited properties are left out, so the target keeps its own. Unlike in Load, nulls
        // are copied.
        foreach (var (property, _, _) in m_readers.Where(reader => reader.Property.DeclaringType == to.GetType()))
            property.SetValue(to, property.GetValue(from));
    }

    private static Func<DbRow, string, object?> Reader(Type type, object? standard)
    {
        if (Nullable.GetUnderlyingType(type) is { } optional)
        {
            var read = Reader(optional, standard);
            // The null check must come before the inner reader, which for a bool would turn a null
            // cell into false or the standard.
            return (row, column) => row[column] is null ? null : read(row, column);
        }

        // The enum arm has to stay first: GetTypeCode reports an enum's underlying type, so an
        // int-based one would otherwise be read as a plain number.
        return Type.GetTypeCode(type) switch
        {
            _ when type.IsEnum => EnumReader(type, standard ?? Enum.ToObject(type, 0)),
            TypeCode.String => ReadText,
            TypeCode.Boolean => (row, column) => row[column] is null or "" ? standard is true : row.GetBool(column),
            TypeCode.Int32 => (row, column) => row.GetInt(column),
            TypeCode.Single => (row, column) => row.GetFloat(column),
            TypeCode.Double => (row, column) => row.GetDouble(column),
            TypeCode.Decimal => (row, column) => row.GetDecimal(column),
            TypeCode.DateTime => (row, column) => row.GetDate(column),
            _ when type == typeof(Guid) => (row, column) => row.GetGuid(column),
            _ when type == typeof(SerializableGuid) => (row, column) => (SerializableGuid)row.GetGuid(column),
            _ when type == typeof(SerializableDecimal) => (row, column) => (SerializableDecimal)row.GetDecimal(column),
            _ when type == typeof(byte[]) => (row, column) => row.GetBlob(column),
            _ => throw new NotSupportedException($"No column can hold a {type.Name}."),
        };
    }

    // One that was refused is newer than its row.
    private static string? ReadText(DbRow row, string column) =>
        (RefusedTexts.Instance.IsEmpty ? null : RefusedTexts.Instance.Find(row.GetGuid("UUID"), column)) ?? row.GetText(column);

    private static Func<DbRow, string, object?> EnumReader(Type type, object standard) =>
        (row, column) => DbManager.Decode(type, row.GetText(column), standard);
}
