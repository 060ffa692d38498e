/*
 * Checks helpers on bounds, scene objects and renderers. Each test builds its objects in m_world,
 * which xUnit creates anew per test because it makes a new instance of the class for each one.
 * Positions are meant in world space, even under a moved and scaled parent.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class ExtensionMethodsTests
{
    private readonly World m_world = new();

    [Fact]
    public void TouchingBoxesIntersectWithinTheOffset()
    {
        // The boxes share the plane y = 0.5. An offset of -0.001 shrinks the reach enough to part
        // them.
        var box = Bounds.Around(Vector3.Zero, Vector3.One);
        var beside = Bounds.Around(Vector3.UnitY, Vector3.One);

        Assert.True(box.Intersects(beside));
        Assert.False(box.Intersects(beside, -0.001f));
        Assert.Equal(beside.BottomRightBack(), box.TopRightBack());
    }

    [Fact]
    public void LayersSpareOnlyNamedDirectChildren()
    {
        var wall = new SceneObject("Wand", m_world);
        var text = new SceneObject("Text", wall);
        var window = new SceneObject("Fenster", wall);
        // Has the spared name but sits one level deeper, so it gets the layer like the rest, while
        // the direct child "Text" keeps 0.
        var deepText = new SceneObject("Text", window);

        wall.SetLayerRecursively(7, "Text");

        Assert.Equal([7, 0, 7, 7], [wall.Layer, text.Layer, window.Layer, deepText.Layer]);
    }

    [Fact]
    public void PlacesAreThoseOfTheWorld()
    {
        // The parent's shift and scale would expose a helper that works on local values: a local x
        // of 4.5 would end up at 5 + 2 * 4.5 = 14.
        var house = new SceneObject("house", m_world) { Position = new Vector3(5, 0, 0), LocalScale = new Vector3(2) };
        var wall = new SceneObject("Wand", house) { Position = new Vector3(1, 2, 3) };

        wall.SetPositionX(4.5m);
        wall.AddToPositionZ(-1);

        Assert.Equal(new Vector3(4.5f, 2, 2), wall.Position);
    }

    [Theory]
    [InlineData(0, 10, true)]
    [InlineData(0, -10, false)]
    [InlineData(30, 10, false)]
    [InlineData(7.5, 10, true)] // only its left edge
    public void ACameraSeesWhatReachesIntoItsView(float x, float z, bool visible)
    {
        var camera = new SceneObject("camera", m_world).Add<Camera>();
        var cube = CustomMesh.ErstelleCube(null, "Wand", m_world);
        // The cube reaches 1.5 to each side, so at x = 7.5 its left edge is at 6.
        cube.LocalScale = new Vector3(3);
        cube.Position = new Vector3(x, 0, z);

        Assert.Equal(visible, cube.Get<MeshRenderer>()!.IsVisibleFrom(camera));
    }
}
