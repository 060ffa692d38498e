using Avalonia;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>An item of its own that a screen puts into the navigation bar.</summary>
public readonly record struct NavigationItem_Data
{
    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, I18n_String text)
    {
        (Type, Position, Name, Text) = (NavigationItem.ItemType.Text, position, name, text);
    }

    /// <param name="data">Comes back with the click, in <see cref="NavButtonEventData.EventData"/>.</param>
    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, IImage? image, Size imageSize, object? data)
    {
        (Type, Position, Name, Image, ImageSize, Data) = (NavigationItem.ItemType.Button, position, name, image, imageSize, data);
    }

    /// <param name="data">Comes back with the click, in <see cref="NavButtonEventData.EventData"/>.</param>
    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, Geometry? icon, Size imageSize, object? data)
    {
        (Type, Position, Name, SVGImage, ImageSize, Data) = (NavigationItem.ItemType.Button, position, name, icon, imageSize, data);
    }

    /// <param name="data">Comes back with the click, in <see cref="NavButtonEventData.EventData"/>.</param>
    public NavigationItem_Data(NavigationItem.ItemPosition position, string name, I18n_String text, object? data)
    {
        (Type, Position, Name, Text, Data) = (NavigationItem.ItemType.Button, position, name, text, data);
    }

    public NavigationItem.ItemType Type { get; init; }

    public NavigationItem.ItemPosition Position { get; init; }

    public string Name { get; init; }

    public I18n_String Text { get; init; }

    public IImage? Image { get; init; }

    public Geometry? SVGImage { get; init; }

    public Size ImageSize { get; init; }

    public object? Data { get; init; }

    /// <summary>What a screen reader calls a button that shows only a picture: its action.</summary>
    public I18n_String SpokenName { get; init; }
}

/// <summary>A click on a custom item, with the data the screen gave to it.</summary>
public sealed record NavButtonEventData(object? EventData);
