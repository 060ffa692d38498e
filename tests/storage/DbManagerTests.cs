using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class DbManagerTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void ANewFileHasTheWholeSchema()
    {
        Assert.Equal(6, Count("SELECT user_version AS n FROM pragma_user_version"));
        Assert.Equal(24, Count("SELECT count(*) AS n FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'"));
        Assert.Equal(14, Count("SELECT count(*) AS n FROM sqlite_master WHERE type = 'index' AND name LIKE '%_id_idx'"));
        Assert.Equal(58, Count("SELECT count(*) AS n FROM pragma_table_info('Haus')"));
    }

    [Theory]
    [InlineData("Haus 'Müller'; DROP TABLE Projekt; --")]
    [InlineData("Zeile 1\r\nZeile 2\t\"?\" 🏠 \0 Ende")]
    [InlineData("")]
    public void TextsComeBackAsWritten(string text)
    {
        var projekt = Manager.Insert2DB("Projekt", "", "");
        Manager.Save2DB("Bezeichnung", text, "Projekt", projekt, false);
        Assert.Equal(text, Manager.LoadDb(projekt, "Projekt").GetText("Bezeichnung"));
    }

    private static int Count(string query) => Manager.SqliteConnection.ExecuteQuery(query).Rows[0].GetInt("n");
}
