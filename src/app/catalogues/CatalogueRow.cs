/*
 * Gives typed access to the cells of one table line. Every reader goes through Text to find the
 * cell, and a missing column or unreadable value ends in an InvalidDataException that names file,
 * line and column.
 */
using System.Globalization;
using System.Numerics;

namespace Pelvora.Catalogues;

/// <summary>A line of a catalogue, read by the names of its columns.</summary>
internal sealed class CatalogueRow(string file, int line, string[] columns, string[] cells)
{
    /// <summary>
    /// The name must match the header exactly, including case and blanks. CatalogueFile.Read lets
    /// through only lines with as many cells as columns, so the index fits.
    /// </summary>
    public string Text(string column)
    {
        var index = Array.IndexOf(columns, column);
        return index < 0 ? throw Error(column, "is missing") : cells[index];
    }

    public T Number<T>(string column)
        where T : INumberBase<T> => ToNumber<T>(column, Text(column));

    public T Enum<T>(string column)
        where T : struct, Enum => ToEnum<T>(column, Text(column));

    /// <summary>
    /// An empty cell gives one empty text, not an empty array; Numbers and Enums therefore throw on
    /// it.
    /// </summary>
    public string[] Texts(string column, char separator) => Text(column).Split(separator);

    public T[] Numbers<T>(string column, char separator)
        where T : INumberBase<T> => Array.ConvertAll(Texts(column, separator), text => ToNumber<T>(column, text));

    public T[] Enums<T>(string column, char separator)
        where T : struct, Enum => Array.ConvertAll(Texts(column, separator), text => ToEnum<T>(column, text));

    // Without AllowThousands, which would read 6,3 as 63.
    private T ToNumber<T>(string column, string text)
        where T : INumberBase<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Error(column, $"holds \"{text}\", which is no number");

    /// <summary>
    /// TryParse also accepts digits, even for values without a member; IsDefined turns those away.
    /// </summary>
    private T ToEnum<T>(string column, string text)
        where T : struct, Enum =>
        System.Enum.TryParse(typeof(T), text, out var value) && System.Enum.IsDefined(typeof(T), value)
            ? (T)value
            : throw Error(column, $"holds \"{text}\", which is no {typeof(T).Name}");

    private InvalidDataException Error(string column, string fault) => new($"{file}, line {line}: column {column} {fault}.");
}
