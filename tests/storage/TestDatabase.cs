using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

/// <summary>A fresh project database in a folder of its own, removed with it.</summary>
public sealed class TestDatabase : IDisposable
{
    public TestDatabase()
    {
        Assert.True(Manager.InitDBConnection(Folder));
        Assert.True(Manager.CreateTables());
        Assert.True(Manager.UpdateDB());
    }

    public static DbManager Manager => DbManager.Instance;

    public string Folder { get; } = Directory.CreateTempSubdirectory("pelvora").FullName;

    public void Dispose()
    {
        Manager.EditedProject = () => Guid.Empty;
        Manager.Close();
        Directory.Delete(Folder, true);
    }
}
