using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>A step that can be taken back.</summary>
/// <param name="Before">The rows that it removed or changed, as they were.</param>
/// <param name="After">The rows that it added or changed, as they are since.</param>
/// <param name="NeueHeizkreise">The circuits that it made, for a heating surface that none would take.</param>
/// <param name="Rueckweg">How it is taken back when rows alone don't say it.</param>
internal sealed record Aktion(AktionsTyp Typ, RowSnapshot Before, RowSnapshot After, IReadOnlyList<Guid> NeueHeizkreise, Action? Rueckweg)
{
    public bool IsEmpty => Rueckweg is null && Before.Tables.Values.Concat(After.Tables.Values).All(rows => rows.Count == 0);

    /// <summary>The rooms that it made.</summary>
    public IEnumerable<Guid> NeueRaeume => RaeumeOf(After).Except(RaeumeOf(Before));

    private static IEnumerable<Guid> RaeumeOf(RowSnapshot rows) => rows["Raum"].Select(row => row.GetGuid("UUID"));
}
