namespace Pelvora.Core;

/// <summary>A Guid held as its text of 36 characters.</summary>
public readonly struct SerializableGuid(string? value) : IEquatable<SerializableGuid>, IComparable<SerializableGuid>, IComparable
{
    public string? Value { get; } = value;

    public static implicit operator SerializableGuid(Guid value) => new(value.ToString());

    public static implicit operator Guid(SerializableGuid value) => Guid.Parse(value.Value ?? "");

    public static bool operator ==(SerializableGuid left, SerializableGuid right) => left.Equals(right);

    public static bool operator !=(SerializableGuid left, SerializableGuid right) => !left.Equals(right);

    /// <summary>The Guid in lower case, "" without one.</summary>
    public override string ToString() => Value is null ? "" : Guid.Parse(Value).ToString();

    public bool Equals(SerializableGuid other) => Value == other.Value;

    public override bool Equals(object? obj) => obj is SerializableGuid other && Equals(other);

    public override int GetHashCode() => Value?.GetHashCode() ?? 0;

    /// <summary>0 for equal texts, otherwise 1: there is no order.</summary>
    public int CompareTo(SerializableGuid other) => Equals(other) ? 0 : 1;

    public int CompareTo(object? obj) => obj switch
    {
        null => 1,
        SerializableGuid other => CompareTo(other),
        _ => throw new ArgumentException("Must be SerializableGuid", nameof(obj)),
    };
}
