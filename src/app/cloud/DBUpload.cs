using System.Text;
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Cloud;

/// <summary>Sends a copy of the whole project database to the user's cloud account. One upload runs at a time.</summary>
public sealed class DBUpload
{
    private const string Sending = "Daten werden in die Cloud geladen";

    // Small enough to be sent in time over a weak mobile network: what creeps does not stand still.
    private const int PieceBytes = 64 * 1024;

    /// <summary>How long the sending may stand still.</summary>
    private static readonly TimeSpan s_longestStandstill = TimeSpan.FromSeconds(30);

    /// <summary>The service replies when it has taken all projects over. Nobody has to wait for that.</summary>
    private static readonly TimeSpan s_longestImport = TimeSpan.FromMinutes(5);

    private static readonly Encoding s_headerEncoding =
        Encoding.GetEncoding("ISO-8859-1", new EncoderReplacementFallback("?"), DecoderFallback.ReplacementFallback);

    private DBUpload()
    {
    }

    public static DBUpload Instance { get; } = new();

    /// <summary>From the first moment of an upload until its end, whatever that is.</summary>
    public static bool ActiveUpload { get; private set; }

    public event Action? OnSyncSuccessful;

    /// <summary>The upload ended without success for a reason that the user has been told.</summary>
    public event Action? OnSyncAborted;

    /// <summary>The projects that were in the copy sent last. Only they are in the cloud; others may have been made since.</summary>
    public IReadOnlySet<Guid> UploadedProjekte { get; private set; } = new HashSet<Guid>();

    /// <summary>When that copy was made. What has been entered since is not in the cloud.</summary>
    public DateTime UploadedState { get; private set; }

    /// <summary>Does nothing while an upload runs.</summary>
    public void InitializeUpload()
    {
        if (ActiveUpload)
            return;

        ActiveUpload = true;
        GlobalMonobehaviour.Instance.Start("uploading the database", async _ => FinishUpload(await RunAsync()), () => ActiveUpload = false);
    }

    /// <summary>The code of the outcome; none when the user has been told already.</summary>
    private async Task<string?> RunAsync()
    {
        // From the first moment: finding the service may take a while, and nobody should pull again meanwhile.
        using var loading = LoadingScreen.Show(Sending);
        var isReachable = await CloudService.IsReachableAsync(
            "Aktivieren Sie \"mobile Daten\" in den Einstellungen, um Ihre Projekte über das mobile Datennetz zu synchronisieren",
            "Verbinden Sie sich mit dem Internet, um Ihre Daten zu synchronisieren");
        if (!isReachable)
            return null;

        var database = DbManager.Instance.SqliteConnection.DatabasePath;
        if (!File.Exists(database))
        {
            MessageManager.ShowMessageBox("Datenbank nicht gefunden", "Datenbank in: " + database + " nicht gefunden", MessageBox.Type.OK);
            return null;
        }

        var copy = await copyFile();
        if (copy.Length == 0)
            return null;

        try
        {
            return await UploadToCloud(copy, loading);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.LogUI("Fehler beim Upload der Datenbank: " + ex.Message, StatusType.Error);
            return "";
        }
    }

    /// <summary>Everything committed so far, as one compact file beside the database; the empty text when that fails.</summary>
    private async Task<string> copyFile()
    {
        var copy = Path.Combine(Path.GetDirectoryName(DbManager.Instance.SqliteConnection.DatabasePath)!, "XMCopy.sdb");
        try
        {
            UploadedState = DateTime.Now;
            await DbManager.Instance.CopyToAsync(copy);
            UploadedProjekte = await Task.Run(() => ReadProjekte(copy));
            return copy;
        }
        catch (Exception ex) when (ex is SqliteException or IOException or UnauthorizedAccessException)
        {
            Logger.Instance.LogUI("Fehler beim kopieren der DB-Datei: " + ex.Message, StatusType.Error);
            MessageManager.ShowMessageBox("CopyFile", ex.Message, MessageBox.Type.OK);
            return "";
        }
    }

    private static HashSet<Guid> ReadProjekte(string path)
    {
        var database = new SqliteDatabase(path);
        database.Open();
        try
        {
            return [.. database.ExecuteQuery("SELECT UUID FROM Projekt").Rows.Select(row => row.GetGuid("UUID"))];
        }
        finally
        {
            database.Close();
        }
    }

    /// <param name="loading">Goes when the last byte is sent: the user works on while the service imports.</param>
    private async Task<string?> UploadToCloud(string copy, IDisposable loading)
    {
        var settings = SettingsManager.Instance;
        await using var file = new FileStream(copy, FileMode.Open, FileAccess.Read, FileShare.Delete, bufferSize: 0, useAsync: true);
        File.Delete(copy); // it goes when it is closed, also if the program is killed before
        var request = CloudService.CreateRequest("DataSync", settings.Username, settings.Password, "", s_headerEncoding);
        using var web = new WebAsync(request, ServiceHost.Cloud.Client, file.Length) { Timeout = s_longestStandstill, OnTimeout = () => { } };
        await web.GetRequestStream();
        await SendAsync(file, web);
        loading.Dispose();
        if (web.HasFailed)
        {
            MessageManager.ShowMessageBox("Verbindungsfehler", "Verbindung zum Cloudserver fehlgeschlagen.", MessageBox.Type.OK);
            return null;
        }

        MessageManager.ShowMessageBox("Upload erfolgreich gestartet", "Die Daten werden nun in die Cloud importiert!", MessageBox.Type.OK);
        var notice = PopUpManager.ActivePopUp;
        web.Timeout = s_longestImport;
        await web.GetResponse();
        notice?.ForceDelete(); // the outcome takes its place
        return await EvaluateAsync(web.requestState.webResponse);
    }

    private static async Task SendAsync(FileStream file, WebAsync web)
    {
        var piece = new byte[PieceBytes];
        while (!web.HasFailed && await file.ReadAsync(piece) is var length and > 0)
        {
            await web.Write(piece.AsMemory(0, length));
            LoadingScreen.UpdateMessage($"{Sending} ({file.Position * 100 / file.Length} %)");
        }
    }

    private static async Task<string> EvaluateAsync(HttpResponseMessage? reply) =>
        reply is { IsSuccessStatusCode: true } ? await FallBack(reply) : CloudService.CodeOf(reply);

    /// <summary>Even a reply without an error status can refuse: its "ErrorCode" decides.</summary>
    private static async Task<string> FallBack(HttpResponseMessage reply)
    {
        var (isObject, _, errorCode) = await CloudService.ReadAsync(reply, "ErrorCode");
        return isObject && errorCode is ("" or "0") ? "200" : "";
    }

    private void FinishUpload(string? code)
    {
        ActiveUpload = false;
        switch (code)
        {
            case null:
                OnSyncAborted?.Invoke();
                break;
            case "200":
                MessageManager.ShowMessageBox("Cloud-Import erfolgreich",
                    "Ihre Projekte stehen für den Nimbrolink bereit!", MessageBox.Type.OK);
                OnSyncSuccessful?.Invoke();
                break;
            case "":
                ErrorHandler.ShowUnknownError();
                break;
            default:
                ErrorHandler.ShowErrorOfCode(code);
                OnSyncAborted?.Invoke();
                break;
        }
    }
}
