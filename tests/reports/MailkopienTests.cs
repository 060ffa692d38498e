/*
 * Checks which mail copies Mailkopien.DeleteOld removes. Put lays out backdated files under
 * AppFolders.Pdf, DeleteOld runs once over all of them, and the disk is then compared with the two
 * lists of paths.
 */
using Pelvora.Core;
using Pelvora.Reports;
using Xunit;

namespace Pelvora.Tests.Reports;

public sealed class MailkopienTests : IDisposable
{
    private const string Old = "2025-01-31 10-20-30-400";
    private static readonly DateTime s_now = DateTime.Now;

    /// <summary>
    /// Deletes the folder with everything in it, so AppFolders.Pdf must point to a place that tests
    /// may empty.
    /// </summary>
    public void Dispose() => Directory.Delete(AppFolders.Pdf, true);

    [Fact]
    public void OnlyCopiesOlderThanAMonthAreDeleted()
    {
        var old = new DateTime(2025, 1, 31);
        string[] gone = [Put($"E-Mail/{Old}/Zusammenfassung.pdf", old), Put($"E-Mail/{Old}/Zusammenfassung.eml", old)];
        // Each is spared for a different reason: outside E-Mail, loose inside it, in a folder not
        // named by a time, in a dated folder where one fresh file also keeps its old neighbour, or
        // only just created.
        string[] kept =
        [
            Put("Zusammenfassung.pdf", old),
            Put("E-Mail/Zusammenfassung.pdf", old),
            Put("E-Mail/Kunde Brandt/Zusammenfassung.pdf", old),
            Put("E-Mail/2025-02-01 10-20-30-400/Angebot Brandt.pdf", old),
            Put("E-Mail/2025-02-01 10-20-30-400/Heizlast_AusdruckErgebnisse.pdf", s_now), // written to since
            Mailkopien.Create("Heizlast_AusdruckErgebnisse.pdf", []),
        ];

        Mailkopien.DeleteOld();
        Assert.DoesNotContain(gone, File.Exists);
        Assert.False(Directory.Exists(Path.GetDirectoryName(gone[0])));
        Assert.All(kept, file => Assert.True(File.Exists(file), file));
    }

    private static string Put(string name, DateTime written)
    {
        var file = Path.Combine(AppFolders.Pdf, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "");
        // Must follow the writing, which would set the time back to now.
        File.SetLastWriteTime(file, written);
        return file;
    }
}
