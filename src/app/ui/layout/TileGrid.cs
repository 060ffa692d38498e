using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>
/// Equal cells in rows. Cells exist only for what is visible: one that leaves at the top comes back at the bottom with
/// another item. Arrow keys lead from cell to cell, also to those that do not exist yet.
/// </summary>
public sealed class TileGrid : Panel, ICustomKeyboardNavigation
{
    private IReadOnlyList<object> m_items = [];
    private Rect m_viewport;
    private int m_columns = 1;
    private double m_cellHeight = 72;
    private int m_first;
    private int m_count;
    private int m_focused;

    public TileGrid()
    {
        Focusable = true;
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Once);
        EffectiveViewportChanged += OnViewportChanged;
        GotFocus += (_, e) => m_focused = CellWith(e.Source) is { } cell ? m_first + Children.IndexOf(cell) : m_focused;
    }

    /// <summary>Makes one cell; it is given its item as data context.</summary>
    public Func<Control> CreateCell { get; set; } = () => new ContentControl();

    public double Gap { get; set; }

    public int Columns => m_columns;

    public double CellHeight => m_cellHeight;

    public IReadOnlyList<object> Items
    {
        get => m_items;
        set
        {
            m_items = value;
            IsTabStop = value.Count > 0;
            m_focused = Math.Clamp(m_focused, 0, Math.Max(0, value.Count - 1));
            Release();
            InvalidateMeasure();
        }
    }

    /// <summary>The rows that the items take, the last one perhaps not full.</summary>
    private int Rows => (m_items.Count + m_columns - 1) / m_columns;

    private double Pitch => m_cellHeight + Gap;

    public void SetCells(int columns, double height)
    {
        if ((columns, height) == (m_columns, m_cellHeight))
            return;
        (m_columns, m_cellHeight) = (columns, height);
        InvalidateMeasure();
    }

    public double CellWidth(double width, int columns) => Math.Max(0, Math.Truncate((width - Gap * (columns - 1)) / columns));

    /// <summary>Gives up what the cells hold, for the time the grid is not shown. Setting the items brings them back.</summary>
    public void Release()
    {
        m_count = 0;
        foreach (var cell in Children)
            Hide(cell);
    }

    /// <summary>The keys go on from the cell that was used last.</summary>
    public void FocusLast()
    {
        if (m_items.Count > 0)
            KeyboardFocus.Return(Realize(m_focused));
    }

    /// <summary>Tab enters at the cell that was used last, and leaves from any of them.</summary>
    (bool handled, IInputElement? next) ICustomKeyboardNavigation.GetNext(IInputElement element, NavigationDirection direction)
    {
        if (direction is not (NavigationDirection.Next or NavigationDirection.Previous) || m_items.Count == 0)
            return default;
        return element == this || CellWith(element) is not null ? default : (true, Realize(m_focused));
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var width = double.IsFinite(availableSize.Width) ? availableSize.Width : 0;
        ShowVisible();
        var cell = new Size(CellWidth(width, m_columns), m_cellHeight);
        for (var i = 0; i < m_count; i++)
            Children[i].Measure(cell);
        return new Size(width, Math.Max(0, Rows * Pitch - Gap));
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        for (var i = 0; i < m_count; i++)
            Children[i].Arrange(PlaceOf(m_first + i, finalSize.Width));
        return finalSize;
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        var rowsOnScreen = Math.Max(1, (int)(m_viewport.Height / Pitch));
        var target = e.Key switch
        {
            Key.Left => m_focused - 1,
            Key.Right => m_focused + 1,
            Key.Up => m_focused - m_columns,
            Key.Down => m_focused + m_columns,
            Key.PageUp => Math.Max(m_focused % m_columns, m_focused - rowsOnScreen * m_columns),
            Key.PageDown => Math.Min(m_items.Count - 1, m_focused + rowsOnScreen * m_columns),
            Key.Home => 0,
            Key.End => m_items.Count - 1,
            _ => -1,
        };
        if (e.Handled || e.KeyModifiers != KeyModifiers.None || target < 0 || target >= m_items.Count)
            return;

        Realize(target)?.Focus(NavigationMethod.Directional);
        e.Handled = true;
    }

    private Rect PlaceOf(int index, double width)
    {
        var cell = CellWidth(width, m_columns);
        return new Rect(index % m_columns * (cell + Gap), index / m_columns * Pitch, cell, m_cellHeight);
    }

    private Control? CellWith(object? element) =>
        (element as Visual)?.GetSelfAndVisualAncestors().OfType<Control>().FirstOrDefault(control => control.Parent == this);

    /// <summary>Scrolls to an item and returns what takes the keys there: its cell, or else a button in it.</summary>
    private Control? Realize(int index)
    {
        this.BringIntoView(PlaceOf(index, Bounds.Width).Inflate(Gap));
        UpdateLayout();
        if (index < m_first || index >= m_first + m_count)
            return null;
        var cell = Children[index - m_first];
        return cell.Focusable ? cell : cell.GetVisualDescendants().OfType<Button>().FirstOrDefault(button => button.IsEffectivelyVisible && button.Focusable);
    }

    private void OnViewportChanged(object? sender, EffectiveViewportChangedEventArgs e)
    {
        m_viewport = e.EffectiveViewport;
        if (VisibleRange() != (m_first, m_count))
            InvalidateMeasure();
    }

    private (int First, int Count) VisibleRange()
    {
        if (m_viewport.Height <= 0 || m_viewport.Bottom <= 0)
            return (0, 0);
        var firstRow = Math.Clamp((int)(m_viewport.Top / Pitch), 0, Rows);
        var endRow = Math.Clamp((int)Math.Ceiling(m_viewport.Bottom / Pitch), firstRow, Rows);
        var first = firstRow * m_columns;
        return (first, Math.Min(endRow * m_columns, m_items.Count) - first);
    }

    /// <summary>Children are the visible cells in their order, and behind them the spare ones.</summary>
    private void ShowVisible()
    {
        var (first, count) = VisibleRange();
        if (first >= m_first + m_count || first + count <= m_first)
            (m_first, m_count) = (first, 0);

        // What leaves becomes spare, and what comes takes from the spare ones.
        for (; m_first < first; m_first++, m_count--)
            Children.Move(0, Children.Count - 1);
        m_count = Math.Min(m_count, first + count - m_first);
        for (; m_first > first; m_first--, m_count++)
            Show(0, m_first - 1);
        for (; m_count < count; m_count++)
            Show(m_count, m_first + m_count);

        for (var i = m_count; i < Children.Count; i++)
            Hide(Children[i]);
    }

    private void Show(int place, int index)
    {
        if (Children.Count == m_count)
            Children.Add(CreateCell());
        var cell = Children[^1];
        if (place < Children.Count - 1)
            Children.Move(Children.Count - 1, place);
        LeaveFocus(cell);
        cell.DataContext = m_items[index];
        cell.IsVisible = true;
        AutomationProperties.SetPositionInSet(cell, index + 1);
        AutomationProperties.SetSizeOfSet(cell, m_items.Count);
    }

    private void Hide(Control cell)
    {
        LeaveFocus(cell);
        cell.IsVisible = false;
        cell.DataContext = null;
    }

    // The keys go on from the same item, not from the one that this cell shows next.
    private void LeaveFocus(Control cell)
    {
        if (cell.IsKeyboardFocusWithin)
            Focus();
    }
}
