using System.Globalization;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using static Pelvora.Reports.PdfManager;

namespace Pelvora.Reports;

/// <summary>Copies of reports, each in a folder with its time. Mail programs may read an attachment only when the message is sent, and another
/// report may have been written by then.</summary>
internal static class Mailkopien
{
    private const string FolderName = "yyyy-MM-dd HH-mm-ss-fff";

    private static string Folder => Path.Combine(AppFolders.Pdf, "E-Mail");

    public static string Create(string name, byte[] report)
    {
        var copy = Path.Combine(Folder, DateTime.Now.ToString(FolderName, CultureInfo.InvariantCulture), name);
        AppFolders.Write(copy, report);
        return copy;
    }

    /// <summary>Those that are older than a month. What else lies beside them stays.</summary>
    public static void DeleteOld()
    {
        var limit = DateTime.Now.AddMonths(-1);
        // A link may lead to files that are not ours.
        var own = new EnumerationOptions { AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var folder in Directory.Exists(Folder) ? new DirectoryInfo(Folder).GetDirectories("*", own) : [])
        {
            if (DateTime.TryParseExact(folder.Name, FolderName, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) && time < limit)
                Delete(folder, limit);
        }
    }

    private static void Delete(DirectoryInfo folder, DateTime limit)
    {
        try
        {
            // One that was written to since is no mere copy any more.
            foreach (var file in folder.GetFiles().Where(file => IsCopy(file.Name) && file.LastWriteTime < limit))
                file.Delete();
            if (!folder.EnumerateFileSystemInfos().Any())
                folder.Delete();
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // The next start tries again.
            Logger.Instance.Log_Error("Fehler in Mailkopien: " + ex.Message);
        }
    }

    /// <summary>Or the draft of a message with its report, see <see cref="Ui.DocumentPrograms"/>.</summary>
    private static bool IsCopy(string file) => Path.GetExtension(file) is ".pdf" or ".eml"
        && Enum.GetValues<PDF_DocumentType>().Any(type => GetFileName(type) == Path.ChangeExtension(file, ".pdf"));
}
