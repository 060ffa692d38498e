using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>Switches the colour of a sign with the state of a toggle.</summary>
public sealed class ToggleColorSwitcher(Control image)
{
    public Color ActiveColor { get; set; } = Colors.White;

    public Color InactiveColor { get; set; } = StandardColor.StandardAppColor;

    public void SetColor(bool pActive) =>
        TextElement.SetForeground(image, new ImmutableSolidColorBrush(pActive ? ActiveColor : InactiveColor));
}
