/*
 * Checks the two rectangle types of the plan. CRect is an ordered span with a position and a size,
 * and most cases here compare whole CRect values. CustomRect wraps one whose y is the upper edge,
 * so its lower edge is y minus height; Rect and ReverseRect expose the two readings.
 */
using Pelvora.GeometryKernel;
using Xunit;
using CRect = Pelvora.GeometryKernel.CustomRect.CRect;

namespace Pelvora.Tests.GeometryKernel;

public class CustomRectTests
{
    [Fact]
    public void TouchingRectanglesShareNothing()
    {
        var rect = new CRect(0, 0, 1, 1);

        Assert.False(rect.Overlaps(new CRect(1, 0, 1, 1)));
        Assert.True(rect.Overlaps(new CRect(0.5m, 0, 1, 1)));
        // The z of 7 plays no part in the test. The left and lower edges belong to the rectangle,
        // the right edge at x = 1 does not.
        Assert.True(rect.Contains(new Vector3d(0, 0, 7)));
        Assert.False(rect.Contains(new Vector3d(1, 0.5m, 0)));
    }

    [Fact]
    public void NegativeSizesCountOnlyOnceOrdered()
    {
        // Width -2 from x = 3 means 1 to 3, which overlaps 1.5 to 2.5 only when allowInverse
        // orders it first. OrderMinMax does the same for good: 5 - 2 = 3 and 1 - 3 = -2 become the
        // new corner.
        var inverse = new CRect(3, 0, -2, 1);

        Assert.False(inverse.Overlaps(new CRect(1.5m, 0, 1, 1)));
        Assert.True(inverse.Overlaps(new CRect(1.5m, 0, 1, 1), allowInverse: true));
        Assert.Equal(new CRect(3, -2, 2, 3), CRect.OrderMinMax(new CRect(5, 1, -2, -3)));
    }

    [Fact]
    public void MovingAnEdgeKeepsTheOppositeOne()
    {
        // The right edge stays at 1 + 4 = 5, so moving the left one to 2 leaves a width of 3.
        var rect = new CRect(1, 0, 4, 1) { xMin = 2 };
        Assert.Equal(new CRect(2, 0, 3, 1), rect);

        rect.xMax = 6;
        // The upper corner (6, 1) stays, so the size grows to 6 by 2.
        rect.min = new Vector3d(0, -1);
        Assert.Equal(new CRect(0, -1, 6, 2), rect);
    }

    [Fact]
    public void OnThePlanARectangleHangsFromItsUpperEdge()
    {
        // The upper edge is 5 and the height 3, so the lower edge lies at z = 2 and the centre at
        // 3.5.
        var rect = new CustomRect(1, 5, 2, 3);

        Assert.Equal(new Vector3d(1, 0, 2), rect.KanteUnten.Start);
        Assert.Equal(new Vector3d(3, 0, 2), rect.KanteUnten.Ende);
        Assert.Equal(new Vector3d(2, 3.5m), rect.Center);
        Assert.Equal(new CRect(1, 2, 2, 3), rect.ReverseRect.Rect);
    }

    [Fact]
    public void AnEdgeRemembersTheLineItLiesOn()
    {
        // The upper edge runs from x = 1 to 3 at z = 5. The roof covers it whole, while a line
        // starting at x = 2 covers just half and is refused.
        var rect = new CustomRect(1, 5, 2, 3);
        var roof = new Line(new Vector3d(0, 0, 5), new Vector3d(9, 0, 5));

        Assert.True(rect.BorderPartOfLine(roof, pSetBelegt: false));
        Assert.Null(rect.ObenBelegt);
        Assert.True(rect.BorderPartOfLine(roof, pSetBelegt: true));
        Assert.Same(roof, rect.ObenBelegt);
        Assert.False(rect.BorderPartOfLine(new Line(new Vector3d(2, 0, 5), new Vector3d(9, 0, 5)), pSetBelegt: true));
    }

    [Fact]
    public void TwoParallelLinesSpanTheSameRectangleInEitherOrder()
    {
        var front = new Line(Vector3d.zero, new Vector3d(4, 0, 0));
        var back = new Line(new Vector3d(0, 0, 3), new Vector3d(4, 0, 3));

        Assert.Equal(new CRect(0, 3, 4, 3), new CustomRect(front, back).Rect);
        Assert.Equal(new CRect(0, 3, 4, 3), new CustomRect(back, front).Rect);
    }
}
