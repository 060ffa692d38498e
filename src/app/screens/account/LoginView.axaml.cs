using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class LoginView : ContentView
{
    private static readonly IBrush s_red = new ImmutableSolidColorBrush(Color.FromRgb(255, 0, 0));
    private static readonly IBrush s_green = new ImmutableSolidColorBrush(Color.FromRgb(70, 190, 125));

    public LoginView()
    {
        InitializeComponent();
        SpokenName.Set(HelpButton, new I18n_String("Anleitung öffnen", "Open the documentation"));
    }

    /// <summary>Shows the form of a logged-in or a logged-out account.</summary>
    public void ShowAccount(bool isLoggedIn)
    {
        TextStatus.i18n_text = isLoggedIn
            ? new I18n_String(
                "Sie sind eingeloggt und können\nihre Daten mit der Cloud abgleichen.",
                "You are logged in.\nCloud synchronization is enabled.")
            : new I18n_String(
                "Cloud-Abgleich ist nicht möglich.\nMelden Sie sich mit Ihrem selbst angelegten Cloud-Benutzer aus dem Nimbrolink an.",
                "Cloud synchronization is disabled.\nPlease log in with an active user account.");
        StatusEdge.Background = StatusSign.Foreground = isLoggedIn ? s_green : s_red;
        StatusSign.Data = SpriteManager.Instance.GetIcon(isLoggedIn ? "cloud-check-outline" : "cloud-off-outline");

        LoginButton.IsEnabled = !isLoggedIn;
        LoginSymbol.Data = SpriteManager.Instance.GetIcon(isLoggedIn ? "ic_check_white_48px" : "ic_keyboard_arrow_right_white_48px");
        SpokenName.Set(LoginButton, isLoggedIn ? new I18n_String("Angemeldet", "Logged in") : new I18n_String("Anmelden", "Log in"));
        LogoutButton.IsVisible = isLoggedIn;
        SichtbarPanel.IsVisible = !isLoggedIn;
        InputBenutzer.IsEnabled = InputPasswort.IsEnabled = !isLoggedIn;
        InputPasswort.RevealPassword = !isLoggedIn && chkSichtbar.Value;
    }
}
