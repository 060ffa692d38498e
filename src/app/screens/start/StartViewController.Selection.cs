using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// Choosing projects, and deleting them.
public partial class StartViewController
{
    private bool m_selectionMode;

    private void OnSelectionActivated()
    {
        MainManager.Instance.Vibrate();
        SetSelectionMode(true);
    }

    private void SetSelectionMode(bool active)
    {
        if (active == m_selectionMode)
            return;
        m_selectionMode = active;
        foreach (var item in m_items)
            item.SelectionMode = active;
        ShowSyncPanel();
        SetNavigationItems();
    }

    private void DeleteButtonClicked()
    {
        var selected = m_items.FindAll(item => item.Selected).ConvertAll(item => item.Projekt);
        if (selected.Count == 0)
        {
            var notice = MessageManager.ShowMessageBox(new I18n_String("Keine Auswahl", "No Selection"),
                new I18n_String("Sie haben keine Projekte zum Löschen ausgewählt!", "No projects were selected!"), MessageBox.Type.OK);
            notice.OnResultReceived += (result, _) =>
            {
                if (result == MessageBox.Result.OK)
                    SetSelectionMode(false);
            };
            return;
        }

        var (german, english) = Count(selected.Count);
        MessageManager.Ask(new I18n_String($"{german} löschen?", $"Delete {english}?"),
            new I18n_String($"Wollen Sie wirklich {german} löschen?", $"Do you really want to delete {english}?"),
            () => Start(selected, DeleteProjects));
    }

    private void ListDeleteClicked(Projekt projekt) => MessageManager.Ask(
        new I18n_String("Projekt löschen?", "Delete project?"),
        new I18n_String("Wollen Sie das Projekt wirklich löschen?", "Do you really want to delete the project?"),
        () => Start([projekt], DeleteProjekt));

    private void Start(List<Projekt> projekte, Func<List<Projekt>, CancellationToken, Task> delete) =>
        Tasks.Start("deleting projects", cancel => delete(projekte, cancel));

    private async Task DeleteProjects(List<Projekt> projekte, CancellationToken cancel)
    {
        var (deleted, refused) = await Delete(projekte, cancel);
        SetSelectionMode(false);
        if (refused > 0)
            TellRefused(deleted, refused);
        else
            MessageManager.ShowMessageBox(new I18n_String("Löschen erfolgreich", "Delete successful"), Deleted(deleted), MessageBox.Type.OK);
    }

    /// <summary>From the list, where the next one may follow at once.</summary>
    private async Task DeleteProjekt(List<Projekt> projekte, CancellationToken cancel)
    {
        var (deleted, refused) = await Delete(projekte, cancel);
        if (refused > 0)
            TellRefused(deleted, refused);
    }

    /// <summary>One project in each frame. What the database refuses stays in the list, complete.</summary>
    private async Task<(int Deleted, int Refused)> Delete(List<Projekt> projekte, CancellationToken cancel)
    {
        using var loading = LoadingScreen.Show("Lösche Projektdaten");
        var (deleted, refused) = (0, 0);
        await FrameClock.Main.NextFrame(cancel);
        foreach (var projekt in projekte.Where(DataManager.Instance.Projekte.Contains))
        {
            if (TryDelete(projekt))
                deleted++;
            else
                refused++;
            await FrameClock.Main.NextFrame(cancel);
        }

        ShowProjects();
        return (deleted, refused);
    }

    private static bool TryDelete(Projekt projekt)
    {
        try
        {
            projekt.Delete();
        }
        catch (SqliteException)
        {
            Logger.Instance.LogUI("Fehler beim Löschen eines Projektes", StatusType.Error);
            return false;
        }

        DataManager.Instance.Projekte.Remove(projekt);
        if (DataManager.Instance.Current_Projekt == projekt)
            DataManager.Instance.Current_Projekt = null;
        return true;
    }

    private static void TellRefused(int deleted, int refused)
    {
        var (german, english) = Count(refused);
        MessageManager.ShowMessageBox(
            deleted > 0 ? new I18n_String("Löschen unvollständig", "Delete incomplete") : new I18n_String("Löschen fehlgeschlagen", "Delete failed"),
            new I18n_String(
                $"{Deleted(deleted).de}\n{german} ließ{(refused == 1 ? "" : "en")} sich nicht löschen und bleib{(refused == 1 ? "t" : "en")} vollständig erhalten.",
                $"{Deleted(deleted).en}\n{english} could not be deleted and remain{(refused == 1 ? "s" : "")} complete."),
            MessageBox.Type.OK);
    }

    private static I18n_String Deleted(int projekte)
    {
        var (german, english) = Count(projekte);
        return new I18n_String($"{german} gelöscht!", $"{english} deleted!");
    }

    private static I18n_String Count(int projects) =>
        projects == 1 ? new I18n_String("1 Projekt", "1 project") : new I18n_String($"{projects} Projekte", $"{projects} projects");
}
