namespace Pelvora.Model;

/// <summary>A property that is kept in a column of its record's table, by default the column of its own name.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;

    /// <summary>What an empty cell stands for, where that is not false or the first value of the enumeration.</summary>
    public object? Standard { get; init; }
}
