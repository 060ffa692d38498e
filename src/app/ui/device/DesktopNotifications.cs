using System.Security;
using Avalonia.Controls;
using Pelvora.Core;
using Tmds.DBus.Protocol;
using static Pelvora.Ui.KVARONativeLocalNotification;

namespace Pelvora.Ui;

/// <summary>The notification service of Linux desktops. It tells of a pressed button as long as our connection to it lives.</summary>
internal sealed class DesktopNotifications(string? address) : ILocalNotifications
{
    private const string Service = "org.freedesktop.Notifications";
    private const string ServicePath = "/org/freedesktop/Notifications";
    private const int UsualTime = -1;

    private readonly Dictionary<int, (uint Number, LocalNotification Notification)> m_shown = [];
    private Task<DBusConnection>? m_bus;

    private Task<DBusConnection> Bus => m_bus ??= ConnectAsync();

    public async Task<bool> IsAvailableAsync()
    {
        try
        {
            return await (await Bus).HasServiceAsync(Service);
        }
        catch (DBusExceptionBase)
        {
            m_bus = null; // the next one tries anew
            return false;
        }
    }

    public async Task ShowAsync(int id, LocalNotification notification, NotificationChannel? channel)
    {
        var bus = await Bus;
        var capabilities = await bus.CallMethodAsync(Call(bus, "GetCapabilities"), (Message reply, object? _) => reply.GetBodyReader().ReadArrayOfString(), null);
        var text = capabilities.Contains("body-markup") ? SecurityElement.Escape(notification.Message) : notification.Message;
        var number = await bus.CallMethodAsync(Call(bus, "Notify", "susssasa{sv}i", (ref MessageWriter message) =>
        {
            message.WriteString("Pelvora");
            message.WriteUInt32(m_shown.GetValueOrDefault(id).Number); // replaces that one, 0 none
            message.WriteString("");
            message.WriteString(notification.Title);
            message.WriteString(text);
            message.WriteArray(notification.Actions.SelectMany(action => new[] { action.Identifier, action.Title }).ToArray());
            message.WriteDictionary(HintsOf(notification, channel));
            message.WriteInt32(UsualTime);
        }), (Message reply, object? _) => reply.GetBodyReader().ReadUInt32(), null);
        m_shown[id] = (number, notification);
    }

    public async Task ClearAsync()
    {
        foreach (var (id, shown) in m_shown.ToArray())
        {
            m_shown.Remove(id);
            var bus = await Bus;
            try
            {
                await bus.CallMethodAsync(Call(bus, "CloseNotification", "u", (ref MessageWriter message) => message.WriteUInt32(shown.Number)));
            }
            catch (DBusErrorReplyException)
            {
                // The user has closed it already.
            }
        }
    }

    private async Task<DBusConnection> ConnectAsync()
    {
        var bus = await DesktopBus.ConnectAsync(address);
        await bus.WatchSignalAsync(Service, ServicePath, Service, "ActionInvoked",
            (Message signal, object? _) =>
            {
                var reader = signal.GetBodyReader();
                return (Number: reader.ReadUInt32(), Button: reader.ReadString());
            },
            pressed => Answer(pressed.Value.Number, pressed.Value.Button), ObserverFlags.None, emitOnCapturedContext: true);
        return bus;
    }

    private void Answer(uint number, string button) => GlobalMonobehaviour.Instance.Start("answering a notification", _ =>
    {
        // Other programs' notifications are told of, too.
        var action = m_shown.Values.FirstOrDefault(shown => shown.Number == number).Notification?.Actions.FirstOrDefault(action => action.Identifier == button);
        if (action is { Foreground: true })
            (TopLevel.GetTopLevel(TopLayer.Current) as Window)?.Activate();
        action?.OnAction?.Invoke();
        return Task.CompletedTask;
    });

    private static Dictionary<string, VariantValue> HintsOf(LocalNotification notification, NotificationChannel? channel)
    {
        var hints = new Dictionary<string, VariantValue>
        {
            ["urgency"] = channel?.Importance switch { Importance.Min or Importance.Low => (byte)0, Importance.Max => (byte)2, _ => (byte)1 },
        };
        if (!notification.Sound)
            hints["suppress-sound"] = true;
        if ((notification.SoundName is { Length: > 0 } own ? own : channel?.SoundName) is { Length: > 0 } sound)
            hints["sound-name"] = sound;
        if (notification.BigIcon.Length > 0)
            hints["image-path"] = notification.BigIcon;
        return hints;
    }

    private static MessageBuffer Call(DBusConnection bus, string method, string? signature = null, DesktopBus.Arguments? arguments = null) =>
        bus.Call(Service, ServicePath, Service, method, signature, arguments);
}
