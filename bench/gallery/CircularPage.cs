/*
 * Shows a circular menu with a single layer of four buttons, each made from a pair of tag and icon
 * name; the layer gets its buttons before it is registered with the menu.
 */
using Avalonia.Controls;
using Pelvora.Ui.Circular;

namespace Pelvora.Bench.Gallery;

internal sealed class CircularPage : IGalleryPage
{
    public string Title => "Kreismenü";

    public Control Create()
    {
        var layer = new CircularLayer { TitleText = "Raum", SubtitleText = "Hinzufügen", MenuIcon = "plus" };
        (string Tag, string Icon)[] buttons =
            [("Schließen", "close"), ("Fenster", "home-outline"), ("Heizung", "radiator"), ("Maße", "arrow-up-down")];
        foreach (var (tag, icon) in buttons)
            layer.AddButtonOption(new ButtonOptions { Tag = tag, Icon = icon, IconSize = 50 });
        var menu = new CircularMenu();
        menu.RegisterLayer(layer);
        return menu;
    }
}
