/*
 * Prices renovation measures on the shared test house and compares the amounts with fixed
 * expectations. The measures come either as a bit mask in Investment or through the switch that
 * prices everything. Calculate passes the change to TestGebaeude.Create, runs the whole CVorgang
 * and hands back only the investment part of its result.
 */
using Kvaro.Bedarf.Berechnung;
using Kvaro.Data.Gebauede;
using KvaroCalcService;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Tests.EnergyCheck;

public class InvestmentTests
{
    /// <summary>
    /// Bits add up unless one measure covers another: 0x4040 gives 5500 + 6500 = 12000, but 0x30
    /// gives only 21.6 × 290 = 6264.
    /// </summary>
    [Theory]
    [InlineData(0x4, 100 * 20)]
    [InlineData(0x10, 21.6 * 275)]
    [InlineData(0x30, 21.6 * 290)] // a house gets its windows once, the best kind
    [InlineData(0x430, 21.6 * 350)]
    [InlineData(0x40, 5500)]
    [InlineData(0x4040, 5500 + 6500)]
    [InlineData(0x80, 12000 + 12000 / 120.0 * 0.9 * 52.8)]
    [InlineData(0x180, 12000 + 12000 / 120.0 * 0.9 * 52.8)] // heating support covers the hot water
    [InlineData(0x200, 100 * 2 * 50)]
    [InlineData(0x800, 2800)]
    [InlineData(0x1000, 200 * 3.33)]
    [InlineData(0x2000, 500)]
    [InlineData(0x1, 0)] // the roof over an unheated attic stays as it is
    public void ChosenMeasuresMakeTheTotal(int measures, double expected) =>
        Assert.Equal(expected, Calculate(data => data.Investment = measures).TotalInvestmentCosts, 3);

    /// <summary>
    /// The single prices stay filled even where the total counts just one of them, so summing the
    /// fields of the container can exceed TotalInvestmentCosts.
    /// </summary>
    [Fact]
    public void EveryChosenKindOfWindowIsPriced()
    {
        var costs = Calculate(data => data.Investment = 0x30);

        Assert.Equal(21.6 * 275, costs.InsulationWindowDoubleGlazed, 3);
        Assert.Equal(21.6 * 290, costs.InsulationWindowHeatAbsorbingDoubleGlazed, 3);
    }

    /// <summary>
    /// The sum names only the dearest windows and the solar heating support, the variants that win
    /// within their groups.
    /// </summary>
    [Fact]
    public void PricingEverythingLeavesOutBalancingPipesAndANewFuel()
    {
        var costs = Calculate(data => data.Building!.CalculateInvestmentCosts = true);

        Assert.Equal(0, costs.HydraulicCompensation);
        Assert.Equal(5500, costs.HeatingMainDevice);
        Assert.Equal(
            costs.InsulationOutsideWall + costs.InsulationBasement + costs.InsulationCeilling
            + costs.InsulationWindowHeatAbsorbingTrippleGlazed + costs.HeatingMainDevice + costs.HeatingSolarSupport
            + costs.VentilationHeatRejection + costs.WoodBurningStove,
            costs.TotalInvestmentCosts,
            6);
    }

    /// <summary>
    /// The price hangs on both sources: electricity alone costs nothing here, electricity with
    /// ground heat 10200.
    /// </summary>
    [Theory]
    [InlineData(SourceType.Oil, SourceType.Oil, 6200)]
    [InlineData(SourceType.Electricity, SourceType.GroundSoil, 10200)]
    [InlineData(SourceType.Electricity, SourceType.Electricity, 0)]
    [InlineData(SourceType.Coal, SourceType.Coal, 0)]
    public void NewGeneratorIsPricedByTheOldOne(SourceType source, SourceType heatSource, double expected)
    {
        var costs = Calculate(data =>
        {
            data.Investment = 0x40;
            data.HeatingDevice!.Source = source;
            data.HeatingDevice.HeatSource = heatSource;
        });

        Assert.Equal(expected, costs.HeatingMainDevice);
    }

    private static InvestmentContainer Calculate(Action<CGebaeudeData> change) =>
        new CVorgang { Data = TestGebaeude.Create(change) }.BerechneErgebnis()!.KvaroInvestmentCosts!;
}
