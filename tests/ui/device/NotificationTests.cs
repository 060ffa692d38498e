using System.Diagnostics;
using Avalonia.Headless.XUnit;
using Pelvora.Tests.Cloud;
using Pelvora.Ui;
using Tmds.DBus.Protocol;
using Xunit;
using static Pelvora.Ui.KVARONativeLocalNotification;

namespace Pelvora.Tests.Ui;

public sealed class NotificationTests : IDisposable
{
    // The usual one would start the notification service that is installed here.
    private const string BusWithoutServices = """
        <busconfig>
          <listen>unix:tmpdir=/tmp</listen>
          <policy context="default"><allow send_destination="*"/><allow receive_sender="*"/><allow own="*"/></policy>
        </busconfig>
        """;

    private readonly StoppedTime m_time = new();

    public NotificationTests() => Time = m_time;

    public void Dispose()
    {
        Service = new NoLocalNotifications();
        Time = TimeProvider.System;
    }

    [AvaloniaTheory]
    [InlineData(null)]
    [InlineData("unix:path=/nowhere/bus")]
    public async Task WithoutABusNothingIsSent(string? address)
    {
        Service = new DesktopNotifications(address);

        Assert.Equal(0, await SendNotification(TimeSpan.Zero, new LocalNotification("Titel", "Text")));
        Assert.Empty(m_time.Pauses);
        await ClearNotifications();
    }

    [AvaloniaFact]
    public async Task TheDesktopShowsItAfterWholeSecondsAndTellsOfItsButton()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/dbus-daemon"), "needs a bus of its own");
        var config = Path.Combine(TestApp.MakeFolder(), "bus.conf");
        File.WriteAllText(config, BusWithoutServices);
        using var daemon = Process.Start(new ProcessStartInfo("/usr/bin/dbus-daemon", ["--config-file=" + config, "--nofork", "--print-address"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        try
        {
            var address = await daemon.StandardOutput.ReadLineAsync();
            Service = new DesktopNotifications(address);
            Assert.Equal(0, await SendNotification(7, 0, new LocalNotification("Titel", "Text"))); // a bus, but nobody who would show it

            using var desktop = new DBusConnection(address!);
            await desktop.ConnectAsync();
            var standIn = new StandIn(desktop);
            desktop.AddMethodHandler(standIn);
            await desktop.RequestNameAsync("org.freedesktop.Notifications");

            var isPressed = false;
            var notification = new LocalNotification("Titel", "Brandt & Söhne") { Actions = [new("open", "Öffnen", () => isPressed = true)] };
            Assert.Equal(7, await SendNotification(7, TimeSpan.FromSeconds(2.7), notification));
            Assert.Equal([2000], m_time.Pauses);
            Assert.False(standIn.Shown.Task.IsCompleted);

            m_time.End();
            Assert.Equal("Titel|Brandt &amp; Söhne|open|Öffnen", await standIn.Shown.Task);
            await CloudWindow.Until(() =>
            {
                standIn.Press("open");
                return isPressed;
            });
        }
        finally
        {
            daemon.Kill();
        }
    }

    [AvaloniaFact]
    public async Task ARepeatedOneComesUntilItIsCancelled()
    {
        var device = new Recorder();
        Service = device;
        CreateChannel(new NotificationChannel("stumm", "Stumm", "", Importance.None));
        await SendNotification(1, 500, new LocalNotification("Nie", "", "stumm"));
        await SendRepeatingNotification(2, TimeSpan.FromSeconds(3.9), TimeSpan.FromSeconds(0.5), new LocalNotification("Oft", ""));

        m_time.End();
        await Task.Yield();
        m_time.End();
        await Task.Yield();
        CancelNotification(2);
        m_time.End();
        await Task.Yield();

        Assert.Equal([500, 3000, 1000, 1000], m_time.Pauses);
        Assert.Equal(["Oft", "Oft"], device.Shown);
    }

    [Fact]
    public void AColourIsOneNumber() => Assert.Equal(16744448, ToInt(Avalonia.Media.Color.FromRgb(255, 128, 0)));

    private sealed class Recorder : ILocalNotifications
    {
        public List<string> Shown { get; } = [];

        public Task<bool> IsAvailableAsync() => Task.FromResult(true);

        public Task ShowAsync(int id, LocalNotification notification, NotificationChannel? channel)
        {
            Shown.Add(notification.Title);
            return Task.CompletedTask;
        }

        public Task ClearAsync() => Task.CompletedTask;
    }

    private sealed class StandIn(DBusConnection bus) : IPathMethodHandler
    {
        private const uint Number = 42;

        public TaskCompletionSource<string> Shown { get; } = new();

        public string Path => "/org/freedesktop/Notifications";

        public bool HandlesChildPaths => false;

        public void Press(string button)
        {
            using var signal = bus.GetMessageWriter();
            signal.WriteSignalHeader(null, Path, "org.freedesktop.Notifications", "ActionInvoked", "us");
            signal.WriteUInt32(Number);
            signal.WriteString(button);
            bus.TrySendMessage(signal.CreateMessage());
        }

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            if (context.Request.MemberAsString == "GetCapabilities")
            {
                using var reply = context.CreateReplyWriter("as");
                reply.WriteArray(new[] { "body-markup", "actions" });
                context.Reply(reply.CreateMessage());
                return ValueTask.CompletedTask;
            }

            var reader = context.Request.GetBodyReader();
            reader.ReadString();
            reader.ReadUInt32();
            reader.ReadString();
            var (title, text, buttons) = (reader.ReadString(), reader.ReadString(), reader.ReadArrayOfString());
            using var number = context.CreateReplyWriter("u");
            number.WriteUInt32(Number);
            context.Reply(number.CreateMessage());
            Shown.SetResult(string.Join('|', [title, text, .. buttons]));
            return ValueTask.CompletedTask;
        }
    }
}
