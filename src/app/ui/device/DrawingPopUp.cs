using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media.Imaging;
using Pelvora.Core;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>A pop-up with a sheet that fills most of the window.</summary>
internal sealed class DrawingPopUp : IDrawingBoard
{
    private const int LongestSide = 1280;

    public async Task<(Drawing.DrawingAction Action, byte[] Png)> DrawAsync(byte[] image, I18n_String title)
    {
        var upright = image.Length == 0 ? null : await ReadAsync(image);
        if (upright is null && image.Length > 0)
        {
            ShowMessageBox(new I18n_String("Das Bild lässt sich nicht lesen.", "The picture cannot be read."), title, PopUpStyle.OK, MessageType.Error);
            return (Drawing.DrawingAction.Abbrechen, []);
        }

        // Not disposed here: the pop-up still shows it while it fades away.
        var picture = upright is null ? null : new Bitmap(new MemoryStream(upright));
        var sheet = new DrawingSheet(picture);
        var undo = new Button
        {
            Content = new I18nText(new I18n_String("Letzten Strich entfernen", "Remove the last line")),
            Classes = { "quiet" },
            Margin = new(0, 8),
            HorizontalAlignment = HorizontalAlignment.Center,
        };
        undo.Click += (_, _) => sheet.Undo();

        var answer = new TaskCompletionSource<bool>();
        var content = new StackPanel { Children = { new Border { Classes = { "sheet" }, Child = sheet }, undo } };
        var popUp = ShowCustomPanel(content, PopUpPosition.Center, PopUpStyle.OK_Cancel, ButtonPosition.Bottom, title);
        popUp.OnOkButtonClicked += () => answer.TrySetResult(true);
        popUp.OnDestroyed += () => answer.TrySetResult(false);

        var isSaved = await answer.Task;
        return (isSaved ? Drawing.DrawingAction.Speichern : Drawing.DrawingAction.Abbrechen, sheet.ToPng(isSaved));
    }

    private static async Task<byte[]?> ReadAsync(byte[] image)
    {
        // A second press would open a second sheet.
        InputDisabler.Disable();
        try
        {
            return await Task.Run(() => PictureReduction.Reduce(image, LongestSide));
        }
        finally
        {
            InputDisabler.Enable();
        }
    }
}
