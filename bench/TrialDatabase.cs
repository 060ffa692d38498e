using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;

namespace Pelvora.Bench;

/// <summary>A project file in a folder of its own, which goes with it.</summary>
internal sealed class TrialDatabase : IDisposable
{
    public TrialDatabase()
    {
        AppFolders.Use(Folder);
        Open();
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("pelvora-bench").FullName;

    /// <summary>Opens that of the present data folder.</summary>
    public static void Open()
    {
        if (!Initializer.OpenDatabase())
            throw new InvalidOperationException("The database could not be opened.");
    }

    public void Dispose()
    {
        DataManager.Instance.Current_Projekt = null;
        DbManager.Instance.Close();
        Directory.Delete(Folder, true);
    }
}
