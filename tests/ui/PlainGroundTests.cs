/*
 * Tests that FindGround returns the plain colour around a drawing and null for a picture without
 * such a ground, using two painted pictures that pass through JPEG first.
 */
using Avalonia;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class PlainGroundTests
{
    [AvaloniaTheory]
    [InlineData(100, 60, true)] // a drawing in the middle of its paper
    [InlineData(0, 300, false)] // a lawn below the sky
    public void ADrawingIsToldFromAPhoto(double left, double top, bool isDrawing)
    {
        using var drawn = new RenderTargetBitmap(new PixelSize(600, 400));
        using (var context = drawn.CreateDrawingContext())
        {
            context.FillRectangle(Brushes.White, new Rect(0, 0, 600, 400));
            // With 100 and 60 the green is 400 x 280 with white on all sides; with 0 and 300 it is
            // a strip of 600 x 100 that touches three edges.
            context.FillRectangle(Brushes.SeaGreen, new Rect(left, top, 600 - 2 * left, 400 - top - (isDrawing ? top : 0)));
        }

        using var stored = new Bitmap(new MemoryStream(drawn.ToJpeg(70)));
        Assert.Equal(isDrawing ? Colors.White : null, stored.FindGround());
    }
}
