using System.Reflection;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

/// <summary>The guided tour, beside a project of the user's own. The 3D view is there, but nobody draws it.</summary>
public sealed class TutorialTests : IDisposable
{
    private readonly TestFolder m_folder = new();
    private readonly TestProjekt m_project = new();
    private readonly SceneStage m_stage;
    private readonly SceneController m_scene;
    private readonly ProjectController m_projects = new();
    private readonly TestWindow m_window;
    private readonly HashSet<string> m_words = [];
    private readonly string m_database;
    private readonly string m_settings;
    private bool m_hasOpenGl = true;

    public TutorialTests()
    {
        var layer = new Panel();
        m_stage = new SceneStage(layer);
        m_scene = new SceneController(m_stage);
        m_window = new TestWindow(new Panel { Children = { layer, m_scene, m_projects } });
        (GUIController.SceneCanvas, GUIController.ProjectCanvas) = (m_scene, m_projects);
        SettingsManager.Instance.Preferences = new Preferences(SettingsFile);
        SettingsManager.Instance.Erfassung3DCheck = true;
        SettingsManager.Instance.Erfassung3D = false;
        SettingsManager.Instance.Preferences.Flush();

        m_projects.Initialize(tutorial: false);
        m_projects.NavigationController.Open(() => new HilfeViewController());
        Run(1);
        m_database = TestDatabase.Dump();
        m_settings = File.ReadAllText(SettingsFile);
    }

    private string SettingsFile => m_folder.File("settings.json");

    private static bool IsRunning => MainManager.Instance.TutorialActive;

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    [InlineData(400, 700)]
    public async Task TheWholeTourExplainsEverythingAndLeavesAllAsItWas(int width, int height)
    {
        m_window.Resize(width, height);
        await RunTour(() => false);
        Assert.Equal(33, m_words.Count);
        AssertAllAsBefore();
    }

    [AvaloniaFact]
    public async Task WithoutOpenGlItEndsBehindTheProject()
    {
        m_hasOpenGl = false;
        await RunTour(() => false);
        Assert.Equal(8, m_words.Count);
        AssertAllAsBefore();
    }

    [AvaloniaTheory]
    [InlineData("Zu den Einstellungen")]
    [InlineData("Projekt öffnen")]
    [InlineData("Seite A nach Norden")] // the compass is open
    [InlineData("Dachform und Neigung")]
    [InlineData("Präsentation")]
    public async Task EscapeEndsTheTourAtAnyStep(string words)
    {
        await RunTour(() => m_words.Contains(words));
        Run(1);
        m_window.Press(PhysicalKey.Escape);
        AssertAllAsBefore();
    }

    [AvaloniaFact]
    public async Task ARunThatIsKilledLeavesNothingOfTheSampleAndKeepsItsNamesake()
    {
        m_project.Projekt.Bezeichnung = "Testprojekt XY";
        await RunTour(() => m_words.Contains("Eine Etage weniger"));
        Assert.Equal(2, TestDatabase.Count("SELECT count(*) FROM Projekt"));

        m_project.Restart();
        Assert.Equal([m_project.Projekt], DataManager.Instance.Projekte);
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Haus"));
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Notiz"));
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Projekt"));
    }

    [AvaloniaFact]
    public async Task TouchesAndKeysReachOnlyTheTour()
    {
        await RunTour(() => m_words.Contains("Neues Projekt"));
        var buttons = m_window.Find<Border>("ButtonPanel");
        m_window.Click(m_window.All<Button>().First(button => button.Name == "AddButton"));
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Projekt"));
        Assert.True(buttons.IsVisible);

        m_window.Click(m_window.Find<Button>("PausPlayButton"));
        Run(5);
        Assert.False(FrameClock.Main.IsBusy, "It is paused, and still frames are asked for.");
        Assert.DoesNotContain("Hier stehen alle, mit Bild und Datum", m_words);
        m_window.Click(m_window.Find<Button>("PausPlayButton"));
        Run(2.1);
        Assert.Contains("Hier stehen alle, mit Bild und Datum", m_words);
        Assert.False(buttons.IsVisible);

        // By keyboard: the first Tab brings the buttons, and Enter ends the tour.
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal((true, true), (IsRunning, buttons.IsVisible));
        m_window.Press(PhysicalKey.Tab);
        m_window.Press(PhysicalKey.Enter);
        AssertAllAsBefore();
    }

    [AvaloniaTheory]
    [InlineData("Projekt")]
    [InlineData("Haus")]
    public async Task WithoutItsProjectOrHouseTheTourEndsWithAMessage(string table)
    {
        TestDatabase.Execute($"CREATE TRIGGER Voll BEFORE INSERT ON {table} BEGIN SELECT RAISE(ABORT, 'full'); END");
        await RunTour(() => false);
        Assert.NotNull(PopUpManager.ActivePopUp);
        PopUpManager.ActivePopUp.ForceDelete();
        AssertAllAsBefore();
    }

    public void Dispose()
    {
        if (IsRunning)
            m_window.Press(PhysicalKey.Escape);
        m_scene.HideView();
        m_projects.NavigationController.Dispose();
        m_window.Dispose();
        m_project.Dispose();
        m_folder.Dispose();
    }

    /// <summary>The device could draw the house at once.</summary>
    private void PretendOpenGl()
    {
        const BindingFlags hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        ((TaskCompletionSource<bool>)typeof(SceneView).GetField("m_availability", hidden)!.GetValue(m_stage.View)!).TrySetResult(true);
        typeof(SceneView).GetProperty(nameof(SceneView.IsPrepared))!.SetValue(m_stage.View, true);
    }

    private void AssertAllAsBefore()
    {
        Run(5);
        Assert.False(IsRunning);
        Assert.Equal(m_database, TestDatabase.Dump());
        Assert.Equal(m_settings, File.ReadAllText(SettingsFile));
        Assert.IsType<StartViewController>(m_projects.NavigationController.CurrentViewController);
        Assert.Equal([m_project.Projekt.Bezeichnung], m_window.All<ProjektKachel>().Select(kachel => ((ProjektItem)kachel.DataContext!).Bezeichnung));
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.Equal((false, false), (MainManager.Instance.LockRaycast, MainManager.Instance.LockRotation));
        Assert.False(FrameClock.Main.IsBusy, "Nothing moves, and still frames are asked for.");
    }

    /// <summary>Starts the tour on the help page and presses nothing but the buttons of its cards.</summary>
    private async Task RunTour(Func<bool> isEnough)
    {
        var limit = DateTime.UtcNow + TestWindow.Patience;
        m_window.Click(m_window.Find<Button>("TutorialButton"));
        while (IsRunning && !isEnough())
        {
            Assert.True(DateTime.UtcNow < limit, "The tour stands still at: " + m_words.LastOrDefault());
            Run(0.1);
            if (LoadingScreen.IsActive)
            {
                if (m_hasOpenGl)
                    PretendOpenGl();
                await Task.Delay(5, TestContext.Current.CancellationToken); // the garden grows beside the clock
            }

            if (m_window.All<Button>().FirstOrDefault(button => button.Name == "NextButton") is { } next)
                m_window.Click(next);
        }
    }

    private void Run(double seconds)
    {
        for (var time = 0.0; time < seconds; time += 5 * FrameClock.FixedStep)
        {
            TestClock.Steps(5);
            m_window.Settle();
            if (m_window.All<Border>().FirstOrDefault(border => border.Name == "Words") is not { } words)
                continue;
            m_words.Add(((TextBlock)words.Child!).Text!);
            Assert.True(new Rect(GUIController.CanvasSize).Contains(m_window.PlaceOf(words)), "Words beyond the edge");
        }
    }
}
