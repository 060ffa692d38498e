namespace Pelvora.Ui;

/// <summary>A value while a keyboard types it, letter by letter.</summary>
public interface ITypedEntry
{
    /// <summary>What has been typed so far.</summary>
    string TypedText { get; }

    /// <summary>False when the letter means nothing here.</summary>
    bool Add(char letter);

    void RemoveLast();
}
