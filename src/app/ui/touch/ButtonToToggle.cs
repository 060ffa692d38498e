using Avalonia.Controls;
using Avalonia.Controls.Primitives;

namespace Pelvora.Ui;

/// <summary>Lets a button flip a toggle.</summary>
public static class ButtonToToggle
{
    public static void Connect(Button button, ToggleButton toggle) => button.Click += (_, _) => toggle.IsChecked = toggle.IsChecked != true;
}
