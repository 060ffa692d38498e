/*
 * Turns rows of auswahllisten.txt into typed lists. A property calls one of the public methods,
 * the compiler passes the property's name, and Get builds the list from the row of that name or
 * returns the one already built.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Pelvora.Core;

namespace Pelvora.Catalogues;

/// <summary>The short lists behind the pickers. Each is found by the name of the property that offers it, and built once.</summary>
internal static class Auswahllisten
{
    private const string Eintraege = "Einträge";

    /// <summary>
    /// A list name that occurs twice makes ToDictionary throw, and the Lazy throws the same
    /// exception again on later access.
    /// </summary>
    private static readonly Lazy<Dictionary<string, CatalogueRow>> Rows =
        new(() => CatalogueFile.Read("auswahllisten.txt").ToDictionary(row => row.Text("Liste")));

    /// <summary>
    /// The key is the name alone. One name must therefore keep to one element type and one unit.
    /// </summary>
    private static readonly ConcurrentDictionary<string, object> Lists = new();

    public static IReadOnlyList<string> Texte([CallerMemberName] string name = "") =>
        Get(name, row => row.Texts(Eintraege, ';'));

    public static IReadOnlyList<int> Zahlen([CallerMemberName] string name = "") =>
        Get(name, row => row.Numbers<int>(Eintraege, ';'));

    public static IReadOnlyList<FieldProperty> Masse(string unit, [CallerMemberName] string name = "") =>
        Get(name, row => Array.ConvertAll(row.Numbers<int>(Eintraege, ';'), value => Mass(value, unit)));

    public static IReadOnlyList<FieldProperty> Anschluesse([CallerMemberName] string name = "") =>
        Get(name, row => Array.ConvertAll(row.Enums<EnumClasses.VentilGroesse>(Eintraege, ';'), Anschluss));

    public static FieldProperty Mass(int value, string unit) => new(value, new I18n_String($"{value}{unit}"));

    private static FieldProperty Anschluss(EnumClasses.VentilGroesse groesse) => new(groesse, new I18n_String(groesse switch
    {
        EnumClasses.VentilGroesse.DN_10_3_8 => "DN 10 (3/8'')",
        EnumClasses.VentilGroesse.DN_15_1_2 => "DN 15 (1/2'')",
        EnumClasses.VentilGroesse.DN_20_3_4 => "DN 20 (3/4'')",
        _ => throw new ArgumentOutOfRangeException(nameof(groesse), groesse, "A valve insert has no connection of its own."),
    }));

    /// <summary>
    /// Threads that meet here may both build, but one result is kept for all. A name without a row
    /// throws KeyNotFoundException.
    /// </summary>
    private static IReadOnlyList<T> Get<T>(string name, Func<CatalogueRow, T[]> build) =>
        (IReadOnlyList<T>)Lists.GetOrAdd(name, _ => build(Rows.Value[name]));
}
