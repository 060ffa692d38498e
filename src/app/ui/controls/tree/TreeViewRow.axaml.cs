using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Shows a row of a tree that is in sight: arrow, sign, title and selection mark.</summary>
internal sealed partial class TreeViewRow : DockPanel
{
    private const double ArrowWidth = 40;
    private const double ArrowMargin = 10;

    private static readonly I18n_String OpenText = new("Aufklappen", "Expand");
    private static readonly I18n_String CloseText = new("Zuklappen", "Collapse");

    private readonly double m_offsetPerLevel;
    private TreeViewChild? m_row;

    /// <param name="offsetPerLevel">How far each level is set in.</param>
    public TreeViewRow(double offsetPerLevel)
    {
        m_offsetPerLevel = offsetPerLevel;
        InitializeComponent();
        TitleButton.Click += (_, _) => m_row?.Click();
        TitleButton[!AutomationProperties.NameProperty] = Title[!TextBlock.TextProperty];
        CloseButton.Click += (_, _) => m_row?.Toggle();
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        m_row?.LookChanged -= Show;
        m_row = DataContext as TreeViewChild;
        m_row?.LookChanged += Show;
        Show();
    }

    // As in every tree: right opens a row, left closes it.
    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (m_row is not { Children.Count: > 0 } row || e.Key != (row.IsClosed ? Key.Right : Key.Left))
            return;
        row.Toggle();
        e.Handled = true;
    }

    private static void SetColor(Control control, AvaloniaProperty<IBrush?> property, Color? color)
    {
        if (color is { } given)
            control.SetValue(property, new ImmutableSolidColorBrush(given));
        else
            control.ClearValue(property);
    }

    private void Show()
    {
        if (m_row is not { } row)
            return;

        Title.i18n_text = row.Title;
        SetColor(Title, TextBlock.ForegroundProperty, row.TextColor);
        SetColor(this, BackgroundProperty, row.BackgroundColor ?? Colors.White);
        Selection.IsVisible = row.Selected;
        Icon.Sprite = row.Icon;
        Icon.IsVisible = row.Icon is not null;
        SetColor(Icon, TextElement.ForegroundProperty, row.IconColor);
        if (Line.bottom != row.BottomLine)
        {
            Line.bottom = row.BottomLine;
            Line.RefreshOutlines();
        }

        Indent.Width = ArrowWidth + row.Level * m_offsetPerLevel;
        Arrow.Margin = new(ArrowMargin + row.Level * m_offsetPerLevel / 2, 0, 0, 0);
        CloseButton.IsVisible = row.Children.Count > 0;
        Arrow.RenderTransform = row.IsClosed ? null : new RotateTransform(90);
        SpokenName.Set(CloseButton, row.IsClosed ? OpenText : CloseText);
    }
}
