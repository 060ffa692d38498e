/*
 * Checks the selection lists of TervanaDaten and the picker entries built from them. Reflection
 * gathers the list properties, so a new one is included without a change here, and checksums guard
 * their contents. The other tests compare chosen picker entries, their stored values and their
 * German or English texts.
 */
using System.Reflection;
using Pelvora.Catalogues;
using Pelvora.Core;
using Xunit;
using static Pelvora.Catalogues.TervanaDaten;

namespace Pelvora.Tests.Catalogues;

public class AuswahllistenTests
{
    [Fact]
    public void EveryListIsReadOnceAndUnchanged()
    {
        // The typology tables are left out here because they are not selection lists; the identity
        // check below still covers them.
        var lists = typeof(TervanaDaten).GetProperties()
            .Where(property => property.PropertyType != typeof(IReadOnlyList<Typologie_Data>))
            .ToDictionary(property => property.Name, Read);
        // Counts the file's rows whose Liste column names one of the properties, so a misspelt
        // list name lowers the count.
        Assert.Equal(90, CatalogueFile.Read("auswahllisten.txt").Count(row => lists.ContainsKey(row.Text("Liste"))));
        // Reading a property twice must give the same object, which rules out building the list
        // anew on each access.
        Assert.All(typeof(TervanaDaten).GetProperties(), property => Assert.Same(Read(property), Read(property)));
        Assert.Equal(48585033, Checksum.Of(Entries<string>()));
        Assert.Equal(769440, Checksum.Of(Entries<int>().Select(number => (double)number)));

        // Checksum weighs entries by position, so the lists are joined in ordinal name order,
        // which depends neither on reflection order nor on culture. A new list shifts the weights
        // of the entries after it.
        IEnumerable<T> Entries<T>() =>
            lists.OrderBy(list => list.Key, StringComparer.Ordinal)
                .Select(list => list.Value).OfType<IReadOnlyList<T>>().SelectMany(list => list);

        static object Read(PropertyInfo property) => property.GetValue(null)!;
    }

    [Fact]
    public void PickersOfferTheChosenPositionsInOrder()
    {
        Assert.Equal(
            ["Anderer Hersteller", "Danfoss", "Heimeier", "Honeywell / MNG", "Oventrop"],
            Texts(ResolveArraysToList(Ventil_HK_Hersteller, Ventil_HK_DN_Vorlauf_Hersteller_Indizes)));
        Assert.Equal(
            ["Automatisch", "RA-N", "RA-UN", "RA-N(20 UK)"],
            Texts(ResolveArraysToList(Ventil_HK_Typen_Danfoss, Danfoss_HK_DN20_Vorlauf_Indizes)));
        Assert.Equal(
            ["300 mm", "400 mm", "500 mm", "600 mm", "750 mm", "900 mm"],
            Texts(ResolveArraysToList(Platte_Hoehen, Platte_12_Indizes, " mm")));
        // The unit goes into the text alone; the stored value stays the number 110.
        Assert.Equal(110, ResolveArraysToList(Guss_Stahl_Tiefen, Guss_680_880_Indizes, " mm")[0].value);
        Assert.Empty(ResolveArraysToList(Platte_Hoehen, [], " mm"));
    }

    [Fact]
    public void FixedListsHoldStoredValuesAndTheirTexts()
    {
        Assert.Equal((280, "280 mm"), (Guss_Hoehen[0].value, Guss_Hoehen[0].i18n_text.en));
        Assert.Equal((10, "10"), (Platte_Typen[0].value, Platte_Typen[0].i18n_text.de));
        Assert.Equal(["DN 10 (3/8'')", "DN 15 (1/2'')", "DN 20 (3/4'')"], Texts(Ventil_HK_Anschluesse_DN));
        // Assert.Single also fails if a second connection size is added to this list.
        Assert.Equal(EnumClasses.VentilGroesse.DN_15_1_2, Assert.Single(Ventil_HK_Anschluesse_Ventileinsatz).value);
    }

    // Projects store these texts; with an ordinary blank they would no longer be found.
    [Fact]
    public void FourOventropTypesHoldANoBreakSpace() =>
        Assert.Equal(
            ["ADV\u00A06", "AV\u00A06", "AV\u00A09", "RFV\u00A06"], Ventil_HK_Typen_Oventrop.Where(typ => typ.Contains('\u00A0')));

    private static IEnumerable<string> Texts(IEnumerable<FieldProperty> items) => items.Select(item => item.i18n_text.de);
}
