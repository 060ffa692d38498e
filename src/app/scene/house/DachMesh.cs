/*
 * Turns the roof parts into tiles, boards, gutters, rafters and ridge caps, and tells where rain
 * pipes start. It rests on two rules: within a part the lowest slope counts, and between parts the
 * highest roof is seen. AddSlope applies them to areas, cutting convex polygons with Seen and
 * Without; AddEdges and Pipes apply them to lines through Edge and Free, which work in shares from
 * 0 to 1 of a way. The order of the parts matters, since of level tiles the earlier part's are
 * built.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Builds sloping roofs. Heights are above the tops of the walls.</summary>
internal sealed class DachMesh(Dachteil[] teile)
{
    /// <summary>Of battens and tiles, straight up.</summary>
    public const float Thickness = 0.16f;

    /// <summary>Boards hang down so far below the tiles' underside.</summary>
    private const float BoardLow = -0.13f;
    private const float BoardThickness = 0.035f;
    private const float MetresBetweenRafters = 0.9f;

    /// <summary>Every slope that is seen: its part and its own number in it.</summary>
    public IEnumerable<(int Part, int Slope)> Slopes => teile.SelectMany((teil, part) => teil.Ebenen.Select((_, slope) => (part, slope)));

    /// <summary>The tiles of a slope, and the boards under them.</summary>
    public void AddSlope(MeshBuilder builder, Material tiles, int part, int slope)
    {
        var (teil, plane) = (teile[part], teile[part].Ebenen[slope]);
        // The rim is first cut to where this slope is the lowest of its part, then by the other
        // parts in turn. Straight cuts keep the pieces convex, which the fan of triangles below
        // needs.
        List<List<Vector2>> pieces = [Seen([.. teil.Rand.Corners], teil, plane)];
        for (var other = 0; other < teile.Length; other++)
        {
            // An earlier part also hides at equal height (+1e-4), a later one only where it is
            // higher (-1e-4). Level areas of parts 0 and 1 are thus kept in part 0 only and not
            // drawn twice in one plane.
            if (other != part)
                pieces = Without(pieces, [.. teile[other].Over(plane, other < part)]);
        }

        // Whole rows of tiles from the eaves up.
        var low = teil.Rand.Corners.MinBy(plane.At);
        // The height grows by plane.X per metre of x and plane.Y per metre of z, so (-X, 1, -Y)
        // stands square on the slope.
        var normal = Vector3.Normalize(new Vector3(-plane.X, 1, -plane.Y));
        // Measured once at the lowest corner of the whole rim, not per piece, so the rows run on
        // from one piece to the next.
        var first = MeshBuilder.OnFace(On(plane, low, Thickness), normal).Y;
        foreach (var piece in pieces)
        {
            // Chosen again for each piece, because the boards at its end switch the material.
            builder.In(tiles);
            var corner = builder.VertexCount;
            foreach (var place in piece)
            {
                var top = On(plane, place, Thickness);
                builder.Vertex(top, normal, MeshBuilder.OnFace(top, normal) - new Vector2(0, first));
            }
            for (var i = 2; i < piece.Count; i++)
                builder.Triangle(corner, corner + i - 1, corner + i);
            // The same outline without the thickness, in reverse order so that it faces down.
            builder.In(HausMaterial.Sparren).Polygon([.. piece.Select(place => On(plane, place, 0)).Reverse()]);
        }
    }

    /// <summary>Gutters, verges and ridges.</summary>
    public void AddEdges(MeshBuilder builder, Material ridge)
    {
        for (var part = 0; part < teile.Length; part++)
        {
            var corners = teile[part].Rand.Corners;
            for (var i = 0; i < corners.Length; i++)
            {
                foreach (var (from, to, slope) in Edge(part, corners[i], corners[(i + 1) % corners.Length]))
                    AddEdge(builder, teile[part], from, to, slope);
            }
            // AddCaps draws in the current material, which AddEdge has changed, so the ridge's is
            // set after the edges.
            AddRidges(builder.In(ridge), part);
        }
    }

    /// <summary>Where rain runs down the walls: below the gutter, with the way to the wall.</summary>
    public IEnumerable<(Vector3 Gutter, Vector3 Wall)> Pipes()
    {
        for (var part = 0; part < teile.Length; part++)
        {
            var corners = teile[part].Rand.Corners;
            for (var i = 0; i < corners.Length; i++)
            {
                var (start, end) = (corners[i], corners[(i + 1) % corners.Length]);
                var way = Vector2.Normalize(end - start);
                // Points away from the house only because of the order of the rim's corners.
                // AddEdge gets the same direction from its cross product.
                var @out = new Vector3(-way.Y, 0, way.X);
                foreach (var (from, to, slope) in Edge(part, start, end))
                {
                    if (!IsEaves(slope, @out))
                        continue;
                    // A free stretch may also begin where another roof ends, in the middle of an
                    // edge; that gets no pipe.
                    if (IsCorner(part, start) && Vector2.Distance(from, start) < 0.01f)
                        yield return Pipe(from + way * 0.8f, slope, @out);
                    // Free eaves of 10 m get pipes at 0.8 and 9.2, those of 3 m only at 0.8.
                    if (IsCorner(part, end) && Vector2.Distance(to, end) < 0.01f && Vector2.Distance(from, to) > 4)
                        yield return Pipe(to - way * 0.8f, slope, @out);
                }
            }
        }

        static (Vector3, Vector3) Pipe(Vector2 place, Ebene slope, Vector3 @out)
        {
            // With eaves 0.55 out, the gutter hangs 0.63 from the wall; going back 0.56 leaves the
            // pipe 0.07 in front of it.
            var gutter = On(slope, place, 0) + @out * 0.08f;
            return (gutter, gutter - @out * (Dachteil.EavesOut + 0.01f) - new Vector3(0, 0.5f, 0));
        }
    }

    /// <summary>Not where another roof goes on.</summary>
    private bool IsCorner(int part, Vector2 corner) =>
        !teile.Where((_, i) => i != part).Any(other => other.Rand.Sides().All(side => side.At(corner) > -0.02f));

    /// <summary>
    /// The Y of a place is the world's Z. The addition is measured straight up, not square to the
    /// slope.
    /// </summary>
    private static Vector3 On(Ebene slope, Vector2 place, float above) => new(place.X, slope.At(place) + above, place.Y);

    /// <summary>Where a slope is the lowest of its own roof.</summary>
    private static List<Vector2> Seen(List<Vector2> polygon, Dachteil teil, Ebene slope)
    {
        foreach (var other in teil.Ebenen)
        {
            if (other != slope)
                polygon = (other - slope).Clip(polygon);
        }
        return polygon;
    }

    /// <summary>Cuts a convex area out of convex pieces.</summary>
    private static List<List<Vector2>> Without(List<List<Vector2>> pieces, Ebene[] area)
    {
        var left = new List<List<Vector2>>();
        foreach (var piece in pieces)
        {
            // Each side splits off what lies beyond it, and only the remainder meets the next
            // side, so the pieces do not overlap: a square hole inside a larger square leaves
            // four. What is within all sides is hidden and dropped.
            var rest = piece;
            foreach (var side in area)
            {
                var outside = (-side).Clip(rest);
                if (Area(outside) > 1e-4f)
                    left.Add(outside);
                rest = side.Clip(rest);
                if (Area(rest) <= 1e-4f)
                    break;
            }
        }
        return left;
    }

    private static float Area(List<Vector2> polygon)
    {
        // Sums a fan of triangles from the first corner. Fewer than three corners give 0, so
        // Without drops them like any sliver up to 1e-4.
        var area = 0f;
        for (var i = 2; i < polygon.Count; i++)
        {
            var (a, b) = (polygon[i - 1] - polygon[0], polygon[i] - polygon[0]);
            area += a.X * b.Y - a.Y * b.X;
        }
        return MathF.Abs(area) / 2;
    }

    /// <summary>The stretches of an edge that no other roof hides, each with its slope.</summary>
    private IEnumerable<(Vector2 From, Vector2 To, Ebene Slope)> Edge(int part, Vector2 from, Vector2 to)
    {
        // One edge can belong to several slopes: on a gable one holds it up to the ridge and the
        // other from there down.
        foreach (var slope in teile[part].Ebenen)
        {
            foreach (var (start, end) in Free(part, slope, from, to))
                yield return (Vector2.Lerp(from, to, start), Vector2.Lerp(from, to, end), slope);
        }
    }

    private List<(float From, float To)> Free(int part, Ebene slope, Vector2 from, Vector2 to)
    {
        var whole = (From: 0f, To: 1f);
        foreach (var own in teile[part].Ebenen)
        {
            if (own != slope)
                whole = (own - slope).Clip(from, to, whole);
        }
        List<(float From, float To)> free = [whole];
        for (var i = 0; i < teile.Length; i++)
        {
            if (i == part)
                continue;
            var hidden = (From: 0f, To: 1f);
            // Of two edges in one line the first is built.
            foreach (var side in teile[i].Rand.Sides())
                hidden = (side + (i < part ? 1e-3f : -1e-3f)).Clip(from, to, hidden);
            foreach (var other in teile[i].Ebenen)
                hidden = (other - slope + 1e-3f).Clip(from, to, hidden);
            // An empty range must not be cut out: (0.8, 0.2) would turn (0, 1) into (0, 0.8) and
            // (0.2, 1), which overlap.
            if (hidden.To <= hidden.From)
                continue;
            // Each stretch becomes what lies before and what lies after the hidden range: (0, 1)
            // without (0.3, 0.6) gives (0, 0.3) and (0.6, 1). Halves that do not exist end before
            // they begin and stay so in later rounds.
            free = [
                .. free.Select(stretch => (stretch.From, MathF.Min(stretch.To, hidden.From))),
                .. free.Select(stretch => (MathF.Max(stretch.From, hidden.To), stretch.To)),
            ];
        }
        // Removes those reversed stretches along with real ones shorter than 2 cm.
        free.RemoveAll(stretch => (stretch.To - stretch.From) * Vector2.Distance(from, to) < 0.02f);
        return free;
    }

    /// <summary>
    /// The slope must fall outwards by more than 0.3 per metre. A single slope of 0.21 never does,
    /// so it gets boards but no gutter, rafters or pipes.
    /// </summary>
    private static bool IsEaves(Ebene slope, Vector3 @out) => slope.X * @out.X + slope.Y * @out.Z < -0.3f;

    private static void AddEdge(MeshBuilder builder, Dachteil teil, Vector2 from, Vector2 to, Ebene slope)
    {
        var (start, end) = (On(slope, from, 0), On(slope, to, 0));
        var length = Vector2.Distance(from, to);
        var way = new Vector3(to.X - from.X, 0, to.Y - from.Y) / length;
        var @out = Vector3.Cross(way, Vector3.UnitY);
        // A frame that leans with the edge: 1 is its whole length.
        var edge = new Frame(start, end - start, Vector3.UnitY, @out);
        if (!IsEaves(slope, @out))
        {
            builder.In(HausMaterial.Rahmen).Box(edge, new(0, BoardLow, -0.01f), new(1, Thickness + 0.03f, BoardThickness));
            return;
        }

        builder.In(HausMaterial.Rahmen).Box(edge, new(0, BoardLow, -0.02f), new(1, Thickness, 0.005f));
        builder.In(HausMaterial.Zink).Tube(8, 0.9f, (start + @out * 0.08f, 0.075f), (end + @out * 0.08f, 0.075f));
        var inwards = -@out;
        // Height gained per metre inwards. IsEaves has made sure that it is above 0.3, so dividing
        // by it below is possible.
        var rise = new Vector3(0, slope.X * inwards.X + slope.Y * inwards.Z, 0);
        builder.In(HausMaterial.Sparren);
        // An edge of 4 m gets rafters at 0.45, 1.35, 2.25 and 3.15.
        for (var at = MetresBetweenRafters / 2; at < length - 0.2f; at += MetresBetweenRafters)
        {
            // Right is turned round along with out, which keeps the handedness of the frame;
            // starting 0.1 further on makes up for it.
            var rafter = new Frame(start + way * (at + 0.1f), -way, Vector3.UnitY, inwards + rise);
            // Beside a hip it ends under the tiles of the next slope, which lies lower there.
            var tiles = MathF.Min(TilesAt(rafter.At(0, 0, Dachteil.EavesOut)), TilesAt(rafter.At(0.1f, 0, Dachteil.EavesOut)));
            builder.Box(rafter, new(0, BoardLow, 0.03f), new(0.1f, 0, MathF.Min(Dachteil.EavesOut, (tiles - start.Y) / rise.Y)));
        }

        float TilesAt(Vector3 place) => teil.At(new Vector2(place.X, place.Z)) + Thickness;
    }

    private void AddRidges(MeshBuilder builder, int part)
    {
        var slopes = teile[part].Ebenen;
        for (var i = 0; i < slopes.Length; i++)
        {
            for (var k = i + 1; k < slopes.Length; k++)
            {
                var line = slopes[i] - slopes[k];
                var way = Vector2.Normalize(new Vector2(-line.Y, line.X));
                // The point of the line nearest to the origin. Slopes (0.9, 0, 0) and (-0.9, 0,
                // 7.2) differ by (1.8, 0, -7.2), which is 0 at x = 4. The two slopes must not be
                // parallel.
                var middle = new Vector2(line.X, line.Y) * -line.Offset / (line.X * line.X + line.Y * line.Y);
                // Long enough to be cut back by the rim; a ridge reaching over 40 m from the
                // middle would end early.
                var (from, to) = (middle - way * 40, middle + way * 40);
                var inside = (From: 0f, To: 1f);
                foreach (var side in teile[part].Rand.Sides())
                    inside = side.Clip(from, to, inside);
                if (inside.To <= inside.From)
                    continue;
                (from, to) = (Vector2.Lerp(from, to, inside.From), Vector2.Lerp(from, to, inside.To));
                // Free also ends the line where a third slope of the part gets lower, so a ridge
                // stops at its hips.
                foreach (var (start, end) in Free(part, slopes[i], from, to))
                    AddCaps(builder, Top(start), Top(end));

                Vector3 Top(float share) => On(slopes[i], Vector2.Lerp(from, to, share), Thickness);
            }
        }
    }

    /// <summary>Round tiles, each lying on the one before it.</summary>
    private static void AddCaps(MeshBuilder builder, Vector3 from, Vector3 to)
    {
        const float tile = 0.4f;
        // Caps are laid upwards, so that the lower end of each covers the upper end of the one
        // below.
        if (from.Y > to.Y)
            (from, to) = (to, from);
        // Rounded down, so caps are stretched rather than cut: 1.5 m gives three of 0.5 m.
        var count = Math.Max(1, (int)(Vector3.Distance(from, to) / tile));
        var rings = new (Vector3, float)[count * 2];
        for (var i = 0; i < count; i++)
        {
            // The wide, raised ring begins a cap and the narrow one ends it just before the next
            // begins, which makes the visible step.
            rings[i * 2] = (Vector3.Lerp(from, to, i / (float)count) + new Vector3(0, 0.02f, 0), 0.125f);
            rings[i * 2 + 1] = (Vector3.Lerp(from, to, (i + 0.98f) / count) + new Vector3(0, 0.01f, 0), 0.1f);
        }
        builder.Tube(8, 1, rings);
    }
}
