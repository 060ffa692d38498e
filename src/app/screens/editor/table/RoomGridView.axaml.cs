using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>The table with its bar. Where it has too little room, all rows scroll sideways together.</summary>
public sealed partial class RoomGridView : UserControl
{
    // The columns with the room at both ends.
    private const double LeastWidth = 936 + 24;

    public RoomGridView()
    {
        InitializeComponent();
        ScrollRect.SizeChanged += (_, e) => Rows.Width = Math.Max(LeastWidth, e.NewSize.Width);
    }
}
