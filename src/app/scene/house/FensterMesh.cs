/*
 * Fills wall openings with boxes and flat polygons, placed through the wall's Frame: x runs along
 * the wall, y is height, and z is depth, with 0 at the wall's face and negative values inside the
 * opening. GeschossMesh calls AddFrame and then AddPane for openings that are not doors, and
 * AddSill for those that start above the floor. The builder keeps the material last given to In,
 * so a material has to be chosen before the shapes that shall have it.
 */
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Builds what fills the holes of a wall.</summary>
internal static class FensterMesh
{
    /// <summary>
    /// Depths from the wall's face. The glass lies between back and front, so the frame stands out
    /// on both sides of it.
    /// </summary>
    private const float Back = -0.2f;
    private const float Front = -0.12f;
    private const float Glass = -0.165f;
    private const float Bar = 0.075f;

    public static void AddFrame(MeshBuilder builder, Fassade fassade, Frame frame, Oeffnung o)
    {
        builder.In(fassade.Rahmen);
        AddPosts(builder, frame, o, Bar, Front);
        builder.Box(frame, new(o.Left + Bar, o.Bottom, Back), new(o.Right - Bar, o.Bottom + Bar, Front));
        // The limits themselves belong to the smaller count: 0.9 still gives one sash. A width of
        // 2.3 gives three, with uprights at 0.77 and 1.53 from the left.
        var sashes = o.Width > 1.6f ? 3 : o.Width > 0.9f ? 2 : 1;
        for (var i = 1; i < sashes; i++)
        {
            var x = o.Left + o.Width * i / sashes;
            // Ends at the rails and stands 1 cm further out than the frame, so the front faces do
            // not coincide.
            builder.Box(frame, new(x - 0.05f, o.Bottom + Bar, Back), new(x + 0.05f, o.Top - Bar, Front + 0.01f));
        }
        if (!fassade.HatSprossen)
            return;
        // The number of fields, one more than the bars: a height of 1.6 gives three fields and two
        // bars, 1.5 gives two and one.
        var bars = o.Height > 1.5f ? 3 : 2;
        for (var i = 1; i < bars; i++)
        {
            var y = o.Bottom + o.Height * i / bars;
            // Starts at the glass and ends 1 cm behind the frame's front, so uprights pass before
            // the bars.
            builder.Box(frame, new(o.Left + Bar, y - 0.02f, Glass), new(o.Right - Bar, y + 0.02f, Front - 0.01f));
        }
    }

    /// <summary>
    /// Its top meets the bottom of the opening, and its back reaches 3 cm under the frame, which
    /// leaves no gap between them.
    /// </summary>
    public static void AddSill(MeshBuilder builder, Frame frame, Oeffnung o) => builder.In(HausMaterial.Stufe)
        .Box(frame, new(o.Left - 0.06f, o.Bottom - 0.06f, -0.15f), new(o.Right + 0.06f, o.Bottom, 0.07f));

    public static void AddDoor(MeshBuilder builder, Fassade fassade, Frame frame, Oeffnung o)
    {
        const float post = 0.08f, leaf = -0.13f;
        AddPosts(builder.In(fassade.Rahmen), frame, o, post, -0.08f);
        builder.In(fassade.Tuer).Box(frame, new(o.Left + post, o.Bottom, Back), new(o.Right - post, o.Top - post, leaf));
        builder.In(HausMaterial.Zink)
            .Box(frame, new(o.Right - 0.2f, o.Bottom + 0.9f, leaf), new(o.Right - 0.16f, o.Bottom + 1.25f, -0.07f));
        // Reaches 1 cm before and behind the leaf's front, since a pane level with it would
        // flicker. The margins need a door wider than 0.6 and higher than 1.4.
        builder.In(HausMaterial.Glas(FensterTyp.Doppelt_Verglast))
            .Box(frame, new(o.Left + 0.3f, o.Bottom + 1.1f, leaf - 0.01f), new(o.Right - 0.3f, o.Top - 0.3f, leaf + 0.01f));
    }

    /// <summary>The glass, with a curtain at either side. One, two or three strokes of light tell the glazing without its colour.</summary>
    public static void AddPane(MeshBuilder builder, Frame frame, Oeffnung o, FensterTyp? glazing)
    {
        // Curtains and glass share one plane, so they must meet without overlapping: at a width of
        // 1, curtains cover 0 to 0.17 and 0.83 to 1. Without a glazing the glass takes the whole
        // width.
        var drawn = glazing == null ? 0 : o.Width * 0.17f;
        if (glazing != null)
        {
            Strip(HausMaterial.Vorhang, o.Left, o.Left + drawn);
            Strip(HausMaterial.Vorhang, o.Right - drawn, o.Right);
        }
        Strip(HausMaterial.Glas(glazing), o.Left + drawn, o.Right - drawn);
        if (glazing is { } typ)
            AddStrokes(builder.In(HausMaterial.Glanz), frame, o, (int)typ + 1);

        void Strip(Material material, float from, float to) => builder.In(material).Polygon(
            frame.At(from, o.Bottom, Glass), frame.At(to, o.Bottom, Glass), frame.At(to, o.Top, Glass), frame.At(from, o.Top, Glass));
    }

    /// <summary>Slanting, in the upper part of the pane.</summary>
    private static void AddStrokes(MeshBuilder builder, Frame frame, Oeffnung o, int count)
    {
        // The depth is 8 mm before the glass, to keep the strokes from coinciding with it.
        const float width = 0.022f, gap = 0.075f, height = 0.3f, depth = Glass + 0.008f;
        // A quarter of the width lies clear of the curtain, which ends at 0.17 of it.
        var start = o.Left + o.Width * 0.25f;
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (start + i * gap, o.Top - 0.2f - height);
            builder.Polygon(frame.At(x, y, depth), frame.At(x + width, y, depth),
                frame.At(x + width + 0.1f, y + height, depth), frame.At(x + 0.1f, y + height, depth));
        }
    }

    /// <summary>
    /// Two uprights and the piece between them at the top, in the builder's current material. There
    /// is none at the bottom: AddFrame adds its own, and a door's leaf goes down to the floor.
    /// </summary>
    private static void AddPosts(MeshBuilder builder, Frame frame, Oeffnung o, float width, float front)
    {
        builder.Box(frame, new(o.Left, o.Bottom, Back), new(o.Left + width, o.Top, front));
        builder.Box(frame, new(o.Right - width, o.Bottom, Back), new(o.Right, o.Top, front));
        builder.Box(frame, new(o.Left + width, o.Top - width, Back), new(o.Right - width, o.Top, front));
    }
}
