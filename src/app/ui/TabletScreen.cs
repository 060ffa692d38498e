using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>On a screen no larger than a tablet's a window takes all of it.</summary>
internal static class TabletScreen
{
    private static readonly Size s_largest = new(1600, 1000);

    public static void FitScreen(this Window window)
    {
        if ((window.Screens.Primary ?? window.Screens.All.FirstOrDefault()) is { } screen)
            window.FitScreen(screen.WorkingArea, screen.Scaling);
    }

    internal static void FitScreen(this Window window, PixelRect area, double scaling)
    {
        var room = area.Size.ToSize(scaling);
        if (room.Width > s_largest.Width && room.Height > s_largest.Height)
            return;
        // At a high scaling all of it may be less than the window's least size, whose foot would then lie below the screen.
        (window.MinWidth, window.MinHeight) = (0, 0);
        (window.Width, window.Height) = (room.Width, room.Height);
        window.Position = area.Position;
        window.WindowState = WindowState.Maximized;
    }
}
