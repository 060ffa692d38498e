/*
 * Checks that the main window takes exactly the size of a screen given in pixels, converted to
 * units by the scaling: 1280 by 760 at 2 gives 640 by 380.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class TabletScreenTests
{
    [AvaloniaTheory]
    [InlineData(1280, 760, 1)]
    [InlineData(1280, 760, 2)] // less than the least size of the window
    [InlineData(800, 1240, 2.5)]
    public void TheWindowIsNeverLargerThanATabletsScreen(int width, int height, double scaling)
    {
        using var window = new TestWindow(new MainWindow());
        // Find looks only below the window, so the window itself is reached through a layer inside
        // it.
        var program = (Window)TopLevel.GetTopLevel(window.Find<TopLayer>())!;
        program.FitScreen(new PixelRect(0, 0, width, height), scaling);
        window.Settle();
        Assert.Equal(new Size(width, height) / scaling, program.Bounds.Size);
    }
}
