using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A field that shows a text; a click opens what its owner likes. Locked it only tells.</summary>
public sealed class ValueField : FieldButton
{
    private readonly ValueText m_text = new() { TextTrimming = TextTrimming.CharacterEllipsis };

    public ValueField()
        : base("select") => Content = m_text;

    public I18n_String Value
    {
        get => m_text.i18n_text;
        set
        {
            m_text.i18n_text = value;
            RefreshTexts();
        }
    }

    protected override string ValueText => Value.Current;

    /// <summary>For texts that are the same in both languages, or already in that of the user interface.</summary>
    public void Show(string text) => Value = new I18n_String(text);
}
