using Avalonia.Controls;
using Pelvora.Ui.Circular;

namespace Pelvora.Bench.Gallery;

internal sealed class CircularPage : IGalleryPage
{
    public string Title => "Kreismenü";

    public Control Create()
    {
        var layer = new CircularLayer { TitleText = "Raum", SubtitleText = "Hinzufügen", MenuIcon = "plus" };
        foreach (var (tag, icon) in new[] { ("Schließen", "close"), ("Fenster", "home-outline"), ("Heizung", "radiator"), ("Maße", "arrow-up-down") })
            layer.AddButtonOption(new ButtonOptions { Tag = tag, Icon = icon, IconSize = 50 });
        var menu = new CircularMenu();
        menu.RegisterLayer(layer);
        return menu;
    }
}
