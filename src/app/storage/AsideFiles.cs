using System.Globalization;
using System.Text.RegularExpressions;

namespace Pelvora.Storage;

/// <summary>Project files that are kept beside the one in use, since they may hold what that one lacks.
/// Nobody but the user deletes them.</summary>
public static partial class AsideFiles
{
    private const string Ending = ".beiseite-";

    /// <summary>The kept files of a database, the newest first. Of some there is only the log.</summary>
    public static IReadOnlyList<string> Of(string database) =>
    [
        .. Directory.GetFiles(Path.GetDirectoryName(database)!, Path.GetFileName(database) + Ending + "*")
            .Select(file => Journal().Replace(file, "")).Distinct().OrderDescending(StringComparer.Ordinal),
    ];

    /// <summary>What a kept file takes on the disk, with its log.</summary>
    public static long SizeOf(string kept) => Parts(kept).Sum(part => new FileInfo(part).Length);

    public static void Delete(string kept) => Parts(kept).ToList().ForEach(File.Delete);

    internal static void Move(string database)
    {
        var kept = NewName(database);
        // The log first: SQLite deletes it as soon as another file stands beside it.
        foreach (var part in Parts(database).Reverse())
            File.Move(part, kept + part[database.Length..]);
    }

    internal static void Copy(string database) => DatabaseFile.Copy(database, NewName(database));

    private static string NewName(string database) =>
        database + Ending + DateTime.Now.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture);

    private static IEnumerable<string> Parts(string database) =>
        DatabaseFile.Journals.Prepend("").Select(ending => database + ending).Where(File.Exists);

    [GeneratedRegex("-(journal|wal|shm)$")]
    private static partial Regex Journal();
}
