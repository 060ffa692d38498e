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
        var raum = TestPlan.Room(1, 0, 0, 4.3m, 2.1m);
        var flaechen = Bauflaechen.BauflaechenAnordnen(TestPlan.Storey(raum).ErstelleGrundriss(), 2);

        // Beside it lie a larger tile and the room.
        var klein = flaechen.FindWithHandle(4.1m, 3.1m)!.Value;
        Assert.Equal(0.2m, klein.width);
        Assert.Equal(2.2m, flaechen.Find(4.1m, 3.1m)!.Value.width);
        Assert.Equal(flaechen.Find(3, 3), flaechen.FindWithHandle(3, 3));
    }

    [Theory]
    [InlineData(4.2, 2.1, 4.2, 2.05, false)] // along a wall
    [InlineData(4.25, 2.1, 4.2, 2.1, true)] // between two rooms
    public void OnlyBetweenWallsTheHouseHidesAHandle(double x, double depth, double width, double depth2, bool isVerdeckt)
    {
        var storey = TestPlan.Storey(TestPlan.Room(1, 0, 0, 4.2m, (decimal)depth), TestPlan.Room(2, (decimal)x, 0, (decimal)width, (decimal)depth2));
        var flaechen = Bauflaechen.BauflaechenAnordnen(storey.ErstelleGrundriss(), 2);
        // On the step, or in the gap.
        var griffe = flaechen.Griffe.Where(klein => klein.Kachel.y == 2.15m);
        Assert.Equal(isVerdeckt, griffe.Select(klein => flaechen.IsVerdeckt(klein.Griff)).Distinct().Single());
    }
}
