using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The folder in which the program may write, and the files in it.</summary>
public static class UniversalPersistentDataPath
{
    public static string GetPersistentDataPath() => AppFolders.Data;

    public static string OpenFileAtPersistentDataPath(string file, string subfolder) => Path.Combine(AppFolders.Data, subfolder, file);
}
