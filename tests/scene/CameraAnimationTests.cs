/*
 * Drives the camera rides of the shared CameraAnimation instance on a stepped clock and checks
 * where the camera ends and what it then sees. A test starts or queues a ride, Ride or Steps
 * advances clock and ride together, and the pose or the projected points are compared. The
 * instance outlives each test, so Reset clears its orientation and remembered views before and
 * after. The steps count 50 to the second.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;
using Pelvora.Tests.Engine;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Scene.CameraAnimation;

namespace Pelvora.Tests.Scene;

public sealed class CameraAnimationTests : IDisposable
{
    private readonly CameraAnimation m_rides = CameraAnimation.Instance;
    private readonly Camera m_camera;

    public CameraAnimationTests()
    {
        // The rides are never handed this camera; it carries the main tag and is created before
        // Reset calls InitCamera. The odd starting place makes sure that a ride has to move it.
        m_camera = new SceneObject("Camera") { Tag = Camera.MainTag, LocalPosition = new Vector3(-5, 80, -60) }.Add<Camera>();
        Reset(isPortrait: false);
    }

    [Fact]
    public void TheFirstRideEndsAtTheStartPose()
    {
        m_rides.StartGeometrieCam();
        Ride();

        Near.Equal(new Vector3(-43.5f, 7.3f, 23.4f), m_camera.Object.Position, 0.05f);
        Near.Equal(new Vector3(355.8f, 114.5f, 0), m_camera.Object.EulerAngles, 0.05f);
    }

    /// <summary>Tiles cut off what is above and below their middle.</summary>
    [Theory]
    [InlineData(1, HouseTypes.R_House)]
    [InlineData(2, HouseTypes.T_House)]
    [InlineData(3, HouseTypes.R_House)]
    [InlineData(11, HouseTypes.U_House)]
    [InlineData(20, HouseTypes.L_House)]
    public void TheProjectPictureShowsTheWholeHouseInItsMiddle(int storeys, HouseTypes form)
    {
        // The scale of 2 puts the model into the units of the camera poses, where one unit is half
        // a metre.
        var house = new HausModell(new SceneObject("Szene") { LocalScale = new Vector3(2) }, new HausGestalt
        {
            Form = form,
            Geschosse = [new(Geschosstyp.Keller), .. Enumerable.Repeat(new GeschossGestalt(Geschosstyp.Normal), storeys)],
            KellerUeberErde = 1,
        });
        // The size of the picture in pixels; the divisions below turn screen places into shares of
        // it.
        m_camera.ScreenSize = new Vector2(780, 520);
        (m_camera.Object.Position, m_camera.Object.Rotation) = ScreenShotPosition(storeys);
        // Takes every vertex of every visible part through its world matrix onto the screen, so a
        // single corner outside the margins fails. The letter box is left out of the measure, as
        // are parts without a renderer.
        var corners = house.Teile.Where(teil => teil.Art != HausTeilArt.Briefkasten)
            .Select(teil => teil.Object.Get<MeshRenderer>()).OfType<MeshRenderer>()
            .SelectMany(part => part.Mesh!.Vertices.ToArray(), (part, place) => Vector3.Transform(place, part.Object.LocalToWorld))
            .Select(m_camera.WorldToScreen).ToList();
        Assert.All(corners, corner =>
        {
            Assert.InRange(corner.X / 780, 0.1, 0.9);
            Assert.InRange(corner.Y / 520, 0.15, 0.85);
        });
        // 260 is half the picture's height: fitting inside the margins is not enough, since a tiny
        // house would fit as well.
        Assert.True(corners.Max(corner => corner.Y) - corners.Min(corner => corner.Y) > 260, "It is too small to be recognised.");
    }

    /// <summary>Corners of the house as somebody in the garden would see them: the front looks to −x, its left end lies at +z.</summary>
    [Theory]
    [InlineData(CamRotationType.LookAtFront, -8, 4, 10, "left")]
    [InlineData(CamRotationType.LookAtBack, 8, 4, 10, "right")]
    [InlineData(CamRotationType.LookAtLeft, -8, 4, 10, "right")]
    [InlineData(CamRotationType.LookAtRight, -8, 4, -10, "left")]
    [InlineData(CamRotationType.LookAtFrontLeft, -8, 4, 10, "middle")]
    [InlineData(CamRotationType.LookAtFrontRight, -8, 4, -10, "middle")]
    [InlineData(CamRotationType.TopDown, 0, 0, 10, "right")]
    [InlineData(CamRotationType.TopDown, -8, 0, 0, "middle top")]
    [InlineData(CamRotationType.LookRoofTop, 8, 6, 0, "middle top")]
    [InlineData(CamRotationType.Roof, 0, 12, 0, "middle")]
    [InlineData(CamRotationType.ManyFloors11, 0, 60, 0, "middle")]
    [InlineData(CamRotationType.Free, 0, 5, 0, "middle")]
    public void EachRideShowsItsSideOfTheHouse(CamRotationType type, float x, float y, float z, string place)
    {
        // No correction for the viewport is asked for, so the expected places are shares of the
        // full screen.
        m_rides.AddTarget(null, type, CamViewPortType.NoCorrection, true);
        m_rides.Start();
        Ride();

        var seen = m_camera.WorldToScreen(new Vector3(x, y, z));
        // A point behind the camera can still project onto the screen, so the depth is checked
        // before X and Y mean anything.
        Assert.True(seen.Z > 0, "It lies behind the camera.");
        var (across, up) = (seen.X / m_camera.ScreenSize.X, seen.Y / m_camera.ScreenSize.Y);
        // Screen Y grows upwards, so "top" asks for more than 0.52. The word is looked for
        // anywhere in the text, while the switch reads only the first one: "middle top" is checked
        // for the upper half here and falls to the default case there.
        Assert.InRange(up, place.Contains("top") ? 0.52 : 0.1, 0.9);
        switch (place.Split(' ')[0])
        {
            case "left":
                Assert.InRange(across, 0.1, 0.45);
                break;
            case "right":
                Assert.InRange(across, 0.55, 0.9);
                break;
            default:
                Assert.InRange(across, 0.35, 0.65);
                break;
        }
    }

    [Fact]
    public void AHighHouseIsSeenWholeThoughAnotherRideBeginsAtOnce()
    {
        // No step lies between the two calls, so the second ride starts before the first has moved
        // the camera. The distance for five storeys must survive that.
        m_rides.AdjustCam2FloorNumber(5);
        m_rides.StartBauteilCam();
        Ride();
        Near.Equal(new Vector3(-78, 17, 33), m_camera.Object.Position, 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHouseThatOpensWithManyStoreysLooksAsIfItHadGrownToThem(bool isPortrait)
    {
        // Example for 3: the first pass rides for 1, 2 and 3 storeys in turn, the second goes
        // straight to 3 from the same reset state. Both must leave exactly the same remembered
        // position, so no tolerance is given.
        for (var storeys = 1; storeys <= 12; storeys++)
        {
            Reset(isPortrait);
            for (var i = 1; i <= storeys; i++)
            {
                m_rides.AdjustCam2FloorNumber(i);
                Ride();
            }
            var grown = m_rides.LastVisibleGEO_Position;

            Reset(isPortrait);
            m_rides.AdjustCam2FloorNumber(storeys);
            Ride();
            Assert.Equal(grown, m_rides.LastVisibleGEO_Position);
        }
    }

    [Fact]
    public void AnEndIsReportedOnceWithTheKindOfTheRide()
    {
        var ends = new List<object?>();
        EventHandler note = (sender, _) => ends.Add(sender);
        m_rides.CamActionDone += note;
        m_rides.StartRoofCam();
        Steps(20);
        // Another wish on the way: the first ride never ends.
        m_rides.StartInfoCam();
        // Now 63 steps have passed since the roof ride began but only 43 since the info ride, so
        // neither may have reported an end. The 60 steps after that leave ample room for the
        // second, and for a double report to show up.
        Steps(43);
        Assert.Empty(ends);
        Steps(60);
        // The instance lives on after the test and would otherwise keep calling this handler.
        m_rides.CamActionDone -= note;

        Assert.Equal([CamRotationType.Info], ends);
        Assert.False(m_rides.bStartCamRide);
    }

    [Fact]
    public void WhatWasSeenOfOneProjectIsForgottenInTheNext()
    {
        // Fills the memory with a far view for eleven storeys and a ride from above, so that
        // anything left over would shift the poses below.
        m_rides.AdjustCam2FloorNumber(11);
        m_rides.AddTarget(null, CamRotationType.TopDown, CamViewPortType.NoCorrection, true);
        m_rides.Start();
        Ride();

        m_rides.Forget();
        m_rides.InitCamera();
        m_rides.StartGeometrieCam();
        Ride();
        // The same pose as after the very first ride. The portrait pose is checked too, since it
        // differs from the landscape one and could keep old values separately.
        Near.Equal(new Vector3(-43.5f, 7.3f, 23.4f), m_camera.Object.Position, 0.05f);
        m_rides.SetPortraitModus(true);
        Ride();
        Near.Equal(new Vector3(-103, 35.9f, 18.9f), m_camera.Object.Position, 0.05f);
    }

    [Fact]
    public void TheHouseIsSeenFromAllSidesInTurn()
    {
        m_rides.StartGeometrieCam();
        Ride();
        m_rides.StartAutoRotate();
        Steps(9 * 50);

        // A quarter of the way round, 10° a second.
        Assert.True(m_rides.bStartCamRide);
        // A quarter turn about the vertical axis takes (x, z) to (z, −x): (−43.5, 23.4) becomes
        // (23.4, 43.5). The height stays, and the yaw grows by 90° from 114.5 to 204.5.
        Near.Equal(new Vector3(23.4f, 7.3f, 43.5f), m_camera.Object.Position, 0.1f);
        Near.Equal(new Vector3(355.8f, 204.5f, 0), m_camera.Object.EulerAngles, 0.1f);
    }

    public void Dispose()
    {
        Reset(isPortrait: false);
        m_camera.Object.Destroy();
    }

    /// <summary>
    /// The orientation is set first, so that InitCamera starts out with it, and the views are
    /// forgotten before the camera is taken up again.
    /// </summary>
    private void Reset(bool isPortrait)
    {
        m_rides.SetPortraitModus(isPortrait);
        m_rides.Forget();
        m_rides.InitCamera();
    }

    /// <summary>
    /// Gives a ride 45 steps, just under a second, and insists that it has ended. Longer or endless
    /// rides have to use Steps.
    /// </summary>
    private void Ride()
    {
        Steps(45);
        Assert.False(m_rides.bStartCamRide);
    }

    /// <summary>
    /// Plays the part of the frame loop: time moves one step, then a running ride is advanced once.
    /// The flag is read anew each time, so a ride that ends midway is not driven further.
    /// </summary>
    private void Steps(int count)
    {
        for (var i = 0; i < count; i++)
        {
            TestClock.Steps(1);
            if (m_rides.bStartCamRide)
                m_rides.StartRide();
        }
    }
}
