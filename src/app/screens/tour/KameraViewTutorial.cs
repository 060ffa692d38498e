/*
 * Plays the tour's part on the finished house: it goes through summary, free ride and presentation
 * and ends in the summary again. Each change of the camera mode runs through Change, mostly from
 * inside a Touch callback.
 */
using Pelvora.Capture;
using static Pelvora.Capture.KameraViewController;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

internal sealed class KameraViewTutorial(TutorialController tour) : TutorialScript(tour)
{
    public async Task Show()
    {
        // The callback sets the camera mode to None, so that the three modes below are each seen
        // to begin with their own button.
        await EnterMode(SceneMode.Kamera, new(
            "Alle Angaben auf einen Blick, daneben das fertige Haus. Zeigen Sie es Ihren Kunden von allen Seiten.",
            "All entries at a glance, beside the finished house. Show it to your customers from every side."), () => Change(KameraViewMode.None));
        await Touch("ButtonSummary", new("Übersicht", "Overview"), 1.5, () =>
        {
            Change(KameraViewMode.Summary);
            Tour.Overlay.Explain(new("Alles auf einen Blick", "Everything at a glance"), ["Sheet"]);
        }, 2);
        await Touch("ButtonFreeRide", new("Freie Fahrt", "Free ride"), 1.5, () =>
        {
            Change(KameraViewMode.FreeRide);
            Tour.Overlay.Explain(new("Halten, um zu fahren", "Hold to move"), ["Moving", "Turning"]);
        }, 2);
        await Touch("ButtonPresentation", new("Präsentation", "Presentation"), 1.5, () =>
        {
            Change(KameraViewMode.Presentation);
            Tour.Overlay.ExplainNothing();
        }, 5);
        Change(KameraViewMode.Summary);
    }

    /// <summary>
    /// Throws once the tour is cancelled, so that a late callback can't switch the camera after the
    /// tour has ended. If another controller is active, nothing changes.
    /// </summary>
    private void Change(KameraViewMode mode)
    {
        Tour.Cancel.ThrowIfCancellationRequested();
        (Tour.Scene.ActiveController as KameraViewController)?.ChangeKameramode(mode);
    }
}
