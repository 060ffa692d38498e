using Tmds.DBus.Protocol;

namespace Pelvora.Ui;

/// <summary>Asks the services of Linux desktops.</summary>
internal static class DesktopBus
{
    public delegate void Arguments(ref MessageWriter message);

    public static async Task<DBusConnection> ConnectAsync(string? address)
    {
        var bus = new DBusConnection(address ?? throw new DBusConnectFailedException("No bus"));
        await bus.ConnectAsync();
        return bus;
    }

    /// <summary>Whether the service runs or would be started.</summary>
    public static async Task<bool> HasServiceAsync(this DBusConnection bus, string service) =>
        (await bus.ListActivatableServicesAsync()).Concat(await bus.ListServicesAsync()).Contains(service);

    public static MessageBuffer Call(this DBusConnection bus, string service, string path, string type, string method,
        string? signature = null, Arguments? arguments = null)
    {
        var message = bus.GetMessageWriter();
        try
        {
            message.WriteMethodCallHeader(service, path, type, method, signature);
            arguments?.Invoke(ref message);
            return message.CreateMessage();
        }
        finally
        {
            message.Dispose();
        }
    }
}
