using Avalonia.Controls;
using Avalonia.Layout;

namespace Pelvora.Ui;

/// <summary>The frame of an animated panel: its tab, title, note and photo buttons, and the area below.</summary>
public sealed partial class AnimatedPanelFrame : UserControl
{
    public AnimatedPanelFrame() => InitializeComponent();

    /// <summary>Hangs a control below the panel, out of its height.</summary>
    public void PlaceBelow(Control extraPanel)
    {
        var place = new Canvas { Children = { extraPanel }, VerticalAlignment = VerticalAlignment.Bottom, Height = 0 };
        Grid.SetColumn(place, 1);
        extraPanel.IsVisible = false;
        Frame.Children.Add(place);
    }
}
