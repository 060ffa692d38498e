using System.Globalization;
using System.Text;

namespace Pelvora.KVARONativeLib;

/// <summary>One file of the log. It ends at 10 MB, and counts a line that comes again and again instead of repeating it.</summary>
internal sealed class LogFile(FileInfo file)
{
    private const int MostBytes = 10_000_000;
    private const string End = "--- Das Protokoll ist voll: Für diesen Tag wird nichts mehr eingetragen ---";

    private string m_last = "";
    private int m_repeats;

    public FileInfo File => file;

    public void Add(string text)
    {
        if (text == m_last)
        {
            m_repeats++;
            return;
        }

        Complete();
        m_last = text;
        Write(text);
    }

    /// <summary>Writes how often the last line has come again.</summary>
    public void Complete()
    {
        var repeats = m_repeats;
        (m_last, m_repeats) = ("", 0);
        if (repeats > 0)
            Write($"(noch {repeats}-mal dasselbe)");
    }

    private void Write(string text)
    {
        var line = "[" + DateTime.Now.ToString("dd-MM-yyyy HH:mm:ss", CultureInfo.InvariantCulture) + "]: " + text + Environment.NewLine;
        var bytes = Encoding.UTF8.GetBytes(line);
        try
        {
            using var stream = new FileStream(file.FullName, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            var room = MostBytes - (int)Math.Min(stream.Length, MostBytes) - End.Length * 2;
            if (room <= 0)
                return;

            stream.Write(bytes, 0, Math.Min(bytes.Length, room));
            if (bytes.Length > room)
                stream.Write(Encoding.UTF8.GetBytes(Environment.NewLine + End + Environment.NewLine));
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
}
