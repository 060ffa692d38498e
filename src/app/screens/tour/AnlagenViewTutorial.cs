/*
 * Plays the tour's part on heating, hot water and consumption. It enters the Anlagen mode with an
 * introduction, then awaits one page after the other and closes the page at the end. An exception
 * from a step, such as a cancellation, skips the rest.
 */
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

internal sealed class AnlagenViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        await EnterMode(SceneMode.Anlagen, new(
            "Hier erfassen Sie Heizung und Warmwasser und tragen ein, was das Haus verbraucht hat.",
            "Here you record the heating and the hot water, and enter what the house has consumed."));
        await ShowPage(ProgrammKontext.Heizung, new("Vom Heizkörper zum Kessel", "From radiator to boiler"));
        await ShowPage(ProgrammKontext.Warmwasser, new("Speicher und Zirkulation", "Tank and circulation"));
        await ShowPage(ProgrammKontext.Verbauchswerte, new("Verbrauch mehrerer Jahre", "Consumption over the years"));
        ClosePage();
    }
}
