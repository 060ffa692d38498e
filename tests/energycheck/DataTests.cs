/*
 * Checks the data the calculation starts from: the default settings, the CO2 factor of an energy
 * source and the reading of insulation layers from keyed arrays.
 */
using Kvaro;
using Kvaro.Data;
using Kvaro.Data.Gebauede;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Tests.EnergyCheck;

public class DataTests
{
    [Fact]
    public void SettingsNameNoHostAddressOrSecretUntilTheyAreSet()
    {
        var values = new Config().Values;

        // The count pins the set of settings, so adding or removing one means changing this number
        // too.
        Assert.Equal(72, values.Count);
        Assert.All(["Secret", "Klimadaten_Hostname", "MailSmtp", "MailTo", "MailFrom"], key => Assert.Equal("", values[key]));
    }

    [Theory]
    [InlineData(SourceType.Electricity, 0.605)]
    [InlineData(SourceType.WoodPellets, 0.045)]
    [InlineData(SourceType.Coal, 0)]
    public void SourceHasACo2Factor(SourceType source, double expected) =>
        Assert.Equal(expected, new CHeatingData { Source = source }.GetCo2Factor(new Config()));

    [Fact]
    public void InsulationLayersAreReadByStoreyAndComponent()
    {
        var storey = new CStoreyData();
        storey.loadInsulationData(new WallLayers(), "3");

        // The three arrays are read in parallel, and their first entries form one layer.
        var layer = Assert.Single(storey.InsulationWall);
        Assert.Equal((2, 0.125, 0.32), (layer.Type, layer.Thickness, layer.UValue));
        Assert.Empty(storey.InsulationCeilling);
    }

    private sealed class WallLayers : CData
    {
        /// <summary>
        /// The key names the storey, here 3, and the component, with OU for the wall. Other keys
        /// give an empty list, so the ceiling stays without layers. "3.2e-1" shows that exponents
        /// must be read too, as 0.32.
        /// </summary>
        public override IReadOnlyList<string> GetArrayVal(string key) => key switch
        {
            "ST_3_OU_ITY" => ["2"],
            "ST_3_OU_ITH" => ["0.125"],
            "ST_3_OU_IUV" => ["3.2e-1"],
            _ => [],
        };
    }
}
