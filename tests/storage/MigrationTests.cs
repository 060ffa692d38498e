using Pelvora.Core;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class MigrationTests : IDisposable
{
    private const string Columns =
        "SELECT t.name || '.' || c.name || ' ' || c.type FROM sqlite_master t, pragma_table_info(t.name) c " +
        "WHERE t.type = 'table' ORDER BY 1";

    private const string Version = "PRAGMA user_version";

    private const string Indexes = "SELECT name FROM sqlite_master WHERE type = 'index' AND sql IS NOT NULL ORDER BY 1";

    private readonly TestDatabase m_database = new();
    private readonly int m_currentVersion = TestDatabase.Count(Version);

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void AnOlderFileGetsTheCurrentSchemaAndKeepsItsRows(int version)
    {
        var schema = Texts(Columns).Concat(Texts(Indexes)).ToList();
        UseOldFile(version);
        Manager.InitDBConnection(m_database.Folder);
        var before = TestDatabase.Dump().Split('\n');
        Manager.Close();

        m_database.Open();

        Assert.Equal(schema, Texts(Columns).Concat(Texts(Indexes)));
        Assert.Equal(m_currentVersion, TestDatabase.Count(Version));
        Assert.Equal(["1", "1"], Texts("SELECT AufnahmeTyp FROM Projekt"));
        var after = TestDatabase.Dump().Split('\n');
        Assert.Equal(before.Length, after.Length);
        foreach (var (old, updated) in before.Zip(after).Where(rows => !rows.First.StartsWith("Media", StringComparison.Ordinal)))
            Assert.Subset(updated.Split("; ").ToHashSet(), old.Split("; ").ToHashSet());
        if (version < 5)
            Assert.Equal("a Projekt_UUID a OwnerType a Content 1|b Projekt_UUID b OwnerType b Content 1",
                TestDatabase.Rows("SELECT Owner_UUID, OwnerType, Content, MimeType FROM Media ORDER BY ID"));
    }

    [Fact]
    public void ATableThatAnOlderProgramFailedToMakeIsAdded()
    {
        TestDatabase.Execute("DROP TABLE Sondereinbau");
        Manager.Close();
        m_database.Open();
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Sondereinbau"));
    }

    [Fact]
    public void AFailedStepIsUndoneAndTriedAgainAtTheNextStart()
    {
        UseOldFile(3);
        Manager.InitDBConnection(m_database.Folder);
        TestDatabase.Execute("CREATE TABLE Media_temp (n)"); // in the way of the photos' step
        Assert.False(Manager.UpdateDB());
        Assert.Equal(4, TestDatabase.Count(Version));
        Assert.Equal(2, TestDatabase.Count("SELECT count(Projekt_UUID) FROM Media"));

        TestDatabase.Execute("DROP TABLE Media_temp");
        Assert.True(Manager.UpdateDB());
        Assert.Equal(2, TestDatabase.Count("SELECT count(Owner_UUID) FROM Media"));
    }

    [Fact]
    public async Task ACopyIsKeptUntilALaterRunHasFoundTheFileUpToDate()
    {
        UseOldFile(2);
        m_database.Open();
        await Manager.TidyUpAsync();
        var copy = new SqliteDatabase(Directory.GetFiles(m_database.Folder, "*.vor-update").Single());
        Assert.Equal(2, copy.ExecuteQuery("PRAGMA user_version").Rows[0]["user_version"]);
        copy.Close();
        Manager.Close();

        m_database.Open();
        await Manager.TidyUpAsync();
        Assert.Empty(Directory.GetFiles(m_database.Folder, "*.vor-update"));
    }

    [Fact]
    public void TheHeatedFlagOfOldRoomsIsRepairedOnceAndCountsAsAnEditOfTheirProjects()
    {
        SettingsManager.Instance.DBFixRaumBool = false;
        foreach (var heated in (string[])["True", "False", "1"])
        {
            var haus = Manager.Insert2DB("Haus", "Projekt_UUID", Manager.Insert2DB("Projekt", "", "").ToString());
            var raum = Manager.Insert2DB("Raum", "Geschoss_UUID", Manager.Insert2DB("Geschoss", "Haus_UUID", haus.ToString()).ToString());
            Manager.Save2DB("Beheizt", heated, "Raum", raum, false);
        }

        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        Assert.True(Manager.FixDB());
        Assert.Equal(["0", "0", "1"], Texts("SELECT StampEdit = 'never' FROM Projekt ORDER BY ID"));
        TestDatabase.Execute("UPDATE Raum SET Name = 'True', Beheizt = 'True' WHERE ID = 3");
        Assert.True(Manager.FixDB());
        Assert.Equal(["1", "0", "True"], Texts("SELECT Beheizt FROM Raum ORDER BY ID"));
    }

    private void UseOldFile(int version)
    {
        Manager.Close();
        File.Delete(m_database.FilePath);
        OldDatabase.Write(m_database.FilePath, version);
    }

    private static List<string> Texts(string query) =>
        [.. Manager.SqliteConnection.ExecuteQuery(query).Rows.Select(row => row.GetText(row.Single().Key) ?? "")];
}
