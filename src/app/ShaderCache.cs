using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Pelvora;

/// <summary>Mesa, which draws on most Linux systems, maps the index of its shader cache into memory. When the disk is full and has no room for
/// a page of it, the system ends the program. So the index gets all its room while there is some, or there is no cache.</summary>
internal static partial class ShaderCache
{
    private const long LeastSpace = 20_000_000;

    private static string Folder =>
        new[] { "MESA_SHADER_CACHE_DIR", "XDG_CACHE_HOME" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(path => !string.IsNullOrEmpty(path))
        ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");

    /// <summary>Before anything is drawn.</summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux() || HasSpace() && Secure())
            return;
        // The runtime keeps variables of its own, which the driver does not see.
        _ = setenv("MESA_SHADER_CACHE_DISABLE", "true", 1);
    }

    /// <summary>Once something has been drawn: the driver may just have made the index. False when there is no room for it.</summary>
    public static bool Secure()
    {
        if (!OperatingSystem.IsLinux() || !Directory.Exists(Folder))
            return true;

        try
        {
            return Directory.GetDirectories(Folder, "mesa_shader_cache*").Select(folder => Path.Combine(folder, "index")).Where(File.Exists)
                .All(Allocate);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool HasSpace()
    {
        try
        {
            return new DriveInfo(Directory.Exists(Folder) ? Folder : "/").AvailableFreeSpace > LeastSpace;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool Allocate(string index)
    {
        using var file = File.OpenHandle(index, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        var length = RandomAccess.GetLength(file);
        return length == 0 || posix_fallocate(file, 0, (nint)length) == 0;
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);

    [LibraryImport("libc")]
    private static partial int posix_fallocate(SafeFileHandle file, nint offset, nint length);
}
