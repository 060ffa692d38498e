using Pelvora.Engine;
using Tmds.DBus.Protocol;

namespace Pelvora.Ui;

/// <summary>The location service of Linux desktops. It looks for the position as long as our connection to it lives.</summary>
internal sealed class GeoClue : ILocationService
{
    private const string Service = "org.freedesktop.GeoClue2";
    private const string ManagerPath = "/org/freedesktop/GeoClue2/Manager";
    private const string Properties = "org.freedesktop.DBus.Properties";
    private const string NoLocation = "/";
    private const uint ExactAccuracy = 8;

    public async Task<LocationAccess> GetAccessAsync()
    {
        try
        {
            using var bus = await DesktopBus.ConnectAsync(DBusAddress.System);
            if (!await bus.HasServiceAsync(Service))
                return LocationAccess.Missing;
            var bestAccuracy = await GetAsync(bus, ManagerPath, "Manager", "AvailableAccuracyLevel");
            return bestAccuracy.GetUInt32() == 0 ? LocationAccess.Disabled : LocationAccess.Allowed;
        }
        catch (DBusExceptionBase)
        {
            return LocationAccess.Missing;
        }
    }

    public async Task<GeoPosition?> FindAsync(double accuracy, CancellationToken cancel)
    {
        try
        {
            using var bus = await DesktopBus.ConnectAsync(DBusAddress.System);
            var client = await bus.CallMethodAsync(bus.Call(Service, ManagerPath, Service + ".Manager", "GetClient"),
                (Message reply, object? _) => reply.GetBodyReader().ReadObjectPathAsString(), null);
            await SetAsync(bus, client, "DesktopId", "pelvora");
            await SetAsync(bus, client, "RequestedAccuracyLevel", ExactAccuracy);
            await SetAsync(bus, client, "DistanceThreshold", (uint)accuracy);
            await bus.CallMethodAsync(bus.Call(Service, client, Service + ".Client", "Start"));

            string location;
            while ((location = (await GetAsync(bus, client, "Client", "Location")).GetObjectPathAsString()) == NoLocation)
                await FrameClock.Main.Delay(1, cancel);
            return new GeoPosition(
                (await GetAsync(bus, location, "Location", "Latitude")).GetDouble(),
                (await GetAsync(bus, location, "Location", "Longitude")).GetDouble());
        }
        catch (DBusExceptionBase)
        {
            return null; // refused, or the service has ended
        }
    }

    private static Task<VariantValue> GetAsync(DBusConnection bus, string path, string type, string property) => bus.CallMethodAsync(
        bus.Call(Service, path, Properties, "Get", "ss", (ref MessageWriter message) =>
        {
            message.WriteString(Service + "." + type);
            message.WriteString(property);
        }),
        (Message reply, object? _) => reply.GetBodyReader().ReadVariantValue(), null);

    private static Task SetAsync(DBusConnection bus, string path, string property, VariantValue value) => bus.CallMethodAsync(
        bus.Call(Service, path, Properties, "Set", "ssv", (ref MessageWriter message) =>
        {
            message.WriteString(Service + ".Client");
            message.WriteString(property);
            message.WriteVariant(value);
        }));
}
