using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>What closes the house between the top of a wall and the roof over it: gables, and the walls under a single slope.</summary>
internal static class Dachwand
{
    private const float TrimOut = 0.05f;

    /// <summary>The outline of that wall, from its foot round; none where the roof lies on the wall.</summary>
    public static Vector2[] Outline(Dachteil[] roof, HausSeite side)
    {
        var inside = Place(side, side.Length / 2, -0.05f);
        if (roof.FirstOrDefault(teil => teil.Feld.Sides().All(edge => edge.At(inside) >= 0)) is not { } over)
            return [];
        return Outline(side, over.Ebenen, 0);
    }

    /// <summary>The same further in, under the given slopes.</summary>
    public static Vector2[] Outline(HausSeite side, Ebene[] slopes, float depth)
    {
        var (start, end) = (Place(side, 0, -depth), Place(side, side.Length, -depth));
        SortedSet<float> bends = [0, 1];
        foreach (var a in slopes)
        {
            foreach (var b in slopes)
            {
                var (here, there) = ((a - b).At(start), (a - b).At(end));
                if (here * there < 0)
                    bends.Add(MathF.Round(here / (here - there), 5));
            }
        }
        var top = bends.Reverse().Select(at =>
            new Vector2(at * side.Length, slopes.Min(slope => slope.At(Vector2.Lerp(start, end, at))))).ToList();
        if (top.Max(corner => corner.Y) < 0.02f)
            return [];
        return [new(0, 0), new(side.Length, 0), .. top.Where(corner => corner.Y > 0.001f)];
    }

    public static void Add(MeshBuilder builder, HausSeite side, Vector2[] outline, Fassade fassade, List<Oeffnung> windows)
    {
        var isClad = fassade.Giebel != fassade.Wand && fassade.Giebel.Texture != fassade.Wand.Texture;
        var frame = isClad ? side.Frame with { Origin = side.Frame.At(0, 0, TrimOut) } : side.Frame;
        WandMesh.Build(builder, fassade.Giebel, frame, outline, windows);
        if (isClad)
        {
            builder.In(HausMaterial.Rahmen).Box(side.Frame, new(-TrimOut, -0.09f, 0), new(side.Length + TrimOut, 0.03f, TrimOut + 0.04f));
            // Under a single slope the boards go round the corner.
            builder.In(fassade.Giebel);
            foreach (var (end, isFree) in (ReadOnlySpan<(float, bool)>)[(0, !side.StartsInside), (side.Length, !side.EndsInside)])
            {
                var height = outline.Where(corner => corner.X == end).Max(corner => corner.Y);
                var from = end == 0 ? -TrimOut : end;
                if (isFree && height > 0)
                    builder.Box(side.Frame, new(from, 0, 0), new(from + TrimOut, height, TrimOut));
            }
        }
        windows.ForEach(window => FensterMesh.AddSill(builder, frame, window));
    }

    /// <summary>Side by side under the tip of a gable, as large as it allows.</summary>
    public static List<Oeffnung> Windows(HausSeite side, Vector2[] outline)
    {
        if (outline.Length < 3)
            return [];
        var high = outline.Max(corner => corner.Y);
        // Under a single slope the wall has no tip.
        if (outline.Any(corner => corner.Y == high && (corner.X == 0 || corner.X == side.Length)))
            return [];
        var middle = side.Length / 2;
        List<Oeffnung> windows = high switch
        {
            > 3.2f => [new(middle - 1.15f, 0.75f, 1, 1.25f), new(middle + 0.15f, 0.75f, 1, 1.25f)],
            > 1.9f => [new(middle - 0.45f, 0.45f, 0.9f, 0.95f)],
            _ => [],
        };
        return windows.TrueForAll(window => Fits(window.Left - 0.2f, window.Top) && Fits(window.Right + 0.2f, window.Top)) ? windows : [];

        bool Fits(float x, float top) => IsUnder(outline, new Vector2(x, top + 0.15f));
    }

    private static bool IsUnder(Vector2[] outline, Vector2 place)
    {
        for (var i = 0; i < outline.Length; i++)
        {
            if (Ebene.LeftOf(outline[i], outline[(i + 1) % outline.Length]).At(place) < 0)
                return false;
        }
        return true;
    }

    private static Vector2 Place(HausSeite side, float along, float @out)
    {
        var place = side.Frame.At(along, 0, @out);
        return new Vector2(place.X, place.Z);
    }
}
