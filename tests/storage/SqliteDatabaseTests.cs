using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class SqliteDatabaseTests : IDisposable
{
    private readonly TestFolder m_folder = new();
    private readonly SqliteDatabase m_database;

    public SqliteDatabaseTests()
    {
        m_database = new SqliteDatabase(m_folder.File("a.sdb"));
        m_database.ExecuteNonQuery("CREATE TABLE a (zahl INTEGER, kommazahl FLOAT, flag BOOL, bild BLOB)");
    }

    public void Dispose()
    {
        m_database.Close();
        m_folder.Dispose();
    }

    [Fact]
    public void TextsBecomeWhatTheColumnHolds()
    {
        m_database.ExecuteNonQueryWithBind("INSERT INTO a VALUES (?, ?, ?, ?)", ["1", "2.5", "True"], [[1, 2]]);
        m_database.ExecuteNonQueryWithBind("INSERT INTO a VALUES (?, ?, ?, ?)", ["5000000000", "x", null], [null]);

        var rows = m_database.ExecuteQuery("SELECT * FROM a").Rows;
        Assert.Equal([1, 2.5, "True", new byte[] { 1, 2 }], rows[0].Select(cell => cell.Value));
        Assert.Equal([5000000000L, "x", null, null], rows[1].Select(cell => cell.Value));
        Assert.Null(rows[0]["fehlt"]);
        Assert.Equal(["zahl"], m_database.ExecuteQuery("SELECT zahl FROM a WHERE zahl = ?", "7").Columns);
    }

    [Fact]
    public void AClosedFileIsOpenedForTheNextStatement()
    {
        Assert.Throws<SqliteException>(m_database.Open);
        m_database.Close();
        Assert.Empty(m_database.ExecuteQuery("SELECT * FROM a").Rows);
        Assert.True(m_database.IsConnectionOpen);

        m_database.AutoOpenCloseOnEveryTransaction = true;
        m_database.ExecuteNonQuery("INSERT INTO a DEFAULT VALUES");
        Assert.False(m_database.IsConnectionOpen);
    }

    [Theory]
    [InlineData("")]
    [InlineData("SELECT 1")] // returns rows
    [InlineData("INSERT INTO a (zahl) VALUES (?)")] // without its value
    [InlineData("DELETE FROM b")]
    public void AFaultyStatementIsAnError(string statement) => Assert.Throws<SqliteException>(() => m_database.ExecuteNonQuery(statement));

    /// <summary>SQLite calls a file damaged whose drive was away.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnceItsDriveWasAwayAConnectionRefusesEverythingAndSaysSoOnce(bool wasAway)
    {
        m_database.Close();
        var content = File.ReadAllBytes(m_database.DatabasePath);
        content.AsSpan(content.Length / 2).Clear(); // the page of the table
        File.WriteAllBytes(m_database.DatabasePath, content);

        var told = 0;
        var database = new SqliteDatabase(m_database.DatabasePath) { HasReturned = () => wasAway, OnReturned = () => told++ };
        var errors = Enumerable.Range(0, 2).Select(_ => Assert.Throws<SqliteException>(() => database.ExecuteQuery("SELECT * FROM a"))).ToList();
        Assert.All(errors, error => Assert.Equal((wasAway, !wasAway), (error.IsPassing, error.IsDamage)));
        Assert.Equal(wasAway ? 1 : 0, told);
        Assert.Equal(wasAway, Record.Exception(() => database.ExecuteNonQuery("CREATE TABLE b (zahl)")) is SqliteException);
        database.Close();
    }
}
