using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Tmds.DBus.Protocol;

namespace Pelvora.Ui;

/// <summary>Notifications that come after a while, once or again and again, as long as the program runs.</summary>
public static class KVARONativeLocalNotification
{
    private const long ShortestPause = 1000;

    private static readonly Dictionary<int, TaskRun> s_pending = [];
    private static readonly Dictionary<string, NotificationChannel> s_channels = [];

    public enum Importance
    {
        None = 0,
        Min = 1,
        Low = 2,
        Default = 3,
        High = 4,
        Max = 5,
    }

    /// <summary>Those of this device; tests and other platforms set their own.</summary>
    public static ILocalNotifications Service { get; set; } =
        OperatingSystem.IsLinux() ? new DesktopNotifications(DBusAddress.Session) : new NoLocalNotifications();

    /// <summary>Not the <see cref="FrameClock"/>: it stands still while the window is hidden.</summary>
    public static TimeProvider Time { get; set; } = TimeProvider.System;

    /// <returns>The notification's number, with which it can be cancelled; 0 where nothing would show it.</returns>
    public static Task<int> SendNotification(int id, long delayMs, LocalNotification notification) => Schedule(id, delayMs, null, notification);

    /// <param name="delay">Counts in whole seconds.</param>
    public static Task<int> SendNotification(int id, TimeSpan delay, LocalNotification notification) =>
        SendNotification(id, WholeSeconds(delay), notification);

    public static Task<int> SendNotification(TimeSpan delay, LocalNotification notification) => SendNotification(NewId(), delay, notification);

    /// <param name="timeoutMs">The pause between two, at least a second.</param>
    public static Task<int> SendRepeatingNotification(int id, long delayMs, long timeoutMs, LocalNotification notification) =>
        Schedule(id, delayMs, Math.Max(timeoutMs, ShortestPause), notification);

    public static Task<int> SendRepeatingNotification(int id, TimeSpan delay, TimeSpan timeout, LocalNotification notification) =>
        SendRepeatingNotification(id, WholeSeconds(delay), WholeSeconds(timeout), notification);

    public static Task<int> SendRepeatingNotification(TimeSpan delay, TimeSpan timeout, LocalNotification notification) =>
        SendRepeatingNotification(NewId(), delay, timeout, notification);

    /// <summary>It does not come any more.</summary>
    public static void CancelNotification(int id)
    {
        if (s_pending.Remove(id, out var pending))
            pending.Stop();
    }

    public static Task ClearNotifications() => Service.ClearAsync();

    public static void CreateChannel(NotificationChannel channel) => s_channels[channel.Identifier] = channel;

    /// <summary>0xRRGGBB.</summary>
    public static int ToInt(Color colour) => (colour.R << 16) + (colour.G << 8) + colour.B;

    private static long WholeSeconds(TimeSpan time) => (long)time.TotalSeconds * 1000;

    // 0 stands for a failure.
    private static int NewId() => Random.Shared.Next(1, int.MaxValue);

    private static async Task<int> Schedule(int id, long delayMs, long? timeoutMs, LocalNotification notification)
    {
        if (!await Service.IsAvailableAsync())
            return 0;
        CancelNotification(id);
        s_pending[id] = GlobalMonobehaviour.Instance.Start("showing notifications", async cancel =>
        {
            for (long? pause = Math.Max(delayMs, 0); pause is { } next; pause = timeoutMs)
            {
                await Task.Delay(TimeSpan.FromMilliseconds(next), Time, cancel);
                await Show(id, notification);
            }
        });
        return id;
    }

    private static Task Show(int id, LocalNotification notification)
    {
        var channel = s_channels.GetValueOrDefault(notification.Channel);
        return channel?.Importance == Importance.None ? Task.CompletedTask : Service.ShowAsync(id, notification, channel);
    }

    /// <summary>A button of a notification.</summary>
    /// <param name="Foreground">It also brings the program's window to the front.</param>
    public sealed record Action(string Identifier, string Title, System.Action? OnAction = null, bool Foreground = true);
}
