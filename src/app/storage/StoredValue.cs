using System.Globalization;

namespace Pelvora.Storage;

/// <summary>The text forms in which values stand in the database, whatever culture the program runs in.</summary>
public static class StoredValue
{
    // zzz is the offset from UTC, not a fraction of a second: 2019-05-14 09:30:00.+02:00
    private const string DateFormat = "yyyy-MM-dd HH:mm:ss.zzz";

    public static string Format(bool value) => value ? "1" : "0";

    public static string Format(int value) => value.ToString(CultureInfo.InvariantCulture);

    public static string Format(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    public static string Format(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    public static string Format(Guid value) => value.ToString("D");

    public static string Format(DateTime value) => value.ToLocalKind().ToString(DateFormat, CultureInfo.InvariantCulture);

    public static bool TryParse(string text, out int value)
    {
        if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value))
            return true;

        // A whole number written into a column without integer type comes back as "3.0" or "3,0".
        var isWhole = TryParse(text, out double number) && Math.Abs(number) <= int.MaxValue && number == Math.Truncate(number);
        value = isWhole ? (int)number : 0;
        return isWhole;
    }

    // Files written on devices with a decimal comma may hold it; group separators are never stored.
    public static bool TryParse(string text, out double value) =>
        double.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value) && double.IsFinite(value);

    public static bool TryParse(string text, out decimal value) =>
        decimal.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    public static bool TryParse(string text, out DateTime value)
    {
        var isDate = DateTimeOffset.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var instant);
        value = isDate ? instant.LocalDateTime : default;
        return isDate;
    }

    private static DateTime ToLocalKind(this DateTime value) => value.Kind == DateTimeKind.Utc ? value.ToLocalTime() : value;
}
