/*
 * Passes showing and hiding to the scene canvas, and does nothing while that is no ISceneSide.
 */
using Pelvora.Model;
using Pelvora.Scene;

namespace Pelvora.Ui;

// The way into the 3D view.
public static partial class GUIController
{
    public static ISceneSide? SceneController => SceneCanvas as ISceneSide;

    public static void ShowSceneView(bool active, Projekt? projekt)
    {
        // Hiding needs no project; active without one changes nothing, so a view already shown
        // stays.
        if (!active)
            SceneController?.HideView();
        else if (projekt is not null)
            SceneController?.ShowView(projekt);
    }
}
