using Pelvora.Plan;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Plan;

public class ElementPlacesTests
{
    // Two tile rooms above each other; the upper side of the lower one moves.
    private readonly PlanRaum m_lower = TestPlan.TileRoom(1, 0, 0);
    private readonly PlanRaum m_upper = TestPlan.TileRoom(2, 0, 1);

    [Theory]
    [InlineData(Tervana_Bauteil.Fenster, 1.0, 3.0, 1.05)] // there is room enough
    [InlineData(Tervana_Bauteil.Fenster, 1.0, 1.2, 0.75)] // pushed in
    [InlineData(Tervana_Bauteil.Fenster, 1.0, 0.9, null)]
    [InlineData(Tervana_Bauteil.Heizung, 1.0, 0.9, 0.5)] // stays in the middle
    public void AnElementKeepsItsPlaceWhileItsWallHasRoom(Tervana_Bauteil kind, double width, double length, double? middle)
    {
        var element = TestPlan.Element(kind, m_lower.At(WandAusrichtung.rechts), width: (decimal)width);

        var change = new PlanGeschoss(1, [m_lower], [element])
            .RaumVerlaengernVerkuerzen(m_lower.At(WandAusrichtung.links).UUID, (decimal)length, WandAusrichtung.oben);

        Assert.Equal((decimal?)middle, change.Elemente.SingleOrDefault()?.Mitte);
        Assert.Equal(middle is null, change.Verloren.Contains(element));
    }

    // In the lower wall of a room of 4.30 m: doors (T) and windows (F) of 1 m, wider windows (W) of 1.01 m, heating surfaces (H) of 0.4 m.
    [Theory]
    [InlineData("FF", new[] { 1.2, 3.1 }, 2.4, WandAusrichtung.rechts, new[] { 0.95, 1.95 })]
    [InlineData("FT", new[] { 1.2, 3.1 }, 2.4, WandAusrichtung.links, new[] { 2.45, 3.45 })]
    [InlineData("FF", new[] { 0.7, 3.1 }, 2.4, WandAusrichtung.rechts, new[] { 0.7, 1.95 })]
    [InlineData("TF", new[] { 3.1, 1.2 }, 2.0, WandAusrichtung.rechts, new[] { 1.55, 0.55 })] // they just fit
    [InlineData("FTF", new[] { 0.6, 2.2, 3.7 }, 2.4, WandAusrichtung.rechts, new[] { 0.6, 1.95 })]
    [InlineData("FTF", new[] { 0.6, 2.2, 3.7 }, 2.4, WandAusrichtung.links, new[] { 2.45, 3.7 })]
    [InlineData("FF", new[] { 1.2, 1.6 }, 1.5, WandAusrichtung.rechts, new[] { 0.65, 1.05 })] // they overlapped before
    [InlineData("FHFH", new[] { 1.2, 1.1, 3.1, 3.2 }, 2.4, WandAusrichtung.rechts, new[] { 0.95, 0.85, 1.95, 2.05 })]
    [InlineData("THH", new[] { 1.2, 3.0, 3.8 }, 2.4, WandAusrichtung.rechts, new[] { 1.2, 2.25, 2.25 })] // the door makes way for none
    [InlineData("THT", new[] { 1.2, 2.2, 3.1 }, 2.2, WandAusrichtung.rechts, new[] { 0.75, 2.05, 1.75 })] // no door goes for a heating surface
    [InlineData("FWF", new[] { 0.6, 1.9, 3.7 }, 3.01, WandAusrichtung.rechts, new[] { 0.56, 1.56, 2.56 })] // they just fill it
    [InlineData("WWW", new[] { 0.6, 1.9, 3.7 }, 3.03, WandAusrichtung.rechts, new[] { 0.56, 1.57, 2.58 })] // stored to the centimetre
    public void NeighboursMakeRoomForEachOther(string kinds, double[] before, double length, WandAusrichtung end, double[] expected)
    {
        var room = TestPlan.Room(1, 0, 0, 4.4m, 3.1m);
        var elements = kinds.Zip(before, (letter, middle) =>
        {
            var (kind, width) = letter switch
            {
                'T' => (Tervana_Bauteil.Tuer, 1m),
                'H' => (Tervana_Bauteil.Heizung, 0.4m),
                _ => (Tervana_Bauteil.Fenster, letter == 'W' ? 1.01m : 1),
            };
            return TestPlan.Element(kind, room.At(WandAusrichtung.unten), width: width) with { Mitte = (decimal)middle };
        });

        var change = new PlanGeschoss(1, [room], [.. elements]).RaumVerlaengernVerkuerzen(room.At(WandAusrichtung.oben).UUID, (decimal)length, end);

        Assert.Equal(expected, change.Elemente.Select(element => (double)element.Mitte));
        Assert.Equal(before.Length - expected.Length, change.Verloren.Count);
    }

    [Fact]
    public void ADoorStaysBetweenItsRooms()
    {
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, m_lower.At(WandAusrichtung.oben), m_upper.At(WandAusrichtung.unten));

        // The upper room gets narrower: the door moves to the stretch that both still share.
        var change = new PlanGeschoss(1, [m_lower, m_upper], [door])
            .RaumVerlaengernVerkuerzen(m_upper.At(WandAusrichtung.oben).UUID, 1.2m, WandAusrichtung.rechts);

        var moved = Assert.Single(change.Elemente);
        Assert.Equal(door.ParentRaumwaende, moved.ParentRaumwaende);
        Assert.Equal(0.75m, moved.Mitte);
    }

    [Theory]
    [InlineData(1.93)]
    [InlineData(1.92)] // the upper room follows
    [InlineData(2.2)] // and makes way
    public void ADoorStaysBetweenRoomsThatAWallsThicknessParts(double length)
    {
        var upper = TestPlan.Room(2, 0, 2.13m, 2.1m, 2.1m);
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, m_lower.At(WandAusrichtung.oben), upper.At(WandAusrichtung.unten));

        var change = new PlanGeschoss(1, [m_lower, upper], [door])
            .RaumVerlaengernVerkuerzen(m_lower.At(WandAusrichtung.links).UUID, (decimal)length, WandAusrichtung.oben);

        Assert.Empty(change.Verloren);
        Assert.All(change.Elemente, moved => Assert.Equal(door.ParentRaumwaende, moved.ParentRaumwaende));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    public void AnOuterDoorLeadsIntoTheRoomDrawnBehindIt(double strip)
    {
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, m_lower.At(WandAusrichtung.oben));
        var tile = TestPlan.Tile(0, 1);

        var change = new PlanGeschoss(1, [m_lower], [door]).VerbindeRaeume([], [tile with { y = tile.y + (decimal)strip }]);

        Assert.Equal(
            [m_lower.At(WandAusrichtung.oben).UUID, change.Raeume[0].At(WandAusrichtung.unten).UUID],
            change.Elemente.Single().ParentRaumwaende);
    }

    [Fact]
    public void AWindowDoesNotSlideIntoADoorThatLeadsOnlyIntoTheNextRoomNow()
    {
        var (hall, room) = (TestPlan.Room(3, 2, 0, 2, 3), TestPlan.Room(4, 0, 3, 5.6m, 3));
        var wall = room.At(WandAusrichtung.unten);
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, wall, hall.At(WandAusrichtung.oben)) with { Mitte = 3 };
        var window = TestPlan.Element(Tervana_Bauteil.Fenster, wall) with { Mitte = 4.9m };

        var change = new PlanGeschoss(1, [hall, room], [door, window])
            .RaumVerlaengernVerkuerzen(room.At(WandAusrichtung.oben).UUID, 2.9m, WandAusrichtung.rechts);

        Assert.Equal(window, change.Verloren.Single());
    }

    [Fact]
    public void AnOuterDoorPushedInFrontOfARoomLeadsIntoIt()
    {
        var wide = TestPlan.Room(3, 0, -TestPlan.Pitch, 2 * TestPlan.Pitch, TestPlan.Pitch);
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, wide.At(WandAusrichtung.oben)) with { Mitte = 3.2m };

        var change = new PlanGeschoss(1, [wide, m_lower], [door])
            .RaumVerlaengernVerkuerzen(wide.At(WandAusrichtung.unten).UUID, 2, WandAusrichtung.rechts);

        Assert.Equal([wide.At(WandAusrichtung.oben).UUID, m_lower.At(WandAusrichtung.unten).UUID], change.Elemente.Single().ParentRaumwaende);
    }
}
