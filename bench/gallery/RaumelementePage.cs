/*
 * Shows one BauteilSettings made from three inputs, for door width, window width and heat output,
 * each with a title in two languages, a unit and a starting value that nothing here reads back.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed class RaumelementePage : IGalleryPage
{
    public string Title => "Room elements";

    public Control Create() => new BauteilSettings(
        new CustomInput { title = new I18n_String("Türbreite", "Door width"), Einheit = "m", Value = 0.9 },
        new CustomInput { title = new I18n_String("Fensterbreite", "Window width"), Einheit = "m", Value = 1.2 },
        new CustomInput { title = new I18n_String("Heizleistung", "Heat output"), Einheit = "W", Value = 800 })
    {
        Margin = new Thickness(12),
        Width = 320,
    };
}
