/*
 * Pins down how the camera maps world points to the screen and back. The tests share a screen of
 * 1000 × 800 whose centre is (500, 400), with y growing upwards. Known points fix the directions,
 * and a round trip through ScreenPointToRay checks the inverse.
 */
using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class CameraTests
{
    private readonly Camera m_camera = new SceneObject("Camera", new World()).Add<Camera>();

    public CameraTests() => m_camera.ScreenSize = new(1000, 800);

    /// <summary>
    /// At 90 degrees, a point as far aside as ahead lies 400 from the centre: (10, 10, 10) lands on
    /// (900, 800).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0, 10, 500, 400)]
    [InlineData(0, 0, 0, 10, 10, 10, 900, 800)] // right is right, up is up: half the height is 400 at 45 degrees
    [InlineData(0, 90, 0, 10, 0, -5, 700, 400)] // looking right, what lies behind is to the right
    [InlineData(45, 0, 0, 0, -10, 10, 500, 400)] // a positive turn about x looks down
    [InlineData(0, 0, 90, 0, 5, 10, 700, 400)] // the camera leans left, the world leans right
    public void KnownPointsLandWhereTheyAreSeen(float x, float y, float z, float px, float py, float pz, float left, float up)
    {
        m_camera.FieldOfView = 90;
        m_camera.Object.EulerAngles = new(x, y, z);

        var seen = m_camera.WorldToScreen(new(px, py, pz));

        // The expected depth is copied from the result, so only the position is compared here; the
        // sign of the depth is checked next.
        Near.Equal(new(left, up, seen.Z), seen, 0.01f);
        Assert.True(seen.Z > 0);
    }

    [Fact]
    public void AShiftMovesTheWholePicture()
    {
        // The shift counts in half screens: −0.3 × 500 moves the centre to 350, and 0.5 × 400
        // lifts it to 600, at either depth.
        m_camera.Shift = new(-0.3f, 0.5f);

        Near.Equal(new(350, 600, 10), m_camera.WorldToScreen(new(0, 0, 10)), 0.01f);
        Near.Equal(new(350, 600, 90), m_camera.WorldToScreen(new(0, 0, 90)), 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARayThroughAPointOfTheScreenMeetsWhatIsSeenThere(bool isOrthographic)
    {
        m_camera.IsOrthographic = isOrthographic;
        m_camera.OrthographicSize = 12;
        m_camera.Viewport = new(0.25f, 0, 0.5f, 1);
        m_camera.Shift = new(-0.2f, 0.1f);
        m_camera.Object.Position = new(-43.5f, 7.3f, 23.4f);
        m_camera.Object.EulerAngles = new(355.8f, 114.5f, 0);
        var point = new Vector3(-3, 9, 2);

        var seen = m_camera.WorldToScreen(point);
        var ray = m_camera.ScreenPointToRay(new(seen.X, seen.Y));

        // Projecting the point onto the ray finds its nearest place there; both agree only if the
        // ray passes through the point.
        var along = Vector3.Dot(point - ray.Origin, ray.Direction);
        Near.Equal(point, ray.At(along), 0.01f);
        Assert.InRange(seen.X, 250, 750);
    }
}
