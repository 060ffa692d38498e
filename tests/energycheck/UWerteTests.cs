/*
 * Checks how CUWerte turns a year of construction into an age class and a U-value, and how
 * insulation lowers that value. Baujahr is set first; the lookups then depend on it together with
 * component and construction type.
 */
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using Kvaro.UWerte;
using Xunit;

namespace Pelvora.Tests.EnergyCheck;

public class UWerteTests
{
    /// <summary>
    /// Years beyond the table fall into the outer classes: −1 gives 1 and 2200 gives 8.
    /// </summary>
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(1918, 1)]
    [InlineData(1919, 2)]
    [InlineData(1968, 4)]
    [InlineData(1969, 5)]
    [InlineData(1994, 7)]
    [InlineData(1995, 8)]
    [InlineData(2200, 8)]
    public void YearHasAnAgeClass(int year, int expected) =>
        Assert.Equal(expected, new CUWerte { Baujahr = year }.AltersklasseGeb());

    [Theory]
    [InlineData(1910, EHuellflaechentyp.Dach, EBauweise.Holz, 2.6)]
    [InlineData(1950, EHuellflaechentyp.Boden, EBauweise.massiv, 1.5)]
    [InlineData(1970, EHuellflaechentyp.OGD, EBauweise.massiv, 0.6)]
    [InlineData(1980, EHuellflaechentyp.Wand, EBauweise.Holz, 0.5)]
    [InlineData(2000, EHuellflaechentyp.Wand, EBauweise.massiv, 0.5)]
    [InlineData(2000, EHuellflaechentyp.Wand, EBauweise.Keine, 0)]
    public void ComponentHasTheUsualUValueOfItsTime(int year, EHuellflaechentyp typ, EBauweise bauweise, double expected) =>
        Assert.Equal(expected, new CUWerte { Baujahr = year }.UWert(typ, bauweise));

    /// <summary>
    /// The layer's thermal resistance is added to that of the bare wall: 0.04 / 0.04 = 1 on top of
    /// 1 / 1.4. A thickness of 0 with a kind set means unknown, not none: the first case adds 3.5,
    /// as 0.14 m would.
    /// </summary>
    [Theory]
    [InlineData(1960, EHuellflaechentyp.Wand, 2, 0, 0.23728813559322035)]
    [InlineData(1910, EHuellflaechentyp.Dach, 1, 0, 0.33599999999999997)]
    [InlineData(1960, EHuellflaechentyp.Wand, 2, 0.04, 1 / (1 / 1.4 + 1))]
    [InlineData(1960, EHuellflaechentyp.Wand, 0, 0.04, 1.4)] // no insulation, whatever its thickness says
    public void InsulationLowersTheUValue(int year, EHuellflaechentyp typ, int kind, double thickness, double expected)
    {
        CInsulationData[] layers = [new() { Type = kind, Thickness = thickness }];

        Assert.Equal(expected, new CUWerte { Baujahr = year }.UWert(typ, EBauweise.massiv, layers), 15);
    }
}
