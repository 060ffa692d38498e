/*
 * Reads the four corner pixels of a picture and yields the top left colour if the other three are
 * near it in red, green and blue, otherwise null. Only the corners are looked at, so whatever lies
 * between them has no say.
 */
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Platform;

namespace Pelvora.Ui;

/// <summary>The one colour round what a picture shows, as that of paper round a drawing.</summary>
internal static class PlainGround
{
    // Compressed pictures keep their colours only nearly.
    private const int Tolerance = 8;

    /// <summary>None where the corners differ.</summary>
    public static Color? FindGround(this Bitmap picture)
    {
        var (right, lower) = (picture.PixelSize.Width - 1, picture.PixelSize.Height - 1);
        var corners = new PixelPoint[] { new(0, 0), new(right, 0), new(0, lower), new(right, lower) }.Select(corner => ColourAt(picture, corner)).ToList();
        // Each corner is held against the first, not against its neighbours: with 250 there, 242
        // passes and 241 fails.
        return corners.TrueForAll(colour => IsNear(colour.R, corners[0].R) && IsNear(colour.G, corners[0].G) && IsNear(colour.B, corners[0].B))
            ? corners[0]
            : null;
    }

    private static bool IsNear(byte a, byte b) => Math.Abs(a - b) <= Tolerance;

    private static Color ColourAt(Bitmap picture, PixelPoint place)
    {
        var pixel = new byte[4];
        // The array must not move while its bare address is in use.
        var pin = GCHandle.Alloc(pixel, GCHandleType.Pinned);
        try
        {
            picture.CopyPixels(new PixelRect(place, new PixelSize(1, 1)), pin.AddrOfPinnedObject(), pixel.Length, pixel.Length);
        }
        finally
        {
            pin.Free();
        }

        // Any format but Rgba8888 is read as blue first. Alpha is dropped.
        return picture.Format == PixelFormats.Rgba8888 ? Color.FromRgb(pixel[0], pixel[1], pixel[2]) : Color.FromRgb(pixel[2], pixel[1], pixel[0]);
    }
}
