using Pelvora.Core;
using SkiaSharp;

namespace Pelvora.Reports;

/// <summary>A picture in the size in which it is printed, in points.</summary>
internal sealed record PrintedPicture(byte[] Jpeg, int Width, int Height)
{
    /// <summary>Made smaller until it fits, never larger. Null when it cannot be read.</summary>
    public static PrintedPicture? Fit(byte[]? picture, double maxWidth, double maxHeight)
    {
        if (picture is null || SKBitmap.DecodeBounds(picture) is not { Width: > 0, Height: > 0 } size)
            return null;

        var scale = Math.Min(1, Math.Min(maxWidth / size.Width, maxHeight / size.Height));
        var (width, height) = (Math.Max(1, (int)Math.Round(size.Width * scale)), Math.Max(1, (int)Math.Round(size.Height * scale)));
        return picture.GetScaledImage2ByteArray(width) is { } jpeg ? new PrintedPicture(jpeg, width, height) : null;
    }
}
