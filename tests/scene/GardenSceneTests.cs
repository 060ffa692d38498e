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

    /// The lowest level draws only the first part of the leaves. A look at a crown still meets leaves before its bare inside.
    [Fact]
    public void ThinnerCrownsHaveNoHoles()
    {
        var (looks, holes) = (0, 0);
        foreach (var leaves in m_world.Active<MeshRenderer>().Where(renderer => renderer.Object.Name == "Laub" && renderer.Obstacle is not null))
        {
            var mesh = leaves.Mesh!;
            var cards = mesh.Vertices.Chunk(4).Take((int)(mesh.Vertices.Length / 4 * Quality.Levels[0].FoliageShare)).ToList();
            var reach = mesh.Bounds.Extents.Length();
            for (var i = 0; i < 360; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var target = mesh.Bounds.Center + new Vector3(0, (i / 360f - 0.5f) * 0.6f * reach, 0);
                var way = new Vector3(cos, 0, sin);
                looks++;
                if (!cards.Exists(card => Covers(card, target, way)))
                    holes++;
            }
        }

        Assert.InRange(holes / (float)looks, 0, 0.01f);

        // The tuft on a card is round. Behind the target it does not count.
        static bool Covers(Vector3[] card, Vector3 target, Vector3 way)
        {
            var (center, normal) = ((card[0] + card[2]) / 2, Vector3.Normalize(Vector3.Cross(card[1] - card[0], card[2] - card[0])));
            var slope = Vector3.Dot(way, normal);
            var distance = Vector3.Dot(center - target, normal) / slope;
            return MathF.Abs(slope) > 0.25f && distance > 0
                && Vector3.Distance(target + way * distance, center) < 0.45f * Vector3.Distance(card[0], card[1]);
        }
    }

    [Fact]
    public void TheHedgeIsClosedAtBothEnds()
    {
        var hedge = m_world.Find("Hecke")!.Add<MeshCollider>();

        foreach (var (end, way) in ((Vector3, Vector3)[])[(new(-3, 0.6f, -12.5f), Vector3.UnitX), (new(2, 0.6f, 17), Vector3.Normalize(new(13, 0, -2)))])
        {
            var hit = hedge.Cast(new Ray((end - way) * 2, way));
            Assert.InRange(hit?.Distance ?? 0, 1.9f, 2.1f);
        }
    }
}
