using System.Globalization;
using Avalonia;
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora;

public static class Program
{
    [STAThread]
    public static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        var data = Array.IndexOf(args, "--data");
        var folder = data < 0 ? null : args.ElementAtOrDefault(data + 1) ?? "";
        if (folder == "")
        {
            Console.Error.WriteLine("usage: Pelvora [--data DIR]");
            return 2;
        }

        AppFolders.Use(folder);

        AppDomain.CurrentDomain.UnhandledException += (_, e) => Logger.Instance.Log_Error("Unbehandelter Fehler: " + e.ExceptionObject);

        using var guard = RunGuard.Take(AppFolders.Data)
            // One that does not answer was just about to end.
            ?? (RunGuard.CallRunningProgram(AppFolders.Data) ? null : RunGuard.Take(AppFolders.Data));
        if (guard is null)
        {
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
