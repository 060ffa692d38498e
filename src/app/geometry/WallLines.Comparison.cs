namespace Pelvora.GeometryKernel;

// How walls lie to one another, and how they are cut back where they meet.
public sealed partial class WallLines
{
    // By how much a wall ends before the outer line of the wall it runs into.
    private const decimal Recess = 0.1m;

    public bool isSelf(WallLines otherWallLines) => ReferenceEquals(this, otherWallLines);

    /// <summary>Whether another wall has the same two lines, in either order.</summary>
    public bool isDeckungsgleich(WallLines otherWallLines) =>
        !isSelf(otherWallLines) && MatchesLines(otherWallLines, (line, other) => line.identisch(other));

    public bool isDeckungsgleich(List<WallLines> walls) => walls.Exists(isDeckungsgleich);

    /// <summary>The first congruent wall, or this one.</summary>
    public WallLines findDeckungsgleich(List<WallLines> walls) => walls.Find(isDeckungsgleich) ?? this;

    /// <summary>Whether the wall lies along or within another one.</summary>
    public bool isPartOf(WallLines otherWallLines) =>
        !isSelf(otherWallLines) && MatchesLines(otherWallLines, (line, other) => line.isPartOf(other));

    /// <summary>Whether a longer wall covers this one. Both then remember each other's record.</summary>
    public bool isPartOf(List<WallLines> walls) => !isSelf(findPartOf(walls));

    /// <summary>The first longer wall that covers this one, or this one. Both then remember each other's record.</summary>
    public WallLines findPartOf(List<WallLines> walls)
    {
        if (walls.Find(wall => isPartOf(wall) && !isDeckungsgleich(wall)) is not { } cover)
            return this;

        cover.addGUID(refGuid);
        addGUID(cover.refGuid);
        return cover;
    }

    /// <summary>Whether the wall begins or ends within another one, but does not lie in it.</summary>
    public bool isPartlyInsideOf(WallLines otherWallLines) =>
        !isSelf(otherWallLines)
        && !isPartOf(otherWallLines)
        && MathHelper.PointOnEdge(MainLine1.Start, otherWallLines.MainLine1)
            != MathHelper.PointOnEdge(MainLine1.Ende, otherWallLines.MainLine1);

    public bool holdsAny(List<WallLines> walls) => walls.Exists(wall => wall.isPartlyInsideOf(this));

    public bool isHoldByAny(List<WallLines> walls) => walls.Exists(isPartlyInsideOf);

    public bool isHoldByAnySameDirection(List<WallLines> walls) =>
        walls.Exists(wall => wall.IsHorizontal == IsHorizontal && isPartlyInsideOf(wall));

    /// <summary>A copy that ends before a wall of the other direction; hor tells the direction of that wall.</summary>
    public WallLines Shorten(WallLines otherWallLines, bool hor)
    {
        var copy = new WallLines(this);
        if (hor == IsHorizontal)
            return copy;

        CutBack(copy.MainLine1, IsOnOuterLine, IsOnOuterLine);
        CutBack(copy.MainLine2, IsOnOuterLine, IsOnOuterLine);
        return copy;

        bool IsOnOuterLine(Vector3d point) => MathHelper.PointOnEdge(point, otherWallLines.AussenLinie);
    }

    /// <summary>A copy without what another wall covers; hor tells the direction of that wall.</summary>
    public WallLines Subtract(WallLines otherWallLines, bool hor)
    {
        if (hor != IsHorizontal)
            return Shorten(otherWallLines, hor);

        var copy = new WallLines(this);
        copy.MainLine1 -= otherWallLines.MainLine1;
        copy.MainLine2 -= otherWallLines.MainLine2;
        return copy;
    }

    /// <summary>A copy whose ends stop before either side of another wall, whatever its direction.</summary>
    public WallLines Subtract(WallLines otherWallLines)
    {
        var copy = new WallLines(this);
        Vector3d[] ends = [MainLine1.Start, MainLine1.Ende, MainLine2.Start, MainLine2.Ende];
        var touching = ends.Count(IsOnOuterLine) + ends.Count(IsOnInnerLine);
        var outerLine = otherWallLines.AussenLinie;
        var runsAlong = MainLine1.isPartOf(outerLine) || MainLine2.isPartOf(outerLine);
        if (runsAlong && touching != 2)
            return copy;

        CutBack(copy.MainLine1, point => IsOnOuterLine(point) || IsOnInnerLine(point), IsOnOuterLine);
        CutBack(copy.MainLine2, point => IsOnOuterLine(point) || IsOnInnerLine(point), IsOnOuterLine);
        return copy;

        bool IsOnOuterLine(Vector3d point) => MathHelper.PointOnEdge(point, otherWallLines.AussenLinie);
        bool IsOnInnerLine(Vector3d point) => MathHelper.PointOnEdge(point, otherWallLines.InnenLinie);
    }

    private static void CutBack(Line line, Func<Vector3d, bool> stopsStart, Func<Vector3d, bool> stopsEnd)
    {
        if (stopsStart(line.Start))
            line.ShortenLine(Recess, beginLine: true);
        else if (stopsEnd(line.Ende))
            line.ShortenLine(Recess, beginLine: false);
    }

    private bool MatchesLines(WallLines other, Func<Line, Line, bool> matches) =>
        (matches(MainLine1, other.MainLine1) && matches(MainLine2, other.MainLine2))
        || (matches(MainLine2, other.MainLine1) && matches(MainLine1, other.MainLine2));
}
