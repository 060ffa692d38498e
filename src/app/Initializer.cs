using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora;

/// <summary>Brings up, in this order, the settings, the global state and the project database.</summary>
internal static class Initializer
{
    private static readonly I18n_String s_settingRefused = new(
        "Die Einstellung ließ sich nicht speichern. Ist der Speicher voll?", "The setting could not be stored. Is the disk full?");

    /// <summary>Keeps a second start away from the data folder; none in tests.</summary>
    public static RunGuard? Guard { get; set; }

    /// <summary>Settings first: everything else reads them.</summary>
    public static void Start()
    {
        TaskHost.OnError = (operation, error) => Report("Fehler in " + operation + ": ", error);
        MessageHandler.Instance.ShowStatus = Statusbar.Instance.Log;
        MessageHandler.Instance.WithdrawStatus = Statusbar.Instance.Withdraw;
        PanelRecords.Project = new ProjectRecords();
        RefusedTextWatch.Start();
        DbManager.Instance.ProjektEdited += new DeferredAction(GUIController.AddZusammenfassung).Request;
        SettingsManager.Instance.OnDisplaySizeChanged += index => DpCanvasScaler.TargetDPIIndex = index;
        SettingsManager.Instance.OnRefused += () => MessageManager.ShowToast(s_settingRefused.Current, shortDuration: false);
        SettingsManager.Instance.InitManager();
        MainManager.Instance.InitManager();
    }

    /// <summary>Before the projects are tried again: a folder that was out of reach may be there now, with its settings.
    /// False when another program works on it, which then comes to the front.</summary>
    public static bool LookForFolder()
    {
        if (Guard is not { HasLock: false })
            return true;

        AppFolders.Use(null);
        if (!Guard.TryLock())
        {
            RunGuard.CallRunningProgram(AppFolders.Data);
            return false;
        }

        _ = Task.Run(() => Guard.ListenAsync(App.ShowWindow));
        SettingsManager.Instance.Preferences = new Preferences(AppFolders.Settings);
        SettingsManager.Instance.InitManager();
        return true;
    }

    /// <summary>False when projects could not be kept: the program then allows no capture.</summary>
    public static bool OpenDatabase(bool beginAnew = false)
    {
        var database = DbManager.Instance;
        database.EditedProject = () => DataManager.Instance.Current_Projekt?.UUID ?? Guid.Empty;
        database.HasDriveReturned = () => Guard is { } guard && guard.TakeAgain();
        if (database.InitDBConnection(AppFolders.Data, beginAnew) && database.CreateTables() && database.UpdateDB())
        {
            database.FixDB(); // a failed repair is tried again at the next start
            if (DataManager.Instance.InitManager())
                return true;
        }

        database.GiveUp(database.Problem);
        return false;
    }

    public static void End()
    {
        DataManager.Instance.Current_Projekt = null; // its records hear no panel any more once the file is closed
        DbManager.Instance.Close();
        Logger.Instance.Destroy();
    }

    /// <summary>The last to hear of an error: the program goes on.</summary>
    public static void OnUnhandled(object sender, DispatcherUnhandledExceptionEventArgs e)
    {
        Report("Unbehandelter Fehler: ", e.Exception);
        e.Handled = true;
    }

    private static void Report(string beginning, Exception error)
    {
        Logger.Instance.Log_Error(beginning + error);
        MessageManager.ShowToast(Explain(error).Current, shortDuration: false);
    }

    private static I18n_String Explain(Exception error) => error switch
    {
        SqliteException { IsDamage: true } => new(
            "Das lässt sich nicht lesen: Die Projektdatei ist beschädigt.", "That cannot be read: the project file is damaged."),
        SqliteException { IsLocked: true } => new(
            "Ein anderes Programm hält die Projektdatei gerade fest. Die Änderung wurde nicht gespeichert.",
            "Another program is holding the project file. The change was not stored."),
        SqliteException => new("Die Änderung konnte nicht gespeichert werden.", "The change could not be stored."),
        _ => new("Das hat nicht funktioniert. Einzelheiten stehen im Protokoll.", "That did not work. The log has the details."),
    };
}
