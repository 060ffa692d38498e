using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The cards of a form side by side; in an upright or narrow window below each other, in the same order. What is hidden takes no place.</summary>
public sealed class FormColumns : Grid
{
    private const double Gap = 16;
    private const double UprightGap = 14;

    /// <summary>The widths side by side.</summary>
    public string Wide { get; set; } = "*,*";

    /// <summary>Of the window, the least that they need side by side.</summary>
    public double LeastWidth { get; set; } = 960;

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnSizeChanged += Place;
        Place();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnSizeChanged -= Place;
        base.OnDetachedFromVisualTree(e);
    }

    private void Place()
    {
        var isWide = GUIController.IsLandscape && GUIController.CanvasSize.Width >= LeastWidth;
        var shown = Children.Where(child => child.IsVisible).ToList();
        (ColumnSpacing, RowSpacing) = (Gap, UprightGap);
        ColumnDefinitions = new ColumnDefinitions(isWide ? string.Join(',', Wide.Split(',').Where((_, i) => Children[i].IsVisible)) : "*");
        RowDefinitions = [.. shown.Select(_ => new RowDefinition(GridLength.Auto))];
        for (var i = 0; i < shown.Count; i++)
        {
            SetColumn(shown[i], isWide ? i : 0);
            SetRow(shown[i], isWide ? 0 : i);
        }
    }
}
