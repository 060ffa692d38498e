using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;

namespace Pelvora.Ui;

/// <summary>A list of rows that hold further rows. It stands in whatever scrolls it.</summary>
public sealed class TreeView : UserControl
{
    public const double RowHeight = 50;

    private readonly TreeViewRoot m_root;
    private readonly TileGrid m_grid = new();
    private List<TreeViewChild>? m_rows;
    private bool m_isShown;

    public TreeView()
    {
        m_root = new TreeViewRoot(this);
        m_root.OnOpenedClosed += _ => OnTreeViewHeightChanged?.Invoke();
        m_grid.CreateCell = _ => new TreeViewRow(OffsetPerLevel);
        m_grid.SetCells(1, RowHeight);
        Content = m_grid;
    }

    /// <summary>Rows were opened or closed.</summary>
    public event Action? OnTreeViewHeightChanged;

    /// <summary>How far each level is set in.</summary>
    public double OffsetPerLevel { get; set; } = 30;

    /// <summary>The rows of the top level.</summary>
    public IReadOnlyList<TreeViewChild> Children => m_root.Children;

    /// <summary>All rows that no closed one hides, from top to bottom.</summary>
    public IReadOnlyList<TreeViewChild> Rows => OpenRows;

    private List<TreeViewChild> OpenRows
    {
        get
        {
            if (m_rows is null)
                m_root.CollectOpen(m_rows = []);
            return m_rows;
        }
    }

    public void AddChild(TreeViewChild? row) => m_root.AddChild(row);

    public void OpenAll()
    {
        foreach (var row in Children)
            row.Open(true);
        OnTreeViewHeightChanged?.Invoke();
    }

    public void CloseAll()
    {
        foreach (var row in Children)
            row.Close(true);
        OnTreeViewHeightChanged?.Invoke();
    }

    public void Clear() => m_root.DeleteChildren();

    /// <summary>Scrolls until the row can be seen, with the one above it and below it.</summary>
    public void ScrollTo(TreeViewChild row)
    {
        UpdateLayout();
        var index = OpenRows.IndexOf(row);
        if (index >= 0)
            m_grid.BringIntoView(new Rect(0, index * RowHeight, 1, RowHeight).Inflate(new Thickness(0, RowHeight)));
    }

    internal void Invalidate()
    {
        (m_rows, m_isShown) = (null, false);
        InvalidateMeasure();
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        if (!m_isShown)
        {
            m_isShown = true;
            // Pressed beside the titles, the list has the focus itself: no row to keep it on.
            var hadFocus = m_grid is { IsKeyboardFocusWithin: true, IsFocused: false };
            m_grid.Items = Rows;
            if (hadFocus)
                Dispatcher.UIThread.Post(m_grid.FocusLast);
        }

        return base.MeasureOverride(availableSize);
    }
}
