using Clipper2Lib;

namespace Pelvora.Plan;

/// <summary>Follows the walls of a room from corner to corner.
/// Corners come from the lines of the walls, not from their ends: stored lengths may be a little off.</summary>
internal static class WandRings
{
    // Ends that are further apart, in millimetres, do not meet. It is just less than a wall is thick.
    private const double Reach = 99;

    /// <summary>The walls of each ring that closes, as indices in walk order.</summary>
    public static List<List<int>> FindRings(IReadOnlyList<Run> walls)
    {
        var partners = PairEnds(walls);
        var rings = new List<List<int>>();
        var isInRing = new bool[walls.Count];
        for (var first = 0; first < walls.Count; first++)
        {
            if (isInRing[first])
                continue;

            // A wall is entered at one end and left at the other.
            var ring = new List<int>();
            var entry = 2 * first;
            do
            {
                ring.Add(entry / 2);
                entry = partners[entry ^ 1];
            }
            while (entry >= 0 && entry != 2 * first);

            if (entry < 0)
                continue;
            ring.ForEach(wall => isInRing[wall] = true);
            rings.Add(ring);
        }
        return rings;
    }

    /// <summary>The corners of a ring. Several walls in a row are one side, on the line of the longest.</summary>
    public static Path64 FindCorners(IEnumerable<Run> ring)
    {
        var sides = new List<Run>();
        foreach (var wall in ring)
        {
            if (sides.Count > 0 && sides[^1].IsHorizontal == wall.IsHorizontal)
                sides[^1] = Longer(sides[^1], wall);
            else
                sides.Add(wall);
        }
        if (sides.Count % 2 == 1)
        {
            sides[0] = Longer(sides[0], sides[^1]);
            sides.RemoveAt(sides.Count - 1);
        }
        return [.. sides.Select((side, i) => Corner(side, sides[(i + 1) % sides.Count]))];
    }

    // Wall n has the ends 2n and 2n + 1. Each gets its partner, or −1: the nearest corner first, then a wall that goes on.
    private static int[] PairEnds(IReadOnlyList<Run> walls)
    {
        var ends = walls.SelectMany(wall => new[] { wall.At(wall.From), wall.At(wall.To) }).ToArray();
        var pairs = new List<(bool GoesOn, double Distance, int A, int B)>();
        for (var a = 0; a < ends.Length; a++)
        {
            for (var b = (a | 1) + 1; b < ends.Length; b++)
            {
                var distance = double.Hypot(ends[a].X - ends[b].X, ends[a].Y - ends[b].Y);
                if (distance <= Reach)
                    pairs.Add((walls[a / 2].IsHorizontal == walls[b / 2].IsHorizontal, distance, a, b));
            }
        }

        var partners = new int[ends.Length];
        Array.Fill(partners, -1);
        foreach (var (_, _, a, b) in pairs.Order())
        {
            if (partners[a] < 0 && partners[b] < 0)
                (partners[a], partners[b]) = (b, a);
        }
        return partners;
    }

    private static Run Longer(Run a, Run b) => b.Length > a.Length ? b : a;

    private static Point64 Corner(Run a, Run b) => a.IsHorizontal ? new Point64(b.Line, a.Line) : new Point64(a.Line, b.Line);
}
