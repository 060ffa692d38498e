using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>One picture to choose and the value it stands for. Values are compared by equality.</summary>
/// <param name="imageColor">A tint: none or white leaves the picture in the text colour of its place.</param>
public readonly record struct PanelButtonProperties(string name, Sprite? image, Color? imageColor, object value)
{
    /// <summary>What a screen reader calls the picture; otherwise its name.</summary>
    public I18n_String? SpokenName { get; init; }
}
