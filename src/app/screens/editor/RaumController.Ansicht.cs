/*
 * Switches the editor between the floor plan and the rooms in 3D. Requests go through
 * ChangeSceneMode, which first has the stage prepared for 3D and falls back to the plan if that
 * fails. SetSceneMode then brings the manager, the view and the 3D overlay into the same mode,
 * with ShowRaeume and HideRaeume building and removing the overlay. The overlay and the scene lock
 * live equally long, and m_raeume tells whether they exist.
 */
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// The storey as a plan, or the rooms in 3D.
public sealed partial class RaumController
{
    private RaeumeView? m_raeume;
    private IDisposable? m_sceneLock;

    private void SceneModeButtonClicked(SceneMode_TGA_Apps mode)
    {
        // Holds for a missing house as well as for one without rooms. Is3D is set back here
        // because SetSceneMode, which otherwise sets it, is not reached.
        if (Manager.AktuellerSceneModus == SceneMode_TGA_Apps.RaumGrundriss2D && Manager.Haus is not { AlleRaeume.Count: > 0 })
        {
            m_view.Is3D = false;
            var isGerman = I18n.Language == 0;
            MessageManager.ShowToast(isGerman
                ? "Erstellen Sie den Grundriss bevor Sie in die 3D-Ansicht wechseln"
                : "Create at least one room to switch to the 3D-View", shortDuration: !isGerman);
            return;
        }

        ChangeSceneMode(mode);
    }

    private void ChangeSceneMode(SceneMode_TGA_Apps mode) => Run("changing the view of the rooms", async _ =>
    {
        // A failed preparation still runs SetSceneMode, now for the plan, so an overlay that is
        // already up gets removed.
        if (mode == SceneMode_TGA_Apps.Raum3D && !await PrepareRaeume())
            mode = SceneMode_TGA_Apps.RaumGrundriss2D;
        SetSceneMode(mode);
    });

    private void ErfassungWeiterClicked()
    {
        if (Manager.AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D)
        {
            Leave(returnToRoot: true);
            return;
        }

        // Marked before the change, so the storey counts as captured even if 3D turns out to be
        // impossible.
        Manager.Geschoss?.GrundrissErfasst = true;
        ChangeSceneMode(SceneMode_TGA_Apps.Raum3D);
    }

    private void SetSceneMode(SceneMode_TGA_Apps mode)
    {
        var is3D = mode == SceneMode_TGA_Apps.Raum3D;
        ClosePropertyContainer();
        if (is3D)
        {
            Manager.Aktiviere3DModus();
            ShowRaeume();
        }
        else
        {
            HideRaeume();
            // Asked before Aktiviere2DModus, while the manager still names the mode being left.
            // From plan to plan, as after a failed preparation, the storey stays as it is.
            if (Manager.AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D)
            {
                Manager.KomplettesHausSichtbar3D = true;
                // The storey of the chosen room is the one to go on with.
                if (Manager.SelektierterRaum is { } raum)
                    Manager.SetEtage(raum.GeschossNr, pForce: true);
            }

            Manager.Aktiviere2DModus();
            // In 3D nothing is placed. The tool has stayed marked.
            Manager.AssetModus = Manager.Werkzeug == Werkzeug.Bauteile ? m_CurrentBauteilModus : Tervana_Bauteil.None;
        }

        m_view.Is3D = is3D;
        Refresh();
    }

    /// <summary>False where there is no OpenGL, which is then told.</summary>
    private async Task<bool> PrepareRaeume()
    {
        using (LoadingScreen.Show("3D-Umgebung wird geladen"))
        {
            if (await m_stage.Prepare())
                return true;
        }

        // Shown only after the using block has closed the loading screen.
        MessageManager.ShowMessageBox(
            new I18n_String("Keine 3D-Ansicht", "No 3D view"),
            new I18n_String("Dieses Gerät kann die Räume nicht in 3D zeigen. Im Grundriss erfassen Sie sie ohne Einschränkung.",
                "This device cannot show the rooms in 3D. In the floor plan you capture them without limits."),
            MessageBox.Type.OK);
        return false;
    }

    /// <summary>The device could not draw the rooms after all. Asked for again, 3D says so and leads to the floor plan.</summary>
    private void LeaveRaeume()
    {
        // Without an overlay there is nothing to leave, so a repeated call does nothing.
        if (m_raeume is not null)
            ChangeSceneMode(SceneMode_TGA_Apps.Raum3D);
    }

    private void ShowRaeume()
    {
        // A second call for 3D keeps the overlay, where another one would overwrite the only
        // reference to the lock that is held.
        if (m_raeume is not null)
            return;
        m_raeume = new RaeumeView();
        m_view.Raeume.Scene = m_raeume.Scene;
        // At index 0 it lies beneath the other children, which stay visible and usable above it.
        Children.Insert(0, m_raeume);
        // The garden rests meanwhile.
        m_sceneLock = MainManager.Instance.LockScene();
        (m_stage.View.World, m_stage.View.Camera, m_stage.View.IsVisible) = (m_raeume.Scene.World, m_raeume.Scene.Camera, true);
    }

    private void HideRaeume()
    {
        if (m_raeume is null)
            return;
        // The stage is hidden and turned back to the main world before the scene it was drawing is
        // disposed.
        m_stage.View.IsVisible = false;
        (m_stage.View.World, m_stage.View.Camera) = (Engine.World.Main, null);
        m_sceneLock?.Dispose();
        Children.Remove(m_raeume);
        m_raeume.Scene.Dispose();
        m_view.Raeume.Scene = null;
        m_raeume = null;
    }

    /// <summary>Who has drawn nothing on the storey cannot go on.</summary>
    private void SetErfassungButton() => m_view.ErfassungWeiter.IsEnabled =
        Manager.AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D || Manager.Geschoss is { GrundrissErfasst: true } || HasRaeume;
}
