/*
 * Checks the tables of mixers and special fittings, with a few rows compared exactly and the rest
 * covered by counts and position-weighted checksums.
 */
using Xunit;
using static Pelvora.Catalogues.TervanaDaten;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Catalogues;

public class EinbautenTests
{
    [Fact]
    public void MixersHoldPlainKvsValues()
    {
        Assert.Equal(14, MISCHER_DATEN.Count);
        Assert.Equal(new(Tervana_MischerTyp.None, Tervana_Nennweite.None, 0, "Keine Angaben"), MISCHER_DATEN[0]);
        Assert.Equal(new(Tervana_MischerTyp.Drei_Wege, Tervana_Nennweite.DN25, 6.3, "Drei-Wege-Mischer, DN 25, Kvs=6,3"), MISCHER_DATEN[3]);
        Assert.Equal(1237.5, Checksum.Of(MISCHER_DATEN.Select(row => row.Kvs)));
        Assert.Equal(3655120, Checksum.Of(MISCHER_DATEN.Select(row => row.Beschreibung)));
    }

    [Fact]
    public void FittingsHoldKvsValuesWidenedFromSinglePrecision()
    {
        Assert.Equal(new(Tervana_SondereinbauTyp.ohne_WMZ, "Schmutzfänger DN 15", 5), SONDEREINBAU_DATEN_OHNE_WMZ[0]);
        // This is 8.38 as a float widened to double; a plain double 8.38 would not be equal to it.
        Assert.Equal(8.380000114440918, SONDEREINBAU_DATEN_OHNE_WMZ[1].Kvs);
        Assert.Equal((18, 8), (SONDEREINBAU_DATEN_OHNE_WMZ.Count, SONDEREINBAU_DATEN_MIT_WMZ.Count));
        // The order matters: the rows with WMZ follow the 18 without, so their weights begin at
        // 19.
        var all = SONDEREINBAU_DATEN_OHNE_WMZ.Concat(SONDEREINBAU_DATEN_MIT_WMZ).ToList();
        // Checksum.Of rounds to one decimal, so the factor 100 keeps differences in the hundredths
        // visible.
        Assert.Equal(1542016, Checksum.Of(all.Select(row => 100 * row.Kvs)));
        Assert.Equal(10941322, Checksum.Of(all.Select(row => row.Beschreibung)));
    }
}
