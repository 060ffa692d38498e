/*
 * Checks the pair of long lines that stands for a wall on the plan, and what is done with it:
 * finding the outer line, matching, shortening, merging and export. NewWall turns a TestWand into
 * lines through WallLineConverter, so the converter is part of each wall test. Walls that match
 * remember each other by their guids. The last test instead probes the floor around wall corners
 * in m_world.
 */
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.GeometryKernel;
using Xunit;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.GeometryKernel;

public class WallLinesTests
{
    private readonly World m_world = new();

    [Fact]
    public void TheOuterLineIsTheOneAwayFromTheRoom()
    {
        // Both walls fill z from 0 to 0.2 and differ just in their side, which puts the outer line
        // at 0.2 for oben and at 0 for unten.
        var back = NewWall(Side.oben, 0, 0, 4, 0.2m);
        var front = NewWall(Side.unten, 0, 0, 4, 0.2m);

        Assert.True(back.AussenLinie.identisch(PlanLine(0, 0.2m, 4, 0.2m)));
        Assert.True(front.AussenLinie.identisch(PlanLine(0, 0, 4, 0)));
        Assert.Same(front.MainLine1, front.InnenLinie);
        Assert.Equal((4m, true), (back.Length, back.IsHorizontal));
    }

    [Fact]
    public void AWallWithinALongerOneIsPartOfItAndBothRemember()
    {
        // inner and twin cover x from 1 to 3, outer covers 0 to 4. Neither the wall itself nor one
        // of equal length makes it a part, so the first call must leave no guid behind.
        var (inner, outer) = (NewWall(Side.oben, 1, 0, 2, 0.2m), NewWall(Side.unten, 0, 0, 4, 0.2m));
        var twin = NewWall(Side.unten, 1, 0, 2, 0.2m);

        Assert.False(inner.isPartOf([inner, twin]));
        Assert.Empty(inner.RefGuids);
        Assert.True(inner.isPartOf([twin, outer]));
        Assert.Equal([outer.refGuid], inner.RefGuids);
        Assert.Equal([inner.refGuid], WallLines.otherWallGuids(outer));
    }

    /// <summary>
    /// The other wall covers x from 0 to 4. From -1 to 2 one end lies within it; in the remaining
    /// cases both ends or none do.
    /// </summary>
    [Theory]
    [InlineData(-1, 3, true)]
    [InlineData(1, 2, false)] // within
    [InlineData(-1, 6, false)] // around
    [InlineData(5, 2, false)] // apart
    public void OnlyAWallWithOneEndInAnotherReachesIntoIt(int x, int length, bool reaches) => Assert.Equal(
        reaches,
        NewWall(Side.oben, x, 0, length, 0.2m).isHoldByAny([NewWall(Side.oben, 0, 0, 4, 0.2m)]));

    [Fact]
    public void AnInnerWallStopsBeforeTheOuterWallItRunsInto()
    {
        // The outer wall fills x from 3.8 to 4, and the inner one has to stop at its middle, 3.9.
        // MainLine1 is the upper line at z = 2.2, MainLine2 the lower one at 2.
        var inner = NewWall(Side.oben, 0, 2, 4, 0.2m);
        var outer = NewWall(Side.rechts, 3.8m, 0, 0.2m, 6);

        Assert.True(inner.Shorten(outer, hor: false).MainLine1.identisch(PlanLine(0, 2.2m, 3.9m, 2.2m)));
        Assert.True(inner.Subtract(outer).MainLine2.identisch(PlanLine(0, 2, 3.9m, 2)));
        Assert.Equal(4m, inner.Shorten(outer, hor: true).Length);
        // Shorten and Subtract hand back a changed wall, and the one they were called on keeps its
        // length of 4.
        Assert.Equal(4m, inner.Length);
        // Along the same line, taking 1 to 4 away from 0 to 4 leaves a length of 1.
        Assert.Equal(1m, inner.Subtract(NewWall(Side.oben, 1, 2, 3, 0.2m), hor: true).Length);
    }

    [Fact]
    public void OfTwoWallsInOnePlaceOneStaysAsAnInnerWall()
    {
        var (a, b, other) = (NewWall(Side.oben, 0, 0, 4, 0.2m), NewWall(Side.unten, 0, 0, 4, 0.2m), NewWall(Side.oben, 0, 5, 4, 0.2m));
        List<WallLines> walls = [a, b, other];
        b.isAussenwand = true;

        // Changes walls in place. Of the pair, b stays, loses its outer mark and takes over the
        // guid of a, so references to the removed wall can still be followed.
        walls.removeDuplicates([a, b, other]);

        Assert.Equal([b, other], walls);
        Assert.False(b.isAussenwand);
        Assert.Contains(a.refGuid, b.RefGuids);
    }

    [Fact]
    public void AnOutlineWallIsWrittenAsAnOuterWall()
    {
        var wand = new TestWand(NewBox(0, 4.8m, 4, 0.2m), Side.oben);
        // A wall of the outline gets an empty guid, unlike those made with isAussen false. The
        // export writes MainLine1 at z = 5 first and then MainLine2 at 4.8.
        var outline = WallLineConverter.createWallLineList([wand], isAussen: true)[0];

        Assert.Equal(Guid.Empty, outline.refGuid);
        Assert.Equal(
            """{"height":2.6,"data3d":[{"x":"0","y":"0","z":"5"},{"x":"4","y":"0","z":"5"},{"x":"0","y":"0","z":"4.8"},{"x":"4","y":"0","z":"4.8"}],"sortNum":0,"isInside":0,"ausrichtung":3}""",
            WallLineConverter.WallLines2WallData(outline).ToJson());
    }

    [Fact]
    public void CornersWithFloorAllRoundAreInside()
    {
        // The unit tile scaled by 8 covers -4 to 4 in x and z, so the expected points are those at
        // x = -4 or z = -4, where the floor ends.
        var floor = CustomMesh.ErstellePlane(null, "Boden_1", m_world);
        floor.Layer = 10;
        floor.LocalScale = new System.Numerics.Vector3(8, 1, 8);

        // One corner of each wall lies on the edge of the floor, the other one well within.
        DecimalBox[] walls = [NewBox(-4, -4, 4, 4), NewBox(-4, 0, 4, 1)];

        Assert.Equal([new Vector3d(0, 0, -4), new Vector3d(-4, 0, 0), new Vector3d(-4, 0, 1)], Abtaster.GetAussenpunkte(walls, m_world));
        // Under this name the floor no longer counts, so even its middle becomes an outer point.
        floor.Name = "Boden_Raumerfassung";
        Assert.True(Abtaster.AbtastenIstAussenPunkt(Vector3d.zero, m_world));
    }

    private static WallLines NewWall(Side side, decimal x, decimal z, decimal width, decimal depth) =>
        WallLineConverter.createWallLineList([new TestWand(NewBox(x, z, width, depth), side)], isAussen: false)[0];

    /// <summary>
    /// x and z are the lower left corner, so half the size is added for the centre. Height 2.6
    /// around 1.3 makes the wall stand on y = 0.
    /// </summary>
    private static DecimalBox NewBox(decimal x, decimal z, decimal width, decimal depth) =>
        new(new Vector3d(x + width / 2, 1.3m, z + depth / 2), new Vector3d(width, 2.6m, depth));

    private static Line PlanLine(decimal x1, decimal z1, decimal x2, decimal z2) => new(new Vector3d(x1, 0, z1), new Vector3d(x2, 0, z2));

    private sealed record TestWand(DecimalBox Box, Side Ausrichtung) : IWand
    {
        /// <summary>
        /// Drawn once when the record is made. Written with an arrow instead, it would give another
        /// guid at each read.
        /// </summary>
        public Guid UUID { get; } = Guid.NewGuid();

        public int SortNum => 0;
    }
}
