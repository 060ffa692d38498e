/*
 * Checks how catalogue files are read and how faults in them are reported. Texts in memory go
 * through CatalogueFile.Read under the name test.txt, and the typed accessors of the rows convert
 * the columns.
 */
using Pelvora.Catalogues;
using Pelvora.Core;
using Xunit;

namespace Pelvora.Tests.Catalogues;

public class CatalogueFileTests
{
    private const string Header = "# Test\nName|Kvs|Typ\n";

    [Fact]
    public void TextsKeepTheirBlanksAndNumbersTheirPoint()
    {
        // The empty line before the row must be skipped, or Assert.Single would fail.
        var row = Assert.Single(Read(Header + "\n Rohr, |6.3|DN25\n"));
        Assert.Equal(" Rohr, ", row.Text("Name"));
        Assert.Equal(6.3, row.Number<double>("Kvs"));
        Assert.Equal(EnumClasses.Tervana_Nennweite.DN25, row.Enum<EnumClasses.Tervana_Nennweite>("Typ"));
    }

    [Theory]
    [InlineData("a|6.3", "columns")]
    [InlineData("a|6,3|DN25", "Kvs")] // not 63
    [InlineData("a||DN25", "Kvs")]
    [InlineData("a|6.3|DN26", "Typ")]
    [InlineData("a|6.3|99", "Typ")]
    public void AFaultIsNamedWithItsPlace(string line, string place)
    {
        var error = Assert.Throws<InvalidDataException>(() =>
        {
            foreach (var row in Read(Header + "ok|1|DN25\n" + line))
                _ = (row.Number<double>("Kvs"), row.Enum<EnumClasses.Tervana_Nennweite>("Typ"));
        });
        Assert.Contains("test.txt, line 4", error.Message);
        Assert.Contains(place, error.Message);
    }

    private static IEnumerable<CatalogueRow> Read(string text) => CatalogueFile.Read("test.txt", new StringReader(text));
}
