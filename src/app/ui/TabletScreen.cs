using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>On a screen no larger than a tablet's a window takes all of it.</summary>
internal static class TabletScreen
{
    private static readonly Size s_largest = new(1600, 1000);

    public static void FitScreen(this Window window)
    {
        if ((window.Screens.Primary ?? window.Screens.All.FirstOrDefault()) is not { } screen)
            return;
        var room = screen.WorkingArea.Size.ToSize(screen.Scaling);
        if (room.Width > s_largest.Width && room.Height > s_largest.Height)
            return;
        (window.Width, window.Height) = (room.Width, room.Height);
        window.Position = screen.WorkingArea.Position;
        window.WindowState = WindowState.Maximized;
    }
}
