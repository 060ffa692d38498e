using SkiaSharp;

namespace Pelvora.Core;

// Pictures travel as encoded bytes; they are decoded where they are shown or scaled.
public static partial class ExtensionMethods
{
    private const int BestQuality = 100;

    /// <summary>The picture in the given width as JPEG on white, its height in proportion and cut to whole pixels.</summary>
    public static byte[]? GetScaledImage2ByteArray(this byte[]? image, int width)
    {
        using var bitmap = image is null ? null : SKBitmap.Decode(image);
        if (bitmap is null)
            return null;

        bitmap.SetImmutable(); // or the next line copies it
        using var source = SKImage.FromBitmap(bitmap);
        var height = Math.Max(1, (int)(width / ((float)source.Width / source.Height)));
        using var scaled = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(scaled))
        {
            canvas.Clear(SKColors.White);
            canvas.DrawImage(source, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        using var data = scaled.Encode(SKEncodedImageFormat.Jpeg, BestQuality);
        return data.ToArray();
    }
}
