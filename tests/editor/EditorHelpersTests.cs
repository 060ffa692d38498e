using System.Numerics;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Editor.InputManager;

namespace Pelvora.Tests.Editor;

public sealed class EditorHelpersTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Camera m_camera = new SceneObject("Camera", new World()).Add<Camera>();

    public EditorHelpersTests() => Manager.Show(DataManager.Instance.LoadTervanaHaus());

    private static RoomManager Manager => RoomManager.Instance;

    public void Dispose()
    {
        SceneInput.Clear();
        World.Main.Clear();
        Manager.Show(null);
        m_projekt.Dispose();
    }

    [Fact]
    public void ADraggedDoorStaysInBothWallsAndKeepsOffOthers()
    {
        // The wall between the rooms is shared from 1 to 4 m.
        var haus = Manager.Haus!;
        var unten = haus.AddRaum(0, 0, 4, 3);
        var oben = haus.AddRaum(1, 3, 6, 6);
        var tuer = unten.Wand(WandAusrichtung.oben).AddTuer(2);
        tuer.Breite = 0.8;
        Assert.Same(tuer, oben.Tueren.Values.Single());
        var drag = new DragHelper(tuer);
        Assert.Equal([1.45m, 3, 3.55m], new[] { 0, 3m, 9 }.Select(drag.FindPlace));

        unten.Wand(WandAusrichtung.oben).AddTuer(3.4m).Breite = 0.5;
        Assert.False(drag.Drop(3));
        Assert.True(drag.Drop(0));
        Assert.Equal("1.45", TestDatabase.Rows($"SELECT round(PositionX, 2) FROM Tuer WHERE UUID = '{tuer.UUID}'"));
        UndoManager.Instance.Undo(1);
        Assert.Equal("2", TestDatabase.Rows($"SELECT round(PositionX, 2) FROM Tuer WHERE UUID = '{tuer.UUID}'"));
    }

    [Fact]
    public void ADoorDraggedInFrontOfARoomLeadsIntoIt()
    {
        var haus = Manager.Haus!;
        var tuer = haus.AddRaum(0, 0, 6, 3).Wand(WandAusrichtung.oben).AddTuer(3);
        // Its wall ends behind the door.
        var oben = haus.AddRaum(0, 3, 3, 6);
        Assert.Empty(oben.Tueren);

        Assert.True(new DragHelper(tuer).Drop(1.5m));
        Assert.Same(tuer, oben.Tueren.Values.Single());
        Assert.Equal((oben.Wand(WandAusrichtung.unten).UUID, Bauteil_Typ.Innentuer), (tuer.Wand2_UUID, tuer.Typ));
        UndoManager.Instance.Undo(1);
        Assert.Equal("3 0", TestDatabase.Rows($"SELECT round(PositionX, 2), Angrenztyp FROM Tuer WHERE UUID = '{tuer.UUID}'"));
        Assert.Empty(haus.AlleRaeume[oben.UUID].Tueren);
    }

    [Theory]
    [InlineData("x...", "..S.")]
    [InlineData("xx..", ".D..")]
    [InlineData("x.x.", "..S.")] // the second came too late
    [InlineData("oo..", "....")] // beside all things
    public void OneTapIsToldFromTwo(string taps, string expected)
    {
        var camera = GardenScene.Build(World.Main).Camera;
        camera.ScreenSize = new Vector2(1280, 800);
        var input = new InputManager(default);
        var seen = "";
        foreach (var tap in taps)
        {
            FrameClock.Main.Advance(0.101);
            if (tap != '.')
                SceneInput.Press(1, tap == 'x' ? new Vector2(300, 60) : new Vector2(640, 780));
            seen += input.CheckUserInput() switch { InputType.SingleTap => 'S', InputType.DoubleTap => 'D', _ => '.' };
        }

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void ACameraArrivesAndStops()
    {
        var cancel = TestContext.Current.CancellationToken;
        TestClock.Steps(1);
        var ride = KameraMovement.MoveTowardsTarget(m_camera, new Vector3(0, 0, 10), 4, cancel);
        Assert.False(ride.IsCompleted);
        TestClock.Steps(5);
        Assert.True(ride.IsCompleted);
        Near(new Vector3(0, 0, 6), m_camera.Object.Position);

        // 3.3 degrees in each step, until it is past the angle.
        ride = KameraMovement.RotateAroundTarget(m_camera, new Vector3(0, 0, 10), Vector3.UnitY, 88, cancel);
        TestClock.Steps(25);
        Assert.False(ride.IsCompleted);
        TestClock.Steps(5);
        Assert.True(ride.IsCompleted);
        Near(new Vector3(-4, 0, 10), m_camera.Object.Position, 0.1f);
        Assert.True(KameraMovement.RotateAroundTarget(m_camera, Vector3.Zero, Vector3.One, 400, cancel).IsCompleted);

        ride = KameraMovement.RotateTowardsTarget(m_camera, m_camera.Object.Position + Vector3.UnitZ, cancel);
        TestClock.Steps(2);
        Assert.True(ride.IsCompleted);
        Near(Vector3.UnitZ, m_camera.Object.Forward);
    }

    [Fact]
    public void TheChosenRoomFillsThePlan()
    {
        Manager.Cam2D.ScreenSize = new Vector2(1000, 500);
        Manager.SelektierterRaum = Manager.Haus!.AddRaum(10, 20, 14, 30);
        KameraMovement.cam2DfocusSelectedRoom();
        var corners = new[] { new Vector3(10, 0, 20), new Vector3(14, 0, 30) }.Select(Manager.Cam2D.WorldToScreen).ToList();
        Assert.Equal((500, 250), ((corners[0].X + corners[1].X) / 2, (corners[0].Y + corners[1].Y) / 2));
        Assert.InRange(corners[1].Y - corners[0].Y, 350, 450);
    }

    [Theory]
    [InlineData(0, 0, 1, WandAusrichtung.unten)]
    [InlineData(0, 0, -1, WandAusrichtung.oben)]
    [InlineData(-1, 0, 1e-6f, WandAusrichtung.links)] // turned
    [InlineData(1, 0, 1, WandAusrichtung.none)]
    public void AThingFacesAWall(float x, float y, float z, WandAusrichtung expected)
    {
        var thing = m_camera.Object.Add<Kategorisierung>();
        thing.Ausrichtung = new Vector3(x, y, z);
        Assert.Equal(expected, thing.getConvertedWallDirection());
    }

    [Fact]
    public void OnThePlanOnlyTheStoreyOnShowGetsStamps()
    {
        var haus = Manager.Haus!;
        haus.AddFloorTervana(2);
        var (unten, oben) = (haus.AddRaum(0, 0, 4, 3), haus.AddRaum(0, 0, 4, 3, geschoss: 2));
        CalcManager.ShowRoomStamps(true);
        Assert.Equal((true, false), (unten.HeizlastStamp, oben.HeizlastStamp));
        Manager.Aktiviere3DModus();
        CalcManager.ShowRoomStamps(true);
        Assert.True(oben.HeizlastStamp);
        CalcManager.ShowRoomStamps(false);
        Assert.Equal((false, false), (unten.HeizlastStamp, oben.HeizlastStamp));
    }

    private static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, actual.ToString());
}
