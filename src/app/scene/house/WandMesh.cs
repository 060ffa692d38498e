/*
 * Builds the faces of one flat wall and leaves its holes free. Build collects the edges of
 * outline, openings and cuts as grid lines, tests the middle of each cell with IsOpen, and clips
 * the rest to the outline. AddFace then places each cell twice, in front and at the back, and
 * AddReveal closes the gap between both around each opening.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>A hole in a wall, in metres from where the wall begins and from the storey's floor.</summary>
internal readonly record struct Oeffnung(float Left, float Bottom, float Width, float Height, bool IsDoor = false)
{
    public float Right => Left + Width;
    public float Top => Bottom + Height;
}

/// <summary>Builds walls with holes.</summary>
internal static class WandMesh
{
    public const float Thickness = 0.25f;

    /// <summary>A convex wall, cut into a grid along the holes' edges; every cell is clipped by the outline.</summary>
    /// <param name="cuts">Heights between which the light on the wall may change.</param>
    public static void Build(
        MeshBuilder builder, Material material, Frame frame, ReadOnlySpan<Vector2> outline, IReadOnlyList<Oeffnung> openings,
        params ReadOnlySpan<float> cuts)
    {
        // Sorted and without duplicates, so neighbours bound a cell of some width. A wall 4 wide
        // and 2.5 high with a 1 by 1 window at (1, 1) gives columns 0, 1, 2, 4 and rows 0, 1, 2,
        // 2.5: nine cells, of which the one around (1.5, 1.5) stays open.
        var columns = new SortedSet<float>();
        var rows = new SortedSet<float>();
        foreach (var corner in outline)
        {
            columns.Add(corner.X);
            rows.Add(corner.Y);
        }
        foreach (var opening in openings)
        {
            columns.UnionWith([opening.Left, opening.Right]);
            rows.UnionWith([opening.Bottom, opening.Top]);
        }
        foreach (var cut in cuts)
        {
            // A cut outside the wall would only add cells that the outline clips away.
            if (cut > rows.Min && cut < rows.Max)
                rows.Add(cut);
        }
        float[] xs = [.. columns], ys = [.. rows];
        for (var i = 0; i + 1 < xs.Length; i++)
        {
            for (var k = 0; k + 1 < ys.Length; k++)
            {
                // Openings' edges are grid lines, so no cell is partly open and its middle decides
                // for all of it.
                var middle = new Vector2(xs[i] + xs[i + 1], ys[k] + ys[k + 1]) / 2;
                if (IsOpen(openings, middle))
                    continue;
                List<Vector2> cell = [new(xs[i], ys[k]), new(xs[i + 1], ys[k]), new(xs[i + 1], ys[k + 1]), new(xs[i], ys[k + 1])];
                // Clipping edge by edge is right only for a convex outline.
                for (var edge = 0; edge < outline.Length; edge++)
                    cell = Ebene.LeftOf(outline[edge], outline[(edge + 1) % outline.Length]).Clip(cell);
                AddFace(builder.In(material), frame, cell, 0);
                // The inside, for the times when a storey or the roof is open.
                cell.Reverse();
                // Reversed corners make this face look the other way; the list is turned in place,
                // so the outer face must come first.
                AddFace(builder.In(HausMaterial.Innen), frame, cell, -Thickness);
            }
        }
        foreach (var opening in openings)
            AddReveal(builder.In(HausMaterial.Laibung), frame, opening);
    }

    private static bool IsOpen(IReadOnlyList<Oeffnung> openings, Vector2 place)
    {
        foreach (var o in openings)
        {
            if (place.X > o.Left && place.X < o.Right && place.Y > o.Bottom && place.Y < o.Top)
                return true;
        }
        return false;
    }

    private static void AddFace(MeshBuilder builder, Frame frame, List<Vector2> corners, float depth)
    {
        // Stays small: clipping a convex cell adds at most one corner per outline edge.
        Span<Vector3> face = stackalloc Vector3[corners.Count];
        for (var i = 0; i < face.Length; i++)
            face[i] = frame.At(corners[i].X, corners[i].Y, depth);
        builder.Polygon(face);
    }

    private static void AddReveal(MeshBuilder builder, Frame frame, Oeffnung o)
    {
        // The four strips run counterclockwise round the opening, a door's threshold included.
        Add(o.Left, o.Top, o.Left, o.Bottom);
        Add(o.Right, o.Bottom, o.Right, o.Top);
        Add(o.Right, o.Top, o.Left, o.Top);
        Add(o.Left, o.Bottom, o.Right, o.Bottom);

        void Add(float fromX, float fromY, float toX, float toY) => builder.Polygon(
            frame.At(fromX, fromY), frame.At(toX, toY), frame.At(toX, toY, -Thickness), frame.At(fromX, fromY, -Thickness));
    }
}
