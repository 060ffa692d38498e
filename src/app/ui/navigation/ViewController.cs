using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>
/// The controller of a screen on a navigation stack. The usual screen gives its title and its view (<see cref="CreateView"/>);
/// one that wants another frame sets the fields, which the navigation bar and the main view follow whenever it comes on top.
/// </summary>
public class ViewController : INavigationBarContent
{
    private static readonly Color s_pageColor = Color.FromRgb(245, 245, 245);

    protected I18n_String m_title;
    protected IImage? m_leftImage;
    protected Size m_leftImageSize = new(32, 32);
    protected I18n_String m_leftCaption;
    protected IImage? m_rightImage;
    protected Size m_rightImageSize = new(32, 32);
    protected I18n_String m_rightCaption;
    protected NavigationBarItemType m_visibleItems;
    protected List<NavigationItem_Data> m_customItems = [];
    protected Color m_navigationBarColor = StandardColor.StandardAppColor;
    protected Color m_backgroundColor = Colors.White;
    protected ContentView? m_view;
    protected TabBarController? m_tabBarController;
    protected bool m_viewIsFixed;
    protected bool m_viewIsLandscape;
    protected bool m_viewIsFullscreen;
    protected bool m_viewHasNavigationBar = true;
    protected bool m_NavigationBarHasShadow = true;
    protected bool m_ScrollIndicatorUpBool;
    protected bool m_ScrollIndicatorDownBool;

    private bool m_layoutIsDue;

    public ViewController()
    {
    }

    /// <summary>The frame of most screens: a bar with the way back, the program's sign and the title, above a grey ground.</summary>
    protected ViewController(I18n_String title)
    {
        m_title = title;
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.Custom;
        m_customItems = [NavigationItem_Data.ProgramSign, new(NavigationItem.ItemPosition.Center, "text", title)];
        m_backgroundColor = s_pageColor;
    }

    public virtual I18n_String Title => m_title;

    public virtual IImage? LeftImage => m_leftImage;

    public virtual Size LeftImageSize => m_leftImageSize;

    public virtual I18n_String LeftCaption => m_leftCaption;

    public virtual IImage? RightImage => m_rightImage;

    public virtual Size RightImageSize => m_rightImageSize;

    public virtual I18n_String RightCaption => m_rightCaption;

    public virtual NavigationBarItemType VisibleItems => m_visibleItems;

    public virtual IReadOnlyList<NavigationItem_Data> CustomItems => m_customItems;

    public virtual Color NavigationBarColor => m_navigationBarColor;

    public virtual Color BackgroundColor => m_backgroundColor;

    public virtual ContentView? View => m_view;

    public virtual bool HasTabBarController => m_tabBarController is not null;

    /// <summary>The view gets exactly the height there is and scrolls, if at all, by itself.</summary>
    public virtual bool ViewIsFixed => m_viewIsFixed;

    public virtual bool ViewIsLandsape => m_viewIsLandscape;

    public virtual bool ViewIsFullscreen => m_viewIsFullscreen;

    public virtual bool ViewHasNavigationBar => m_viewHasNavigationBar;

    public virtual bool NavigationBarHasShadow => m_NavigationBarHasShadow;

    public virtual bool ScrollIndicatorUp => m_ScrollIndicatorUpBool;

    public virtual bool ScrollIndicatorDown => m_ScrollIndicatorDownBool;

    public NavigationController? ParentNavigationController { get; private set; }

    public TabBarController? TabBarController => m_tabBarController;

    /// <summary>What the screen does beside its user: it ends when the screen is left.</summary>
    protected TaskHost Tasks { get; } = new();

    public virtual void Initialize(NavigationController navigationController)
    {
        ParentNavigationController = navigationController;
        m_view = CreateView();
        FillView();
        m_view?.Initialize(navigationController, m_view.GetType().Name);
    }

    public virtual void Dispose(bool disposeTabBar)
    {
        Tasks.Dispose();
        View?.Dispose();
        if (disposeTabBar)
            m_tabBarController?.Dispose();
    }

    public virtual void SetActive(bool active)
    {
        View?.SetActive(active);
        if (active && m_layoutIsDue)
            ChangeLayout();
        ShowTabBar(active);
    }

    public virtual void OnLeftNavButtonClicked() => Logger.Debug("LeftButtonClickEvent nicht implementiert!");

    public virtual void OnRightNavButtonClicked() => Logger.Debug("RightButtonClickEvent nicht implementiert!");

    public virtual void OnBackNavButtonClicked() => ParentNavigationController?.Pop(NavigationController.NavAnimation.LeftToRight);

    public virtual void OnNextNavButtonClicked() => Logger.Debug("NextButtonClickEvent nicht implementiert!");

    /// <summary>A hidden screen only notes the turn and lays itself out when it is shown, however many it missed.</summary>
    public virtual void OnOrientationChanged()
    {
        if (View is { IsVisible: true })
            ChangeLayout();
        else
            m_layoutIsDue = true;
    }

    /// <summary>Lays the screen out for the present orientation.</summary>
    public virtual void ChangeLayout() => m_layoutIsDue = false;

    public void SetLeftCaption(I18n_String caption) => m_leftCaption = caption;

    public void ShowTabBar(bool visible) => m_tabBarController?.SetActive(visible);

    /// <summary>The slide of a push; none when there is nothing to slide.</summary>
    public ViewSlide? FadeIn(NavigationController.NavAnimation animation) => ViewSlide.In(this, animation);

    /// <summary>The slide of a pop; none when there is nothing to slide. The view leaves alone, without its tabs.</summary>
    public ViewSlide? FadeOut(NavigationController.NavAnimation animation)
    {
        Tasks.Dispose();
        m_tabBarController?.Dispose();
        return ViewSlide.Out(this, animation);
    }

    /// <summary>The view of the screen, made once.</summary>
    protected virtual ContentView? CreateView() => null;

    /// <summary>Sets what the view shows first. It is not yet in the window: nothing is laid out twice.</summary>
    protected virtual void FillView()
    {
    }

    /// <summary>Lets a further screen slide in above this one.</summary>
    protected void Open(Func<ViewController> createScreen) => ParentNavigationController?.Open(createScreen);
}
