/*
 * Builds a plain neighbouring building against one side of the house: box-shaped storeys stacked
 * upwards, then either a gable roof or a flat lid on each storey. Build is an iterator, so objects
 * are placed only while the caller walks through the result, and placed again on a second walk.
 * Corners are reckoned in the side's frame, along it and outwards, while each object's own
 * position lifts it to its height.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>A building next door: plain, because nothing of it is recorded.</summary>
internal static class Nebengebaeude
{
    private const float Width = 5;

    /// <summary>Lower than the house, so that their roofs stay apart.</summary>
    private const float Lower = 0.45f;
    private const float HighestRoof = 2.4f;
    private const float Gap = 0.04f;

    /// <param name="from">Along the house's side, as is the other end.</param>
    /// <param name="hasRoof">Not while it is only hinted at, or seen from above.</param>
    public static IEnumerable<SceneObject> Build(
        Baukasten kasten, SceneObject house, NebengebaeudeTyp typ, HausSeite side, float from, float to, int storeys, bool hasRoof)
    {
        var frame = side.Frame with { Origin = side.Frame.At(from, 0, Gap) };
        var length = to - from;
        for (var i = 0; i < storeys; i++)
        {
            var isTop = i == storeys - 1;
            var height = HausMass.Storey - (isTop && hasRoof ? Lower : 0);
            // Storey 0 is placed at plinth height, so walls reaching down by plinth plus cellar
            // end at −Cellar in the house's space.
            var foot = i == 0 ? HausMass.Plinth + HausMass.Cellar : 0;
            var name = i == 0 ? $"Floor_{typ}_0" : $"Floor{typ}_{i}";
            // The tuple carries what shapes the mesh; foot is left out because it follows from i
            // == 0.
            var storey = kasten.Place(house, name, ("Nachbar", frame, length, i == 0, height, hasRoof), builder =>
            {
                builder.In(HausMaterial.Nachbarputz);
                // On storey 0 the value is 0.72 at the house's zero height, reaches 1 from 0.7 m
                // above it and stops at 0.6 from 0.3 m below.
                builder.SkyAt = place => Math.Clamp(i == 0 ? 0.72f + 0.4f * (place.Y + HausMass.Plinth) : 1, 0.6f, 1);
                AddWalls(builder, frame, length, -foot, height);
                if (!hasRoof)
                {
                    builder.Polygon(
                        frame.At(0, height, 0), frame.At(0, height, Width), frame.At(length, height, Width), frame.At(length, height, 0));
                }
            });
            storey.LocalPosition = new Vector3(0, HausMass.Plinth + i * HausMass.Storey, 0);
            yield return storey;
        }
        if (!hasRoof)
            yield break;
        var roof = kasten.Place(house, "NebenDach", ("Nachbardach", frame, length), builder => AddRoof(builder, frame, length));
        // The top storey was shortened by Lower, so the roof comes down by the same amount to meet
        // its walls.
        roof.LocalPosition = new Vector3(0, HausMass.Plinth + storeys * HausMass.Storey - Lower, 0);
        yield return roof;
    }

    private static void AddWalls(MeshBuilder builder, Frame frame, float length, float low, float high)
    {
        Vector3[] foot = [frame.At(0, low, 0), frame.At(0, low, Width), frame.At(length, low, Width), frame.At(length, low, 0)];
        for (var i = 0; i < foot.Length; i++)
        {
            var (a, b) = (foot[i], foot[(i + 1) % foot.Length]);
            var up = new Vector3(0, high - low, 0);
            builder.Polygon(a, b, b + up, a + up);
        }
    }

    private static void AddRoof(MeshBuilder builder, Frame frame, float length)
    {
        var (a, b) = (frame.At(0, 0, 0), frame.At(length, 0, Width));
        // Which of the two opposite corners is smaller depends on the way the side runs, hence the
        // sorting.
        var feld = new HausFeld(new(MathF.Min(a.X, b.X), MathF.Min(a.Z, b.Z)), new(MathF.Max(a.X, b.X), MathF.Max(a.Z, b.Z)));
        var roof = Dachteil.Gable(feld, isOpenLeft: frame.Out.Z > 0, HighestRoof);
        var mesh = new DachMesh([roof]);
        for (var slope = 0; slope < roof.Ebenen.Length; slope++)
            mesh.AddSlope(builder, Fassade.Of(1).Dach, 0, slope);
        mesh.AddEdges(builder, Fassade.Of(1).First);
        builder.In(HausMaterial.Nachbarputz);
        var middle = (feld.Min.X + feld.Max.X) / 2;
        foreach (var z in (ReadOnlySpan<float>)[feld.Min.Y, feld.Max.Y])
        {
            Vector3 front = new(feld.Min.X, 0, z), back = new(feld.Max.X, 0, z), tip = new(middle, roof.At(new(middle, z)), z);
            // The corner order turns each gable triangle outwards, towards −z at the lower end and
            // +z at the other.
            if (z == feld.Min.Y)
                builder.Polygon(back, front, tip);
            else
                builder.Polygon(front, back, tip);
        }
    }
}
