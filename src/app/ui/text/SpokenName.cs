using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>What a screen reader calls a control that shows no text, in the language of the user interface. The mouse shows it on a button.</summary>
public sealed class SpokenName : AvaloniaObject
{
    private static readonly AttachedProperty<SpokenName?> NameProperty =
        AvaloniaProperty.RegisterAttached<SpokenName, Control, SpokenName?>("Name");

    private readonly Control m_control;
    private I18n_String m_name = new("");

    static SpokenName()
    {
        // A tip with a window of its own would take the presses on whatever lies under it.
        ToolTip.ShouldUseOverlayLayerProperty.OverrideDefaultValue<Button>(true);
        ToolTip.PlacementProperty.OverrideDefaultValue<Button>(PlacementMode.Bottom);
        ToolTip.VerticalOffsetProperty.OverrideDefaultValue<Button>(0);
    }

    private SpokenName(Control control)
    {
        m_control = control;
        control.AttachedToVisualTree += (_, _) =>
        {
            I18n.Changed += Refresh;
            Refresh();
        };
        control.DetachedFromVisualTree += (_, _) => I18n.Changed -= Refresh;
        if (control.IsAttachedToVisualTree())
            I18n.Changed += Refresh;
        ToolTip.AddToolTipOpeningHandler(control, (_, e) => e.Cancel = ShowsText || !control.IsEffectivelyVisible);
        // The mouse may rest where another screen has come meanwhile.
        control.PropertyChanged += (_, e) =>
        {
            if (e.Property != ToolTip.IsOpenProperty)
                return;
            if (ToolTip.GetIsOpen(control))
                control.LayoutUpdated += CloseUnseen;
            else
                control.LayoutUpdated -= CloseUnseen;
        };
    }

    private bool ShowsText => m_control.GetVisualDescendants().OfType<TextBlock>().Any(text => text.IsEffectivelyVisible && text.Text?.Length > 0);

    public static void Set(Control control, I18n_String name)
    {
        if (control.GetValue(NameProperty) is not { } spoken)
            control.SetValue(NameProperty, spoken = new SpokenName(control));
        spoken.m_name = name;
        spoken.Refresh();
    }

    private void CloseUnseen(object? sender, EventArgs e)
    {
        if (!m_control.IsEffectivelyVisible)
            ToolTip.SetIsOpen(m_control, false);
    }

    // Without a name of its own the control is called by its content.
    private void Refresh()
    {
        var name = m_name.Current is { Length: > 0 } current ? current : null;
        AutomationProperties.SetName(m_control, name);
        if (m_control is Button)
            ToolTip.SetTip(m_control, name);
    }
}
