using System.Globalization;
using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Headless;
using Pelvora.Core;
using Pelvora.Energy;
using Pelvora.KVARONativeLib;
using Pelvora.Tests;

[assembly: AvaloniaTestApplication(typeof(TestApp))]

namespace Pelvora.Tests;

/// <summary>The program's own application without a screen, with real text and drawing.</summary>
public static class TestApp
{
    private static string s_folder = "";

    public static AppBuilder BuildAvaloniaApp() => AppBuilder.Configure<App>()
        .UseSkia()
        .WithInterFont()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });

    /// <summary>An empty folder that goes when all tests have run.</summary>
    public static string MakeFolder() => Directory.CreateDirectory(Path.Combine(s_folder, Guid.NewGuid().ToString("N"))).FullName;

    [ModuleInitializer]
    internal static void UseTheProgramsCulture() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");

    /// <summary>Each building that a test opens has its energy check, and a failed test would be lost among the results.</summary>
    [ModuleInitializer]
    internal static void KeepTheEnergyCheckQuiet() => KvaroCalc.DebugConsole = _ => { };

    /// <summary>Settings and logs of the tests must not reach those of the person who runs them.</summary>
    [ModuleInitializer]
    internal static void UseAFolderOfItsOwn()
    {
        var folder = Directory.CreateTempSubdirectory("pelvora-tests");
        AppFolders.Use(s_folder = folder.FullName);
        _ = Logger.Instance; // stays in the folder where it began, and that of a single test is soon gone
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                folder.Delete(true);
            }
            catch (IOException)
            {
                // Gone already, or still being written to: it lies among the temporary files, and the tests have their result.
            }
        };
    }
}
