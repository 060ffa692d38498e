using SkiaSharp;
using ZXing;
using ZXing.QrCode;

namespace Pelvora.Tests.Ui;

/// <summary>A QR code on a label, photographed at an angle, a little out of focus and in uneven light.</summary>
internal static class CodePhoto
{
    private const int Width = 2000;
    private const int Height = 1500;

    /// <param name="tilt">0 from the front; at 0.5 the far side of the label is a good third shorter.</param>
    public static byte[] Take(string text, float tilt)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        var canvas = surface.Canvas;
        using var light = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(Width, Height), [SKColors.DarkGray, SKColors.DimGray], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(light);

        var code = new QRCodeWriter().encode(text, BarcodeFormat.QR_CODE, 0, 0);
        using var label = new SKBitmap(code.Width, code.Height);
        for (var y = 0; y < code.Height; y++)
        {
            for (var x = 0; x < code.Width; x++)
                label.SetPixel(x, y, code[x, y] ? new SKColor(50, 50, 50) : new SKColor(205, 205, 195));
        }

        // Turned by 20 degrees, its right side farther away.
        canvas.Translate(600, 250);
        canvas.RotateDegrees(20);
        canvas.Scale(900f / code.Width);
        canvas.Concat(new SKMatrix(1, 0, 0, 0, 1, 0, tilt / code.Width, 0.1f / code.Width, 1));
        using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(0.1f, 0.1f) };
        using var image = SKImage.FromBitmap(label);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), blur);

        using var photo = surface.Snapshot();
        using var jpeg = photo.Encode(SKEncodedImageFormat.Jpeg, 80);
        return jpeg.ToArray();
    }
}
