using Pelvora.Plan;
using Xunit;
using static Pelvora.Core.EnumClasses;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

public class WandlaengeTests
{
    private const string TooShort = "Zu kurze Wand (min. 0,2m)";
    private const string Conflict = "Ändern der Wandlänge nicht möglich, da sie in einem Konflikt zu einer anderen Wand steht!";

    [Fact]
    public void TheRoomBehindGivesWay()
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 0, 1));

        var change = TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, 2.5m, Side.oben);

        Assert.Equal([2, 2.5m, 2, 2.5m], change.Raeume[0].Lengths());
        Assert.Equal([2, 1.5m, 2, 1.5m], change.Raeume[1].Lengths());
        Assert.Equal(a.RaumWaende.Select(wand => wand.UUID), change.Raeume[0].RaumWaende.Select(wand => wand.UUID));
        Assert.Empty(change.Herkunft);
    }

    // Between both lie 3 cm of wall; the upper room begins at 2.13 m.
    [Theory]
    [InlineData(2.02, null)] // into the strip
    [InlineData(2.03, null)]
    [InlineData(2.08, 1.95)] // takes 5 cm of the other room
    [InlineData(1.93, null)] // still back to back
    [InlineData(1.92, 2.11)] // the other one follows
    public void ARoomTakesOrLeavesTheStripFirst(double length, double? behind)
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, 0, 2.13m, 2.1m, 2.1m));

        var change = TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, (decimal)length, Side.oben);

        Assert.Equal([2, (decimal)length, 2, (decimal)length], change.Raeume[0].Lengths());
        Assert.Equal(behind, (double?)change.Raeume.Skip(1).SingleOrDefault()?.At(Side.links).Laenge);
    }

    // The second length is the one that the wall had. Above lie one room, two, or one that is wider and gets a step for a while.
    [Theory]
    [InlineData(2.08, 2.1)]
    [InlineData(1.92, 2.1)]
    [InlineData(2.5, 2.1)]
    [InlineData(2.08, 1.05, 1.05)]
    [InlineData(1.92, 1.05, 1.05)]
    [InlineData(2.08, 4.2)]
    [InlineData(1.92, 4.2)]
    public void ALengthThatIsTypedBackLeavesTheRoomsBehindAsTheyWere(double slip, params double[] widths)
    {
        var a = TestPlan.TileRoom(1, 0, 0);
        var behind = widths.Select((width, i) => TestPlan.Room(i + 2, (decimal)widths[..i].Sum(), 2.1m, (decimal)width, 2.1m)).ToList();

        var rooms = Type(Type([a, .. behind], (decimal)slip), 2);

        Assert.Equal([a.Lengths(), .. behind.Select(TestPlan.Lengths)], rooms.Select(TestPlan.Lengths));

        List<PlanRaum> Type(List<PlanRaum> before, decimal length)
        {
            var change = TestPlan.Storey([.. before]).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, length, Side.oben);
            return before.ConvertAll(raum => change.Raeume.FirstOrDefault(changed => changed.UUID == raum.UUID, raum));
        }
    }

    // It would get a step of a few centimetres.
    [Fact]
    public void ARoomThatReachesFarPastStaysBackToBack()
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, 0, 2.1m, 4.2m, 2.1m));
        Assert.Single(TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, 1.92m, Side.oben).Raeume);
    }

    // The upper room reaches a little past the lower one: its wall moves as a whole, and leaves no tooth.
    [Theory]
    [InlineData(2.5)]
    [InlineData(1.5)]
    public void ANeighbourThatReachesALittlePastStaysARectangle(double length)
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, -0.03m, 2.1m, 2.18m, 2.1m));

        var change = TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, (decimal)length, Side.oben);

        Assert.Equal([2.08m, 4 - (decimal)length, 2.08m, 4 - (decimal)length], change.Raeume[1].Lengths());
    }

    [Fact]
    public void AThirdRoomStopsTheNeighbourAtItsOwnEndOnly()
    {
        var (a, b) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 1, 0));
        var c = TestPlan.Room(3, -0.03m, 2.1m, 2.18m, 2.1m);

        var change = TestPlan.Storey(a, b, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, 1.5m, Side.oben);

        Assert.Equal((6, 2.5m), (change.Raeume[1].RaumWaende.Count, change.Raeume[1].At(Side.links).Laenge));
    }

    [Fact]
    public void ARoomThatOnlyReachesPastTheCornerDoesNotFollow()
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, 2.02m, 2.1m, 2.1m, 2.1m));
        Assert.Single(TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, 1.5m, Side.oben).Raeume);
    }

    [Theory]
    [InlineData(3.30, null)]
    [InlineData(3.31, Conflict)]
    [InlineData(0.70, null)]
    [InlineData(0.69, Conflict)]
    [InlineData(0.19, TooShort)]
    public void RoomsKeepTheirSmallestDepth(double length, string? reason)
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 0, 1));

        var change = TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, (decimal)length, Side.oben);

        Assert.Equal(reason, change.Grund?.de);
        Assert.Equal(reason is null ? 2 : 0, change.Raeume.Count);
    }

    [Theory]
    [InlineData(4.10, null)]
    [InlineData(4.11, Conflict)]
    [InlineData(9.00, Conflict)] // through it
    public void AWallGrowsAsFarAsTheNextRoom(double length, string? reason)
    {
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 0, 2));
        Assert.Equal(reason, TestPlan.Storey(a, c).RaumVerlaengernVerkuerzen(a.At(Side.links).UUID, (decimal)length, Side.oben).Grund?.de);
    }

    [Theory]
    [InlineData(2.50, new[] { 4.10, 2.00, 2.00, 0.40, 2.00, 1.50 })]
    [InlineData(2.03, new[] { 4.10, 2.00, 2.00, 0.03, 2.00, 1.97 })]
    public void AWallMovesOnlyAlongTheStretchThatBothRoomsShare(double length, double[] expected)
    {
        var a = TestPlan.Room(1, 0, 0, 4.2m, 2.1m);
        var (c, d) = (TestPlan.TileRoom(2, 0, 1), TestPlan.TileRoom(3, 1, 1));

        var change = TestPlan.Storey(a, c, d).RaumVerlaengernVerkuerzen(c.At(Side.links).UUID, (decimal)length, Side.unten);

        Assert.Equal([c.UUID, a.UUID], change.Raeume.Select(raum => raum.UUID));
        Assert.Equal(expected.Select(value => (decimal)value), change.Raeume[1].Lengths());
        // The upper wall is cut in two; the step between comes from it as well.
        Assert.Equal(2, change.Herkunft.Count);
        Assert.All(change.Herkunft.Values, old => Assert.Equal(a.At(Side.oben).UUID, old));
    }

    [Fact]
    public void AStrayWallStaysWithAllThatHangsOnIt()
    {
        var stray = TestPlan.Wall((0.5m, 1), (1.5m, 1));
        var (a, c) = (TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 0, 1));
        a = a with { RaumWaende = [stray, .. a.RaumWaende] };
        var heater = TestPlan.Element(Tervana_Bauteil.Heizung, stray);

        var storey = new PlanGeschoss(1, [a, c], [heater]);
        foreach (var (room, end) in new[] { (a, Side.oben), (c, Side.unten) })
        {
            var change = storey.RaumVerlaengernVerkuerzen(room.At(Side.links).UUID, 2.5m, end);

            Assert.Equal(stray.Box, change.Raeume.Single(raum => raum.UUID == a.UUID).RaumWaende[^1].Box);
            Assert.Empty(change.Verloren);
        }
        Assert.NotNull(storey.RaumVerlaengernVerkuerzen(stray.UUID, 2.5m, Side.links).Grund);
    }

    [Fact]
    public void AWallReadsAsATapeDoes()
    {
        var l = TestPlan.RoomOf(1, (0, 0), (4.2m, 0), (4.2m, 2.1m), (2.1m, 2.1m), (2.1m, 4.2m), (0, 4.2m));
        // The step is lower than a wall is thick.
        var step = TestPlan.RoomOf(2, (0, 0), (4.2m, 0), (4.2m, 2.1m), (2.1m, 2.1m), (2.1m, 2.13m), (0, 2.13m));

        Assert.Equal([4.1m, 2, 2.1m, 2.1m, 2, 4.1m], l.RaumWaende.Select(l.AnalyzeRoom().FindLichteLaenge));
        Assert.Equal([4.1m, 2, 2.1m, 0.03m, 2, 2.03m], step.RaumWaende.Select(step.AnalyzeRoom().FindLichteLaenge));
    }

    [Fact]
    public void AnInnerCornerMovesTheRoomInTheNotch()
    {
        var l = TestPlan.RoomOf(1, (0, 0), (4.2m, 0), (4.2m, 2.1m), (2.1m, 2.1m), (2.1m, 4.2m), (0, 4.2m));
        var n = TestPlan.TileRoom(2, 1, 1);
        Assert.Equal(12.40m, l.AnalyzeRoom().Flaeche);

        var change = TestPlan.Storey(n, l).RaumVerlaengernVerkuerzen(l.RaumWaende[3].UUID, 2.5m, Side.unten);

        Assert.Equal([4.1m, 1.5m, 2, 2.5m, 2, 4.1m], change.Raeume[0].Lengths());
        Assert.Equal([2, 2.5m, 2, 2.5m], change.Raeume[1].Lengths());
    }
}
