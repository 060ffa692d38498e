using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

/// <summary>The database that new users start with. When one of these fails: <c>dotnet run --project tools/packdb</c>.</summary>
public sealed class PackagedDatabaseTests
{
    private const string Schema = "SELECT sql FROM sqlite_master WHERE sql IS NOT NULL AND name NOT LIKE 'sqlite%' ORDER BY name";

    private static DbManager Manager => TestDatabase.Manager;

    [Fact]
    public void ItHasTheCurrentSchema()
    {
        using var database = new TestDatabase();
        var path = Path.Combine(database.Folder, "packaged.sdb");
        using (var file = File.Create(path))
            TestDatabase.OpenPackaged()!.CopyTo(file);

        var packaged = new SqliteDatabase(path);
        Assert.Equal(TestDatabase.Count("PRAGMA user_version"), packaged.ExecuteQuery("PRAGMA user_version").Rows[0]["user_version"]);
        Assert.Equal(Texts(Manager.SqliteConnection), Texts(packaged));
        packaged.Close();
    }

    [Fact]
    public void ItCarriesTheSampleProjectAndNothingElse()
    {
        using var database = new TestDatabase(TestDatabase.OpenPackaged);
        var projekt = Guid.Parse("a5e0d1cc-d8bb-4e42-aab5-fbf12ec0d229");
        Assert.Equal("Demoprojekt", Manager.LoadDb(projekt, "Projekt").GetText("Bezeichnung"));
        Assert.Equal([0, 1, 2, 3], Manager.LoadDbByForeignKey("Adresse", "Projekt_UUID", projekt).Select(row => row.GetInt("AdressTyp")));
        var photos = Manager.LoadDbByForeignKey("Media", "Owner_UUID", projekt);
        Assert.Equal(13, photos.Count(row => row.GetBlob("Content") is [0xFF, 0xD8, ..])); // as every JPEG begins

        Manager.DeleteProjekt(projekt);
        Assert.Equal("", TestDatabase.Dump());
    }

    private static IEnumerable<string> Texts(SqliteDatabase database) =>
        database.ExecuteQuery(Schema).Rows.Select(row => row.GetText("sql")!);
}
