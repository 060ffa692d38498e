using Avalonia.Input;
using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The cloud account: log in, log out, and whether projects can be uploaded.</summary>
public sealed class LoginViewController() : ViewController(new I18n_String("Login"))
{
    private const string Mask = "*****";

    private readonly LoginView m_loginView = new();

    private static SettingsManager Settings => SettingsManager.Instance;

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        LoginManager.Instance.OnLoginFinished += SetStatus;
        Settings.OnPasswordLoaded += SetStatus;
        SetStatus();
    }

    public override void Dispose(bool disposeTabBar)
    {
        LoginManager.Instance.OnLoginFinished -= SetStatus;
        Settings.OnPasswordLoaded -= SetStatus;
        base.Dispose(disposeTabBar);
    }

    /// <summary>Shows the account as it is stored; the typed password goes with that.</summary>
    public void SetStatus()
    {
        var isLoggedIn = Settings.Password.Length > 0;
        // After a failed login the typed name stays, for the next try.
        if (Settings.Username.Length > 0)
            m_loginView.InputBenutzer.Text = Settings.Username;
        m_loginView.InputPasswort.Text = isLoggedIn ? Mask : "";
        m_loginView.ShowAccount(isLoggedIn);
    }

    public void Login()
    {
        var username = m_loginView.InputBenutzer.Text ?? "";
        var password = m_loginView.InputPasswort.Text ?? "";
        if (ServiceHost.Cloud.Address is null)
            ServiceHost.Cloud.ShowMissing();
        else if (username.Length == 0)
            Tell(new("Ungültiger Benutzername", "Invalid username"),
                new("Bitte geben Sie einen Benutzernamen ein", "Please enter a username"));
        else if (password.Length == 0)
            Tell(new("Ungültiges Passwort", "Invalid password"), new("Bitte geben Sie ein Passwort ein", "Please enter a valid password"));
        else if (password.Contains("****", StringComparison.Ordinal))
            Tell(new("Übertragungsfehler"), new("Geben Sie das Passwort bitte erneut ein."));
        else
            LoginManager.Instance.Login(username, password);
    }

    public void Logout()
    {
        Settings.Password = "";
        Settings.Kundennummer = "";
        Settings.LastSyncDate = null;
        Tell(new("Logout erfolgreich", "Logout successful"), new("Sie haben sich erfolgreich ausgeloggt!", "You logged out successfully!"));
        SetStatus();
    }

    public void OpenHelp() => SupportLinks.OpenGuide();

    public void OpenHeizlastPage() => SupportLinks.OpenHeatLoadPage();

    protected override ContentView CreateView()
    {
        m_loginView.LoginButton.Click += (_, _) => Login();
        m_loginView.LogoutButton.Click += (_, _) => Logout();
        m_loginView.HelpButton.Click += (_, _) => OpenHelp();
        m_loginView.chkSichtbar.OnPropertyChanged += visible => m_loginView.InputPasswort.RevealPassword = visible;
        m_loginView.LoginPanel.KeyDown += OnKeyDown;
        return m_loginView;
    }

    private void OnKeyDown(object? sender, KeyEventArgs e)
    {
        if (e.Key != Key.Enter)
            return;
        e.Handled = true;
        Login();
    }

    private static void Tell(I18n_String title, I18n_String text) => MessageManager.ShowMessageBox(title, text, MessageBox.Type.OK);
}
