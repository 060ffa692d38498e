/*
 * Tests PictureReduction.Reduce, which takes the bytes of a picture file and returns those to be
 * stored, or null if they cannot be read as a picture. The tests feed it generated JPEG files, a
 * PNG and damaged data, then decode the result to check its size and some of its pixels.
 * CameraManager.MaxPictureWidth is the limit passed each time, and the expected sizes show that it
 * applies to the longer side, whether that is width or height.
 */
using Pelvora.Photos;
using Pelvora.Tests.Photos;
using Pelvora.Ui;
using SkiaSharp;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class PictureReductionTests
{
    /// <summary>
    /// The shorter side is scaled and cut: 720 * 1280 / 1281 is 719.4 and becomes 719. It does not
    /// fall below 1: 3 * 1280 / 9000 is 0.4 and becomes 1.
    /// </summary>
    [Theory]
    [InlineData(4000, 3000, 1280, 960)]
    [InlineData(3000, 4000, 960, 1280)]
    [InlineData(1281, 720, 1280, 719)] // cut, not rounded
    [InlineData(1280, 1281, 1279, 1280)]
    [InlineData(2000, 2000, 1280, 1280)]
    [InlineData(9000, 3, 1280, 1)]
    public void TheLongerSideOfALargePictureComesDownTo1280(int width, int height, int newWidth, int newHeight)
    {
        using var stored = SKBitmap.Decode(PictureReduction.Reduce(TestPicture.Jpeg(width, height), CameraManager.MaxPictureWidth));
        Assert.Equal((newWidth, newHeight), (stored.Width, stored.Height));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(40, 30)]
    public void ASmallUprightPictureKeepsItsBytes(int width, int height)
    {
        var file = TestPicture.Jpeg(width, height);
        // The very same array must come back, not an equal copy, so a small picture is not encoded
        // again and loses no quality.
        Assert.Same(file, PictureReduction.Reduce(file, CameraManager.MaxPictureWidth));
    }

    // The picture has a red corner at its top left; each orientation tells where the camera wants to see it.
    [Theory]
    [InlineData(1, 400, 200, 0, 0)]
    [InlineData(2, 400, 200, 1, 0)]
    [InlineData(3, 400, 200, 1, 1)]
    [InlineData(4, 400, 200, 0, 1)]
    [InlineData(5, 200, 400, 0, 0)]
    [InlineData(6, 200, 400, 1, 0)]
    [InlineData(7, 200, 400, 1, 1)]
    [InlineData(8, 200, 400, 0, 1)]
    public void APictureStandsAsTheCameraWasHeld(int orientation, int width, int height, int right, int bottom)
    {
        using var stored = SKBitmap.Decode(PictureReduction.Reduce(TestPicture.Jpeg(400, 200, orientation), CameraManager.MaxPictureWidth));
        Assert.Equal((width, height), (stored.Width, stored.Height));
        for (var corner = 0; corner < 4; corner++)
        {
            // Corners 0 to 3 are top left, top right, bottom left and bottom right. Each is
            // sampled 20 pixels inside the edges, and only the expected one may be more red than
            // blue. Orientations 5 to 8 also swap width and height.
            var (x, y) = (corner % 2, corner / 2);
            var color = stored.GetPixel(x == 0 ? 20 : width - 20, y == 0 ? 20 : height - 20);
            Assert.Equal((x, y) == (right, bottom), color.Red > color.Blue);
        }
    }

    [Fact]
    public void ATransparentPictureLiesOnWhite()
    {
        // Nothing is drawn on it. At 2000 wide it has to be scaled down to 1280 x 640, so the
        // pixel read below lies well inside the result.
        using var picture = new SKBitmap(2000, 1000, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stored = SKBitmap.Decode(PictureReduction.Reduce(png.ToArray(), CameraManager.MaxPictureWidth));
        Assert.Equal(SKColors.White, stored.GetPixel(600, 300));
    }

    [Fact]
    public void WhatIsNoPictureIsRefused()
    {
        var jpeg = TestPicture.Jpeg(400, 200);
        var huge = TestPicture.Jpeg(400, 200);
        // Each number takes two bytes, the high one first: 0, 200 is 200 and 1, 144 is 256 + 144 =
        // 400.
        var size = huge.AsSpan().IndexOf((byte[])[0, 200, 1, 144]); // height and width in the header
        ((byte[])[40, 0, 40, 0]).CopyTo(huge, size); // 10,240 each
        // No bytes at all, another file type, a JPEG that ends after 20 bytes, one without its
        // last third, and one that claims a huge size. Each must give null rather than an
        // exception or half a picture.
        foreach (var file in (byte[][])[[], "%PDF-1.7"u8.ToArray(), jpeg[..20], jpeg[..^(jpeg.Length / 3)], huge])
            Assert.Null(PictureReduction.Reduce(file, CameraManager.MaxPictureWidth));
    }
}
