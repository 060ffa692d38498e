using System.Globalization;
using Avalonia;
using Pelvora.Core;

namespace Pelvora;

public static class Program
{
    [STAThread]
    public static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        var data = Array.IndexOf(args, "--data");
        AppFolders.Use(data >= 0 && data + 1 < args.Length ? args[data + 1] : null);

        using var guard = RunGuard.Take(AppFolders.Data);
        if (guard is null)
        {
            RunGuard.CallRunningProgram(AppFolders.Data);
            Console.WriteLine("Pelvora ist bereits geöffnet.");
            return 0;
        }

        _ = guard.ListenAsync(App.ShowWindow);
        return BuildAvaloniaApp().StartWithClassicDesktopLifetime(args);
    }

    public static AppBuilder BuildAvaloniaApp() => AppBuilder.Configure<App>()
        .UsePlatformDetect()
        .WithInterFont()
        // The software renderer is good enough for the 3D view, and often all there is.
        .With(new X11PlatformOptions { GlxRendererBlacklist = [] });
}
