using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Ui;

namespace Pelvora.Cloud;

/// <summary>The status numbers by which the cloud service refuses, and what they mean to the user.</summary>
public static class ErrorHandler
{
    /// <summary>The number of an HTTP status when it is "200" or has a message of its own, otherwise the empty text.</summary>
    public static string GetCodeFromString(string status) => status == "200" || MessageOf(status) is not null ? status : "";

    /// <summary>Shows nothing for a code without a message.</summary>
    public static void ShowErrorOfCode(string code)
    {
        if (MessageOf(code) is var (title, text))
            MessageManager.ShowMessageBox(title, text, MessageBox.Type.OK);
    }

    public static void ShowUnknownError() => MessageManager.ShowMessageBox(
        new I18n_String("Fehler", "Error"), new I18n_String("Unbekannter Fehler", "Unknown error"), MessageBox.Type.OK);

    /// <summary>The connection failed. What the network says about that goes to the log: it means nothing to the user.</summary>
    public static void ShowNoAnswer(string reason)
    {
        Logger.Instance.Log_Error("Keine Antwort vom Dienst: " + reason);
        MessageManager.ShowMessageBox(new I18n_String("Verbindungsfehler", "Connection error"), new I18n_String(
            "Der Cloud-Dienst hat nicht geantwortet. Versuchen Sie es später noch einmal.",
            "The cloud service did not answer. Please try again later."), MessageBox.Type.OK);
    }

    private static (I18n_String Title, I18n_String Text)? MessageOf(string code) => code switch
    {
        "404" or "451" or "453" or "454" or "456" => (
            new("Fehler beim Login", "Login error"),
            new("Überprüfen Sie die eingegebenen Zugangsdaten.", "Check your login credentials")),
        "452" => (
            new("Login nicht möglich", "Account not found"),
            new("Überprüfen Sie die eingegebenen Benutzerdaten oder legen Sie ggf. einen neuen Cloud-Benutzer im Nimbrolink an.",
                "Check your login credentials")),
        "550" or "553" => (
            new("Fehler", "Error"),
            new("Fehler bei der Synchronisation! Code: " + code, "Synchronization error! Code: " + code)),
        "551" or "552" => (
            new("Cloud-Import abgebrochen", "Cloud import canceled"),
            new("Ihre Cloud wird gerade aktualisiert. Versuchen Sie es in einigen Minuten noch einmal.",
                "Your cloud is being updated. Please try again in a couple of minutes.")),
        _ => null,
    };
}
