using System.Reflection;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Xunit;
using Record = Pelvora.Model.Record;

namespace Pelvora.Tests.Storage;

public sealed class DbManagerTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    /// <summary>Whoever adds a stored value to a record also adds its column, in DbManager.Migration.cs.</summary>
    [Fact]
    public void ANewFileHasAColumnForEveryStoredValue()
    {
        var tables = Manager.SqliteConnection.ExecuteQuery(
            "SELECT t.name AS tabelle, c.name AS spalte FROM sqlite_master t, pragma_table_info(t.name) c WHERE t.type = 'table'").Rows
            .ToLookup(column => column.GetText("tabelle")!, column => column.GetText("spalte")!);
        var records = typeof(Record).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Record)) && tables.Contains(type.Name)).ToList();
        Assert.Contains(typeof(Haus), records);
        Assert.All(records, record => Assert.Empty(record.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Select(property => (property.Name, property.GetCustomAttribute<ColumnAttribute>()))
            .Where(property => property.Item2 is not null)
            .Select(property => property.Item2!.Name ?? property.Name)
            .Except(tables[record.Name], StringComparer.OrdinalIgnoreCase)));
    }

    [Fact]
    public void AnyTextComesBackFromEveryTextColumn()
    {
        var text = "Haus 'Müller'; DROP TABLE Projekt; -- \"?\" \r\n\t🏠 \0 " + new string('ß', 100_000);
        var columns = Manager.SqliteConnection.ExecuteQuery(
            "SELECT t.name AS tabelle, c.name AS spalte, c.type AS typ FROM sqlite_master t, pragma_table_info(t.name) c " +
            "WHERE t.type = 'table' AND t.name NOT IN ('AppChanges', 'HeizkreisRaum') AND c.name NOT LIKE '%UUID'").Rows;
        var textColumns = columns.Where(column => column.GetText("typ") is "TEXT" or ['V', ..]);
        foreach (var table in textColumns.GroupBy(column => column.GetText("tabelle")!))
        {
            var parent = table.Key is "Adresse" or "Notiz" ? "Projekt_UUID" : "";
            var row = Manager.Insert2DB(table.Key, parent, Guid.NewGuid().ToString());
            Manager.Save2DB(table.First().GetText("spalte")!, "", table.Key, row, false);
            Assert.Equal("", Manager.LoadDb(row, table.Key).GetText(table.First().GetText("spalte")!));
            foreach (var column in table)
                Manager.Save2DB(column.GetText("spalte")!, text, table.Key, row, false);

            var loaded = Manager.LoadDb(row, table.Key);
            Assert.All(table, column => Assert.Equal(text, loaded.GetText(column.GetText("spalte")!)));
        }
    }

    [Fact]
    public void AChangeStampsItsRowAndTheOpenProject()
    {
        var projekt = Manager.Insert2DB("Projekt", "", "");
        var haus = Manager.Insert2DB("Haus", "Projekt_UUID", projekt.ToString());
        Manager.EditedProject = () => projekt;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = ''");
        TestDatabase.Execute("UPDATE Haus SET StampEdit = ''");

        Manager.Save2DB("Baujahr", 1968, "Haus", haus, pInitDBValues: true);
        Manager.Save2DBWithoutEdit("Baujahr", "1970", "Haus", haus, false);
        Assert.Equal(1970, Manager.LoadDb(haus, "Haus").GetInt("Baujahr"));
        Assert.Null(Manager.LoadDb(haus, "Haus").GetDate("StampEdit"));

        MainManager.Instance.InitPhase = true;
        Manager.Save2DB("Baujahr", 1971, "Haus", haus, false);
        MainManager.Instance.InitPhase = false;
        Assert.NotNull(Manager.LoadDb(haus, "Haus").GetDate("StampEdit"));
        Assert.Null(Manager.LoadDb(projekt, "Projekt").GetDate("StampEdit"));

        Manager.Save2DB("Baujahr", 1972, "Haus", haus, false);
        Assert.NotNull(Manager.LoadDb(projekt, "Projekt").GetDate("StampEdit"));
    }

    [Fact]
    public void ARefusedRowOrValueIsAnErrorForTheCaller()
    {
        var projekt = Manager.Insert2DB("Projekt", "", "");
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON Haus BEGIN SELECT RAISE(ABORT, 'voll'); END");
        TestDatabase.Execute("CREATE TRIGGER fest BEFORE UPDATE ON Projekt BEGIN SELECT RAISE(ABORT, 'fest'); END");

        Assert.Throws<SqliteException>(() => Manager.Insert2DB("Haus", "Projekt_UUID", projekt.ToString()));
        Assert.Throws<SqliteException>(() => Manager.Save2DB("Kennung", "A 1", "Projekt", projekt, false));
        Assert.False(Manager.Delete(new dbCRUD { TableName = "Projekt" })); // names no row: not the whole table
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Projekt"));
    }

    [Fact]
    public void ChildrenAreSelectedInOrderAndDeletedByParent()
    {
        var haus = Guid.NewGuid();
        foreach (var number in (int[])[3, 1, 2])
            Manager.Save2DB("SortNum", number, "Geschoss", Manager.Insert2DB("Geschoss", "Haus_UUID", haus.ToString()), false);
        var other = Manager.Insert2DB("Geschoss", "Haus_UUID", Guid.NewGuid().ToString());

        Assert.Equal([1, 2, 3], Manager.LoadGeschosse(haus, "SortNum").Select(row => row.GetInt("SortNum")));
        Assert.True(Manager.Delete(dbCRUD.Children("Geschoss", "Haus_UUID", haus)));
        Assert.Equal([other], Manager.SelectTable(new dbCRUD { TableName = "Geschoss" })!.Rows.Select(row => row.GetGuid("UUID")));
    }

    [Fact]
    public void ALinkHasNoGuidOfItsOwn()
    {
        Guid heizkreis = Guid.NewGuid(), raum = Guid.NewGuid();
        var link = new dbCRUD
        {
            TableName = "HeizkreisRaum",
            Keys = ["Heizkreis_UUID", "Raum_UUID"],
            Values = [heizkreis.ToString(), raum.ToString()],
        };
        Assert.Equal(Guid.Empty, Manager.InsertObject(link, false));
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM HeizkreisRaum"));
        Assert.True(Manager.DeleteHeizkreisRaum(heizkreis, raum));
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM HeizkreisRaum"));
    }
}
