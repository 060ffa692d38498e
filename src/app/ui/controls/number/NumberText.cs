using System.Text.RegularExpressions;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>What the number fields and pads say, and how numbers get into and out of them.</summary>
internal static partial class NumberText
{
    public static readonly I18n_String PercentRange = new(
        "Der Prozentwert muss zwischen 0 und 100 liegen! ", "The Percentage value has to amount between 0 and 100!");

    public static readonly I18n_String DegreeRange = new(
        "Die Gradzahl muss zwischen 0 und 360 liegen! ", "The angular degree has to amount between 0 and 360!");

    public static readonly I18n_String BelowZero = new("Werte kleiner als 0 sind nicht erlaubt!", "Values below 0 are not allowed!");

    public static readonly I18n_String DivisionByZero = new("Durch 0 kann nicht geteilt werden!", "Division by 0 is not possible!");

    public static readonly I18n_String ResultTooLarge = new("Das Ergebnis ist zu groß!", "The result is too large!");

    public static readonly I18n_String NoNumber = new("Das ist keine Zahl!", "This is not a number!");

    public static I18n_String TooManyDigits(int limit) =>
        new($"Maximale Anzahl an Ziffern ({limit}) erreicht!", $"Maximum number of digits ({limit}) reached!");

    public static I18n_String TooManyDecimals(int limit) =>
        new($"Maximale Anzahl an Nachkommastellen ({limit}) erreicht!", $"Maximum number of decimal places ({limit}) reached!");

    /// <summary>The decimal number that a double was made from: 0.33 is 0.33, and 1.4 also when it was a single-precision number before.</summary>
    public static decimal ToDecimal(double value) => double.IsNaN(value)
        ? 0
        : Math.Round((decimal)Math.Clamp(value, -(double)NumberEntry.Largest, (double)NumberEntry.Largest), 6);

    /// <summary>
    /// Reads a pasted number, with or without a unit behind it, as the keys that would type it. Comma and point both part
    /// the decimals; where both stand in a number, or one stands there twice, the first kind groups thousands.
    /// So does one before the last three digits of a whole number, and a point there in any other that the field has room for.
    /// </summary>
    public static bool TryRead(string text, bool isWhole, int maxDigits, out string keys)
    {
        var match = Number().Match(text.Trim());
        var number = match.Groups["number"].Value;
        keys = "";
        if (!match.Success || !number.Any(char.IsAsciiDigit))
            return false;

        var last = number.LastIndexOfAny([',', '.']);
        var isThousands = number.Length - last == 4
            && (isWhole || last is >= 1 and <= 3 && number[last] == '.' && number[0] != '0' && last + 3 <= maxDigits);
        var isGrouping = last < 0 || number.IndexOf(number[last]) != last || isThousands;
        var whole = isGrouping ? number : number[..last];
        var decimals = isGrouping ? "" : number[last..].Replace('.', ',');
        whole = string.Concat(whole.Where(char.IsAsciiDigit)).TrimStart('0');
        keys = (match.Groups["sign"].Value is "-" or "−" ? "-" : "") + (whole == "" ? "0" : whole) + decimals;
        return true;
    }

    [GeneratedRegex(@"^(?<sign>[+\-−]?)\s*(?<number>[0-9.,]+([ \u00A0\u202F'’][0-9]{3})*[0-9.,]*)\s*[^0-9]{0,12}$")]
    private static partial Regex Number();
}
