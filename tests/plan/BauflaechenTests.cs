using Pelvora.Plan;
using Xunit;

namespace Pelvora.Tests.Plan;

public sealed class BauflaechenTests
{
    private static readonly Grundriss s_leer = new PlanGeschoss(1, [], []).ErstelleGrundriss();

    [Theory]
    [InlineData(2, 2.0, 4.1, 6.2)]
    [InlineData(1, 1.0, 2.1, 3.2)]
    public void MarkedTilesGrowByOneTileAndItsWall(int kachel, double one, double two, double three)
    {
        var flaechen = Bauflaechen.BauflaechenAnordnen(s_leer, kachel);
        Assert.Equal((kachel + 0.2m, kachel + 0.2m), (Assert.Single(flaechen.Freie).width, flaechen.Freie[0].height));

        var lengths = new List<double>();
        for (var i = 0; i < 3; i++)
        {
            flaechen = flaechen.Markiere(flaechen.Find(i * (kachel + 0.1m), 0)!.Value);
            lengths.Add((double)(flaechen.FindStretch(isHorizontal: true).width - 0.2m));
        }

        Assert.Equal([one, two, three], lengths);
        Assert.Equal(kachel + 0.2m, flaechen.FindStretch(isHorizontal: false).height);
        // One at each end, and three above and below; none on what is marked.
        Assert.Equal(8, flaechen.Freie.Count);
        Assert.Null(flaechen.Find(0, 0));
    }

    [Fact]
    public void TilesLieAgainstTheRoomsAndTheLastIsCut()
    {
        var raum = new PlanGeschoss(1, [], []).VerbindeRaeume([], [new(-0.05m, 3.05m, 3.1m, 3.1m)]).Raeume[0];

        var flaechen = Bauflaechen.BauflaechenAnordnen(new PlanGeschoss(1, [raum], []).ErstelleGrundriss(), 2);

        Assert.Null(flaechen.Find(1.5m, 1.5m));
        Assert.Equal((2.2m, 1.0m), (flaechen.Find(1, 4)!.Value.width, flaechen.Find(2.5m, 4)!.Value.width));
        Assert.Equal(8, flaechen.Freie.Count);
        Assert.All(flaechen.Freie, kachel => Assert.Null(flaechen.Markiere(kachel).Find(1.5m, 1.5m)));
    }

    [Theory]
    [InlineData(-3, -1.05, -1.05)] // the house stands over the origin
    [InlineData(7, 7, -2)]
    public void TheFirstTileOfACellarLiesUnderTheHouse(double links, double x, double z)
    {
        var haus = TestPlan.Storey(TestPlan.Room(1, (decimal)links, 5, (decimal)links + 4, 8), TestPlan.Room(2, (decimal)links, -2, (decimal)links + 9, 5)).ErstelleGrundriss();
        var erste = Assert.Single(Bauflaechen.BauflaechenAnordnen(s_leer, 2, haus).Freie);
        Assert.Equal((x, z), ((double)(erste.x + 0.05m), (double)(erste.y - erste.height + 0.05m)));
    }

    [Fact]
    public void AVerySmallTileHasAHandle()
    {
        var raum = TestPlan.Room(1, 0, 0, 4.55m, 2.1m);
        var flaechen = Bauflaechen.BauflaechenAnordnen(TestPlan.Storey(raum).ErstelleGrundriss(), 2);

        // Beside it lie a larger tile and the room.
        var klein = flaechen.FindWithHandle(4.1m, 3.1m)!.Value;
        Assert.Equal(0.45m, klein.width);
        Assert.Equal(2.2m, flaechen.Find(4.1m, 3.1m)!.Value.width);
        Assert.Equal(flaechen.Find(3, 3), flaechen.FindWithHandle(3, 3));
    }

    // A wide room behind two that differ a little, seen from all four sides.
    [Theory]
    [InlineData(0.01, 0)]
    [InlineData(0.03, 0)]
    [InlineData(0.1, 0)]
    [InlineData(0.11, 0.11)] // that is no wall any more
    [InlineData(0.25, 0.25)]
    public void BehindRoomsThatDifferALittleTilesLieInOneLine(double step, double upTo)
    {
        foreach (var turn in Enumerable.Range(0, 4))
        {
            var storey = TestPlan.Storey(Turned(1, 0, (decimal)step, 4.25m, 4.4m, turn), Turned(2, 4.25m, 0, 8.5m, 4.4m, turn));
            foreach (var kachel in (decimal[])[1, 2])
            {
                var flaechen = Bauflaechen.BauflaechenAnordnen(storey.ErstelleGrundriss(), kachel);
                Assert.Empty(flaechen.Griffe);
                var (hinten, vorne) = (TileAt(flaechen, 0.5m, -0.5m, turn), TileAt(flaechen, 8, -0.5m, turn));
                Assert.Equal((-kachel - 0.1m, (decimal)upTo), hinten);
                Assert.Equal((-kachel - 0.1m, 0), vorne);
            }
        }
    }

    [Fact]
    public void BesideTheShorterRoomATileEndsWithIt()
    {
        var storey = TestPlan.Storey(TestPlan.Room(1, 0, 0, 4.25m, 2.1m), TestPlan.Room(2, 4.25m, 0.04m, 4.25m, 2.06m));
        var tile = Bauflaechen.BauflaechenAnordnen(storey.ErstelleGrundriss(), 2).Find(9, 1)!.Value;
        Assert.Equal((2.1m, 0.04m), (tile.y - 0.05m, tile.y - tile.height + 0.05m));
    }

    private static (decimal X, decimal Z) Turn(decimal x, decimal z, int turn) => turn switch { 0 => (x, z), 1 => (-z, x), 2 => (-x, -z), _ => (z, -x) };

    private static PlanRaum Turned(int id, decimal left, decimal low, decimal right, decimal high, int turn)
    {
        var (a, b) = (Turn(left, low, turn), Turn(right, high, turn));
        return TestPlan.Room(id, Math.Min(a.X, b.X), Math.Min(a.Z, b.Z), Math.Abs(a.X - b.X), Math.Abs(a.Z - b.Z));
    }

    /// <summary>From where to where the tile at a point reaches before the rooms, turned back.</summary>
    private static (decimal From, decimal To) TileAt(Bauflaechen flaechen, decimal x, decimal z, int turn)
    {
        var place = Turn(x, z, turn);
        var tile = flaechen.Find(place.X, place.Z)!.Value;
        var (a, b) = (Turn(tile.x + 0.05m, tile.y - 0.05m, (4 - turn) % 4), Turn(tile.x + tile.width - 0.05m, tile.y - tile.height + 0.05m, (4 - turn) % 4));
        return (Math.Min(a.Z, b.Z), Math.Max(a.Z, b.Z));
    }

    [Theory]
    [InlineData(4.2, 2.1, 4.2, 1.75, false)] // along a wall
    [InlineData(4.35, 2.1, 4.2, 2.1, true)] // between two rooms
    public void OnlyBetweenWallsTheHouseHidesAHandle(double x, double depth, double width, double depth2, bool isVerdeckt)
    {
        var storey = TestPlan.Storey(TestPlan.Room(1, 0, 0, 4.2m, (decimal)depth), TestPlan.Room(2, (decimal)x, 0, (decimal)width, (decimal)depth2));
        var flaechen = Bauflaechen.BauflaechenAnordnen(storey.ErstelleGrundriss(), 2);
        // On the step, or in the gap.
        var griffe = flaechen.Griffe.Where(klein => klein.Kachel.y == 2.15m);
        Assert.Equal(isVerdeckt, griffe.Select(klein => flaechen.IsVerdeckt(klein.Griff)).Distinct().Single());
    }
}
