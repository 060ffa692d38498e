using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A part of the guided tour. It explains one screen, or one mode of the capture, and works there as a user would.</summary>
internal abstract class TutorialScript(TutorialController tour)
{
    private static readonly I18n_String s_next = new("Weiter", "Next");

    protected TutorialController Tour => tour;

    protected FrameClock.Pause Wait(double seconds) => FrameClock.Main.Delay(seconds, tour.Cancel);

    protected Task ShowCard(string icon, I18n_String title, I18n_String text) => tour.Overlay.ShowCard(icon, title, text, s_next, tour.Cancel);

    /// <summary>Puts a control into the light for some seconds.</summary>
    /// <param name="names">Those of the control, and of what else belongs into the light.</param>
    protected async Task Explain(I18n_String words, double seconds, params string[] names)
    {
        tour.Cancel.ThrowIfCancellationRequested();
        tour.Overlay.Explain(words, names);
        await Wait(seconds);
    }

    /// <summary>A touch that the user only sees: two seconds in all.</summary>
    protected Task Touch(string name, I18n_String words) => Touch(name, words, 1, () => { }, 1 - TouchSimulation.SecondsToTouch);

    /// <summary>Explains a control, touches it, and does what it does.</summary>
    /// <param name="before">Seconds to read the words.</param>
    /// <param name="after">Seconds to see what has happened.</param>
    protected async Task Touch(string name, I18n_String words, double before, Action touched, double after)
    {
        await Explain(words, before, name);
        tour.Overlay.Simulate();
        await Wait(TouchSimulation.SecondsToTouch);
        touched();
        await Wait(after);
    }

    /// <summary>Every mode begins alike: a touch on its button, and a card that tells what it is for.</summary>
    protected async Task EnterMode(SceneMode mode, I18n_String text, Action? entered = null)
    {
        var name = ModusZeichen.NameOf(mode);
        await Wait(0.5);
        await Touch("TypButton" + mode, name, 1.5, () =>
        {
            tour.Scene.ChangeSceneMode(mode);
            entered?.Invoke();
        }, 2 - TouchSimulation.SecondsToTouch);
        await ShowCard(ModusZeichen.IconOf(mode), name, text);
    }

    /// <summary>Opens a page of the side panel.</summary>
    protected Task ShowPage(ProgrammKontext page, I18n_String words)
    {
        tour.Cancel.ThrowIfCancellationRequested();
        tour.Scene.ActiveController?.ActivateSidePanel(page);
        return Explain(words, 2, "ButtonPanel" + page, "Page");
    }

    protected void ClosePage()
    {
        tour.Cancel.ThrowIfCancellationRequested();
        tour.Scene.ActiveController?.HideSidePanel(true);
    }
}
