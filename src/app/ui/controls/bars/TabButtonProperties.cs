using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>One tab: what it stands for, its signs by name, and the colours of sign and line, as the current one and otherwise.</summary>
public readonly record struct TabButtonProperties(
    string name,
    object? value,
    string activeImage,
    string inactiveImage,
    Color activeImageColor,
    Color inactiveImageColor,
    Color activeLineColor,
    Color inactiveLineColor)
{
    public TabButtonProperties(string name, object? value, string image,
        Color activeImageColor, Color inactiveImageColor, Color activeLineColor, Color inactiveLineColor)
        : this(name, value, image, image, activeImageColor, inactiveImageColor, activeLineColor, inactiveLineColor)
    {
    }

    public TabButtonProperties(string name, object? value, string activeImage, string inactiveImage,
        Color imageColor, Color activeLineColor, Color inactiveLineColor)
        : this(name, value, activeImage, inactiveImage, imageColor, imageColor, activeLineColor, inactiveLineColor)
    {
    }
}
