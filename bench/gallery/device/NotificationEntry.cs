/*
 * Sends a local notification after a short delay and reports in two steps: first whether it was
 * accepted, later that its button was pressed. Both go through the same callback, so the second
 * text replaces the first.
 */
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal sealed class NotificationEntry : IDeviceEntry
{
    private static readonly TimeSpan s_delay = TimeSpan.FromSeconds(2.7);

    public I18n_String Title => new("Mitteilung nach 2 Sekunden", "Notification after 2 seconds");

    public void Open(Action<I18n_String> tell) => GlobalMonobehaviour.Instance.Start("sending a notification", async _ =>
    {
        var open = new I18n_String("Öffnen", "Open");
        // Current picks the language at the press; a later switch does not change the
        // notification.
        var message = new I18n_String("Termin bei Brandt & Söhne", "Appointment with Brandt & Söhne");
        var id = await KVARONativeLocalNotification.SendNotification(s_delay, new LocalNotification("Pelvora", message.Current)
        {
            Actions = [new KVARONativeLocalNotification.Action("open", open.Current, () => tell(new I18n_String("In der Mitteilung geöffnet", "Opened in the notification")))],
        });
        // An id of 0 is taken to mean that nothing was scheduled.
        tell(id == 0 ? new I18n_String("Hier gibt es keine Mitteilungen.", "There are no notifications here.") : new I18n_String("Kommt gleich", "On its way"));
    });
}
