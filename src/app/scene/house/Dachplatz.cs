/*
 * Searches the slopes for free rectangles and returns them as frames lying on the tiles. Panels
 * and Windows both go through Find, which tries positions near a wanted one until IsFree accepts,
 * and notes the result in m_taken. The instance therefore remembers: whichever is asked first gets
 * the better places, and later searches keep clear of them. Windows is lazy, so its places are
 * taken only while it is enumerated, and a second enumeration searches again.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Finds room on the slopes for windows and solar panels, clear of edges, ridges and each other.</summary>
internal sealed class Dachplatz(Dachteil[] teile)
{
    private const float Clear = 0.25f;

    /// <summary>
    /// Corners are measured along and up the slope, in the ground plan. These axes follow from the
    /// slope alone, so rectangles on equal slopes can be compared even across parts.
    /// </summary>
    private readonly List<(Ebene Slope, Vector2 Min, Vector2 Max)> m_taken = [];

    /// <summary>On the slopes that are seen from the front and the left first.</summary>
    private IEnumerable<(int Part, Ebene Slope)> Slopes => teile
        .SelectMany((teil, part) => teil.Ebenen.Select(slope => (Part: part, Slope: slope)))
        .OrderByDescending(place => place.Slope.X * 2 - place.Slope.Y);

    /// <summary>Panels beside and over each other, up to four in two rows. The frames lie on the tiles, in the corner of
    /// each panel.</summary>
    public List<Frame> Panels(float width, float height)
    {
        var seen = Slopes.Where(place => place.Slope.X > 0.1f || place.Slope.Y < -0.1f).ToList();
        // Visible slopes are tried down to three columns before any slope is tried down to two.
        // Size goes before place: two rows of four are sought on each slope before two rows of
        // three.
        foreach (var (slopes, fewest) in (ReadOnlySpan<(IEnumerable<(int, Ebene)>, int)>)[(seen, 3), (Slopes, 2)])
        {
            for (var rows = 2; rows > 0; rows--)
            {
                for (var columns = 4; columns >= fewest; columns--)
                {
                    foreach (var (part, slope) in slopes)
                    {
                        if (Find(part, slope, new Vector2(width * columns, height * rows), 0.5f) is not { } corner)
                            continue;
                        // Find has reserved the block as a whole. With four columns, panel 5 lies
                        // at one width and one height from its corner.
                        return [.. Enumerable.Range(0, columns * rows).Select(i =>
                            corner with { Origin = corner.At(i % columns * width, i / columns * height) })];
                    }
                }
            }
        }
        return [];
    }

    /// <summary>Two in a slope where there is room.</summary>
    public IEnumerable<((int Part, int Slope) Dachflaeche, Frame Place)> Windows(float width, float height)
    {
        foreach (var (part, slope) in Slopes)
        {
            foreach (var share in (float[])[0.17f, 0.83f])
            {
                if (Find(part, slope, new Vector2(width, height), share) is { } corner)
                    yield return ((part, Array.IndexOf(teile[part].Ebenen, slope)), corner);
            }
        }
    }

    /// <param name="share">Where along the slope the middle should be.</param>
    private Frame? Find(int part, Ebene slope, Vector2 size, float share)
    {
        var rise = new Vector2(slope.X, slope.Y);
        // Leaves out slopes too flat or too steep, such as a single slope of 0.21 or a half hip of
        // 1.25.
        if (rise.Length() is < 0.3f or > 1.1f)
            return null;
        var normal = Vector3.Normalize(new Vector3(-slope.X, 1, -slope.Y));
        var up = Vector2.Normalize(rise);
        var along = new Vector2(-up.Y, up.X);
        var corners = teile[part].Rand.Corners;
        var (from, to) = (corners.Min(corner => Vector2.Dot(corner, along)), corners.Max(corner => Vector2.Dot(corner, along)));
        var (low, high) = (corners.Min(corner => Vector2.Dot(corner, up)), corners.Max(corner => Vector2.Dot(corner, up)));
        // The size is measured on the slope but the search runs in the ground plan: at a pitch of
        // 0.9, 1 m becomes about 0.74.
        var depth = size.Y * normal.Y;
        var middle = from + (to - from) * share;
        // Moves away from the wanted middle to both sides, by less than 30 % of the rim's extent.
        for (var off = 0f; off < (to - from) * 0.3f; off += 0.25f)
        {
            foreach (var start in (ReadOnlySpan<float>)[middle + off - size.X / 2, middle - off - size.X / 2])
            {
                // Starts high and goes down. The extent is that of the whole rim, so on a gable
                // roof 32 % of it is about 64 % of one side.
                for (var foot = low + (high - low) * 0.32f; foot > low + 0.4f; foot -= 0.15f)
                {
                    var (min, max) = (new Vector2(start, foot), new Vector2(start + size.X, foot + depth));
                    if (!IsFree(part, slope, along, up, min, max))
                        continue;
                    // Must happen before returning, or the next search could choose the same
                    // place.
                    m_taken.Add((slope, min, max));
                    var place = along * min.X + up * min.Y;
                    var right = new Vector3(along.X, 0, along.Y);
                    var origin = new Vector3(place.X, slope.At(place) + DachMesh.Thickness, place.Y);
                    return Upright(new Frame(origin, right, Vector3.Cross(normal, right), normal), size.X);
                }
            }
        }
        return null;
    }

    /// <summary>Up the slope, with right, up and out in the order that boxes need.</summary>
    private static Frame Upright(Frame frame, float width) =>
        frame.Up.Y > 0 ? frame : new Frame(frame.At(width, 0), -frame.Right, -frame.Up, frame.Out);

    private bool IsFree(int part, Ebene slope, Vector2 along, Vector2 up, Vector2 min, Vector2 max)
    {
        // The margin is added to the other rectangle here, so min and max may only be widened
        // afterwards.
        if (m_taken.Exists(other => other.Slope == slope
            && min.X < other.Max.X + Clear && max.X > other.Min.X - Clear && min.Y < other.Max.Y + Clear && max.Y > other.Min.Y - Clear))
            return false;
        (min, max) = (min - new Vector2(Clear), max + new Vector2(Clear));
        // The rim and the area where this slope is lowest are convex, so four corners inside them
        // mean that the whole rectangle is.
        foreach (var corner in new HausFeld(min, max).Corners)
        {
            var place = along * corner.X + up * corner.Y;
            if (!teile[part].Rand.Sides().All(side => side.At(place) >= 0) || teile[part].At(place) < slope.At(place) - 0.01f)
                return false;
            for (var i = 0; i < teile.Length; i++)
            {
                // With isFirst set, a roof at the same height also blocks the place, whatever the
                // order of the parts.
                if (i != part && teile[i].Over(slope, isFirst: true).All(side => side.At(place) >= 0))
                    return false;
            }
        }
        return true;
    }
}
