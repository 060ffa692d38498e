using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class AccountScreensTests : IDisposable
{
    private readonly ContainerController m_container = new();
    private readonly CloudWindow m_cloud;

    public AccountScreensTests()
    {
        m_container.Initialize();
        m_cloud = new CloudWindow(m_container);
    }

    private static SettingsManager Settings => SettingsManager.Instance;

    private NavigationController Navigation => m_container.NavigationController;

    private TestWindow Window => m_cloud.Window;

    public void Dispose()
    {
        Navigation.ReturnToRoot();
        Navigation.RootViewcontroller?.Dispose(true);
        m_cloud.Dispose();
    }

    [AvaloniaFact]
    public void OpeningTheSettingsStoresNothingAndAPickStoresAtOnce()
    {
        (Settings.DisplaySize, Settings.Quality, Settings.Language) = (1, 2, 1);
        var file = Path.Combine(m_cloud.Folder, "settings.json");
        var before = File.ReadAllText(file);
        Show(new SettingsViewController());
        Assert.Equal(before, File.ReadAllText(file));

        Window.Find<SelectionField>("DisplaySelection").Focus();
        Window.Press(PhysicalKey.ArrowDown, 2);
        Window.Click(Window.Find<BoolSelectionField>("ThreeDSelection"));
        m_cloud.Restart();
        Assert.Equal((3, false, 2, 1), (Settings.DisplaySize, Settings.Erfassung3D, Settings.Quality, Settings.Language));
        Assert.False(Window.Find<SelectionField>("QualitySelection").IsEnabled);
    }

    [AvaloniaFact]
    public void ASettingThatCannotBeStoredIsShownAsItWas()
    {
        Show(new SettingsViewController());
        var (threeD, size) = (Window.Find<BoolSelectionField>("ThreeDSelection"), Window.Find<SelectionField>("DisplaySelection"));
        var before = (threeD.Value, size.SelectedIndex);
        Directory.CreateDirectory(Path.Combine(m_cloud.Folder, "settings.json.new"));
        Window.Click(threeD);
        size.Focus();
        Window.Press(PhysicalKey.ArrowDown);
        Assert.Equal(before, (threeD.Value, size.SelectedIndex));
        Assert.Equal(before, (Settings.Erfassung3D, Settings.DisplaySize));
        Assert.Equal(threeD.Value, Window.Find<SelectionField>("QualitySelection").IsEnabled);
    }

    [AvaloniaFact]
    public async Task AnAccountIsLoggedInByKeyboardAndLoggedOutWithItsNameKept()
    {
        Show(new LoginViewController());
        var (name, password) = (Window.Find<TextField>("InputBenutzer"), Window.Find<TextField>("InputPasswort"));
        name.Focus();
        Window.Press(PhysicalKey.Enter);
        Assert.Equal("Ungültiger Benutzername", CloudWindow.Title);
        Window.Press(PhysicalKey.Enter);
        name.Text = "anna@example.org";
        Window.Click(Window.Find<BoolSelectionField>("chkSichtbar"));
        password.Text = "geheim";
        Assert.True(password.RevealPassword);
        password.Focus();
        Window.Press(PhysicalKey.Enter);
        await CloudWindow.Until(() => CloudWindow.Title == "Login erfolgreich");

        Assert.Equal(("*****", false, false), (password.Text, password.RevealPassword, password.IsEnabled));
        Assert.False(Window.Find<Button>("LoginButton").IsEnabled);
        Window.Press(PhysicalKey.Enter);
        Settings.LastSyncDate = DateTime.Now;
        Window.Click(Window.Find<Button>("LogoutButton"));
        Assert.Equal(("anna@example.org", "", null), (Settings.Username, Settings.Password, Settings.LastSyncDate));
        Assert.Equal(("anna@example.org", "", true), (name.Text, password.Text, password.RevealPassword));
    }

    [AvaloniaTheory]
    [InlineData("Ja", false, "Löschen erfolgreich", 1)]
    [InlineData("Ja", true, "Löschen fehlgeschlagen", 2)]
    [InlineData("Nein", false, null, 2)]
    public void AResetAsksAndReplacesAllOrNothing(string answer, bool isRefused, string? title, int projects)
    {
        DataManager.Instance.Projekte.Add(new Projekt { Bezeichnung = "Haus am Hang" });
        DataManager.Instance.LoadUserAdresse();
        if (isRefused)
            TestDatabase.Manager.PackagedDatabase = () => throw new IOException("The disk is full.");

        Show(new HilfeViewController());
        Window.Click(Window.Find<Button>("ResetButton"));
        Window.Click(Window.Button(answer));

        Assert.Equal((title, projects), (CloudWindow.Title, DataManager.Instance.Projekte.Count));
        Assert.Equal(projects, TestDatabase.Manager.LoadProjects().Count);
        DataManager.Instance.UserAdresse!.Ort = "Hinterm Wald";
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Adresse WHERE Ort = 'Hinterm Wald'"));
    }

    [AvaloniaFact]
    public async Task ASupportMailCarriesTheNewestLogLinesAsFarAsALinkHoldsThem()
    {
        for (var i = 0; i < 100; i++)
            Logger.Instance.Log_Error("Fehler Nr. " + i);
        Settings.Preferences.Set("Support_Email", "support@example.org");
        Settings.Preferences.Flush();
        m_cloud.Restart();
        Settings.Username = "anna & otto";
        var (opener, opened) = (Links.Opener, new List<string>());
        Links.Opener = link =>
        {
            opened.Add(link.AbsoluteUri);
            return Task.FromResult(true);
        };

        Show(new HilfeViewController());
        foreach (var answer in (string[])["Nein", "Ja"])
        {
            Window.Click(Window.Find<Button>("MailButton"));
            Window.Click(Window.Button(answer));
        }

        await CloudWindow.Until(() => opened.Count == 2);
        Links.Opener = opener;
        Assert.All(opened, link => Assert.StartsWith(
            "mailto:support@example.org?subject=Support%20Pelvora%20App%3A%20anna%20%26%20otto&body=Ihre%20Frage", link));
        Assert.DoesNotContain("Logfiles", opened[0]);
        Assert.InRange(opened[1].Length, SupportLinks.LongestLink / 2, SupportLinks.LongestLink);
        Assert.EndsWith("Fehler Nr. 99\n", Uri.UnescapeDataString(opened[1]).ReplaceLineEndings("\n"));
    }

    private void Show(ViewController screen)
    {
        screen.Initialize(Navigation);
        Navigation.Push(screen, NavigationController.NavAnimation.None);
        Window.Resize(1280, 801);
    }
}
