/*
 * Plays the tour's part on insulation: it enters the Bauteile mode, points out the year panel and
 * then shows the page with the U-values. The panel comes first because the introduction has just
 * said that the values follow from the year.
 */
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

internal sealed class BauteileViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        await EnterMode(SceneMode.Bauteile, new(
            "Wie gut ist das Haus gedämmt? Das Programm schlägt U-Werte aus dem Baujahr vor. Sie ändern nur, was davon abweicht.",
            "How well is the house insulated? The program suggests U-values from the year of construction. You change only what differs."));
        await Explain(new("Füllt alle U-Werte", "Fills in all U-values"), 2, "PanelJahr");
        await ShowPage(ProgrammKontext.Bauteile, new("U-Werte und Dämmung", "U-values and insulation"));
        ClosePage();
    }
}
