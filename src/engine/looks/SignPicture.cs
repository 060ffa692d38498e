/*
 * Turns text, or a bitmap that already exists, into raw bytes of four channels. OfText measures
 * the words, draws them over an optional plate into an off-screen bitmap and hands that to Of,
 * which copies the pixels out and brings them into red, green, blue, alpha order. The result holds
 * its own array, so the bitmap can be disposed afterwards.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Pelvora.Engine;

/// Pixels of a sign: red, green, blue, alpha, the colours already multiplied by alpha, the highest row first.
public sealed record SignPicture(int Width, int Height, byte[] Pixels)
{
    private const double FontSize = 72;

    /// Words on a plate with round corners. The default font has figures that are easy to read from afar.
    public static SignPicture OfText(string text, Color ink, Color? plate = null, FontFamily? font = null)
    {
        var typeface = new Typeface(font ?? new FontFamily("fonts:Inter#Inter"), FontStyle.Normal, FontWeight.SemiBold);
        var words = new FormattedText(
            text, CultureInfo.CurrentCulture, FlowDirection.LeftToRight, typeface, FontSize, new SolidColorBrush(ink));
        const int aside = 24, above = 8, corner = 24;
        // Fractions are cut off before the margins are added: words of 100.7 by 87.2 give 148 by
        // 103 pixels.
        var size = new PixelSize((int)words.Width + 2 * aside, (int)words.Height + 2 * above);
        using var bitmap = new RenderTargetBitmap(size);
        // The context must be closed before the pixels are read, as the drawing is finished only
        // then.
        using (var context = bitmap.CreateDrawingContext())
        {
            if (plate is { } colour)
                context.DrawRectangle(new SolidColorBrush(colour), null, new RoundedRect(new Rect(size.ToSize(1)), corner));
            context.DrawText(words, new Point(aside, above));
        }
        return Of(bitmap);
    }

    public static SignPicture Of(Bitmap bitmap)
    {
        var (width, height) = (bitmap.PixelSize.Width, bitmap.PixelSize.Height);
        var pixels = new byte[width * height * 4];
        // The copy writes through a bare address, so the collector must not move the array
        // meanwhile.
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            bitmap.CopyPixels(new PixelRect(bitmap.PixelSize), pin.AddrOfPinnedObject(), pixels.Length, width * 4);
        }
        finally
        {
            pin.Free();
        }
        // Any other format is taken to have blue first, so the first and third bytes of each pixel
        // change places.
        if (bitmap.Format != Avalonia.Platform.PixelFormats.Rgba8888)
        {
            for (var i = 0; i < pixels.Length; i += 4)
                (pixels[i], pixels[i + 2]) = (pixels[i + 2], pixels[i]);
        }
        return new SignPicture(width, height, pixels);
    }
}
