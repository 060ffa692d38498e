using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A field that shows a value under its title and opens something to choose another. The style class <c>line</c> puts both
/// on one line.
/// </summary>
public abstract class FieldButton : Button
{
    private I18n_String m_title;
    private TopLevel? m_window;

    protected FieldButton(string kind) => Classes.Add(kind);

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

    protected override Type StyleKeyOverride => typeof(FieldButton);

    /// <summary>The value as a person reads it.</summary>
    protected abstract string ValueText { get; }

    /// <summary>A locked field shows its value and opens nothing.</summary>
    public void SetInteractable(bool interactable) => IsEnabled = interactable;

    /// <summary>The user is done here: what a keyboard has typed counts.</summary>
    protected internal virtual void Commit()
    {
    }

    /// <summary>Shows title and value anew, also after a change of the language.</summary>
    protected virtual void RefreshTexts()
    {
        Tag = m_title.Current;
        AutomationProperties.SetName(this, (m_title.Current + " " + ValueText).Trim());
    }

    protected override void OnClick()
    {
        Commit();
        base.OnClick();
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        Commit();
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
        m_window = TopLevel.GetTopLevel(this);
        m_window?.AddHandler(PointerPressedEvent, OnPressedAnywhere, RoutingStrategies.Tunnel);
        RefreshTexts();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Commit();
        I18n.Changed -= RefreshTexts;
        m_window?.RemoveHandler(PointerPressedEvent, OnPressedAnywhere);
        base.OnDetachedFromVisualTree(e);
    }

    // A tap on the house or on an empty place also leaves the field, although nothing there takes the keyboard.
    private void OnPressedAnywhere(object? sender, PointerPressedEventArgs e) => Commit();
}
