using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Photos;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>
/// A mode of the building capture: its pages in the side panel, and what else it lays over the house. Derive from it, and name the
/// mode in <see cref="SceneController.CreateModes"/>.
/// </summary>
public abstract partial class SceneBaseController
{
    protected readonly ContentView m_view;

    /// <summary>Controls over the house that only this mode has.</summary>
    protected readonly List<Control> m_guiObjects = [];

    private readonly AppGlobal.AppState m_state;
    private readonly I18n_String m_entered;
    private readonly List<CapturePage> m_pages = [];
    private bool m_orientationChanged;
    private bool m_active;

    /// <param name="state">That of the program while the mode is active.</param>
    /// <param name="entered">The status line says so when the mode is entered.</param>
    /// <param name="pageWidth">Beside the house; without it the pages fill the window.</param>
    protected SceneBaseController(SceneMode mode, AppGlobal.AppState state, I18n_String entered, double pageWidth)
    {
        (SceneMode, m_state, m_entered) = (mode, state, entered);
        m_view = new ContentView { Content = Area };
        ScrollViewer.SetVerticalScrollBarVisibility(m_view, Avalonia.Controls.Primitives.ScrollBarVisibility.Disabled);
        m_SidePanel = new SidePanel(Area, pageWidth, mode.ToString());
        m_SidePanel.OnPanelActivated += OnPageActivated;
        m_SidePanel.OnPanelDeactivated += OnPageDeactivated;
        m_SidePanel.OnStatusChanged += PanelStatusChanged;
    }

    public SceneMode SceneMode { get; }

    public ContentView View => m_view;

    public SidePanel m_SidePanel { get; }

    public bool SidePanelClosed => !m_SidePanel.Opened;

    /// <summary>The page on show.</summary>
    public CapturePage? ActivePage => m_pages.Find(page => page.Kontext == m_SidePanel.ActiveProgrammKontextTyp);

    protected IReadOnlyList<CapturePage> Pages => m_pages;

    protected SceneController m_parentSceneController { get; private set; } = null!;

    /// <summary>Everything of the mode lies here, below the scene's bar.</summary>
    protected AnchorPanel Area { get; } = new();

    public virtual void Initialize(SceneController parentSceneController)
    {
        m_parentSceneController = parentSceneController;
        m_view.Initialize(parentSceneController, "View" + SceneMode);
    }

    /// <summary>Makes the pages, each when it is asked for: the window stays alive meanwhile.</summary>
    public IEnumerable<CapturePage> BuildPages()
    {
        foreach (var page in CreatePages())
        {
            var icon = SpriteManager.Instance.GetSprite(page.Icon);
            var content = new SidePanelContent(
                page.Kontext, icon, Colors.White, page, true, NameOf(page.Kontext), page.Kontext.ToString());
            SceneOverlays.Connect(content);
            if (!page.IsStep)
            {
                content.HideNotizButton();
                content.HideFotoButton();
            }

            page.IconChanged += () => m_SidePanel.SetButtonImage(page.Kontext, SpriteManager.Instance.GetSprite(page.Icon));
            m_SidePanel.AddSidePanelContent(content);
            if (!page.IsStep)
                m_SidePanel.SetStatus(Status.None, page.Kontext);
            m_pages.Add(page);
            yield return page;
        }
    }

    /// <summary>Enters the mode, or leaves it. A page that is open then closes and is not marked as complete.</summary>
    public virtual void SetActive(bool active)
    {
        m_active = active;
        if (!active)
        {
            ActivePage?.Deactivate();
            m_SidePanel.HidePanel(false);
            m_parentSceneController.ShiftPicture(null, animated: false);
            m_parentSceneController.HideResetButton(true);
            m_view.SetActive(false);
            return;
        }

        m_view.SetActive(true);
        if (m_orientationChanged)
            ChangeLayout();
        m_orientationChanged = false;
        m_SidePanel.CheckNoteAndImage();
        m_SidePanel.SetFullscreenMode(!MainManager.Instance.ShowsHouse);
        ShowOverview(SidePanelClosed);
        ShowNavigation();
        AppGlobal.ApplicationState.Instance.AppState = m_state;
        Statusbar.Instance.Log(m_entered.Current, StatusType.Info);
    }

    /// <summary>A hidden mode lays itself out when it is entered; two turns meanwhile cancel each other out.</summary>
    public void OnOrientationChanged()
    {
        if (!m_active)
        {
            m_orientationChanged = !m_orientationChanged;
            return;
        }

        ChangeLayout();
        CloseAllPanels();
    }

    public virtual void ChangeLayout()
    {
        m_sidePanels.ForEach(panel => panel.OnOrientationChanged());
        m_SidePanel.OnOrientationChanged();
        ActivePage?.ChangeLayout();
    }

    /// <summary>The button below the house.</summary>
    public abstract void ResetCamera();

    /// <summary>The house was tapped.</summary>
    public abstract void CheckObjectClick(HausTeil teil);

    /// <summary>On to the next page, behind the last one to the next mode.</summary>
    public virtual void OnNextErfassungButtonClicked() => ShowNeighbour(1);

    public virtual void OnPreviousErfassungButtonClicked() => ShowNeighbour(-1);

    /// <summary>Another project's house is open: the pages hear it, and take over its notes and photos.</summary>
    public virtual void ResetViewController()
    {
        m_SidePanel.ResetNotesAndImages();
        ResetPanelsNoteAndImage();
        foreach (var page in m_pages)
        {
            page.ListenToStatus(status => m_SidePanel.SetStatus(status, page.Kontext));
            page.ResetPage();
        }

        if (!MainManager.Instance.ShowsHouse)
            m_SidePanel.ResetProgrammKontext();
        ShowNavigation();
    }

    /// <summary>Opens the page of a capture step.</summary>
    public void ActivateSidePanel(ProgrammKontext pKontextTyp) => m_SidePanel.ActivateContent(pKontextTyp);

    public void HideSidePanel(bool pWithAnimation) => m_SidePanel.HidePanel(pWithAnimation);

    public void SetObjectsActive(bool active) => m_guiObjects.ForEach(thing => thing.IsVisible = active);

    /// <summary>Opens the page, or closes it when it is open.</summary>
    protected void TogglePage(ProgrammKontext kontext)
    {
        if (m_SidePanel.Opened && m_SidePanel.ActiveProgrammKontextTyp == kontext)
            m_SidePanel.HidePanel(true);
        else
            ActivateSidePanel(kontext);
    }

    /// <summary>The page in front of the others, or behind them.</summary>
    internal virtual void ActivateEnd(bool first) => ActivateSidePanel((first ? m_pages[0] : m_pages[^1]).Kontext);

    /// <summary>The pages in their order, each made when its turn comes: <c>yield return new DachSettings();</c></summary>
    protected abstract IEnumerable<CapturePage> CreatePages();

    /// <summary>A page opens, or closes again: what is only for the whole house goes and comes.</summary>
    protected virtual void ShowOverview(bool visible) => SetObjectsActive(visible && MainManager.Instance.ShowsHouse);

    private void OnPageActivated(ProgrammKontext kontext)
    {
        ShowOverview(false);
        ShowNavigation();
        if (ActivePage is not { } page)
            return;
        AppGlobal.ApplicationState.Instance.GUIState3D = page.State;
        page.Activate();
        m_parentSceneController.ShiftPicture(m_SidePanel, animated: true);
    }

    private void OnPageDeactivated(ProgrammKontext kontext)
    {
        if (m_pages.Find(page => page.Kontext == kontext) is { } page)
        {
            page.Deactivate();
            page.Complete();
        }

        ShowOverview(true);
        m_parentSceneController.ShiftPicture(null, animated: true);
        AppGlobal.ApplicationState.Instance.GUIState3D = AppGlobal.GUIState3D.None;
    }

    private void PanelStatusChanged() => m_parentSceneController.SetModeStatus(SceneMode, m_SidePanel.CheckTotalStatus());

    private void ShowNavigation()
    {
        var place = ActivePage is { } page ? m_pages.IndexOf(page) : 0;
        var hasNext = place < m_pages.Count - 1 || m_parentSceneController.Neighbour(this, 1) is not null;
        var hasPrevious = place > 0 || m_parentSceneController.Neighbour(this, -1) is not null;
        m_parentSceneController.HideErfassungNavigationButtons(hasNext, hasPrevious, !hasNext);
    }

    private void ShowNeighbour(int step)
    {
        if (ActivePage is not { } page)
            return;
        var place = m_pages.IndexOf(page) + step;
        if (place >= 0 && place < m_pages.Count)
            ActivateSidePanel(m_pages[place].Kontext);
        else
            m_parentSceneController.EnterNeighbour(this, step);
    }
}
