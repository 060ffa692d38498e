using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>The cells of a row, one a column. What comes behind them takes the whole row.</summary>
internal sealed class GridCells : Panel
{
    private readonly int m_count;

    public GridCells(IReadOnlyList<Spalte> spalten)
    {
        m_count = spalten.Count;
        Breiten = new Spaltenbreiten(spalten);
    }

    /// <summary>The table gives all rows of a kind the same.</summary>
    public Spaltenbreiten Breiten
    {
        get;
        set
        {
            field?.Changed -= InvalidateMeasure;
            field = value;
            value.Changed += InvalidateMeasure;
        }
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var height = 0.0;
        foreach (var (index, cell) in Children.Index())
        {
            cell.Measure(new Size(Spaltenbreiten.Groesste, availableSize.Height));
            height = Math.Max(height, cell.DesiredSize.Height);
            if (index < m_count)
                Breiten.Widen(index, cell.DesiredSize.Width);
        }

        return new Size(Breiten.Summe, height);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var left = 0.0;
        foreach (var (cell, width) in Children.Zip(Breiten.Spread()))
        {
            cell.Arrange(new Rect(left, 0, width, finalSize.Height));
            left += width;
        }

        foreach (var cell in Children.Skip(m_count))
            cell.Arrange(new Rect(finalSize));
        return finalSize;
    }
}
