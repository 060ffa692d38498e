using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>The tree of the house with its bar.</summary>
public sealed partial class RoomListView : UserControl
{
    // Beside the table in a narrow window.
    private const double Narrow = 240;

    public RoomListView()
    {
        InitializeComponent();
        SizeChanged += (_, e) => Classes.Set("narrow", e.NewSize.Width < Narrow);
    }
}
