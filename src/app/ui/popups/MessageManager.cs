using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Questions that must be answered, and short notices.</summary>
public static class MessageManager
{
    public static MessageBox ShowMessageBox(string title, string message, MessageBox.Type type, string customButton1 = "", string customButton2 = "") =>
        ShowMessageBox(new I18n_String(title), new I18n_String(message), type, customButton1, customButton2);

    /// <param name="hasCancelButton">Beside the custom buttons there is one to give up, in the user's language.</param>
    public static MessageBox ShowMessageBox(I18n_String title, I18n_String message, MessageBox.Type type,
        string customButton1 = "", string customButton2 = "", bool hasCancelButton = false) =>
        new(title, message, type, customButton1, customButton2, hasCancelButton);

    /// <summary>Asks whether to go on; nothing happens on any answer but a yes.</summary>
    public static void Ask(I18n_String title, I18n_String question, Action yes) =>
        ShowMessageBox(title, question, MessageBox.Type.YES_NO).OnResultReceived += (result, _) =>
        {
            if (result == MessageBox.Result.YES)
                yes();
        };

    public static void ShowToast(string message, bool shortDuration) => Toast.Show(message, shortDuration);
}
