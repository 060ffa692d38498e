using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class StartScreenTests : IDisposable
{
    private const int StepsOfALongPress = 36;
    private const int StepsToSpringBack = 40;

    private static readonly Point s_list = new(640, 300);

    private readonly ContainerController m_container = new();
    private readonly CloudWindow m_cloud;

    public StartScreenTests()
    {
        m_container.Initialize();
        m_cloud = new CloudWindow(m_container);
    }

    private static List<Projekt> Projekte => DataManager.Instance.Projekte;

    private TestWindow Window => m_cloud.Window;

    private TileGrid Kacheln => Window.Find<TileGrid>("Kacheln");

    private IEnumerable<ProjektKachel> Tiles => Kacheln.Children.OfType<ProjektKachel>().Where(tile => tile.IsVisible);

    public void Dispose()
    {
        m_container.NavigationController.ReturnToRoot();
        m_container.NavigationController.RootViewcontroller?.Dispose(true);
        DataManager.Instance.Current_Projekt = null;
        m_cloud.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(1280, 800, 3)]
    [InlineData(800, 1280, 2)]
    [InlineData(800, 500, 3)] // two would be too high for this window
    [InlineData(399, 900, 1)]
    public void TilesComeInAsManyColumnsAsFit(double width, double height, int columns)
    {
        Show(7);
        Window.Resize(width, height);
        Assert.Equal(columns, Kacheln.Columns);
        Assert.Equal(Projekte.Take(columns).Select(projekt => projekt.Bezeichnung),
            Tiles.Where(tile => tile.Bounds.Y == 0).OrderBy(tile => tile.Bounds.X).Select(Name));
    }

    [AvaloniaFact]
    public async Task ATileShowsThePictureOfItsProject()
    {
        Show(1);
        await CloudWindow.Until(() => !StoredPicture.IsAnyLoading);
        Assert.NotNull(Window.Find<StoredPicture>().Source);
    }

    [AvaloniaFact]
    public void OnlyVisibleProjectsHaveATileAndTheKeysReachTheOthers()
    {
        Show(100);
        Tiles.First().Focus();
        Window.Press(PhysicalKey.ArrowDown, 4);
        Window.Press(PhysicalKey.ArrowRight);
        Assert.Equal("Haus 14", Focused);
        Window.Press(PhysicalKey.End);
        Assert.Equal("Haus 100", Focused);
        Assert.InRange(Kacheln.Children.Count, 6, 15);
        Assert.Equal(Tiles.Select(Name), Tiles.OrderBy(tile => (tile.Bounds.Y, tile.Bounds.X)).Select(Name)); // read out in this order

        Window.Press(PhysicalKey.Enter);
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal("Haus 100", DataManager.Instance.Current_Projekt?.Bezeichnung);
        Assert.IsType<ProjektViewController>(m_container.NavigationController.CurrentViewController);
        Assert.DoesNotContain(Kacheln.Children, tile => tile.DataContext is not null);

        Window.Press(PhysicalKey.Escape);
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal("Haus 100", Focused);
        Assert.Contains(":focus-visible", Tile("Haus 100").Classes);
        Assert.True(Window.Find<PullArea>().Offset.Y > 0);
    }

    [AvaloniaFact]
    public void APopUpLeavesTheListWhereItWasScrolledTo()
    {
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("anna@example.org", "credential");
        Show(100);
        Kacheln.FocusCell(99);
        var list = Window.Find<PullArea>();
        list.Offset = default; // the sign for uploads lies above the projects
        Window.Settle();
        MessageManager.ShowMessageBox("Titel", "Text", MessageBox.Type.OK);
        Window.Click(Window.Button("OK"));
        Assert.Equal(0, list.Offset.Y);
    }

    [AvaloniaFact]
    public void ADoubleClickCreatesOneProjectWhoseNameWaitsToBeTypedOver()
    {
        Show(1);
        var add = Window.Find<Button>("AddButton");
        Window.Click(add);
        TestClock.Steps(1); // it is sliding in
        Window.Click(add);
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal(2, Projekte.Count);
        Assert.IsType<ProjektViewController>(m_container.NavigationController.CurrentViewController);
        Window.Type("Haus Öz");
        Assert.Equal("Haus Öz", Projekte[1].Bezeichnung);

        Projekte[1].Bezeichnung = "";
        Window.Press(PhysicalKey.Escape);
        Assert.Equal(("Ohne Namen", "Ohne Namen"), (Name(Tiles.Last()), Focused));
        Window.Press(PhysicalKey.Escape); // there is nowhere to go back to
        Assert.True(Kacheln.IsEffectivelyVisible);
    }

    [AvaloniaTheory]
    [InlineData("", "Löschen erfolgreich", 4)]
    [InlineData("Haus 3", "Löschen unvollständig", 5)]
    public void OfThreeChosenProjectsWhatTheDatabaseRefusesStays(string refused, string title, int left)
    {
        Show(7);
        TestDatabase.Execute($"CREATE TRIGGER Refuse BEFORE DELETE ON Projekt WHEN OLD.Bezeichnung = '{refused}' BEGIN SELECT RAISE(ABORT, 'locked'); END");
        var pressed = Window.PlaceOf(Tile("Haus 2")).Center;
        Window.Drag(pressed, pressed, () => TestClock.Steps(StepsOfALongPress));
        Assert.Equal(["Haus 2"], Tiles.Where(tile => tile.DataContext is ProjektItem { Selected: true }).Select(Name));

        Window.Click(Tile("Haus 3"));
        Window.Click(Tile("Haus 5"));
        Window.Click(Window.Find<Button>("DeleteButton"));
        Assert.Equal("3 Projekte löschen?", CloudWindow.Title);
        Window.Click(Window.Button("Ja"));
        TestClock.Steps(10);
        Window.Settle();

        Assert.Equal((title, left), (CloudWindow.Title, Projekte.Count));
        Assert.Equal(left, TestDatabase.Count("SELECT count(*) FROM Projekt"));
        Assert.Equal(Projekte.Select(projekt => projekt.Bezeichnung), Tiles.Select(Name));
        Assert.False(Window.Find<Button>("DeleteButton").IsVisible);
    }

    [AvaloniaTheory]
    [InlineData(150, false)]
    [InlineData(151, true)]
    public void AListPulledFarEnoughIsUploadedOnceItIsBack(double way, bool isUploaded)
    {
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("anna@example.org", "credential");
        Show(7);
        var started = 0;
        var panel = Window.Find<SyncPanel>();
        panel.OnStartSync += () => started++;

        Window.Drag(s_list, s_list + new Point(0, 190), () => Window.Drag(s_list, s_list)); // back before it is released
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal(0, started);
        Window.Drag(s_list, s_list + new Point(0, way));
        Assert.Equal(0, started);
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal(isUploaded ? 1 : 0, started);
    }

    [AvaloniaFact]
    public void ADoubleClickUploadsOnce()
    {
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("anna@example.org", "credential");
        Show(7);
        SettingsManager.Instance.Password = ""; // so that nothing covers the panel after the first click
        var started = 0;
        var panel = Window.Find<SyncPanel>();
        panel.OnStartSync += () => started++;
        Window.Click(panel);
        Window.Click(panel);
        Assert.Equal(1, started);
    }

    [AvaloniaTheory]
    [InlineData(100, 165, 180)] // the first few units begin the gesture
    [InlineData(0, 224, 224)]
    public void AFingerScrollsToTheBeginningAndPullsOnlyFromThere(double offset, double least, double most)
    {
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("anna@example.org", "credential");
        Show(30);
        var (list, window) = (Window.Find<PullArea>(), TopLevel.GetTopLevel(m_container)!);
        var started = 0;
        Window.Find<SyncPanel>().OnStartSync += () => started++;
        list.Offset = new Vector(0, offset);

        var finger = window.TouchBegin(s_list);
        for (var way = 10; way <= 280; way += 10)
            window.TouchMove(finger, s_list + new Point(0, way));
        Assert.Equal(0, list.Offset.Y);
        Assert.InRange(list.Depth, least, most);
        window.TouchMove(finger, s_list + new Point(0, 275));
        Assert.Equal(0, list.Offset.Y);
        window.TouchEnd(finger, s_list + new Point(0, 275));
        TestClock.Steps(StepsToSpringBack);
        Assert.Equal((0, 1), (list.Depth, started));
        Assert.Null(DataManager.Instance.Current_Projekt);
    }

    [AvaloniaFact]
    public void AFingerThatScrollsAndRestsChoosesNoProject()
    {
        Show(30);
        var window = TopLevel.GetTopLevel(m_container)!;
        var finger = window.TouchBegin(s_list);
        for (var way = 2; way <= 16; way += 2)
            window.TouchMove(finger, s_list - new Point(0, way));
        Assert.True(Window.Find<PullArea>().Offset.Y > 0);
        TestClock.Steps(StepsOfALongPress);
        window.TouchEnd(finger, s_list - new Point(0, 16));
        Assert.DoesNotContain(Tiles, tile => tile.DataContext is ProjektItem { SelectionMode: true });
    }

    [AvaloniaFact]
    public async Task OnlyProjectsThatWentUpGetTheNewCloudDate()
    {
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("anna@example.org", "credential");
        var reply = new TaskCompletionSource();
        var answer = m_cloud.Service.Answer;
        m_cloud.Service.Answer = request => answer(request) with { Until = reply.Task };
        Show(7);
        Window.Click(Window.Find<SyncPanel>());
        await CloudWindow.Until(() => CloudWindow.Title == "Upload erfolgreich gestartet");
        Projekte.Add(new Projekt { Bezeichnung = "Haus 8" });
        var entered = DateTime.Now; // too late for the copy that went up
        reply.SetResult();
        await CloudWindow.Until(() => CloudWindow.Title == "Cloud-Import erfolgreich");

        var date = SettingsManager.Instance.LastSyncDate;
        Assert.True(date < entered);
        Assert.Equal([date, date, date, date, date, date, date, null], Projekte.Select(projekt => projekt.StampCloudSync));
    }

    [AvaloniaFact]
    public void WithoutAnAccountThereIsNothingToPull()
    {
        Show(7);
        Assert.False(Window.Find<SyncPanel>().IsVisible);
        Window.Drag(s_list, s_list + new Point(0, 300), () => Assert.Equal(0, Window.Find<PullArea>().Depth));
    }

    private static string? Name(Control tile) => (tile.DataContext as ProjektItem)?.Bezeichnung;

    private string? Focused => TopLevel.GetTopLevel(m_container)!.FocusManager?.GetFocusedElement() is Control tile ? Name(tile) : null;

    private ProjektKachel Tile(string name) => Tiles.Single(tile => Name(tile) == name);

    /// <summary>The sample project is the first of them.</summary>
    private void Show(int projects)
    {
        Projekte[0].Bezeichnung = "Haus 1";
        while (Projekte.Count < projects)
            Projekte.Add(new Projekt { Bezeichnung = $"Haus {Projekte.Count + 1}" });
        var screen = new StartViewController();
        screen.Initialize(m_container.NavigationController);
        m_container.NavigationController.Push(screen, NavigationController.NavAnimation.None);
        Window.Resize(1280, 1000);
    }
}
