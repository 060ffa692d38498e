using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>The frame of a side-panel page: title strip with its buttons, and the scrolling area below.</summary>
public sealed partial class SidePanelContentView : UserControl
{
    public SidePanelContentView() => InitializeComponent();
}
