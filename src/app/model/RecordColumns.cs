using System.Collections.Concurrent;
using System.Reflection;
using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>The stored properties of one kind of record, found once by their attribute.</summary>
internal sealed class RecordColumns
{
    private static readonly ConcurrentDictionary<Type, RecordColumns> s_known = new();

    private static readonly MethodInfo s_decode =
        typeof(DbManager).GetMethod(nameof(DbManager.Decode), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly List<(PropertyInfo Property, string Column, Func<DbRow, string, object?> Read)> m_readers = [];
    private readonly Dictionary<string, string> m_columns = [];

    private RecordColumns(Type record)
    {
        var nullability = new NullabilityInfoContext();
        foreach (var property in record.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (property.GetCustomAttribute<ColumnAttribute>() is not { } attribute)
                continue;
            var column = attribute.Name ?? property.Name;
            var type = property.PropertyType;
            var isOptional = nullability.Create(property).WriteState == NullabilityState.Nullable;
            m_readers.Add((property, column, isOptional ? OptionalReader(type) : Reader(type, attribute.Standard)));
            m_columns.Add(property.Name, column);
        }
    }

    public static RecordColumns Of(Type record) => s_known.GetOrAdd(record, type => new RecordColumns(type));

    public string ColumnOf(string property) => m_columns.TryGetValue(property, out var column)
        ? column
        : throw new InvalidOperationException($"{property} has no column.");

    /// <summary>Assigns every stored property that the row has a cell for.</summary>
    public void Load(Record record, DbRow row)
    {
        foreach (var (property, column, read) in m_readers)
        {
            if (row.Contains(column))
                property.SetValue(record, read(row, column));
        }
    }

    // An empty cell is null where the property can say so: "not recorded yet". Elsewhere it is the type's plain value.
    private static Func<DbRow, string, object?> OptionalReader(Type type)
    {
        var read = Reader(Nullable.GetUnderlyingType(type) ?? type);
        return type == typeof(DateTime?)
            ? (row, column) => row.GetDate(column)
            : (row, column) => row[column] is null ? null : read(row, column);
    }

    private static Func<DbRow, string, object?> Reader(Type type, object? standard = null) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => EnumReader(type, standard ?? Activator.CreateInstance(type)!),
        TypeCode.String => (row, column) => row.GetText(column) ?? "",
        TypeCode.Boolean => (row, column) => row.GetBool(column),
        TypeCode.Int32 => (row, column) => row.GetInt(column),
        TypeCode.Single => (row, column) => row.GetFloat(column),
        TypeCode.Double => (row, column) => row.GetDouble(column),
        TypeCode.Decimal => (row, column) => row.GetDecimal(column),
        TypeCode.DateTime => (row, column) => row.GetDate(column) ?? default(DateTime),
        _ when type == typeof(Guid) => (row, column) => row.GetGuid(column),
        _ when type == typeof(SerializableGuid) => (row, column) => (SerializableGuid)row.GetGuid(column),
        _ when type == typeof(SerializableDecimal) => (row, column) => (SerializableDecimal)row.GetDecimal(column),
        _ when type == typeof(byte[]) => (row, column) => row.GetBlob(column),
        _ => throw new NotSupportedException($"No column can hold a {type.Name}."),
    };

    private static Func<DbRow, string, object?> EnumReader(Type type, object standard)
    {
        var decode = s_decode.MakeGenericMethod(type);
        return (row, column) => decode.Invoke(null, [row.GetText(column), standard]);
    }
}
