using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The ways to support: a mail with what it needs to know, the hotline, and the documentation.</summary>
internal static class SupportLinks
{
    // What every mail program and system takes over from a link.
    internal const int LongestLink = 2000;

    private static SettingsManager Settings => SettingsManager.Instance;

    /// <summary>Asks whether the log goes along, and opens the mail.</summary>
    public static void Mail()
    {
        if (Settings.SupportAddress.Length == 0)
        {
            MissingSetting.Show(new("Es ist keine Support-Adresse eingerichtet", "No support address is set up"),
                "Support_Email", "support@example.org");
            return;
        }

        // German in both languages, like the mail itself.
        MessageManager.ShowMessageBox("Logfiles anhängen?",
            "Wollen Sie der E-Mail eine Kopie der Logfiles anhängen? (Dies ist sinnvoll, wenn Sie Probleme bei der Ausführung der App haben)",
            MessageBox.Type.YES_NO).OnResultReceived += (result, _) =>
        {
            if (result is MessageBox.Result.YES or MessageBox.Result.NO)
                Links.Open(new Uri(CreateMail(withLogs: result == MessageBox.Result.YES)));
        };
    }

    public static void Call()
    {
        if (Settings.Hotline.Length == 0)
            MissingSetting.Show(new("Es ist keine Hotline eingerichtet", "No hotline is set up"), "Support_Hotline", "+49 123 456789");
        else
            Links.Open(new Uri("tel:" + DialForm(Settings.Hotline)));
    }

    public static void OpenGuide() => OpenPage(Settings.CloudGuide,
        new("Es ist keine Anleitung eingerichtet", "No documentation is set up"), "Nimbrolink_Anleitung", "https://www.example.org/anleitung.pdf");

    public static void OpenHeatLoadPage() => OpenPage(Settings.HeatLoadPage,
        new("Es ist keine Seite zur Heizlast eingerichtet", "No heat-load page is set up"), "Heizlast_Seite", "https://www.example.org/heizlast");

    private static void OpenPage(string address, I18n_String missing, string setting, string example)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is ("https" or "http"))
            Links.Open(page);
        else
            MissingSetting.Show(missing, setting, example);
    }

    /// <summary>A mail link carries no files: as much of the newest log lines goes along as it can hold.</summary>
    internal static string CreateMail(bool withLogs)
    {
        var subject = Uri.EscapeDataString("Support Pelvora App: " + Settings.Username);
        var body = "Ihre Frage:\r\n\r\n\r\nWir bemühen uns Ihr Anliegen schnellstmöglich zu bearbeiten.\r\n\r\n"
            + "App-Version: " + MainManager.Instance.Version + "\r\n\r\n"
            + "Geräteinformationen:\r\n\r\n" + DeviceInfo.CollectInfo("\r\n").de + "\r\n\r\n";
        var link = $"mailto:{Settings.SupportAddress}?subject={subject}&body={Uri.EscapeDataString(body)}";
        if (!withLogs)
            return link;

        link += Uri.EscapeDataString("-------------------------------\r\n\r\nLogfiles:\r\n");
        for (var length = LongestLink; length > 0; length = length * 9 / 10)
        {
            var logs = Uri.EscapeDataString(Logger.Instance.GetLogsForMail(length));
            if (link.Length + logs.Length <= LongestLink)
                return link + logs;
        }

        return link;
    }

    /// <summary>"+49 (0)123 / 45-67" is dialled as "+491234567".</summary>
    internal static string DialForm(string number) =>
        string.Concat(number.Replace("(0)", "", StringComparison.Ordinal).Where(letter => char.IsAsciiDigit(letter) || letter == '+'));
}
