using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Pelvora;

/// <summary>
/// Only one program works on a data folder. A second start asks the first one to come to the front and ends.
/// </summary>
internal sealed class RunGuard : IDisposable
{
    private const int AnswerMs = 2000;

    // Of the times on simple drives.
    private static readonly TimeSpan s_accuracy = TimeSpan.FromSeconds(2);

    private readonly string m_folder;
    private readonly CancellationTokenSource m_end = new();
    private FileStream? m_lock;
    private DateTime m_created;

    private RunGuard(string folder) => m_folder = folder;

    /// <summary>False while the folder takes no file.</summary>
    public bool HasLock => m_lock is not null;

    private string LockFile => Path.Combine(m_folder, "pelvora.lock");

    /// <summary>Null when another program holds the folder.</summary>
    public static RunGuard? Take(string dataFolder)
    {
        var guard = new RunGuard(dataFolder);
        return guard.TryLock() ? guard : null;
    }

    /// <summary>False when another program holds the folder.</summary>
    public bool TryLock()
    {
        try
        {
            m_lock ??= new FileStream(LockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            m_created = File.GetCreationTimeUtc(m_lock.SafeFileHandle);
        }
        catch (IOException) when (IsHeld(LockFile))
        {
            return false;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no file: the database will say what is wrong with it.
        }

        return true;
    }

    /// <summary>Only when the drive of the folder was away is the lock lost. False while it holds, and until that drive is there again.</summary>
    public bool TakeAgain()
    {
        try
        {
            var file = new FileStream(LockFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            // Another drive may have such a folder at the same place, or the empty place itself.
            if ((File.GetCreationTimeUtc(file.SafeFileHandle) - m_created).Duration() > s_accuracy || IsStillThere(file))
            {
                file.Dispose();
                return false;
            }

            m_lock?.Dispose();
            m_lock = file;
            return true;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    // A drive that knows no locks lets the file be opened twice. What is done to it by the first handle then shows by the second. Its other times
    // stay: many systems know no time of creation, and tell the oldest one instead.
    private bool IsStillThere(FileStream second)
    {
        try
        {
            var now = DateTime.UtcNow;
            File.SetLastAccessTimeUtc(m_lock!.SafeFileHandle, now);
            return (File.GetLastAccessTimeUtc(second.SafeFileHandle) - now).Duration() <= s_accuracy;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>Asks the program that holds the folder to show its window; false when it does not answer.</summary>
    public static bool CallRunningProgram(string dataFolder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeName(dataFolder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(AnswerMs);
            return true;
        }
        catch (Exception ex) when (ex is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Calls back, on another thread, whenever a second start asks for the window. Only who holds the folder is asked.</summary>
    public async Task ListenAsync(Action called)
    {
        if (!HasLock)
            return;

        try
        {
            var name = PipeName(m_folder);
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(m_end.Token);
                called();
            }
        }
        catch (Exception ex) when (ex is OperationCanceledException or IOException or UnauthorizedAccessException)
        {
            // The program ends, or this system has no pipes: a second start then only says that the program is open.
        }
    }

    public void Dispose()
    {
        m_end.Cancel();
        m_lock?.Dispose();
    }

    private static bool IsHeld(string path)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            return false;
        }
        catch (IOException)
        {
            return File.Exists(path); // otherwise the folder is out of reach
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static string PipeName(string dataFolder) =>
        "pelvora-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(dataFolder))))[..16];
}
