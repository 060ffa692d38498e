using System.Runtime.InteropServices;

namespace Pelvora.Core;

/// <summary>What the program asks of the machine it runs on.</summary>
public interface IDevice
{
    bool IsDesktop { get; }

    /// <summary>Dots per inch, 0 when unknown.</summary>
    double ScreenDpi { get; }

    int SystemMemoryMb { get; }

    string Model { get; }

    string Name { get; }

    string OperatingSystem { get; }

    string Processor { get; }

    /// <summary>The same at every start on this machine and data folder.</summary>
    string UniqueIdentifier { get; }

    bool CanVibrate { get; }

    void Vibrate();
}

/// <summary>The machine of this run; tests and other platforms set their own.</summary>
public static class Device
{
    public static IDevice Current { get; set; } = new DesktopDevice();
}

public sealed class DesktopDevice : IDevice
{
    private const string IdentifierKey = "DeviceIdentifier";

    public bool IsDesktop => true;

    // The window system already scales by the screen's density.
    public double ScreenDpi => 96;

    public int SystemMemoryMb => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024));

    public string Model => RuntimeInformation.OSArchitecture.ToString();

    public string Name => Environment.MachineName;

    public string OperatingSystem => RuntimeInformation.OSDescription;

    public string Processor => Environment.ProcessorCount + " × " + RuntimeInformation.ProcessArchitecture;

    public string UniqueIdentifier
    {
        get
        {
            var preferences = SettingsManager.Instance.Preferences;
            if (preferences.GetText(IdentifierKey) is { Length: > 0 } identifier)
                return identifier;
            identifier = Guid.NewGuid().ToString("N");
            preferences.Set(IdentifierKey, identifier);
            preferences.Flush();
            return identifier;
        }
    }

    public bool CanVibrate => false;

    public void Vibrate()
    {
        // Desktops have nothing that vibrates.
    }
}
