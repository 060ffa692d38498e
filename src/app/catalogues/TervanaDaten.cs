using Pelvora.Core;

namespace Pelvora.Catalogues;

/// <summary>The built-in product catalogues and the building typology.
/// Each table is read on its first use, whoever asks first, and never changes afterwards.</summary>
public static partial class TervanaDaten
{
    /// <summary>The picker items of the chosen positions, in their order; a number's text is followed by the unit.</summary>
    public static List<FieldProperty> ResolveArraysToList(IReadOnlyList<int> values, IReadOnlyList<int> indizes, string unit) =>
        [.. indizes.Select(index => Auswahllisten.Mass(values[index], unit))];

    public static List<FieldProperty> ResolveArraysToList(IReadOnlyList<string> values, IReadOnlyList<int> indizes) =>
        [.. indizes.Select(index => new FieldProperty(values[index]))];
}
