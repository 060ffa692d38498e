namespace Pelvora.Core;

/// <summary>Where the program keeps its files: database, settings, logs and PDF files.</summary>
public static class AppFolders
{
    public const string DatabaseName = "Xm.sdb";

    /// <summary>The user's own folder, or the one given with <c>--data</c>.</summary>
    public static string Data { get; private set; } = Path.Combine(
        // Not verified: a new user may not have that folder yet, and the answer would be empty.
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Pelvora");

    /// <summary>The one file with all projects.</summary>
    public static string Database => Path.Combine(Data, DatabaseName);

    public static string Settings => Path.Combine(Data, "settings.json");

    public static string Pdf => Path.Combine(Data, "PDF");

    /// <summary>The web forms that have been submitted.</summary>
    public static string Formulare => Path.Combine(Data, "Formulare");

    /// <summary>Chooses the folder and makes it, readable by the user alone. What cannot be made is noticed by its first user.</summary>
    public static void Use(string? folder)
    {
        if (folder is not null)
            Data = Path.GetFullPath(folder);
        try
        {
            Create(Data);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Pelvora: the data folder {Data} cannot be made: {ex.Message}");
        }
    }

    /// <summary>Writes a file that only the user can read. A crash leaves the old one or the new one, never half of one.</summary>
    public static void Write(string file, byte[] content)
    {
        Create(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        var fresh = file + ".new";
        try
        {
            using (var stream = new FileStream(fresh, options))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }

            File.Move(fresh, file, overwrite: true);
        }
        finally
        {
            File.Delete(fresh);
        }
    }

    private static void Create(string folder)
    {
        if (Directory.Exists(folder))
            return;
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
