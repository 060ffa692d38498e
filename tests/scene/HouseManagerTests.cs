using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Scene;

/// <summary>The house in the garden between its records and the finger of a consultant.</summary>
public sealed class HouseManagerTests : IDisposable
{
    private readonly TestProjekt m_project = new();
    private readonly TestWindow m_window;
    private readonly Camera m_camera;

    public HouseManagerTests()
    {
        var garden = GardenScene.Build(World.Main);
        m_camera = garden.Camera;
        // From the front both neighbours can be seen.
        m_camera.Object.Position = new Vector3(-70, 25, 0);
        m_camera.Object.LookAt(Vector3.Zero);
        var view = new SceneView();
        SceneInput.Listen(view);
        m_window = new TestWindow(new Panel { Children = { view, new Beschriftung() } });
        MainManager.Instance.TakeScene(World.Main);
        MainManager.Instance.ShowPelvoraApp();
        HouseManager.Instance.Open(garden.Root, DataManager.Instance.LoadHaus());
    }

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    private static HausSzene Szene => HouseManager.Instance.Haus!;

    [AvaloniaFact]
    public void TapOnANeighbourAddsOrRemovesItAndADragDoesNot()
    {
        Szene.OfferFreiePlaetze(HausTeilArt.Nachbar);
        Settle(1);
        Tap(NebengebaeudeTyp.Right);
        Assert.Equal((HouseSituation.Eckhaus, 30), (Haus.HausLage, Haus.Beruehrungsflaeche_H));
        Tap(NebengebaeudeTyp.Left);
        Assert.Equal(HouseSituation.Reihenhaus, Haus.HausLage);
        Tap(NebengebaeudeTyp.Right, drag: 80);
        Assert.Equal(HouseSituation.Reihenhaus, Haus.HausLage);
        Tap(NebengebaeudeTyp.Right);
        Assert.Equal((HouseSituation.Eckhaus, true), (Haus.HausLage, Haus.IsBeruehrt(WandTypen.B_Seite)));
    }

    [AvaloniaTheory]
    [InlineData(1)]
    [InlineData(2.5)]
    public void AFingerMaySlipAsFarAtEveryDisplayScaling(double scaling)
    {
        m_window.Scale(scaling);
        m_window.Resize(1200, 800);
        Szene.OfferFreiePlaetze(HausTeilArt.Nachbar);
        Settle(1);
        Tap(NebengebaeudeTyp.Right, drag: 10);
        Assert.Equal(HouseSituation.Eckhaus, Haus.HausLage);
        Tap(NebengebaeudeTyp.Right, drag: 14);
        Assert.Equal(HouseSituation.Eckhaus, Haus.HausLage);
    }

    /// <summary>Nobody would find it otherwise: what is not there is not seen.</summary>
    [AvaloniaFact]
    public void ThePlaceForANeighbourLightsUpUnderThePointer()
    {
        Szene.OfferFreiePlaetze(HausTeilArt.Nachbar);
        Settle(1);
        Assert.Equal((0, 0), (Opacity(NebengebaeudeTyp.Left), Opacity(NebengebaeudeTyp.Right)));
        m_window.Drag(PlaceOf(NebengebaeudeTyp.Left), PlaceOf(NebengebaeudeTyp.Right));
        Settle(2);
        Assert.Equal(0, Opacity(NebengebaeudeTyp.Left));
        Assert.True(Opacity(NebengebaeudeTyp.Right) > 0);
    }

    /// <summary>Other programs build the house from the places that are stored.</summary>
    [AvaloniaFact]
    public void StoreysAndRoofsAreStoredWhereTheyStand()
    {
        Haus.AddFloor();
        Haus.AddFloor();
        Haus.RemoveLastFloor();
        TestClock.Steps(5);

        foreach (var (name, place) in new (string, PlacedRecord)[]
            { ("Keller", Haus.Keller!), ("Geschoss_1", Haus.Erdgeschoss), ("Geschoss_2", Haus.Geschosse[2]), ("Satteldach", Haus.Dach) })
        {
            var thing = World.Main.Find(name)!;
            Assert.Equal((thing.Position, thing.LocalScale),
                (new Vector3(place.PositionX, place.PositionY, place.PositionZ), new Vector3(place.ScaleX, place.ScaleY, place.ScaleZ)));
        }

        foreach (var table in (string[])["Geschoss", "Dach"])
            Assert.Equal(0, TestDatabase.Count($"SELECT count(*) FROM {table} WHERE PositionX + PositionY + PositionZ + RotationX + RotationY + RotationZ + ScaleX + ScaleY + ScaleZ IS NULL"));
    }

    [AvaloniaFact]
    public void HouseFollowsItsRecordsOnceAFrame()
    {
        var refreshes = 0;
        HouseManager.Instance.HausChanged += () => refreshes++;

        Haus.AddFloor();
        Haus.SetRoof(Dachtypen.Flachdach);
        Assert.True(Haus.SetHouse(HouseTypes.R_House));
        TestClock.Steps(1);

        Assert.Equal(1, refreshes);
        Assert.NotNull(World.Main.Find("Geschoss_2"));
        Assert.DoesNotContain(Szene.Teile, teil => teil.Seite == WandTypen.E_Seite);
        TestClock.Steps(3);
        Assert.False(FrameClock.Main.IsBusy, "Nothing changes, and still frames are asked for.");
    }

    [AvaloniaFact]
    public void WhatBelongsToANeighbourIsSeenOnItsPageWhileThereIsOne()
    {
        var world = new World();
        var mark = new SceneObject("Marke", world);
        mark.Add<ActiveInAplicationState>();
        var children = new[] { new SceneObject("Pfeil", mark), new SceneObject("Marke", mark) };
        Haus.HausLage = HouseSituation.Freistehend;
        AssertShown(false, AppGlobal.GUIState3D.Geo_Base);
        Haus.SetNachbar(NebengebaeudeTyp.Right, true);
        AssertShown(true, AppGlobal.GUIState3D.Geo_Base);
        AssertShown(false, AppGlobal.GUIState3D.Geo_Roof);

        void AssertShown(bool expected, AppGlobal.GUIState3D page)
        {
            AppGlobal.ApplicationState.Instance.GUIState3D = page;
            world.Step(0.1f);
            Assert.Equal((expected, true), (children[0].IsActive, children[1].IsActive));
        }
    }

    [AvaloniaFact]
    public void ASliderLiftsTheStoreysAndTheRoofWithThem()
    {
        Haus.AddFloor();
        TestClock.Steps(1);
        var (house, before, height) = (Szene.GO_Haus, TestDatabase.Dump(), Szene.StartFloorHeight);
        var (second, roof) = (house.Find("Geschoss_2")!.Position.Y, house.Find("Dach")!.Position.Y);

        Szene.SetFloorHeight("3,0");
        Szene.SetFloorHeight("8,5"); // no drag
        Szene.SetKellerHeight("?");
        TestClock.Steps(1);

        var lift = Szene.StartFloorHeight - height;
        Assert.Equal(0.5f / 2.75f, lift / height, 0.001f);
        Assert.Equal(second + lift, house.Find("Geschoss_2")!.Position.Y, 0.001f);
        Assert.Equal(roof + 2 * lift, house.Find("Dach")!.Position.Y, 0.001f);
        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void LengthsTypedFromAboveAreStoredWithAllThatFollow()
    {
        Szene.CameraTopDown();
        Settle(100);
        var felder = m_window.All<CustomInput>().ToDictionary(feld => feld.title.de);
        Assert.Equal(9, felder.Count);
        Assert.False(felder["Seite A"].IsEnabled);

        felder["Seite C"].ChangeValue(12.5);
        felder["Seite J"].ChangeValue(4);
        felder["Seite G"].ChangeValue(0);
        Settle(2);

        Assert.Equal(22.6, felder["Seite A"].Value, 6);
        Assert.Equal(0.1, felder["Seite G"].Value);
        Assert.Equal(1, TestDatabase.Count("SELECT Wandlaenge_A = 22.6 AND Wandlaenge_B = 24 AND Wandlaenge_G = 0.1 FROM Haus"));

        Szene.ResetCamera();
        Settle(2);
        Assert.Empty(m_window.All<CustomInput>());
    }

    public void Dispose()
    {
        SceneInput.Clear();
        m_window.Dispose();
        CameraAnimation.Instance.ActivCamTopDownMode = false;
        CameraAnimation.Instance.Forget();
        World.Main.Clear();
        m_project.Dispose();
    }

    private static float Opacity(NebengebaeudeTyp typ) =>
        Szene.Teile.First(teil => teil.Nachbar == typ).Object.Get<MeshRenderer>()!.Colour.W;

    private void Tap(NebengebaeudeTyp typ, double drag = 0)
    {
        var place = PlaceOf(typ);
        m_window.Drag(place, place + new Point(drag, 0), () => Settle(2));
        Settle(3);
    }

    private Point PlaceOf(NebengebaeudeTyp typ)
    {
        var building = Szene.Teile.Where(teil => teil.Nachbar == typ).SelectMany(teil => teil.Object.GetAllInChildren<MeshRenderer>())
            .Aggregate(Bounds.Empty, (all, part) => all.With(part.Bounds));
        // Its cellar lies below the lawn.
        var screen = m_camera.WorldToScreen(building.Center with { Y = building.Max.Y / 2 });
        var (share, view) = (new Vector2(screen.X, screen.Y) / m_camera.ScreenSize, m_window.Find<SceneView>().Bounds.Size);
        return new Point(share.X * view.Width, (1 - share.Y) * view.Height);
    }

    private void Settle(int steps)
    {
        for (var i = 0; i < steps; i++)
        {
            TestClock.Steps(1);
            m_window.Settle();
        }
    }
}
