/*
 * Puts a caption into a toggle button and passes its changes on as a plain bool. Taps and both
 * setters end in IsChecked, whose change runs OnIsCheckedChanged; a flag there decides whether
 * OnPropertyChanged is raised.
 */
using Avalonia.Automation;
using Avalonia.Controls.Primitives;
using Avalonia.Interactivity;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A switch with its caption; the whole row reacts. <see cref="SetValue(bool)"/> acts like a tap,
/// <see cref="SetValueWithoutEvent"/> only shows a state.
/// </summary>
public sealed class BoolSelectionField : ToggleButton
{
    private readonly I18nText m_caption = new() { Name = "Title", TextWrapping = Avalonia.Media.TextWrapping.Wrap };
    private bool m_ignoreChange;

    public BoolSelectionField()
    {
        Content = m_caption;
        // A binding, not a copy: the name for screen readers follows the caption when its text
        // changes later.
        this[!AutomationProperties.NameProperty] = m_caption[!Avalonia.Controls.TextBlock.TextProperty];
    }

    /// <summary>The state has changed.</summary>
    public new event Action<bool>? OnPropertyChanged;

    public I18n_String title
    {
        get => m_caption.i18n_text;
        set => m_caption.i18n_text = value;
    }

    public string de
    {
        get => m_caption.de;
        set => m_caption.de = value;
    }

    public string en
    {
        get => m_caption.en;
        set => m_caption.en = value;
    }

    /// <summary>
    /// The undecided state of a toggle button, null, counts as false.
    /// </summary>
    public bool Value => IsChecked == true;

    protected override Type StyleKeyOverride => typeof(ToggleButton);

    public void SetValue(bool value) => IsChecked = value;

    public void SetValueWithoutEvent(bool value)
    {
        // The change handler runs inside the assignment, so the flag must be set before it and
        // cleared right after, or later taps would go unreported.
        m_ignoreChange = true;
        IsChecked = value;
        m_ignoreChange = false;
    }

    protected override void OnIsCheckedChanged(RoutedEventArgs e)
    {
        base.OnIsCheckedChanged(e);
        if (!m_ignoreChange)
            OnPropertyChanged?.Invoke(Value);
    }
}
