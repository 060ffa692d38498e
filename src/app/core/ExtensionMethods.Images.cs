using SkiaSharp;

namespace Pelvora.Core;

// Pictures travel as encoded bytes; they are decoded where they are shown or scaled.
public static partial class ExtensionMethods
{
    private const int BestQuality = 100;

    /// <summary>The picture in the given width as JPEG, its height in proportion and cut to whole pixels.</summary>
    public static byte[]? GetScaledImage2ByteArray(this byte[]? image, int width)
    {
        if (image is null || SKBitmap.Decode(image) is not { } source)
            return null;

        using (source)
        {
            var height = Math.Max(1, (int)(width / ((float)source.Width / source.Height)));
            var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            using var scaled = source.Resize(format, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            using var data = scaled.Encode(SKEncodedImageFormat.Jpeg, BestQuality);
            return data.ToArray();
        }
    }
}
