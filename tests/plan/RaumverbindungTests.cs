using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Xunit;
using Side = Pelvora.Core.EnumClasses.WandAusrichtung;

namespace Pelvora.Tests.Plan;

public class RaumverbindungTests
{
    [Fact]
    public void FourRoomsBecomeOneInWhateverOrder()
    {
        PlanRaum[] square = [.. Enumerable.Range(0, 4).Select(i => TestPlan.TileRoom(i + 1, i % 2, i / 2))];
        var fifth = TestPlan.TileRoom(5, 2, 0);
        var windows = square
            .SelectMany((raum, i) => new[] { raum.At(i % 2 == 0 ? Side.links : Side.rechts), raum.At(i < 2 ? Side.unten : Side.oben) })
            .Select(wand => TestPlan.Element(EnumClasses.Tervana_Bauteil.Fenster, wand))
            .ToList();
        var inner = TestPlan.Element(EnumClasses.Tervana_Bauteil.Tuer, square[0].At(Side.oben), square[2].At(Side.unten));
        var outer = TestPlan.Element(EnumClasses.Tervana_Bauteil.Tuer, fifth.At(Side.links), square[1].At(Side.rechts));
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

    [Fact]
    public void TilesAloneBecomeANewRoom()
    {
        var change = TestPlan.Storey().VerbindeRaeume([], [TestPlan.Tile(0, 0), TestPlan.Tile(1, 0), TestPlan.Tile(0, 1)]);

        var room = Assert.Single(change.Raeume);
        Assert.Equal([4.1m, 2, 2, 2, 2, 4.1m], room.Lengths());
        Assert.Equal((0, 1, 12.40m), (room.RaumId, room.GeschossNr, room.AnalyzeRoom().Flaeche));
        Assert.All(room.RaumWaende, wand => Assert.Equal((1.7m, 2.6m), (wand.Box.Center.y, wand.Box.Size.y)));
    }

    [Fact]
    public void ARoomGrowsByTilesAndKeepsItsWalls()
    {
        var a = TestPlan.TileRoom(1, 0, 0);
        var window = TestPlan.Element(EnumClasses.Tervana_Bauteil.Fenster, a.At(Side.rechts));

        var change = new PlanGeschoss(1, [a], [window]).VerbindeRaeume([a.UUID], [TestPlan.Tile(1, 0)]);

        var room = change.Raeume[0];
        Assert.Equal([4.1m, 2, 4.1m, 2], room.Lengths());
        Assert.Equal(
            [a.At(Side.unten).UUID, null, a.At(Side.oben).UUID, a.At(Side.links).UUID],
            room.RaumWaende.Select(wand => a.RaumWaende.FirstOrDefault(old => old.UUID == wand.UUID)?.UUID));
        Assert.Equal([window], change.Verloren);
        Assert.Empty(change.Herkunft);
    }

    [Fact]
    public void WhatLiesBetweenJoinedRoomsGoesIntoThem()
    {
        var (a, b) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, 0, 2.15m, 2.1m, 2.1m));
        // A storey drawn earlier: the third room reaches into the strip.
        var c = TestPlan.RoomOf(3, (-2, 0), (0, 0), (0, 2.1m), (0.5m, 2.1m), (0.5m, 2.15m), (-2, 2.15m));

        Assert.Equal([2, 4.15m, 2, 4.15m], TestPlan.Storey(a, b).VerbindeRaeume([a.UUID, b.UUID], []).Raeume[0].Lengths());
        Assert.Equal([2, 4.15m, 2, 4.15m], TestPlan.Storey(a).VerbindeRaeume([a.UUID], [new(-0.05m, 4.3m, 2.2m, 2.2m)]).Raeume[0].Lengths());
        var joined = TestPlan.Storey(a, b, c).VerbindeRaeume([a.UUID, b.UUID], []).Raeume[0].AnalyzeRoom();
        Assert.False(joined.Overlaps(c.AnalyzeRoom()));
    }

    [Fact]
    public void OfSeveralWallsTheLongestKeepsItsRecord()
    {
        var (a, b) = (TestPlan.TileRoom(1, 0, 0), TestPlan.Room(2, 2.1m, 0, 4.2m, 2.1m));

        var change = TestPlan.Storey(b, a).VerbindeRaeume([a.UUID, b.UUID], []);

        Assert.Equal(
            [b.At(Side.unten).UUID, b.At(Side.rechts).UUID, b.At(Side.oben).UUID, a.At(Side.links).UUID],
            change.Raeume.Single().RaumWaende.Select(wand => wand.UUID));
        Assert.Equal([b], change.Verbunden);
    }

    public static TheoryData<string, CustomRect.CRect[]> BadRooms => new()
    {
        { "Kreisformen sind nicht erlaubt!", [.. Enumerable.Range(0, 9).Where(i => i != 4).Select(i => TestPlan.Tile(i % 3, i / 3))] },
        { "Kreisformen sind nicht erlaubt!", [.. Enumerable.Range(1, 8).Where(i => i != 4).Select(i => TestPlan.Tile(i % 3, i / 3))] }, // open at a corner
        { "Neue Teilstücke müssen untereinander verbunden sein!", [TestPlan.Tile(0, 0), TestPlan.Tile(1, 1)] },
        { "Zu kleiner Raum!", [new CustomRect.CRect(0, 2.2m, 0.39m, 2.2m)] },
    };

    [Theory]
    [MemberData(nameof(BadRooms))]
    public void WhatIsNoRoomIsRefused(string reason, CustomRect.CRect[] tiles) =>
        Assert.Equal(reason, TestPlan.Storey().VerbindeRaeume([], tiles).Grund?.de);

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1, 1, false)] // a corner
    [InlineData(2, 0, false)]
    public void OnlyTilesWithACommonWallTouch(int column, int row, bool touch) =>
        Assert.Equal(touch, Raumverbindung.CheckVerbindungZuAnderenRaeumen(TestPlan.Tile(column, row), [TestPlan.Tile(0, 0)]));

    private static IEnumerable<List<PlanRaum>> Orders(List<PlanRaum> rooms) => rooms.Count == 0
        ? [[]]
        : rooms.SelectMany(first => Orders([.. rooms.Where(room => room != first)]).Select(rest => new List<PlanRaum>([first, .. rest])));
}
