using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Finds items by the letters typed on a keyboard: quickly typed ones are the beginning of one text.</summary>
internal sealed class TypeAhead
{
    private const long PauseMilliseconds = 1000;

    private string m_typed = "";
    private long m_last;

    /// <summary>The item that was shown before the text was typed; it is shown again when none begins like that.</summary>
    public int Before { get; private set; } = -1;

    /// <summary>The next item behind <paramref name="current"/> that begins with what was typed, or -1.</summary>
    public int Find(string letters, IReadOnlyList<FieldProperty> items, int current)
    {
        var now = Environment.TickCount64;
        var goesOn = now - m_last < PauseMilliseconds && m_typed != letters;
        m_typed = goesOn ? m_typed + letters : letters;
        m_last = now;
        if (!goesOn)
            Before = current;

        // One more letter may still fit the item that is shown; the first one moves on.
        var first = Math.Max(current, 0) + (goesOn || current < 0 ? 0 : 1);
        for (var i = 0; i < items.Count; i++)
        {
            var index = (first + i) % items.Count;
            // The space bar opens and confirms, so it is no letter here.
            if (items[index].i18n_text.Current.Replace(" ", "").StartsWith(m_typed, StringComparison.CurrentCultureIgnoreCase))
                return index;
        }

        return -1;
    }

    /// <summary>The next letter begins another text.</summary>
    public void End() => m_last = 0;
}
