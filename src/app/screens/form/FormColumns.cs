using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The cards of a form side by side; upright below each other, in the same order.</summary>
public sealed class FormColumns : Grid
{
    private const double Gap = 16;
    private const double UprightGap = 14;

    /// <summary>The widths side by side.</summary>
    public string Wide { get; set; } = "*,*";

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
        var isWide = GUIController.IsLandscape;
        (ColumnSpacing, RowSpacing) = (Gap, UprightGap);
        ColumnDefinitions = new ColumnDefinitions(isWide ? Wide : "*");
        RowDefinitions = [.. Children.Select(_ => new RowDefinition(GridLength.Auto)).Take(isWide ? 1 : Children.Count)];
        for (var i = 0; i < Children.Count; i++)
        {
            SetColumn(Children[i], isWide ? i : 0);
            SetRow(Children[i], isWide ? 0 : i);
        }
    }
}
