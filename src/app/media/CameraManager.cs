using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Gets pictures from the camera or the album of the device, in the form in which photos are stored.</summary>
public sealed class CameraManager
{
    /// <summary>The longer side of a stored photo; smaller ones are never enlarged.</summary>
    public const int MaxPictureWidth = 1280;

    private const string WithCamera = "Mit Kamera aufnehmen";
    private const string FromAlbum = "Aus Album auswählen";
    private const string Processing = "Foto wird verarbeitet";
    private const string NotLoaded = "Foto konnte nicht geladen werden";

    private static readonly I18n_String s_notStored = new("Foto nicht gespeichert", "Picture not stored");

    private static readonly I18n_String s_full = new(
        "Das Foto ließ sich nicht speichern. Ist der Speicher voll?", "The picture could not be stored. Is the disk full?");

    private static readonly I18n_String s_locked = new(
        "Ein anderes Programm hält die Projektdatei gerade fest. Das Foto wurde nicht gespeichert.",
        "Another program is holding the project file. The picture was not stored.");

    private Capture m_capture = new(several: false);

    public static CameraManager Instance { get; } = new();

    /// <summary>Each picture of the capture that was asked for last in turn, null for one that is missing. At its end the listeners are let go.
    /// A window of the device may still be open for an earlier capture: it has listeners of its own.</summary>
    public event Action<byte[]?>? OnImageCaptured
    {
        add => m_capture.Taken += value;
        remove => m_capture.Taken -= value;
    }

    /// <summary>None where the device has no camera of its own.</summary>
    public IPictureSource? Camera { get; set; }

    public IPictureSource Album { get; set; } = new PictureFileDialog(new I18n_String("Fotos auswählen", "Choose pictures"));

    /// <summary>Asks where the picture comes from, if there is a choice. The caller listens from then on: earlier listeners hear nothing more.</summary>
    /// <param name="several">More than one picture may be chosen.</param>
    public void OpenPictureDialog(bool several = false)
    {
        m_capture = new Capture(several);
        if (Camera is null)
        {
            StartNativeAlbumpicker(false);
            return;
        }

        // German in both languages, like the buttons.
        MessageManager.ShowMessageBox("Foto hinzufügen",
            "Möchten Sie ein Foto mit der Kamera aufnehmen oder aus dem Album auswählen?",
            MessageBox.Type.CUSTOM, WithCamera, FromAlbum).OnResultReceived += (result, button) =>
        {
            if (result != MessageBox.Result.CUSTOM)
                return;
            if (button == WithCamera)
                StartNativeCapture(false);
            else
                StartNativeAlbumpicker(false);
        };
    }

    public void StartNativeCapture(bool pResetCaptureEvent = true) => Start(Camera ?? Album, pResetCaptureEvent, new Refusals(
        "Sie haben die Berechtigung für die Kamera abgelehnt. Die Fotoaufnahme ist nur mit dieser Berechtigung möglich.",
        "Sie haben die Berechtigung für die Kamera abgelehnt. Um die Aufnahme von Fotos nutzen zu können, " +
        "müssen Sie die Berechtigung in den Einstellungen Ihres Gerätes zulassen."));

    public void StartNativeAlbumpicker(bool pResetCaptureEvent = true) => Start(Album, pResetCaptureEvent, new Refusals(
        "Sie haben die Berechtigung für den Speicherzugriff abgelehnt. Die Fotoauswahl ist nur mit dieser Berechtigung möglich.",
        "Sie haben die Berechtigung für den Zugriff auf den Speicher abgelehnt. Um die Auswahl von Fotos nutzen zu können, " +
        "müssen Sie die Berechtigung in den Einstellungen Ihres Gerätes zulassen."));

    /// <summary>Takes files that were dropped on the window, as if they had been chosen.</summary>
    public void TakeFiles(IReadOnlyList<PictureFile> files, Action<byte[]?> onImageCaptured)
    {
        var capture = new Capture(several: true);
        capture.Taken += onImageCaptured;
        GlobalMonobehaviour.Instance.Start("taking dropped pictures", _ => HandleImages(files, capture));
    }

    private void Start(IPictureSource source, bool resetCaptureEvent, Refusals refusals)
    {
        if (resetCaptureEvent)
            m_capture = new Capture(m_capture.Several);
        var capture = m_capture;
        GlobalMonobehaviour.Instance.Start("taking pictures", async _ =>
        {
            var access = await source.RequestAccessAsync();
            if (access == PictureAccess.Granted)
                await HandleImages(await source.PickAloneAsync(capture.Several), capture);
            else
                MessageManager.ShowMessageBox("Kamerazugriff abgelehnt",
                    access == PictureAccess.Refused ? refusals.Now : refusals.ForGood, MessageBox.Type.OK);
        });
    }

    private static async Task HandleImages(IReadOnlyList<PictureFile> files, Capture capture)
    {
        if (files.Count == 0)
            capture.Tell(null);

        var failures = new List<Failure>();
        using (LoadingScreen.Show(Processing))
        {
            for (var i = 0; i < files.Count; i++)
            {
                if (files.Count > 1)
                    LoadingScreen.UpdateMessage($"{Processing} ({i + 1}/{files.Count})");
                if (await HandleImage(files[i], capture) is { } failure)
                    failures.Add(failure);
            }
        }

        capture.End();
        if (failures.Count > 0)
            MessageManager.ShowMessageBox(failures[0].Title, string.Join('\n', failures.Select(failure => failure.Text).Distinct()), MessageBox.Type.OK);
    }

    /// <summary>What went wrong, for the user.</summary>
    private static async Task<Failure?> HandleImage(PictureFile file, Capture capture)
    {
        try
        {
            var bytes = await file.ReadAsync(MaxPictureWidth);
            capture.Tell(bytes);
            return bytes is null ? new Failure(NotLoaded, $"„{file.Name}“ ist kein vollständiges Bild oder größer als 100 Megapixel.") : null;
        }
        catch (Exception ex)
        {
            // Whatever it is, the file or the database: the other pictures still get their turn.
            Logger.Instance.Log_Error("Fehler in CameraManager.HandleImage(byte[] bytes, string path):\n\n" + ex.Message);
            capture.Tell(null);
            return ex switch
            {
                SqliteException { IsLocked: true } => new Failure(s_notStored.Current, s_locked.Current),
                SqliteException => new Failure(s_notStored.Current, s_full.Current),
                _ => new Failure(NotLoaded, "Beim Laden des Fotos ist ein Fehler aufgetreten. Bitte versuchen Sie es erneut."),
            };
        }
    }

    private sealed record Failure(string Title, string Text);

    private sealed record Refusals(string Now, string ForGood);

    private sealed class Capture(bool several)
    {
        public event Action<byte[]?>? Taken;

        public bool Several => several;

        public void Tell(byte[]? picture) => Taken?.Invoke(picture);

        public void End() => Taken = null;
    }
}
