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
    [InlineData(2.1, 0, 4.1, 3.1, null)] // beside it
    public void ADoorLeadsIntoTheRoomNextDoor(double links, double unten, double rechts, double oben, double? mitte)
    {
        var neighbour = TestPlan.Room(2, (decimal)links, (decimal)unten, (decimal)(rechts - links), (decimal)(oben - unten));
        var geschoss = TestPlan.Storey(TestPlan.Room(1, 0, 0, 2, 2.1m), neighbour);
        var plaetze = geschoss.FindTuerplaetze(geschoss.Raeume[0]).Select(platz => (double?)platz.Mitte);
        Assert.Equal(mitte is null ? [] : [mitte], plaetze);
    }

    [Fact]
    public void WindowsLookOut()
    {
        // The right wall sees a room across the yard.
        var geschoss = TestPlan.Storey(TestPlan.Room(1, 0, 0, 2, 2), TestPlan.Room(2, 0, 2, 2, 2), TestPlan.Room(3, 8, 0, 2, 2));
        Assert.Equal([WandAusrichtung.unten, WandAusrichtung.links], geschoss.FindAussenplaetze(geschoss.Raeume[0]).Select(platz => platz.Wand.Ausrichtung));
    }
}
