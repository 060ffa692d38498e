using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class TransactionTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void OnlyTheOutermostLevelReachesTheFile()
    {
        Assert.Equal([true, false, false, true],
            [Manager.BEGIN_Transaction(), Manager.BEGIN_Transaction(), Manager.COMMIT_Transaction(), Manager.COMMIT_Transaction()]);
        Assert.Equal([true, false, true, false, false],
            [
                Manager.BEGIN_Transaction(), Manager.BEGIN_Transaction(), Manager.ROLLBACK_Transaction(), Manager.COMMIT_Transaction(),
                Manager.ROLLBACK_Transaction(),
            ]);
    }

    [Fact]
    public void AnErrorUndoesTheWholeGroupAndTheNextOneWorks()
    {
        Assert.Throws<SqliteException>(() =>
        {
            using var outer = Manager.OpenTransaction();
            Manager.Insert2DB("Projekt", "", "");
            using var inner = Manager.OpenTransaction();
            Manager.Insert2DB("no such table", "", "");
        });
        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM Projekt"));

        using (var next = Manager.OpenTransaction())
        {
            Manager.Insert2DB("Projekt", "", "");
            next.Commit();
        }

        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Projekt"));
        Assert.True(Manager.BEGIN_Transaction()); // the depth is back at zero
        Manager.ROLLBACK_Transaction();
    }

    [Fact]
    public void AGroupWhosePartWasUndoneCannotBeCommitted()
    {
        using var outer = Manager.OpenTransaction();
        using (Manager.OpenTransaction())
            Manager.Insert2DB("Projekt", "", "");

        Assert.Throws<SqliteException>(outer.Commit);
    }

    [Fact]
    public void ARefusedCommitIsUndoneAndReported()
    {
        TestDatabase.Execute("CREATE TABLE a (n INTEGER PRIMARY KEY)");
        TestDatabase.Execute("CREATE TABLE b (n INTEGER REFERENCES a DEFERRABLE INITIALLY DEFERRED)");
        TestDatabase.Execute("PRAGMA foreign_keys = ON");
        using (var transaction = Manager.OpenTransaction())
        {
            TestDatabase.Execute("INSERT INTO b VALUES (1)");
            Assert.Throws<SqliteException>(transaction.Commit);
        }

        Assert.Equal(0, TestDatabase.Count("SELECT count(*) FROM b"));
        Assert.True(Manager.BEGIN_Transaction());
        Manager.ROLLBACK_Transaction();
    }
}
