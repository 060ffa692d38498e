using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Moves the focus for the user, with its frame when he works by keyboard.</summary>
internal static class KeyboardFocus
{
    private static NavigationMethod s_method;

    /// <summary>The last thing that the user pressed was a key.</summary>
    public static bool IsShown => s_method == NavigationMethod.Directional;

    /// <summary>Called once, before there is a window.</summary>
    public static void Watch()
    {
        InputElement.KeyDownEvent.AddClassHandler<TopLevel>((_, _) => s_method = NavigationMethod.Directional, RoutingStrategies.Tunnel, true);
        InputElement.PointerPressedEvent.AddClassHandler<TopLevel>((_, _) => s_method = NavigationMethod.Unspecified, RoutingStrategies.Tunnel, true);
    }

    public static void Give(IInputElement? element) => element?.Focus(s_method);
}
