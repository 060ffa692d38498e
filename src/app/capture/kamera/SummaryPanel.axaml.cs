using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>The summary beside the house, or below it on an upright window.</summary>
public sealed partial class SummaryPanel : UserControl
{
    private const double SheetWidth = 836;

    // Free of the bar with the modes and of the status line.
    private static readonly Thickness s_besideHouse = new(24, 88, 24, 42);

    public SummaryPanel()
    {
        InitializeComponent();
        FertigButton.Click += (_, _) => GUIController.ShowProjectView(true);
    }

    /// <summary>Shows what is captured now.</summary>
    public void SetActive(bool active)
    {
        IsVisible = active;
        if (!active)
            return;
        Summary.ResetContent();
        Scroll.ScrollToHome();
    }

    /// <summary>Beside the house or below it, as the window is held.</summary>
    public void ChangeLayout()
    {
        var isWide = GUIController.IsLandscape;
        AnchorPanel.SetAnchorMin(this, default);
        AnchorPanel.SetAnchorMax(this, new Vector(1, isWide ? 1 : SidePanel.PortraitShare));
        Sheet.CornerRadius = new CornerRadius(isWide ? 16 : 0);
        Sheet.Margin = isWide ? s_besideHouse : default;
        Sheet.HorizontalAlignment = isWide ? HorizontalAlignment.Right : HorizontalAlignment.Stretch;
        Sheet.VerticalAlignment = isWide ? VerticalAlignment.Top : VerticalAlignment.Stretch;
        FitWidth();
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        FitWidth();
    }

    private void FitWidth() =>
        Sheet.Width = GUIController.IsLandscape ? Math.Min(SheetWidth, Math.Max(0, Bounds.Width - Sheet.Margin.Left - Sheet.Margin.Right)) : double.NaN;
}
