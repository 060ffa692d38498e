using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>What heats the house, against the rear wall of the ground storey.</summary>
internal static class Feuerstaette
{
    private const string Hidden = "Rohre";

    /// <summary>The objects in the order in which pages know them. The fourth child stays hidden and is none of them.</summary>
    /// <param name="storey">Its floor is at height 0.</param>
    /// <param name="wall">Runs along the inside of the wall, and out of it into the room.</param>
    public static IEnumerable<SceneObject> Build(Baukasten kasten, SceneObject storey, Frame wall)
    {
        var group = kasten.Group(storey, "Feuerstaette");
        yield return Place("Kasten", builder => AddBoiler(builder, wall));
        yield return Place("Kessel", builder => AddTank(builder, wall));
        yield return Place("Z_hlerkasten", builder => AddMeter(builder, wall));
        Place(Hidden, builder => builder.In(HausMaterial.Kupfer).Tube(8, 1, (wall.At(0.8f, 2, 0.2f), 0.03f), (wall.At(2.2f, 2, 0.2f), 0.03f))).IsActive = false;
        yield return Place("HeatPump_Tervana", builder => AddPump(builder, wall));

        SceneObject Place(string name, Action<MeshBuilder> build) => kasten.Place(group, name, ("Feuerstätte", name, wall), build);
    }

    private static void AddBoiler(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Rahmen).Box(wall, new(1.9f, 0.05f, 0.12f), new(2.55f, 1.25f, 0.8f));
        builder.In(HausMaterial.Zink).Box(wall, new(2, 0.85f, 0.8f), new(2.45f, 1.05f, 0.815f));
        builder.Tube(12, 1, (wall.At(2.2f, 1.25f, 0.35f), 0.09f), (wall.At(2.2f, 2.5f, 0.35f), 0.09f));
    }

    private static void AddTank(MeshBuilder builder, Frame wall)
    {
        var foot = wall.At(0.85f, 0.03f, 0.5f);
        builder.In(HausMaterial.Rahmen).Tube(20, 1, (foot, 0.02f), (foot + new Vector3(0, 0.02f, 0), 0.33f),
            (foot + new Vector3(0, 1.45f, 0), 0.33f), (foot + new Vector3(0, 1.55f, 0), 0.24f), (foot + new Vector3(0, 1.57f, 0), 0.01f));
        builder.In(HausMaterial.Kupfer);
        foreach (var height in (ReadOnlySpan<float>)[1.75f, 1.95f])
        {
            builder.Tube(6, 1, (wall.At(0.85f, 1.5f, 0.4f), 0.02f), (wall.At(0.85f, height, 0.4f), 0.02f),
                (wall.At(2, height, 0.3f), 0.02f), (wall.At(2, 1.25f, 0.3f), 0.02f));
        }
    }

    private static void AddMeter(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Zaehler).Box(wall, new(3.1f, 1.1f, 0.03f), new(3.45f, 1.5f, 0.24f));
        builder.In(HausMaterial.Zink).Box(wall, new(3.18f, 1.32f, 0.24f), new(3.37f, 1.4f, 0.25f));
        builder.In(HausMaterial.Zaehler);
        foreach (var x in (ReadOnlySpan<float>)[3.2f, 3.35f])
            builder.Tube(6, 1, (wall.At(x, 1.1f, 0.12f), 0.02f), (wall.At(x, 0.1f, 0.12f), 0.02f));
    }

    private static void AddPump(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Rahmen).Box(wall, new(3.9f, 0.1f, 0.1f), new(4.9f, 1, 0.55f));
        builder.In(HausMaterial.Zink).Tube(20, 1, (wall.At(4.3f, 0.55f, 0.55f), 0.34f), (wall.At(4.3f, 0.55f, 0.57f), 0.32f), (wall.At(4.3f, 0.55f, 0.571f), 0.01f));
    }
}
