using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>One picture to choose and the value it stands for. Values are compared by equality.</summary>
/// <param name="imageColor">None lets the picture follow the text colour of its place.</param>
public readonly record struct PanelButtonProperties(string name, Sprite? image, Color? imageColor, object value);
