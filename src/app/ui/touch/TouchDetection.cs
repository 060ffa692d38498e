using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>Reports every press on a control, also one that something in it takes.</summary>
public sealed class TouchDetection
{
    public TouchDetection(Control control) =>
        control.AddHandler(InputElement.PointerPressedEvent, (_, e) => OnTouchDetected?.Invoke(e), RoutingStrategies.Tunnel, true);

    public event Action<PointerPressedEventArgs>? OnTouchDetected;
}
