using Avalonia;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Pelvora.Ui;

/// <summary>
/// A vertical list that comes to rest on a whole item, which is then selected. Fingers and the mouse drag it; a tap, the
/// mouse wheel and the arrow keys choose an item. With the class <c>wheel</c> the selected item stands in the middle.
/// </summary>
public partial class ScrollList : ListBox
{
    public static readonly StyledProperty<double> ItemHeightProperty =
        AvaloniaProperty.Register<ScrollList, double>(nameof(ItemHeight), 40);

    private const double SlowestCoasting = 50;
    private const double PageStep = 50;

    private ScrollViewer? m_scroll;
    private ScrollSettling? m_settling;
    private Peer? m_peer;
    private bool m_moved;
    private int m_gesture;

    public ScrollList()
    {
        AutoScrollToSelectedItem = false;
        SelectionChanged += OnSelectionChanged;
        AddHandler(ScrollGestureEvent, OnScrollGesture, RoutingStrategies.Bubble, true);
        AddHandler(ScrollGestureEndedEvent, (_, _) => SettleSlowly(), RoutingStrategies.Bubble, true);
        AddHandler(PointerWheelChangedEvent, OnWheel, RoutingStrategies.Tunnel);
        AddHandler(KeyDownEvent, OnKey, RoutingStrategies.Tunnel);
        AddMouseDrag();
    }

    /// <summary>Another item is selected; while the list is moved, not before it has come to rest.</summary>
    public event Action<int>? OnIndexChanged;

    /// <summary>The item that is selected already was tapped.</summary>
    public event Action? OnSelectedTapped;

    public double ItemHeight
    {
        get => GetValue(ItemHeightProperty);
        set => SetValue(ItemHeightProperty, value);
    }

    /// <summary>-1 is none. Asking for it lets a moving list settle at once.</summary>
    public new int SelectedIndex
    {
        get
        {
            Settle();
            return base.SelectedIndex;
        }
        set => SelectIndex(value);
    }

    protected override Type StyleKeyOverride => typeof(ListBox);

    private int NearestIndex =>
        Math.Clamp((int)Math.Round(m_scroll!.Offset.Y / ItemHeight, MidpointRounding.ToEven), 0, ItemCount - 1);

    /// <summary>Stands on the item at once. An index outside the list changes nothing.</summary>
    public void SelectIndex(int index)
    {
        if (index < 0 || index >= ItemCount)
            return;
        KeepKeyboard();
        base.SelectedIndex = index;
        Align();
    }

    /// <summary>Ends a movement on the nearest item.</summary>
    public void Settle()
    {
        if (m_moved && ItemCount > 0)
            SelectIndex(NearestIndex);
    }

    protected override Control CreateContainerForItemOverride(object? item, int index, object? recycleKey) => new Row();

    protected override AutomationPeer OnCreateAutomationPeer() => m_peer = new Peer(this);

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        m_scroll = e.NameScope.Get<ScrollViewer>("PART_ScrollViewer");
        m_scroll.VerticalSnapPointsType = SnapPointsType.None;
        m_scroll.ScrollChanged += OnScrollChanged;
        _ = new ScrollVelocityLimiter(m_scroll, SlowestCoasting);
        m_settling = new ScrollSettling(m_scroll);
        m_settling.OnFinished += Settle;
    }

    private void OnSelectionChanged(object? sender, SelectionChangedEventArgs e)
    {
        Align();
        if (base.SelectedIndex >= 0)
            OnIndexChanged?.Invoke(base.SelectedIndex);
    }

    // The first layout, other items or another height: the selected item keeps its place.
    private void OnScrollChanged(object? sender, ScrollChangedEventArgs e)
    {
        m_peer?.TellRows();
        if (!m_moved && (e.ExtentDelta != default || e.ViewportDelta != default))
            Align();
    }

    // A row that has the keyboard would take it along out of the view. The page around the list stays where it is.
    private void KeepKeyboard()
    {
        if (!IsKeyboardFocusWithin || IsFocused)
            return;
        AddHandler(RequestBringIntoViewEvent, Stay);
        Focus();
        RemoveHandler(RequestBringIntoViewEvent, Stay);

        static void Stay(object? sender, RequestBringIntoViewEventArgs e) => e.Handled = true;
    }

    private void Align()
    {
        m_settling?.Remove();
        m_moved = false;
        if (m_scroll is not null && base.SelectedIndex >= 0)
            m_scroll.Offset = m_scroll.Offset.WithY(base.SelectedIndex * ItemHeight);
    }

    private void OnScrollGesture(object? sender, ScrollGestureEventArgs e)
    {
        // A list that was asked for its item on the way stays there until it is touched again.
        if (e.Id == m_gesture && !m_moved)
        {
            e.ShouldEndScrollGesture = true;
            Align();
            return;
        }

        m_settling?.Remove();
        KeepKeyboard();
        (m_gesture, m_moved) = (e.Id, true);
    }

    private void OnWheel(object? sender, PointerWheelEventArgs e)
    {
        e.Handled = true;
        // Whoever scrolls a page past the list must not change what is selected there.
        if (!IsKeyboardFocusWithin && this.FindAncestorOfType<ScrollViewer>() is { ScrollBarMaximum.Y: > 0 } page)
            page.Offset = page.Offset.WithY(Math.Clamp(page.Offset.Y - e.Delta.Y * PageStep, 0, page.ScrollBarMaximum.Y));
        else
            SelectIndex(SelectedIndex - Math.Sign(e.Delta.Y));
    }

    // With these keys the list itself would turn, and leave selected what is no longer in the middle.
    private void OnKey(object? sender, KeyEventArgs e)
    {
        Settle();
        if (e.Key is Key.PageUp or Key.PageDown)
        {
            var rows = (int)(m_scroll!.Viewport.Height / ItemHeight);
            SelectIndex(Math.Max(0, Math.Min(ItemCount - 1, SelectedIndex + (e.Key == Key.PageDown ? rows : -rows))));
            e.Handled = true;
        }

        e.Handled |= e.KeyModifiers.HasFlag(KeyModifiers.Control) && e.Key is Key.Up or Key.Down or Key.Home or Key.End;
    }

    private void SettleSlowly()
    {
        if (m_moved && ItemCount > 0)
            m_settling?.Initialize(NearestIndex * ItemHeight);
    }

    /// <summary>The last bit to the item, one unit in each fixed step.</summary>
    private sealed class ScrollSettling(ScrollViewer scroll) : StepChange(scroll)
    {
        public event Action? OnFinished
        {
            add => Arrived += value;
            remove => Arrived -= value;
        }

        protected override double Value
        {
            get => scroll.Offset.Y;
            set => scroll.Offset = scroll.Offset.WithY(value);
        }

        public void Initialize(double target) => Begin(target, 1);
    }

    /// <summary>Screen readers hear that other rows are on show, or they keep reading the first ones.</summary>
    private sealed class Peer(ScrollList owner) : ListBoxAutomationPeer(owner)
    {
        public void TellRows() => RaiseChildrenChangedEvent();
    }

    /// <summary>The item in the middle is selected already: Enter belongs to whoever shows the list.</summary>
    private sealed class Row : ListBoxItem
    {
        protected override Type StyleKeyOverride => typeof(ListBoxItem);

        protected override void OnKeyDown(KeyEventArgs e)
        {
            if (e.Key != Key.Enter)
                base.OnKeyDown(e);
        }
    }
}
