using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The ways of a picture into the open project.</summary>
internal static class NeueFotos
{
    /// <summary>Lets the user take or choose pictures.</summary>
    /// <param name="onAdded">Told each new photo, or null when there is none.</param>
    public static void Capture(ProgrammKontext kontext, bool several, Action<Media?> onAdded)
    {
        // While the device's own window is open, another project may be opened in ours.
        var projekt = DataManager.Instance.Current_Projekt;
        CameraManager.Instance.OpenPictureDialog(several);
        CameraManager.Instance.OnImageCaptured += bytes => onAdded(Add(projekt, bytes, kontext));
    }

    /// <summary>Lets the user drop picture files on a part of the window.</summary>
    public static void AcceptFiles(Control area, ProgrammKontext kontext, Action onAdded)
    {
        DragDrop.SetAllowDrop(area, true);
        DragDrop.AddDragOverHandler(area, (_, e) =>
        {
            e.DragEffects = e.DataTransfer.Contains(DataFormat.File) ? DragDropEffects.Copy : DragDropEffects.None;
            e.Handled = true;
        });
        DragDrop.AddDropHandler(area, (_, e) =>
        {
            e.Handled = true;
            var projekt = DataManager.Instance.Current_Projekt;
            if (PictureFileDialog.PicturesOf(e.DataTransfer.TryGetFiles() ?? []) is { Count: > 0 } files)
                CameraManager.Instance.TakeFiles(files, bytes =>
                {
                    if (Add(projekt, bytes, kontext) is not null)
                        onAdded();
                });
        });
    }

    /// <summary>None also when the project is no longer open: its photo is then only stored.</summary>
    private static Media? Add(Projekt? projekt, byte[]? bytes, ProgrammKontext kontext)
    {
        if (bytes is null || projekt is null)
            return null;
        if (projekt == DataManager.Instance.Current_Projekt)
            return projekt.AddFoto(bytes, kontext);

        // All projects may have been read anew meanwhile.
        var same = DataManager.Instance.Projekte.Find(other => other.UUID == projekt.UUID);
        same?.AddFoto(bytes, kontext);
        MessageManager.ShowToast((same is not null
            ? new I18n_String($"Das Foto liegt im Projekt „{projekt.Bezeichnung}“.", $"The picture is in the project \"{projekt.Bezeichnung}\".")
            : new I18n_String("Das Projekt dieses Fotos gibt es nicht mehr.", "The project of this picture no longer exists.")).Current, false);
        return null;
    }
}
