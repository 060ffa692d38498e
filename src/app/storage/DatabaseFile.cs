namespace Pelvora.Storage;

/// <summary>Puts database files in place, each only once it is complete and on the disk.</summary>
internal static class DatabaseFile
{
    /// <summary>What is shorter than its header SQLite takes for a new database.</summary>
    public const int LeastBytes = 100;

    /// <summary>What SQLite keeps beside a file, by the ending of its name.</summary>
    public static readonly string[] Journals = ["-journal", "-wal", "-shm"];

    /// <summary>Writes the content beside the path and returns the new file's name. Without content it is an empty database.</summary>
    public static string Prepare(string path, Func<Stream?> content)
    {
        var fresh = path + ".new";
        using (var source = content())
        using (var target = new FileStream(fresh, FileMode.Create, FileAccess.Write))
        {
            source?.CopyTo(target);
            target.Flush(flushToDisk: true);
        }

        Check(fresh);
        return fresh;
    }

    /// <summary>Writes a compact copy of a database that may be in use, as one file.</summary>
    public static void Copy(string path, string target)
    {
        var fresh = target + ".new";
        File.Delete(fresh);
        var source = new SqliteDatabase(path);
        source.Open();
        try
        {
            source.ExecuteNonQueryWithBind("VACUUM INTO ?", [fresh], []);
        }
        catch (SqliteException)
        {
            // Half a copy would go on filling the disk.
            File.Delete(fresh);
            DeleteJournals(fresh);
            throw;
        }
        finally
        {
            source.Close();
        }

        using (var file = new FileStream(fresh, FileMode.Open, FileAccess.Write))
            file.Flush(flushToDisk: true);
        File.Move(fresh, target, true);
    }

    /// <summary>A journal left by an earlier file would be played into the one that takes its place.</summary>
    public static void DeleteJournals(string path)
    {
        foreach (var ending in Journals)
            File.Delete(path + ending);
    }

    /// <summary>Something is left of a file that is empty or gone: the file itself, or a journal with changes that it never received.</summary>
    public static bool HasRemains(string path) =>
        File.Exists(path) || Journals.Any(ending => ending != "-shm" && new FileInfo(path + ending) is { Exists: true, Length: > 0 });

    /// <summary>While a file may only be read, SQLite makes journals that may only be read too, and they would keep it shut for ever.</summary>
    public static void UnlockJournals(string path)
    {
        if (new FileInfo(path).IsReadOnly)
            return;
        foreach (var journal in Journals.Select(ending => new FileInfo(path + ending)))
        {
            if (journal is { Exists: true, IsReadOnly: true })
                journal.IsReadOnly = false;
        }
    }

    private static void Check(string path)
    {
        var database = new SqliteDatabase(path);
        database.Open();
        try
        {
            database.ExecuteQuery("SELECT count(*) FROM sqlite_master");
        }
        finally
        {
            database.Close();
        }
    }
}
