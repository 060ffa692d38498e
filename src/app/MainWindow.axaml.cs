using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Reports;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora;

/// <summary>The one window: the 3D view behind, the scaled canvas of all controls before it.</summary>
public sealed partial class MainWindow : Window
{
    private readonly ClockPump m_pump;
    private readonly SceneStage m_stage;
    private SceneController? m_scene;
    private RaumController? m_raeume;
    private (IGuiCanvas? Side, Visual? Screen, bool LeadsOn) m_pressed;
    private bool m_isLateClick;
    private bool m_mayLoseTexts;

    public MainWindow()
    {
        InitializeComponent();
        this.FitScreen();
        AddHandler(PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);
        // A finger gives the keyboard when it lifts.
        AddHandler(PointerReleasedEvent, (_, e) => e.Handled |= m_isLateClick, RoutingStrategies.Tunnel);
        GuiRoot.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        m_pump = new ClockPump(this, FrameClock.Main);
        m_stage = new SceneStage(SceneLayer);
        m_pause.Tick += (_, _) =>
        {
            if (!LoadingScreen.IsActive && PopUpManager.ActivePopUp is null)
                ReadAnew();
        };
    }

    /// <summary>Shows the projects, or what keeps the program from reaching them.</summary>
    /// <param name="beginAnew">Although the former project file was lost.</param>
    public void Open(bool beginAnew = false)
    {
        if (!Initializer.LookForFolder())
        {
            Dispatcher.UIThread.Post(Close); // at the start it is not shown yet
            return;
        }

        DbManager.Instance.OnDriveReturned = WaitForPause;
        if (!Initializer.OpenDatabase(beginAnew))
        {
            ShowProblem();
            return;
        }

        var projects = new ProjectController();
        ShowAlone(projects);
        GUIController.ProjectCanvas = projects;
        projects.Initialize(tutorial: false);
        SettingsManager.Instance.FirstAppStart = false;
        AfterFirstScreen(GetReady);
    }

    private void ShowAlone(Control side)
    {
        GUIController.ProjectController?.NavigationController.Dispose();
        // The sides get ready anew behind the projects.
        (GUIController.ProjectCanvas, GUIController.SceneCanvas, GUIController.RaumCanvas) = (null, null, null);
        GuiRoot.Children.Clear();
        GuiRoot.Children.Add(side);
    }

    /// <summary>The first screen comes first, with its pictures.</summary>
    public void AfterFirstScreen(Action next) => RequestAnimationFrame(_ =>
    {
        if (StoredPicture.IsAnyLoading)
            AfterFirstScreen(next);
        else
            Dispatcher.UIThread.Post(next, DispatcherPriority.Background);
    });

    private void GetReady()
    {
        m_scene ??= new SceneController(m_stage);
        GuiRoot.Children.Insert(0, m_scene);
        GUIController.SceneCanvas = m_scene;
        m_raeume ??= new RaumController(m_stage);
        GuiRoot.Children.Insert(1, m_raeume);
        GUIController.RaumCanvas = m_raeume;
        if (SettingsManager.Instance.Erfassung3D)
            m_stage.Build(); // otherwise when somebody asks for it
        ShaderCache.Secure();
        GlobalMonobehaviour.Instance.Start("looking after the project file", _ => CareForDatabase());
        GlobalMonobehaviour.Instance.Start("deleting old copies of reports", _ => Task.Run(Mailkopien.DeleteOld));
    }

    // Where the first click of a double click brings another side, screen or pop-up, the second presses nothing on it. But the buttons that
    // lead from page to page are meant however quickly they are pressed.
    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        var parts = (e.Source as Visual)?.GetSelfAndVisualAncestors().ToList() ?? [];
        var side = GUIController.ActiveCanvas;
        var screen = parts.FindLast(part => part is ContentView or ModalLayer);
        var leadsOn = screen is not DataView { IsLast: true }
            && parts.Exists(part => part.Name is "ErfassungButtonWeiter" or "ErfassungButtonZurueck" or "PART_Next");
        if (e.ClickCount == 1)
            m_pressed = (side, screen, leadsOn);
        e.Handled |= m_isLateClick = side != m_pressed.Side || (screen != m_pressed.Screen && !(leadsOn && m_pressed.LeadsOn));
    }

    protected override void OnClosing(WindowClosingEventArgs e)
    {
        base.OnClosing(e);
        if (RefusedTexts.Instance.TryAgain() || ReadAnew() || m_mayLoseTexts || e.CloseReason == WindowCloseReason.OSShutdown)
            return;

        e.Cancel = true;
        MessageManager.Ask(new I18n_String("Trotzdem beenden?", "Close all the same?"), new I18n_String(
            "Einige Texte ließen sich noch nicht speichern und gingen verloren. Ist der Speicher voll?",
            "Some texts could not be stored yet and would be lost. Is the disk full?"), () =>
        {
            m_mayLoseTexts = true;
            Close();
        });
    }

    protected override void OnClosed(EventArgs e)
    {
        m_pump.Dispose();
        base.OnClosed(e);
    }
}
