using Avalonia.Controls;
using Avalonia.Media.Imaging;
using Avalonia.Rendering.Composition;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// The window as a photo of the project, and the picture of its tile.
public sealed partial class RaumController
{
    private const int PhotoQuality = 95;
    private const int PictureQuality = 70;

    private void ScreenShotButtonClicked() => Run("taking a photo of the window", async _ =>
    {
        if (DataManager.Instance.Current_Projekt is not { } projekt || TopLevel.GetTopLevel(this) is not { } window)
            return;

        var picture = await CaptureWindow(window);
        using (LoadingScreen.Show("Screenshot wird gespeichert"))
        {
            var content = await Task.Run(() => picture.ToJpeg(PhotoQuality));
            picture.Dispose();
            try
            {
                projekt.AddFoto(content, ProgrammKontext.Projekt);
            }
            catch (SqliteException ex)
            {
                Logger.Instance.Log_Error($"Fehler in TakeScreenshot ({projekt.UUID}): {ex.Message}");
                MessageManager.ShowToast(new I18n_String("Der Screenshot ließ sich nicht speichern.", "The screenshot could not be stored.").Current, shortDuration: false);
                return;
            }
        }

        MessageManager.ShowToast("Screenshot wurde gespeichert!", shortDuration: true);
    });

    /// <summary>With the 3D view, which no bitmap of Avalonia's controls has, and without the button that was pressed.</summary>
    private async Task<Bitmap> CaptureWindow(TopLevel window)
    {
        var button = m_view.TopBar.ScreenShotButton;
        button.Opacity = 0;
        try
        {
            await FrameClock.Main.NextFrame();
            var visual = ElementComposition.GetElementVisual(window)!;
            return await visual.Compositor.CreateCompositionVisualSnapshot(visual, window.RenderScaling);
        }
        finally
        {
            button.Opacity = 1;
        }
    }

    /// <summary>The ground storey as a plan or, from 3D, the rooms as they are seen now. A ground storey that never had
    /// rooms leaves the picture that there is.</summary>
    private async Task TakeProjectImage()
    {
        if (_Project is not { } projekt || Manager.Haus is not { } haus)
            return;

        // Whoever comes back to the plan begins below.
        Manager.SetEtage(haus.Erdgeschoss.SortNum);
        Manager.Reset2DCam();
        using var picture = m_raeume is { Scene: { } scene }
            ? await m_stage.View.DrawPicture(Projekt.ProjectIconWidth, Projekt.ProjectIconHeight,
                scene.FindPicturePose(Projekt.ProjectIconWidth, Projekt.ProjectIconHeight))
            : Projektbild.Draw(haus);
        if (picture is null)
        {
            if (m_hadErdgeschoss)
                projekt.DeleteProjectIcon();
            return;
        }

        projekt.Bild = picture.ToJpeg(PictureQuality); // so small that it takes a few milliseconds
        projekt.ReleaseProjectIcon();
    }
}
