using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Threading;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>
/// Equal cells in rows. Cells exist only for what is visible: one that leaves at the top comes back at the bottom with
/// another item of its kind. Arrow keys lead from cell to cell, also to those that do not exist yet.
/// </summary>
public sealed class TileGrid : Panel, ICustomKeyboardNavigation
{
    private readonly Dictionary<Control, object?> m_kinds = [];
    private IReadOnlyList<object> m_items = [];
    private Rect m_viewport;
    private int m_columns = 1;
    private double m_cellHeight = 72;
    private int m_first;
    private int m_count;
    private int m_focused;
    private double m_focusedX;

    // The cell with the keys has gone for a time. They wait at the grid until it is back.
    private bool m_isAwaited;

    public TileGrid()
    {
        Focusable = true;
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Once);
        EffectiveViewportChanged += OnViewportChanged;
        GotFocus += (_, e) => OnFocused(e.Source as Control);
        AddHandler(PointerPressedEvent, OnPressed, handledEventsToo: true);
        // It has the keys for a cell that was scrolled away: no reason to scroll to its own beginning.
        AddHandler(RequestBringIntoViewEvent, (_, e) => e.Handled |= e.TargetObject == this && e.TargetRect == new Rect(Bounds.Size));
    }

    /// <summary>Makes a cell for an item, which it is given as data context, and later for others of the same kind.</summary>
    public Func<object, Control> CreateCell { get; set; } = _ => new ContentControl();

    /// <summary>Items of different kinds never share a cell.</summary>
    public Func<object, object?> KindOf { get; set; } = _ => null;

    /// <summary>The cells hold fields: Tab goes through all of them, up and down to the one above or below.</summary>
    public bool HasFields { get; set; }

    public double Gap { get; set; }

    public int Columns => m_columns;

    public double CellHeight => m_cellHeight;

    public IReadOnlyList<object> Items
    {
        get => m_items;
        set
        {
            m_items = value;
            SetTabStop();
            m_focused = Math.Clamp(m_focused, 0, Math.Max(0, value.Count - 1));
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
        m_isAwaited |= this is { IsKeyboardFocusWithin: true, IsFocused: false };
        m_count = 0;
        foreach (var cell in Children)
            Hide(cell);
    }

    /// <summary>The keys go on from the cell that was used last.</summary>
    public void FocusLast()
    {
        if (m_items.Count == 0)
            return;
        var cell = Realize(m_focused);
        m_isAwaited = cell is null;
        KeyboardFocus.Give(cell);
    }

    public void FocusCell(int index)
    {
        m_focused = index;
        FocusLast();
    }

    /// <summary>Tab enters at the cell that was used last, and leaves from any of them, or from the last field.</summary>
    (bool handled, IInputElement? next) ICustomKeyboardNavigation.GetNext(IInputElement element, NavigationDirection direction)
    {
        if (direction is not (NavigationDirection.Next or NavigationDirection.Previous) || m_items.Count == 0)
            return default;
        if (element != this && CellWith(element) is null)
            return (true, Realize(m_focused));
        return HasFields && FindField(element, direction == NavigationDirection.Next ? 1 : -1) is { } field ? (true, field) : default;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsKeyboardFocusWithinProperty)
            SetTabStop();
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
        if (e.Handled || e.KeyModifiers != KeyModifiers.None || target < 0 || target >= m_items.Count || (HasFields && e.Key is Key.Left or Key.Right))
            return;

        // A cell may have nothing that takes the keys.
        var step = target < m_focused ? -1 : 1;
        Control? next = null;
        for (; next is null && target >= 0 && target < m_items.Count; target += step)
            next = Realize(target);
        next?.Focus(NavigationMethod.Directional);
        e.Handled = true;
    }

    // The keys enter it as a whole, for its cells may not exist yet. From a cell Shift+Tab does not stop at the grid once more.
    private void SetTabStop() => IsTabStop = m_items.Count > 0 && !IsKeyboardFocusWithin;

    private Rect PlaceOf(int index, double width)
    {
        var cell = CellWidth(width, m_columns);
        return new Rect(index % m_columns * (cell + Gap), index / m_columns * Pitch, cell, m_cellHeight);
    }

    private Control? CellWith(object? element) =>
        (element as Visual)?.GetSelfAndVisualAncestors().OfType<Control>().FirstOrDefault(control => control.Parent == this);

    private void OnFocused(Control? source)
    {
        if (CellWith(source) is not { } cell)
            return;
        m_isAwaited = false;
        m_focused = m_first + Children.IndexOf(cell);
        m_focusedX = MiddleOf(source!);
    }

    // What was pressed in a cell may take no keys. They go on from that cell all the same.
    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        m_isAwaited = false;
        if (CellWith(e.Source) is { } cell)
            m_focused = m_first + Children.IndexOf(cell);
    }

    private double MiddleOf(Control control) => control.TranslatePoint(new Point(control.Bounds.Width / 2, 0), this)?.X ?? 0;

    /// <summary>Scrolls to an item and returns what takes the keys there: its cell, or else a button in it.</summary>
    private Control? Realize(int index)
    {
        if (ShowCell(index) is not { } cell)
            return null;
        return cell.Focusable ? cell : HasFields ? FieldsIn(cell).MinBy(field => Math.Abs(MiddleOf(field) - m_focusedX)) : FieldsIn(cell).FirstOrDefault();
    }

    private Control? ShowCell(int index)
    {
        this.BringIntoView(PlaceOf(index, Bounds.Width).Inflate(Gap));
        UpdateLayout();
        return index < m_first || index >= m_first + m_count ? null : Children[index - m_first];
    }

    private static List<Button> FieldsIn(Control cell) =>
        [.. cell.GetVisualDescendants().OfType<Button>().Where(button => button is { IsEffectivelyVisible: true, IsEffectivelyEnabled: true, Focusable: true })];

    /// <summary>The field before or behind another one, perhaps in a cell that does not exist yet.</summary>
    private Button? FindField(IInputElement element, int step)
    {
        var index = m_focused;
        var fields = CellWith(element) is { } current ? FieldsIn(current) : [];
        var place = element is Button field && fields.IndexOf(field) is var at and >= 0 ? at + step : -1;
        while (place < 0 || place >= fields.Count)
        {
            index += step;
            if (index < 0 || index >= m_items.Count)
                return null;
            fields = ShowCell(index) is { } cell ? FieldsIn(cell) : [];
            place = step > 0 ? 0 : fields.Count - 1;
        }

        return fields[place];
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

    /// <summary>Children are the visible cells in their order, and behind them the spare ones. A cell keeps its item as long as that can be seen.</summary>
    private void ShowVisible()
    {
        (m_first, m_count) = VisibleRange();
        HashSet<object?> visible = new(Enumerable.Range(m_first, m_count).Select(index => m_items[index]), ReferenceEqualityComparer.Instance);
        for (var i = 0; i < m_count; i++)
        {
            var place = FindCell(i, m_items[m_first + i], visible);
            if (place != i)
                Children.Move(place, i);
            Show(Children[i], m_first + i);
        }

        for (var i = m_count; i < Children.Count; i++)
            Hide(Children[i]);
        if (IsKeyboardFocusWithin && Children.FirstOrDefault(cell => cell.IsKeyboardFocusWithin) is { } focused)
            m_focused = m_first + Children.IndexOf(focused);
        if (!m_isAwaited || !IsFocused || m_focused < m_first || m_focused >= m_first + m_count)
            return;
        m_isAwaited = false;
        Dispatcher.UIThread.Post(FocusLast);
    }

    /// <summary>The cell that shows the item already, or else a spare one of its kind.</summary>
    private int FindCell(int from, object item, HashSet<object?> visible)
    {
        var (kind, spare) = (KindOf(item), -1);
        for (var i = from; i < Children.Count; i++)
        {
            if (Children[i].DataContext == item)
                return i;
            if (!visible.Contains(Children[i].DataContext) && Equals(m_kinds[Children[i]], kind))
                spare = i;
        }

        if (spare >= 0)
            return spare;
        var cell = CreateCell(item);
        m_kinds.Add(cell, kind);
        Children.Add(cell);
        return Children.Count - 1;
    }

    private void Show(Control cell, int index)
    {
        if (cell.DataContext != m_items[index])
        {
            LeaveFocus(cell);
            cell.DataContext = m_items[index];
        }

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
