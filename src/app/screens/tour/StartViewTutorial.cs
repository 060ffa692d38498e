/*
 * Plays the two parts of the tour that take place in the project list. The first ends with a touch
 * on the settings, the second creates the sample project and ends with a touch on it. The screens
 * behind both touches are opened by TutorialController in the step that follows.
 */
namespace Pelvora.Screens;

/// <summary>The list of projects: before the settings are shown, and after them with the sample project.</summary>
internal sealed class StartViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task ShowFirstPart()
    {
        await ShowCard("ic_view_module", new("Ihre Projekte", "Your projects"), new(
            "Jedes Gebäude, das Sie aufnehmen, ist ein Projekt. Für die Tour ist die Liste leer, danach sind Ihre Projekte wieder da.",
            "Every building that you record is a project. For the tour the list is empty, afterwards your projects are back."));
        await Explain(new("Einstellungen, Anmeldung, Ansicht", "Settings, login, view"), 2, "NavigationBar");
        await Touch("Settings", new("Zu den Einstellungen", "To the settings"));
    }

    public async Task ShowSecondPart()
    {
        await Wait(0.5);
        await Touch("AddButton", new("Neues Projekt", "New project"));
        // Has to come before the next two steps, which point at the "Projekt" entry that the
        // sample project brings into the list.
        Tour.CreateProject();
        await Explain(new("Hier stehen alle, mit Bild und Datum", "All of them are here, with picture and dates"), 2.5, "Projekt");
        await Touch("Projekt", new("Projekt öffnen", "Open the project"));
    }
}
