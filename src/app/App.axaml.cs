using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Markup.Xaml;
using Avalonia.Threading;

namespace Pelvora;

public sealed partial class App : Application
{
    private static MainWindow? s_window;

    /// <summary>Brings the window to the front; may be called from any thread.</summary>
    public static void ShowWindow()
    {
        // Without a window the program is still starting, and whoever touched the dispatcher now would become its thread.
        if (s_window is not { } window)
            return;
        window.Dispatcher.Post(() =>
        {
            if (window.WindowState == WindowState.Minimized)
                window.WindowState = WindowState.Normal;
            window.Activate();
        });
    }

    public override void Initialize() => AvaloniaXamlLoader.Load(this);

    public override void OnFrameworkInitializationCompleted()
    {
        if (ApplicationLifetime is IClassicDesktopStyleApplicationLifetime desktop)
        {
            Dispatcher.UIThread.UnhandledException += Initializer.OnUnhandled;
            Initializer.Start();
            desktop.MainWindow = s_window = new MainWindow();
            desktop.Exit += (_, _) => Initializer.End();
            // Before the window asks for the same moment: what it gets ready then is no part of the first screen.
            if (Environment.GetEnvironmentVariable("PELVORA_REPORT_START") == "1")
                s_window.AfterFirstScreen(ReportStart);
            s_window.Open();
        }

        base.OnFrameworkInitializationCompleted();
    }

    // For the benchmark: how long a user waited for the first screen and its pictures.
    private static void ReportStart() =>
        Console.WriteLine($"first screen after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
}
