using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The place of the data pages, one at a time: beside the plan, upright below it. It slides in with the first and out with the last.</summary>
internal sealed class PropertyContainer : ContainerController
{
    private const double PageWidth = 360;

    // The share of the way in one fixed step.
    private const double SlideSpeed = 0.12;

    private static readonly BoxShadows s_shadow = BoxShadows.Parse("-4 0 30 -4 #591E241A");

    private readonly TranslateTransform m_place = new();
    private readonly ControlMove m_slide;

    public PropertyContainer()
    {
        IsVisible = false;
        RenderTransform = m_place;
        m_place.Changed += (_, _) => OnMoved?.Invoke();
        m_slide = new ControlMove(this) { StepPercentage = SlideSpeed };
        m_slide.OnFinished += () => IsVisible = IsOpen;
        var shadow = new Border();
        SoftShadow.SetShadows(shadow, s_shadow);
        Children.Add(shadow);
        Initialize();
        // The keys come to the fields first, then to the bar above them.
        KeyboardNavigation.SetTabIndex(MainView, 0);
        KeyboardNavigation.SetTabNavigation(MainView, KeyboardNavigationMode.Local);
        // No old page lies under the next.
        NavigationController.Push(new ViewController(), NavigationController.NavAnimation.None);
    }

    /// <summary>It has moved, or has another size.</summary>
    public event Action? OnMoved;

    public bool IsOpen { get; private set; }

    /// <summary>Had the keys when the page was opened, or the first of those that led on from one to the next.</summary>
    public IInputElement? Opener { get; private set; }

    /// <summary>Where the keys enter the open page.</summary>
    public InputElement? FirstField => !IsOpen ? null : NavigationController.CurrentViewController?.View?.GetVisualDescendants().OfType<InputElement>()
        .FirstOrDefault(part => part is { Focusable: true, IsEffectivelyVisible: true, IsEffectivelyEnabled: true } && KeyboardNavigation.GetIsTabStop(part));

    /// <summary>So much of the window an upright page leaves free, however long it is.</summary>
    public double LeavesAbove
    {
        private get;
        set
        {
            field = value;
            Limit();
        }
    }

    /// <summary>What it takes of the right or of the lower edge.</summary>
    public Size Covered => !IsVisible ? default
        : GUIController.IsLandscape ? new Size(Math.Max(0, WidthBeside - m_place.X), 0)
        : new Size(0, Math.Max(0, Bounds.Height - m_place.Y));

    private static double WidthBeside => Math.Min(PageWidth, GUIController.CanvasSize.Width);

    // As animations count: upwards.
    private Vector Away => GUIController.IsLandscape ? new Vector(WidthBeside, 0) : new Vector(0, -MaxHeight);

    /// <summary>Shows a page in place of the former one.</summary>
    public void Open(DataViewController page)
    {
        var isFollowed = NavigationController.CurrentViewController?.View is DataView { IsNextFocused: true };
        var hasKeys = IsKeyboardFocusWithin && KeyboardFocus.IsShown;
        if (!IsKeyboardFocusWithin)
            Opener = TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement();
        NavigationController.ReturnToRoot();
        page.Initialize(NavigationController);
        NavigationController.Push(page, NavigationController.NavAnimation.None);
        if (isFollowed)
            (page.View as DataView)?.FocusNext();
        else if (hasKeys)
            Dispatcher.UIThread.Post(() => KeyboardFocus.Give(FirstField), DispatcherPriority.Input);
        // What grows within the scrolling part tells nobody else.
        (page.View?.Content as Control)?.SizeChanged += (_, _) => InvalidateMeasure();
        InvalidateMeasure();
        Reopen();
    }

    /// <summary>The page that was open last is there again.</summary>
    public void Reopen()
    {
        if (!IsOpen)
            Slide(isOpen: true);
    }

    public void Close()
    {
        if (IsOpen)
            Slide(isOpen: false);
    }

    /// <summary>The page goes at once, and what it shows is let go.</summary>
    public void Clear()
    {
        IsOpen = IsVisible = false;
        m_slide.Finish();
        NavigationController.ReturnToRoot();
    }

    public void Lay()
    {
        var isLandscape = GUIController.IsLandscape;
        HorizontalAlignment = isLandscape ? HorizontalAlignment.Right : HorizontalAlignment.Stretch;
        VerticalAlignment = isLandscape ? VerticalAlignment.Stretch : VerticalAlignment.Bottom;
        Width = isLandscape ? WidthBeside : double.NaN;
        Limit();
        m_slide.Finish();
        (m_place.X, m_place.Y) = IsOpen ? (0, 0) : (Away.X, -Away.Y);
        OnMoved?.Invoke();
    }

    /// <summary>Upright it is as high as its page.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        if (GUIController.IsLandscape || NavigationController.CurrentViewController?.View is not { } view)
            return base.MeasureOverride(availableSize);

        view.Measure(availableSize.WithHeight(double.PositiveInfinity));
        var size = availableSize.WithHeight(Math.Min(view.DesiredSize.Height, MaxHeight));
        base.MeasureOverride(size);
        return size;
    }

    protected override void OnViewChanged(ViewController controller)
    {
        base.OnViewChanged(controller);
        // A list of a few rows, say, in place of a long page.
        InvalidateMeasure();
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        OnMoved?.Invoke();
    }

    private void Limit()
    {
        var height = GUIController.CanvasSize.Height;
        MaxHeight = GUIController.IsLandscape ? double.PositiveInfinity
            : Math.Max(0, Math.Min(Math.Truncate(height * SidePanel.PortraitShare), height - LeavesAbove));
    }

    private void Slide(bool isOpen)
    {
        IsOpen = isOpen;
        IsVisible = true;
        m_slide.Initialize(isOpen ? default : Away);
    }
}
