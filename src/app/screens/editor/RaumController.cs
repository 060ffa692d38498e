using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The third side of the program, beside the projects and the 3D view: the house of a project drawn room by room. The editor itself is
/// <see cref="RoomManager"/>; here lies the screen around it.</summary>
public sealed partial class RaumController : Panel, ISceneSide
{
    private readonly SceneStage m_stage;
    private readonly RaumView m_view = new();
    private readonly AnchorPanel m_content = new();
    private Projekt? _Project;
    private bool m_isBusy;
    private bool m_hadRaeume;

    // Since the user came, there have been rooms on the ground storey, which the project's picture shows.
    private bool m_hadErdgeschoss;

    /// <param name="stage">Of the 3D view: it shows the rooms too.</param>
    public RaumController(SceneStage stage)
    {
        m_stage = stage;
        IsVisible = false;
        Children.AddRange([m_view, m_content]);
        m_view.TopBar.ProjektButton.Click += (_, _) => Leave(returnToRoot: false);
        m_view.TopBar.CloudButton.Click += (_, _) => Leave(returnToRoot: true);
        m_view.Button2D.Click += (_, _) => SceneModeButtonClicked(SceneMode_TGA_Apps.RaumGrundriss2D);
        m_view.Button3D.Click += (_, _) => SceneModeButtonClicked(SceneMode_TGA_Apps.Raum3D);
        m_view.ErfassungWeiter.Click += (_, _) => ErfassungWeiterClicked();
        m_view.TopBar.PDFButton.Click += (_, _) => AskForBericht(pShowEmail: false);
        m_view.TopBar.MailButton.Click += (_, _) => AskForBericht(pShowEmail: true);
        m_view.TopBar.ScreenShotButton.OnClicked += ScreenShotButtonClicked;
        m_view.TopBar.InfoButton.Click += (_, _) => InfoButtonClicked();
        BindToolbar();
        new HardwareButton(this, BackKeyLevel.Screen).OnHardwareBackButtonClicked += () => Leave(returnToRoot: true);
        stage.View.Failed += _ => LeaveRaeume();
        m_view.OnRoomlistOpened += ShowRoomlist;
        m_view.OnGridShown += OnGridShown;
    }

    public bool IsActive => IsVisible;

    private static RoomManager Manager => RoomManager.Instance;

    /// <summary>The plan needs no OpenGL. The indicator of whoever waits is seen before the house is read.</summary>
    public async Task Prepare() => await FrameClock.Main.NextFrame();

    /// <summary>Shows the drawn house of a project. It is read again when another house was open since.</summary>
    public void ShowView(Projekt projekt)
    {
        if (projekt != _Project || !DataManager.Instance.IsOpen(Manager.Haus))
        {
            if (!TryOpen(projekt))
                return;
        }

        m_hadErdgeschoss = false;
        IsVisible = true;
        m_view.TopBar.Projectname.Text = projekt.Bezeichnung;
        AppGlobal.ApplicationState.Instance.AppState = AppGlobal.AppState.Raumerfassung3D;
        // As it was left, unless the 3D view has failed since.
        SetSceneMode(m_stage.View.HasFailed ? SceneMode_TGA_Apps.RaumGrundriss2D : Manager.AktuellerSceneModus);
        if (Manager.Haus is { AlleRaeume.Count: 0 })
            ShowStartGrid();
    }

    public void HideView()
    {
        HideRaeume();
        IsVisible = false;
    }

    public void AddGUICompontent(Control element) => m_content.Take(element);

    /// <summary>The rooms of a project cannot be read. They stay as they are, and the project stays open.</summary>
    internal static void TellNotOpened(Projekt projekt, Exception reason)
    {
        Logger.Instance.Log_Error($"Fehler in ShowView ({projekt.UUID}): {reason}");
        MessageManager.ShowMessageBox(
            new I18n_String("Räume nicht geöffnet", "Rooms not opened"),
            new I18n_String(
                "Die Räume des Projekts ließen sich nicht laden. Versuchen Sie es noch einmal; der Grund steht im Protokoll.",
                "The rooms of the project could not be loaded. Please try again; the log tells the reason."),
            MessageBox.Type.OK);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Manager.Changed += Refresh;
        Manager.Selected += OnSelected;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Manager.Changed -= Refresh;
        Manager.Selected -= OnSelected;
        ResetContainers();
        base.OnDetachedFromVisualTree(e);
    }

    private bool TryOpen(Projekt projekt)
    {
        try
        {
            Manager.Show(DataManager.Instance.LoadTervanaHaus());
            _Project = projekt;
        }
        catch (Exception ex)
        {
            // Whatever a damaged row leads to: the project stays open, and its house as it is.
            _Project = null;
            Manager.Show(null);
            TellNotOpened(projekt, ex);
            return false;
        }

        Manager.Werkzeug = Werkzeug.Zeichnen;
        if (Manager.Geschoss is { GrundrissErfasst: true } geschoss)
            Manager.SelektierterRaum = geschoss.Raeume.Values.FirstOrDefault();
        else
            m_view.Descriptions.Show(pAnimated: false);
        ResetContainers();
        return true;
    }

    private void Leave(bool returnToRoot)
    {
        if (GUIController.ProjectController is not ProjectController projects)
            return;

        Run("leaving the rooms", async cancel =>
        {
            var loading = LoadingScreen.Show("Sichere Daten");
            try
            {
                // Whoever wants to leave leaves, with a picture or without.
                await GlobalMonobehaviour.Instance.Start("taking the project picture", _ => TakeProjectImage()).Completion;
                // The projects hide the indicator when they are back.
                await projects.ShowView(returnToRoot, cancel);
            }
            catch
            {
                loading.Dispose();
                throw;
            }
        });
    }

    /// <summary>Opening, changing the view and leaving run one at a time.</summary>
    private void Run(string operation, Func<CancellationToken, Task> work)
    {
        if (m_isBusy || !IsActive)
            return;
        m_isBusy = true;
        GlobalMonobehaviour.Instance.Start(operation, work, () => m_isBusy = false);
    }

    /// <summary>Shows what the editor holds now.</summary>
    private void Refresh()
    {
        m_view.Toolbar.Show(Manager.Werkzeug, m_CurrentBauteilModus);
        m_view.Toolbar.PanelEtage.SetValue(Manager.AktuellesGeschoss);
        m_view.UIPanel.IsVisible = Manager is { Wandmass: null, Richtungsfrage: null };
        m_view.Raeume.Refresh();
        SetErfassungButton();
        // Who has drawn the first room needs no more explanations.
        var hasRaeume = Manager.Haus is { AlleRaeume.Count: > 0 };
        if (hasRaeume && !m_hadRaeume && m_view.Descriptions.IsActive)
            m_view.Descriptions.Hide(pAnimated: true);
        m_hadRaeume = hasRaeume;
        m_hadErdgeschoss |= Manager.Haus is { Erdgeschoss.Raeume.Count: > 0 };
        m_view.Descriptions.Refresh();
    }

    private void InfoButtonClicked()
    {
        if (m_view.Descriptions.IsActive)
            m_view.Descriptions.Hide(pAnimated: true);
        else
            m_view.Descriptions.Show(pAnimated: true);
    }
}
