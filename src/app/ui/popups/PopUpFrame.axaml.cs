using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.LogicalTree;
using Avalonia.Media;
using Pelvora.Core;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>The white frame of a pop-up: title, content and buttons.</summary>
internal sealed partial class PopUpFrame : UserControl
{
    /// <summary>Title and buttons.</summary>
    public const double HeightBesideContent = 102;

    private const double MinWidthOfMessage = 400;
    private const double MaxWidthOfMessage = 600;
    private const double RoomBesideMessage = 60;

    private readonly bool m_isMessage;
    private readonly double m_contentWidth = double.NaN;

    public PopUpFrame(Control content, I18n_String title, ButtonPosition buttonPosition)
        : this(title)
    {
        // Shown again, it may still be seen in the pop-up that fades away.
        content.FindLogicalAncestorOfType<PopUpFrame>()?.GiveBackContent();
        // The content keeps its height and scrolls where that is too much; its width follows the frame.
        m_contentWidth = content.Width;
        content.Width = double.NaN;
        InnerPanel.Content = content;
        if (buttonPosition != ButtonPosition.Top)
            return;
        TitlePanel.IsVisible = false;
        Grid.SetRow(ButtonPanel, 0);
        ButtonPanel.BorderThickness = new Thickness(0, 0, 0, 1);
    }

    public PopUpFrame(I18n_String message, I18n_String title, MessageType type)
        : this(title)
    {
        m_isMessage = true;
        InnerPanel.Content = new I18nText { i18n_text = message, Classes = { "message" } };
        AutomationProperties.SetHelpText(this, message.Current);
        if (SignOf(type) is not var (icon, color))
            return;
        Icon.Data = SpriteManager.Instance.GetIcon(icon);
        Icon.Foreground = new SolidColorBrush(color);
        Icon.IsVisible = true;
    }

    private PopUpFrame(I18n_String title)
    {
        InitializeComponent();
        TitleText.i18n_text = title;
        AutomationProperties.SetName(this, title.Current);
        ButtonPanel.BorderThickness = new Thickness(0, 1, 0, 0);
    }

    /// <summary>Has the focus at first, where the content does not take it: of several answers the one that changes nothing. With one button it
    /// is the frame itself, and the keys move a long text.</summary>
    public Control Resting => Buttons.Children is { Count: > 1 } buttons
        ? (Control?)buttons.FirstOrDefault(button => button.Classes.Contains("cancel")) ?? this
        : this;

    public void AddButton(I18n_String text, bool isCancel, Action click)
    {
        var button = new Button { Content = new BestFitText { i18n_text = text }, Classes = { "foot", isCancel ? "cancel" : "ok" } };
        button.Click += (_, _) => click();
        Buttons.Children.Add(button);
    }

    /// <summary>The width to take in a window of the given one, once the frame has been measured without limit.</summary>
    public double WidthIn(double window)
    {
        if (m_isMessage)
            return Math.Min(Math.Clamp(DesiredSize.Width, MinWidthOfMessage, MaxWidthOfMessage), window - RoomBesideMessage);

        // An even width: a centred frame of an odd one would lie between two units and blur.
        var width = double.IsNaN(m_contentWidth) ? DesiredSize.Width : m_contentWidth;
        return Math.Min(Math.Ceiling(width / 2) * 2, window);
    }

    /// <summary>Leaves the content as it came, so that it can be shown again.</summary>
    public void GiveBackContent()
    {
        if (m_isMessage || InnerPanel.Content is not Control content)
            return;
        InnerPanel.Content = null;
        content.Width = m_contentWidth;
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        Action? scroll = e.Handled ? null : e.Key switch
        {
            Key.Up => InnerPanel.LineUp,
            Key.Down => InnerPanel.LineDown,
            Key.PageUp => InnerPanel.PageUp,
            Key.PageDown => InnerPanel.PageDown,
            Key.Home => InnerPanel.ScrollToHome,
            Key.End => InnerPanel.ScrollToEnd,
            _ => null,
        };
        scroll?.Invoke();
        e.Handled |= scroll is not null;
    }

    private static (string Icon, Color Color)? SignOf(MessageType type) => type switch
    {
        MessageType.Info => ("ic_info_outline_white_48px", StandardColor.StandardAppColor),
        MessageType.Question => ("ic_help_outline_white_48px", StandardColor.StandardAppColor),
        MessageType.Warning => ("ic_report_problem_white_48px", Color.FromRgb(255, 180, 105)),
        MessageType.Error => ("ic_highlight_off_white_48px", Color.FromRgb(210, 75, 75)),
        MessageType.Success => ("ic_check_circle_white_48px", Color.FromRgb(90, 200, 110)),
        _ => null,
    };
}
