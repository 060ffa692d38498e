/*
 * Follows RefusedTexts and runs a timer for as long as it holds texts. Follow runs on its Changed
 * event: the first call that finds texts creates the timer and shows one toast, later calls only
 * adjust the interval, and an empty store ends the timer. Each tick calls TryAgain.
 */
using Avalonia.Threading;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Says once that texts wait to be stored, and tries them again by the clock while nobody types.</summary>
public static class RefusedTextWatch
{
    private static readonly TimeSpan s_pause = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan s_pauseWhileLocked = TimeSpan.FromSeconds(1);

    private static readonly I18n_String s_full = new(
        "Ihr Text lässt sich noch nicht speichern. Ist der Speicher voll? Er bleibt im Feld, und das Programm versucht es weiter.",
        "Your text cannot be stored yet. Is the disk full? It stays in its field, and the program keeps trying.");

    private static readonly I18n_String s_locked = new(
        "Ein anderes Programm hält die Projektdatei gerade fest. Ihr Text bleibt im Feld und wird gespeichert, sobald sie frei ist.",
        "Another program is holding the project file. Your text stays in its field and is stored as soon as the file is free.");

    /// <summary>
    /// Not null exactly while texts wait, so it also tells whether the toast has been shown.
    /// </summary>
    private static DispatcherTimer? s_timer;

    /// <summary>For the run of the program.</summary>
    public static void Start() => RefusedTexts.Instance.Changed += Follow;

    private static void Follow()
    {
        var texts = RefusedTexts.Instance;
        if (texts.IsEmpty)
        {
            s_timer?.Stop();
            s_timer = null;
            return;
        }

        if (s_timer is null)
        {
            s_timer = new DispatcherTimer();
            s_timer.Tick += (_, _) => texts.TryAgain();
            s_timer.Start();
            MessageManager.ShowToast((texts.IsLockedOut ? s_locked : s_full).Current, shortDuration: false);
        }

        // Set on each change, because a wait may turn from locked to not locked: one second
        // between tries becomes one minute.
        s_timer.Interval = texts.IsLockedOut ? s_pauseWhileLocked : s_pause;
    }
}
