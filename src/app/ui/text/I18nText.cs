/*
 * Shows a bilingual text as a label and keeps it in step with the language. Setting i18n_text, de
 * or en stores a new value and ends in ResetText, which copies the current language into Text.
 * While attached to the visual tree, the label also runs ResetText on I18n.Changed.
 */
using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A label in the language of the user interface; it follows a change of the language.</summary>
public partial class I18nText : TextBlock
{
    private I18n_String m_text = new("");

    public I18nText()
    {
    }

    public I18nText(I18n_String text) => i18n_text = text;

    public I18n_String i18n_text
    {
        get => m_text;
        set
        {
            m_text = value;
            ResetText();
        }
    }

    public string de
    {
        get => m_text.de;
        set => i18n_text = m_text with { de = value };
    }

    public string en
    {
        get => m_text.en;
        set => i18n_text = m_text with { en = value };
    }

    protected override Type StyleKeyOverride => typeof(TextBlock);

    public void ResetText() => Text = m_text.Current;

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        // The static event would keep a detached label alive, so the handler is held only between
        // attaching and detaching. ResetText then catches up with a change missed meanwhile.
        I18n.Changed += ResetText;
        ResetText();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        I18n.Changed -= ResetText;
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>No line ends within a measure.</summary>
    protected override TextLayout CreateTextLayout(string? text) =>
        base.CreateTextLayout(text is null || TextWrapping == TextWrapping.NoWrap ? text : InMeasure().Replace(text, "\u00A0"));

    /// <summary>
    /// In "3 × 4 m" the three spaces become non-breaking; in "5 men" the space stays, since a
    /// letter follows the m.
    /// </summary>
    [GeneratedRegex(@"(?<=\d) (?=(m|cm|mm|m²|m³|kW|kWh|°C|%|×)(?!\w))|(?<=\d ×) (?=\d)")]
    private static partial Regex InMeasure();
}
