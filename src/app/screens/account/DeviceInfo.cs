using System.Globalization;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What support asks about the device: shown on the info screen and sent with a support mail.</summary>
public static class DeviceInfo
{
    public static I18n_String CollectInfo(string lineEnd)
    {
        var lines = Lines().ToList();
        return new I18n_String(
            string.Join(lineEnd, lines.Select(line => line.Label.de + line.Value)),
            string.Join(lineEnd, lines.Select(line => line.Label.en + line.Value)));
    }

    private static IEnumerable<(I18n_String Label, string Value)> Lines()
    {
        var device = Device.Current;
        var window = TopLevel.GetTopLevel(TopLayer.Current);
        var screen = window?.Screens?.ScreenFromTopLevel(window)?.Bounds.Size ?? default;
        yield return (new("Modell: ", "Model: "), device.Model);
        yield return (new("Name: "), device.Name);
        yield return (new("Typ: ", "Type: "), device.IsDesktop ? "Desktop" : "Handheld");
        yield return (new("ID: "), device.UniqueIdentifier);
        yield return (new("OS: "), device.OperatingSystem);
        yield return (new("CPU: "), device.Processor);
        yield return (new("CPU-Anzahl: ", "CPU-Count: "), Text(Environment.ProcessorCount));
        yield return (new("Speicher: ", "Memory: "), Text(device.SystemMemoryMb));
        yield return (new("Auflösung: ", "Resolution: "), screen.Width + "x" + screen.Height);
        yield return (new("DPI: "), Text(device.ScreenDpi));
    }

    private static string Text(double number) => number.ToString("0", CultureInfo.InvariantCulture);
}
