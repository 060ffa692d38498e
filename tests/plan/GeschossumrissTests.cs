using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Xunit;

namespace Pelvora.Tests.Plan;

public class GeschossumrissTests
{
    [Fact]
    public void RoomsRoundAFreeTileLeaveACourtyard()
    {
        var grundriss = TestPlan.Storey(TestPlan.RoundATile()).ErstelleGrundriss();

        Assert.Equal([6.2m, 6.2m, 6.2m, 6.2m, 2m, 2m, 2m, 2m], grundriss.RaumWaende.Select(wand => wand.Laenge));
        Assert.Equal(2, grundriss.Umriss.Count);
    }

    [Fact]
    public void AFreeTileInsideIsOfferedToo()
    {
        var free = TestPlan.Storey(TestPlan.RoundATile()).ErstelleGrundriss().ExpandGrundriss(2m);

        Assert.Contains(new CustomRect.CRect(2.1m, 4.2m, 2.1m, 2.1m), free);
    }

    [Fact]
    public void AHouseIsFlankedByFourStrips() => Assert.Equal(
        [
            new CustomRect.CRect(4.95m, 3.95m, 2.1m, 3.9m),
            new CustomRect.CRect(0.05m, 0.05m, 4.9m, 2.1m),
            new CustomRect.CRect(-2.05m, 3.95m, 2.1m, 3.9m),
            new CustomRect.CRect(0.05m, 6.05m, 4.9m, 2.1m),
        ],
        TestPlan.Storey(TestPlan.Room(1, 0.05m, 0.05m, 4.9m, 3.9m)).ErstelleGrundriss().ExpandGrundriss(2m));
}
