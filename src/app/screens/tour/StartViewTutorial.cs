using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>The list of projects: before the settings are shown, and after them with the sample project.</summary>
internal sealed class StartViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task ShowFirstPart()
    {
        await ShowCard("ic_view_module", new("Ihre Projekte", "Your projects"), new(
            "Jedes Gebäude, das Sie aufnehmen, ist ein Projekt. Hier stehen alle, mit Bild und Datum.",
            "Every building that you record is a project. All of them are here, with picture and dates."));
        await Explain(new("Einstellungen, Anmeldung, Ansicht", "Settings, login, view"), 2, "NavigationBar");
        await Touch("Settings", new("Zu den Einstellungen", "To the settings"));
    }

    public async Task ShowSecondPart()
    {
        await Wait(0.5);
        await Touch("AddButton", new("Neues Projekt", "New project"));
        Tour.CreateProject();
        await Touch("Projekt", new("Projekt öffnen", "Open the project"));
    }
}
