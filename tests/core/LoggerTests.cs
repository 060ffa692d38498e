/*
 * Tests the format of log lines, the counting of repeats, the size limit and the removal of old
 * files. Each test gets a new instance with its own folder, so m_log starts without entries.
 */
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Xunit;

namespace Pelvora.Tests.Core;

public sealed class LoggerTests : IDisposable
{
    private readonly TestFolder m_folder = new();
    private readonly Logger m_log;

    public LoggerTests() => m_log = new Logger(m_folder.Path);

    public void Dispose() => m_folder.Dispose();

    [Fact]
    public void EveryLineHasItsTimeAndADeletedFileComesBack()
    {
        Assert.Equal("--- keine Einträge vorhanden ---", m_log.GetLog());
        m_log.LogUI("Warnung", EnumClasses.StatusType.Warning);
        Assert.Matches(@"^\[\d\d-\d\d-\d{4} \d\d:\d\d:\d\d\]: Warnung\r?\n$", m_log.GetLog());
        m_log.Info_Errors.Delete();
        m_log.Log_Error("Fehler in OpenDB: zu");
        Assert.EndsWith("]: Fehler in OpenDB: zu" + Environment.NewLine, m_log.GetLog());
    }

    [Fact]
    public void TheTenNewestLogsStayAndOtherTextsAreNotTouched()
    {
        File.WriteAllText(m_folder.File("Notizen.txt"), "mine");
        for (var day = 1; day <= 12; day++)
        {
            var file = m_folder.File($"Log-{day:00}052026.txt");
            File.WriteAllText(file, "day " + day);
            // Files written within one run are almost equally old, so both times are set to make
            // the order by age certain.
            File.SetCreationTimeUtc(file, new DateTime(2026, 5, day, 0, 0, 0, DateTimeKind.Utc));
            File.SetLastWriteTimeUtc(file, new DateTime(2026, 5, day, 0, 0, 0, DateTimeKind.Utc));
        }

        m_log.Destroy();
        // Ten of the twelve logs stay, days 3 to 12, and Notizen.txt makes eleven files.
        Assert.Equal(11, Directory.GetFiles(m_folder.Path).Length);
        Assert.False(File.Exists(m_folder.File("Log-02052026.txt")));
        Assert.True(File.Exists(m_folder.File("Log-03052026.txt")));
        Assert.StartsWith("\r\nLog-12052026.txt:\r\n\r\nday 12\r\nLog-11", m_log.GetLogsForMail());

        m_log.DeleteLogFiles();
        Assert.Equal("mine", File.ReadAllText(Assert.Single(Directory.GetFiles(m_folder.Path))));
        Assert.Equal("\r\n--- keine Logfiles vorhanden ---", m_log.GetLogsForMail());
    }

    [Fact]
    public void ALineThatComesAgainAndAgainIsCounted()
    {
        for (var i = 0; i < 1000; i++)
            m_log.Log("database is locked");
        m_log.Log("frei");
        // The first of 1000 equal lines is written and the other 999 are only counted; the count
        // appears once a different line arrives.
        Assert.Equal(["database is locked", "(noch 999-mal dasselbe)", "frei"],
            m_log.GetLog().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries).Select(line => line[(line.IndexOf("]: ") + 3)..]));
    }

    [Fact]
    public void ALogEndsAtTenMegabytesAndSaysSo()
    {
        // Each ä takes two bytes, so a line has about 1,000,000. Nine lines stay below the range
        // demanded and ten whole ones exceed it, so the tenth goes in only in part.
        for (var i = 0; i < 12; i++)
            m_log.Log(i + new string('ä', 500_000));
        // A second logger on the same folder must find the log full as well, and add nothing
        // behind the closing line.
        new Logger(m_folder.Path).Log("later");
        Assert.InRange(m_log.Info_Errors.Length, 9_900_000, 10_000_000);
        Assert.EndsWith("nichts mehr eingetragen ---" + Environment.NewLine, m_log.GetLog());
    }

    [Fact]
    public void AFolderThatIsGoneStopsNobody()
    {
        // The folder does not exist, and neither writing nor cleaning up may throw because of it.
        var log = new Logger(m_folder.File("missing"));
        log.Log_Error("lost");
        log.Destroy();
        Assert.Equal("--- keine Einträge vorhanden ---", log.GetLog());
    }
}
