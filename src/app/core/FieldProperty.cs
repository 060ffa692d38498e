namespace Pelvora.Core;

/// <summary>An item of a picker: what is stored when it is picked, its text, and the name of its picture, if any.</summary>
public sealed class FieldProperty(object value, I18n_String text, string? image = null)
{
    public FieldProperty(I18n_String text, string? image = null)
        : this(text, text, image)
    {
    }

    public FieldProperty(object value)
        : this(value, new I18n_String(value.ToString() ?? ""))
    {
    }

    public object value { get; set; } = value;

    public I18n_String i18n_text { get; set; } = text;

    public string? image { get; set; } = image;

    /// <summary>The item has a colour of its own, 0xRRGGBB: a dot before its text shows it.</summary>
    public uint? Farbe { get; init; }

    /// <summary>The text as shown; screen readers and lists ask for it.</summary>
    public override string ToString() => i18n_text.Current;
}
