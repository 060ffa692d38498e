/*
 * Hosts the camera view as a black full-screen page on the navigation stack and pops that page
 * when the view reports that it is done.
 */
using Avalonia.Media;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Takes a picture on a screen of the project.</summary>
public sealed class FotoCaptureViewController(FotoCaptureView view) : ViewController
{
    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_visibleItems = NavigationBarItemType.BackButton;
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_viewHasNavigationBar = false;
        m_NavigationBarHasShadow = false;
        m_navigationBarColor = Colors.Transparent;
        m_backgroundColor = Colors.Black;
        view.OnDone += Leave;
    }

    protected override ContentView CreateView() => view;

    private void Leave()
    {
        // OnDone also comes when an error message is closed, and by then another page may be on
        // top, which an unchecked Pop would remove.
        if (ParentNavigationController is { } navigation && navigation.CurrentViewController == this)
            navigation.Pop(NavigationController.NavAnimation.None);
    }
}
