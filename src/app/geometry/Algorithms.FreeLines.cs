using Pelvora.Core;

namespace Pelvora.GeometryKernel;

// The second step: whatever no rectangle borders yet along the lines of the outline.
public static partial class Algorithms
{
    // Stretches and rectangles up to this size are joints between walls, not free area.
    private const decimal JointWidth = 0.1m;

    public static void LineCheckForRects(
        List<Line> pLochLinien, List<CustomRect> pAllRects, List<Line> pAlleLinien, List<Line> pHuellenLinien)
    {
        foreach (var line in pLochLinien)
        {
            var bordering = pAllRects.FindAll(rect => rect.BorderPartOfLine(line, true));
            CheckFreeLineArea(line, bordering, pAllRects, pAlleLinien, pHuellenLinien, pLochLinien);
        }
    }

    /// <summary>Fills the free stretches of an outline line:
    /// in the band of the first rectangle that borders it, or, where none does, up to the nearest obstacle.</summary>
    public static void CheckFreeLineArea(
        Line pLine, List<CustomRect> pIntersectingRects, List<CustomRect> pAllRects, List<Line> pAlleLinien,
        List<Line> pHuellenLinien, List<Line> pLochLinien)
    {
        foreach (var (from, to) in FreeStretches(pLine, pIntersectingRects))
        {
            if (pIntersectingRects.Count == 0)
            {
                if (FillOutwards(pLine, [.. pLochLinien, .. pAlleLinien], pHuellenLinien) is { } filled)
                    pAllRects.Add(filled);
                continue;
            }

            var band = pIntersectingRects[0];
            pAllRects.Add(pLine.IsHorizontal
                ? new CustomRect(from, band.YMin, to - from, band.Height)
                : new CustomRect(band.XMin, to, band.Width, to - from));
        }
    }

    private static IEnumerable<(decimal From, decimal To)> FreeStretches(Line line, List<CustomRect> bordering)
    {
        var cuts = line.IsHorizontal
            ? bordering.Where(rect => rect.Width > JointWidth)
                .SelectMany(rect => new[] { rect.XMin, rect.XMax })
                .Append(line.Start.x)
                .Append(line.Ende.x)
            : bordering.SelectMany(rect => new[] { rect.YMin, rect.YMin - rect.Height })
                .Append(line.Start.z)
                .Append(line.Ende.z);
        return cuts.Order().Chunk(2).Select(pair => (pair[0], pair[1])).Where(pair => pair.Item2 - pair.Item1 > JointWidth);
    }

    private static CustomRect? FillOutwards(Line line, IEnumerable<Line> obstacles, List<Line> frame)
    {
        if (line.Nachfolger is not { } next)
            return null;

        var turn = MathHelper.Schnittwinkel(line, next, out _);
        if (turn == 0)
            return null;

        var previous = line.Vorgaenger;
        var isAfterLeftTurn = line.IsHorizontal && previous is not null && MathHelper.Schnittwinkel(previous, line, out _) == 270m;
        var start = line.Start;
        if (isAfterLeftTurn && turn == 90m)
            start = start.addToXAxis(JointWidth);

        var outwards = turn == 90m ? -next.RichtungsVektor : next.RichtungsVektor;
        var far = start + outwards * FarAway;
        // A frame line at the very start leaves no room at all.
        if (frame.Exists(side => Crossing(start, far, side) == start)
            || Nearest(start, far, obstacles.Concat(frame)) is not { } obstacle)
        {
            return null;
        }

        var (from, to) = (line.Start, line.Ende);
        if (line.IsHorizontal)
        {
            from = isAfterLeftTurn ? Crossing(line.Start, line.Ende, previous!) ?? start : start;
            to = turn == 270m ? Crossing(line.Start, line.Ende, next) ?? to : to;
        }
        return CreateRectFromTwoLines(new Line(from, to), new Line(start, obstacle));
    }
}
