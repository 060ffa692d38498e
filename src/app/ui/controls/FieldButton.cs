using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A field that shows a value under its title and opens something to choose another. The style class <c>line</c> puts both
/// on one line.
/// </summary>
public abstract class FieldButton : Button
{
    private I18n_String m_title;

    protected FieldButton(string kind)
    {
        Classes.Add("field");
        Classes.Add(kind);
    }

    /// <summary>The title above the value, and of what opens.</summary>
    public I18n_String title
    {
        get => m_title;
        set
        {
            m_title = value;
            RefreshTexts();
        }
    }

    /// <summary>The German title, for XAML.</summary>
    public string de
    {
        get => m_title.de;
        set => title = m_title with { de = value };
    }

    /// <summary>The English title, for XAML.</summary>
    public string en
    {
        get => m_title.en;
        set => title = m_title with { en = value };
    }

    public bool IsInteractable => IsEnabled;

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>The value as a person reads it.</summary>
    protected abstract string ValueText { get; }

    /// <summary>A locked field shows its value and opens nothing.</summary>
    public void SetInteractable(bool interactable) => IsEnabled = interactable;

    /// <summary>Shows title and value anew, also after a change of the language.</summary>
    protected virtual void RefreshTexts()
    {
        Tag = m_title.Current;
        AutomationProperties.SetName(this, (m_title.Current + " " + ValueText).Trim());
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsEnabledProperty)
            RefreshTexts();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        I18n.Changed += RefreshTexts;
        RefreshTexts();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        I18n.Changed -= RefreshTexts;
        base.OnDetachedFromVisualTree(e);
    }
}
