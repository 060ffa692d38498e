using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Tests.Engine;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>From a project into its 3D view and back. There is no OpenGL here: everything but the picture itself.</summary>
public sealed class SceneControllerTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private readonly Panel m_layer = new();
    private readonly SceneStage m_stage;
    private readonly SceneController m_scene;
    private readonly ProjectController m_projects = new();
    private readonly TestWindow m_window;

    public SceneControllerTests()
    {
        m_stage = new SceneStage(m_layer);
        m_scene = new SceneController(m_stage);
        m_window = new TestWindow(new Panel { Children = { m_layer, m_scene, m_projects } });
        GUIController.SceneCanvas = m_scene;
        GUIController.ProjectCanvas = m_projects;
        m_projects.Initialize(tutorial: true);
    }

    private static Vector3 Camera => Pelvora.Engine.Camera.Main!.Object.Position;

    [AvaloniaTheory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public async Task LookingAtAHouseIsNoEdit(bool hasHouse, bool is3D)
    {
        if (hasHouse)
        {
            DataManager.Instance.LoadHaus().AddFloor();
            m_project.Restart();
        }
        SettingsManager.Instance.Erfassung3D = is3D;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        var before = TestDatabase.Dump();
        await Enter();

        Assert.True(m_scene.IsActive);
        Assert.False(m_projects.IsActive);
        Assert.False(LoadingScreen.IsActive);
        if (is3D)
        {
            Assert.Equal(hasHouse, World.Main.Find("Geschoss_2") is not null);
            Near.Equal(hasHouse ? new Vector3(-52.4f, 16.2f, 23.1f) : new Vector3(-43.5f, 7.3f, 23.4f), Camera, 0.05f);
        }

        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.False(m_scene.IsActive);
        Assert.True(m_projects.IsActive);
        TestDatabase.Execute("DELETE FROM Notiz"); // the note "Zusammenfassung"
        if (hasHouse)
            Assert.Equal(before, TestDatabase.Dump());
        else
            Assert.Equal((1, 1), (TestDatabase.Count("SELECT count(*) FROM Haus"), TestDatabase.Count("SELECT StampEdit = 'never' FROM Projekt")));
    }

    [AvaloniaFact]
    public async Task OutAndInAgainWhileTheCameraRidesAndTheWindowIsTurned()
    {
        DataManager.Instance.LoadHaus().AddFloor();
        await Enter();
        CameraAnimation.Instance.StartGeometrieCam();
        TestClock.Steps(5);
        m_window.Press(PhysicalKey.Escape);
        Run();
        var turned = 0;
        m_scene.OnOrientationChanged += () => turned++;
        m_window.Resize(800, 1280);
        Assert.Equal(0, turned);
        await Enter();

        Assert.Equal(1, turned);
        Near.Equal(new Vector3(-103, 35.9f, 18.9f), Camera, 0.05f);
        Assert.False(FrameClock.Main.IsBusy, "Nothing moves, and still frames are asked for.");

        m_window.Resize(1280, 800);
        Run();
        Near.Equal(new Vector3(-52.4f, 16.2f, 23.1f), Camera, 0.05f);
    }

    [AvaloniaFact]
    public async Task ATapOnADeviceOpensItsPageAndAnotherClosesIt()
    {
        DataManager.Instance.LoadHaus().AddFloor();
        await Enter();
        m_scene.ChangeSceneMode(SceneMode.Anlagen);
        Run();
        Assert.Null(World.Main.Find("Geschoss_2"));

        Assert.Equal(ProgrammKontext.Warmwasser, Tap("Kessel"));
        Assert.Equal(ProgrammKontext.Verbauchswerte, Tap("Z_hlerkasten"));
        Assert.Equal(ProgrammKontext.Verbauchswerte, Tap("HeatPump_Tervana")); // it has no page
        Assert.Equal(ProgrammKontext.None, Tap("Z_hlerkasten"));
        Assert.Equal(1, TestDatabase.Count("SELECT Warmwasser_Bearbeitet FROM ProjektState"));

        m_scene.ChangeSceneMode(SceneMode.Geometrie);
        Run();
        Assert.NotNull(World.Main.Find("Geschoss_2"));

        ProgrammKontext Tap(string device)
        {
            m_scene.ActiveController!.CheckObjectClick(HouseManager.Instance.Haus!.TeilVon(World.Main.Find(device)!)!);
            Run();
            return m_scene.ActiveController.m_SidePanel.ActiveProgrammKontextTyp;
        }
    }

    [AvaloniaFact]
    public async Task APresentationTurnsTheHouseUntilItIsLeft()
    {
        await Enter();
        m_scene.ChangeSceneMode(SceneMode.Kamera);
        var kamera = (KameraViewController)m_scene.ActiveController!;
        kamera.ChangeKameramode(KameraViewController.KameraViewMode.Presentation);
        TestClock.Steps(25);
        kamera.ChangeKameramode(KameraViewController.KameraViewMode.Summary);
        m_scene.ChangeSceneMode(SceneMode.Geometrie);
        Run();
        Assert.False(FrameClock.Main.IsBusy, "It was left before its first ride had ended, and still turns.");

        m_scene.ChangeSceneMode(SceneMode.Kamera);
        kamera.ChangeKameramode(KameraViewController.KameraViewMode.Presentation);
        Run();
        var before = Camera;
        TestClock.Steps(50);
        Assert.Equal(10, Vector3.Distance(before, Camera) / new Vector2(Camera.X, Camera.Z).Length() * 180 / MathF.PI, 0.5f);

        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.False(FrameClock.Main.IsBusy, "Nobody looks, and still it turns.");
    }

    [AvaloniaFact]
    public async Task AHouseThatCannotBeLoadedLeavesTheProjectOnTheScreen()
    {
        TestDatabase.Execute("ALTER TABLE Haus RENAME TO Weg");
        await Enter();

        Assert.False(m_scene.IsActive);
        Assert.False(m_stage.View.IsVisible);
        Assert.True(m_projects.IsActive);
        Assert.False(LoadingScreen.IsActive);
        Assert.False(MainManager.Instance.InitPhase);
        Assert.NotNull(PopUpManager.ActivePopUp);
    }

    [AvaloniaFact]
    public async Task WithoutOpenGlOrWith3DOffThePagesFillTheWindow()
    {
        SettingsManager.Instance.Erfassung3D = false;
        await Enter();

        var panel = m_window.Find<SidePanel>();
        Assert.Equal((1280, 720), (panel.Bounds.Width, panel.Bounds.Height));
        Assert.Equal(ProgrammKontext.GebaeudeArt, panel.ActiveProgrammKontextTyp);
        Assert.Empty(m_layer.Children);
        Assert.False(FrameClock.Main.IsBusy, "Nothing moves, and still frames are asked for.");

        // A camera is only spoken of beside the house.
        Assert.Equal("In den Geometrie-Modus gewechselt", m_window.Find<TextBlock>("StatusText").Text);
        m_scene.ChangeSceneMode(SceneMode.Kamera);
        Assert.Equal("", m_window.Find<TextBlock>("StatusText").Text);
        m_scene.ChangeSceneMode(SceneMode.Geometrie);

        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.True(m_projects.IsActive);

        // Switched on again on a device that cannot draw: it says so once.
        SettingsManager.Instance.Erfassung3D = true;
        await m_scene.Prepare();
        Assert.NotNull(PopUpManager.ActivePopUp);
        PopUpManager.ActivePopUp.ForceDelete();
        await m_scene.Prepare();
        Assert.Null(PopUpManager.ActivePopUp);
        Assert.False(MainManager.Instance.ShowsHouse);
    }

    [AvaloniaFact]
    public async Task AHouseThatCannotBeDrawnAfterAllMakesRoomForThePages()
    {
        await Enter();
        m_stage.View.Fail(new InvalidOperationException("no such shader"));
        Run();

        Assert.Equal((1280, 720), (m_window.Find<SidePanel>().Bounds.Width, m_window.Find<SidePanel>().Bounds.Height));
        Assert.False(m_stage.View.IsVisible);
        PopUpManager.ActivePopUp!.ForceDelete(); // it says why
        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.True(m_projects.IsActive);
    }

    [AvaloniaFact]
    public async Task TheHouseStandsBesideThePageFromTheFirstTimeOn()
    {
        await Enter();
        m_scene.ChangeSceneMode(SceneMode.Bauteile);
        Run();
        var first = Pelvora.Engine.Camera.Main!.Shift;
        Assert.NotEqual(Vector2.Zero, first);

        m_scene.ChangeSceneMode(SceneMode.Geometrie);
        Run();
        Assert.Equal(Vector2.Zero, Pelvora.Engine.Camera.Main.Shift);
        m_scene.ChangeSceneMode(SceneMode.Bauteile);
        Run();
        Near.Equal(new Vector3(first, 0), new Vector3(Pelvora.Engine.Camera.Main.Shift, 0), 0.001f);
    }

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    public async Task TheSignsOfTheStoreysAreReadWholeBesideThePage(double width, double height)
    {
        m_window.Resize(width, height);
        await Enter();
        m_scene.ActiveController!.ActivateSidePanel(ProgrammKontext.KorpusKeller);
        Run();

        var page = m_window.PlaceOf(Page!);
        var signs = m_window.All<Geschossschild>().Select(m_window.PlaceOf).ToList();
        Assert.NotEmpty(signs);
        Assert.All(signs, sign => Assert.True(sign.Right <= width && !sign.Intersects(page), $"{sign} and the page {page}"));
    }

    [AvaloniaTheory]
    [InlineData(ProgrammKontext.GebaeudeArt)]
    [InlineData(ProgrammKontext.KorpusKeller)]
    [InlineData(ProgrammKontext.Dach)]
    public async Task ATurnBehindAnOpenPageLeavesTheHouseInView(ProgrammKontext page)
    {
        DataManager.Instance.LoadHaus().AddFloor();
        await Enter();
        var wide = Open();
        m_window.Resize(800, 1280);
        Run();
        var upright = Seen();
        Near.Equal(Open(), upright, 0.01f);
        m_window.Resize(1280, 800);
        Run();
        Near.Equal(wide, Seen(), 0.01f);

        Vector3 Open()
        {
            m_scene.ActiveController!.HideSidePanel(false);
            m_scene.ActiveController.ActivateSidePanel(page);
            Run();
            return Seen();
        }

        // Where the middle of the house is in the picture, and how far away.
        static Vector3 Seen()
        {
            var camera = Pelvora.Engine.Camera.Main!;
            return camera.WorldToScreen(new Vector3(0, 8, 0)) / new Vector3(camera.ScreenSize, 100);
        }
    }

    [AvaloniaTheory]
    [InlineData(1024, 768)]
    [InlineData(914, 571)] // 1280 x 800 in the largest display size
    [InlineData(400, 700)]
    public async Task EveryButtonCanBePressedInASmallWindow(double width, double height)
    {
        m_window.Resize(width, height);
        DataManager.Instance.LoadHaus().AddFloor();
        await Enter();
        foreach (var mode in Enum.GetValues<SceneMode>())
        {
            m_scene.ChangeSceneMode(mode);
            Run();
            Assert.Empty(m_window.OutOfReach());
            if (mode == SceneMode.Kamera)
                continue;
            m_scene.ActiveController!.ActivateEnd(first: true);
            Run();
            Assert.Empty(m_window.OutOfReach());
        }
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task NextAndBackLeadThroughThePagesOfAllModes(bool is3D)
    {
        SettingsManager.Instance.Erfassung3D = is3D;
        await Enter();
        if (is3D)
            m_scene.ActiveController!.ActivateSidePanel(ProgrammKontext.GebaeudeArt);
        Run();

        var road = new List<ProgrammKontext>();
        for (var page = Page; page is not null && road.Count < 20; page = Page)
        {
            road.Add(page.Kontext);
            if (Find("ErfassungButtonWeiter") is not { } next)
                break;
            m_window.Click(next);
            Run();
        }

        Assert.Equal(road.Order(), road);
        Assert.Equal([ProgrammKontext.GebaeudeArt, ProgrammKontext.GebaeudeForm, ProgrammKontext.Dach], road.Take(3));
        Assert.Contains(ProgrammKontext.Verbauchswerte, road);
        Assert.Equal(SceneMode.Kamera, m_scene.CurrentMode);
        Assert.Equal("1 1 1", TestDatabase.Rows("SELECT Gebaeudeart_Bearbeitet, Dach_Bearbeitet, Heizung_Bearbeitet FROM ProjektState"));
    }

    [AvaloniaFact]
    public async Task TapsOnTheHouseOpenAndCloseItsPages()
    {
        await Enter();
        var mode = m_scene.ActiveController!;
        void Tap(HausTeilArt art, int? geschoss, ProgrammKontext expected)
        {
            mode.CheckObjectClick(new HausTeil(new SceneObject("Teil"), art, WandTypen.A_Seite, geschoss));
            Run();
            Assert.Equal(expected, mode.m_SidePanel.ActiveProgrammKontextTyp);
        }

        Tap(HausTeilArt.Wand, 1, ProgrammKontext.KorpusKeller);
        Tap(HausTeilArt.Dach, null, ProgrammKontext.Dach);
        Tap(HausTeilArt.Dach, null, ProgrammKontext.None);
        DataManager.Instance.Current_Haus!.KellerAktiv = false;
        Tap(HausTeilArt.Wand, 0, ProgrammKontext.KorpusKeller);
        Assert.True(DataManager.Instance.Current_Haus.KellerAktiv);
        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.Equal((true, true), (mode.SidePanelClosed, m_scene.IsActive));
    }

    [AvaloniaFact]
    public async Task TheGroundDraggedBesideTheHouseIsStoredWhereTheFingerIsLifted()
    {
        const string Stored = "SELECT KellerImErdreich FROM Haus";
        await Enter();
        m_scene.ActiveController!.ActivateSidePanel(ProgrammKontext.KorpusKeller);
        Run();
        var slider = m_window.Find<SliderTerrain>().Slider;
        var handle = m_window.PlaceOf(slider.GetVisualDescendants().OfType<Thumb>().Single()).Center;

        m_window.Drag(handle, handle + new Point(0, 60), held: () => Assert.Equal("100", TestDatabase.Rows(Stored)));

        Assert.InRange(slider.Value, 1, 99);
        Assert.Equal($"{slider.Value}", TestDatabase.Rows(Stored));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task AFingerPointsAtTheHouseOnlyWhileItIsDown(bool isLifted)
    {
        await Enter();
        var pointed = new List<bool>();
        void Note(Vector2? place) => pointed.Add(place is not null);
        SceneInput.Pointed += Note;
        var (window, place) = (TopLevel.GetTopLevel(m_scene)!, new Point(640, 430));
        var finger = window.TouchBegin(place);
        if (isLifted)
            window.TouchEnd(finger, place);
        else
            finger.Dispose(); // the system has taken it
        SceneInput.Pointed -= Note;
        Assert.Equal([true, false], pointed);
    }

    [AvaloniaFact]
    public async Task AMouseThatIsLedPixelByPixelDoesNotRest()
    {
        await Enter();
        var (window, place) = (TopLevel.GetTopLevel(m_scene)!, new Point(640, 430));
        window.MouseDown(place, MouseButton.Left);
        for (var way = 1; way <= 5; way++)
        {
            window.MouseMove(place + new Point(way, 0));
            TestClock.Steps(3);
            Assert.Equal(TouchPhase.Moved, SceneInput.Touches.Single().Phase);
        }

        window.MouseUp(place, MouseButton.Left);
    }

    [AvaloniaFact]
    public async Task TheTouchingLengthIsThatOfTheFingerThatTookItsHandle()
    {
        DataManager.Instance.LoadHaus().HausLage = HouseSituation.Reihenhaus;
        await Enter();
        m_scene.ActiveController!.ActivateSidePanel(ProgrammKontext.GebaeudeForm);
        Run();
        var handle = m_window.All<recognizeScaleByDrag>().First();
        var (window, place) = (TopLevel.GetTopLevel(m_scene)!, m_window.PlaceOf(handle.Find<Border>("Griff")!).Center);

        var first = window.TouchBegin(place);
        window.TouchMove(first, place + new Point(0, 10));
        window.TouchEnd(window.TouchBegin(place), place);
        window.TouchMove(first, place + new Point(0, 60));
        window.TouchEnd(first, place + new Point(0, 60));
        Run();
        Assert.Equal(place.Y + 60, m_window.PlaceOf(handle.Find<Border>("Griff")!).Center.Y, 3.0);
    }

    [AvaloniaFact]
    public async Task TabsAreSpokenInTheLanguageOfTheUser()
    {
        SettingsManager.Instance.Erfassung3D = false;
        SettingsManager.Instance.Language = 1;
        await Enter();
        Assert.Equal(["Geometry", "Components", "Installation", "Summary"], m_window.All<TabButton>()
            .Select(tab => Avalonia.Automation.AutomationProperties.GetName(tab)!.Split(',')[0]));
    }

    public void Dispose()
    {
        m_scene.HideView();
        m_window.Dispose();
        m_project.Dispose();
    }

    private CapturePage? Page => m_scene.ActiveController!.ActivePage;

    private Button? Find(string name) => m_window.All<Button>().FirstOrDefault(button => button.Name == name);

    private async Task Enter()
    {
        if (SettingsManager.Instance.Erfassung3D)
            await m_stage.Prepare();
        MainManager.Instance.ShowsHouse = SettingsManager.Instance.Erfassung3D;
        GlobalMonobehaviour.Instance.Start("entering", cancel => m_projects.HideView(m_project.Projekt, m_scene, cancel));
        Run();
    }

    private void Run() => m_window.Run();
}
