using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;
using Record = Pelvora.Model.Record;

namespace Pelvora.Tests.Screens;

/// <summary>From a project to its rooms and back. There is no OpenGL here.</summary>
public sealed class RaumControllerTests : IDisposable
{
    private const string Rows = "SELECT (SELECT count(*) FROM Haus), (SELECT count(*) FROM Geschoss), (SELECT count(*) FROM Waermeerzeuger), " +
        "(SELECT count(*) FROM Heizkreis), AufnahmeTyp, BauflaechenGroesse FROM Projekt";

    private readonly TestProjekt m_projekt = new();
    private readonly Panel m_layer = new();
    private readonly SceneStage m_stage;
    private readonly RaumController m_raeume;
    private readonly ProjectController m_projects = new();
    private readonly TestWindow m_window;

    public RaumControllerTests()
    {
        m_stage = new SceneStage(m_layer);
        m_raeume = new RaumController(m_stage);
        m_window = new TestWindow(new Panel { Children = { m_layer, m_raeume, m_projects } });
        (GUIController.RaumCanvas, GUIController.ProjectCanvas) = (m_raeume, m_projects);
        m_projects.Initialize(tutorial: true);
        m_projects.NavigationController.Push(new ViewController(), NavigationController.NavAnimation.None);
        OpenProjekt();
    }

    private static RoomManager Manager => RoomManager.Instance;

    private static Haus Haus => Manager.Haus!;

    public void Dispose()
    {
        m_projects.NavigationController.ReturnToRoot();
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void RoomsBeginOnlyWhenTheLevelOfDetailIsChosen()
    {
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        Click("Räume erfassen");
        Click("Zeichnen");
        Click("Abbrechen");
        Assert.Equal("0 0 0 0 1 -1", TestDatabase.Rows(Rows));
        Assert.False(m_raeume.IsActive);

        Click("Räume erfassen");
        Click("Zeichnen");
        Click("OK");
        Assert.Equal("1 1 1 1 1 2", TestDatabase.Rows(Rows));
        Assert.True(m_raeume.IsActive);
        Assert.False(m_projects.IsActive);

        // Who has only looked is asked once more, and has edited nothing.
        Click("Projekt");
        Assert.Equal("never", TestDatabase.Rows("SELECT StampEdit FROM Projekt"));
        Click("Räume erfassen");
        Assert.False(m_raeume.IsActive);
        Click("Erfassungsbogen");
        Assert.False(m_raeume.IsActive);
        Click("Projekt");
        Click("Räume erfassen");
        Click("Zeichnen");
        Assert.True(m_raeume.IsActive);

        // Known from now on.
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        m_window.Press(PhysicalKey.Escape);
        Run();
        OpenProjekt();
        Click("Räume erfassen");
        Assert.True(m_raeume.IsActive);
    }

    [AvaloniaFact]
    public void TheHouseOfThePanelsAndThatOfTheRoomsLeaveEachOtherAlone()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click("Projekt");
        var rooms = TestDatabase.Rows("SELECT * FROM Haus") + TestDatabase.Rows("SELECT * FROM Geschoss") + TestDatabase.Rows("SELECT * FROM Raum");

        DataManager.Instance.LoadHaus().AddFloor();
        Enter();
        Assert.Single(Haus.AlleRaeume);
        Haus.AddHeizkreis(false);
        m_projekt.Restart();
        Assert.Equal(2, DataManager.Instance.LoadTervanaHaus().Heizkreise.Count);
        Assert.Equal(2, DataManager.Instance.LoadHaus().Geschosse.Count);
        Assert.Contains(TestDatabase.Rows("SELECT * FROM Raum"), rooms, StringComparison.Ordinal);
    }

    [AvaloniaFact]
    public void AStoreyIsReachedOnlyOverAnotherWithRooms()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click(Button("ButtonAdd"));
        Assert.Equal(2, Manager.AktuellesGeschoss);
        Click(Button("ButtonAdd"));
        Assert.Equal((2, 2), (Manager.AktuellesGeschoss, m_window.Find<CounterPanel>().SelectedValue));

        // The empty one goes as it came.
        Click(Button("ButtonRemove"));
        Assert.Equal([1], Haus.Geschosse.Keys);
    }

    [AvaloniaFact]
    public void WhoeverOnlyLooksAtAnotherStoreyHasEditedNothing()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Haus.Erdgeschoss.GrundrissErfasst = true;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        Click(Button("ButtonAdd"));
        Assert.Equal(2, Manager.AktuellesGeschoss);
        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.False(m_raeume.IsActive);
        Assert.Equal("never 1", TestDatabase.Rows("SELECT StampEdit, ProjektBild IS NOT NULL FROM Projekt"));
        // Nor is anything left of it.
        Assert.Equal([1], Haus.Geschosse.Keys);
    }

    [AvaloniaFact]
    public void AnEmptiedHouseLosesItsPicture()
    {
        const string HasBild = "SELECT ProjektBild IS NOT NULL FROM Projekt";
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click("Projekt");
        Assert.Equal("1", TestDatabase.Rows(HasBild));
        Enter();
        Manager.ResetScene();
        Click("Projekt");
        Assert.Equal("0", TestDatabase.Rows(HasBild));

        // Whoever only looks at the empty plan keeps that of the 3D view.
        m_projekt.Projekt.Bild = [1];
        Enter();
        Click("Projekt");
        Assert.Equal("1", TestDatabase.Rows(HasBild));

        // So does who draws nothing but a cellar: no plan of it is kept.
        Enter();
        Haus.AddFloorTervana(0);
        Haus.AddRaum(0, 0, 2.1m, 2.1m, geschoss: 0);
        Click("Projekt");
        Assert.Equal("1", TestDatabase.Rows(HasBild));
    }

    [AvaloniaFact]
    public void RoomsLeftIn3DComeBackAsAPlanWhenTheDeviceCanNoLongerDrawThem()
    {
        Enter();
        Manager.Aktiviere3DModus();
        Click("Projekt");
        m_stage.View.Fail(new InvalidOperationException("no graphics card"));
        Run();

        Enter();
        Assert.Equal((SceneMode_TGA_Apps.RaumGrundriss2D, false), (Manager.AktuellerSceneModus, m_stage.View.IsVisible));
    }

    [AvaloniaFact]
    public void WhatIsSeenIn3DFollowsTheTree()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        var oben = Haus.AddFloorTervana(2);
        Haus.Erdgeschoss.CopyRaeume(oben);
        Manager.Aktiviere3DModus();
        m_raeume.Select(oben);
        Assert.Equal((2, false), (Manager.AktuellesGeschoss, Manager.KomplettesHausSichtbar3D));
        m_raeume.Select(Haus);
        Assert.True(Manager.KomplettesHausSichtbar3D);

        // The plan goes on where a room was chosen, and next time the whole house is there.
        m_raeume.Select(oben);
        var raum = Manager.SelektierterRaum;
        Click("2D");
        Assert.Equal((2, true, raum), (Manager.AktuellesGeschoss, Manager.KomplettesHausSichtbar3D, Manager.SelektierterRaum));
    }

    [AvaloniaTheory]
    [InlineData("Tür", false)]
    [InlineData("Fenster", false)]
    [InlineData("Heizung", false)]
    [InlineData("Tür", true)]
    public void AfterALookAt3DTheMarkedToolStillPlaces(string art, bool leaves)
    {
        Enter();
        var raum = Haus.AddRaum(-1, -4, 3, 0);
        Click("Bauteile");
        Click(art);
        Manager.Aktiviere3DModus();
        if (leaves)
        {
            Click("Projekt");
            Enter();
        }

        Click("2D");
        var plan = m_window.Find<GrundrissView>();
        m_window.Click(m_window.PlaceOf(plan).TopLeft + plan.ToView((1, -4)));
        Run();
        Assert.Single(raum.Elemente);

        // An emptied storey can only be drawn on, also when it was emptied in 3D.
        Manager.Aktiviere3DModus();
        Manager.DeleteFloor();
        Run();
        Assert.Equal((Werkzeug.Zeichnen, Tervana_Bauteil.None), (Manager.Werkzeug, Manager.AssetModus));
    }

    [AvaloniaTheory]
    [InlineData(914, 558)] // 1280 × 781 at the largest display size
    [InlineData(400, 681)]
    [InlineData(286, 486)]
    [InlineData(500, 343, "Ausgangslage", "Vergrößern", "Nach rechts drehen", "Fertig")] // too low for both
    public void NothingLiesOverTheSwitchesOfTheRoomsIn3D(int width, int height, params string[] below)
    {
        Enter();
        m_window.Resize(width, height);
        Haus.AddRaum(0, 0, 2.1m, 2.1m).Wand(WandAusrichtung.unten).AddHeizung(1);
        Click(Button("InfoButton"));
        m_window.Find<RaumView>().Is3D = true;
        Run();
        if (!m_window.All<ToggleButton>().Any(toggle => toggle.Name == "Beschriftung"))
            Click("Sichtbar");
        Assert.Contains(m_window.All<ToggleButton>(), toggle => toggle.Name == "Beschriftung");
        // The handle of the tree has an edge that only drags.
        Assert.DoesNotContain(m_window.OutOfReach(), button => !below.Append("Liste").Append("Erklärungen").Any(button.StartsWith));
    }

    [AvaloniaFact]
    public void BetweenTreeAndPageTheSwitchBetween2DAnd3DIsWhole()
    {
        Enter();
        m_window.Resize(914, 571);
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click(Button("InfoButton"));
        Click(Button("PullerButton"));
        m_raeume.SelectRaum(raum);
        Run();
        var (page, free) = (m_window.PlaceOf(m_window.Find<PropertyContainer>()), m_window.PlaceOf(m_window.Find<ToolRail>()).Right);
        foreach (var place in new[] { "2D", "3D" }.Select(text => m_window.PlaceOf(m_window.Button(text))))
            Assert.True(place.Left >= free && place.Right <= page.Left && place.Width > 40, $"{place}");

        // On a phone the tree lies over it rather.
        m_window.Resize(340, 600);
        m_raeume.ClosePropertyContainer();
        Run();
        Assert.True(m_window.PlaceOf(m_window.Button("2D")).Width > 30);
    }

    [AvaloniaFact]
    public void WhateverIsChosenOpensItsPageAndIsMarked()
    {
        Enter();
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        var fenster = raum.RaumWaende.Values.First().AddFenster(1);
        m_raeume.SelectFenster(fenster);
        Assert.Equal((raum, fenster), (Manager.SelektierterRaum, Manager.SelektiertesBauteil));
        Assert.IsType<WindowDataViewController>(Page);

        // The length of a chosen wall stands out, until something else is chosen.
        m_raeume.SelectWand(raum.RaumWaende.Values.First());
        Run();
        Assert.Single(m_window.All<Button>(), button => button.Classes.Contains("laenge") && button.Classes.Contains("open"));

        m_raeume.SelectWaermeerzeuger();
        Run();
        Assert.DoesNotContain(m_window.All<Button>(), button => button.Classes.Contains("open"));
        Assert.IsType<HeatGeneratorDataViewController>(Page);
        Assert.Null(Manager.SelektiertesBauteil);

        m_raeume.ClosePropertyContainer();
        Run();
        Assert.Null(Page);
    }

    [AvaloniaTheory]
    [InlineData(Tervana_Bauteil.None)]
    [InlineData(Tervana_Bauteil.Tuer)]
    [InlineData(Tervana_Bauteil.Heizung)]
    public void WhatIsDeletedTakesItsPageAlongAndReturnsWithIt(Tervana_Bauteil art)
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        var raum = Haus.AddRaum(2.1m, 0, 4.2m, 2.1m);
        var wand = raum.Wand(WandAusrichtung.links);
        Record record = art switch
        {
            Tervana_Bauteil.Tuer => wand.AddTuer(1),
            Tervana_Bauteil.Heizung => wand.AddHeizung(1),
            _ => raum,
        };
        m_raeume.Select(record);
        Click(Button("PullerButton"));
        var (page, tree) = (Page, m_window.Find<RoomListView>());
        Assert.NotNull(page);

        Click(tree.Delete);
        Click("Ja");
        Assert.Equal((null, false), (Page, tree.Delete.IsEnabled));
        Click("Rückgängig");
        Assert.Equal((page, true), (Page, tree.Delete.IsEnabled));
        Assert.Equal(record.UUID, (Manager.SelektiertesBauteil as Record ?? Manager.SelektierterRaum)?.UUID);

        // Who had closed the page does not get it back.
        m_raeume.ClosePropertyContainer();
        Click(tree.Delete);
        Click("Ja");
        Click("Rückgängig");
        Assert.Null(Page);
    }

    [AvaloniaFact]
    public void OnAnotherStoreyThePageIsThatOfItsRoom()
    {
        Enter();
        var unten = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Haus.Erdgeschoss.CopyRaeume(Haus.AddFloorTervana(2));
        m_raeume.SelectFenster(unten.RaumWaende.Values.First().AddFenster(1));
        Run();
        Click(Button("ButtonAdd"));
        Assert.Equal(Haus.Geschosse[2].Raeume.Values.Single().Name, Page?.Title.Current);

        // What belongs to no storey stays.
        m_raeume.SelectWaermeerzeuger();
        Run();
        Click(Button("ButtonRemove"));
        Assert.IsType<HeatGeneratorDataViewController>(Page);
    }

    [AvaloniaFact]
    public void TheKeysLeadThroughAllElementsOfARoom()
    {
        Enter();
        var raum = Haus.AddRaum(0, 0, 4.1m, 4.1m);
        foreach (var wand in raum.RaumWaende.Values)
            wand.AddFenster(2);
        m_raeume.SelectRaum(raum);
        Run();
        m_window.Find<PropertyContainer>().GetVisualDescendants().OfType<Button>().Single(button => button.Name == "PART_Next").Focus();
        for (var i = 0; i <= 4; i++)
        {
            Assert.IsType(i == 0 ? typeof(RoomDataViewController) : typeof(WindowDataViewController), Page);
            m_window.Press(PhysicalKey.Enter);
            Run();
        }

        Assert.Equal((null, null, raum), (Page, Manager.SelektiertesBauteil, Manager.SelektierterRaum));
    }

    [AvaloniaFact]
    public void TheKeysGoFromTheChosenRowToItsPageAndBack()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click(Button("PullerButton"));
        Click("R1");
        m_window.Press(PhysicalKey.Tab);
        var field = m_window.Find<TextField>("Bezeichnung");
        Assert.True(field.IsFocused);
        m_window.Press(PhysicalKey.Tab, modifiers: RawInputModifiers.Shift);
        Assert.True(m_window.Button("R1").IsFocused);

        // What is spoken follows a new name.
        m_window.Press(PhysicalKey.Tab);
        m_window.Type("Bad");
        m_window.Press(PhysicalKey.Enter);
        Run();
        Assert.Equal("Bad", AutomationProperties.GetName(Page!.View!));

        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.False(m_window.Find<PropertyContainer>().IsOpen);
        Assert.True(m_window.Button("Bad").IsFocused);
    }

    [AvaloniaFact]
    public void FromEveryRowTheKeysGoThroughItsPageAndThenOnToAllElse()
    {
        Enter();
        var raum = Haus.AddRaum(0, 0, 4.1m, 4.1m);
        var wand = raum.Wand(WandAusrichtung.unten);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var heizung = wand.AddHeizung(2);
        Haus.FUSSBODEN_VORLAGE_ACTIVE = false;
        var kreis = heizung.Heizkreis!;
        kreis.Pumpe_Vorhanden = true;
        Click(Button("PullerButton"));
        Click("Heizkreise");
        var bin = m_window.Find<RoomListView>().Delete;

        foreach (var record in (Record[])[Haus, Haus.Waermeerzeuger, kreis, kreis.Pumpe!, kreis.Verteiler[0],
            raum, wand, wand.AddFenster(1), raum.Wand(WandAusrichtung.oben).AddTuer(2), heizung])
        {
            m_raeume.Select(record);
            Run();
            var row = m_window.All<TreeViewRow>().First(row => row.DataContext is RoomListRow { Record: { } shown } && shown == record).TitleButton;
            row.Focus();
            var way = Way(row, RawInputModifiers.None);
            var page = way.FindLastIndex(m_window.Find<PropertyContainer>().IsVisualAncestorOf);
            Assert.All(way[1..page], control => Assert.True(m_window.Find<PropertyContainer>().IsVisualAncestorOf(control)));
            Assert.Equal(bin.IsEnabled ? bin : m_window.Find<RoomListView>().Add, way[page + 1]);
            Assert.Empty(Stops().Except(way));
            Assert.Equal(way[1..], Way(row, RawInputModifiers.Shift)[1..].AsEnumerable().Reverse());
        }

        List<Control> Way(Control start, RawInputModifiers modifiers)
        {
            List<Control> way = [start];
            while (way.Count < 100)
            {
                m_window.Press(PhysicalKey.Tab, modifiers: modifiers);
                if (start.IsFocused)
                    return way;
                way.Add(m_window.All<Control>().Single(control => control.IsFocused));
            }

            throw new InvalidOperationException($"The row is not reached again: {string.Join(", ", way.Select(control => control.Name))}");
        }

        // Of a list the keys reach one row, and go from there by the arrows.
        IEnumerable<Control> Stops() => m_window.All<Control>().Where(control => control is { Focusable: true, IsTabStop: true, IsEffectivelyEnabled: true }
            && control.FindAncestorOfType<TileGrid>(includeSelf: true) is null);
    }

    [AvaloniaTheory]
    [InlineData(1280, 800, 6, 0)]
    [InlineData(800, 1280, 0, -8)]
    public void APageNeverHidesWhatItShows(int width, int height, int x, int z)
    {
        Enter();
        m_window.Resize(width, height);
        var raum = Haus.AddRaum(x, z, x + 2.1m, z + 2.1m);
        Run();
        var plan = m_window.Find<GrundrissView>();
        var place = Manager.Cam2D.Object.Position;
        m_raeume.SelectRaum(raum);
        Run();
        var corner = plan.TranslatePoint(plan.ToView((x + 2.1, z)), m_window.Find<PropertyContainer>())!.Value;
        Assert.True(corner.X < 0 || corner.Y < 0, $"{corner}");

        // The user has the last word.
        Manager.Cam2D.Object.Position += System.Numerics.Vector3.UnitX;
        var own = Manager.Cam2D.Object.Position;
        m_raeume.ClosePropertyContainer();
        Run();
        Assert.Equal(own, Manager.Cam2D.Object.Position);

        Manager.Cam2D.Object.Position = place;
        m_raeume.SelectRaum(raum);
        Run();
        Assert.NotEqual(place, Manager.Cam2D.Object.Position);
        m_raeume.ClosePropertyContainer();
        Run();
        Assert.Equal(place, Manager.Cam2D.Object.Position);
    }

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    public void WhoPlacesElementsSeesTheWholeHouseBesideTheirTemplate(int width, int height)
    {
        Enter();
        m_window.Resize(width, height);
        Haus.AddRaum(-1, -4, 3, 0);
        Haus.AddRaum(3, -4, 6, 0);
        Run();
        var plan = m_window.Find<GrundrissView>();
        Click("Bauteile");
        foreach (var art in (string[])["Tür", "Fenster", "Heizung"])
        {
            Click(art);
            var corner = plan.TranslatePoint(plan.ToView((6, -4)), m_window.Find<PropertyContainer>())!.Value;
            Assert.True(corner.X < 0 || corner.Y < 0, $"{art}: {corner}");
            Assert.True(plan.ToView((-1, 0)) is { X: > 0, Y: > 0 });
        }

        // What the user has moved stays, also beside the page of something else.
        Manager.Cam2D.Object.Position -= new System.Numerics.Vector3(1, 0, -1);
        var own = Manager.Cam2D.Object.Position;
        m_raeume.SelectWaermeerzeuger();
        Run();
        Assert.Equal(own, Manager.Cam2D.Object.Position);
        m_raeume.ClosePropertyContainer();
        Run();
        Assert.Equal(own, Manager.Cam2D.Object.Position);
    }

    [AvaloniaFact]
    public void InALowWindowTheChosenRowStaysInSightAboveItsPage()
    {
        Enter();
        m_window.Resize(400, 700);
        for (var x = 0; x < 8; x++)
            Haus.AddRaum(x, 0, x + 1, 1);
        Click(Button("PullerButton"));
        m_raeume.SelectRaum(Haus.AlleRaeume.Values.Last());
        Run();
        var tree = m_window.Find<RoomListView>();
        var row = m_window.All<TreeViewRow>().Single(row => row.DataContext is RoomListRow { Record: Raum raum } && raum == Manager.SelektierterRaum);
        Assert.True(tree.ScrollRect.Bounds.Height >= 4 * row.Bounds.Height);
        Assert.InRange(row.TranslatePoint(default, tree.ScrollRect)!.Value.Y, 0, tree.ScrollRect.Bounds.Height - row.Bounds.Height);
        Assert.True(tree.TranslatePoint(new Point(0, tree.Bounds.Height), m_window.Find<PropertyContainer>())!.Value.Y <= 0);
    }

    [AvaloniaFact]
    public void TheEntriesOfTheStoreyMenuAreReadOut()
    {
        Enter();
        Click(Button("More"));
        Assert.Equal(["Etage kopieren", "Etage löschen", "Alles zurücksetzen"], m_window.All<MenuItem>().Select(AutomationProperties.GetName));
    }

    [AvaloniaFact]
    public void TheBackKeyTakesTheExplanationsAwayBeforeItLeaves()
    {
        Enter();
        var explanations = m_window.Find<Erklaerungen>();
        Assert.True(explanations.IsActive);
        m_window.Press(PhysicalKey.Escape);
        Run();
        Assert.Equal((false, true), (explanations.IsActive, m_raeume.IsActive));
        Assert.True(Faded(to: 0));

        Click(Button("InfoButton"));
        Assert.True(Faded(to: 1));
        m_window.Press(PhysicalKey.Escape, 2);
        Run();
        Assert.False(m_raeume.IsActive);

        bool Faded(double to) => SpinWait.SpinUntil(() =>
        {
            AvaloniaHeadlessPlatform.ForceRenderTimerTick();
            m_window.Settle();
            return explanations.Children.Any(sentence => sentence.IsVisible) == to > 0 && explanations.Children[0].Opacity == to;
        }, TestWindow.Patience);
    }

    [AvaloniaFact]
    public void TheHintsOfThePlanMoveOnlyForAWhileAndWhereTheyAreSeen()
    {
        Click("Räume erfassen");
        Click("Zeichnen");
        Click("OK");
        Assert.False(Moves(), "Under the table");
        Click("Grundriss zeichnen");
        Assert.True(Moves());
        Click("Projekt");
        Assert.False(Moves(), "On another screen");
        Enter();
        Assert.True(Moves());
        Rest();

        Click(Button("PullerButton"));
        Click(Button("PullerButton"));
        Assert.False(Moves(), "Under the table");
        Click(Button("PullerButton"));
        Assert.True(Moves());
        Rest();

        var wand = Haus.AddRaum(0, 0, 4.1m, 4.1m).Wand(WandAusrichtung.unten);
        var (tuer, fenster) = (wand.AddTuer(1), wand.AddFenster(3));
        m_raeume.SelectTuer(tuer);
        TestClock.Steps(400);
        tuer.Breite = 0.9;
        TestClock.Steps(400);
        Assert.True(Moves(), "It has changed meanwhile");
        Rest();
        tuer.Breite = 0.8;
        Assert.False(Moves(), "The same door");
        for (var time = 0; time < 2; time++)
        {
            m_raeume.SelectFenster(fenster);
            Assert.True(Moves());
            Rest();
        }

        static bool Moves() => FrameClock.Main.IsBusy;

        void Rest()
        {
            TestClock.Steps(550);
            Assert.False(Moves(), "After ten seconds");
            Assert.Equal(1, m_window.Find<ElementPointer>().Opacity);
        }
    }

    [AvaloniaFact]
    public void NoExplanationCoversTheFirstTile()
    {
        Enter();
        Click(Button("PullerButton"));
        Run();
        var (view, explanations) = (m_window.Find<GrundrissView>(), m_window.Find<Erklaerungen>());
        var tile = view.ErsteKachel!.Value.Translate(m_window.PlaceOf(view).Position);
        Assert.True(explanations.IsActive);
        Assert.DoesNotContain(explanations.Children, sentence => sentence.IsVisible && m_window.PlaceOf(sentence).Intersects(tile));
    }

    [AvaloniaFact]
    public void OnAPhoneTheInvitationToDrawLeavesItsPlaceToTheExplanations()
    {
        m_window.Resize(400, 700);
        Enter();
        Run();
        var (card, explanations) = (m_window.All<Border>().Single(border => border.Parent is Raumhinweis), m_window.Find<Erklaerungen>());
        Assert.Equal((true, 0), (explanations.IsActive, card.Opacity));
        Click(Button("InfoButton"));
        Run();
        Assert.Equal((false, 1), (explanations.IsActive, card.Opacity));

        // It covers neither its tile nor the switch above, wherever the plan was moved.
        var view = m_window.Find<GrundrissView>();
        for (var z = -1; z <= 5; z++)
        {
            Manager.Cam2D.Object.Position = Manager.Cam2D.Object.Position with { Z = z };
            m_window.Settle();
            var place = m_window.PlaceOf(card);
            Assert.False(place.Intersects(m_window.PlaceOf(m_window.Find<Border>("TypButtonPanel"))), $"Over the switch at {z}");
            Assert.False(place.Intersects(view.ErsteKachel!.Value.Translate(m_window.PlaceOf(view).Position)), $"Over the tile at {z}");
        }

        // Too low for it: it would lie under the switch.
        m_window.Resize(300, 518);
        Assert.Equal(0, card.Opacity);
    }

    [AvaloniaFact]
    public void AHouseThatCannotBeReadLeavesTheProjectOpen()
    {
        Enter();
        Haus.AddRaum(0, 0, 2.1m, 2.1m);
        Click("Projekt");
        DataManager.Instance.LoadHaus();
        TestDatabase.Execute("ALTER TABLE Raum RENAME TO Zimmer");
        var before = TestDatabase.Dump();
        Click("Räume erfassen");
        Click("OK");
        Assert.Equal((false, true), (m_raeume.IsActive, m_projects.IsActive));
        Assert.False(LoadingScreen.IsActive);
        Assert.Equal(before, TestDatabase.Dump());

        TestDatabase.Execute("ALTER TABLE Zimmer RENAME TO Raum");
        TestDatabase.Execute("ALTER TABLE Waermeerzeuger RENAME TO Kessel");
        Click("Räume erfassen");
        Click("OK");
        Assert.Equal((false, true), (m_raeume.IsActive, m_projects.IsActive));

        TestDatabase.Execute("ALTER TABLE Kessel RENAME TO Waermeerzeuger");
        Click("Räume erfassen");
        Assert.True(m_raeume.IsActive);
    }

    [AvaloniaFact]
    public void AHouseBeginsInTheTableAndReturnsToItByTheHandle()
    {
        m_projekt.Projekt.BauflaechenGroesse = 2;
        Click("Räume erfassen");
        Click("Zeichnen");
        var table = m_window.All<RoomGridView>().Single();
        Assert.Equal((960, false, false), (table.Bounds.Width, table.Shut.IsVisible, m_window.All<Button>().Any(button => button.Name == "PullerButton")));
        Click("Grundriss zeichnen");
        Assert.Empty(m_window.All<RoomGridView>());
        Assert.Empty(m_window.All<RoomListView>());

        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        m_raeume.SelectRaum(raum);
        Click(Button("PullerButton"));
        Assert.Empty(m_window.All<RoomGridView>());
        Click(Button("PullerButton"));
        Assert.True(m_window.All<RoomGridView>().Single().Shut.IsVisible);

        // By keyboard: the handle, the tree's bar and rows, then the table.
        Button("PullerButton").Focus();
        m_window.Press(PhysicalKey.Tab, 7);
        Assert.Contains(m_window.All<RoomGridView>().Single().GetVisualDescendants(), part => part is Control { IsFocused: true });

        // A press in the tree only marks there.
        Click("Erdgeschoss");
        Assert.Null(Page);
        m_window.Resize(800, 1280);
        Assert.Equal(480, m_window.All<RoomGridView>().Single().Bounds.Width);
        Click(Button("PullerButton"));
        Click(m_window.Find<RoomListView>().Shut);
        Assert.Empty(m_window.All<RoomListView>());
        Click("Projekt");
        Enter();
        Assert.Empty(m_window.All<RoomGridView>());
    }

    private ViewController? Page => m_window.All<PropertyContainer>().FirstOrDefault()?.NavigationController.CurrentViewController;

    private void OpenProjekt()
    {
        if (m_projects.NavigationController.CurrentViewController is not ProjektViewController)
            m_projects.NavigationController.Open(() => new ProjektViewController());
        Run();
    }

    private void Enter()
    {
        m_projekt.Projekt.BauflaechenGroesse = 2;
        Click("Räume erfassen");
        if (!m_raeume.IsActive)
            Click("Zeichnen");
        Assert.True(m_raeume.IsActive);
        if (Haus.AlleRaeume.Count == 0)
            Click("Grundriss zeichnen");
    }

    private Button Button(string name) => m_window.All<Button>().First(button => button.Name == name);

    private void Click(string button) => Click(m_window.Button(button));

    private void Click(Control control)
    {
        m_window.Click(control);
        Run();
    }

    private void Run() => m_window.Run();
}
