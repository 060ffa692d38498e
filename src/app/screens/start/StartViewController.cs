using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Ui.NavigationItem;

namespace Pelvora.Screens;

/// <summary>The first screen: all projects, as tiles or as rows. Here they are created, opened, deleted and sent to the cloud.</summary>
public partial class StartViewController() : ViewController(new I18n_String("Projekte", "Projects"))
{
    private const double WidthOfColumn = 400;
    private const double TileHeightShare = 0.75;
    private const double HighestTileShare = 0.45;

    // Of a row: on a narrow window its dates stand below its name, and the narrower it is, the more lines they take.
    private const double RowHeight = 72;
    private const double LineHeight = 25;
    private const double NarrowWidth = 900;
    private const double PhoneWidth = 560;
    private const double SmallPhoneWidth = 380;

    private readonly StartView m_startView = new();
    private List<ProjektItem> m_items = [];
    private Projektanzeige m_AnzeigeMode = Projektanzeige.Kacheln;
    private bool m_isActive;
    private bool m_wasLeft;

    // Made here and open since.
    private Projekt? m_newProjekt;

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFullscreen = true;
        m_viewIsFixed = true;

        m_startView.Kacheln.CreateCell = _ => CreateKachel();
        m_startView.Liste.CreateCell = _ => CreateListButton();
        m_startView.AddButton.Click += (_, _) => AddButtonClicked();
        m_startView.DeleteButton.Click += (_, _) => DeleteButtonClicked();
        m_startView.SyncPanel.OnStartSync += StartSync;
        if (GUIController.CanvasSize != default)
            CalcKachelGrid(); // otherwise when the window gets its size
        GUIController.OnSizeChanged += CalcKachelGrid;
        SettingsManager.Instance.OnPasswordLoaded += ShowSyncPanel;
        LoginManager.Instance.OnLoginFinished += ShowProjects; // the sample project goes with the first login
        DBUpload.Instance.OnSyncSuccessful += SyncSuccessful;

        AppGlobal.ApplicationState.Instance.AppState = AppGlobal.AppState.StartGUI;
        SetAnzeigeMode(SettingsManager.Instance.ProjektanzeigeMode);
        SetNavigationItems();
    }

    public override void Dispose(bool disposeTabBar)
    {
        GUIController.OnSizeChanged -= CalcKachelGrid;
        SettingsManager.Instance.OnPasswordLoaded -= ShowSyncPanel;
        LoginManager.Instance.OnLoginFinished -= ShowProjects;
        DBUpload.Instance.OnSyncSuccessful -= SyncSuccessful;
        base.Dispose(disposeTabBar);
    }

    public override void SetActive(bool active)
    {
        m_isActive = active;
        if (!active)
        {
            // The projects keep their places for the way back; the pictures go.
            m_startView.Kacheln.Release();
            m_startView.Liste.Release();
            m_wasLeft = true;
        }

        base.SetActive(active);
        if (!active)
            return;

        ShowProjects();
        if (m_wasLeft)
            FocusProjekt(m_AnzeigeMode == Projektanzeige.Liste ? m_startView.Liste : m_startView.Kacheln);
        ShowSyncPanel();
        SetNavigationItems();
        AppGlobal.ApplicationState.Instance.AppState = AppGlobal.AppState.StartGUI;
    }

    public override void ChangeLayout()
    {
        base.ChangeLayout();
        CalcKachelGrid();
    }

    /// <summary>Ends the choice of projects. The program itself is ended by closing its window.</summary>
    public override void OnBackNavButtonClicked() => SetSelectionMode(false);

    public virtual void OnProjectButtonClicked(Projekt projekt) => OpenProjekt(projekt, isNew: false);

    /// <summary>The tiles' number of columns and height, and the rows' height, for the present size of the window.</summary>
    public void CalcKachelGrid()
    {
        var canvas = GUIController.CanvasSize;
        var columns = Math.Max(1, (int)(canvas.Width / WidthOfColumn));
        if (TileHeight(columns) >= HighestTileShare * canvas.Height)
            columns++;
        m_startView.Kacheln.SetCells(columns, TileHeight(columns));

        m_startView.Classes.Set("narrow", canvas.Width < NarrowWidth);
        m_startView.Classes.Set("phone", canvas.Width < PhoneWidth);
        var lines = new[] { NarrowWidth, PhoneWidth, SmallPhoneWidth }.Count(width => canvas.Width < width);
        m_startView.Liste.SetCells(1, RowHeight + lines * LineHeight);

        double TileHeight(int count) => Math.Truncate(m_startView.Kacheln.CellWidth(canvas.Width - StartView.Margins, count) * TileHeightShare);
    }

    /// <summary>The sample project of a guided tour, open and alone in the list. False when it could not be made, and the user has been told.</summary>
    public bool CreateTutorialProject()
    {
        DataManager.Instance.Current_Projekt = CreateProjekt();
        CalcKachelGrid();
        ShowProjects();
        return DataManager.Instance.Current_Projekt is not null;
    }

    public void SetAnzeigeMode(Projektanzeige mode)
    {
        if (mode == m_AnzeigeMode)
            return;
        m_AnzeigeMode = SettingsManager.Instance.ProjektanzeigeMode = mode;
        ShowItems();
    }

    protected override ContentView CreateView() => m_startView;

    private void OpenProjekt(Projekt projekt, bool isNew)
    {
        if (m_selectionMode || ParentNavigationController is not { BlockNavigation: false } navigation)
            return;

        var loading = LoadingScreen.Show("Lade Projektdaten");
        DataManager.Instance.Current_Projekt = projekt;
        Tasks.Start("opening a project", async cancel =>
        {
            await FrameClock.Main.NextFrame(cancel); // the indicator is seen before the photos are read
            projekt.LoadBilder();
            navigation.Open(() => new ProjektViewController(isNew));
        }, loading.Dispose);
    }

    private ProjektKachel CreateKachel()
    {
        var kachel = new ProjektKachel { Name = "Projekt" };
        kachel.OnProjectButtonClicked += OnProjectButtonClicked;
        kachel.OnSelectionActivated += OnSelectionActivated;
        return kachel;
    }

    private ProjektListButton CreateListButton()
    {
        var row = new ProjektListButton { Name = "Projekt" };
        row.OnProjectButtonClicked += OnProjectButtonClicked;
        row.DeleteClicked += ListDeleteClicked;
        return row;
    }

    private void AddButtonClicked()
    {
        // The second click of a double click comes while the first project is on its way in.
        if (ParentNavigationController is not { BlockNavigation: false })
            return;

        if (CreateProjekt() is not { } projekt)
            return;
        m_newProjekt = projekt;
        m_startView.QuickPresses.Drop(); // a second click would take the keyboard from the new name
        OpenProjekt(projekt, isNew: true);
    }

    /// <summary>The keys go on from the project that was open, also from one that had no place in the list before.</summary>
    private void FocusProjekt(TileGrid projects)
    {
        if (m_items.FindIndex(item => item.Projekt == m_newProjekt) is var index and >= 0)
            projects.FocusCell(index);
        else
            projects.FocusLast();
        m_newProjekt = null;
    }

    /// <summary>None when the database refuses, and the user has been told.</summary>
    private static Projekt? CreateProjekt()
    {
        try
        {
            // What the database kept of the last tour goes first.
            if (!MainManager.Instance.TutorialActive || DataManager.Instance.DeleteTutorialProjekt())
            {
                var projekt = new Projekt();
                DataManager.Instance.Projekte.Add(projekt);
                return projekt;
            }
        }
        catch (SqliteException)
        {
            // The log has the reason.
        }

        MessageManager.ShowMessageBox("Fehler",
            "Es konnte kein Projekt erzeugt werden. Möglicherweise besteht ein Problem mit der Datenbank.", MessageBox.Type.OK);
        return null;
    }

    /// <summary>Makes the items anew, so that new names, dates and projects show.</summary>
    private void ShowProjects()
    {
        if (!m_isActive)
            return;
        var projekte = DataManager.Instance.Projekte;
        if (MainManager.Instance.TutorialActive)
            projekte = projekte.FindAll(projekt => projekt == DataManager.Instance.Current_Projekt);
        m_items = projekte.ConvertAll(projekt => new ProjektItem(projekt) { SelectionMode = m_selectionMode });
        ShowItems();
    }

    private void ShowItems()
    {
        var isList = m_AnzeigeMode == Projektanzeige.Liste;
        (m_startView.Kacheln.IsVisible, m_startView.Liste.IsVisible) = (!isList, isList);
        m_startView.Kacheln.Items = isList ? [] : m_items;
        m_startView.Liste.Items = isList ? m_items : [];
    }

    private void SetNavigationItems()
    {
        var isList = m_AnzeigeMode == Projektanzeige.Liste;
        m_visibleItems = m_selectionMode ? NavigationBarItemType.Title | NavigationBarItemType.Custom : NavigationBarItemType.Custom;
        m_customItems = m_selectionMode
            ? [new(ItemPosition.Right, "Cancel", "ic_clear_white_48px", 28, new("Auswahl beenden", "End selection"), () => SetSelectionMode(false))]
            :
            [
                new(ItemPosition.Left, "Settings", "ic_settings_white_48px", 28, new("Einstellungen", "Settings"), () => Open(() => new SettingsViewController())),
                new(ItemPosition.Left, "Login", "ic_account_circle_white_48px", 28, new("Login"), () => Open(() => new LoginViewController())),
                NavigationItem_Data.ProgramSign,
                new(ItemPosition.Center, "text", m_title),
                isList
                    ? new(ItemPosition.Right, "Kacheln", "ic_view_module_white_48px", 26, new("Kacheln", "Tiles"), () => ShowAs(Projektanzeige.Kacheln))
                    : new(ItemPosition.Right, "Liste", "ic_view_list_white_48px", 26, new("Liste", "List"), () => ShowAs(Projektanzeige.Liste)),
                new(ItemPosition.Right, "Edit", "ic_create_white_48px", 24, new("Bearbeiten", "Edit"), () => SetSelectionMode(true)),
            ];
        m_startView.AddButton.IsVisible = m_startView.Hints.IsVisible = !m_selectionMode;
        m_startView.DeleteButton.IsVisible = m_selectionMode && !isList;
        ParentNavigationController?.RefreshNavigationItems();
    }

    private void ShowAs(Projektanzeige mode)
    {
        SetAnzeigeMode(mode);
        SetNavigationItems();
    }
}
