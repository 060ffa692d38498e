using System.Text.Json;
using System.Text.Json.Nodes;
using Pelvora.KVARONativeLib;

namespace Pelvora.Core;

/// <summary>Small values by key, in one file that is replaced as a whole.</summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    // Some entries are written by hand.
    private static readonly JsonDocumentOptions Forgiving = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    private readonly string m_file;
    private readonly JsonObject m_values;

    public Preferences(string file)
    {
        m_file = file;
        m_values = Read(file);
    }

    public int? GetNumber(string key) => m_values[key] is JsonValue value && value.TryGetValue(out int number) ? number : null;

    public string? GetText(string key) => m_values[key] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    public void Set(string key, int value) => m_values[key] = value;

    public void Set(string key, string value) => m_values[key] = value;

    public void Remove(string key) => m_values.Remove(key);

    /// <summary>Writes the file with another value. False when that fails; the former one then stays.</summary>
    public bool TryStore(string key, int value)
    {
        var before = m_values[key];
        m_values[key] = value;
        if (Flush())
            return true;

        m_values[key] = before;
        return false;
    }

    /// <summary>Writes the file. False when that fails: the values then wait for the next time.</summary>
    public bool Flush()
    {
        try
        {
            AppFolders.Write(m_file, JsonSerializer.SerializeToUtf8Bytes(m_values, Readable));
            return true;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in Preferences-Flush: " + ex.Message);
            return false;
        }
    }

    private static JsonObject Read(string file)
    {
        try
        {
            if (!File.Exists(file))
                return [];
            using var stream = File.OpenRead(file);
            return JsonNode.Parse(stream, documentOptions: Forgiving) as JsonObject ?? throw new JsonException("No object.");
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException or JsonException)
        {
            Logger.Instance.Log_Error("Fehler in Preferences-Read: " + ex.Message);
            SetAside(file);
            return [];
        }
    }

    // The defaults will take its place, and it may hold entries that nobody can type again from memory.
    private static void SetAside(string file)
    {
        try
        {
            File.Move(file, file + ".unreadable", overwrite: true);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in Preferences-SetAside: " + ex.Message);
        }
    }
}
