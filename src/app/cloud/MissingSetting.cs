using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Cloud;

/// <summary>Says which setting a service still needs. Whoever hands the program out enters it once for all users.</summary>
public static class MissingSetting
{
    public static void Show(I18n_String title, string key, string example) => MessageManager.ShowMessageBox(title, new I18n_String(
        $"Tragen Sie \"{key}\" in diese Datei ein, zum Beispiel \"{example}\":\n\n{AppFolders.Settings}",
        $"Enter \"{key}\" in this file, for example \"{example}\":\n\n{AppFolders.Settings}"), MessageBox.Type.OK);
}
