using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>What a row of a tree shows: arrow, sign, title and selection mark.</summary>
internal sealed partial class TreeViewRow : DockPanel
{
    private const double ArrowWidth = 40;
    private const double ArrowMargin = 10;

    private static readonly I18n_String OpenText = new("Aufklappen", "Expand");
    private static readonly I18n_String CloseText = new("Zuklappen", "Collapse");

    private bool m_isClosed;

    public TreeViewRow()
    {
        InitializeComponent();
        TitleButton.Click += (_, _) => TitleClicked?.Invoke();
        TitleButton[!AutomationProperties.NameProperty] = Title[!TextBlock.TextProperty];
        CloseButton.Click += (_, _) => CloseButtonClicked?.Invoke();
        SetIndent(0, 0);
        ShowArrow(false, false);
    }

    public event Action? TitleClicked;

    public event Action? CloseButtonClicked;

    public bool IsSelected { get; private set; }

    public void SetTitle(I18n_String title) => Title.i18n_text = title;

    public void SetSelected(bool selected) => Selection.IsVisible = IsSelected = selected;

    public void SetTextColor(Color color) => Title.Foreground = new ImmutableSolidColorBrush(color);

    public void SetBackgroundColor(Color color) => Background = new ImmutableSolidColorBrush(color);

    public void SetIconColor(Color color) => TextElement.SetForeground(Icon, new ImmutableSolidColorBrush(color));

    public void SetIcon(string? sprite)
    {
        Icon.Sprite = sprite;
        Icon.IsVisible = sprite is not null;
    }

    public void SetBottomLine(bool visible)
    {
        Line.bottom = visible;
        Line.RefreshOutlines();
    }

    public void SetIndent(int level, double offset)
    {
        Indent.Width = ArrowWidth + level * offset;
        Arrow.Margin = new(ArrowMargin + level * offset / 2, 0, 0, 0);
    }

    public void ShowArrow(bool visible, bool closed)
    {
        m_isClosed = closed;
        CloseButton.IsVisible = visible;
        Arrow.RenderTransform = closed ? null : new RotateTransform(90);
        SpokenName.Set(CloseButton, closed ? OpenText : CloseText);
    }

    // As in every tree: right opens a row, left closes it.
    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key != (m_isClosed ? Key.Right : Key.Left) || !CloseButton.IsVisible)
            return;
        CloseButtonClicked?.Invoke();
        e.Handled = true;
    }
}
