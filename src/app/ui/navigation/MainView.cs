using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>The place of a container's screens below its navigation bar, with arrows that tell of more content.</summary>
public sealed class MainView : Panel
{
    private const double TabBarHeight = 50;

    private readonly ScrollIndicator m_scrollIndicatorUp = new()
    {
        Direction = ScrollIndicator.ScrollDirection.Up,
        VerticalAlignment = VerticalAlignment.Top,
    };

    private readonly ScrollIndicator m_scrollIndicatorDown = new()
    {
        Direction = ScrollIndicator.ScrollDirection.Down,
        VerticalAlignment = VerticalAlignment.Bottom,
    };

    private double m_navBarHeight;

    /// <summary>The screens' views lie below the two arrows.</summary>
    internal int ViewCount => Children.Count - 2;

    public void Initialize(double navBarHeight)
    {
        m_navBarHeight = navBarHeight;
        Children.AddRange([m_scrollIndicatorUp, m_scrollIndicatorDown]);
    }

    /// <summary>Lays the view of a screen out that has become the visible one.</summary>
    public void ChangeView(ViewController controller)
    {
        Fit(controller);
        var scroll = controller.View?.ScrollRect;
        m_scrollIndicatorUp.Reset(controller.ScrollIndicatorUp ? scroll : null);
        m_scrollIndicatorDown.Reset(controller.ScrollIndicatorDown ? scroll : null);
    }

    /// <summary>Gives the view of a screen its place and background, so that it also slides in as it will stand.</summary>
    internal void Fit(ViewController controller)
    {
        if (controller.View is not { } view)
            return;

        var isBelowBar = !controller.ViewIsFullscreen || (controller.ViewHasNavigationBar && !controller.HasTabBarController);
        view.Margin = new Thickness(0, isBelowBar ? m_navBarHeight : 0, 0, controller.HasTabBarController ? TabBarHeight : 0);
        AutomationProperties.SetName(view, controller.Title.Current);
        view.Background = new ImmutableSolidColorBrush(controller.BackgroundColor);
        ScrollViewer.SetVerticalScrollBarVisibility(view, controller.ViewIsFixed ? ScrollBarVisibility.Disabled : ScrollBarVisibility.Auto);
    }
}
