/*
 * Plays a GIF of two one-pixel frames in a headless window, moves the test clock by hand and reads
 * the colour on screen. The file has to be written before the player gets its Uri, and the window
 * shown before time passes.
 */
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.Engine;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class VideoLoopPlayerTests
{
    // One pixel: red for 0.1 s, then green for 0.2 s.
    private const string Blinking = "R0lGODlhAQABAPEAAP8AAAD/AAAA/wAAACH/C05FVFNDQVBFMi4wAwEAAAAh+QQECgAAACwAAAAAAQABAAACAkQBACH5BAQUAAAALAAAAAABAAEAAAICTAEAOw==";

    [AvaloniaFact]
    public void RepeatsTheFramesInTheirTimeAndStopsWhenHidden()
    {
        var file = Path.Combine(TestApp.MakeFolder(), "blinking.gif");
        File.WriteAllBytes(file, Convert.FromBase64String(Blinking));
        var player = new VideoLoopPlayer { VideoFile = new Uri(file), Stretch = Stretch.Fill };
        var window = new Window { Content = player, Width = 20, Height = 20 };
        window.Show();

        var seen = "";
        for (var tenth = 0; tenth < 6; tenth++)
        {
            // Looking one step into the tenth keeps clear of the moment when the frame changes;
            // the four steps below complete the tenth.
            TestClock.Steps(1);
            seen += PictureOf(window);
            TestClock.Steps(4);
        }

        Assert.Equal("RGGRGG", seen);
        var last = (Bitmap)player.Source!;
        player.IsVisible = false;
        Assert.ThrowsAny<Exception>(() => last.PixelSize); // its memory is free
        Assert.False(FrameClock.Main.IsBusy);
    }

    private static char PictureOf(Window window)
    {
        using var frame = window.CaptureRenderedFrame()!;
        var pixel = new byte[4];
        // Pinned so that the garbage collector cannot move the array while the pixel is copied to
        // its address.
        var pin = GCHandle.Alloc(pixel, GCHandleType.Pinned);
        frame.CopyPixels(new PixelRect(10, 10, 1, 1), pin.AddrOfPinnedObject(), 4, 4);
        pin.Free();
        // Byte 1 is green in BGRA as well as in RGBA order.
        return pixel[1] > 128 ? 'G' : 'R';
    }
}
