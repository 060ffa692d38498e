namespace Pelvora.Storage;

/// <summary>Puts database files in place, each only once it is complete and on the disk.</summary>
internal static class DatabaseFile
{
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
        foreach (var ending in (string[])["-journal", "-wal", "-shm"])
            File.Delete(path + ending);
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
