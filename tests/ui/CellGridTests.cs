/*
 * Lays out four empty borders in the two grid panels at a given width and compares the bounds that
 * Arrange reads back from a shown window.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class CellGridTests
{
    [AvaloniaFact]
    public void AFixedNumberOfColumnsFillsTheWidth()
    {
        var grid = new AutoCellSize { ColumnCount = 3, WidthToHeight = 1.5, ItemSpacing = 10 };
        // The gaps come off first: (980 - 2 * 10) / 3 = 320, and 320 / 1.5 gives 213. ItemSpacing
        // adds nothing between rows.
        Assert.Equal([new Rect(0, 0, 320, 213), new Rect(330, 0, 320, 213), new Rect(660, 0, 320, 213), new Rect(0, 213, 320, 213)],
            Arrange(grid, 980));
    }

    [AvaloniaTheory]
    [InlineData(1000, 20, 320)]
    [InlineData(1000, 60, 470)] // three and their gaps do not fit
    [InlineData(250, 20, 250)]
    public void AsManyColumnsAsFit(double width, double gap, double cell)
    {
        // At a gap of 20 three cells need 940 and stretch to 320; at 60 they would need 1020, so
        // two remain. Below the minimum width one column is kept.
        var grid = new DynamicGridLayout { MinCellWidth = 300, ItemSpacing = gap };
        Assert.Equal(new Rect(0, 0, cell, 150), Arrange(grid, width)[0]);
    }

    [AvaloniaFact]
    public void ImpossibleSettingsAreRefused()
    {
        var grid = new DynamicGridLayout { CurrentScaleType = DynamicGridLayout.ScaleType.ByColumnCount, ColumnCount = 2 };
        grid.ColumnCount = 0;
        grid.ColumnCount = 101;
        grid.CellHeight = -5;
        // The refused 0, 101 and -5 leave two columns and the height of 150.
        Assert.Equal(new Rect(0, 0, 500, 150), Arrange(grid, 1000)[0]);
    }

    private static Rect[] Arrange(Panel grid, double width)
    {
        grid.Children.AddRange([new Border(), new Border(), new Border(), new Border()]);
        var window = new Window { Content = grid, Width = width, Height = 900 };
        window.Show();
        window.UpdateLayout();
        window.Close();
        return [.. grid.Children.Select(child => child.Bounds)];
    }
}
