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

    /// <summary>Chooses the folder and makes it, readable by the user alone. What cannot be made is noticed by its first user.</summary>
    public static void Use(string? folder)
    {
        if (folder is not null)
            Data = Path.GetFullPath(folder);
        if (Directory.Exists(Data))
            return;

        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(Data);
            else
                Directory.CreateDirectory(Data, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Pelvora: the data folder {Data} cannot be made: {ex.Message}");
        }
    }
}
