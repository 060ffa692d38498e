using System.Diagnostics;

namespace Pelvora.GeometryKernel;

/// <summary>Cuts the free area between the frame round a storey and the storey's outline into rectangles along the axes. First the corners
/// of the outline send out chords that span rectangles, then whatever is left along each outline line is filled.</summary>
public static partial class Algorithms
{
    // Half a wall: the outline follows the middle of the outer walls.
    private const decimal OutlineOffset = 0.05m;

    // Longer than any plan, for rays.
    private const decimal FarAway = 10000m;

    /// <summary>Takes lines "x;z": the frame, an empty line, then the outline. Without an outline there is nothing to fill.</summary>
    public static List<CustomRect> MinimumDissectionIntoRectanglesOfARectilinearPolygon(string pVertices)
    {
        var (huelle, loch) = ReadRings(pVertices);
        var huellenLinien = CloseRing(huelle);
        var lochLinien = CloseRing(loch);
        var alleLinien = new List<Line>();
        var allRects = new List<CustomRect>();

        GrundrissZentrieren(lochLinien);
        LinkRing(lochLinien);
        for (var i = 0; i < lochLinien.Count; i++)
            FillCorner(lochLinien[i], lochLinien[(i + 1) % lochLinien.Count], lochLinien, huellenLinien, alleLinien, allRects);
        LineCheckForRects(lochLinien, allRects, alleLinien, huellenLinien);
        return allRects;
    }

    /// <summary>Moves a closed ring half a wall to the left of its way: outwards when it runs clockwise.</summary>
    public static void GrundrissZentrieren(List<Line> pGrundriss)
    {
        if (pGrundriss.Count < 2)
        {
            Debug.WriteLine("Liste nicht vollständig");
            return;
        }

        for (var i = 0; i < pGrundriss.Count; i++)
        {
            if (pGrundriss[i].IsHorizontal)
                CentreHorizontal(pGrundriss[i], Previous(pGrundriss, i), Next(pGrundriss, i));
        }
        for (var i = 0; i < pGrundriss.Count; i++)
        {
            if (pGrundriss[i].IsHorizontal)
                continue;
            pGrundriss[i].Start = Previous(pGrundriss, i).Ende;
            pGrundriss[i].Ende = Next(pGrundriss, i).Start;
        }
    }

    /// <summary>A chord from the start point along the reference line (backwards with pFaktor −1) to the frame line pLine, or to the
    /// nearest outline line that the ray meets. None when it misses the frame line.</summary>
    public static Line? LineSegmentsIntersectingHuelle(
        Vector3d pLineStartPunkt, decimal pFaktor, Line pLine, Line pRefLochLinie, List<Line> pLochLinien)
    {
        var end = pLineStartPunkt + pFaktor * pRefLochLinie.RichtungsVektor * FarAway;
        if (Crossing(pLineStartPunkt, end, pLine) is not { } onFrame)
            return null;

        var chord = new Line(pLineStartPunkt, onFrame);
        end = chord.Start + chord.RichtungsVektor * FarAway;
        chord.Ende = Nearest(chord.Start, end, pLochLinien) ?? onFrame;
        return chord;
    }

    /// <summary>The rectangle that two lines at right angles span.</summary>
    public static CustomRect CreateRectFromTwoLines(Line pLine1, Line pLine2)
    {
        var (x, y) = CustomRect.UpperLeft(pLine1, pLine2);
        return pLine1.IsHorizontal
            ? new CustomRect(x, y, pLine1.Laenge, pLine2.Laenge)
            : new CustomRect(x, y, pLine2.Laenge, pLine1.Laenge);
    }

    private static (List<Vector3d> Huelle, List<Vector3d> Loch) ReadRings(string vertices)
    {
        var (huelle, loch) = (new List<Vector3d>(), new List<Vector3d>());
        var ring = huelle;
        foreach (var line in vertices.Split('\n'))
        {
            if (line.Length == 0)
            {
                ring = loch;
                continue;
            }
            var values = PointString.ReadValues(line);
            ring.Add(new Vector3d(values[0], values.ElementAtOrDefault(2), values.ElementAtOrDefault(1)));
        }
        return (huelle, loch);
    }

    private static List<Line> CloseRing(List<Vector3d> points)
    {
        var lines = points.Zip(points.Skip(1), (start, end) => new Line(start, end)).ToList();
        if (lines.Count > 0 && points[^1] != points[0])
            lines.Add(new Line(points[^1], points[0]));
        return lines;
    }

    private static void LinkRing(List<Line> ring)
    {
        for (var i = 0; i < ring.Count; i++)
        {
            ring[i].Vorgaenger = Previous(ring, i);
            ring[i].Nachfolger = Next(ring, i);
        }
    }

    private static Line Previous(List<Line> ring, int index) => ring[(index + ring.Count - 1) % ring.Count];

    private static Line Next(List<Line> ring, int index) => ring[(index + 1) % ring.Count];

    private static void CentreHorizontal(Line line, Line previous, Line next)
    {
        var arriving = previous.RichtungsVektor;
        if (arriving != Vector3d.forward && arriving != Vector3d.back)
            return;

        var startX = arriving == Vector3d.back ? OutlineOffset : -OutlineOffset;
        var z = MathHelper.Schnittwinkel(previous, line, out _) == 90m ? -startX : startX;
        var endX = OutlineOffset * line.RichtungsVektor.x * MathHelper.Schnittwinkel(line, next, out _) switch
        {
            90m => 1m,
            270m => -1m,
            _ => 0m,
        };
        line.Start += new Vector3d(startX, 0m, z);
        line.Ende += new Vector3d(endX, 0m, z);
    }

    // Both lines of a right turn go on beyond the corner until they meet something, and span a rectangle there.
    private static void FillCorner(
        Line line, Line next, List<Line> lochLinien, List<Line> huellenLinien, List<Line> alleLinien, List<CustomRect> allRects)
    {
        if (MathHelper.Schnittwinkel(line, next, out var corner) != 90m
            || FirstChord(1m, line) is not { } chord1
            || FirstChord(-1m, next) is not { } chord2)
        {
            return;
        }

        var end1 = NearestChord(chord1, alleLinien);
        var end2 = NearestChord(chord2, alleLinien);
        chord1.Ende = end1 ?? chord1.Ende;
        chord2.Ende = end2 ?? chord2.Ende;
        alleLinien.Add(chord1);
        alleLinien.Add(chord2);

        var rect = CreateRectFromTwoLines(chord1, chord2);
        if (lochLinien.Exists(outline => rect.BorderPartOfLine(outline, false)))
            allRects.Add(rect);

        Line? FirstChord(decimal factor, Line along) => huellenLinien
            .Select(frame => LineSegmentsIntersectingHuelle(corner, factor, frame, along, lochLinien))
            .FirstOrDefault(chord => chord is not null);
    }

    // Where an earlier chord at right angles bars the way of a new one.
    private static Vector3d? NearestChord(Line chord, List<Line> earlier)
    {
        Vector3d? nearest = null;
        var distance = chord.Laenge;
        var (start, end) = (chord.Start.ReturnSwapedYZVec(), chord.Ende.ReturnSwapedYZVec());
        foreach (var other in earlier)
        {
            if (other.IsHorizontal == chord.IsHorizontal
                || other.Start == chord.Start
                || other.Ende == chord.Start
                || !MathHelper.LineIntersectsLine(start, end, other.Start.ReturnSwapedYZVec(), other.Ende.ReturnSwapedYZVec())
                || !MathHelper.LineLineIntersection(
                    out var meeting, chord.Start, chord.RichtungsVektor, other.Start, other.RichtungsVektor)
                || Vector3d.Distance(chord.Start, meeting) >= distance)
            {
                continue;
            }
            nearest = meeting;
            distance = Vector3d.Distance(chord.Start, meeting);
        }
        return nearest;
    }

    private static Vector3d? Crossing(Vector3d from, Vector3d to, Line line) =>
        MathHelper.LineSegementsIntersect(from, to, line.Start, line.Ende, out var crossing, false) ? crossing : null;

    // What touches the start of the way itself does not bar it.
    private static Vector3d? Nearest(Vector3d from, Vector3d to, IEnumerable<Line> lines)
    {
        Vector3d? nearest = null;
        foreach (var line in lines)
        {
            if (Crossing(from, to, line) is { } crossing
                && crossing != from
                && (nearest is null || Vector3d.Distance(from, crossing) < Vector3d.Distance(from, nearest.Value)))
            {
                nearest = crossing;
            }
        }
        return nearest;
    }
}
