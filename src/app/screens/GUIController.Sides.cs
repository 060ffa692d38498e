using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;

namespace Pelvora.Ui;

/// <summary>The 3D view with its controls.</summary>
public interface ISceneSide : IGuiCanvas
{
    /// <summary>What keeps the building from being captured in 3D; none when the view can be shown.</summary>
    Task<I18n_String?> FindHindrance();

    /// <summary>Shows the project; a newly opened one is built while <see cref="MainManager.InitPhase"/> is set.</summary>
    void ShowView(Projekt projekt);

    void HideView();
}

// The two sides of the program, and the way between them.
public static partial class GUIController
{
    public static ProjectController? ProjectController => ProjectCanvas as ProjectController;

    public static ISceneSide? SceneController => SceneCanvas as ISceneSide;

    public static void ShowSceneView(bool active, Projekt? projekt)
    {
        if (!active)
            SceneController?.HideView();
        else if (projekt is not null)
            SceneController?.ShowView(projekt);
    }

    /// <summary>Back from the 3D view: to the open project, or to the list of all.</summary>
    public static void ShowProjectView(bool returnToRoot)
    {
        if (ProjectController is { } projects)
            GlobalMonobehaviour.Instance.Start("returning to the projects", cancel => projects.ShowView(returnToRoot, cancel));
    }
}
