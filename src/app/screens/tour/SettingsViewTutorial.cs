/*
 * Introduces the settings with a card and then shows the touch on the back button. The touch
 * carries no action: TutorialController opens the screen before this script and pops it
 * afterwards.
 */
namespace Pelvora.Screens;

internal sealed class SettingsViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        await Wait(0.5);
        await ShowCard("ic_settings", new("Einstellungen", "Settings"), new(
            "Hier wählen Sie Anzeigegröße, Sprache und die Qualität der 3D-Ansicht. Was Sie ändern, gilt sofort. Diese Tour finden Sie unter „Hilfe“.",
            "Here you choose the display size, the language and the quality of the 3D view. Changes apply at once. You find this tour under “Help”."));
        await Touch("btnBack", new("Zurück zur Liste", "Back to the list"));
    }
}
