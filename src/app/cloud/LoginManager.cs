using System.Text;
using System.Text.Json;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Cloud;

/// <summary>
/// Logs the user in to the cloud account. The service returns a credential for later uploads; the typed password is kept
/// nowhere. One login runs at a time, also when its screen is closed meanwhile.
/// </summary>
public sealed class LoginManager
{
    private const string Checking = "Benutzerdaten werden geprüft";

    /// <summary>How long each step of the request may take.</summary>
    private static readonly TimeSpan s_longestStep = TimeSpan.FromSeconds(30);

    private static readonly Guid s_demoprojekt = new("a5e0d1cc-d8bb-4e42-aab5-fbf12ec0d229");

    private bool m_LoginActive;

    private LoginManager()
    {
    }

    public delegate void LoginFinishedHandler();

    /// <summary>The service has answered, or failed to: account and messages are as they will be.</summary>
    public event LoginFinishedHandler? OnLoginFinished;

    public static LoginManager Instance { get; } = new();

    /// <summary>Does nothing while a login runs.</summary>
    /// <param name="thirdFactor">Becomes the customer number of the account; the login screen has none.</param>
    public void Login(string username, string password, string thirdFactor = "")
    {
        if (m_LoginActive)
            return;

        m_LoginActive = true;
        GlobalMonobehaviour.Instance.Start("logging in", _ => StartLogin(username, password, thirdFactor), () => m_LoginActive = false);
    }

    private async Task StartLogin(string username, string password, string thirdFactor)
    {
        // Up from the first moment: nobody leaves the screen and is met by the answer elsewhere.
        using (LoadingScreen.Show(Checking))
        {
            var isReachable = await CloudService.IsReachableAsync(
                "Aktivieren Sie \"mobile Daten\" in den Einstellungen, um sich über das mobile Datennetz anzumelden",
                "Verbinden Sie sich mit dem Internet, um sich anzumelden");
            if (!isReachable)
                return;
        }

        var body = JsonSerializer.SerializeToUtf8Bytes(new { Data = username });
        var request = CloudService.CreateRequest("Account", username, password, thirdFactor, Encoding.UTF8);
        using var web = new WebAsync(request, ServiceHost.Cloud.Client, body.Length, "application/json") { Timeout = s_longestStep };
        using (LoadingScreen.Show(Checking))
        {
            await web.GetRequestStream();
            await web.Write(body);
            await web.GetResponse();
        }

        if (web.requestState.webResponse is { } reply)
            await CheckStatusCode(CloudService.CodeOf(reply), username, thirdFactor, reply);
        else if (!web.HasTimedOut)
            ErrorHandler.ShowNoAnswer(web.requestState.errorMessage);
        OnLoginFinished?.Invoke();
    }

    private static async Task CheckStatusCode(string statusCode, string username, string customerNumber, HttpResponseMessage reply)
    {
        if (statusCode.Length == 0)
        {
            ErrorHandler.ShowUnknownError();
            return;
        }

        // Without a credential no upload could ever follow: that is no login, whatever the status says.
        var (_, kind, encoded) = await CloudService.ReadAsync(reply, "encoded");
        var isLoggedIn = statusCode == "200" && kind == JsonValueKind.String && encoded.Any(char.IsLetterOrDigit);
        var settings = SettingsManager.Instance;
        settings.Username = username;
        settings.Password = isLoggedIn ? encoded : "";
        settings.Kundennummer = isLoggedIn ? customerNumber : "";
        if (isLoggedIn)
        {
            MessageManager.ShowMessageBox(new I18n_String("Login erfolgreich", "Login Successful"),
                new I18n_String("Sie können Ihre Daten nun in der Cloud speichern", "You can store your data in the cloud"),
                MessageBox.Type.OK);
            DeleteDemoprojekt();
        }
        else if (statusCode == "200")
        {
            MessageManager.ShowMessageBox(new I18n_String("Fehler beim Login", "Login error"),
                new I18n_String("Überprüfen Sie die eingegebenen Zugangsdaten", "Check your login credentials"), MessageBox.Type.OK);
        }
        else
        {
            ErrorHandler.ShowErrorOfCode(statusCode);
        }
    }

    /// <summary>Whoever has an account needs the sample project no more, unless he has entered something in it.</summary>
    private static void DeleteDemoprojekt()
    {
        var data = DataManager.Instance;
        if (data.Projekte.Find(projekt => projekt.UUID == s_demoprojekt && projekt.Bezeichnung == "Demoprojekt") is not { } sample)
            return;

        try
        {
            // A text that still waits for room on the disk has been entered, too.
            if (!RefusedTexts.Instance.TryAgain())
                return;
            sample.LoadStampEdit();
            if (sample.StampEdit != sample.StampCreate)
                return;

            DbManager.Instance.DeleteProjekt(sample.UUID);
        }
        catch (SqliteException)
        {
            return; // is in the log; the project stays, complete
        }

        data.Projekte.Remove(sample);
        if (data.Current_Projekt == sample)
            data.Current_Projekt = null;
    }
}
