using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class RaeumeViewTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly RaeumeView m_view;

    public RaeumeViewTests()
    {
        var haus = DataManager.Instance.LoadTervanaHaus();
        haus.AddRaum(0, 0, 8, 3);
        RoomManager.Instance.Show(haus);
        m_view = new RaeumeView();
    }

    public void Dispose()
    {
        m_view.Scene.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void ATurnedWindowShowsTheWholeHouseAgain()
    {
        using var window = new TestWindow(m_view);
        var camera = m_view.Scene.Camera.Object;
        m_view.Scene.Turn(30);
        var pose = camera.Position;

        // A little larger, the user's own view stays.
        window.Resize(1300, 820);
        Assert.Equal(pose, camera.Position);
        window.Resize(800, 1280);
        pose = camera.Position;
        m_view.Scene.ResetCam();
        Assert.Equal(camera.Position, pose);
    }

    [AvaloniaFact]
    public void AHouseIsMovedAlsoFromAnEmptyStorey()
    {
        using var window = new TestWindow(m_view);
        RoomManager.Instance.Haus!.AddFloorTervana(2);
        RoomManager.Instance.AktuellesGeschoss = 2;
        var camera = m_view.Scene.Camera;
        var (place, width) = (camera.Object.Position, camera.FieldOfView);
        window.Drag(new Point(300, 600), new Point(400, 600));
        Assert.NotEqual(place, camera.Object.Position);
        window.Wheel(new Point(300, 600), 1);
        Assert.True(camera.FieldOfView > width);
    }

    [AvaloniaTheory]
    [InlineData(1.5)]
    [InlineData(2.5, 1.4)]
    public void WhatIsPressedIsWhatIsSeenAtEveryScaling(double scaling, double displaySize = 1)
    {
        var haus = RoomManager.Instance.Haus!;
        var (vorn, hinten) = (haus.AlleRaeume.Values.Single(), haus.AddRaum(0, 3, 8, 6));
        TestClock.Steps(1);
        var (scene, camera) = (m_view.Scene, m_view.Scene.Camera);
        // As in the program: the picture keeps to the window, what lies over it to the user's display size.
        var picture = new SceneView { World = scene.World, Camera = camera };
        var gui = new LayoutTransformControl { Child = m_view, LayoutTransform = new ScaleTransform(displaySize, displaySize) };
        var frame = new Window { Width = 1280, Height = 800, Content = new Panel { Children = { picture, gui } } };
        using var window = new TestWindow(frame);
        frame.SetRenderScaling(scaling);
        window.Settle();
        // As every frame does, for which there is no OpenGL here.
        camera.ScreenSize = picture.ToScreen(new Point(1280, 0));
        Assert.Equal(new Vector2(1280, 800) * (float)scaling, camera.ScreenSize);

        // Beside the wall between them, as far as it hides nothing.
        foreach (var (z, raum) in ((float, Raum)[])[(2.8f, vorn), (4.3f, hinten), (1.3f, vorn)])
        {
            window.Click(Seen(new(4, 0, z)));
            Assert.Equal(raum, RoomManager.Instance.SelektierterRaum);
        }

        // What lies under the finger stays there.
        var (from, to) = (Seen(new(4, 0, 1)), Seen(new(4, 0, 1)) + new Point(150, -90));
        window.Drag(from, to);
        Assert.InRange(Point.Distance(to, Seen(new(4, 0, 1))), 0, 1);

        Point Seen(Vector3 place)
        {
            var clip = Vector4.Transform(place, camera.WorldToView * camera.Lens(1280 / 800f));
            return new Point((clip.X / clip.W + 1) / 2 * 1280, (1 - clip.Y / clip.W) / 2 * 800);
        }
    }

    [AvaloniaTheory]
    [InlineData(400, 700)]
    [InlineData(600, 1000)]
    public void UprightTheHouseStandsFromTheFirstTimeOnBetweenWhatLiesOverIt(int width, int height)
    {
        var controls = new RaeumeControls { Scene = m_view.Scene };
        using var window = new TestWindow(new Panel { Children = { m_view, controls } }, width, height);
        var (above, below) = (window.PlaceOf(controls.FilterPanel), window.PlaceOf(controls.CameraControl));
        foreach (var corner in (Vector3[])[new(0, 0, 0), new(8, 0, 0), new(8, 0, 3), new(0, 0, 3)])
            Assert.InRange(height - m_view.Scene.Camera.WorldToScreen(corner).Y, above.Bottom, below.Top);
    }

    [AvaloniaTheory]
    [InlineData(1280, 800)]
    [InlineData(1280, 800, 360)]
    [InlineData(800, 1280)]
    public void AHighHouseStandsAboveTheButtonsOfTheCamera(int width, int height, int page = 0)
    {
        var haus = RoomManager.Instance.Haus!;
        for (var etage = 2; etage <= 4; etage++)
            haus.Erdgeschoss.CopyRaeume(haus.AddFloorTervana(etage));
        GUIController.Resize(new Size(width, height));
        var controls = new RaeumeControls { Scene = m_view.Scene, Page = new Size(page, 0) };
        using var window = new TestWindow(new Panel { Children = { m_view, controls } }, width, height);
        foreach (var corner in (Vector3[])[new(0, -0.3f, 0), new(8, -0.3f, 0)])
            Assert.InRange(height - m_view.Scene.Camera.WorldToScreen(corner).Y, height / 2, window.PlaceOf(controls.CameraControl).Top);
    }

    [AvaloniaTheory]
    [InlineData(1280, 800, 360, 0)]
    [InlineData(800, 1280, 0, 560)]
    public void AnOpenPageLeavesTheWholeHouseInSight(int width, int height, int right, int bottom)
    {
        var controls = new RaeumeControls { Scene = m_view.Scene };
        using var window = new TestWindow(new Panel { Children = { m_view, controls } });
        window.Resize(width, height);
        controls.TreeWidth = 0;
        var camera = m_view.Scene.Camera;
        m_view.Scene.ResetCam();
        var pose = camera.Object.Position;

        controls.Page = new Size(right, bottom);
        foreach (var corner in (Vector3[])[new(0, 0, 0), new(8, 0, 0), new(8, 0, 3), new(0, 0, 3)])
        {
            var seen = camera.WorldToScreen(corner);
            Assert.True(seen.X > 0 && seen.X < width - right && seen.Y > bottom && seen.Y < height, $"{corner} lies at {seen}");
        }

        controls.Page = default;
        Assert.Equal(pose, camera.Object.Position);

        // Whoever has come nearer stays so near.
        KameraMovement.Pinch(camera, 0.1f);
        var (near, before) = (camera.FieldOfView, camera.WorldToScreen(new Vector3(4, 0, 1.5f)));
        controls.Page = new Size(right, bottom);
        var after = camera.WorldToScreen(new Vector3(4, 0, 1.5f));
        Assert.Equal(near, camera.FieldOfView);
        Assert.InRange(Vector3.Distance(after, before + new Vector3(-right / 2, bottom / 2, after.Z - before.Z)), 0, 10);
    }
}
