/*
 * Plays the tour's part on the building's geometry. It enters the mode, acts out touches that
 * really change the storeys and open the compass, and then goes through the five pages in turn.
 * The actions are handed to Touch as callbacks, so the change to the house belongs to the ring
 * that is shown for it.
 */
using Pelvora.Capture;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

internal sealed class GeometrieViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    /// <summary>
    /// Looked up anew on each use, and null while another controller is active, so the compass
    /// calls then do nothing.
    /// </summary>
    private GeometrieViewController? Mode => Tour.Scene.ActiveController as GeometrieViewController;

    public async Task Show()
    {
        await EnterMode(SceneMode.Geometrie, new(
            "Hier beschreiben Sie das Gebäude: Art, Grundriss, Dach, Geschosse und Fenster. Form, Dachart und Geschosse sehen Sie sofort am Haus, Maße nur als Zahlen.",
            "Here you describe the building: type, ground plan, roof, storeys and windows. You see shape, kind of roof and storeys on the house at once, measurements only as figures."));
        await Touch("ButtonAddEtage", new("Eine Etage mehr", "One storey more"), 1, () => Capture.Etagen.AddEtage(1), 1);
        // Takes off the one storey that the step before has added.
        await Touch("ButtonRemoveEtage", new("Eine Etage weniger", "One storey less"), 1.5, () => Capture.Etagen.RemoveEtage(1), 2);
        await Touch("PanelCompass", new("Wo ist Norden?", "Where is north?"), 1.5, () =>
        {
            Mode?.OpenCompass();
            Tour.Overlay.Explain(new("Seite A nach Norden", "Wall A faces north"), ["PopUpFrame"]);
        }, 3.5);
        // The callback above only opens the compass. It has to be closed here, before the pages
        // follow.
        Mode?.CloseCompass();

        await ShowPage(ProgrammKontext.GebaeudeArt, new("Nutzung, Lage und Baujahr", "Use, situation and year"));
        await ShowPage(ProgrammKontext.GebaeudeForm, new("Form und Seitenlängen", "Shape and side lengths"));
        await ShowPage(ProgrammKontext.Dach, new("Dachform und Neigung", "Roof shape and pitch"));
        await ShowPage(ProgrammKontext.KorpusKeller, new("Geschosse und Keller", "Storeys and cellar"));
        await ShowPage(ProgrammKontext.Fenster, new("Fenster jeder Seite", "Windows of each side"));
        ClosePage();
    }
}
