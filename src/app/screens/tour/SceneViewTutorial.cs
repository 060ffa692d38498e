/*
 * Introduces the 3D view with a card, then points out the status line and the four mode buttons.
 * TutorialController writes a message to the status bar just before this runs, so the line has
 * something to show when it is explained.
 */
namespace Pelvora.Screens;

/// <summary>The 3D view before any mode is entered.</summary>
internal sealed class SceneViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        await Wait(0.5);
        await ShowCard("cube-outline", new("Das Haus in 3D", "The house in 3D"), new(
            "Aus Ihren Angaben baut das Programm das Haus. Ziehen Sie am Bild, um es zu drehen. Tippen Sie auf einen Teil des Hauses, um dessen Seite zu öffnen.",
            "The program builds the house from what you enter. Drag the picture to turn it. Tap a part of the house to open its page."));
        await Explain(new("Was gerade geschehen ist", "What has just happened"), 3, "StatusLine");
        await Explain(new("Vier Schritte zum Ergebnis", "Four steps to the result"), 3, "TypButtonPanel");
    }
}
