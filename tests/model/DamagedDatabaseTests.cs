/*
 * Damages the database file on purpose and checks that the program neither takes lost data for
 * absent data nor writes over what is left. The constructor stores a project with a house, a test
 * then spoils a table, an index, the version or the file itself, and asks DbManager what it makes
 * of it. Faulty indexes may be repaired; for other damage the start is refused and the bytes on
 * disk have to stay the same.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;

namespace Pelvora.Tests.Model;

public sealed class DamagedDatabaseTests : IDisposable
{
    private readonly TestDatabase m_database = new();
    private readonly Projekt m_projekt;

    public DamagedDatabaseTests()
    {
        Assert.True(DataManager.Instance.InitManager());
        m_projekt = new Projekt();
        // Stores the house now, so that the index on Projekt_UUID has an entry that can be lost.
        Haus.Open(m_projekt);
    }

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose()
    {
        // The setting lives in a singleton and would carry over into the next test.
        SettingsManager.Instance.DBFixRaumBool = false;
        m_database.Dispose();
    }

    [Theory]
    [InlineData("Adresse")]
    [InlineData("Projekt")]
    public void ProjectsThatCannotBeReadAreNotAnEmptyList(string table)
    {
        m_database.Overwrite(table, 0xEE);
        // A failed read has to make the start fail, because an empty list would look like a
        // program without projects.
        Assert.False(DataManager.Instance.InitManager());
        Assert.Equal(DatabaseProblem.Damaged, Manager.Problem);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task AHouseThatItsIndexHidesIsNotMadeAgainAndIsFoundAfterTheRepair(bool isReadable)
    {
        const string Index = "ix_Haus_Projekt_UUID";
        if (isReadable)
            m_database.EmptyIndex(Index);
        else
            m_database.Overwrite(Index, 0x28, 10, 0, 0, 0, 1, 0x0F, 0xD7, 0, 0x0F, 0xD7); // one entry, and that is rubbish
        // The row still exists, but a search through the index cannot find it. Without the
        // exception, Open could take the house for a new one and insert a second.
        Assert.Throws<SqliteException>(() => Haus.Open(m_projekt));

        Assert.Equal(DatabaseHealth.FaultyIndexes, await Manager.CheckAsync());
        Assert.True(await Manager.RepairIndexesAsync());
        Assert.Equal(DatabaseHealth.Sound, await Manager.CheckAsync());
        Haus.Open(m_projekt);
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Haus"));
        // The repair leaves exactly one file set aside next to the database.
        Assert.Single(AsideFiles.Of(m_database.FilePath));
    }

    [Fact]
    public void AnOlderFileWithADamagedIndexIsRepairedBeforeItIsChanged()
    {
        TestDatabase.Execute("PRAGMA user_version = 5");
        // Leaving WAL mode writes the log back into the main file, so the damage that follows is
        // done to the complete data.
        Manager.SqliteConnection.ExecuteQuery("PRAGMA journal_mode = DELETE");
        m_database.EmptyIndex("ix_Haus_Projekt_UUID");
        // The test calls no repair itself: opening the older file has to do it before the upgrade
        // touches the tables.
        Assert.True(Manager.IsRepaired);
        Haus.Open(m_projekt);
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Haus"));
        Assert.Single(AsideFiles.Of(m_database.FilePath));
    }

    [Theory]
    [InlineData("Haus")]
    [InlineData("Wand")]
    public async Task RowsThatATableHasLostAreNotForgotten(string table)
    {
        m_database.EmptyTable(table);
        var before = File.ReadAllBytes(m_database.FilePath);
        // This must not be reported as FaultyIndexes, since rebuilding the indexes from an emptied
        // table would wipe out the last trace of its rows.
        Assert.Equal(DatabaseHealth.Damaged, await Manager.CheckAsync());
        Manager.GiveUp(DatabaseProblem.Damaged);
        Assert.Equal(before, File.ReadAllBytes(m_database.FilePath));
    }

    [Theory]
    [InlineData(-1, DatabaseProblem.Damaged)]
    [InlineData(int.MaxValue, DatabaseProblem.Newer)]
    public void AFileOfAnImpossibleVersionIsLeftAlone(int version, DatabaseProblem problem)
    {
        TestDatabase.Execute($"PRAGMA user_version = {version}");
        Refuse(problem);
    }

    [Fact]
    public void TablesThatADamageHidesAreNotMadeAgain()
    {
        // As after the loss of a page: the table is no longer listed, and its rows are still there.
        TestDatabase.Execute("PRAGMA writable_schema = ON");
        TestDatabase.Execute("DELETE FROM sqlite_master WHERE tbl_name = 'Haus'");
        Refuse(DatabaseProblem.Damaged);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsLeftOfALostFileIsKept(bool isEmpty)
    {
        // Read before Close, because SQLite merges and deletes the log when the last connection
        // closes.
        var log = File.ReadAllBytes(m_database.FilePath + "-wal");
        Manager.Close();
        File.Delete(m_database.FilePath);
        if (isEmpty)
            File.WriteAllBytes(m_database.FilePath, []);
        File.WriteAllBytes(m_database.FilePath + "-wal", log);

        // The second start shows that the first refusal left nothing behind that would pass for a
        // usable database.
        for (var start = 0; start < 2; start++)
        {
            Assert.False(Manager.InitDBConnection(m_database.Folder));
            Assert.Equal(DatabaseProblem.Missing, Manager.Problem);
        }

        Assert.True(Manager.InitDBConnection(m_database.Folder, beginAnew: true));
        // Beginning anew has to move the old log aside, not delete it, and its bytes must be
        // unchanged.
        var kept = Assert.Single(Directory.GetFiles(m_database.Folder, "*-wal"), file => file.Contains("beiseite"));
        Assert.Equal(log, File.ReadAllBytes(kept));
    }

    private void Refuse(DatabaseProblem problem)
    {
        // Closing first brings pending changes into the file, so the bytes compared before and
        // after differ only if the refused start wrote something.
        Manager.Close();
        var before = File.ReadAllBytes(m_database.FilePath);
        Assert.False(Manager.InitDBConnection(m_database.Folder));
        Assert.Equal(problem, Manager.Problem);
        Assert.Equal(before, File.ReadAllBytes(m_database.FilePath));
    }
}
