/*
 * Checks that rooms and their components survive storage, that room numbers run through the whole
 * house, and that deletion takes dependent rows along. xUnit builds a new instance for each test,
 * so every test starts with its own database and one storey. The tests write through the model's
 * setters and read back by building a second AssistentRaum from the loaded row or by querying the
 * tables.
 */
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class AssistentRaumTests : IDisposable
{
    private readonly TestDatabase m_database = new();
    private readonly Guid m_haus = Guid.NewGuid();
    private readonly Guid m_geschoss;

    public AssistentRaumTests() => m_geschoss = AddGeschoss();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void ARoomComesBackWithItsComponents()
    {
        var raum = new AssistentRaum(m_geschoss) { Name = "Küche", Nutzungsart = RaumNutzungsArt.Kueche, Raumflaeche = 12.345m };
        var bauteil = raum.CreateBauteil();
        (bauteil.UWert, bauteil.Breite, bauteil.Hoehe) = (0.35, 4.5, 2.6);

        var loaded = new AssistentRaum(Manager.LoadDb(raum.UUID, "Raum"));
        Assert.Equal(
            ("Küche", 20, 1d, true, 12.345m),
            (loaded.Name, loaded.Temperatur, loaded.Luftwechselrate, loaded.Beheizt, loaded.Raumflaeche));
        // The column holds 2.6 in single precision, which is 2.59999990463257 when widened to
        // double.
        Assert.Equal(1, TestDatabase.Count("SELECT Raumhoehe = 2.59999990463257 FROM Raum"));
        Assert.Equal("AW | Außenluft | U-Wert: 0,35 W/m²K | 4,50 m x 2,60 m", Assert.Single(loaded.Bauteile).Info);
        Assert.Equal("AW - Außenwand", loaded.Bauteile[0].Beschreibung);
    }

    [Fact]
    public void AUsePresetsTheRoomButOnlyWhenItIsChosen()
    {
        var raum = new AssistentRaum(m_geschoss) { Nutzungsart = RaumNutzungsArt.unbeheizter_Vorratsraum };
        Assert.Equal((10, 0d, false), (raum.Temperatur, raum.Luftwechselrate, raum.Beheizt));
        raum.Nutzungsart = RaumNutzungsArt.benutzerdefiniert;
        Assert.Equal((20, 0.5, false), (raum.Temperatur, raum.Luftwechselrate, raum.Beheizt));

        raum.Temperatur = 17;
        // The use in the stored row would preset 20, so reading 17 back shows that loading applies
        // no preset.
        Assert.Equal(17, new AssistentRaum(Manager.LoadDb(raum.UUID, "Raum")).Temperatur);
    }

    [Fact]
    public void NumbersGoOnFromTheHighestInTheHouse()
    {
        var first = new AssistentRaum(m_geschoss);
        var upstairs = new AssistentRaum(AddGeschoss()) { RaumId = 7 };
        // The room upstairs holds 7, so the next one on the first storey gets 8, because the count
        // spans the house.
        Assert.Equal((0, 8), (first.RaumId, new AssistentRaum(m_geschoss).RaumId));
        Assert.Equal(7, upstairs.RaumId);
    }

    [Fact]
    public void ADeletedRoomTakesItsRowsAlong()
    {
        // This room stays, so a deletion that reaches too far would change the dump.
        new AssistentRaum(m_geschoss).CreateBauteil();
        var before = TestDatabase.Dump();
        var raum = new AssistentRaum(m_geschoss);
        raum.CreateBauteil();
        Manager.Insert2DB("Heizung", "Raum_CAD_UUID", raum.UUID.ToString());
        Manager.InsertObject(
            new dbCRUD { TableName = "HeizkreisRaum", Keys = ["Heizkreis_UUID", "Raum_UUID"], Values = ["", raum.UUID.ToString()] }, false);

        Assert.True(raum.Delete());
        Assert.Equal(before, TestDatabase.Dump());
    }

    /// <summary>
    /// Calls share m_haus, which puts the storeys of a test into one house; no Haus row is inserted
    /// for it.
    /// </summary>
    private Guid AddGeschoss() => Manager.Insert2DB("Geschoss", "Haus_UUID", m_haus.ToString());
}
