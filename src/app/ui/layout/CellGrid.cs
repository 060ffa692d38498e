using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Rows of equal cells. The gaps are <c>ItemSpacing</c> and <c>LineSpacing</c>.</summary>
public abstract class CellGrid : WrapPanel
{
    protected override Type StyleKeyOverride => typeof(WrapPanel);

    /// <summary>The cell that fits the given width.</summary>
    protected abstract Size FitCell(double width);

    protected override Size MeasureOverride(Size constraint)
    {
        if (double.IsFinite(constraint.Width))
        {
            var cell = FitCell(constraint.Width);
            (ItemWidth, ItemHeight) = (Math.Max(0, cell.Width), Math.Max(0, cell.Height));
        }

        return base.MeasureOverride(constraint);
    }
}

/// <summary>A fixed number of columns that fills the width; the height of the cells follows by a ratio.</summary>
public class AutoCellSize : CellGrid
{
    public static readonly StyledProperty<int> ColumnCountProperty =
        AvaloniaProperty.Register<AutoCellSize, int>(nameof(ColumnCount), 1, validate: count => count > 0);

    public static readonly StyledProperty<double> WidthToHeightProperty =
        AvaloniaProperty.Register<AutoCellSize, double>(nameof(WidthToHeight), 1, validate: ratio => ratio > 0);

    static AutoCellSize() => AffectsMeasure<AutoCellSize>(ColumnCountProperty, WidthToHeightProperty);

    public int ColumnCount
    {
        get => GetValue(ColumnCountProperty);
        set => SetValue(ColumnCountProperty, value);
    }

    /// <summary>Cell width by cell height.</summary>
    public double WidthToHeight
    {
        get => GetValue(WidthToHeightProperty);
        set => SetValue(WidthToHeightProperty, value);
    }

    public void RefreshCellSize() => InvalidateMeasure();

    protected override Size FitCell(double width)
    {
        var cell = Math.Truncate((width - ItemSpacing * (ColumnCount - 1)) / ColumnCount);
        return new Size(cell, Math.Truncate(cell / WidthToHeight));
    }
}
