/*
 * Checks the radiator tables, the lookups by size and the sizes offered for selection. Table maps
 * a radiator kind to its catalogue table, which the tests compare by count, ids, checksums and
 * GUIDs. FindPlatte and FindGlied are then tried with sizes that exist and sizes that do not, and
 * the offered depths are compared with what FindGlied really finds.
 */
using Pelvora.Core;
using Xunit;
using static Pelvora.Catalogues.TervanaDaten;

namespace Pelvora.Tests.Catalogues;

public class HeizkoerperTests
{
    [Theory]
    [InlineData(EnumClasses.Radiatortyp.Guss, 16, 3001, 15564, 177890, 1768000)]
    [InlineData(EnumClasses.Radiatortyp.Platte, 538, 1001, 260603610.0, 475944550, 1864724991)]
    [InlineData(EnumClasses.Radiatortyp.Stahl, 9, 2001, 4540, 64410, 585000)]
    [InlineData(EnumClasses.Radiatortyp.Roehrenradiator, 63, 4001, 322688, 3724510, 26208000)]
    public void TheTablesAreWhole(EnumClasses.Radiatortyp art, int count, int firstId, double leistung, double masse, double exponent)
    {
        var rows = Table(art);
        // Ids must run without gaps from firstId in table order, which checks the number of rows
        // as well: 16 cast-iron rows run from 3001 to 3016.
        Assert.Equal(Enumerable.Range(firstId, count), rows.Select(row => row.Id));
        Assert.Equal(leistung, Checksum.Of(rows.Select(row => (double)row.Leistung)));
        // The factors 1, 2 and 3 keep the dimensions apart, so exchanging height and depth within
        // a row changes the sum.
        Assert.Equal(masse, Checksum.Of(rows.Select(row => Mm(row.Hoehe) + (2 * Mm(row.Laenge)) + (3 * Mm(row.Tiefe)))));
        // Scaling and rounding turn the exponents into whole numbers, so floating-point noise does
        // not reach the sum.
        Assert.Equal(exponent, Checksum.Of(rows.Select(row => Math.Round(row.Exponent * 1e4))));

        // The tables hold metres as floats: 0.16f times 1000 is about 159.999996 and becomes 160
        // only by rounding.
        static double Mm(float metres) => Math.Round(metres * 1e3);
    }

    [Fact]
    public void EveryRadiatorHasAGuidOfItsOwn()
    {
        var guids = Enum.GetValues<EnumClasses.Radiatortyp>().SelectMany(Table).Select(row => row.Guid);
        // 626 is the sum of the four tables, 16 + 538 + 9 + 63. Format B demands braces and
        // hyphens; a malformed GUID drops out and a repeated one counts once, so either makes the
        // number too small.
        Assert.Equal(626, guids.Where(guid => Guid.TryParseExact(guid, "B", out _)).Distinct().Count());
    }

    /// <summary>
    /// The output follows the length: type 22 at height 600 gives 1694 for 1000 mm and 677.6 for
    /// 400 mm. A size that is not made gives null, not the nearest match.
    /// </summary>
    [Theory]
    [InlineData(22, 600, 1000, 1694f)]
    [InlineData(22, 600, 400, 677.6f)]
    [InlineData(10, 350, 400, 174.4f)]
    [InlineData(12, 300, 1100, 792f)]
    [InlineData(12, 900, 3000, 5169f)]
    [InlineData(22, 350, 1100, null)] // not made in this length
    [InlineData(21, 300, 1000, null)]
    public void APanelIsFoundByTypeAndMillimetres(int typ, int hoehe, int laenge, float? leistung) =>
        Assert.Equal(leistung, FindPlatte(typ, hoehe, laenge)?.Leistung);

    /// <summary>
    /// The depth must fit the height: 110 is offered for cast iron of height 680 but finds nothing
    /// at 980. Sonderbauform has no table, so its lookup gives null.
    /// </summary>
    [Theory]
    [InlineData(EnumClasses.Radiatortyp.Guss, 980, 160, 154f)]
    [InlineData(EnumClasses.Radiatortyp.Guss, 680, 160, 111f)]
    [InlineData(EnumClasses.Radiatortyp.Guss, 980, 110, null)]
    [InlineData(EnumClasses.Radiatortyp.Stahl, 1000, 220, 154f)]
    [InlineData(EnumClasses.Radiatortyp.Roehrenradiator, 2500, 225, 403f)]
    [InlineData(EnumClasses.Radiatortyp.Sonderbauform, 980, 160, null)]
    public void ASectionIsFoundByKindAndMillimetres(EnumClasses.Radiatortyp art, int hoehe, int tiefe, float? leistung) =>
        Assert.Equal(leistung, FindGlied(art, hoehe, tiefe)?.Leistung);

    // A size offered without a radiator behind it would leave the old output standing.
    [Fact]
    public void EverySizeOfferedHasARadiator()
    {
        // Heights that share one index list are checked together, but each must match that list by
        // itself.
        Check(EnumClasses.Radiatortyp.Guss, Guss_Stahl_Tiefen, [280], Guss_280_Indizes);
        Check(EnumClasses.Radiatortyp.Guss, Guss_Stahl_Tiefen, [430, 580], Guss_430_580_Indizes);
        Check(EnumClasses.Radiatortyp.Guss, Guss_Stahl_Tiefen, [680, 880], Guss_680_880_Indizes);
        Check(EnumClasses.Radiatortyp.Guss, Guss_Stahl_Tiefen, [980], Guss_980_Indizes);
        Check(EnumClasses.Radiatortyp.Stahl, Guss_Stahl_Tiefen, [300], Stahl_300_Indizes);
        Check(EnumClasses.Radiatortyp.Stahl, Guss_Stahl_Tiefen, [450], Stahl_450_Indizes);
        Check(EnumClasses.Radiatortyp.Stahl, Guss_Stahl_Tiefen, [600, 1000], Stahl_600_1000_Indizes);
        Check(EnumClasses.Radiatortyp.Roehrenradiator, Radiator_Tiefen, [190], Radiator_190_Indizes);
        Check(EnumClasses.Radiatortyp.Roehrenradiator, Radiator_Tiefen, [260, 2500], Radiator_Rest_Indizes);

        // Compares in both directions: an offered depth without a radiator fails, and so does an
        // existing radiator whose depth is not offered. The found depths come in the order of
        // tiefen, so the indices must be in ascending order too.
        static void Check(EnumClasses.Radiatortyp art, IReadOnlyList<int> tiefen, int[] hoehen, IReadOnlyList<int> indizes) =>
            Assert.All(hoehen, hoehe => Assert.Equal(
                indizes.Select(index => tiefen[index]),
                tiefen.Where(tiefe => FindGlied(art, hoehe, tiefe) is not null)));
    }

    /// <summary>
    /// Kinds without a table give an empty list instead of an exception, because the GUID test runs
    /// through the whole enum.
    /// </summary>
    private static IReadOnlyList<Heizung_Data> Table(EnumClasses.Radiatortyp art) => art switch
    {
        EnumClasses.Radiatortyp.Guss => GUSS_HEIZUNGEN,
        EnumClasses.Radiatortyp.Platte => PLATTE_HEIZUNGEN,
        EnumClasses.Radiatortyp.Stahl => STAHL_HEIZUNGEN,
        EnumClasses.Radiatortyp.Roehrenradiator => ROHR_HEIZUNGEN,
        _ => [],
    };
}
