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
        SizeChanged += (_, _) => Lay();
    }

    /// <summary>There is nothing but the building yet. Where its row has too little room, its page shows all at once.</summary>
    public bool IsStart
    {
        get;
        set
        {
            field = StartButton.IsVisible = value;
            Shut.IsVisible = !value;
            Lay();
        }
    }

    private void Lay()
    {
        Rows.Width = Math.Max(LeastWidth, Bounds.Width);
        StartPage.IsVisible = IsStart && Bounds.Width < LeastWidth;
        ScrollRect.IsVisible = !StartPage.IsVisible;
    }
}
