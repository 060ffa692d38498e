using Pelvora.Core;
using SkiaSharp;

namespace Pelvora.Ui;

/// <summary>Brings a picture file into the form in which photos are stored: upright, and no larger than is of use.</summary>
internal static class PictureReduction
{
    private const int Quality = 70;

    // A few bytes can announce a picture that fills the memory.
    private const long MostPixels = 100_000_000;

    /// <summary>A picture that is small enough and upright stays as it is, byte by byte. None when the file holds no picture.</summary>
    /// <param name="longestSide">In pixels.</param>
    public static byte[]? Reduce(byte[] file, int longestSide)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        if (codec is null || (long)codec.Info.Width * codec.Info.Height > MostPixels || Decode(codec, longestSide) is not { } picture)
            return null;

        using (picture)
        {
            var (width, height) = (codec.Info.Width, codec.Info.Height);
            var longest = Math.Max(width, height);
            if (longest <= longestSide && codec.EncodedOrigin == SKEncodedOrigin.TopLeft)
                return file;

            var target = Math.Min(longest, longestSide);
            return Draw(picture, codec.EncodedOrigin, Share(width), Share(height));

            // Cut, not rounded; exact where the division comes out even.
            int Share(int side) => Math.Max(1, (int)((long)side * target / longest));
        }
    }

    private static SKBitmap? Decode(SKCodec codec, int longestSide)
    {
        var size = codec.GetSizeFor(longestSide / (float)Math.Max(codec.Info.Width, codec.Info.Height));
        var picture = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        // The end of a file may be missing, as after a broken transfer: the whole picture may still be had where it came from.
        if (codec.GetPixels(picture.Info, picture.GetPixels()) == SKCodecResult.Success)
            return picture;
        picture.Dispose();
        return null;
    }

    private static byte[] Draw(SKBitmap picture, SKEncodedOrigin origin, int width, int height)
    {
        var isTurned = origin >= SKEncodedOrigin.LeftTop;
        var size = isTurned ? new SKSizeI(height, width) : new SKSizeI(width, height);
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.Concat(Upright(origin, width, height));
        surface.Canvas.Scale(width / (float)picture.Width, height / (float)picture.Height);

        // Far smaller needs the steps between, otherwise fine lines flicker; a little smaller stays sharp without them.
        var sampling = picture.Width > 2 * width
            ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            : new SKSamplingOptions(SKCubicResampler.Mitchell);
        using var image = SKImage.FromBitmap(picture);
        surface.Canvas.DrawImage(image, 0, 0, sampling);

        using var upright = surface.Snapshot();
        using var jpeg = upright.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return jpeg.ToArray();
    }

    /// <summary>Turns a picture of this size as the camera was held. The names tell where its first row and column belong.</summary>
    private static SKMatrix Upright(SKEncodedOrigin origin, float width, float height) => origin switch
    {
        SKEncodedOrigin.TopRight => new SKMatrix(-1, 0, width, 0, 1, 0, 0, 0, 1),
        SKEncodedOrigin.BottomRight => new SKMatrix(-1, 0, width, 0, -1, height, 0, 0, 1),
        SKEncodedOrigin.BottomLeft => new SKMatrix(1, 0, 0, 0, -1, height, 0, 0, 1),
        SKEncodedOrigin.LeftTop => new SKMatrix(0, 1, 0, 1, 0, 0, 0, 0, 1),
        SKEncodedOrigin.RightTop => new SKMatrix(0, -1, height, 1, 0, 0, 0, 0, 1),
        SKEncodedOrigin.RightBottom => new SKMatrix(0, -1, height, -1, 0, width, 0, 0, 1),
        SKEncodedOrigin.LeftBottom => new SKMatrix(0, 1, 0, -1, 0, width, 0, 0, 1),
        _ => SKMatrix.Identity,
    };
}
