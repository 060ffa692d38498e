/*
 * Shows one message with an icon for its type, and opens LogViewer on a swipe or a keyboard click.
 * Statusbar creates the line and forwards to Show, Withdraw and Slide. The pointer overrides do
 * not call the base class, so Button sees no press and a plain tap does not reach OnClick.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Ui;

/// <summary>The status line itself. Its log opens by a swipe to the right, and by Enter for those who cannot swipe.</summary>
internal sealed partial class StatusLine : Button
{
    private const double SwipeShare = 0.8;

    private static readonly I18n_String s_name = new("Statuszeile", "Status line");
    private static readonly I18n_String s_hint = new("Protokoll öffnen", "Open the log");

    private double? m_swipeStart;
    private ControlFade? m_slide;

    public StatusLine()
    {
        InitializeComponent();
        AutomationProperties.SetName(this, s_name.Current);
    }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Show(string text, StatusType type)
    {
        // Set first: a screen reader speaks the new text as urgently as this says.
        AutomationProperties.SetLiveSetting(StatusText, type == StatusType.Error ? AutomationLiveSetting.Assertive : AutomationLiveSetting.Polite);
        StatusText.Text = text;
        AutomationProperties.SetName(this, text.Length > 0 ? text : s_name.Current);
        AutomationProperties.SetHelpText(this, s_hint.Current);
        // An undefined type still changes the text but leaves the icon of the message before.
        if (!Enum.IsDefined(type))
            return;

        Icon.IsVisible = type != StatusType.None;
        Icon.Data = type == StatusType.None ? null : SpriteManager.Instance.GetIcon("icon_" + type);
        Icon.Classes.Set("warning", type == StatusType.Warning);
        Icon.Classes.Set("error", type == StatusType.Error);
    }

    public void Withdraw(string text)
    {
        if (StatusText.Text == text)
            Show("", StatusType.None);
    }

    /// <summary>Slides out below the lower edge or back to it, from wherever the line is.</summary>
    public void Slide(bool hide, double speed)
    {
        // Two slides must not move the line at once.
        m_slide?.Remove();
        m_slide = hide ? new ControlFadeOut(this) : new ControlFadeIn(this);
        var y = ControlRect.GetPosition(this).Y;
        // Offsets count upwards, so -Height is just below the edge. With a height of 40 and the
        // line at -15, hiding covers the 25 that are left.
        var target = hide ? -Height : 0;
        if (!m_slide.Initialize(hide ? FadeDirection.down : FadeDirection.up, Math.Abs(target - y), speed))
            ControlRect.SetPosition(this, new Vector(0, target));
    }

    protected override void OnClick()
    {
        base.OnClick();
        LogViewer.Open();
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        m_swipeStart = e.GetPosition(this).X;
        // Captured, so the release arrives here even when the finger ends outside the line.
        e.Pointer.Capture(this);
        e.Handled = true;
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        e.Pointer.Capture(null);
        e.Handled = true;
        if (m_swipeStart is { } start && e.GetPosition(this).X - start > SwipeShare * Bounds.Width)
            LogViewer.Open();
        m_swipeStart = null;
    }
}
