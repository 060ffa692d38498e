using System.Numerics;
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class FrustumTests
{
    /// A camera in the origin that looks along z, as far to the sides as ahead.
    [Theory]
    [InlineData(0, 0, 10, 1, true)]
    [InlineData(0, 0, -10, 1, false)] // behind
    [InlineData(14, 0, 10, 1, false)] // right of the picture
    [InlineData(-14, 0, 10, 1, false)]
    [InlineData(0, 14, 10, 1, false)] // above it
    [InlineData(0, -14, 10, 1, false)]
    [InlineData(10.5f, 0, 10, 1, true)] // its edge shows
    [InlineData(0, 0, -10, 30, true)] // the camera stands in it
    public void OnlyWhatIsOutsideIsLeftOut(float x, float y, float z, float half, bool isSeen)
    {
        var camera = new SceneObject("Camera", new World()).Add<Camera>();
        (camera.FieldOfView, camera.ScreenSize) = (90, new(800, 800));
        var box = Bounds.Around(new(x, y, z), new Vector3(2 * half));

        Assert.Equal(isSeen, new Frustum(camera.ToShot().WorldToClip).MaySee(box));
    }
}
