/*
 * Checks the building typology: one table of age classes for each pair of region and building
 * type. Tables gathers them through GetTypologieArray, and the checksums run over them in that
 * order. The other tests look up a class by its key or by year of construction, and check how open
 * classes, gaps between classes and unrecorded constructions are represented.
 */
using Xunit;
using static Pelvora.Catalogues.TervanaDaten;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Catalogues;

public class TypologieTests
{
    /// <summary>
    /// Region is the outer loop and building type the inner one, both in enum order. The checksums
    /// weigh by position, so a change to either enum can alter them without any change in the
    /// tables.
    /// </summary>
    private static readonly IReadOnlyList<Typologie_Data>[] Tables =
    [
        .. from region in Enum.GetValues<Tervana_Typologie>()
           from typ in Enum.GetValues<Typologie_GebaeudeTyp>()
           select GetTypologieArray(region, typ),
    ];

    [Fact]
    public void TheTablesAreWhole()
    {
        var rows = Tables.SelectMany(table => table).ToList();
        Assert.Equal((55, 343), (Tables.Count(table => table.Count > 0), rows.Count));
        // Kategorie is the key of the lookup within a table, so it must not occur twice there;
        // across tables it may repeat.
        Assert.All(Tables, table => Assert.Equal(table.Count, table.Select(row => row.Kategorie).Distinct().Count()));
        // Weighs the size of each table by its place, so a row moved to another table is noticed
        // although the total stays 343.
        Assert.Equal(9439, Checksum.Of(Tables.Select(table => (double)table.Count)));
        Assert.Equal(
            9164928057, Checksum.Of(rows.SelectMany(row => new[] { row.Kategorie, row.Bezeichnung, row.Baualter, row.Geschosse })));
        // Open classes end in the current year and would change the sum every year, so only
        // classes that ended earlier are counted.
        var closed = rows.Where(row => row.BaujahrBis < DateTime.Now.Year);
        // Each class adds its first year minus its last, such as 1900 - 1918 = -18, which is why
        // the sum is negative.
        Assert.Equal(-977243, Checksum.Of(closed.Select(row => (double)row.BaujahrVon - row.BaujahrBis)));
        Assert.Equal(11266376739, Checksum.Of(rows.SelectMany(Konstruktionen)));
    }

    [Fact]
    public void EachRowBelongsToItsTable()
    {
        Assert.All(TYPO_NRW_MFH, row => Assert.Equal(
            (Tervana_Typologie.Nordrhein_Westfalen, Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus), (row.Typologie, row.Gebaeudetyp)));
        Assert.Same(TYPO_HAM_EFH, GetTypologieArray(Tervana_Typologie.Hamburg, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend));
        Assert.Same(TYPO_SHO_SONST, GetTypologieArray(Tervana_Typologie.Schleswig_Holstein, Typologie_GebaeudeTyp.sonstige_Gebaeude));
        // Numbers cast to the enums stand in for keys without a table; the lookup must answer with
        // an empty list instead of an index error.
        Assert.Empty(GetTypologieArray((Tervana_Typologie)11, 0));
        Assert.Empty(GetTypologieArray(0, (Typologie_GebaeudeTyp)(-1)));
    }

    /// <summary>
    /// The years are stored apart from the text: "ab 1995" ends in 2007 here, and an empty text
    /// still has 1900 to 2000. The key is case-sensitive, and an unknown one gives a row with a
    /// null text and zero years, not an exception.
    /// </summary>
    [Theory]
    [InlineData(Tervana_Typologie.Deutschland, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend, "EFH_A", "bis 1918", 1900, 1918)]
    [InlineData(Tervana_Typologie.Niedersachsen, Typologie_GebaeudeTyp.Einfamilienhaus_Reihenhaus, "R90", "1983-1994", 1983, 1994)]
    [InlineData(Tervana_Typologie.Niedersachsen, Typologie_GebaeudeTyp.Einfamilienhaus_Reihenhaus, "R95", "ab 1995", 1995, 2007)]
    [InlineData(Tervana_Typologie.Sachsen, Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus, "c020", "bis 1870", 1800, 1870)]
    [InlineData(Tervana_Typologie.Mainz, Typologie_GebaeudeTyp.sonstige_Gebaeude, "A-Fachw", "", 1900, 2000)]
    [InlineData(Tervana_Typologie.Deutschland, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend, "efh_a", null, 0, 0)]
    public void AClassIsFoundByItsKey(
        Tervana_Typologie region, Typologie_GebaeudeTyp typ, string kategorie, string? baualter, int von, int bis)
    {
        var row = GetTypologie_Data(region, typ, kategorie);
        Assert.Equal((baualter, von, bis), (row.Baualter, row.BaujahrVon, row.BaujahrBis));
    }

    /// <summary>
    /// A year outside the classes still gets a row: 1930 lies before the oldest class and takes
    /// that one, and 1948 falls into a gap and takes the nearest.
    /// </summary>
    [Theory]
    [InlineData(Tervana_Typologie.Deutschland, Typologie_GebaeudeTyp.sonstige_Gebaeude, 1950, "N_MFH_D")]
    [InlineData(Tervana_Typologie.Deutschland, Typologie_GebaeudeTyp.sonstige_Gebaeude, 1930, "N_MFH_D")] // there is no older one
    [InlineData(Tervana_Typologie.Sachsen, Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus, 1948, "c080")] // none holds it
    public void AYearHasItsClassOrTheNearest(Tervana_Typologie region, Typologie_GebaeudeTyp typ, int baujahr, string kategorie) =>
        Assert.Equal(kategorie, GetTypologie_Data(region, typ, baujahr).Kategorie);

    [Theory]
    [InlineData(0)] // none recorded
    [InlineData(2016)] // of a new house
    public void AHouseWithoutAYearOfItsOwnHasTheNewestClass(int baujahr) => Assert.All(Tables, table =>
        Assert.Equal(table[^1], GetTypologie_Data(table[0].Typologie, table[0].Gebaeudetyp, baujahr)));

    [Fact]
    public void AnOpenClassReachesToThePresent()
    {
        var newest = TYPO_DEU_EFH[^1];
        Assert.Equal(("EFH_I", 1995, DateTime.Now.Year), (newest.Kategorie, newest.BaujahrVon, newest.BaujahrBis));
    }

    [Fact]
    public void ConstructionsKeepTheirTextsAndOrder()
    {
        var row = TYPO_BAY_EFH[0];
        // The text contains commas and ends with a comma and a blank, so it must be neither split
        // at commas nor trimmed.
        Assert.Equal("preußische Kappendecke, gemauert, mit Sandschüttung, ", row.KellerdeckeTypen[1]);
        // Texts and values differ in number, so an index into one list need not be valid in the
        // other.
        Assert.Equal((5, 3), (row.KellerdeckeTypen.Count, row.KellerdeckeWerte.Count));
        // The values are texts with a decimal comma, not numbers.
        Assert.Equal(["1,35", "0,95"], row.OGDeckeWerte);
    }

    [Fact]
    public void WhatIsNotRecordedIsAnEmptyList()
    {
        var row = TYPO_DEU_EFH[1];
        Assert.Empty(row.DachTypen);
        Assert.Empty(row.DachWerte);
        // Types can be recorded without values, so one list being filled says nothing about the
        // other. Missing ones are empty lists, not null, and can be enumerated without a check.
        Assert.Equal(["Innenwand an unbeheizten Raum", "Innenwand"], row.InnenwandTypen);
        Assert.Empty(row.InnenwandWerte);
    }

    /// <summary>
    /// Joins the ten lists of a row for the checksum. Their order here sets the weights, so
    /// rearranging them changes the expected sum.
    /// </summary>
    private static IEnumerable<string> Konstruktionen(Typologie_Data row) =>
        new[]
        {
            row.DachTypen, row.DachWerte, row.OGDeckeTypen, row.OGDeckeWerte, row.AussenwandTypen, row.AussenwandWerte,
            row.InnenwandTypen, row.InnenwandWerte, row.KellerdeckeTypen, row.KellerdeckeWerte,
        }.SelectMany(list => list);
}
