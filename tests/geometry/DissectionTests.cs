/*
 * Checks how the space between a frame and a house outline is cut into rectangles. Dissect passes
 * a text of rings, the frame first and the house after a blank line, and returns plain CRects
 * whose y is the upper edge. Expected tiles keep 0.05 away from the house outline. One test goes a
 * level deeper and checks the chord search itself.
 */
using Pelvora.GeometryKernel;
using Xunit;

namespace Pelvora.Tests.GeometryKernel;

public class DissectionTests
{
    /// <summary>
    /// A closed square from -5 to 15. The blank line at its end closes the ring, so a house can be
    /// appended directly.
    /// </summary>
    private const string Frame = "-5;-5\n-5;15\n15;15\n15;-5\n-5;-5\n\n";

    /// <summary>
    /// The left strip reaches from x = -5 to -0.05 and from z = -0.05 to 10.05, hence width 4.95
    /// and height 10.1. The squares at the frame's corners are not covered. A missing closing point
    /// must not change the result.
    /// </summary>
    [Theory]
    [InlineData("0;0\n0;10\n10;10\n10;0\n0;0\n")]
    [InlineData("0;0\n0;10\n10;10\n10;0\n")] // not closed
    public void AHouseInItsFrameIsFlankedByFourStrips(string house) => Assert.Equal(
        [
            new CustomRect.CRect(-5m, 10.05m, 4.95m, 10.1m),
            new CustomRect.CRect(-0.05m, 15m, 10.1m, 4.95m),
            new CustomRect.CRect(10.05m, 10.05m, 4.95m, 10.1m),
            new CustomRect.CRect(-0.05m, -0.05m, 10.1m, 4.95m),
        ],
        Dissect(Frame + house));

    /// <summary>
    /// The direction of the ring decides which side is filled. Run this way, the house gets one
    /// tile inside, inset by 0.05 on each side: 10 - 0.1 = 9.9.
    /// </summary>
    [Fact]
    public void AnOutlineThatRunsCounterclockwiseIsFilledInside() => Assert.Equal(
        [new CustomRect.CRect(0.05m, 9.95m, 9.9m, 9.9m)],
        Dissect(Frame + "0;0\n10;0\n10;10\n0;10\n0;0\n"));

    [Fact]
    public void AChordEndsAtTheOutlineAlsoWhereThatCrossesTheOrigin()
    {
        // The chord leaves (-4, 0, 0) towards positive x and meets the house at x = 0 before the
        // frame at x = 9. That crossing equals the default Vector3d, so it must not be mistaken
        // for no crossing.
        var frame = new Line(new Vector3d(9, 0, 9), new Vector3d(9, 0, -9));
        var along = new Line(new Vector3d(-8, 0, 0), new Vector3d(-4, 0, 0));
        var house = new Line(new Vector3d(0, 0, -2), new Vector3d(0, 0, 4));

        var chord = Algorithms.LineSegmentsIntersectingHuelle(along.Ende, 1m, frame, along, [along, house]);

        Assert.Equal(Vector3d.zero, chord?.Ende);
    }

    // Each house as rectangles (x, lower z, width, height), so that its area is known apart from its outline.
    [Theory]
    [InlineData("L", "0;0\n0;8\n4;8\n4;5\n10;5\n10;0\n0;0", "0 0 10 5|0 0 4 8")]
    [InlineData("T", "0;0\n0;4\n3;4\n3;9\n7;9\n7;4\n10;4\n10;0\n0;0", "0 0 10 4|3 0 4 9")]
    [InlineData("U", "0;0\n0;9\n3;9\n3;4\n7;4\n7;9\n10;9\n10;0\n0;0", "0 0 10 4|0 0 3 9|7 0 3 9")]
    public void TilesStayBetweenHouseAndFrame(string shape, string house, string parts)
    {
        var tiles = Dissect(Frame + house);

        Assert.True(tiles.Count >= 4, shape);
        foreach (var part in parts.Split('|'))
        {
            // The parts of a house may overlap, as in the L, because the tiles are checked against
            // one part at a time.
            var p = Array.ConvertAll(part.Split(' '), decimal.Parse);
            AssertFree(tiles, new CustomRect.CRect(p[0], p[1], p[2], p[3]));
        }
    }

    /// <summary>
    /// In order: no text, a frame alone, a house of a single point, and a leading blank line that
    /// leaves the frame's ring empty.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("-5;-5\n-5;15\n15;15\n15;-5\n-5;-5\n")]
    [InlineData(Frame + "1;1\n")]
    [InlineData("\n0;0\n0;10\n10;10\n10;0\n0;0\n")]
    public void WithoutAHouseOrAFrameThereIsNothingToFill(string rings) => Assert.Empty(Dissect(rings));

    /// <summary>
    /// The conversion to the lower edge has to come first, because Overlaps, yMin and yMax count y
    /// upwards from there.
    /// </summary>
    private static void AssertFree(IEnumerable<CustomRect.CRect> tiles, CustomRect.CRect house) => Assert.All(tiles, tile =>
    {
        // On the plan y is the upper edge.
        tile.y -= tile.height;
        Assert.False(tile.Overlaps(house), $"{tile} covers {house}");
        Assert.True(tile.xMin >= -5 && tile.xMax <= 15 && tile.yMin >= -5 && tile.yMax <= 15, $"{tile} leaves the frame");
    });

    private static List<CustomRect.CRect> Dissect(string rings) =>
        Algorithms.MinimumDissectionIntoRectanglesOfARectilinearPolygon(rings).ConvertAll(rect => rect.Rect);
}
