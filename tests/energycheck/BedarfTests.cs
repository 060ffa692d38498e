/*
 * Runs the energy demand calculation on test houses and checks known results, limits and the
 * influence of single inputs. A test changes the data of a standard house, and a new CVorgang
 * calculates it. Calculate returns the result, or null if the house cannot be calculated, while
 * CalculatePlant returns the plant that the same run has built. Some tests calculate one data
 * object twice, changing a setting in between, so what the first run wrote into it is still there
 * in the second.
 */
using Kvaro.Bedarf.Anlage;
using Kvaro.Bedarf.Berechnung;
using Kvaro.Bedarf.Gebaeude;
using Kvaro.Data.Gebauede;
using Kvaro.Geometrie;
using KvaroCalcService;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Tests.EnergyCheck;

public class BedarfTests
{
    [Fact]
    public void PlainHouseHasTheKnownDemand()
    {
        var result = Calculate(TestGebaeude.Create())!;

        Assert.Equal(172.80, result.UseableFloorArea, 2);
        Assert.Equal(505.20, result.UltimateEnergyDemand, 2);
        Assert.Equal(565.95, result.PrimaryEnergyDemand, 2);
        Assert.Equal(135.83, result.Co2EquivalentHeating, 2);
        Assert.Equal(8337.97, result.UltimateEnergyVolumeHeating, 2);
        // Compared without tolerance: where no measured consumption corrects the demand, both must
        // be the very same number.
        Assert.Equal(result.UltimateEnergyDemand, result.UltimateEnergyDemandByConsumption);
        Assert.Null(result.KvaroInvestmentCosts);
    }

    [Theory]
    [InlineData(100, 2)]
    [InlineData(30, 1)] // too small for a ceiling in its heated attic
    [InlineData(2500, 1)] // its windows would outgrow the walls
    public void NoHouseHasANegativeOrUndefinedResult(double footprint, int storeys)
    {
        // Combines the inputs that select different branches, 72 houses for each pair of source
        // and device. An attic that is heated but does not exist is left out.
        var houses =
            from situation in new[] { 1, 2, 3 }
            from source in Enum.GetValues<SourceType>()
            from device in Enum.GetValues<DeviceType>()
            from year in new[] { 1900, 1970, 1990, 2020 }
            from cellar in new[] { false, true }
            from attic in new[] { (true, false), (true, true), (false, false) }
            select (situation, source, device, year, cellar, attic);
        foreach (var (situation, source, device, year, cellar, (roof, heatedRoof)) in houses)
        {
            var result = Calculate(TestGebaeude.Create(data =>
            {
                data.Building!.BasicFloorArea = footprint;
                data.Building.StoreyCount = storeys;
                data.Building.LocationType = situation;
                // House and boiler get the same year, so the tables for both change together.
                data.Building.YearOfConstruction = data.HeatingDevice!.YearOfConstruction = year;
                data.Building.BasementIsHeated = cellar;
                data.Building.RoofAreaExists = roof;
                data.Building.RoofAreaIsHeated = heatedRoof;
                data.HeatingDevice.Source = data.HeatingDevice.HeatSource = source;
                data.HeatingDevice.Type = device;
            }));

            // Reflection picks up each property of type double, so a new one is checked without a
            // change here. Nullable ones are passed over, and a null result fails the test because
            // GetValue needs an instance.
            foreach (var property in typeof(EnergyContainer).GetProperties().Where(property => property.PropertyType == typeof(double)))
            {
                var value = (double)property.GetValue(result)!;
                Assert.True(
                    value >= 0 && double.IsFinite(value),
                    $"{property.Name} is {value} ({situation}, {source}, {device}, {year}, cellar {cellar}, roof {roof}, {heatedRoof})");
            }
        }
    }

    [Theory]
    [InlineData(0, 2, EMangel.Grundflaeche)]
    [InlineData(double.NaN, 2, EMangel.Grundflaeche)]
    [InlineData(100, 0, EMangel.Geschosse)]
    public void HouseWithoutFootprintOrStoreyHasAReasonInsteadOfAResult(double footprint, int storeys, EMangel expected)
    {
        var data = TestGebaeude.Create(data =>
        {
            data.Building!.BasicFloorArea = footprint;
            data.Building.StoreyCount = storeys;
        });

        // The missing result and its reason belong together: the caller gets null and finds the
        // cause in the geometry.
        Assert.Null(Calculate(data));
        Assert.Equal(expected, data.Building!.Geometrie!.Mangel);
    }

    [Theory]
    [InlineData("condensing", 1986, 1.11, 1.24)]
    [InlineData("condensing", 1987, 1.09, 1.25)]
    [InlineData("condensing", 1995, 1.07, 1.15)]
    [InlineData("condensing", 1999, 0.99, 1.13)]
    [InlineData("condensing, new burner", 1986, 0.99, 1.13)]
    [InlineData("condensing, planned", 1990, 0.99, 1.13)]
    [InlineData("low temperature", 1986, 1.24, 1.3)]
    [InlineData("low temperature", 1994, 1.19, 1.31)]
    [InlineData("low temperature, planned", 1990, 1.19, 1.31)] // planning makes only a condensing boiler new
    [InlineData("low temperature, new burner", 1986, 1.14, 1.19)]
    [InlineData("constant", 1986, 1.47, 2.05)]
    [InlineData("constant", 1987, 1.34, 1.9)]
    [InlineData("constant", 1995, 1.33, 1.71)]
    public void BoilerIsRatedByKindAndAge(string kind, int year, double heating, double hotWater)
    {
        var plant = CalculatePlant(data =>
        {
            data.HeatingDevice!.YearOfConstruction = year;
            // The text stands for the flags: "condensing, new burner" sets IsCondensing and
            // NewBurner, and "constant" sets none of them.
            data.HeatingDevice.IsCondensing = kind.StartsWith("condensing");
            data.HeatingDevice.IsLowTemperature = kind.StartsWith("low temperature");
            data.HeatingDevice.NewBurner = kind.EndsWith("new burner");
            data.Building!.IsVariant = kind.EndsWith("planned");
        });

        // Both values are read at 150 and not at the size of the test house, so they come from the
        // same point of each table.
        Assert.Equal(heating, plant.Heizungsbereiche[0].pkErzeuger.Aufwandszahl(150));
        Assert.Equal(hotWater, plant.Warmwasserbereiche[0].pkErzeuger.Aufwandszahl(150));
    }

    [Theory]
    [InlineData(1978, 1990, false, 75.1, 17)]
    [InlineData(1978, 1990, true, 75.1, 68.6)]
    [InlineData(1979, 1994, false, 20.2, 12.6)]
    [InlineData(1979, 1995, false, 20.2, 5.4)] // the pipes of the hot water were renewed with the boiler
    [InlineData(1995, 1995, true, 9.3, 11.6)]
    public void PipesLoseHeatByTheirAge(int building, int heating, bool circulation, double heatingLoss, double hotWaterLoss)
    {
        var plant = CalculatePlant(data =>
        {
            data.Building!.YearOfConstruction = building;
            data.HeatingDevice!.YearOfConstruction = heating;
            data.WaterData!.HasCirculation = circulation;
        });

        Assert.Equal(heatingLoss, plant.Heizungsbereiche[0].pkVerteilung.Verluste(150), 5);
        Assert.Equal(hotWaterLoss, plant.Warmwasserbereiche[0].pkVerteilung.Verluste(150), 5);
    }

    [Fact]
    public void StoveAndSunTakeTheirShareFromTheBoiler()
    {
        // The callback below stores the data here, so that the same house can be calculated again
        // after CalculatePlant.
        CGebaeudeData data = null!;
        var plant = CalculatePlant(changed =>
        {
            data = changed;
            data.HeatingAdditional.Add(new CHeatingData { Source = SourceType.Wood, HeatingShare = 0.2 });
            // No share is given for the sun; the calculation assigns it 0.15.
            data.HeatingAdditional.Add(new CHeatingData { Source = SourceType.Solar });
        });
        var result = Calculate(data)!;

        Assert.Equal([EBrennstoff.Gas, EBrennstoff.Keiner, EBrennstoff.Holz], plant.Heizungsbereiche.Select(system => system.Brennstoff));
        // The shares add up to 1: what stove and sun take, 0.2 and 0.15, leaves 0.65 for the gas
        // boiler. Rounding removes the error of the subtraction.
        Assert.Equal([0.65, 0.15, 0.2], plant.Heizungsbereiche.Select(system => Math.Round(system.Anteil, 6)));
        Assert.True(result.UltimateEnergyDemandSolarHeating > 0);
        Assert.Equal(
            result.UltimateEnergyDemandAdditionalHeating * result.UseableFloorArea / 2100, result.UltimateEnergyVolumeAdditionalHeating, 6);

        data.Config.Values["SolarEnergyShareInEnergyDemand"] = false;
        // With the setting off, the sun's part no longer counts in the total, which falls by
        // exactly that part.
        Assert.Equal(result.UltimateEnergyDemand - result.UltimateEnergyDemandSolarHeating, Calculate(data)!.UltimateEnergyDemand, 6);
    }

    [Fact]
    public void AStoveBurnsNothingWhereTheSunIsEnough()
    {
        var result = Calculate(TestGebaeude.Create(data =>
        {
            // A large, well insulated house with heat recovery needs so little heat that nothing
            // is left for the stove, although it is entered with half the share.
            data.Building!.BasicFloorArea = 2500;
            data.Building.StoreyCount = 4;
            data.Building.HasVentilationHeatRecovery = true;
            data.Building.VentilationHeatRecoveryYOC = 1980;
            data.WaterData!.HasCirculation = true;
            var storey = data.BuildingStoreyGround!;
            storey.InsulationWindow = 4;
            storey.InsulationWall = storey.InsulationCeilling = storey.InsulationFloor = [new CInsulationData { Type = 2, Thickness = 1 }];
            data.HeatingAdditional.Add(new CHeatingData { Source = SourceType.Oil, HeatingShare = 0.5 });
        }))!;

        // Exactly 0 is expected: a remainder below zero must not appear as negative fuel or CO2.
        Assert.Equal(0, result.UltimateEnergyDemandAdditionalHeating);
        Assert.Equal(0, result.Co2EquivalentAdditionalHeating);
    }

    [Fact]
    public void MainHeatingKeepsALittleWhenTheOthersCoverEverything()
    {
        var plant = CalculatePlant(data =>
            data.HeatingAdditional.Add(new CHeatingData { Source = SourceType.Oil, HeatingShare = 1 }));

        // This is what 1 - 0.9 gives in double arithmetic. The other heating asks for everything
        // but gets nine tenths, and the comparison without tolerance also pins the way the rest is
        // computed.
        Assert.Equal(0.09999999999999998, plant.Heizungsbereiche[0].Anteil);
    }

    [Fact]
    public void ReferenceConsumptionCorrectsTheDemand()
    {
        var data = TestGebaeude.Create();
        data.Building!.DraftConsumption = 150;
        data.Building.DraftConsumptionAdditional = 20; // measured, but the house has no stove any more
        // Zero means there is no earlier demand to compare with, so the enhancement must be 0 and
        // not the outcome of a division by zero.
        data.Building.DraftDemand = 0;
        var result = Calculate(data)!;

        Assert.Equal(150, result.UltimateEnergyDemandByConsumption, 9);
        // The run writes the factor into the building's data: a demand of 300 against 150 measured
        // would give 2.
        Assert.Equal(result.UltimateEnergyDemand / 150, data.Building.DemandToConsumptionFactor);
        Assert.Equal(0, result.UltimateEnergyDemandAdditionalHeatingByConsumption);
        Assert.Equal(0, result.DemandEnhancement);

        // The earlier demand is four fifths of the present one. 1 / 0.8 is 1.25, which makes an
        // enhancement of 25 percent.
        data.Building.DraftDemand = result.UltimateEnergyDemand * 0.8;
        Assert.Equal(25, Calculate(data)!.DemandEnhancement, 9);
    }

    [Fact]
    public void SavingsLowerTheDemandByArea()
    {
        var before = Calculate(TestGebaeude.Create())!;
        var after = Calculate(TestGebaeude.Create(data =>
            data.Building!.HasPipeInsulation = data.Building.HasHydraulicCompensation = true))!;

        // Each of the two measures takes off 5, and the 10 together lower the primary energy by 10
        // * 1.1 = 11.
        Assert.Equal(before.UltimateEnergyDemand - 5 - 5, after.UltimateEnergyDemand, 9);
        Assert.Equal(before.PrimaryEnergyDemand - (5 + 5) * 1.1, after.PrimaryEnergyDemand, 9);
    }

    [Fact]
    public void DecentralHotWaterBelongsToTheHouseButNotToItsHeating()
    {
        var central = Calculate(TestGebaeude.Create())!;
        var decentral = Calculate(TestGebaeude.Create(data => data.WaterData!.IsCentral = false))!;

        // Only the split changes: the total stays equal, while the heating's part falls by more
        // than 12.5.
        Assert.Equal(central.UltimateEnergyDemand, decentral.UltimateEnergyDemand);
        Assert.True(decentral.UltimateEnergyDemandHeating < central.UltimateEnergyDemandHeating - 12.5);
    }

    [Theory]
    [InlineData(80, 1, 2, 1)]
    [InlineData(80.0001, 2, 2, 1)]
    [InlineData(100, 2, 3, 2)]
    [InlineData(181.82, 4, 5, 3)]
    [InlineData(400, 8, 9, 3)]
    [InlineData(400.1, 9, 9, 3)]
    public void EnergyHasAClass(double energy, int primary, int end, int simple)
    {
        Assert.Equal(primary, CGebaeude.BewertungDena(energy));
        Assert.Equal(end, CGebaeude.BewertungDena2(energy));
        Assert.Equal(simple, CGebaeude.Bewertung1(energy));
    }

    [Theory]
    [InlineData(100, 75.0999984741211)]
    [InlineData(325, 59.29999923706055)]
    [InlineData(500, 43.5)]
    [InlineData(1500, 38.10000038147)]
    [InlineData(3000, 32.70000076294)]
    public void PlantValuesFollowTheArea(double area, double expected) =>
        Assert.Equal(expected, CAnlagenKennwerte.Convert(new CAnlagenKennwerte().Data7031ZentralVerteilung).Verluste(area), 10);

    private static EnergyContainer? Calculate(CGebaeudeData data) => new CVorgang { Data = data }.BerechneErgebnis();

    private static CAnlagen CalculatePlant(Action<CGebaeudeData> change)
    {
        var run = new CVorgang { Data = TestGebaeude.Create(change) };
        // The result is not needed, but Gebaeude and its plant are only there once the calculation
        // has run.
        run.BerechneErgebnis();
        return run.Gebaeude!.Anlagen;
    }
}
