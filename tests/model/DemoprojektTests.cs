/*
 * Opens the packaged sample project and checks that it is complete, that loading writes nothing,
 * and that its energy demand can be calculated. The constructor makes the first project of the
 * packaged database the current one; LoadHaus then loads its house, and the tests compare the
 * model with fixed numbers or the tables with a dump.
 */
using Pelvora.Energy;
using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>The sample project that comes with the program, opened as its first user does.</summary>
public sealed class DemoprojektTests : IDisposable
{
    private static readonly DataManager s_data = DataManager.Instance;

    private readonly TestProjekt m_test = new(TestDatabase.OpenPackaged);

    /// <summary>
    /// Field initializers run first, so the packaged database is already open when the list of
    /// projects is read.
    /// </summary>
    public DemoprojektTests() => s_data.Current_Projekt = s_data.Projekte[0];

    public void Dispose() => m_test.Dispose();

    [Fact]
    public void ItHasItsAddressesNotesAndPhotos()
    {
        var sample = s_data.Current_Projekt!;
        Assert.Equal("Demoprojekt", sample.Bezeichnung);
        Assert.NotEmpty(sample.Notizen);
        Assert.Equal(13, sample.Fotos.Count);
        Assert.All(
            [sample.Projektadresse, sample.Bauherr, sample.Planer, sample.Sachbearbeiter],
            adresse => Assert.False(string.IsNullOrEmpty(adresse.Ort)));
    }

    [Fact]
    public void OpeningItsHouseMakesNothingNew()
    {
        var before = TestDatabase.Dump();
        var haus = s_data.LoadHaus();

        // Loading fills in rows that a house lacks, so an unchanged dump proves that the sample
        // comes with all of them.
        Assert.Equal(before, TestDatabase.Dump());
        Assert.All(haus.Erdgeschoss.GeschossWaende.Take(4), wand => Assert.NotEmpty(wand.WandFenster));
    }

    [Fact]
    public void ItHasACompleteHouse()
    {
        var haus = s_data.LoadHaus();

        Assert.Equal([1, 2], haus.Geschosse.Keys);
        Assert.Equal(2.2, haus.Keller!.LichteRaumHoehe);
        Assert.Equal((Dachtypen.Satteldach, 0.5), (haus.Dach.Dachtyp, haus.DachDrempelHoehe));
        // Length 12.4 times height 2.5 over two storeys gives 62, less eight windows of 1.4 by
        // 1.1, which is 12.32, leaving 49.68. The next assert shows where the eight come from: two
        // entries of four each.
        Assert.Equal(12.4 * 2.5 * 2 - 8 * 1.4 * 1.1, haus.NutzbareAFlaeche, 6);
        Assert.Equal([4, 4], haus.GetWallByType(WandTypen.A_Seite)!.WandFenster.Select(fenster => fenster.Anzahl));
        Assert.Equal(1956, s_data.Current_Bauteile!.Baujahr);
        Assert.Equal(3, s_data.Current_Anlagentechnik!.Verbraeuche.Count);
    }

    [Fact]
    public void ItsStoreysAndRoofsStandWhereThoseOfAnyOtherHouseDo()
    {
        var sample = Places(s_data.LoadHaus());
        s_data.Current_Projekt = m_test.Projekt;
        var other = s_data.LoadHaus();
        // A new house has one full storey and the sample has two, so one is added to compare equal
        // numbers of rows.
        other.AddFloor();
        Assert.Equal(Places(other), sample);

        // Gives the placement of storeys and roofs as text. The rows are sorted by height and
        // carry no ids, so two different houses can be compared directly.
        static string Places(Haus haus) => string.Concat(new[] { "Geschoss", "Dach" }.Select(table => TestDatabase.Rows(
            $"SELECT PositionX, PositionY, PositionZ, RotationX, RotationY, RotationZ, ScaleX, ScaleY, ScaleZ FROM {table} " +
            $"WHERE Haus_UUID = '{haus.UUID}' ORDER BY PositionY")));
    }

    [Fact]
    public async Task ItsEnergyDemandIsCalculatedFromWhatWasEntered()
    {
        // Without a loaded house there is nothing to calculate from, and the result is null
        // instead of an exception.
        Assert.Null(KvaroCalc.CreateInput(s_data)); // before the capture has begun
        s_data.LoadHaus();

        var input = KvaroCalc.CreateInput(s_data)!;
        var result = await new KvaroCalc(_ => { }).Calc(input, TestContext.Current.CancellationToken);

        Assert.Equal((12.4 * 8.6, 2, 1956, "96049"), (input.Grundflaeche, input.AnzahlEtagen, input.Baujahr, input.Owner.PostCode));
        Assert.Equal((2840, 2023), (input.Verbraeuche[0].Verbrauchswert, input.Verbraeuche[0].Periode_Von.Year));
        // Only a lower bound is checked, so the test shows that a plausible demand comes out, not
        // that its exact value is right.
        Assert.True(result.Bedarf!.UltimateEnergyDemand > 100);
    }
}
