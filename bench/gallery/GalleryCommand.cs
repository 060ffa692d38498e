using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Bench.Gallery;

internal sealed class GalleryCommand : IBenchmark
{
    private const int MiddleDisplaySize = 2;

    public string Name => "gallery";

    public string Summary => "shows every element of the user interface in each state; gallery TITLE [DISPLAY SIZE 0-4] opens at that page";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
    {
        var window = new GalleryWindow(args.FirstOrDefault(), args.Length > 1 ? int.Parse(args[1]) : MiddleDisplaySize);
        window.Show();
        app.Run(window);
    }, args);
}
