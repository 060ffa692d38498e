/*
 * Checks the dimensions derived from a building's few inputs: side lengths, heated volume,
 * envelope and window areas. Create changes the standard test house and returns its geometry
 * directly, without running the demand calculation. Most tests alter one input and work out the
 * expected area or volume from the sides.
 */
using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using Xunit;

namespace Pelvora.Tests.EnergyCheck;

public class GeometrieTests
{
    private static readonly EAusrichtung[] s_richtungen = [EAusrichtung.Nord, EAusrichtung.Ost, EAusrichtung.Sued, EAusrichtung.West];

    [Fact]
    public void DetachedHouseIsWiderThanDeep()
    {
        var house = Create();

        // The sides have the ratio 4 to 3 and the product 100: 11.547 * 8.660.
        Assert.Equal(11.547, house.LaengeA, 3);
        Assert.Equal(8.660, house.LaengeB, 3);
        // 100 * 2 storeys * 2.7, where the small excess comes from 2.7 being held in single
        // precision.
        Assert.Equal(540.0000095, house.VolumenBeheizt(), 7);
        Assert.Equal(100, house.NettoHuellflaecheOGD(), 9);
        Assert.Equal(0, house.NettoHuellflaecheDach());
        Assert.Equal(21.6, house.NettoFensterflaeche(), 6);
        // The windows are spread over the walls by length, which gives the south side about 6.17
        // of the 21.6.
        Assert.Equal(21.6 * 11.547 / (2 * 11.547 + 2 * 8.660), house.FensterflaecheAW(EAusrichtung.Sued), tolerance: 0.001);
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 3)]
    [InlineData(3, 2)]
    public void NeighboursCoverTheGables(int situation, int freeSides)
    {
        var house = Create(building => building.LocationType = situation);

        Assert.Equal(freeSides, s_richtungen.Count(richtung => house.NettoHuellflaecheAW(richtung) > 0));
        // The four directions must add up to the total, so a covered gable may not remain in it.
        Assert.Equal(house.NettoHuellflaecheAW(), s_richtungen.Sum(house.NettoHuellflaecheAW), 9);
    }

    [Fact]
    public void HeatedCellarAddsItsVolumeAndWalls()
    {
        var (plain, cellar) = (Create(), Create(building => building.BasementIsHeated = true));

        // The cellar adds 100 * 2.5 = 250 to the volume. The envelope gains only the cellar's
        // walls, since the floor area merely moves down.
        Assert.Equal(plain.VolumenBeheizt() + 250, cellar.VolumenBeheizt(), 9);
        Assert.Equal(plain.Huellflaeche() + 2.5 * 2 * (plain.LaengeA + plain.LaengeB), cellar.Huellflaeche(), 9);
    }

    [Fact]
    public void HeatedAtticBringsRoofAndGablesIntoTheEnvelope()
    {
        var house = Create(building => building.RoofAreaIsHeated = true);

        // The collar ceiling lies one storey up in a 45° roof.
        var ceiling = 8.6603 - 2 * 2.7 - 0.1;
        Assert.Equal(ceiling * 11.5470, house.NettoHuellflaecheOGD(), tolerance: 0.001);
        Assert.Equal(2 * 2.7 * Math.Sqrt(2) * 11.5470 * 0.95, house.NettoHuellflaecheDach(), tolerance: 0.001);
        // The attic is a trapezoid in section, so its mean width times height and length adds
        // about 194.6 to the 540.
        Assert.Equal(540 + 2.9 * (8.6603 + ceiling - 0.2) / 2 * 11.5470, house.VolumenBeheizt(), tolerance: 0.01);
    }

    [Fact]
    public void FlatRoofShowsOnlyItsEdge()
    {
        var house = Create(building => building.RoofAreaExists = false);

        // A strip 0.2 high around the house, about 40.41 long, gives 8.08.
        Assert.Equal(0.2 * 2 * (house.LaengeA + house.LaengeB), house.NettoHuellflaecheDach(), 6);
        Assert.Equal(0, house.FensterflaecheDach(EAusrichtung.Keine));
    }

    private static CGeometrie Create(Action<CDataBuilding>? change = null) =>
        TestGebaeude.Create(data => change?.Invoke(data.Building!)).Building!.Geometrie!;
}
