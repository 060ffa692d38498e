using Avalonia.Controls;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;

namespace Pelvora.Ui;

// The guided tour: project screens of its own take the place of the user's, and afterwards everything is as before.
public static partial class GUIController
{
    public static void StartTutorial()
    {
        if (MainManager.Instance.TutorialActive || TopLayer.Current is null || SceneCanvas is not SceneController scene
            || ProjectCanvas is not ProjectController { Parent: Panel root } projects)
            return;

        scene.DeactivateAllModes();
        DataManager.Instance.Current_Projekt = null;
        MainManager.Instance.TutorialActive = true;
        projects.SetActive(false);
        var tourProjects = new ProjectController();
        root.Children.Add(tourProjects);
        ProjectCanvas = tourProjects;
        tourProjects.Initialize(tutorial: true);

        var tour = new TutorialController(tourProjects, scene);
        tour.OnTutorialFinished += () => StopTutorial(tour, tourProjects, projects);
        tour.Start();
    }

    private static void StopTutorial(TutorialController tour, ProjectController tourProjects, ProjectController projects)
    {
        if (tour.Scene is { IsActive: true } scene)
        {
            // The next project is summed up at first, as usual.
            (scene.ActiveController as KameraViewController)?.ChangeKameramode(KameraViewController.KameraViewMode.Summary);
            scene.HideView();
            MainManager.Instance.ChangeRendering(false);
        }

        // The records of the sample project let go before their rows do.
        DataManager.Instance.Current_Projekt = null;
        DataManager.Instance.DeleteTutorialProjekt();
        MainManager.Instance.TutorialActive = false;

        tourProjects.NavigationController.Dispose();
        (tourProjects.Parent as Panel)?.Children.Remove(tourProjects);
        ProjectCanvas = projects;
        projects.SetActive(true);
        projects.NavigationController.ReturnToRoot();
        tour.Overlay.Close();
    }
}
