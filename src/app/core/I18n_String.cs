namespace Pelvora.Core;

/// <summary>A text in German and English.</summary>
public readonly record struct I18n_String(string de, string en)
{
    public I18n_String(string text)
        : this(text, text)
    {
    }

    /// <summary>The text in the language of the user interface.</summary>
    public string Current => (I18n.Language == 0 ? de : en) ?? "";

    public override string ToString() => Current;
}
