/*
 * Adds radiators, floor pipes and the boiler to the builder it is given, each method on its own.
 * Radiator and boiler are boxes in a Wandbau frame, the floor pipes flat strips laid directly in x
 * and z. Tints go into the vertices, so RaumModell keeps the colours that vary in its keys to have
 * a part built anew.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>Builds radiators, the pipes of floor heatings and the heat generator.</summary>
internal static class Heizungsbau
{
    // Of the heat generator, which is as deep as wide.
    public const float Kesselbreite = 0.6f;
    public const float Kesselhoehe = 1.2f;

    private static readonly Vector3 s_kessel = RaumMaterial.ImLicht(0xFAFAF7);
    private static readonly Vector3 s_blende = RaumMaterial.ImLicht(0x57614B);

    /// <summary>A ribbed box before the wall, from 0.12 to 0.74 m high.</summary>
    public static void BuildHeizkoerper(MeshBuilder builder, Heizung heizung, uint farbe)
    {
        const float Rippe = 0.07f;
        const float Teilung = 0.1f;
        const float Luft = 0.05f;
        var wand = heizung.Waende[0];
        // Mitte is the place along the wall: it stands in for x on a horizontal wall and for z on
        // any other.
        var middle = (wand.IsHorizontal ? wand.Box.Center.newXVec(heizung.Mitte) : wand.Box.Center.newZVec(heizung.Mitte)).ToVector2();
        var frame = Wandbau.FrameOf(middle, Wandbau.WayOf(wand));
        var (half, front, back) = ((float)heizung.PlanBreite / 2, RaumModell.Innen + Luft, RaumModell.Innen + Luft + (float)Heizung.Bautiefe);
        var colour = RaumMaterial.ImLicht(farbe);
        builder.In(RaumMaterial.Farbe).Tint = colour * 0.9f;
        builder.Box(frame, new(-half, 0.14f, front + 0.02f), new(half, 0.72f, back - 0.02f));
        builder.Tint = Vector3.Lerp(colour, Vector3.One, 0.12f);
        // Ribs of 7 cm leave gaps of 3 cm. The last is cut at the end, and none starts in the
        // final 2 cm: at 0.95 m wide the tenth runs from 0.425 to 0.475.
        for (var x = -half; x < half - 0.02f; x += Teilung)
            builder.Box(frame, new(x, 0.12f, front), new(MathF.Min(half, x + Rippe), 0.74f, back));
    }

    /// <summary>Faint lines on the floor.</summary>
    public static void BuildSchlange(MeshBuilder builder, Raum raum, uint farbe)
    {
        const float Abstand = 0.18f;
        const float Rand = 0.25f;
        const float Breite = 0.025f;
        const float Hoehe = RaumModell.Belag + 0.006f;
        const float Deckung = 0.38f;
        // The lines are faint by mixing, not by transparency: 38 % of the given colour goes into
        // the floor's.
        builder.In(RaumMaterial.Farbe).Tint = Vector3.Lerp(RaumMaterial.ImLicht(RaumFarben.ImRaum(raum)), RaumMaterial.ImLicht(farbe), Deckung);
        foreach (var line in Heizschlange.Lay(raum.Grundriss, Abstand, Rand))
        {
            foreach (var (from, to) in line.Zip(line.Skip(1)))
            {
                var way = Vector2.Normalize(to - from) * (Breite / 2);
                var aside = new Vector2(-way.Y, way.X);
                // The corners go round the same way as those of the floor in RaumModell.
                builder.Polygon(At(from - aside), At(from + aside), At(to + aside), At(to - aside));
            }
        }

        static Vector3 At(Vector2 place) => new(place.X, Hoehe, place.Y);
    }

    /// <summary>A white boiler.</summary>
    public static void BuildWaermeerzeuger(MeshBuilder builder, Vector2 place)
    {
        const float Half = Kesselbreite / 2;
        // No wall turns the boiler, its frame has a fixed way.
        var frame = Wandbau.FrameOf(place, Vector2.UnitX);
        builder.In(RaumMaterial.Farbe).Tint = s_kessel;
        builder.Box(frame, new(-Half, 0.04f, -Half), new(Half, Kesselhoehe, Half));
        builder.Tint = s_blende;
        builder.Box(frame, new(-Half + 0.03f, 0, -Half + 0.03f), new(Half - 0.03f, 0.04f, Half - 0.03f));
        // Its front looks at who looks at the house.
        builder.Box(frame, new(-0.2f, 0.92f, -Half - 0.008f), new(0.2f, 1.08f, -Half));
    }
}
