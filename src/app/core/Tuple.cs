namespace Pelvora.Core;

/// <summary>A pair that can change, equal by its two values.</summary>
public sealed class Tuple<T1, T2> : IEquatable<Tuple<T1, T2>>
{
    public Tuple()
        : this(default!, default!)
    {
    }

    public Tuple(T1 item1, T2 item2) => (Item1, Item2) = (item1, item2);

    public T1 Item1 { get; set; }

    public T2 Item2 { get; set; }

    public static bool operator ==(Tuple<T1, T2>? a, Tuple<T1, T2>? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(Tuple<T1, T2>? a, Tuple<T1, T2>? b) => !(a == b);

    public void Unpack(Action<T1, T2> action) => action(Item1, Item2);

    public bool Equals(Tuple<T1, T2>? other) => other is not null
        && EqualityComparer<T1>.Default.Equals(Item1, other.Item1)
        && EqualityComparer<T2>.Default.Equals(Item2, other.Item2);

    public override bool Equals(object? obj) => Equals(obj as Tuple<T1, T2>);

    public override int GetHashCode() => unchecked((((17 * 23) + (Item1?.GetHashCode() ?? 0)) * 23) + (Item2?.GetHashCode() ?? 0));

    public override string ToString() => $"Tuple({Item1}, {Item2})";
}
