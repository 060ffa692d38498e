/*
 * Checks the pump catalogue as a whole and its filter. The list is compared by distinct names, its
 * first and last rows and checksums over the columns; the filter is checked by the number of pumps
 * it leaves.
 */
using Pelvora.Catalogues;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Catalogues;

public class PumpenKatalogTests
{
    [Fact]
    public void TheListIsWhole()
    {
        var pumpen = PumpenKatalog.PumpList;
        Assert.Same(pumpen, PumpenKatalog.PumpList);
        Assert.Equal(473, pumpen.Select(pumpe => pumpe.Name).Distinct().Count());
        Assert.Equal(new("Biral A 12 2''x170mm", "Biral", Tervana_PumpenTyp.geregelt, Tervana_Nennweite.DN32, Energielabel.A), pumpen[0]);
        Assert.Equal(
            new("Wilo-TOP-S 30/7 3~", "Wilo-TOP-S", Tervana_PumpenTyp.einstellbar, Tervana_Nennweite.DN30, Energielabel.D), pumpen[472]);
        Assert.Equal(5125271913, Checksum.Of(pumpen.Select(pumpe => pumpe.Name)));
        // The enum columns are summed by their numeric values, so renumbering the members changes
        // these sums even if the catalogue stays the same.
        Assert.Equal(77075, Checksum.Of(pumpen.Select(pumpe => (double)pumpe.Typ)));
        Assert.Equal(441998, Checksum.Of(pumpen.Select(pumpe => (double)pumpe.Nennweite)));
        Assert.Equal(353638, Checksum.Of(pumpen.Select(pumpe => (double)pumpe.Energielabel)));
    }

    /// <summary>
    /// A null criterion is ignored, while Nennweite.None is a real value that 83 pumps carry. With
    /// no criterion at all the result is empty, not the whole list. Maker names must match exactly,
    /// including case, so wilo finds nothing.
    /// </summary>
    [Theory]
    [InlineData("Grundfos", Tervana_PumpenTyp.geregelt_einstellbar, Tervana_Nennweite.DN25, null, 23)]
    [InlineData("Wilo", null, null, null, 29)] // without the series Wilo-Star and Wilo-Top, which are makers of their own
    [InlineData(null, null, Tervana_Nennweite.None, null, 83)]
    [InlineData(null, null, null, Energielabel.A_PP, 9)]
    [InlineData("wilo", null, null, null, 0)]
    [InlineData(null, null, null, null, 0)]
    public void FiltersNarrowTheList(
        string? hersteller, Tervana_PumpenTyp? typ, Tervana_Nennweite? nennweite, Energielabel? energielabel, int count) =>
        Assert.Equal(count, PumpenKatalog.Filter(hersteller, typ, nennweite, energielabel).Count());
}
