/*
 * Attached properties that style a TextBlock from FontManager. A change of FontType or Bold on a
 * text runs UpdateFont, which reads both properties again, so the order in which they are set does
 * not matter. Family and weight depend on Bold alone, colour and size on FontType alone.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>
/// Gives a text the standard font, colour and size of its kind:
/// <c>&lt;TextBlock ui:StandardFont.FontType="Caption"/&gt;</c>.
/// </summary>
public sealed class StandardFont : AvaloniaObject
{
    /// <summary>
    /// Nullable with null as its default, so that setting Custom, whose value is 0, still counts as
    /// a change and gives the text the standard family and weight.
    /// </summary>
    public static readonly AttachedProperty<eFontType?> FontTypeProperty =
        AvaloniaProperty.RegisterAttached<StandardFont, TextBlock, eFontType?>("FontType");

    public static readonly AttachedProperty<bool> BoldProperty =
        AvaloniaProperty.RegisterAttached<StandardFont, TextBlock, bool>("Bold");

    /// <summary>
    /// Runs before the first use of either property, so no value can be set before the handlers
    /// listen.
    /// </summary>
    static StandardFont()
    {
        FontTypeProperty.Changed.AddClassHandler<TextBlock>((text, _) => UpdateFont(text));
        BoldProperty.Changed.AddClassHandler<TextBlock>((text, _) => UpdateFont(text));
    }

    private StandardFont()
    {
    }

    public enum eFontType
    {
        /// <summary>Keeps its own colour and size.</summary>
        Custom = 0,
        Caption = 1,
        Value = 2,
        Header = 3,
        Placeholder = 4,
    }

    public static eFontType? GetFontType(TextBlock text) => text.GetValue(FontTypeProperty);

    public static void SetFontType(TextBlock text, eFontType? value) => text.SetValue(FontTypeProperty, value);

    public static bool GetBold(TextBlock text) => text.GetValue(BoldProperty);

    public static void SetBold(TextBlock text, bool value) => text.SetValue(BoldProperty, value);

    private static void UpdateFont(TextBlock text)
    {
        var fonts = FontManager.Instance;
        var font = GetBold(text) ? fonts.StandardBoldFont : fonts.StandardNormalFont;
        (text.FontFamily, text.FontWeight) = (font.Family, font.Weight);

        var (color, size) = GetFontType(text) switch
        {
            eFontType.Caption => (fonts.StandardCaptionColor, fonts.StandardCaptionSize),
            eFontType.Value => (fonts.StandardValueColor, fonts.StandardValueSize),
            eFontType.Header => (fonts.StandardHeaderColor, fonts.StandardHeaderSize),
            eFontType.Placeholder => (fonts.StandardPlaceholderColor, fonts.StandardPlaceholderSize),
            _ => (default, 0),
        };
        // Size 0 stands for Custom or no type: the text's colour and size are left untouched.
        if (size > 0)
            (text.Foreground, text.FontSize) = (new ImmutableSolidColorBrush(color), size);
    }
}
