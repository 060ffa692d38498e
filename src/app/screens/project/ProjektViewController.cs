using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The screen of the open project: its data, photos and notes, and the way to its building.</summary>
/// <param name="isNew">Its name waits to be typed over.</param>
public sealed partial class ProjektViewController(bool isNew = false) : ViewController(new I18n_String("Projekt", "Project"))
{
    private readonly ProjektView m_projektView = new();
    private readonly ProjektdatenViewModel _ProjektViewModel = new();
    private bool m_isLeaving;

    private ProjektdatenSettings Form => m_projektView.Projektdaten;

    /// <summary>Shows <see cref="DataManager.Current_Projekt"/>.</summary>
    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_NavigationBarHasShadow = ProjektdatenSettings.IsLandscape;

        _ProjektViewModel.Initialize(DataManager.Instance.Current_Projekt);
        Form.Initialize(_ProjektViewModel, Tasks);
        Form.OnErfassungWeiterClicked += OnErfassungWeiterClicked;
        Form.OnErfassungRaeumeClicked += CheckAufnahmeTyp;
        Form.OnErfassungZurueckClicked += OnBackNavButtonClicked;
        if (isNew)
            Form.Loaded += (_, _) => Form.SelectName(); // who types at once does so while the screen slides in
        GUIController.OnSizeChanged += OnSizeChanged;
    }

    public override void Dispose(bool disposeTabBar)
    {
        GUIController.OnSizeChanged -= OnSizeChanged;
        _ProjektViewModel.Dispose();
        base.Dispose(disposeTabBar);
    }

    public override void SetActive(bool active)
    {
        // Before the view notes what has the keys.
        if (!active)
            Form.Release();
        base.SetActive(active);
        if (!active)
            return;

        if (DataManager.Instance.Current_Projekt is { } projekt)
            GUIController.RefreshZusammenfassung(projekt);
        ChangeLayout();
        if (isNew && !Form.IsKeyboardFocusWithin)
            Form.SelectName();
        isNew = false;
    }

    public override void ChangeLayout()
    {
        base.ChangeLayout();
        Form.ChangeLayout();
        m_NavigationBarHasShadow = ProjektdatenSettings.IsLandscape;
        ParentNavigationController?.RefreshNavigationItems();
    }

    /// <summary>Leaves the project, which gives up the memory of its photos.</summary>
    public override void OnBackNavButtonClicked()
    {
        if (m_isLeaving || ParentNavigationController is { BlockNavigation: true })
            return;
        DataManager.Instance.Current_Projekt?.ReleaseBilder(true);
        base.OnBackNavButtonClicked();
    }

    public void OnErfassungWeiterClicked() => ShowRaumerfassung();

    /// <summary>Hands the project over to the 3D view.</summary>
    public void ShowRaumerfassung() =>
        Capture(GUIController.SceneController, SettingsManager.Instance.Erfassung3D ? "3D-Umgebung wird geladen" : "Projektdaten werden geladen");

    protected override ContentView CreateView() => m_projektView;

    /// <summary>The screen stays on the stack for the way back.</summary>
    private void Capture(ISceneSide? capture, string message)
    {
        if (m_isLeaving || capture is null || GUIController.ProjectController is not ProjectController projects)
            return;
        // Pressed while the screen was on its way in or out.
        if (ParentNavigationController is not { BlockNavigation: false } navigation || navigation.CurrentViewController != this || GUIController.ActiveCanvas != projects)
            return;

        m_isLeaving = true;
        var loading = LoadingScreen.Show(message);
        Tasks.Start("opening a capture", async cancel =>
        {
            try
            {
                await capture.Prepare();
                // It hides the indicator when the screens have left.
                await projects.HideView(DataManager.Instance.Current_Projekt, capture, cancel);
            }
            catch
            {
                loading.Dispose();
                throw;
            }
        }, () => m_isLeaving = false);
    }

    private void OnSizeChanged()
    {
        if (View is { IsVisible: true })
            ChangeLayout();
    }
}
