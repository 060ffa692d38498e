/*
 * Works out the cell size that CellGrid asks for when it is measured, either from a least width or
 * from a fixed number of columns. The properties store through Set, which turns down values out of
 * range and otherwise asks for a new measure, so that FitCell runs again.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Avalonia;

namespace Pelvora.Ui;

/// <summary>Cells of a fixed height in as many columns as are wanted, or as fit with a least width.</summary>
public class DynamicGridLayout : CellGrid
{
    private const int MostColumns = 100;

    private ScaleType m_scaleType = ScaleType.ByMinCellWidth;
    private int m_columnCount = 1;
    private double m_minCellWidth = 100;
    private double m_cellHeight = 150;

    public enum ScaleType
    {
        ByMinCellWidth = 0,
        ByColumnCount = 1,
    }

    public ScaleType CurrentScaleType
    {
        get => m_scaleType;
        set => Set(ref m_scaleType, value, true);
    }

    /// <summary>1 to 100; anything else is refused.</summary>
    public int ColumnCount
    {
        get => m_columnCount;
        set => Set(ref m_columnCount, value, value is >= 1 and <= MostColumns, "zwischen 1 & 100 liegen!");
    }

    public double MinCellWidth
    {
        get => m_minCellWidth;
        set => Set(ref m_minCellWidth, value, value > 0, "größer als 0 sein!");
    }

    public double CellHeight
    {
        get => m_cellHeight;
        set => Set(ref m_cellHeight, value, value > 0, "größer als 0 sein!");
    }

    protected override Size FitCell(double width)
    {
        var columns = m_columnCount;
        if (m_scaleType == ScaleType.ByMinCellWidth)
        {
            columns = (int)(width / m_minCellWidth);
            // The division leaves out the gaps: a width of 560, a least width of 280 and gaps of
            // 12 give 2, but two columns need 572, so one remains.
            if (width < columns * m_minCellWidth + (columns - 1) * ItemSpacing)
                columns--;
            // A width below the least one gives 0 columns, which must not reach the division.
            columns = Math.Max(1, columns);
        }

        return new Size((width - (columns - 1) * ItemSpacing) / columns, m_cellHeight);
    }

    private void Set<T>(ref T field, T value, bool isAllowed, string rule = "", [CallerMemberName] string name = "")
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        // A refused value throws nothing: the old one stays, and only the debug output tells.
        if (!isAllowed)
        {
            Debug.WriteLine(name + " muss " + rule);
            return;
        }

        field = value;
        InvalidateMeasure();
    }
}
