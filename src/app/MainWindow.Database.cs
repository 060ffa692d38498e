using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora;

// The project file while the program runs: whether it is sound shows only when all of it has been read.
public sealed partial class MainWindow
{
    private const double BytesOfMegabyte = 1_000_000;

    private readonly DispatcherTimer m_pause = new() { Interval = TimeSpan.FromSeconds(1.5) };

    internal async Task CareForDatabase()
    {
        var database = DbManager.Instance;
        if (database.IsRepaired)
            ShowRepaired();
        switch (await database.CheckAsync())
        {
            case DatabaseHealth.Sound:
                await database.TidyUpAsync();
                break;
            case DatabaseHealth.FaultyIndexes when await Repair():
                // What was read before may have lacked something.
                LeaveProject();
                Open();
                ShowRepaired();
                break;
            case DatabaseHealth.FaultyIndexes or DatabaseHealth.Damaged:
                // A repair may have failed for want of space.
                database.GiveUp(database.Problem == DatabaseProblem.None ? DatabaseProblem.Damaged : database.Problem);
                LeaveProject();
                ShowProblem();
                break;
        }
    }

    // The drive of the projects was away. Whoever types finishes first: until then every letter is refused and kept.
    private void WaitForPause()
    {
        if (!m_pause.IsEnabled)
            RefusedTexts.Instance.Changed += Prolong;
        m_pause.Start();
    }

    private void Prolong()
    {
        m_pause.Stop();
        m_pause.Start();
    }

    /// <summary>False when the drive of the projects has not been away or is away again, and when a text is still refused.</summary>
    private bool ReadAnew()
    {
        if (!m_pause.IsEnabled || !File.Exists(AppFolders.Database))
            return false;

        m_pause.Stop();
        Initializer.Guard?.TakeAgain(); // it may have been away twice
        RefusedTexts.Instance.Changed -= Prolong;
        LeaveProject();
        Open();
        MessageManager.ShowToast(
            new I18n_String(
                "Das Laufwerk mit den Projekten war weg und ist wieder da. Bitte sehen Sie nach, ob Ihre letzte Eingabe gespeichert ist.",
                "The drive with the projects was away and is back. Please check that your last entry is stored.").Current, shortDuration: false);
        return RefusedTexts.Instance.TryAgain();
    }

    private static async Task<bool> Repair()
    {
        using var loading = LoadingScreen.Show(new I18n_String("Die Projektdatei wird repariert", "Repairing the project file").Current);
        return await DbManager.Instance.RepairIndexesAsync();
    }

    private static void ShowRepaired()
    {
        var copy = Path.GetFileName(AsideFiles.Of(AppFolders.Database)[0]);
        MessageManager.ShowMessageBox(new I18n_String("Projektdatei repariert", "Project file repaired"), new I18n_String(
            $"Ein Verzeichnis in der Projektdatei war beschädigt und wurde neu aufgebaut. Ihre Daten sind vollständig. Die frühere Datei liegt noch daneben: {copy}",
            $"An index in the project file was damaged and has been built anew. Your data are complete. The former file is still beside it: {copy}"),
            MessageBox.Type.OK).OnResultReceived += (_, _) => AskForOlderFiles();
    }

    /// <summary>A file was set aside. Those from earlier times may be large.</summary>
    private static void AskForOlderFiles()
    {
        var older = AsideFiles.Of(AppFolders.Database).Skip(1).ToList();
        if (older.Count == 0)
            return;

        var size = (older.Sum(AsideFiles.SizeOf) / BytesOfMegabyte).DoubleToString("0.#");
        var names = string.Join(", ", older.Select(Path.GetFileName));
        MessageManager.Ask(new I18n_String("Ältere Projektdateien löschen?", "Delete older project files?"), new I18n_String(
            $"Von früher sind noch beiseitegelegte Projektdateien da ({size} MB): {names}. Brauchen Sie sie nicht mehr?",
            $"Project files that were set aside earlier are still there ({size} MB): {names}. Can they go?"),
            () => older.ForEach(AsideFiles.Delete));
    }

    private void LeaveProject()
    {
        while (PopUpManager.ActivePopUp is { } popUp)
            popUp.ForceDelete();
        m_scene?.HideView();
        m_raeume?.HideView();
        MainManager.Instance.ChangeRendering(false);
        DataManager.Instance.Current_Projekt = null;
    }

    private void ShowProblem()
    {
        ShowAlone(new DatabaseProblemView(DbManager.Instance.Problem, beginAnew =>
        {
            Open(beginAnew);
            if (beginAnew && DbManager.Instance.IsConnectionOpen)
                AskForOlderFiles();
        }));
    }
}
