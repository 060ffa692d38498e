using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

// Sending all projects to the cloud.
public partial class StartViewController
{
    private static bool HasAccount => SettingsManager.Instance is { Username.Length: > 0, Password.Length: > 0 };

    public void StartSync()
    {
        if (!HasAccount)
            return;

        if (DataManager.Instance.Projekte.Count == 0)
        {
            MessageManager.ShowMessageBox(new I18n_String("Upload abgebrochen", "Upload canceled"),
                new I18n_String("Keine Projekte vorhanden!", "No projects available!"), MessageBox.Type.OK);
        }
        else if (DBUpload.ActiveUpload)
        {
            MessageManager.ShowMessageBox(new I18n_String("Synchronisation abgebrochen", "Synchronisation canceled"),
                new I18n_String(
                    "Ihre Projekte werden gerade mit der Cloud synchronisiert. Versuchen Sie es in einigen Minuten noch einmal.",
                    "Your cloud is being synchronized. Please try again in a couple of minutes."),
                MessageBox.Type.OK);
        }
        else
        {
            DataManager.Instance.Projekte.ForEach(GUIController.RefreshZusammenfassung);
            DBUpload.Instance.InitializeUpload();
        }
    }

    /// <summary>Only what was in the copy that went up is in the cloud.</summary>
    private void SyncSuccessful()
    {
        var state = DBUpload.Instance.UploadedState;
        SettingsManager.Instance.LastSyncDate = state;
        m_startView.SyncPanel.SetLastSyncText();
        foreach (var projekt in DataManager.Instance.Projekte)
        {
            if (DBUpload.Instance.UploadedProjekte.Contains(projekt.UUID))
                projekt.StampCloudSync = state;
        }

        foreach (var item in m_items)
            item.SetCloudDate();
    }

    /// <summary>Its place stays free while projects are chosen, so that none moves away under the finger.</summary>
    private void ShowSyncPanel()
    {
        m_startView.SyncPanel.SetActive(HasAccount);
        m_startView.SyncPanel.Opacity = m_selectionMode ? 0 : 1;
        m_startView.SyncPanel.IsEnabled = !m_selectionMode;
        m_startView.Pull.CanPull = HasAccount && !m_selectionMode;
    }
}
