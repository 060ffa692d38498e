/*
 * Reads site climate from a small tab-separated table and checks what CKlima holds afterwards. A
 * found site replaces the values, an unknown one leaves the defaults for the country, and a broken
 * row throws without changing them.
 */
using System.Globalization;
using Kvaro.Geometrie;
using Kvaro.Klima;
using Xunit;

namespace Pelvora.Tests.EnergyCheck;

public class KlimaTests
{
    /// <summary>
    /// The second row ends after four fields. It raises an error only when code 2020 asks for it;
    /// lookups of 10 and 3030 pass.
    /// </summary>
    private const string File = "1010\tNordstadt\t-\t3100,5\t190\t-\t-\t271,5\t156.5\t101\t226\n2020\tSüdstadt\t-\t3000";

    [Theory]
    [InlineData("de-DE")]
    [InlineData("en-US")]
    public void SiteIsReadWhateverTheLanguage(string culture)
    {
        // The first row mixes 3100,5 with 156.5, so both decimal marks must work under either
        // culture. The old culture is put back for whatever runs next on this thread.
        var previous = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            var klima = new CKlima();
            Assert.True(klima.LadeKlimaDaten("10", new StringReader(File)));

            Assert.Equal(("Nordstadt", 3100.5, 190), (klima.Ort, klima.Gradtage, klima.TageHeizperiode));
            Assert.Equal(271.5, klima.Strahlungsintensitaet(EAusrichtung.Sued));
            Assert.Equal(156.5, klima.Strahlungsintensitaet(EAusrichtung.West));
            Assert.Equal(226, klima.Strahlungsintensitaet(EAusrichtung.Keine));
        }
        finally
        {
            CultureInfo.CurrentCulture = previous;
        }
    }

    [Fact]
    public void UnknownSiteKeepsTheClimateOfTheCountry()
    {
        var klima = new CKlima();

        Assert.False(klima.LadeKlimaDaten("3030", new StringReader(File)));
        Assert.Equal(("3030", "Deutschland", 2900), (klima.PLZ, klima.Ort, klima.Gradtage));
    }

    [Theory]
    [InlineData(File, "line 2")]
    [InlineData("2020\tSüdstadt\t-\t3000\t190\t-\t-\t271\tviel\t101\t226", "viel")]
    public void BrokenLineIsReportedAndChangesNothing(string file, string expected)
    {
        var klima = new CKlima();

        // In the second case 3000, 190 and 271 precede the unreadable field, so a row must be
        // parsed completely before anything is stored.
        Assert.Contains(expected, Assert.Throws<FormatException>(() => klima.LadeKlimaDaten("2020", new StringReader(file))).Message);
        Assert.Equal(("Deutschland", 2900, 270), (klima.Ort, klima.Gradtage, klima.SolarSued));
    }
}
