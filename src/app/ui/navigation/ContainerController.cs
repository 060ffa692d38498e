using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>Hosts one navigation stack: its bar, its screens, and what they put above themselves.</summary>
public class ContainerController : Panel, IGuiCanvas
{
    private const int LowestBar = 30;
    private const int HighestBar = 50;

    private int m_navigationBarHeight = HighestBar;

    /// <summary>Read by <see cref="Initialize"/>; what lies outside 30 to 50 is ignored.</summary>
    public int NavigationBarHeight
    {
        get => m_navigationBarHeight;
        set
        {
            if (value is >= LowestBar and <= HighestBar)
                m_navigationBarHeight = value;
        }
    }

    /// <summary>Clips the content to the container's own rectangle.</summary>
    public bool UseMask
    {
        set => ContentRect.ClipToBounds = value;
    }

    public NavigationController NavigationController { get; } = new();

    public MainView MainView { get; } = new();

    /// <summary>Fills the container; its background is that of the current screen.</summary>
    public AnchorPanel ContentRect { get; } = new() { Background = Brushes.White };

    public bool IsActive => IsVisible;

    public virtual void Initialize()
    {
        Children.Add(ContentRect);
        MainView.Initialize(NavigationBarHeight);
        AddGUICompontent(MainView);
        NavigationController.OnViewChanged += MainView.ChangeView;
        NavigationController.OnViewChanged += OnViewChanged;
        NavigationController.Initialize(this);
    }

    /// <summary>Shows or hides the whole container; its screens stay as they are.</summary>
    public virtual void SetActive(bool active) => IsVisible = active;

    /// <summary>A control without anchors of its own fills the container.</summary>
    public virtual void AddGUICompontent(Control element)
    {
        if (element is not ContentView view)
        {
            ContentRect.Take(element);
            return;
        }

        (view.Parent as Panel)?.Children.Remove(view);
        MainView.Children.Insert(MainView.ViewCount, view);
    }

    /// <summary>For <see cref="GUIController.OnOrientationChanged"/>.</summary>
    public void RegisterOrientationChange() => NavigationController.OnOrientationChanged();

    protected virtual void OnViewChanged(ViewController controller) =>
        ContentRect.Background = new ImmutableSolidColorBrush(controller.BackgroundColor);
}
