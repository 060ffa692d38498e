/*
 * Starts a bare Avalonia program with one white window and prints the time from the start of the
 * process to its first frame. Run blocks in the desktop lifetime, which calls EmptyApp once the
 * framework is ready and shows the window set there as the main one.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Media;
using Avalonia.Themes.Fluent;
using Avalonia.Threading;

namespace Pelvora.Bench;

/// <summary>What every window of the toolkit costs: the start of the program is measured against it.</summary>
internal sealed class EmptyWindowCommand : IBenchmark
{
    public string Name => "empty-window";

    public string Summary => "opens one and tells how long that took";

    public void Run(string[] args) => AppBuilder.Configure<EmptyApp>().UsePlatformDetect().WithInterFont()
        .With(new X11PlatformOptions { GlxRendererBlacklist = [] })
        .StartWithClassicDesktopLifetime(args);

    private sealed class EmptyApp : Application
    {
        /// <summary>
        /// Without a theme the window would have no template and so no content to draw.
        /// </summary>
        public override void Initialize() => Styles.Add(new FluentTheme());

        public override void OnFrameworkInitializationCompleted()
        {
            var window = new Window { Width = 1280, Height = 800, Background = Brushes.White };
            // The message is posted from the first animation frame at background priority, so it
            // runs after the rendering that is due.
            window.Opened += (_, _) => window.RequestAnimationFrame(_ => Dispatcher.UIThread.Post(
                () => Console.WriteLine($"first screen after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms"),
                DispatcherPriority.Background));
            ((IClassicDesktopStyleApplicationLifetime)ApplicationLifetime!).MainWindow = window;
            base.OnFrameworkInitializationCompleted();
        }
    }
}
