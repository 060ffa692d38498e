using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>
/// One photo at a time, side by side on a strip that is dragged and comes to rest on a whole photo. The mouse wheel and the
/// arrow keys turn to the next one. Only the photo shown and its two neighbours are in memory.
/// </summary>
public sealed class FotoScroller : Panel
{
    private const double SpaceBetweenItems = 20;
    private const double StepShare = 0.08;

    private readonly Settling m_settling;
    private readonly Dictionary<int, StoredPicture> m_pages = [];
    private IReadOnlyList<Func<byte[]?>> m_fotos = [];
    private double m_position;
    private IPointer? m_pointer;
    private double m_dragStart;
    private bool m_isDragging;

    public FotoScroller()
    {
        m_settling = new Settling(this);
        Focusable = true;
        ClipToBounds = true;
        Background = Brushes.Transparent;
    }

    /// <summary>The strip has come to rest on a photo, perhaps the same one.</summary>
    public event Action<int>? SelectedIndexChanged;

    /// <summary>The photo on show; the nearest one while the strip moves.</summary>
    public int SelectedIndex { get; private set; } = -1;

    /// <summary>How far the strip is moved: 0 shows the first photo, negative values the later ones.</summary>
    public double Position
    {
        get => m_position;
        private set
        {
            m_position = Math.Clamp(value, GetPositionOfIndex(m_fotos.Count - 1), 0);
            ShowPages();
            InvalidateArrange();
        }
    }

    private double PageWidth => Bounds.Width + SpaceBetweenItems;

    /// <param name="fotos">Each reads its encoded picture.</param>
    public void Initialize(IReadOnlyList<Func<byte[]?>> fotos, int selectedIndex)
    {
        m_fotos = fotos;
        SelectIndex(selectedIndex);
    }

    /// <summary>Stands on a photo at once; beyond the ends on the first or last one.</summary>
    public void SelectIndex(int index)
    {
        if (m_fotos.Count == 0)
            return;
        m_settling.Remove();
        SelectedIndex = Math.Clamp(index, 0, m_fotos.Count - 1);
        Position = GetPositionOfIndex(SelectedIndex);
        SelectedIndexChanged?.Invoke(SelectedIndex);
    }

    public double GetPositionOfIndex(int index) => -Math.Max(0, index) * PageWidth;

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var page in Children)
            page.Measure(availableSize);
        return default;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        foreach (var (index, page) in m_pages)
            page.Arrange(new Rect(finalSize).Translate(new Vector(m_position + index * (finalSize.Width + SpaceBetweenItems), 0)));
        return finalSize;
    }

    /// <summary>After a turn of the window the same photo stands there.</summary>
    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        if (e.WidthChanged && SelectedIndex >= 0)
            SelectIndex(SelectedIndex);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        if (m_pointer is not null || !e.Properties.IsLeftButtonPressed)
            return;
        Focus();
        m_settling.Remove();
        m_pointer = e.Pointer;
        m_dragStart = e.GetPosition(this).X - m_position;
        e.Pointer.Capture(this);
        e.PreventGestureRecognition();
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        if (e.Pointer != m_pointer)
            return;
        var position = e.GetPosition(this).X - m_dragStart;
        m_isDragging |= Math.Abs(position - m_position) > DpCanvasScaler.DragThreshold / DpCanvasScaler.ScaleFactor;
        if (m_isDragging)
            Position = position;
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        e.Pointer.Capture(null);
    }

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e)
    {
        base.OnPointerCaptureLost(e);
        if (e.Pointer != m_pointer)
            return;
        (m_pointer, m_isDragging) = (null, false);
        CorrectPosition();
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        base.OnPointerWheelChanged(e);
        var way = e.Delta.Y != 0 ? e.Delta.Y : e.Delta.X;
        e.Handled = true;
        SelectIndex(SelectedIndex - Math.Sign(way));
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        int? target = e.Key switch
        {
            Key.Left or Key.PageUp => SelectedIndex - 1,
            Key.Right or Key.PageDown => SelectedIndex + 1,
            Key.Home => 0,
            Key.End => m_fotos.Count - 1,
            _ => null,
        };
        if (target is not { } index)
            return;
        e.Handled = true;
        SelectIndex(index);
    }

    /// <summary>Goes on to the nearest photo. It counts as the selected one already: what is deleted is what is seen.</summary>
    private void CorrectPosition()
    {
        SelectedIndex = (int)Math.Floor(-m_position / PageWidth + 0.5);
        m_settling.Initialize(GetPositionOfIndex(SelectedIndex));
    }

    private void ShowPages()
    {
        var nearest = (int)Math.Round(-m_position / PageWidth);
        foreach (var index in m_pages.Keys.Where(index => Math.Abs(index - nearest) > 1).ToArray())
        {
            m_pages.Remove(index, out var page);
            Children.Remove(page!);
        }

        for (var index = Math.Max(0, nearest - 1); index <= Math.Min(m_fotos.Count - 1, nearest + 1); index++)
        {
            if (m_pages.ContainsKey(index))
                continue;
            var page = new StoredPicture { Stretch = Stretch.Uniform, StretchDirection = StretchDirection.DownOnly, Content = m_fotos[index] };
            m_pages.Add(index, page);
            Children.Add(page);
        }
    }

    /// <summary>The last bit to a whole photo.</summary>
    private sealed class Settling : StepChange
    {
        private readonly FotoScroller m_scroller;

        public Settling(FotoScroller scroller)
            : base(scroller)
        {
            m_scroller = scroller;
            Arrived += () => scroller.SelectIndex(scroller.SelectedIndex);
        }

        protected override double Value
        {
            get => m_scroller.Position;
            set => m_scroller.Position = value;
        }

        public void Initialize(double target) => Begin(target, (target - Value) * StepShare);
    }
}
