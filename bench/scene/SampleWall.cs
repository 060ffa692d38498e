/*
 * Turns a flat outline with rectangular holes into wall meshes, and fills the holes with windows,
 * doors and panes. All of it works in the wall's Frame: x to the right, y up from the ground, and
 * the third number outwards, negative inside the wall. Build makes the surfaces and lines the
 * holes; BuildWindow, BuildDoor and BuildPane then take the same Frame and Opening, so that they
 * fit. The builder keeps the material last set by In, so the order of those calls matters.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Bench.Scene;

/// <summary>A hole in a wall, in metres from the wall's left end and the ground.</summary>
internal readonly record struct Opening(float Left, float Bottom, float Width, float Height, bool HasShutters = false, bool IsDoor = false)
{
    public float Right => Left + Width;
    public float Top => Bottom + Height;
}

/// <summary>Builds walls with holes, and what fills them.</summary>
internal static class SampleWall
{
    public const float Thickness = 0.25f;

    /// <summary>Right, up and out of a wall.</summary>
    public static Frame FrameOf(Vector3 origin, Vector3 @out) => new(origin, Vector3.Cross(Vector3.UnitY, @out), Vector3.UnitY, @out);

    /// <summary>A convex wall, cut into a grid along the holes' edges; every cell is clipped by the outline.</summary>
    public static void Build(
        MeshBuilder builder, Material material, Frame frame, Vector2[] outline, Opening[] openings, params float[] cuts)
    {
        // Two holes from 1.6 to 2.8 and from 6.2 to 7.4 in a wall of 9 m give the columns 0, 1.6,
        // 2.8, 6.2, 7.4 and 9. Distinct joins only values that are exactly equal.
        float[] columns = [.. openings.SelectMany(o => new[] { o.Left, o.Right }).Concat(outline.Select(p => p.X)).Distinct().Order()];
        var heights = openings.SelectMany(o => new[] { o.Bottom, o.Top }).Concat(outline.Select(p => p.Y));
        float[] rows = [.. heights.Concat(cuts).Distinct().Order()];
        for (var i = 0; i + 1 < columns.Length; i++)
        {
            for (var k = 0; k + 1 < rows.Length; k++)
            {
                // No hole edge runs through a cell, so the middle tells whether all of it lies in
                // a hole.
                var middle = new Vector2(columns[i] + columns[i + 1], rows[k] + rows[k + 1]) / 2;
                if (openings.Any(o => middle.X > o.Left && middle.X < o.Right && middle.Y > o.Bottom && middle.Y < o.Top))
                    continue;
                var (left, right, low, high) = (columns[i], columns[i + 1], rows[k], rows[k + 1]);
                List<Vector2> cell = [new(left, low), new(right, low), new(right, high), new(left, high)];
                for (var edge = 0; edge < outline.Length; edge++)
                    cell = Clip(cell, outline[edge], outline[(edge + 1) % outline.Length]);
                // This is also reached when the outline leaves fewer than three corners. The
                // ground storey has such cells: the cut at 4.9 lies above its top at 3.15, and
                // only the two points on that edge remain.
                builder.In(material).Polygon([.. cell.Select(p => frame.At(p.X, p.Y))]);
                // The inside, for the times when a storey or the roof is see-through.
                builder.In(SampleMaterials.Reveal).Polygon([.. cell.Select(p => frame.At(p.X, p.Y, -Thickness)).Reverse()]);
            }
        }
        builder.In(SampleMaterials.Reveal);
        foreach (var o in openings)
        {
            // The direction differs from side to side so that each of the four faces looks into
            // the hole.
            Reveal(o.Left, o.Top, o.Left, o.Bottom);
            Reveal(o.Right, o.Bottom, o.Right, o.Top);
            Reveal(o.Right, o.Top, o.Left, o.Top);
            Reveal(o.Left, o.Bottom, o.Right, o.Bottom);
        }

        void Reveal(float fromX, float fromY, float toX, float toY) => builder.Polygon(
            frame.At(fromX, fromY), frame.At(toX, toY), frame.At(toX, toY, -Thickness), frame.At(fromX, fromY, -Thickness));
    }

    public static void BuildWindow(MeshBuilder builder, Frame frame, Opening o)
    {
        const float back = -0.2f, front = -0.12f, bar = 0.075f;
        builder.In(SampleMaterials.White);
        builder.Box(frame, new(o.Left, o.Bottom, back), new(o.Left + bar, o.Top, front));
        builder.Box(frame, new(o.Right - bar, o.Bottom, back), new(o.Right, o.Top, front));
        builder.Box(frame, new(o.Left + bar, o.Top - bar, back), new(o.Right - bar, o.Top, front));
        builder.Box(frame, new(o.Left + bar, o.Bottom, back), new(o.Right - bar, o.Bottom + bar, front));
        // A width of 1.9 m gets three sashes, 1.35 m two and 0.9 m one. The posts between them
        // stand at equal parts of the width.
        var sashes = o.Width > 1.6f ? 3 : o.Width > 0.9f ? 2 : 1;
        for (var i = 1; i < sashes; i++)
        {
            var x = o.Left + o.Width * i / sashes;
            builder.Box(frame, new(x - 0.05f, o.Bottom + bar, back), new(x + 0.05f, o.Top - bar, front + 0.01f));
        }
        // Windows that reach down to the floor, with their foot at 0.4 m, get no sill.
        if (o.Bottom > 1)
            builder.In(SampleMaterials.Step)
                .Box(frame, new(o.Left - 0.06f, o.Bottom - 0.06f, -0.15f), new(o.Right + 0.06f, o.Bottom, 0.07f));
        if (o.HasShutters)
            BuildShutters(builder.In(SampleMaterials.Olive), frame, o);
    }

    public static void BuildDoor(MeshBuilder builder, Frame frame, Opening o)
    {
        const float post = 0.08f;
        builder.In(SampleMaterials.White);
        builder.Box(frame, new(o.Left, o.Bottom, -0.2f), new(o.Left + post, o.Top, -0.08f));
        builder.Box(frame, new(o.Right - post, o.Bottom, -0.2f), new(o.Right, o.Top, -0.08f));
        builder.Box(frame, new(o.Left + post, o.Top - post, -0.2f), new(o.Right - post, o.Top, -0.08f));
        // The leaf lies 5 cm behind the front of its frame. The handle starts at the leaf's face
        // and stands out from it.
        builder.In(SampleMaterials.Olive).Box(frame, new(o.Left + post, o.Bottom, -0.2f), new(o.Right - post, o.Top - post, -0.13f));
        builder.In(SampleMaterials.Zinc)
            .Box(frame, new(o.Right - 0.2f, o.Bottom + 0.9f, -0.13f), new(o.Right - 0.16f, o.Bottom + 1.25f, -0.07f));
    }

    /// <summary>The glass, with a curtain at either side of a window.</summary>
    public static void BuildPane(MeshBuilder builder, Frame frame, Opening o)
    {
        if (o.IsDoor)
        {
            // The glass reaches 1 cm out of the door leaf, otherwise the leaf would hide it.
            builder.In(SampleMaterials.Glass)
                .Box(frame, new(o.Left + 0.3f, o.Bottom + 1.1f, -0.14f), new(o.Right - 0.3f, o.Top - 0.3f, -0.12f));
            return;
        }
        // At 1.35 m each curtain takes about 0.23 m and leaves 0.89 m of glass. The strips only
        // touch, so nothing overlaps in their common plane.
        var drawn = o.Width * 0.17f;
        Strip(SampleMaterials.Curtain, o.Left, o.Left + drawn);
        Strip(SampleMaterials.Glass, o.Left + drawn, o.Right - drawn);
        Strip(SampleMaterials.Curtain, o.Right - drawn, o.Right);

        void Strip(Material material, float from, float to)
        {
            // Within the depth of the window frame, which reaches from -0.2 to -0.12.
            const float deep = -0.165f;
            builder.In(material).Polygon(
                frame.At(from, o.Bottom, deep), frame.At(to, o.Bottom, deep), frame.At(to, o.Top, deep), frame.At(from, o.Top, deep));
        }
    }

    private static void BuildShutters(MeshBuilder builder, Frame frame, Opening o)
    {
        // Up to 1.6 m the two leaves nearly cover the window: 1.35 m gives 0.635 m each. Wider
        // windows get a fixed leaf.
        var leaf = o.Width > 1.6f ? 0.62f : o.Width / 2 - 0.04f;
        foreach (var x in (ReadOnlySpan<float>)[o.Left - leaf - 0.05f, o.Right + 0.05f])
        {
            builder.Box(frame, new(x, o.Bottom, 0.015f), new(x + leaf, o.Top, 0.05f));
            foreach (var y in (ReadOnlySpan<float>)[o.Bottom + 0.12f, o.Top - 0.22f])
                builder.Box(frame, new(x + 0.03f, y, 0.05f), new(x + leaf - 0.03f, y + 0.1f, 0.07f));
        }
    }

    /// <summary>Keeps what lies left of the line from a to b.</summary>
    private static List<Vector2> Clip(List<Vector2> polygon, Vector2 a, Vector2 b)
    {
        // Compared with the distance times the edge's length, as Side does not divide by it.
        // Points this close to the line are kept as they are and get no crossing beside them,
        // which would double the corner.
        const float tolerance = 1e-5f;
        var kept = new List<Vector2>();
        for (var i = 0; i < polygon.Count; i++)
        {
            var (p, q) = (polygon[i], polygon[(i + 1) % polygon.Count]);
            var (here, next) = (Side(p), Side(q));
            if (here >= -tolerance)
                kept.Add(p);
            // Adds the crossing where p and q lie on different sides: values of 2 and -1 put it at
            // 2 / 3 of the way. An empty polygon stays empty.
            if (here > tolerance && next < -tolerance || here < -tolerance && next > tolerance)
                kept.Add(Vector2.Lerp(p, q, here / (here - next)));
        }
        return kept;

        float Side(Vector2 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);
    }
}
