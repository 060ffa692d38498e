using SkiaSharp;

namespace Pelvora.Core;

// Pictures travel as encoded bytes; they are decoded where they are shown or scaled.
public static partial class ExtensionMethods
{
    private const int BestQuality = 100;

    // JPEG files are decoded at eighths of their size; half an eighth more keeps the nearest one from being too small.
    private const float HalfAnEighth = 1f / 16;

    /// <summary>The smallest size in which a picture can be decoded that leaves it this share of its own: several times faster than all of it.</summary>
    public static SKSizeI GetSizeFor(this SKCodec codec, float share) => codec.GetScaledDimensions(Math.Min(1, share + HalfAnEighth));

    /// <summary>The picture in the given width as JPEG on white, its height in proportion and cut to whole pixels. None when a part of it
    /// cannot be read.</summary>
    public static byte[]? GetScaledImage2ByteArray(this byte[]? image, int width)
    {
        using var codec = image is null ? null : SKCodec.Create(new SKMemoryStream(image));
        if (codec is null)
            return null;

        var size = codec.GetSizeFor(width / (float)codec.Info.Width);
        using var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
            return null;

        bitmap.SetImmutable(); // or the next line copies it
        using var source = SKImage.FromBitmap(bitmap);
        var height = Math.Max(1, (int)(width / ((float)codec.Info.Width / codec.Info.Height)));
        using var scaled = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(scaled))
        {
            // Far smaller needs the steps between, otherwise fine lines flicker; they take longer than all the rest.
            var steps = source.Width > 2 * width ? SKMipmapMode.Linear : SKMipmapMode.None;
            canvas.Clear(SKColors.White);
            canvas.DrawImage(source, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, steps));
        }

        using var data = scaled.Encode(SKEncodedImageFormat.Jpeg, BestQuality);
        return data.ToArray();
    }
}
