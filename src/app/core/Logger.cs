using System.Globalization;
using System.Text;
using Pelvora.Core;

namespace Pelvora.KVARONativeLib;

/// <summary>The file log: one line a call, one file a day, the ten newest kept. It never throws and holds no file open.
/// No password, credential, name or address goes into it.</summary>
public sealed class Logger
{
    private const int KeptFiles = 10;
    private const string LogFiles = "Log-*.txt";

    private readonly string m_folder;
    private readonly Lock m_writing = new();

    public Logger(string folder)
    {
        m_folder = folder;
        var date = DateTime.Now.ToString("ddMMyyyy", CultureInfo.InvariantCulture);
        Info_Errors = new FileInfo(Path.Combine(folder, "Log-" + date + ".txt"));
        Info_Actions = new FileInfo(Path.Combine(folder, "Log-a-" + date + ".txt"));
    }

    public static Logger Instance { get; } = new(AppFolders.Data);

    public FileInfo Info_Errors { get; }

    public FileInfo Info_Actions { get; }

    /// <summary>What was logged last, without its time: the cause, for a screen that reports a failure.</summary>
    public string LastEntry { get; private set; } = "";

    /// <summary>Writes the values to the debug console, never to a file.</summary>
    public static void Debug(params object?[] values) => System.Diagnostics.Debug.WriteLine(string.Join("; ", values));

    public void Log_Error(string text) => Append(Info_Errors, text);

    public void Log(string text) => Log_Error(text);

    public void LogUI(string text) => Log_Error(text);

    public void LogUI(string text, EnumClasses.StatusType type) => Log_Error(text);

    public void Log_Actions(string text) => Append(Info_Actions, text);

    public string GetLog()
    {
        var text = Read(Info_Errors.FullName);
        return text.Length > 0 ? text : "--- keine Einträge vorhanden ---";
    }

    /// <summary>All logs, the newest first. Of more text than <paramref name="longest"/> the oldest is left out.</summary>
    public string GetLogsForMail(int longest = int.MaxValue)
    {
        var files = NewestFirst();
        if (files.Count == 0)
            return "\r\n--- keine Logfiles vorhanden ---";

        var mail = new StringBuilder();
        foreach (var file in files)
        {
            var head = "\r\n" + file.Name + ":\r\n\r\n";
            var room = longest - mail.Length - head.Length;
            if (room <= 0)
                break;
            var text = Read(file.FullName);
            mail.Append(head).Append(text.Length > room ? text[^room..] : text);
        }

        return mail.ToString();
    }

    public void DeleteLogFiles() => Delete(NewestFirst());

    /// <summary>At the end of the run: the ten newest files stay.</summary>
    public void Destroy() => Delete(NewestFirst().Skip(KeptFiles));

    private static void Delete(IEnumerable<FileInfo> files)
    {
        foreach (var file in files)
        {
            try
            {
                file.Delete();
            }
            catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
            {
                Debug("Log file not deleted", file.Name, ex.Message);
            }
        }
    }

    private static string Read(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllText(path) : "";
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return ex.Message;
        }
    }

    private void Append(FileInfo file, string text)
    {
        LastEntry = text;
        var line = "[" + DateTime.Now.ToString("dd-MM-yyyy HH:mm:ss", CultureInfo.InvariantCulture) + "]: " + text + Environment.NewLine;
        try
        {
            lock (m_writing)
                File.AppendAllText(file.FullName, line);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // A full disk or a read-only folder: the line can still be seen by who started the program.
            WriteToConsole(line);
        }
    }

    private static void WriteToConsole(string line)
    {
        try
        {
            Console.Error.Write(line);
        }
        catch (IOException)
        {
            // It goes into a file on the same full disk.
        }
    }

    private List<FileInfo> NewestFirst()
    {
        try
        {
            return [.. new DirectoryInfo(m_folder).GetFiles(LogFiles).OrderByDescending(file => file.CreationTimeUtc)];
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }
}
