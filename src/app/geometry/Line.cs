using System.Numerics;
using Pelvora.Core;

namespace Pelvora.GeometryKernel;

/// <summary>A straight line of the floor plan, usually one side of a wall.
/// In a chain of lines each knows its neighbours; whoever builds the chain sets both sides.</summary>
public sealed class Line
{
    private const decimal DirectionTolerance = 0.001m;

    // A wall that ends closer to the end of another one meets its corner, not its middle.
    private const decimal CornerDistance = 0.11m;

    private Vector4 m_colour = Vector4.One;

    public Line(Vector3d pStart, Vector3d pEnde)
    {
        Start = pStart;
        Ende = pEnde;
    }

    public Line(Line pLineToCopy)
        : this(pLineToCopy.Start, pLineToCopy.Ende)
    {
    }

    public Vector3d Start { get; set; }

    public Vector3d Ende { get; set; }

    public Line? Vorgaenger { get; set; }

    public Line? Nachfolger { get; set; }

    /// <summary>Whether x changes along the line. Slanted lines count as horizontal, upright ones do not.</summary>
    public bool IsHorizontal => Mathd.Abs(Ende.x - Start.x) >= DirectionTolerance;

    public decimal Laenge => Vector3d.Distance(Start, Ende);

    public Vector3d RichtungsVektor => Vector3d.Normalize(Ende - Start);

    /// <summary>The middle of a line along x or z.</summary>
    public Vector3d Center
    {
        get
        {
            var half = Laenge / 2;
            if (IsHorizontal)
                return Start.addToXAxis(RichtungsVektor == Vector3d.right ? half : -half);
            return Start.addToZAxis(RichtungsVektor == Vector3d.forward ? half : -half);
        }
    }

    /// <summary>Cuts l2 off l1. This changes l1 and returns it.</summary>
    public static Line operator -(Line l1, Line l2)
    {
        if (l1.HoldsInside(l2.Start))
            l1.Ende = l2.Start;
        else if (l1.HoldsInside(l2.Ende))
            l1.Start = l2.Ende;
        return l1;
    }

    public bool isPartOf(Line otherLine) =>
        MathHelper.PointOnEdge(Start, otherLine) && MathHelper.PointOnEdge(Ende, otherLine);

    /// <summary>Whether just one end lies on the other line, and the lines share no corner.</summary>
    public bool isPartiallyPartOf(Line otherLine)
    {
        if (IsHorizontal != otherLine.IsHorizontal)
            return false;

        var startIsOn = MathHelper.PointOnEdge(Start, otherLine);
        if (startIsOn == MathHelper.PointOnEdge(Ende, otherLine))
            return false;

        return (startIsOn ? Start : Ende) != otherLine.Start && Start != otherLine.Ende && Ende != otherLine.Ende;
    }

    /// <summary>Whether one end lies well inside the other line; newLine then runs from the free end to its start.</summary>
    public bool isPartiallyPartOfRealWall(Line otherLine, ref Line? newLine)
    {
        if (IsHorizontal != otherLine.IsHorizontal
            || (IsHorizontal ? Start.z != otherLine.Start.z : Start.x != otherLine.Start.x))
        {
            return false;
        }

        if (LiesWellInside(Start, otherLine))
            newLine = new Line(Ende, otherLine.Start);
        else if (LiesWellInside(Ende, otherLine))
            newLine = new Line(Start, otherLine.Start);
        else
            return false;
        return true;
    }

    /// <summary>Whether both lines have the same two ends, in either order.</summary>
    public bool identisch(Line otherLine) =>
        (Start == otherLine.Start && Ende == otherLine.Ende) || (Ende == otherLine.Start && Start == otherLine.Ende);

    public bool IsIntersecting(Line otherLine) => IsIntersecting(Start, Ende, otherLine.Start, otherLine.Ende);

    /// <summary>Whether two segments cross or touch on the plan; those on one endless line always do.</summary>
    public static bool IsIntersecting(Vector3d a, Vector3d b, Vector3d c, Vector3d d)
    {
        var denominator = (b - a).Cross(d - c, zIsY: true);
        var numerator1 = (d - c).Cross(a - c, zIsY: true);
        var numerator2 = (b - a).Cross(a - c, zIsY: true);
        if (denominator == 0)
            return numerator1 == 0 && numerator2 == 0;

        var r = numerator1 / denominator;
        var s = numerator2 / denominator;
        return r is >= 0 and <= 1 && s is >= 0 and <= 1;
    }

    /// <summary>Moves one end inwards. Right for lines that run towards larger x or smaller z, as those of walls do.</summary>
    public void ShortenLine(decimal size, bool beginLine)
    {
        if (beginLine)
            Start = IsHorizontal ? Start.addToXAxis(size) : Start.addToZAxis(-size);
        else
            Ende = IsHorizontal ? Ende.addToXAxis(-size) : Ende.addToZAxis(size);
    }

    /// <summary>A colour to tell lines apart while looking for a fault.</summary>
    public void setColor(Vector4 col) => m_colour = col;

    public Vector4 getC() => m_colour;

    private bool HoldsInside(Vector3d point) => MathHelper.PointOnEdge(point, this) && point != Start && point != Ende;

    private static bool LiesWellInside(Vector3d point, Line line) =>
        MathHelper.PointOnEdgeMinDist(point, line.Start, line.Ende, CornerDistance, MathHelper.EdgeTolerance);
}
