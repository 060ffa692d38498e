using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Gives the focus back to whoever had it, with its frame when the user works by keyboard.</summary>
internal static class KeyboardFocus
{
    private static NavigationMethod s_method;

    static KeyboardFocus()
    {
        InputElement.KeyDownEvent.AddClassHandler<TopLevel>((_, _) => s_method = NavigationMethod.Directional, RoutingStrategies.Tunnel, true);
        InputElement.PointerPressedEvent.AddClassHandler<TopLevel>((_, _) => s_method = NavigationMethod.Unspecified, RoutingStrategies.Tunnel, true);
    }

    public static void Return(IInputElement? element) => element?.Focus(s_method);
}
