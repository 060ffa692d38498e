using System.Security.Cryptography;
using System.Text;
using Avalonia.Headless.XUnit;
using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Cloud;

public sealed class DBUploadTests : IDisposable
{
    private readonly CloudWindow m_window = new();
    private readonly List<string> m_events = [];

    public DBUploadTests()
    {
        DBUpload.Instance.OnSyncSuccessful += Succeeded;
        DBUpload.Instance.OnSyncAborted += Aborted;
        (SettingsManager.Instance.Username, SettingsManager.Instance.Password) = ("jörg€@example.org", "credential");
    }

    private static Projekt Sample => DataManager.Instance.Projekte[0];

    public void Dispose()
    {
        // The handlers go first, because disposing the window may still wait for an upload to end,
        // and its events no longer belong to this test.
        DBUpload.Instance.OnSyncSuccessful -= Succeeded;
        DBUpload.Instance.OnSyncAborted -= Aborted;
        m_window.Dispose();
    }

    [AvaloniaFact]
    public async Task TheLastStoredValueArrivesWhileTheUserWorksOn()
    {
        var reply = new TaskCompletionSource();
        // The service takes the request at once but holds its reply back until SetResult, which
        // leaves time for changes during a running upload.
        m_window.Service.Answer = request => StandInCloud.Accept(request) with { Until = reply.Task };
        Sample.Bezeichnung = "Haus am Hang";
        DBUpload.Instance.InitializeUpload();
        // This call and the one further down come while an upload is active and must not send
        // anything: the service counts one request in the end.
        DBUpload.Instance.InitializeUpload();
        Assert.True(DBUpload.ActiveUpload && LoadingScreen.IsActive);
        await CloudWindow.Until(() => CloudWindow.Title == "Upload erfolgreich gestartet");

        Assert.False(LoadingScreen.IsActive);
        Sample.Bezeichnung = "Haus am See";
        var later = new Projekt();
        DBUpload.Instance.InitializeUpload();
        reply.SetResult();
        await CloudWindow.Until(() => !DBUpload.ActiveUpload);

        Assert.Equal(("Cloud-Import erfolgreich", "successful"), (CloudWindow.Title, Assert.Single(m_events)));
        Assert.Equal([Sample.UUID], DBUpload.Instance.UploadedProjekte);
        Assert.DoesNotContain(later.UUID, DBUpload.Instance.UploadedProjekte);

        var request = Assert.Single(m_window.Service.Requests);
        Assert.Equal("POST /api_glevarin_v2/GlevarinAppService/DataSync HTTP/1.1", request.FirstLine);
        var header = Convert.FromBase64String(request.Headers["CloudHeader"]["Basic ".Length..]);
        // The euro sign does not exist in Latin-1 and arrives as a question mark, while ö
        // survives.
        Assert.Equal("jörg?@example.org:credential::DEV1", Encoding.Latin1.GetString(header));
        // The name set after the start must not show up here, nor in place of the earlier one.
        Assert.Equal(["Haus am Hang"], ReadNames(request.BodyFile));
        Assert.Empty(Directory.GetFiles(m_window.Folder, "XMCopy*"));
    }

    /// <summary>
    /// With status 200 the body must be a JSON object whose ErrorCode is missing or zero, as number
    /// or text. The rows with "Fehler" raise no event at all, which SingleOrDefault turns into
    /// null; two events would make it throw.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(200, "{}", "Cloud-Import erfolgreich", "successful")]
    [InlineData(200, """{"ErrorCode":0}""", "Cloud-Import erfolgreich", "successful")]
    [InlineData(200, """{"ErrorCode":"552"}""", "Fehler", null)]
    [InlineData(200, "", "Fehler", null)]
    [InlineData(200, "\"0\"", "Fehler", null)]
    [InlineData(500, "{}", "Fehler", null)]
    [InlineData(451, "", "Fehler beim Login", "aborted")]
    [InlineData(551, "{}", "Cloud-Import abgebrochen", "aborted")]
    public async Task TheStatusAndTheReplyDecide(int status, string body, string title, string? expected)
    {
        m_window.Service.Answer = _ => new CloudReply(status, body);
        DBUpload.Instance.InitializeUpload();
        await CloudWindow.Until(() => !DBUpload.ActiveUpload);
        Assert.Equal((title, expected), (CloudWindow.Title, m_events.SingleOrDefault()));
        PopUpManager.ActivePopUp!.ForceDelete();
        Assert.Null(PopUpManager.ActivePopUp); // the notice of the start is gone
    }

    [AvaloniaFact]
    public async Task AnUploadThatStandsStillEnds()
    {
        // More than the buffers on the way can take.
        Sample.Bild = RandomNumberGenerator.GetBytes(30_000_000);
        // The limit is compared before each read, so the service still takes a first piece of up
        // to 256 KiB and stops at the next round.
        m_window.Service.LongestBody = 1;
        DBUpload.Instance.InitializeUpload();
        await CloudWindow.Until(() => m_window.Service.StandsStill);
        await m_window.RunOutUntil(() => !DBUpload.ActiveUpload);
        Assert.Equal(("Verbindungsfehler", "aborted", false), (CloudWindow.Title, Assert.Single(m_events), LoadingScreen.IsActive));
        Assert.Empty(Directory.GetFiles(m_window.Folder, "XMCopy*"));
    }

    private static IEnumerable<string?> ReadNames(string file)
    {
        var database = new SqliteDatabase(file);
        database.Open();
        // The list is filled here, before the database closes, and not when the caller enumerates
        // it.
        var names = database.ExecuteQuery("SELECT Bezeichnung FROM Projekt").Rows.Select(row => row.GetText("Bezeichnung")).ToList();
        database.Close();
        return names;
    }

    private void Succeeded() => m_events.Add("successful");

    private void Aborted() => m_events.Add("aborted");
}
