/*
 * Sets up the letter boxes for the current use of the house and returns them as separate objects.
 * Everything goes through the Baukasten, so a repeated call with the same use gives back the same
 * objects, and after a change of use its Sweep removes the old group.
 */
using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Letter boxes beside the path: as many as there are flats to guess from the use.</summary>
internal static class Briefkasten
{
    private const float Width = 0.38f;
    private const float Height = 0.32f;

    private static readonly Vector3 s_place = new(-8.3f, 0, -1.1f);

    /// <summary>The boxes, without their posts.</summary>
    public static List<SceneObject> Build(Baukasten kasten, SceneObject ground, HouseUse use)
    {
        // Any use other than the first two gets six boxes.
        var (name, columns, rows) = use switch
        {
            HouseUse.Einfamilien => ("mailbox_single", 1, 1),
            HouseUse.Zweifamilien => ("mailbox_duo", 2, 1),
            _ => ("mailbox_multi", 3, 2),
        };
        var group = kasten.Group(ground, name);
        group.LocalPosition = s_place;
        // Its front looks to the lane.
        var frame = new Frame(new Vector3(0, 1, -columns * Width / 2), Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX);
        // A single box has one post in the middle, a wider group one near each end.
        kasten.Place(group, "Pfosten", ("Pfosten", columns), builder =>
        {
            builder.In(HausMaterial.Zink);
            foreach (var x in columns == 1 ? [Width / 2] : (ReadOnlySpan<float>)[0.05f, columns * Width - 0.05f])
                builder.Box(frame, new(x - 0.03f, -1.1f, -0.16f), new(x + 0.03f, 0, -0.10f));
        }, isHit: false);
        List<SceneObject> boxes = [];
        for (var i = 0; i < columns * rows; i++)
        {
            // Counts row by row from below: with three columns, box 4 is the middle one of the
            // upper row.
            var (x, y) = (i % columns * Width, i / columns * Height);
            // The key includes columns because the frame is centred by it: the same x lies
            // elsewhere in a wider group.
            boxes.Add(kasten.Place(group, $"Briefkasten_{i}", ("Briefkasten", columns, x, y), builder =>
            {
                builder.In(HausMaterial.Olive).Box(frame, new(x + 0.01f, y, -0.26f), new(x + Width - 0.01f, y + Height - 0.02f, 0));
                builder.In(HausMaterial.Rahmen).Box(frame, new(x + 0.07f, y + 0.2f, 0), new(x + Width - 0.07f, y + 0.24f, 0.012f));
            }));
        }
        return boxes;
    }
}
