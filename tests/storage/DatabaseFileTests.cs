using System.Text;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class DatabaseFileTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void AnUnreadablePackagedFileIsAFailureAndLeavesNothingBehind()
    {
        Manager.Close();
        File.Delete(m_database.FilePath);
        Manager.PackagedDatabase = () => new MemoryStream(Encoding.ASCII.GetBytes(new string('x', 5000)));

        Assert.False(Manager.InitDBConnection(m_database.Folder));
        Assert.False(Manager.IsConnectionOpen);
        Assert.False(File.Exists(m_database.FilePath));
    }

    [Fact]
    public void AFileThatIsNoDatabaseIsRefusedAndKept()
    {
        Manager.Close();
        File.WriteAllText(m_database.FilePath, new string('x', 5000));
        Assert.False(Manager.InitDBConnection(m_database.Folder));
        Assert.False(Manager.IsConnectionOpen);
        Assert.Equal(5000, new FileInfo(m_database.FilePath).Length);
    }

    [Fact]
    public void AResetStartsAnewAndAFailedOneKeepsEverything()
    {
        Manager.Insert2DB("Projekt", "", "");
        Manager.PackagedDatabase = () => new MemoryStream(new byte[100]);
        Assert.False(Manager.ResetDB());
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Projekt"));

        Manager.PackagedDatabase = () => null;
        Assert.True(Manager.ResetDB());
        Assert.True(Manager.CreateTables());
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Projekt"));
    }

    [Fact]
    public void AFailedResetDoesNotBringBackWhatAnEarlierOneLeft()
    {
        var projekt = Manager.Insert2DB("Projekt", "", "");
        File.WriteAllText(m_database.FilePath + ".old", "left by a reset that was cut off");
        Manager.PackagedDatabase = () => new MemoryStream(new byte[100]);

        Assert.False(Manager.ResetDB());
        Assert.Equal(projekt, Manager.LoadDb(projekt, "Projekt").GetGuid("UUID"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheSpaceOfDeletedPhotosIsGivenBack(bool isOfAnOlderProgram)
    {
        if (isOfAnOlderProgram)
        {
            Manager.Close();
            File.Delete(m_database.FilePath);
            OldDatabase.Write(m_database.FilePath, 5);
            m_database.Open();
        }

        var projekt = Manager.Insert2DB("Projekt", "", "");
        for (var i = 0; i < 10; i++)
            Manager.Save2DB("Content", new byte[1_000_000], "Media", Manager.Insert2DB("Media", "Owner_UUID", projekt.ToString()), false);
        Manager.DeleteProjekt(projekt);

        await Manager.TidyUpAsync();
        Assert.InRange(new FileInfo(m_database.FilePath).Length, 1, 1_000_000);
    }

    [Fact]
    public async Task TheMainFileAndACopyHoldAllThatIsStored()
    {
        var projekt = Manager.Insert2DB("Projekt", "", "");
        var copy = Path.Combine(m_database.Folder, "copy.sdb");
        await Manager.CopyToAsync(copy);
        Assert.True(Manager.VaccumTable());
        var main = Path.Combine(m_database.Folder, "main.sdb");
        File.Copy(m_database.FilePath, main); // without its log, as an upload sends it

        foreach (var path in (string[])[copy, main])
        {
            var database = new SqliteDatabase(path);
            Assert.Equal(projekt.ToString(), database.ExecuteQuery("SELECT UUID FROM Projekt").Rows.Single()["UUID"]);
            database.Close();
        }
    }

    [Fact]
    public async Task ACopyThatBreaksOffLeavesNothingOnTheDisk()
    {
        Manager.Save2DB("Content", new byte[1_000_000], "Media", Manager.Insert2DB("Media", "", ""), false);
        Manager.Close();
        using (var file = File.OpenWrite(m_database.FilePath))
        {
            file.Position = file.Length / 2;
            file.Write(new byte[10_000]);
        }

        Manager.SqliteConnection.Open();
        await Assert.ThrowsAsync<SqliteException>(() => Manager.CopyToAsync(Path.Combine(m_database.Folder, "copy.sdb")));
        Assert.Empty(Directory.GetFiles(m_database.Folder, "copy*"));
    }
}
