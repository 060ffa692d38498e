using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;

namespace Pelvora.Tests.Model;

public sealed class DamagedDatabaseTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    public void Dispose() => m_database.Dispose();

    [Theory]
    [InlineData("Adresse")]
    [InlineData("Projekt")]
    public void ProjectsThatCannotBeReadAreNotAnEmptyList(string table)
    {
        Assert.True(DataManager.Instance.InitManager());
        var page = TestDatabase.Count($"SELECT rootpage FROM sqlite_master WHERE name = '{table}'");
        var pageSize = TestDatabase.Count("PRAGMA page_size");
        TestDatabase.Manager.Close();
        using (var file = new FileStream(m_database.FilePath, FileMode.Open))
        {
            file.Position = (page - 1) * pageSize;
            file.Write(new byte[pageSize].Select(_ => (byte)0xEE).ToArray());
        }

        m_database.Open();
        Assert.False(DataManager.Instance.InitManager());
    }
}
