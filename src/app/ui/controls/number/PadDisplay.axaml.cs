using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>The olive strip above the keys of both number pads: the number, warnings, the wall being measured.</summary>
public sealed partial class PadDisplay : UserControl
{
    private const double WarningSeconds = 1.5;
    private const double LeastWidthForCaption = 640;

    private readonly TaskHost m_tasks = new();
    private int m_wall;

    public PadDisplay()
    {
        InitializeComponent();
        Switch.Click += (_, _) => OnSwitchClicked?.Invoke();
        Previous.Click += (_, _) => OnPreviousClicked?.Invoke();
        Next.Click += (_, _) => OnNextClicked?.Invoke();
        AutomationProperties.SetName(Previous, new I18n_String("Vorherige Wand", "Previous wall").Current);
        AutomationProperties.SetName(Next, new I18n_String("Nächste Wand", "Next wall").Current);
        DetachedFromVisualTree += (_, _) => m_tasks.StopAll();
    }

    public event Action? OnSwitchClicked;

    public event Action? OnPreviousClicked;

    public event Action? OnNextClicked;

    /// <summary>The other pad, which the button at the right leads to.</summary>
    public void SetSwitch(I18n_String name, string icon)
    {
        SwitchText.Text = name.Current;
        SwitchSign.Data = SpriteManager.Instance.GetIcon(icon);
        AutomationProperties.SetName(Switch, name.Current);
    }

    /// <param name="wall">0 is the A side.</param>
    public void ShowWall(int wall)
    {
        m_wall = wall;
        Wand.IsVisible = true;
        InvalidateMeasure();
    }

    public void Show(string value, string upper)
    {
        TextValue.Text = value;
        TextTemp.Text = upper;
        TextTemp.IsVisible = upper != "";
    }

    /// <summary>Shows why a key was refused. While one warning shows, others are dropped.</summary>
    public void Warn(I18n_String message)
    {
        if (WarningPanel.IsVisible)
            return;

        TextWarning.Text = message.Current;
        WarningPanel.IsVisible = true;
        m_tasks.Start(
            "showing a warning on the number pad",
            async cancel => await FrameClock.Main.Delay(WarningSeconds, cancel),
            () => WarningPanel.IsVisible = false);
    }

    /// <summary>In a narrow window the wall is named by its letter, as on the plan, and the number has what is left beside it.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        var isNarrow = availableSize.Width < LeastWidthForCaption;
        var isTight = isNarrow && Wand.IsVisible;
        var (beside, middle) = isTight ? (GridLength.Auto, GridLength.Star) : (GridLength.Star, GridLength.Auto);
        foreach (var (column, width) in Columns.ColumnDefinitions.Zip([beside, middle, beside]))
            column.Width = width;
        Columns.Margin = isTight ? new Thickness(0, 0, 12, 0) : new Thickness(16, 0);
        SwitchText.IsVisible = !isNarrow;
        WandText.Text = isNarrow ? ((char)('A' + m_wall)).ToString() : ExtensionMethods.NameOfSeite(m_wall).Current;
        return base.MeasureOverride(availableSize);
    }
}
