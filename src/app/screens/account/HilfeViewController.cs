using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The way to support, and the way to start over with all project data deleted.</summary>
public sealed class HilfeViewController() : ViewController(new I18n_String("Hilfe", "Help"))
{
    public void TutorialButtonClicked() => GUIController.StartTutorial();

    public void MailButtonClicked() => SupportLinks.Mail();

    public void ResetButtonClicked()
    {
        var count = DataManager.Instance.Projekte.Count;
        MessageManager.Ask(
            new I18n_String("Projektdaten löschen", "Delete project data"),
            new I18n_String(
                $"{(count == 1 ? "1 Projekt wird" : $"{count} Projekte werden")} gelöscht.\n\n" +
                "ACHTUNG: Alle nicht synchronisierten Änderungen gehen verloren. Möchten Sie fortfahren?",
                $"{(count == 1 ? "1 project" : $"{count} projects")} will be deleted.\n\nWARNING: All unsynchronized data will be lost. Continue?"),
            DeleteAllProjects);
    }

    protected override ContentView CreateView()
    {
        var view = new HilfeView();
        var hotline = SettingsManager.Instance.Hotline;
        view.TelefonNr.i18n_text = hotline.Length > 0 ? new I18n_String(hotline) : new I18n_String("Hotline anrufen", "Call the hotline");
        view.TutorialButton.Click += (_, _) => TutorialButtonClicked();
        view.MailButton.Click += (_, _) => MailButtonClicked();
        view.TelefonButton.Click += (_, _) => SupportLinks.Call();
        view.ResetButton.Click += (_, _) => ResetButtonClicked();
        return view;
    }

    private static void DeleteAllProjects()
    {
        var (database, data) = (DbManager.Instance, DataManager.Instance);
        if (!database.ResetDB() || !database.CreateTables() || !database.UpdateDB())
        {
            MessageManager.ShowMessageBox(new I18n_String("Löschen fehlgeschlagen", "Delete failed"),
                new I18n_String("Ihre Projektdaten sind noch da. Versuchen Sie es nach einem Neustart des Programms noch einmal.",
                    "Your project data is still there. Restart the program and try again."),
                MessageBox.Type.OK);
            return;
        }

        data.Current_Projekt = null;
        data.InitManager();
        MessageManager.ShowMessageBox(new I18n_String("Löschen erfolgreich", "Delete successful"),
            new I18n_String("Die Projektdaten wurden erfolgreich gelöscht!", "Project data deleted successfully!"), MessageBox.Type.OK);
    }
}
