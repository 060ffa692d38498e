using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A text box whose caption follows the language of the user interface.</summary>
public class TextField : TextBox
{
    private I18n_String m_title = new("");

    public I18n_String title
    {
        get => m_title;
        set
        {
            m_title = value;
            RefreshTitle();
        }
    }

    /// <summary>The German caption, for XAML.</summary>
    public string de
    {
        get => m_title.de;
        set => title = m_title with { de = value };
    }

    /// <summary>The English caption, for XAML.</summary>
    public string en
    {
        get => m_title.en;
        set => title = m_title with { en = value };
    }

    protected override Type StyleKeyOverride => typeof(TextBox);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        I18n.Changed += RefreshTitle;
        RefreshTitle();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        I18n.Changed -= RefreshTitle;
        base.OnDetachedFromVisualTree(e);
    }

    private void RefreshTitle()
    {
        PlaceholderText = m_title.Current;
        AutomationProperties.SetName(this, m_title.Current);
    }
}
