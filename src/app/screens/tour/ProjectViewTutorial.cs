/*
 * Plays the tour's part on the project screen: a card, the bar with the four addresses, and the
 * button that leads on to the house.
 */
namespace Pelvora.Screens;

internal sealed class ProjectViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        await Wait(0.5);
        await ShowCard("ic_perm_contact_calendar", new("Das Projekt", "The project"), new(
            "Zu jedem Projekt gehören Adressen, Fotos und Notizen. Was Sie eintragen, ist sofort gespeichert.",
            "Every project has addresses, photos and notes. What you enter is stored at once."));
        await Explain(new("Vier Adressen: die des Gebäudes, des Bauherrn, des Planers und des Sachbearbeiters",
            "Four addresses: of the building, the client, the engineer and the assessor"), 7, "AdressTypBar");
        // No action is passed with this touch. TutorialController opens the 3D view in its next
        // step.
        await Touch("ErfassungWeiter", new("Weiter zum Haus", "On to the house"));
    }
}
