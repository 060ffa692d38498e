using Pelvora.Plan;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Plan;

public sealed class EinrichtungTests
{
    [Theory]
    [InlineData(2.0, 0, 4.1, 3.1, 1.35)] // all along the new room: in from its upper end
    [InlineData(2.0, 1.1, 4.1, 5.1, 1.4)] // beyond its upper end
    [InlineData(2.0, -3.0, 4.1, 1.1, 0.7)] // beyond its lower end
    [InlineData(2.0, 1.5, 4.1, 5.1, null)] // too little in common
    [InlineData(2.0, 0.5, 4.1, 1.6, null)] // within its stretch
    [InlineData(2.1, 0, 4.1, 3.1, 1.35)] // what lies between is wall
    [InlineData(2.11, 0, 4.1, 3.1, null)] // beside it
    public void ADoorLeadsIntoTheRoomNextDoor(double links, double unten, double rechts, double oben, double? mitte)
    {
        var neighbour = TestPlan.Room(2, (decimal)links, (decimal)unten, (decimal)(rechts - links), (decimal)(oben - unten));
        var geschoss = TestPlan.Storey(TestPlan.Room(1, 0, 0, 2, 2.1m), neighbour);
        var plaetze = geschoss.FindTuerplaetze(geschoss.Raeume[0]).Select(platz => (double?)platz.Mitte);
        Assert.Equal(mitte is null ? [] : [mitte], plaetze);
    }

    // Two rooms behind a wide one; beyond the second the wall is an outer one.
    [Theory]
    [InlineData(1.5, true)]
    [InlineData(1.6, false)]
    [InlineData(2.6, false)]
    [InlineData(2.7, true)]
    [InlineData(4.2, false)] // half outside
    public void NoDoorStandsAcrossAWallThatMeetsItsOwn(double mitte, bool isFree)
    {
        var raum = TestPlan.Room(1, 0, 0, 6.3m, 2.1m);
        var geschoss = TestPlan.Storey(raum, TestPlan.TileRoom(2, 0, 1), TestPlan.TileRoom(3, 1, 1));
        var wand = raum.At(WandAusrichtung.oben);
        Assert.Equal(!isFree, geschoss.StehtVorQuerwand(wand, Tervana_Bauteil.Tuer, (decimal)mitte, 1));
        Assert.False(geschoss.StehtVorQuerwand(wand, Tervana_Bauteil.Heizung, (decimal)mitte, 1));

        var tuer = TestPlan.Element(Tervana_Bauteil.Tuer, wand) with { Mitte = 5.4m };
        Assert.Equal((4.25m, 6.25m), geschoss.FindRange(tuer));
        Assert.Equal(1.05m, geschoss.FindMitte(wand, Tervana_Bauteil.Tuer));
    }

    [Theory]
    [InlineData(0, 1, 0.05, 1.05)]
    [InlineData(4.1, 1, 3.05, 4.05)]
    [InlineData(1, 5, 0.05, 4.05)] // wider than the wall
    public void ANewRadiatorStandsBetweenTheCornersOfItsWall(double pressed, double width, double from, double to)
    {
        var (mitte, breite) = TestPlan.Wall((0, 0), (4.1m, 0)).FindPlace(Tervana_Bauteil.Heizung, (decimal)pressed, (decimal)width);
        Assert.Equal(((decimal)from, (decimal)to), (mitte - breite / 2, mitte + breite / 2));
    }

    [Fact]
    public void WindowsLookOut()
    {
        // The right wall sees a room across the yard.
        var geschoss = TestPlan.Storey(TestPlan.Room(1, 0, 0, 2, 2), TestPlan.Room(2, 0, 2, 2, 2), TestPlan.Room(3, 8, 0, 2, 2));
        Assert.Equal([WandAusrichtung.unten, WandAusrichtung.links], geschoss.FindAussenplaetze(geschoss.Raeume[0]).Select(platz => platz.Wand.Ausrichtung));
    }
}
