using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Bench.Gallery;

internal sealed class GalleryCommand : IBenchmark
{
    public string Name => "gallery";

    public string Summary => "shows every element of the user interface in each state; gallery TITLE opens at that page";

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, _) =>
    {
        var window = new GalleryWindow(args.FirstOrDefault());
        window.Show();
        app.Run(window);
    }, args);
}
