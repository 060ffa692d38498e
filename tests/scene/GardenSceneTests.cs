using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;
using Xunit;

namespace Pelvora.Tests.Scene;

public class GardenSceneTests
{
    private readonly World m_world = new();
    private readonly GardenScene m_garden;

    public GardenSceneTests() => m_garden = GardenScene.Build(m_world);

    [Fact]
    public void TheRestOfTheProgramFindsItsObjects()
    {
        Assert.Same(m_garden.Camera, m_world.Find("PelvoraApp")!.GetInChildren<Camera>());
        Assert.Same(m_garden.Camera, m_world.FindWithTag("MainCamera")!.Get<Camera>());
        Assert.NotNull(m_world.Find("Light_1stFloor")!.Get<Light>());
        Assert.NotNull(m_world.Find("HouseGround"));
        Assert.NotNull(m_world.Find("Arrows"));
        Assert.Equal(["Low", "Medium", "High"], m_world.Find("Teich")!.Children.Select(variant => variant.Name));
        // The whole of nature goes with its container.
        m_world.FindWithTag("NatureTerrainPlate")!.IsActive = false;
        Assert.DoesNotContain(m_world.Active<MeshRenderer>(), renderer => renderer.Object.Name is "Laub" or "Wasser" or "Garten");
    }

    /// The start pose looks at the front from the left; the pond lies before it. Units of the world are half metres.
    [Fact]
    public void FromTheStartPoseTheHouseStandsInTheMiddleOnTheLawn()
    {
        m_garden.Camera.ScreenSize = new Vector2(1280, 800);

        var foot = m_garden.Camera.WorldToScreen(Vector3.Zero);
        var ridge = m_garden.Camera.WorldToScreen(new Vector3(0, 20, 0));
        Assert.InRange(foot.X, 560, 720);
        Assert.InRange(foot.Y, 150, 400);
        Assert.InRange(ridge.Y, 500, 780);

        // What is seen under the house is ground, and a finger there finds it.
        var ray = m_garden.Camera.ScreenPointToRay(new Vector2(640, 60));
        var hit = Picking.Nearest(m_world, ray);
        Assert.Equal("Terrain", hit?.Object.Tag);
        Assert.InRange(hit!.Point.Y, -3, 0.1f);
    }
}
