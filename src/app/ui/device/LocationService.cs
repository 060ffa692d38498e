namespace Pelvora.Ui;

/// <summary>Degrees north and east.</summary>
public readonly record struct GeoPosition(double Latitude, double Longitude);

public enum LocationAccess
{
    /// <summary>The system has no location service.</summary>
    Missing,

    /// <summary>It has one, which the user has switched off.</summary>
    Disabled,

    Allowed,
}

/// <summary>Where the device is.</summary>
public interface ILocationService
{
    Task<LocationAccess> GetAccessAsync();

    /// <summary>None when the position cannot be found. It stops looking when it is cancelled.</summary>
    /// <param name="accuracy">The desired one, in metres.</param>
    Task<GeoPosition?> FindAsync(double accuracy, CancellationToken cancel);
}

/// <summary>The location service of this device; tests and other platforms set their own.</summary>
public static class LocationService
{
    public static ILocationService Current { get; set; } = OperatingSystem.IsLinux() ? new GeoClue() : new NoLocationService();
}

internal sealed class NoLocationService : ILocationService
{
    public Task<LocationAccess> GetAccessAsync() => Task.FromResult(LocationAccess.Missing);

    public Task<GeoPosition?> FindAsync(double accuracy, CancellationToken cancel) => Task.FromResult<GeoPosition?>(null);
}
