/*
 * Gathers the characters of a date in TypedText and reads them anew whenever Date is asked for.
 * Add turns each separator it accepts into a dot, so the formats need no other.
 */
using System.Globalization;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A date while it is typed: day, month and year, with or without dots between them.</summary>
public sealed class DateEntry : ITypedEntry
{
    public static readonly I18n_String NoDate = new("Das ist kein Datum!", "This is not a date!");

    private const int LongestDate = 10;

    private static readonly string[] Formats = ["d.M.yyyy", "d.M.yy", "ddMMyyyy", "ddMMyy", "yyyy.M.d"];

    public event Action<I18n_String>? Refused;

    public string TypedText { get; private set; } = "";

    /// <summary>
    /// The calendar of the current culture decides the century of a two-digit year.
    /// </summary>
    public DateTime? Date =>
        DateTime.TryParseExact(TypedText, Formats, CultureInfo.CurrentCulture, DateTimeStyles.None, out var date) ? date : null;

    public bool Add(char letter)
    {
        if (TypedText.Length >= LongestDate || !(char.IsAsciiDigit(letter) || letter is '.' or '-' or '/' or ','))
            return false;
        TypedText += char.IsAsciiDigit(letter) ? letter : '.';
        return true;
    }

    public void RemoveLast() => TypedText = TypedText == "" ? "" : TypedText[..^1];

    public bool Paste(string text)
    {
        // Characters that Add turns down are skipped, as is everything after the tenth:
        // "05.03.2024 12:00" leaves "05.03.2024".
        TypedText = "";
        foreach (var letter in text.Trim())
            Add(letter);
        if (Date is null)
            Refused?.Invoke(NoDate);
        return Date is not null;
    }
}
