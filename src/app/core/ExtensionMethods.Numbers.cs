using System.Globalization;

namespace Pelvora.Core;

// Number texts as the user reads them, whatever the machine's language.
public static partial class ExtensionMethods
{
    public const double Epsilon = 1e-10;

    private static readonly CultureInfo German = CultureInfo.GetCultureInfo("de-DE");

    public static bool IsZero(this double number) => Math.Abs(number) < Epsilon;

    /// <summary>The part behind the comma, with the number's sign.</summary>
    public static double ToDigits(this double number) => number - (int)number;

    /// <summary>Half a unit rounds away from zero: 2.5 is 3, 0.125 is 0,13.</summary>
    public static string DoubleToString(this double number, string format) =>
        // Fifteen digits: 0.1 + 0.2 is 0,3 for everybody. What no decimal can hold keeps its double form.
        Math.Abs(number) < 1e27 ? ((decimal)number).DecimalToString(format) : number.ToString(format, German);

    public static string DecimalToString(this decimal number, string format) => number.ToString(format, German);
}
