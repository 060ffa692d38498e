/*
 * Covers the way from the user's EnergyCheckInput to the finished result. Some tests call
 * KvaroCalc.CreateData and inspect the converted building and heating data, including the values
 * filled in for missing input. Others run Calc through the Calculate helper, which collects the
 * console output in m_console, and look at demand, consumption and hints. The inputs are
 * variations of s_house.
 */
using Kvaro.Data.Gebauede;
using KvaroCalcService;
using Pelvora.Energy;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.EnergyCheck;

public class KvaroCalcTests
{
    /// <summary>
    /// Tests derive their input with a with-expression, which copies the object, so this shared
    /// instance keeps its values. It names no consumption; tests that depend on one add it.
    /// </summary>
    private static readonly EnergyCheckInput s_house = new()
    {
        Owner = new CDataOwner { PostCode = "99084" },
        Grundflaeche = 100,
        AnzahlEtagen = 2,
        Baujahr = 1965,
        Brennstoff = eBrennstoff.Erdgas_E,
        WaermeErzeuger_Alter = new DateTime(1990, 1, 1),
        Leistung_Ist = 20,
    };

    private readonly List<string> m_console = [];

    [Fact]
    public async Task PlainHouseIsWrittenToTheConsole()
    {
        var result = await Calculate(s_house with
        {
            Verbraeuche = [new(2000, new DateTime(2025, 1, 1), new DateTime(2025, 12, 31))],
        });

        Assert.Equal(505.20, result.Bedarf!.UltimateEnergyDemand, 2);
        // The output has one entry for each property of EnergyContainer plus two more, so a new
        // property there raises the expected count by itself.
        Assert.Equal(typeof(EnergyContainer).GetProperties().Length + 2, m_console.Count);
        Assert.Equal($"UseableFloorArea:\n{result.Bedarf.UseableFloorArea}\n", m_console[0]);
        // An entry without a value is still written, with nothing below its heading.
        Assert.Contains("KvaroInvestmentCosts:\n\n", m_console);
        Assert.Equal(3, result.Verbrauch.Count);
        Assert.Contains("Klimafaktor", Assert.Single(result.Hinweise).de);
    }

    /// <summary>
    /// Missing basics give no exception: the demand is null and a single hint names what is
    /// lacking.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "Grundfläche")]
    [InlineData(100, 0, "Geschoss")]
    public async Task HouseThatLacksSomethingGetsAReason(double footprint, int storeys, string expected)
    {
        var result = await Calculate(s_house with { Grundflaeche = footprint, AnzahlEtagen = storeys });

        Assert.Null(result.Bedarf);
        Assert.Contains(expected, Assert.Single(result.Hinweise).de);
    }

    /// <summary>
    /// The enums are read at run time, so a new use, situation or fuel joins the combinations
    /// without a change here. Cellar and attic are heated whenever they are active, and the power
    /// of 0 forces an estimate for each house.
    /// </summary>
    [Fact]
    public async Task EveryKindOfHouseHasAResult()
    {
        var houses =
            from use in Enum.GetValues<HouseUse>()
            from situation in Enum.GetValues<HouseSituation>()
            from fuel in Enum.GetValues<eBrennstoff>()
            from cellar in new[] { false, true }
            from roof in new[] { false, true }
            select (use, situation, fuel, cellar, roof);
        foreach (var (use, situation, fuel, cellar, roof) in houses)
        {
            var result = await Calculate(s_house with
            {
                AnzahlEtagen = 1,
                HausNutzung = use,
                HausLage = situation,
                Brennstoff = fuel,
                KellerAktiv = cellar,
                KellerBeheizt = cellar,
                DachActive = roof,
                DachBeheizt = roof,
                Leistung_Ist = 0,
            });

            // The bounds catch more than odd sizes: NaN fails the pattern too, because its
            // comparisons are false.
            Assert.True(result.Bedarf!.UltimateEnergyDemand is > 0 and < 2000);
            Assert.All(result.Verbrauch, anlage => Assert.True(anlage.VerbrauchQM is > 0 and < 2000));
            Assert.Equal(3, result.Verbrauch.Count);
        }
    }

    /// <summary>
    /// The extra storeys do not enter the counted ones: one storey of 100 m² keeps StoreyCount 1
    /// and HeatedFloorArea 100. They show up as the lowest and highest heated storey instead, and
    /// these must be the same objects as the basement and roof storeys.
    /// </summary>
    [Fact]
    public void HeatedCellarAndAtticAddToTheStoreys()
    {
        var data = KvaroCalc.CreateData(
            s_house with { AnzahlEtagen = 1, KellerAktiv = true, KellerBeheizt = true, DachActive = true, DachBeheizt = true });

        Assert.Equal(1, data.Building!.StoreyCount);
        Assert.Equal(100, data.Building.HeatedFloorArea);
        Assert.Same(data.BuildingStoreyBasement, data.LowerHeatedStorey);
        Assert.Same(data.BuildingStoreyRoofArea, data.UpperHeatedStorey);
        Assert.Equal(2, data.Building.VentilationHeatRecoveryType);
    }

    /// <summary>
    /// The list is searched in order. The first entry has no amount, the second lasts one day, the
    /// third ends before it begins; the fourth is taken and the equally usable fifth is ignored.
    /// </summary>
    [Fact]
    public void FirstUsablePeriodCounts()
    {
        var (january, july) = (new DateTime(2025, 1, 1), new DateTime(2025, 7, 1));
        var heating = KvaroCalc.CreateData(s_house with
        {
            Verbraeuche =
            [
                new(0, january, july), // no amount
                new(1, january, january.AddDays(1)),
                new(2, july, january),
                new(3, january, july),
                new(4, january, july),
            ],
        }).HeatingDevice!;

        Assert.Equal((3, january, july), (heating.Consumption, heating.ConsumptionStart, heating.ConsumptionEnd));
        Assert.False(heating.IsConsumptionAssumed);
    }

    /// <summary>
    /// The assumed energy is 3000 × 10.08 = 30240 kWh, divided by the energy in one unit of the
    /// fuel: about 2888.25 for gas at 10.47, and 14.4 for wood at 2100.
    /// </summary>
    [Theory]
    [InlineData(eBrennstoff.Heizoel, 3000)]
    [InlineData(eBrennstoff.Erdgas_E, 3000 * 10.08 / 10.47)]
    [InlineData(eBrennstoff.StueckHolz, 3000 * 10.08 / 2100)]
    public void UnknownConsumptionIsTheEnergyOfAUsualAmountOfOil(eBrennstoff fuel, double expected)
    {
        var heating = KvaroCalc.CreateData(s_house with { Brennstoff = fuel, Verbraeuche = [new(0, default, default)] }).HeatingDevice!;

        Assert.Equal(expected, heating.Consumption, 9);
        Assert.True(heating.IsConsumptionAssumed);
        // The empty dates are replaced as well, by a period that ends with the last calendar year,
        // so the expected day moves with the clock.
        Assert.Equal(new DateTime(DateTime.Today.Year - 1, 12, 31), heating.ConsumptionEnd);
    }

    /// <summary>
    /// A power of 0 means unknown and is estimated from the boiler's year. The pairs 1977/1978 and
    /// 1986/1987 pin the edges of two classes. The year 1900 is first raised to 1965, the year of
    /// the house, and so gets the same power as 1977.
    /// </summary>
    [Theory]
    [InlineData(1977, 46.009)]
    [InlineData(1978, 37.417)]
    [InlineData(1986, 37.417)]
    [InlineData(1987, 23.205)]
    [InlineData(1995, 15.471)]
    [InlineData(1900, 46.009)] // no older than the house
    public void UnknownPowerFollowsTheYearOfTheBoiler(int year, double expected)
    {
        var heating = KvaroCalc.CreateData(
            s_house with { Leistung_Ist = 0, WaermeErzeuger_Alter = new DateTime(year, 1, 1) }).HeatingDevice!;

        Assert.Equal(expected, heating.NominalPower, 3);
        Assert.Equal(Math.Max(year, 1965), heating.YearOfConstruction);
    }

    /// <summary>
    /// A number outside the enum must not throw; it falls back to None and Solid.
    /// </summary>
    [Theory]
    [InlineData(eBrennstoff.FluessigGas, SourceType.Gas, StateType.Gaseous)]
    [InlineData(eBrennstoff.HolzPellets, SourceType.WoodPellets, StateType.Pellets)]
    [InlineData(eBrennstoff.KraftWaerme_Regenerativ, SourceType.Geothermal, StateType.Solid)]
    [InlineData(eBrennstoff.Heizungswasser, SourceType.GroundWater, StateType.Liquid)]
    [InlineData((eBrennstoff)99, SourceType.None, StateType.Solid)]
    public void FuelHasASourceAndAState(eBrennstoff fuel, SourceType source, StateType state) =>
        Assert.Equal((source, state), (KvaroCalc.GetSourceType(fuel), KvaroCalc.GetStateType(fuel)));

    /// <summary>
    /// Clearing first matters for tests that calculate repeatedly: m_console then holds the output
    /// of the latest run only.
    /// </summary>
    private Task<EnergyCheckResult> Calculate(EnergyCheckInput input)
    {
        m_console.Clear();
        return new KvaroCalc(m_console.Add).Calc(input, TestContext.Current.CancellationToken);
    }
}
