using System.Globalization;

namespace Pelvora.Ui;

/// <summary>A date while it is typed: day, month and year, with or without dots between them.</summary>
public sealed class DateEntry : ITypedEntry
{
    private const int LongestDate = 10;

    private static readonly string[] Formats = ["d.M.yyyy", "d.M.yy", "ddMMyyyy", "ddMMyy", "yyyy.M.d"];

    public string TypedText { get; private set; } = "";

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
}
