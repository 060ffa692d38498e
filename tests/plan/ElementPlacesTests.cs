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

    [Fact]
    public void AnOuterDoorLeadsIntoTheRoomDrawnBehindIt()
    {
        var door = TestPlan.Element(Tervana_Bauteil.Tuer, m_lower.At(WandAusrichtung.oben));

        var change = new PlanGeschoss(1, [m_lower], [door]).VerbindeRaeume([], [TestPlan.Tile(0, 1)]);

        Assert.Equal(
            [m_lower.At(WandAusrichtung.oben).UUID, change.Raeume[0].At(WandAusrichtung.unten).UUID],
            change.Elemente.Single().ParentRaumwaende);
    }
}
