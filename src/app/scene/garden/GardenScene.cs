using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// The landscape in which the house stands, under the root "PelvoraApp". Its meshes are in metres; the root doubles them,
/// because the camera's places are given for a scene twice life size.
public sealed class GardenScene
{
    public const string RootName = "PelvoraApp";

    /// What a finger can take hold of to turn the camera.
    public const string TerrainTag = "Terrain";

    private const string NatureName = "Nature";
    private const string GroundName = "Ground";
    private const string HouseGroundName = "HouseGround";

    /// Height of the nature container, in units of the world, while no cellar stands out of the ground.
    private const float NatureHeight = 1.2f;

    private GardenScene(SceneObject root, Camera camera)
    {
        Root = root;
        Camera = camera;
    }

    /// Children of it are in metres.
    public SceneObject Root { get; }

    public Camera Camera { get; }

    public static GardenScene Build(World world)
    {
        var root = new SceneObject(RootName, world) { LocalScale = new Vector3(HausMass.UnitsPerMetre) };
        var camera = new SceneObject("Camera", root) { Tag = Camera.MainTag }.Add<Camera>();
        camera.Object.Position = new Vector3(-43.5f, 7.3f, 23.4f);
        camera.Object.EulerAngles = new Vector3(355.8f, 114.5f, 0);
        camera.Near *= HausMass.UnitsPerMetre;
        camera.Far *= HausMass.UnitsPerMetre;

        new SceneObject("Sky", root).Add<Sky>().Clouds = GardenTextures.Clouds;
        var sun = new SceneObject("Sun", root);
        sun.Add<Light>();
        sun.LookAt(sun.Position - new Vector3(-0.66f, 0.66f, 0.30f));
        var lamp = new SceneObject("Light_1stFloor", root) { LocalPosition = new Vector3(0, 1.9f, 0) }.Add<Light>();
        (lamp.Kind, lamp.Range, lamp.Intensity) = (LightKind.Lamp, 7.5f, 8);

        AddNature(root);
        AddHouseGround(root);
        _ = new SceneObject("Arrows", root);
        return new GardenScene(root, camera);
    }

    /// Lets the ground sink by so many metres below its usual place, so that a cellar stands out of it.
    public static void Lower(SceneObject root, float metres)
    {
        if (root.Find(NatureName) is { } nature)
            nature.LocalPosition = new Vector3(0, NatureHeight / HausMass.UnitsPerMetre - metres, 0);
        if (root.Find(HouseGroundName) is { } ground)
            ground.LocalPosition = new Vector3(0, -metres, 0);
    }

    /// Table and plants give way to what is built over their place.
    public static void KeepFree(SceneObject root, IReadOnlyList<Bounds> buildings)
    {
        const float clear = 0.9f;
        foreach (var thing in root.Find($"{NatureName}/{GroundName}")?.Children ?? [])
        {
            if (thing.Name is not (Terrace.TableName or Plants.BushName))
                continue;
            var (x, z) = (thing.LocalPosition.X, thing.LocalPosition.Z);
            thing.IsActive = !buildings.Any(house =>
                x > house.Min.X - clear && x < house.Max.X + clear && z > house.Min.Z - clear && z < house.Max.Z + clear);
        }
    }

    /// The container moves up and down with the ground's height; what is in it stands on the ground.
    private static void AddNature(SceneObject root)
    {
        var container = new SceneObject(NatureName, root) { Tag = "NatureTerrainPlate", LocalPosition = new Vector3(0, NatureHeight / HausMass.UnitsPerMetre, 0) };
        var nature = new SceneObject(GroundName, container) { LocalPosition = -container.LocalPosition };
        Terrain.Build(nature);
        Pond.Build(nature);
        Terrace.Build(nature);
        Plants.Build(nature);
    }

    /// A bed of gravel under the house and a little way around it.
    private static void AddHouseGround(SceneObject root)
    {
        var gravel = new MeshBuilder().In(GardenMaterials.Gravel);
        gravel.Box(new Vector3(-4.9f, -0.3f, -5.9f), new Vector3(4.9f, 0.02f, 5.9f));
        gravel.ShowOn(new SceneObject(HouseGroundName, root));
    }
}
