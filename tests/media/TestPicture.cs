using SkiaSharp;

namespace Pelvora.Tests.Photos;

/// <summary>Picture files as cameras write them.</summary>
internal static class TestPicture
{
    private const int RedCorner = 40;

    /// <summary>Blue with a red top left corner, as it lies in the file.</summary>
    /// <param name="orientation">How the camera was held, 1 to 8; 0 leaves it out.</param>
    public static byte[] Jpeg(int width, int height, int orientation = 0)
    {
        using var picture = new SKBitmap(width, height);
        using (var canvas = new SKCanvas(picture))
        using (var red = new SKPaint { Color = SKColors.Red })
        {
            canvas.Clear(SKColors.Blue);
            canvas.DrawRect(0, 0, RedCorner, RedCorner, red);
        }

        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, 90);
        var jpeg = data.ToArray();
        return orientation == 0 ? jpeg : [.. jpeg[..2], .. Exif((byte)orientation), .. jpeg[2..]];
    }

    // A segment APP1 with one entry: tag 0x0112, a short.
    private static byte[] Exif(byte orientation) =>
    [
        0xFF, 0xE1, 0, 34, .. "Exif\0\0"u8, .. "MM\0*"u8, 0, 0, 0, 8,
        0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0,
    ];
}
