using Pelvora.Core;
using Pelvora.Plan;
using Xunit;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

public class RaumverbindungTests
{
    [Fact]
    public void FourRoomsBecomeOneInWhateverOrder()
    {
        PlanRaum[] square = [TestPlan.TileRoom(1, 0, 0), TestPlan.TileRoom(2, 1, 0), TestPlan.TileRoom(3, 0, 1), TestPlan.TileRoom(4, 1, 1)];
        var fifth = TestPlan.TileRoom(5, 2, 0);
        var windows = square.SelectMany((raum, i) => new[] { raum.At(i % 2 == 0 ? Side.links : Side.rechts), raum.At(i < 2 ? Side.unten : Side.oben) })
            .Select(wand => Element(EnumClasses.Tervana_Bauteil.Fenster, wand))
            .ToList();
        var inner = Element(EnumClasses.Tervana_Bauteil.Tuer, square[0].At(Side.oben), square[2].At(Side.unten));
        var outer = Element(EnumClasses.Tervana_Bauteil.Tuer, fifth.At(Side.links), square[1].At(Side.rechts));
        var storey = new PlanGeschoss(1, [.. square, fifth], [.. windows, inner, outer]);

        foreach (var order in Orders([.. square]))
        {
            var change = storey.VerbindeRaeume([.. order.Select(raum => raum.UUID)], []);

            var room = Assert.Single(change.Raeume);
            Assert.Equal(order[0].UUID, room.UUID);
            Assert.Equal([4.1m, 4.1m, 4.1m, 4.1m], room.Lengths());
            Assert.Equal(16.81m, room.AnalyzeRoom().Flaeche);
            Assert.Equal([inner], change.Verloren);
            Assert.Equal(9, change.Elemente.Count);
            Assert.Equal([fifth.At(Side.links).UUID, room.At(Side.rechts).UUID], change.Elemente[^1].ParentRaumwaende);
            Assert.Equal(windows.Select(window => window.Mitte), change.Elemente.Take(8).Select(window => window.Mitte));
        }
    }

    private static PlanElement Element(EnumClasses.Tervana_Bauteil kind, PlanWand wand, PlanWand? behind = null) => new(
        Guid.NewGuid(), kind, [wand.UUID, behind?.UUID ?? Guid.Empty], wand.Box.isHorizontal ? wand.Box.Center.x : wand.Box.Center.z, 1m);

    private static IEnumerable<List<PlanRaum>> Orders(List<PlanRaum> rooms) => rooms.Count == 0
        ? [[]]
        : rooms.SelectMany(first => Orders([.. rooms.Where(room => room != first)]).Select(rest => new List<PlanRaum>([first, .. rest])));
}
