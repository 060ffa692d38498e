using System.Globalization;
using System.Text;
using Pelvora.Core;

namespace Pelvora.KVARONativeLib;

/// <summary>The file log: one line a call unless it only repeats the last one, one file a day, the ten newest kept. It never throws and holds no file open.
/// No password, credential, name or address goes into it.</summary>
public sealed class Logger
{
    private const int KeptFiles = 10;
    private const string LogFiles = "Log-*.txt";

    private readonly string m_folder;
    private readonly Lock m_writing = new();
    private readonly LogFile m_errors;
    private readonly LogFile m_actions;

    public Logger(string folder)
    {
        m_folder = folder;
        var date = DateTime.Now.ToString("ddMMyyyy", CultureInfo.InvariantCulture);
        m_errors = new LogFile(new FileInfo(Path.Combine(folder, "Log-" + date + ".txt")));
        m_actions = new LogFile(new FileInfo(Path.Combine(folder, "Log-a-" + date + ".txt")));
    }

    public static Logger Instance { get; } = new(AppFolders.Data);

    public FileInfo Info_Errors => m_errors.File;

    public FileInfo Info_Actions => m_actions.File;

    /// <summary>What was logged last, without its time: the cause, for a screen that reports a failure.</summary>
    public string LastEntry { get; private set; } = "";

    /// <summary>Writes the values to the debug console, never to a file.</summary>
    public static void Debug(params object?[] values) => System.Diagnostics.Debug.WriteLine(string.Join("; ", values));

    public void Log_Error(string text) => Append(m_errors, text);

    public void Log(string text) => Log_Error(text);

    public void LogUI(string text) => Log_Error(text);

    public void LogUI(string text, EnumClasses.StatusType type) => Log_Error(text);

    public void Log_Actions(string text) => Append(m_actions, text);

    public string GetLog()
    {
        Complete();
        var text = Read(Info_Errors.FullName);
        return text.Length > 0 ? text : "--- keine Einträge vorhanden ---";
    }

    /// <summary>All logs, the newest first. Of more text than <paramref name="longest"/> the oldest is left out.</summary>
    public string GetLogsForMail(int longest = int.MaxValue)
    {
        Complete();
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
    public void Destroy()
    {
        Complete();
        Delete(NewestFirst().Skip(KeptFiles));
    }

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

    private void Append(LogFile file, string text)
    {
        LastEntry = text;
        lock (m_writing)
            file.Add(text);
    }

    private void Complete()
    {
        lock (m_writing)
        {
            m_errors.Complete();
            m_actions.Complete();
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
