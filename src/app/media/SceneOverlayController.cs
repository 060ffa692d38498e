using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>
/// The note or the photo of a capture page, over the page and the house. It has a bar of its own, and keeps touches and
/// keys until it has slid away.
/// </summary>
public abstract class SceneOverlayController : INavigationBarContent
{
    private readonly ContentView m_view;
    private readonly Cover m_cover;
    private bool m_isLeaving;

    /// <param name="barPlace">Where the view has room for the bar.</param>
    protected SceneOverlayController(ContentView view, Panel barPlace)
    {
        m_view = view;
        m_cover = new Cover(view);
        NavBar.OnBackButtonClicked += FadeOut;
        NavBar.OnRightButtonClicked += OnRightNavButtonClicked;
        barPlace.Children.Add(NavBar);
    }

    public virtual I18n_String Title => new("");

    public IImage? LeftImage => null;

    public Size LeftImageSize => default;

    public I18n_String LeftCaption { get; } = new("Zurück", "Back");

    public IImage? RightImage => SpriteManager.Instance.GetSprite("trash");

    public Size RightImageSize { get; } = new(32, 32);

    public abstract I18n_String RightCaption { get; }

    public virtual NavigationBarItemType VisibleItems => NavigationBarItemType.BackButton | NavigationBarItemType.RightButton;

    public Color NavigationBarColor => ViewIsFullscreen ? Colors.Transparent : StandardColor.StandardAppColor;

    public virtual bool ViewIsFullscreen => false;

    public bool ViewHasNavigationBar => false;

    protected NavigationBar NavBar { get; } = new(BackKeyLevel.Overlay);

    /// <summary>Slides in over the side of the program that is on show.</summary>
    public virtual void FadeIn()
    {
        NavBar.SetNavigationItems(this);
        m_view.SetActive(true);
        GUIController.AddGUIComponent(m_cover);
        m_cover.UpdateLayout();
        m_view.FadeIn();
        m_view.Focus();
    }

    public void FadeOut()
    {
        if (m_isLeaving)
            return;
        m_isLeaving = true;
        var slide = new ViewFadeOut(m_view);
        slide.OnFinished += _ => (m_cover.Parent as Panel)?.Children.Remove(m_cover);
        slide.Initialize(FadeDirection.right);
    }

    protected abstract void OnRightNavButtonClicked();

    private sealed class Cover : ModalLayer
    {
        public Cover(ContentView view)
        {
            Resting = view;
            Background = Shade;
            Children.Add(view);
        }

        protected override Control Resting { get; }
    }
}
