using Pelvora.Editor;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Pelvora.Scene;
using Xunit;

namespace Pelvora.Tests.Plan;

public class LeitungsnetzTests
{
    private static readonly PlanRaum s_grosser = TestPlan.Room(1, 0, 0, 10, 8);

    [Theory]
    [InlineData(3, 0.1, 8.76)] // at the lower wall
    [InlineData(3, 3.9, 12.46)] // at an inner wall: it faces the left one
    [InlineData(9.9, 4, 19.46)]
    [InlineData(0.1, 7.7, 13.46)] // the shorter way round
    public void TheWayLeadsAlongTheWallsToTheNearestOne(double x, double z, double meter)
    {
        var netz = Verlege(1, (1, s_grosser, [((decimal)x, (decimal)z)]));
        Assert.Equal((decimal)meter, netz.DistanzZumKessel.Values.Single());
        Assert.Equal((decimal)meter, netz.Leitungen.Sum(leitung => leitung.Laenge));
    }

    [Fact]
    public void AHeatingSurfaceGetsColderWithItsWay()
    {
        var netz = Verlege(1, (1, s_grosser, [(0.3m, 0.1m), (5, 0.1m), (9.9m, 4)]));
        Assert.Equal([ColorManager.HeaterBlue, ColorManager.HeaterYellow, ColorManager.HeaterRed],
            netz.DistanzZumKessel.OrderBy(weg => weg.Value).Select(weg => RoomManager.farbeHK(netz, weg.Key)));
    }

    [Fact]
    public void OneRiserReachesAllStoreysWhateverTheirOrder()
    {
        var kleiner = TestPlan.Room(2, 4, 0, 6, 8);
        (int, PlanRaum, (decimal, decimal)[])[] geschosse = [(0, s_grosser, [(3, 0.1m)]), (1, s_grosser, [(3, 0.1m)]), (2, kleiner, [(9.9m, 4)])];
        var netz = Verlege(0, geschosse);
        Assert.Equal(netz.DistanzZumKessel.Values.Max(), netz.laengsterStrang);
        Assert.Equal(netz.DistanzZumKessel.Values.Order(), Verlege(0, [.. geschosse.Reverse()]).DistanzZumKessel.Values.Order());

        Assert.Equal(-2.4m, netz.Leitungen.SelectMany(leitung => leitung.Punkte).Min(punkt => punkt.y));
        Assert.Single(netz.Leitungen, leitung => leitung.GeschossNr is null);
        AssertConnected(netz);
    }

    [Fact]
    public void SeparateBlocksHaveMainLinesOfTheirOwnAndCourtyardsNone()
    {
        var ring = TestPlan.RoundATile();
        var block = TestPlan.Room(20, 10, 0, 4, 4);
        // Beside the courtyard, and in the block.
        var netz = Verlege(1, (1, [.. ring, block], [(3.15m, 2.0m), (12, 3.9m)]));
        AssertConnected(netz);
        Assert.DoesNotContain(netz.Leitungen.SelectMany(leitung => leitung.Punkte), punkt => punkt is { x: > 2.1m and < 4.2m, z: > 2.1m and < 4.2m });
        Assert.Contains(netz.Leitungen.SelectMany(leitung => leitung.Punkte), punkt => punkt.x > 10);
    }

    [Fact]
    public void AHouseInACourtyardKeepsToItself()
    {
        PlanRaum[] hof = [TestPlan.Room(1, 0, 0, 12, 3), TestPlan.Room(2, 9, 3, 3, 6), TestPlan.Room(3, 0, 9, 12, 3), TestPlan.Room(4, 0, 3, 3, 6)];
        var haus = TestPlan.Room(5, 4, 4, 4, 4);
        // At the courtyard, so nearer to the house there than to the outer wall.
        AssertMainLine(2.9m, 0.15m);
        AssertMainLine(4.1m, 4.15m);

        void AssertMainLine(decimal heizung, decimal wand) => Assert.Contains(
            new Vector3d(6, 0.4m, wand), Verlege(1, (1, [.. hof, haus], [(6, heizung)])).Leitungen.SelectMany(leitung => leitung.Punkte));
    }

    [Fact]
    public void AStoreyWithoutAClosedOutlineGetsNone()
    {
        var offen = s_grosser with { RaumWaende = [.. s_grosser.RaumWaende.Take(3)] };
        var netz = Verlege(1, (1, s_grosser, [(3, 0.1m)]), (2, offen, [(3, 0.1m)]));
        Assert.Single(netz.DistanzZumKessel);
        Assert.All(netz.Leitungen, leitung => Assert.Equal(1, leitung.GeschossNr));
        Assert.Empty(Verlege(2, (2, offen, [(3, 0.1m)])).Leitungen);
    }

    private static Leitungsnetz Verlege(int kesselGeschoss, params (int Nr, PlanRaum Raum, (decimal X, decimal Z)[] Heizungen)[] geschosse) =>
        Verlege(kesselGeschoss, [.. geschosse.Select(geschoss => (geschoss.Nr, (PlanRaum[])[geschoss.Raum], geschoss.Heizungen))]);

    private static Leitungsnetz Verlege(int kesselGeschoss, params (int Nr, PlanRaum[] Raeume, (decimal X, decimal Z)[] Heizungen)[] geschosse) =>
        Leitungsnetz.VerlegeLeitungen(new Vector3d(3, PlanGeschoss.FussbodenVon(kesselGeschoss) + 0.8m, 1.95m), kesselGeschoss, [.. geschosse.Select(geschoss =>
            new Leitungsgeschoss(geschoss.Nr, TestPlan.Storey(geschoss.Raeume).ErstelleGrundriss(), geschoss.Heizungen.ToDictionary(
                _ => Guid.NewGuid(), platz => new Vector3d(platz.X, PlanGeschoss.FussbodenVon(geschoss.Nr) + 0.41m, platz.Z))))]);

    /// <summary>From the heat generator each pipe can be reached.</summary>
    private static void AssertConnected(Leitungsnetz netz)
    {
        var erreicht = new List<Leitung> { netz.Leitungen[0] };
        for (var i = 0; i < erreicht.Count; i++)
            erreicht.AddRange(netz.Leitungen.Where(leitung => !erreicht.Contains(leitung) && LiesOn(leitung.Punkte[0], erreicht[i])).ToList());
        Assert.Equal(netz.Leitungen.Count, erreicht.Count);
    }

    private static bool LiesOn(Vector3d punkt, Leitung leitung) => leitung.Punkte.Zip(leitung.Punkte.Skip(1))
        .Any(stretch => Abstand(stretch.First, punkt) + Abstand(punkt, stretch.Second) == Abstand(stretch.First, stretch.Second));

    private static decimal Abstand(Vector3d a, Vector3d b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y) + Math.Abs(a.z - b.z);
}
