using Pelvora.Plan;
using Xunit;

namespace Pelvora.Tests.Plan;

public class GeschossumrissTests
{
    [Fact]
    public void RoomsRoundAFreeTileLeaveACourtyard()
    {
        var rooms = Enumerable.Range(0, 9).Where(i => i != 4).Select(i => TestPlan.TileRoom(i, i % 3, i / 3)).ToArray();

        var grundriss = TestPlan.Storey(rooms).ErstelleGrundriss();

        Assert.Equal([6.2m, 6.2m, 6.2m, 6.2m, 2m, 2m, 2m, 2m], grundriss.RaumWaende.Select(wand => wand.Laenge));
        Assert.Equal(2, grundriss.Umriss.Count);
    }
}
