using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The screen of the open project: its data, photos and notes, and the way to its building.</summary>
public sealed class ProjektViewController : ViewController
{
    private static readonly Color s_background = Color.FromRgb(245, 245, 245);
    private static readonly Size s_signSize = new(36, 36);

    private readonly ProjektView m_projektView = new();
    private readonly ProjektdatenViewModel _ProjektViewModel = new();

    private ProjektdatenSettings Form => m_projektView.Projektdaten;

    /// <summary>Shows <see cref="DataManager.Current_Projekt"/>.</summary>
    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_title = new I18n_String("Projekt", "Project");
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.Custom;
        m_customItems =
        [
            new(NavigationItem.ItemPosition.Center, "img", SVGAssetManager.Instance.AppNavigationBarIcon, s_signSize, null) { SpokenName = new("Pelvora") },
            new(NavigationItem.ItemPosition.Center, "text", m_title),
        ];
        m_backgroundColor = s_background;
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_NavigationBarHasShadow = ProjektdatenSettings.IsLandscape;
        m_view = m_projektView;
        m_view.Initialize(navigationController, "ProjektView");

        _ProjektViewModel.Initialize(DataManager.Instance.Current_Projekt);
        Form.Initialize(_ProjektViewModel);
        Form.OnErfassungWeiterClicked += OnErfassungWeiterClicked;
        Form.OnErfassungZurueckClicked += OnBackNavButtonClicked;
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
        base.SetActive(active);
        if (active)
            ChangeLayout();
        else
            Form.Release();
    }

    public override void ChangeLayout()
    {
        base.ChangeLayout();
        Form.ChangeLayout();
        m_NavigationBarHasShadow = ProjektdatenSettings.IsLandscape;
        ParentNavigationController?.RefreshNavigationItems();
    }

    /// <summary>The sign in the bar is a button without an effect.</summary>
    public override void OnCustomNavButtonClicked(NavButtonEventData eventData)
    {
    }

    /// <summary>Leaves the project, which gives up the memory of its photos.</summary>
    public override void OnBackNavButtonClicked()
    {
        if (ParentNavigationController is { BlockNavigation: true })
            return;
        DataManager.Instance.Current_Projekt?.ReleaseBilder(true);
        base.OnBackNavButtonClicked();
    }

    public void OnErfassungWeiterClicked() => ShowRaumerfassung();

    /// <summary>Hands the project over to the 3D view. The screen stays on the stack for the way back.</summary>
    public static void ShowRaumerfassung()
    {
        if (GUIController.SceneController is not { } scene || GUIController.ProjectController is not ProjectController projects)
            return;

        var loading = LoadingScreen.Show(SettingsManager.Instance.Erfassung3D ? "3D-Umgebung wird geladen" : "Projektdaten werden geladen");
        GlobalMonobehaviour.Instance.Start("opening the 3D view", async cancel =>
        {
            try
            {
                if (await scene.FindHindrance() is { } hindrance)
                {
                    loading.Dispose();
                    var title = new I18n_String("Gebäudeerfassung nicht verfügbar", "Building capture not available");
                    MessageManager.ShowMessageBox(title, hindrance, MessageBox.Type.OK);
                    return;
                }

                // It hides the indicator when the screens have left.
                await projects.HideView(DataManager.Instance.Current_Projekt, cancel);
            }
            catch
            {
                loading.Dispose();
                throw;
            }
        });
    }

    private void OnSizeChanged()
    {
        if (View is { IsVisible: true })
            ChangeLayout();
    }
}
