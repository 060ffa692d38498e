using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// The stack of screens of one container. The first screen is the root and stays; one push or pop runs at a time, and
/// what is asked for meanwhile is ignored.
/// </summary>
public sealed class NavigationController : IDisposable
{
    private readonly Stack<ViewController> m_screens = new();
    private readonly NavigationBar m_navigationBar = new();
    private ViewSlide? m_slide;

    public enum NavAnimation
    {
        None = 0,
        RightToLeft = 1,
        LeftToRight = 2,
        BottomToTop = 3,
        TopToBottom = 4,
    }

    public ContainerController? ParentContainerController { get; private set; }

    /// <summary>The visible screen. While a pushed one slides in, still the one below it.</summary>
    public ViewController? CurrentViewController { get; private set; }

    public ViewController? RootViewcontroller { get; private set; }

    /// <summary>A push or pop is being carried out.</summary>
    public bool BlockNavigation { get; set; }

    // The screen that may answer the bar: none while screens change.
    private ViewController? Idle => BlockNavigation ? null : CurrentViewController;

    /// <summary>Another screen has become the visible one, or the visible one wants to be shown anew.</summary>
    public event Action<ViewController>? OnViewChanged;

    public void Initialize(ContainerController parentController)
    {
        ParentContainerController = parentController;
        BlockNavigation = false;

        m_navigationBar.Height = parentController.NavigationBarHeight;
        parentController.AddGUICompontent(m_navigationBar);
        m_navigationBar.OnBackButtonClicked += OnBackNavButtonClicked;
        m_navigationBar.OnNextButtonClicked += OnNextNavButtonClicked;
        m_navigationBar.OnLeftButtonClicked += OnLeftNavButtonClicked;
        m_navigationBar.OnRightButtonClicked += OnRightNavButtonClicked;
        m_navigationBar.IsReady = () => Idle is not null;
    }

    /// <summary>Shows a screen that has been initialised with this navigation; one that comes too early is disposed of.</summary>
    public void Push(ViewController viewController, NavAnimation animation)
    {
        if (BlockNavigation)
        {
            // Its view already lies in the container, and nobody else would take it away.
            viewController.Dispose(true);
            return;
        }

        BlockNavigation = true;

        m_screens.Push(viewController);
        if (CurrentViewController is null)
            RootViewcontroller = viewController;
        else if (viewController.VisibleItems.HasFlag(NavigationBarItemType.BackButton))
            viewController.SetLeftCaption(CurrentViewController.Title);

        m_navigationBar.SetNavigationItems(viewController);
        ParentContainerController?.MainView.Fit(viewController);
        viewController.View?.SetVisible(true);
        Run(viewController.FadeIn(animation), () => OnFadeInFinished(viewController));
    }

    /// <summary>Makes a further screen and lets it slide in, unless one is opening or closing already.</summary>
    public void Open(Func<ViewController> createScreen)
    {
        if (BlockNavigation)
            return;

        var screen = createScreen();
        screen.Initialize(this);
        Push(screen, NavAnimation.RightToLeft);
    }

    public void Pop(NavAnimation animation)
    {
        if (BlockNavigation || CurrentViewController == RootViewcontroller)
            return;
        BlockNavigation = true;

        var popped = m_screens.Pop();
        var slide = popped.FadeOut(animation);
        CurrentViewController = m_screens.Peek();
        m_navigationBar.SetNavigationItems(CurrentViewController);
        CurrentViewController.SetActive(true);
        Run(slide, () => OnFadeOutFinished(popped));
    }

    /// <summary>Ends every screen above the root, and a slide that still runs.</summary>
    public void ReturnToRoot()
    {
        if (RootViewcontroller is not { } root)
            return;

        m_slide?.Finish();
        while (m_screens.Peek() != root)
            m_screens.Pop().Dispose(true);
        CurrentViewController = root;
        root.SetActive(true);
        RefreshViewController();
    }

    /// <summary>Ends every screen, the root too.</summary>
    public void Dispose()
    {
        m_slide?.Finish();
        while (m_screens.TryPop(out var screen))
            screen.Dispose(true);
        CurrentViewController = RootViewcontroller = null;
    }

    public void RefreshViewController()
    {
        RefreshNavigationItems();
        if (CurrentViewController is { } current)
            OnViewChanged?.Invoke(current);
    }

    public void RefreshNavigationItems()
    {
        if (CurrentViewController is not { } current)
            return;
        m_navigationBar.SetNavigationItems(current);
        if (current.View is { } view)
            AutomationProperties.SetName(view, current.Title.Current);
    }

    public void SetNavigationTitle(I18n_String title) => m_navigationBar.SetNativigationTitle(title);

    public void AddGUICompontent(Control element) => ParentContainerController?.AddGUICompontent(element);

    public void OnOrientationChanged()
    {
        if (CurrentViewController is not { } current)
            return;
        current.OnOrientationChanged();
        foreach (var screen in m_screens.ToArray())
        {
            if (screen != current)
                screen.OnOrientationChanged();
        }
    }

    public void OnBackNavButtonClicked() => Idle?.OnBackNavButtonClicked();

    public void OnNextNavButtonClicked() => Idle?.OnNextNavButtonClicked();

    public void OnLeftNavButtonClicked() => Idle?.OnLeftNavButtonClicked();

    public void OnRightNavButtonClicked() => Idle?.OnRightNavButtonClicked();

    // Without a slide, because none was asked for or none can run, the screens change at once.
    private void Run(ViewSlide? slide, Action finished)
    {
        if (slide is not { IsRunning: true })
        {
            finished();
            return;
        }

        m_slide = slide;
        slide.OnFinished += () =>
        {
            m_slide = null;
            finished();
        };
    }

    private void OnFadeInFinished(ViewController pushed)
    {
        CurrentViewController?.SetActive(false);
        CurrentViewController = pushed;
        try
        {
            OnViewChanged?.Invoke(pushed);
            pushed.SetActive(true);
        }
        finally
        {
            BlockNavigation = false;
        }
    }

    private void OnFadeOutFinished(ViewController popped)
    {
        try
        {
            if (CurrentViewController is { } current)
                OnViewChanged?.Invoke(current);
        }
        finally
        {
            BlockNavigation = false;
            popped.Dispose(true);
        }
    }
}
