using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;

namespace Pelvora.Capture;

// The way back to the project, with a new picture for its tile.
public sealed partial class SceneController
{
    private const int PictureQuality = 70;

    private bool m_isLeaving;

    private void OnBackButtonClicked()
    {
        // Until the project is back on the screen.
        if (m_isLeaving || MainManager.Instance.InitPhase)
            return;
        if (!m_showsHouse)
        {
            GUIController.ShowProjectView(false);
            return;
        }

        m_isLeaving = true;
        MainManager.Instance.Vibrate();
        GlobalMonobehaviour.Instance.Start("leaving the 3D view", async _ =>
        {
            // The projects hide it when they are back.
            LoadingScreen.Show();
            // Whoever wants to leave leaves, with a picture or without.
            await GlobalMonobehaviour.Instance.Start("taking the project picture", _ => TakeScreenshot()).Completion;
            GUIController.ShowProjectView(false);
        }, () => m_isLeaving = false);
    }

    /// <summary>The house as the project list shows it. The camera does not move for it.</summary>
    private async Task TakeScreenshot()
    {
        if (m_project is not { } projekt)
            return;
        // The page that is open closes, and the house is whole again, without its neighbours.
        ActiveController?.SetActive(false);
        // A house that was only looked at takes the place of no drawn plan.
        if (Haus.FindEingabe(projekt) is null)
            return;
        HouseManager.Instance.Haus?.ShowNebenGebaeude(false);
        try
        {
            await FrameClock.Main.NextFrame();
            using var picture = await m_stage.View.DrawPicture(
                Projekt.ProjectIconWidth, Projekt.ProjectIconHeight, CameraAnimation.ScreenShotPosition());
            projekt.Bild = await Task.Run(() => picture.ToJpeg(PictureQuality));
            projekt.ReleaseProjectIcon();
        }
        finally
        {
            HouseManager.Instance.Haus?.ShowNebenGebaeude(true);
        }
    }
}
