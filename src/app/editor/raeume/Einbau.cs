/*
 * Fills the hole of one window or door with boxes, written into the builder that RaumModell hands
 * over. Build finds the middle of the opening and half its width, then picks the window or the
 * door. Both work in the frame of the wall: x along it from that middle, y up, z from the wall's
 * centre line into the room and negative towards the other side.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Builds what stands in the holes of the walls: windows, and doors that stand open.</summary>
internal static class Einbau
{
    private static readonly Vector3 s_holz = RaumMaterial.ImLicht(0xA9B593);
    private static readonly Vector3 s_holzkante = RaumMaterial.ImLicht(StandardColor.StandardAppColor.ToUInt32());
    private static readonly Vector3 s_schwelle = RaumMaterial.ImLicht(0xB9BFAE);

    /// <param name="aussen">How far its wall reaches to the other side.</param>
    public static void Build(MeshBuilder builder, Element element, Schnitt schnitt, float aussen)
    {
        // The first wall decides into which room a door opens; RaumModell skips elements without
        // walls before they get here.
        var wand = element.Waende[0];
        var frame = Wandbau.FrameOf(new Vector2(element.PositionX, element.PositionZ), Wandbau.WayOf(wand));
        var half = (float)element.PlanBreite / 2;
        // A door needs only the top of its hole, as it is built up from the floor.
        if (element is Tuer tuer)
            BuildTuer(builder, tuer, frame, half, schnitt.Loch(element).Oben, aussen);
        else if (element is RaumFenster)
            BuildFenster(builder, frame, half, schnitt, schnitt.Loch(element), aussen);
    }

    private static void BuildFenster(MeshBuilder builder, Frame frame, float half, Schnitt schnitt, (float Unten, float Oben) loch, float aussen)
    {
        const float Rahmen = 0.045f;
        const float Tiefe = 0.04f;
        const float Ueberstand = 0.1f;
        // In cut rooms the frame stands out above the wall, or it would be lost in it.
        var (unten, oben) = (loch.Unten, schnitt.IsOffen ? loch.Oben + Ueberstand : loch.Oben);
        var (front, back) = (-aussen + Tiefe, RaumModell.Innen - Tiefe);
        builder.In(RaumMaterial.Farbe).Tint = Vector3.One;
        builder.Box(frame, new(-half, unten, front), new(half, unten + Rahmen, back));
        builder.Box(frame, new(-half, oben - Rahmen, front), new(half, oben, back));
        // Above 1.1 m in width there are two panes, with one more post than panes. With half = 0.6
        // the posts start at -0.6, -0.0225 and 0.555, so the last ends at 0.6.
        var fluegel = half > 0.55f ? 2 : 1;
        for (var i = 0; i <= fluegel; i++)
        {
            var x = -half + (2 * half - Rahmen) * i / fluegel;
            builder.Box(frame, new(x, unten, front), new(x + Rahmen, oben, back));
        }

        var glas = (front + back) / 2;
        builder.In(RaumMaterial.Glas).Box(
            frame, new(-half + Rahmen, unten + Rahmen, glas - 0.01f), new(half - Rahmen, oben - Rahmen, glas + 0.01f));
    }

    private static void BuildTuer(MeshBuilder builder, Tuer tuer, Frame frame, float half, float hoehe, float aussen)
    {
        const float Dicke = 0.05f;
        builder.In(RaumMaterial.Farbe).Tint = s_schwelle;
        builder.Box(frame, new(-half, 0, -aussen), new(half, 0.015f, RaumModell.Innen));

        // Seen from the room, left on the plan is where the way along a lower wall begins.
        var isAtStart = Tueranschlag.HaengtLinks(tuer) == tuer.Waende[0].Ausrichtung is WandAusrichtung.unten or WandAusrichtung.links;
        var x = isAtStart ? -half : half - Dicke;
        builder.Tint = s_holz;
        // The leaf stands at a right angle to the wall: it starts at the face towards the room and
        // reaches in as far as the opening is wide.
        builder.Box(frame, new(x, 0.01f, RaumModell.Innen), new(x + Dicke, hoehe, RaumModell.Innen + 2 * half));
        builder.Tint = s_holzkante;
        builder.Box(frame, new(x, hoehe, RaumModell.Innen), new(x + Dicke, hoehe + 0.004f, RaumModell.Innen + 2 * half));
    }
}
