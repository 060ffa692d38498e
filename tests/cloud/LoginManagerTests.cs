using System.Text;
using Avalonia.Headless.XUnit;
using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Cloud;

public sealed class LoginManagerTests : IDisposable
{
    private readonly CloudWindow m_window = new();
    private int m_finished;

    public LoginManagerTests() => LoginManager.Instance.OnLoginFinished += Count;

    private static SettingsManager Settings => SettingsManager.Instance;

    public void Dispose()
    {
        LoginManager.Instance.OnLoginFinished -= Count;
        // One test replaces this function on the shared instance; left in place, it would report a
        // missing network to later tests.
        InternetChecker.Instance.Network = () => NetworkKind.Local;
        m_window.Dispose();
    }

    [AvaloniaFact]
    public async Task ALoginKeepsTheCredentialOfTheServiceAndNothingOfThePassword()
    {
        // A new database brings exactly one project, the sample. Without this check the empty list
        // further down would prove nothing.
        Assert.Single(DataManager.Instance.Projekte);
        // The second call, with another password, comes while the first is running and must be
        // dropped: one request and one finished event remain.
        await Login(() => LoginManager.Instance.Login("anna@example.org", "again"));

        var request = Assert.Single(m_window.Service.Requests);
        Assert.Equal("POST /api_glevarin_v2/GlevarinAppService/Account HTTP/1.1", request.FirstLine);
        Assert.Equal("Basic YW5uYUBleGFtcGxlLm9yZzpnZWhlaW06OkRFVjE=", request.Headers["CloudHeader"]);
        Assert.Equal(("3", "application/json"), (request.Headers["ClientType"], request.Headers["Content-Type"]));
        Assert.Equal("""{"Data":"anna@example.org"}""", File.ReadAllText(request.BodyFile));

        Assert.Equal(("anna@example.org", StandInCloud.Credential), (Settings.Username, Settings.Password));
        Assert.Equal("Login erfolgreich", CloudWindow.Title);
        Assert.Empty(DataManager.Instance.Projekte); // the sample project has served its purpose
        // The database is asked as well, since emptying the list in memory would not delete the
        // stored project.
        Assert.Empty(TestDatabase.Manager.LoadProjects());
        foreach (var file in Directory.GetFiles(m_window.Folder).Concat(Directory.GetFiles(AppFolders.Data)))
        {
            // Latin-1 turns each byte into one character, so binary files such as the database can
            // be searched for plain text too.
            var text = Encoding.Latin1.GetString(File.ReadAllBytes(file));
            Assert.DoesNotContain("geheim", text);
            // These are the first characters of the header value checked above, so a file that had
            // kept the header would be noticed.
            Assert.DoesNotContain("YW5uYUBleGFt", text);
        }
    }

    /// <summary>
    /// Status 200 alone is not enough: the reply must be an object whose "encoded" is a valid
    /// string. A number, null, an array and half a surrogate pair are refused, and a good value
    /// does not help against status 456.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(452, "", "Login nicht möglich")]
    [InlineData(456, """{"encoded":"x"}""", "Fehler beim Login")]
    [InlineData(200, "", "Fehler beim Login")]
    [InlineData(200, """{"encoded":17}""", "Fehler beim Login")]
    [InlineData(200, """{"encoded":null}""", "Fehler beim Login")]
    [InlineData(200, """{"encoded":"\ud800"}""", "Fehler beim Login")]
    [InlineData(200, """["encoded","x"]""", "Fehler beim Login")]
    public async Task ARefusedLoginClearsTheAccountAndKeepsTheSampleProject(int status, string body, string title)
    {
        Settings.Password = "old";
        m_window.Service.Answer = _ => new CloudReply(status, body);
        await Login();
        // The name is the one just tried, while the old password has been emptied.
        Assert.Equal((title, "anna@example.org", ""), (CloudWindow.Title, Settings.Username, Settings.Password));
        Assert.Single(DataManager.Instance.Projekte);
    }

    [AvaloniaTheory]
    [InlineData("looked at", false)]
    [InlineData("field")]
    [InlineData("photo")]
    [InlineData("photo deleted")]
    [InlineData("note")]
    [InlineData("house")]
    [InlineData("room")]
    public async Task TheSampleProjectStaysOnceSomethingWasEnteredInIt(string change, bool stays = true)
    {
        var data = DataManager.Instance;
        var sample = data.Current_Projekt = data.Projekte[0];
        TestDatabase.Manager.EditedProject = () => data.Current_Projekt?.UUID ?? Guid.Empty;
        data.LoadHaus();
        GUIController.UpdateZusammenfassung();
        // Nothing up to the switch counts as an entry, not even this picture: "looked at" does
        // just these steps and still loses the sample project.
        sample.Bild = [0xFF, 0xD8];
        data.LoadTervanaHaus();
        switch (change)
        {
            case "field":
                sample.Bauherr.Telefon += "3";
                break;
            case "photo":
                sample.AddFoto([0xFF, 0xD8], EnumClasses.ProgrammKontext.Projekt);
                break;
            case "photo deleted":
                // The sample has photos of its own. The deletion must succeed, or this case would
                // be the same as "looked at".
                Assert.True(sample.DeleteMedia(sample.Fotos[^1]));
                break;
            case "note":
                sample.Notizen[0].Body += ".";
                break;
            case "house":
                data.LoadHaus().Dachneigung = 40;
                break;
            case "room":
                data.Current_Haus!.AddRaum(0, 0, 2.1m, 2.1m);
                break;
        }

        // From here on EditedProject returns Guid.Empty. Loading the projects anew replaces the
        // changed objects, so a change counts only as far as it was stored.
        data.Current_Projekt = null;
        data.Projekte = TestDatabase.Manager.LoadProjects(); // as at the next start
        await Login();
        Assert.Equal(stays, data.Projekte.Count == 1);
        Assert.Equal(stays ? 1 : 0, TestDatabase.Count("SELECT count(*) FROM Projekt"));
    }

    [AvaloniaFact]
    public async Task ATextThatStillWaitsForTheFileKeepsItToo()
    {
        var program = new SqliteDatabase(TestDatabase.Manager.SqliteConnection.DatabasePath);
        // A second connection locks the file, so the text entered next cannot be written and waits
        // in RefusedTexts. Closing that connection drops its open transaction and the lock, but
        // the text is still waiting when the login begins.
        program.ExecuteNonQuery("BEGIN EXCLUSIVE");
        DataManager.Instance.Projekte[0].Kennung = "4711";
        program.Close();
        Assert.False(RefusedTexts.Instance.IsEmpty);

        await Login();
        Assert.Equal("4711", TestDatabase.Rows("SELECT Kennung FROM Projekt"));
    }

    /// <summary>
    /// Unlike a refusal, these failures say nothing about the account, so name and password must
    /// both stay.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("error", "Fehler")]
    [InlineData("redirect", "Fehler")]
    [InlineData("half", "Verbindungsfehler")]
    [InlineData("silent", "Verbindungsfehler")]
    public async Task ALoginWithoutAUsableAnswerLeavesTheAccountAsItWas(string kind, string title)
    {
        (Settings.Username, Settings.Password) = ("otto@example.org", "old");
        m_window.Service.Answer = kind switch
        {
            // Digits in a header are no status.
            "error" => _ => new CloudReply(500) { Header = "X-Length: 45312\r\nX-Text: 200 OK\r\n" },
            "redirect" => _ => new CloudReply(302) { Header = "Location: " + m_window.Service.Address + "/elsewhere\r\n" },
            "half" => request => StandInCloud.Accept(request) with { IsHalf = true },
            _ => request => StandInCloud.Accept(request) with { Until = Task.Delay(Timeout.Infinite) },
        };
        var login = Login();
        // The request must have arrived before time runs out, so that the attempt ends while
        // waiting for the reply and not while connecting.
        if (kind == "silent")
        {
            await CloudWindow.Until(() => !m_window.Service.Requests.IsEmpty);
            await m_window.RunOutUntil(() => login.IsCompleted);
        }

        await login;
        Assert.Equal((title, "otto@example.org", "old"), (CloudWindow.Title, Settings.Username, Settings.Password));
        // One request shows that the redirect was not followed and that no failed attempt was
        // repeated.
        Assert.Single(m_window.Service.Requests);
    }

    /// <summary>
    /// The first two rows fail on the address although the network is there; the others have an
    /// acceptable address and fail on the connection.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("", NetworkKind.Local, "Es ist kein Cloud-Dienst eingerichtet")]
    [InlineData("http://cloud.example.org", NetworkKind.Local, "Es ist kein Cloud-Dienst eingerichtet")]
    [InlineData("https://cloud.example.org", NetworkKind.None, "Verbindungsfehler")]
    [InlineData("https://cloud.example.org", NetworkKind.Carrier, "Verbindungsfehler")]
    [InlineData("http://127.0.0.1:9", NetworkKind.None, "Verbindungsfehler")] // nobody there
    public async Task NothingIsSentWhereNoServiceCanBeReached(string host, NetworkKind network, string title)
    {
        CloudWindow.UseHost(host);
        InternetChecker.Instance.Network = () => network;
        // The manager is called directly, because the private Login waits for the finished event,
        // which must not come here: m_finished stays 0.
        LoginManager.Instance.Login("anna@example.org", "geheim");
        await CloudWindow.Until(() => CloudWindow.Title is not null);
        Assert.Equal((title, 0), (CloudWindow.Title, m_finished));
        Assert.Equal(network == NetworkKind.Carrier, InternetChecker.Instance.DataNetworkBlocked);

        // The next try is not taken for a second one.
        CloudWindow.UseHost(m_window.Service.Address);
        // The network kind is still that of the row, yet the service on this machine is reached.
        await Login();
        Assert.Equal(StandInCloud.Credential, Settings.Password);
    }

    /// <summary>
    /// The action runs once the attempt has been started and before the wait for its end begins.
    /// </summary>
    private async Task Login(Action? meanwhile = null)
    {
        LoginManager.Instance.Login("anna@example.org", "geheim");
        meanwhile?.Invoke();
        await CloudWindow.Until(() => m_finished > 0);
        Assert.Equal((1, false), (m_finished, LoadingScreen.IsActive));
    }

    private void Count() => m_finished++;
}
