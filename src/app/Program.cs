using System.Globalization;
using Avalonia;
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora;

public static class Program
{
    private const string Usage = """
        Pelvora [--data DIR]

          --data DIR   keeps projects, settings and logs in this folder instead of your own data folder
          --help       shows this

        """;

    [STAThread]
    public static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        string? folder = null;
        switch (args)
        {
            case []:
                break;
            case ["--data", { Length: > 0 } given]:
                folder = given;
                break;
            case ["--help" or "-h", ..]:
                Console.Write(Usage);
                return 0;
            default:
                Console.Error.Write($"Pelvora does not know: {string.Join(' ', args)}\n\n{Usage}");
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

        Initializer.Guard = guard;
        _ = Task.Run(() => guard.ListenAsync(App.ShowWindow)); // beside the start
        ShaderCache.Prepare();
        return BuildAvaloniaApp().StartWithClassicDesktopLifetime(args);
    }

    public static AppBuilder BuildAvaloniaApp() => AppBuilder.Configure<App>()
        .UsePlatformDetect()
        .WithInterFont()
        // The software renderer is good enough for the 3D view, and often all there is.
        .With(new X11PlatformOptions { GlxRendererBlacklist = [] })
        // On macOS the toolkit would rather take Metal, with which no OpenGL can share the window.
        .With(new AvaloniaNativePlatformOptions { RenderingMode = [AvaloniaNativeRenderingMode.OpenGl, AvaloniaNativeRenderingMode.Software] });
}
