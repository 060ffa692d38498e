using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>What heats the house, against the rear wall of the ground storey: tank, boiler and meter, and at the edge a heat pump.</summary>
internal static class Feuerstaette
{
    private static readonly Material s_anzeige = HausMaterial.Of("Anzeige", null, 0x343E35);

    /// <summary>The devices in the order in which pages know them. The fourth child holds their pipes and is none of them.</summary>
    /// <param name="storey">Its floor is at height 0.</param>
    /// <param name="wall">Runs along the inside of the wall from its right corner, and out of it into the room.</param>
    public static IEnumerable<SceneObject> Build(Baukasten kasten, SceneObject storey, Frame wall)
    {
        var group = kasten.Group(storey, "Feuerstaette");
        yield return Place("Kasten", AddBoiler);
        yield return Place("Kessel", AddTank);
        yield return Place("Z_hlerkasten", AddMeter);
        // They are thinner than what the sun's picture can show.
        Place("Rohre", AddPipes).Get<MeshRenderer>()!.CastsShadow = false;
        yield return Place("HeatPump_Tervana", AddPump);

        SceneObject Place(string name, Action<MeshBuilder, Frame> build) =>
            kasten.Place(group, name, ("Feuerstätte", name, wall), builder => build(builder, wall), isHit: build != AddPipes);
    }

    private static void AddBoiler(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Zink).Box(wall, new(2.34f, 0, 0.2f), new(3.11f, 0.07f, 0.9f));
        builder.In(HausMaterial.Rahmen).Box(wall, new(2.3f, 0.07f, 0.15f), new(3.15f, 1.5f, 0.95f));
        builder.In(HausMaterial.Schnitt).Box(wall, new(2.3f, 0.92f, 0.95f), new(3.15f, 0.945f, 0.955f));
        builder.In(s_anzeige).Box(wall, new(2.5f, 1.08f, 0.95f), new(2.95f, 1.3f, 0.96f));
        Pipe(builder.In(HausMaterial.Zink), 0.11f, wall.At(2.72f, 1.5f, 0.5f), wall.At(2.72f, 2.6f, 0.5f));
    }

    private static void AddTank(MeshBuilder builder, Frame wall)
    {
        var foot = wall.At(4.25f, 0, 0.6f);
        builder.In(HausMaterial.Zink);
        builder.Tube(24, 1, (foot, 0.36f), (foot + new Vector3(0, 0.07f, 0), 0.36f));
        builder.In(HausMaterial.Rahmen);
        builder.Tube(24, 1, Ring(0.06f, 0.3f), Ring(0.08f, 0.42f), Ring(1.65f, 0.42f), Ring(1.78f, 0.36f), Ring(1.86f, 0.2f), Ring(1.88f, 0.01f));
        builder.In(s_anzeige).Box(wall, new(4.12f, 1.1f, 0.98f), new(4.38f, 1.28f, 1.04f));

        (Vector3, float) Ring(float height, float radius) => (foot + new Vector3(0, height, 0), radius);
    }

    private static void AddMeter(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Zaehler).Box(wall, new(0.78f, 1.3f, 0.03f), new(1.28f, 1.78f, 0.3f));
        builder.In(HausMaterial.Rahmen).Box(wall, new(0.87f, 1.5f, 0.3f), new(1.19f, 1.66f, 0.31f));
        builder.In(s_anzeige).Box(wall, new(0.91f, 1.54f, 0.31f), new(1.15f, 1.62f, 0.315f));
    }

    private static void AddPump(MeshBuilder builder, Frame wall)
    {
        var hub = wall.At(6.95f, 0.58f, 0.6f);
        builder.In(HausMaterial.Rahmen).Box(wall, new(6.2f, 0.1f, 0.12f), new(7.4f, 1.06f, 0.6f));
        builder.In(s_anzeige).Tube(24, 1, (hub, 0.36f), (hub + wall.Out * 0.02f, 0.34f), (hub + wall.Out * 0.021f, 0.01f));
    }

    /// <summary>Water goes from the boiler to the tank and back, gas from the meter to the boiler.</summary>
    private static void AddPipes(MeshBuilder builder, Frame wall)
    {
        builder.In(HausMaterial.Kupfer);
        Pipe(builder, 0.03f, wall.At(4.45f, 1.6f, 0.45f), wall.At(4.45f, 2.2f, 0.45f), wall.At(2.95f, 2.2f, 0.45f), wall.At(2.95f, 1.5f, 0.45f));
        Pipe(builder, 0.03f, wall.At(4.05f, 1.6f, 0.3f), wall.At(4.05f, 2.05f, 0.3f), wall.At(2.5f, 2.05f, 0.3f), wall.At(2.5f, 1.5f, 0.3f));
        builder.In(HausMaterial.Zaehler);
        Pipe(builder, 0.025f, wall.At(1.15f, 1.3f, 0.14f), wall.At(1.15f, 0.45f, 0.14f), wall.At(2.3f, 0.45f, 0.14f));
        Pipe(builder, 0.025f, wall.At(0.92f, 1.3f, 0.14f), wall.At(0.92f, 0, 0.14f));
    }

    // A piece of its own for each stretch, so that bends keep their thickness.
    private static void Pipe(MeshBuilder builder, float radius, params ReadOnlySpan<Vector3> bends)
    {
        for (var i = 0; i + 1 < bends.Length; i++)
        {
            var beyond = Vector3.Normalize(bends[i + 1] - bends[i]) * radius;
            builder.Tube(12, 1, (bends[i] - (i > 0 ? beyond : default), radius), (bends[i + 1] + beyond, radius));
        }
    }
}
