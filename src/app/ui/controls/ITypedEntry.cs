using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A value while a keyboard types it, letter by letter.</summary>
public interface ITypedEntry
{
    /// <summary>A letter or a pasted text was not taken as it stands; the text tells why.</summary>
    event Action<I18n_String>? Refused;

    /// <summary>What has been typed so far.</summary>
    string TypedText { get; }

    /// <summary>False when the letter means nothing here.</summary>
    bool Add(char letter);

    void RemoveLast();

    /// <summary>Puts a pasted text in the place of what was typed. False when it is refused as a whole.</summary>
    bool Paste(string text);
}
