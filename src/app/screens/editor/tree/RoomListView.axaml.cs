using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>The tree of the house with its bar.</summary>
public sealed partial class RoomListView : UserControl
{
    public RoomListView() => InitializeComponent();
}
