using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Scene;
using Xunit;

namespace Pelvora.Tests.Scene;

public sealed class TurnAroundTerrainTests : IDisposable
{
    private const int Finger = 3;

    private static readonly Vector2 s_lawn = new(300, 60);

    private readonly Camera m_camera;

    public TurnAroundTerrainTests()
    {
        var garden = GardenScene.Build(World.Main);
        garden.Root.Add<TurnAroundTerrain>();
        m_camera = garden.Camera;
        m_camera.ScreenSize = new Vector2(1280, 800);
    }

    private float Yaw => m_camera.Object.EulerAngles.Y;

    [Fact]
    public void AFingerOnTheLawnTurnsByItsWayInEachStep()
    {
        var before = Yaw;
        SceneInput.Press(Finger, s_lawn);
        Frame();
        SceneInput.Move(Finger, s_lawn + new Vector2(100, 30));
        Frame();
        Frame();
        Assert.Equal(before + 1, Yaw, 0.01f);
        Frame();
        Assert.Equal(before + 2, Yaw, 0.01f);

        // It rests: the turn ends, and begins anew from here.
        for (var i = 0; i < 10; i++)
            Frame();
        var rested = Yaw;
        SceneInput.Move(Finger, s_lawn + new Vector2(50, 30));
        Frame();
        Frame();
        Assert.Equal(rested - 0.5f, Yaw, 0.01f);

        SceneInput.Release(Finger);
        Frame();
        Frame();
        Frame();
        Assert.Empty(SceneInput.Touches);
    }

    [Fact]
    public void AHandThatRestsOnTheScreenNeitherTurnsNorHinders()
    {
        var before = Yaw;
        SceneInput.Press(Finger + 1, s_lawn + new Vector2(700, 0));
        Frame();
        SceneInput.Press(Finger, s_lawn);
        Frame();
        SceneInput.Move(Finger, s_lawn + new Vector2(100, 0));
        Frame();
        Frame();
        Assert.Equal(before + 1, Yaw, 0.01f);
    }

    [Fact]
    public void AFingerThatOnlyTremblesRests()
    {
        SceneInput.Press(Finger, s_lawn);
        Frame();
        Tremble();
        var rested = Yaw;
        Tremble();
        Assert.Equal(rested, Yaw);

        void Tremble()
        {
            for (var i = 0; i < 10; i++)
            {
                SceneInput.Move(Finger, s_lawn + new Vector2(100 + i % 2, 0));
                Frame();
            }
        }
    }

    [Fact]
    public void AFingerThatWasDownWhenTheViewWasLeftTurnsNothingLater()
    {
        SceneInput.Press(Finger, s_lawn);
        Frame();
        SceneInput.Clear();
        Frame();
        NothingElseTurnsTheHouse(640, 780, 1, false);
    }

    [Theory]
    [InlineData(640, 780, 1, false)] // the sky
    [InlineData(300, 60, 2, false)] // the second tap of two
    [InlineData(300, 60, 1, true)]
    public void NothingElseTurnsTheHouse(float x, float y, int taps, bool isLocked)
    {
        var before = Yaw;
        using var hold = isLocked ? MainManager.Instance.LockCamera() : null;
        MainManager.Instance.LockCamera().Dispose(); // another holder lets go
        SceneInput.Press(Finger, new Vector2(x, y), taps);
        for (var i = 0; i < 5; i++)
        {
            Frame();
            SceneInput.Move(Finger, new Vector2(x + 200, y));
        }
        Assert.Equal(before, Yaw);
    }

    [Fact]
    public void NothingIsPickedWhilePickingIsLocked()
    {
        var ray = m_camera.ScreenPointToRay(s_lawn);
        Assert.True(Raycast3D.Raycast(ray, out var hit));
        Assert.Equal(GardenScene.TerrainTag, hit.Object.Tag);
        using (MainManager.Instance.LockScene())
            Assert.False(Raycast3D.Raycast(ray, out _));

        hit.Object.Layer = Raycast3D.IgnoreRaycastLayer;
        Assert.False(Raycast3D.Raycast(ray, out var other) && other.Object == hit.Object);
        Assert.True(Raycast3D.Raycast(ray, out _, float.PositiveInfinity, Picking.AllLayers));
    }

    public void Dispose()
    {
        SceneInput.Clear();
        World.Main.Clear();
    }

    private static void Frame()
    {
        World.Main.FixedStep();
        SceneInput.NextFrame();
    }
}
