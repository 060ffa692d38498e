/*
 * Runs the guided tour as one background task that performs the states in order, each by a script
 * or a card of its own. Start puts up the first screen and the overlay and then starts Run, so
 * OnTutorialFinished must be subscribed to before. The controller opens and closes the screens,
 * while the scripts only explain and touch. The end of the tour leads to Finish, which stops the
 * tasks and raises the event, upon which GUIController puts the user's own screens back.
 */
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Leads the user through the program on a sample project: one part after the other, until the last one has ended or the user
/// has had enough.</summary>
internal sealed class TutorialController
{
    private readonly TaskHost m_tasks = new();
    private readonly NavigationController m_navigationController;
    private readonly StartViewTutorial m_startView;
    /// <summary>
    /// Advanced by the loop in Run, but also set by ShowScene to leave out steps.
    /// </summary>
    private TutorialState m_state;
    private bool m_isFinished;

    /// <param name="projects">A container of the tour's own, without screens yet.</param>
    public TutorialController(ProjectController projects, SceneController scene)
    {
        (m_navigationController, Scene) = (projects.NavigationController, scene);
        m_startView = new StartViewTutorial(this);
        Overlay = new TutorialOverlay(m_tasks);
        Overlay.OnCancel += Finish;
    }

    /// <summary>The steps in their order.</summary>
    public enum TutorialState
    {
        /// <summary>
        /// Not performed, as the loop begins with Start.
        /// </summary>
        None = 0,
        Start = 1,
        StartView1 = 2,
        SettingsView = 3,
        StartView2 = 4,
        ProjectView = 5,
        SceneView = 6,
        GeometrieView = 7,
        BauteileView = 8,
        AnlagenView = 9,
        KameraView = 10,
        End = 11,
        /// <summary>
        /// Only the bound of the loop, with no step of its own.
        /// </summary>
        Finished = 12,
    }

    public TutorialOverlay Overlay { get; }

    public SceneController Scene { get; }

    /// <summary>For everything that a part waits for.</summary>
    public CancellationToken Cancel { get; private set; }

    /// <summary>Raised once, however the tour ends.</summary>
    public event Action? OnTutorialFinished;

    public void Start()
    {
        var start = new StartViewController();
        start.Initialize(m_navigationController);
        m_navigationController.Push(start, NavigationController.NavAnimation.None);
        // GUIController.StartTutorial doesn't begin a tour while TopLayer.Current is null.
        Overlay.ShowIn(TopLayer.Current!);
        m_tasks.Start("the guided tour", Run, Finish);
    }

    /// <summary>Makes the sample project that the rest of the tour works on.</summary>
    public void CreateProject()
    {
        // A sample project made after the end of the tour would miss the clean-up that deletes it.
        Cancel.ThrowIfCancellationRequested();
        if (m_navigationController.CurrentViewController is not StartViewController start || !start.CreateTutorialProject())
            Finish();
    }

    /// <summary>Ends the tour at whatever step.</summary>
    private void Finish()
    {
        if (m_isFinished)
            return;
        // Set before anything is torn down, so that a second call, even one caused by the lines
        // below, returns at once.
        m_isFinished = true;
        m_tasks.Dispose();
        // The clock is shared with the rest of the program, so a pause must not outlast the tour.
        FrameClock.Main.IsPaused = false;
        OnTutorialFinished?.Invoke();
    }

    private async Task Run(CancellationToken cancel)
    {
        Cancel = cancel;
        // Goes from Start (1) to End (11). The values must stay consecutive, because the next step
        // is found by adding one. The state is read again after each step, which lets a step jump
        // ahead.
        for (m_state = TutorialState.Start; m_state < TutorialState.Finished; m_state++)
        {
            cancel.ThrowIfCancellationRequested();
            await Perform(m_state);
            Overlay.ExplainNothing();
        }
    }

    /// <summary>
    /// The last arm serves End, but would also catch a new state that has no arm of its own.
    /// </summary>
    private Task Perform(TutorialState state) => state switch
    {
        TutorialState.Start => Welcome(),
        TutorialState.StartView1 => m_startView.ShowFirstPart(),
        TutorialState.SettingsView => ShowSettings(),
        TutorialState.StartView2 => m_startView.ShowSecondPart(),
        TutorialState.ProjectView => ShowProject(),
        TutorialState.SceneView => ShowScene(),
        TutorialState.GeometrieView => new GeometrieViewTutorial(this).Show(),
        TutorialState.BauteileView => new BauteileViewTutorial(this).Show(),
        TutorialState.AnlagenView => new AnlagenViewTutorial(this).Show(),
        TutorialState.KameraView => new KameraViewTutorial(this).Show(),
        _ => SayGoodbye(),
    };

    private Task Welcome() => Overlay.ShowCard("Navbar_PelvoraApp", new("Geführte Tour", "Guided tour"), new(
        "Das Programm zeigt sich selbst, an einem Beispielprojekt. Ein roter Ring bedeutet: Hier würden Sie tippen. Mit einem Tipp ins Bild können Sie die Tour anhalten oder beenden.",
        "The program shows itself, on a sample project. A red ring means: here you would tap. Tap anywhere to pause or end the tour."),
        new("Starten", "Start"), Cancel);

    private async Task ShowSettings()
    {
        m_navigationController.Open(() => new SettingsViewController());
        await new SettingsViewTutorial(this).Show();
        // Runs only after the script has ended, and brings back the start view that the second
        // part needs.
        m_navigationController.Pop(NavigationController.NavAnimation.LeftToRight);
    }

    private Task ShowProject()
    {
        m_navigationController.Open(() => new ProjektViewController());
        return new ProjectViewTutorial(this).Show();
    }

    private async Task ShowScene()
    {
        // The loading screen stays until the scene is prepared or the preparation fails.
        using (LoadingScreen.Show("3D-Umgebung wird geladen"))
            await Scene.Prepare();
        if (!MainManager.Instance.ShowsHouse)
        {
            // The loop still adds one: from KameraView (10) it goes to End (11), so the three
            // modes before it and the camera part are skipped and the farewell follows.
            m_state = TutorialState.KameraView; // no house, none of its modes
            return;
        }

        (m_navigationController.CurrentViewController as ProjektViewController)?.ShowRaumerfassung();
        // ShowRaumerfassung isn't awaited, so this checks once per frame until the loading screen
        // is gone. Only then does Scene.IsActive tell whether the view has opened.
        while (LoadingScreen.IsActive)
            await FrameClock.Main.NextFrame(Cancel);
        if (!Scene.IsActive)
        {
            Finish(); // the 3D view has said why
            return;
        }

        CameraAnimation.Instance.StartGeometrieCam();
        Statusbar.Instance.Log(new I18n_String("Hier lesen Sie, was sich geändert hat", "Here you read what has changed").Current,
            StatusType.Info);
        await new SceneViewTutorial(this).Show();
    }

    private Task SayGoodbye()
    {
        // The scene is inactive here if the tour had no house to show, and then the camera is left
        // alone.
        if (Scene.IsActive)
            CameraAnimation.Instance.StartGeometrieCam();
        var text = new I18n_String(
            "Jetzt sind Sie an der Reihe: Legen Sie mit [+] Ihr eigenes Projekt an. Das Beispielprojekt verschwindet wieder.",
            "Now it is your turn: create a project of your own with [+]. The sample project disappears again.");
        return Overlay.ShowCard("ic_check_circle", new("Das war die Tour", "That was the tour"), text, new("Zu den Projekten", "To the projects"), Cancel);
    }
}
