using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class DeleteProjektTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void EverythingOfOneProjectGoesAndNothingElse()
    {
        AddProject();
        Manager.Insert2DB("Adresse", "Projekt_UUID", Guid.NewGuid().ToString()); // the user's own, of no project
        Manager.Insert2DB("Heizkreis", "Haus_UUID", ""); // of no house
        var before = TestDatabase.Dump();
        var projekt = AddProject();
        // A row without a Guid, as a failed insert once left it, must not draw in those without a parent.
        var broken = Manager.Insert2DB("Haus", "Projekt_UUID", projekt.ToString());
        Manager.Save2DB("UUID", "", "Haus", broken, false);

        Manager.DeleteProjekt(projekt);

        Assert.Equal(before, TestDatabase.Dump());
    }

    [Fact]
    public void OneRefusedRowKeepsTheWholeProject()
    {
        var projekt = AddProject();
        TestDatabase.Execute("CREATE TRIGGER nein BEFORE DELETE ON Verteiler BEGIN SELECT RAISE(ABORT, 'nein'); END");
        var before = TestDatabase.Dump();

        var failure = Assert.Throws<SqliteException>(() => Manager.DeleteProjekt(projekt));

        Assert.Contains("nein", failure.Message);
        Assert.Equal(before, TestDatabase.Dump());
        TestDatabase.Execute("DROP TRIGGER nein");
        Manager.DeleteProjekt(projekt);
        Assert.Equal("", TestDatabase.Dump());
    }

    [Fact]
    public void StoreyGoesWithItsWallsAndRoomsAndItsHouseStays()
    {
        var haus = Manager.Insert2DB("Haus", "Projekt_UUID", AddProject().ToString());
        var before = TestDatabase.Dump();
        var geschoss = Manager.Insert2DB("Geschoss", "Haus_UUID", haus.ToString());
        Manager.Insert2DB("Fenster", "Wand_UUID", Manager.Insert2DB("Wand", "Geschoss_UUID", geschoss.ToString()).ToString());
        Manager.Insert2DB("Bauteil_Tervana", "Raum_UUID", Manager.Insert2DB("Raum", "Geschoss_UUID", geschoss.ToString()).ToString());

        Manager.DeleteWithChildren("Geschoss", geschoss);

        Assert.Equal(before, TestDatabase.Dump());
    }

    [Fact]
    public void WhatOnlyNamesADeletedPartStays()
    {
        var projekt = AddProject();
        Guid Add(string table, string parentColumn, Guid parent) => Manager.Insert2DB(table, parentColumn, parent.ToString());

        var haus = Add("Haus", "Projekt_UUID", projekt);
        var geschoss = Add("Geschoss", "Haus_UUID", haus);
        var wand = Add("Wand", "Raum_UUID", Add("Raum", "Geschoss_UUID", geschoss));
        var (tuer, heizung) = (Add("Tuer", "Wand_UUID", wand), Add("Heizung", "Wand_UUID", wand));
        var before = TestDatabase.Count("SELECT count(*) FROM Heizung");
        var heizkreis = Add("Heizkreis", "Haus_UUID", haus);
        Manager.Save2DB("Heizkreis_UUID", heizkreis, "Heizung", heizung, false);

        Manager.DeleteWithChildren("Heizkreis", heizkreis);
        Assert.Equal(before, TestDatabase.Count("SELECT count(*) FROM Heizung"));

        // Left without its wall, the door is still the project's.
        Manager.Save2DB("Wand_CAD_UUID", wand, "Tuer", tuer, false);
        Manager.Save2DB("Wand_UUID", Guid.Empty, "Tuer", tuer, false);
        Manager.DeleteProjekt(projekt);
        Assert.Equal("", TestDatabase.Dump());
    }

    [Fact]
    public void ADoorBetweenTwoRoomsGoesWithEither()
    {
        var geschoss = Manager.Insert2DB("Geschoss", "Haus_UUID", Manager.Insert2DB("Haus", "Projekt_UUID", AddProject().ToString()).ToString());
        var before = TestDatabase.Dump();
        var raeume = new Guid[2];
        var tuer = Guid.Empty;
        foreach (var (index, column) in ((string[])["Wand_UUID", "Wand2_UUID"]).Index())
        {
            raeume[index] = Manager.Insert2DB("Raum", "Geschoss_UUID", geschoss.ToString());
            var wand = Manager.Insert2DB("Wand", "Raum_UUID", raeume[index].ToString());
            if (index == 0)
                tuer = Manager.Insert2DB("Tuer", column, wand.ToString());
            else
                Manager.Save2DB(column, wand, "Tuer", tuer, false);
        }

        Manager.DeleteWithChildren("Raum", raeume[1]);
        Assert.Equal(0, TestDatabase.Count($"SELECT count(*) FROM Tuer WHERE UUID = '{tuer}'"));
        Manager.DeleteWithChildren("Raum", raeume[0]);
        Assert.Equal(before, TestDatabase.Dump());
    }

    /// <summary>A project with a row for every way in which one can belong to it.</summary>
    private static Guid AddProject()
    {
        using var transaction = Manager.OpenTransaction();
        var projekt = Manager.Insert2DB("Projekt", "", "");

        Guid Add(string table, string parentColumn, Guid parent) => Manager.Insert2DB(table, parentColumn, parent.ToString());

        Add("Adresse", "Projekt_UUID", projekt);
        Add("Notiz", "Projekt_UUID", projekt);
        Add("ProjektState", "Projekt_UUID", projekt);
        Add("Media", "Owner_UUID", projekt);
        var haus = Add("Haus", "Projekt_UUID", projekt);
        Add("Bauteil", "Haus_UUID", haus);
        Add("Verbrauch", "Anlagentechnik_UUID", Add("Anlagentechnik", "Haus_UUID", haus));
        var geschoss = Add("Geschoss", "Haus_UUID", haus);
        Add("Fenster", "Wand_UUID", Add("Wand", "Geschoss_UUID", geschoss));
        Add("Wand", "Geschoss_UUID", Add("Dach", "Haus_UUID", haus));
        var raum = Add("Raum", "Geschoss_UUID", geschoss);
        Add("Bauteil_Tervana", "Raum_UUID", raum);
        Add("Heizung", "Raum_CAD_UUID", raum);
        var raumWand = Add("Wand", "Raum_UUID", raum);
        foreach (var table in (string[])["Fenster", "Tuer", "Heizung"])
        {
            Add(table, "Wand_UUID", raumWand);
            Add(table, "Vorlage_Haus_UUID", haus);
        }

        Add("Heizkreispumpe", "Waermeerzeuger_UUID", Add("Waermeerzeuger", "Haus_UUID", haus));
        var heizkreis = Add("Heizkreis", "Haus_UUID", haus);
        foreach (var table in (string[])["Heizkreispumpe", "Verteiler", "Sondereinbau"])
            Add(table, "Heizkreis_UUID", heizkreis);
        List<string?> link = [heizkreis.ToString(), raum.ToString()];
        Manager.InsertObject(new dbCRUD { TableName = "HeizkreisRaum", Keys = ["Heizkreis_UUID", "Raum_UUID"], Values = link }, false);
        transaction.Commit();
        return projekt;
    }
}
