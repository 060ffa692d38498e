/*
 * Opens the gallery window at the page and display size named by the arguments, and runs the
 * application until that window closes.
 */
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed class GalleryCommand : IBenchmark
{
    private const int MiddleDisplaySize = 2;

    public string Name => "gallery";

    public string Summary =>
        "shows every element of the user interface in each state; gallery TITLE [DISPLAY SIZE 0-4] [--data FOLDER] opens at that page";

    /// <summary>Where the drawn house comes from; none for a sample.</summary>
    public static string? DataFolder { get; private set; }

    public void Run(string[] args)
    {
        // Recognised just as the last two arguments; cutting them off leaves title and size at
        // positions 0 and 1.
        if (args is [.., "--data", var folder])
            (DataFolder, args) = (folder, args[..^2]);
        Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
        {
            var window = new GalleryWindow(args.FirstOrDefault(), args.Length > 1 ? int.Parse(args[1]) : MiddleDisplaySize);
            window.FitScreen();
            window.Show();
            app.Run(window);
        }, args);
    }
}
