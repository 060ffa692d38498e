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

    private readonly FileStream? m_lock;
    private readonly string m_folder;
    private readonly CancellationTokenSource m_end = new();

    private RunGuard(FileStream? file, string folder) => (m_lock, m_folder) = (file, folder);

    /// <summary>Null when another program holds the folder.</summary>
    public static RunGuard? Take(string dataFolder)
    {
        var path = Path.Combine(dataFolder, "pelvora.lock");
        try
        {
            return new RunGuard(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), dataFolder);
        }
        catch (IOException) when (IsHeld(path))
        {
            return null;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no file: the database will say what is wrong with it.
            return new RunGuard(null, dataFolder);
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

    /// <summary>Calls back, on another thread, whenever a second start asks for the window.</summary>
    public async Task ListenAsync(Action called)
    {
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
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static string PipeName(string dataFolder) =>
        "pelvora-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(dataFolder))))[..16];
}
