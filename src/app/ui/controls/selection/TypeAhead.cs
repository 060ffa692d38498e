using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Finds items by the letters typed on a keyboard: quickly typed ones are the beginning of one text.</summary>
internal sealed class TypeAhead
{
    private const long PauseMilliseconds = 1000;

    private long m_last;

    /// <summary>Digits tell an item's place, whatever its text: "3" and "03" are the third one.</summary>
    public bool IsNumbered { get; set; }

    /// <summary>The item that was shown before the text was typed; it is shown again when none begins like that.</summary>
    public int Before { get; private set; } = -1;

    /// <summary>What was typed last.</summary>
    public string Typed { get; private set; } = "";

    /// <summary>One more letter would belong to the same text.</summary>
    public bool IsTyping => Environment.TickCount64 - m_last < PauseMilliseconds;

    /// <summary>The next item behind <paramref name="current"/> that begins with what was typed, or -1.</summary>
    public int Find(string letters, IReadOnlyList<FieldProperty> items, int current)
    {
        // The same letter again looks for the next item; the same digit goes on with the number.
        var isNumber = char.IsAsciiDigit(letters[0]);
        var goesOn = IsTyping && (isNumber || Typed != letters);
        Typed = goesOn ? Typed + letters : letters;
        m_last = Environment.TickCount64;
        if (!goesOn)
            Before = current;

        var isPlace = IsNumbered && isNumber;
        var typed = isPlace ? Typed.TrimStart('0') : Typed;

        // A digit or one more letter may still fit the item that is shown; the first letter moves on.
        var first = Math.Max(current, 0) + (isNumber || goesOn || current < 0 ? 0 : 1);
        List<int> found = [.. Enumerable.Range(0, items.Count).Select(i => (first + i) % items.Count).Where(Fits)];
        // The 1st of a month goes before the 10th.
        return found.Where(index => isNumber && HasNumber(index)).Concat(found).FirstOrDefault(-1);

        // The space bar opens and confirms, so it is no letter here.
        string TextOf(int index) => isPlace ? $"{index + 1}" : items[index].i18n_text.Current.Replace(" ", "");

        bool Fits(int index) => TextOf(index).StartsWith(typed, StringComparison.CurrentCultureIgnoreCase);

        bool HasNumber(int index) => TextOf(index).ElementAtOrDefault(typed.Length) is not (',' or (>= '0' and <= '9'));
    }

    /// <summary>The next letter begins another text.</summary>
    public void End() => m_last = 0;
}
