using Avalonia.Controls;
using Avalonia.Input;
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
        CameraManager.Instance.OpenPictureDialog(several);
        CameraManager.Instance.OnImageCaptured += bytes => onAdded(Add(bytes, kontext));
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
            if (PictureFileDialog.PicturesOf(e.DataTransfer.TryGetFiles() ?? []) is { Count: > 0 } files)
                CameraManager.Instance.TakeFiles(files, bytes =>
                {
                    if (Add(bytes, kontext) is not null)
                        onAdded();
                });
        });
    }

    /// <summary>Scrolls to the photos that have just been added.</summary>
    public static void ShowEnd(this ScrollViewer scroll)
    {
        scroll.UpdateLayout();
        scroll.ScrollToEnd();
    }

    private static Media? Add(byte[]? bytes, ProgrammKontext kontext) =>
        bytes is null ? null : DataManager.Instance.Current_Projekt?.AddFoto(bytes, kontext);
}
