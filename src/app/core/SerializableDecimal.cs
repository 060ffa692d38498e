using System.Globalization;

namespace Pelvora.Core;

/// <summary>A decimal number held as its text in the process culture.
/// A number read from a project file has a point instead: parse it with the invariant culture and convert the decimal.</summary>
public sealed class SerializableDecimal(string? value) : IEquatable<SerializableDecimal>, IComparable<SerializableDecimal>, IComparable
{
    public string? Value { get; } = value;

    public static implicit operator SerializableDecimal(decimal value) => new(value.ToString(CultureInfo.CurrentCulture));

    public static implicit operator decimal(SerializableDecimal value) =>
        decimal.Parse(value.Value ?? "", NumberStyles.Number, CultureInfo.CurrentCulture);

    /// <summary>The form written to the project file: at most three decimals after a point, "" without a number.</summary>
    public string ToDBNumberFormatString() =>
        Value is null ? "" : ((decimal)this).ToString("0.###", CultureInfo.InvariantCulture);

    public float ToFloat() => Value is null ? 0 : float.Parse(Value, CultureInfo.CurrentCulture);

    public double ToDouble() => Value is null ? 0 : double.Parse(Value, CultureInfo.CurrentCulture);

    public override string ToString() => Value is null ? "" : ((decimal)this).ToString(CultureInfo.CurrentCulture);

    /// <summary>Compares the texts: 1,5 and 1,50 differ.</summary>
    public bool Equals(SerializableDecimal? other) => other is not null && Value == other.Value;

    // Lists of walls look for the very instance, so only the typed comparison goes by text.
    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => Value?.GetHashCode() ?? 0;

    /// <summary>0 for equal texts, otherwise 1: there is no order.</summary>
    public int CompareTo(SerializableDecimal? other) => Equals(other) ? 0 : 1;

    public int CompareTo(object? obj) => obj switch
    {
        null => 1,
        SerializableDecimal other => CompareTo(other),
        _ => throw new ArgumentException("Must be SerializableDecimal", nameof(obj)),
    };
}
