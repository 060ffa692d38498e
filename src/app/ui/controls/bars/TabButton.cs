/*
 * Draws one tab of a tab bar and keeps its look in step with its checked state and its Properties.
 * The constructor, a change of line colours and a change of the checked state all end in Refresh,
 * which reads both and sets sign and colours anew.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Interactivity;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>One button of a tab bar: a sign above a coloured line.</summary>
public sealed class TabButton : RadioButton
{
    private readonly SpriteIcon m_icon = new() { Width = 34, Height = 34 };

    internal TabButton(TabButtonProperties properties)
    {
        Properties = properties;
        Classes.Add("tab");
        Content = m_icon;
        AutomationProperties.SetName(this, properties.name);
        Refresh();
    }

    public TabButtonProperties Properties { get; private set; }

    public bool IsActive => IsChecked == true;

    protected override Type StyleKeyOverride => typeof(RadioButton);

    /// <summary>
    /// Properties is a value type, so a changed copy replaces it, and whoever reads Properties
    /// afterwards gets the new colours.
    /// </summary>
    internal void SetLineColor(Avalonia.Media.Color active, Avalonia.Media.Color inactive)
    {
        Properties = Properties with { activeLineColor = active, inactiveLineColor = inactive };
        Refresh();
    }

    internal void SetStatus(I18n_String name, EnumClasses.Status status)
    {
        // One colour for both states, so the line keeps the status colour whether or not the tab
        // is the current one.
        SetLineColor(StatusLook.ColorOf(status), StatusLook.ColorOf(status));
        StatusLook.Show(this, name, status);
    }

    /// <summary>
    /// Runs for taps and for IsChecked set in code, and also for the tab that loses the selection.
    /// </summary>
    protected override void OnIsCheckedChanged(RoutedEventArgs e)
    {
        base.OnIsCheckedChanged(e);
        Refresh();
    }

    private void Refresh()
    {
        m_icon.Sprite = IsActive ? Properties.activeImage : Properties.inactiveImage;
        Foreground = new ImmutableSolidColorBrush(IsActive ? Properties.activeImageColor : Properties.inactiveImageColor);
        BorderBrush = new ImmutableSolidColorBrush(IsActive ? Properties.activeLineColor : Properties.inactiveLineColor);
    }
}
