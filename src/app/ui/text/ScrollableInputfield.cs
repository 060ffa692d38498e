using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Pelvora.Ui;

/// <summary>
/// Lets a finger scroll the form although it begins on a text field: only a tap puts the cursor there. The mouse and the
/// keyboard reach the field as always.
/// </summary>
public sealed class ScrollableInputfield
{
    private readonly TextBox m_inputField;

    public ScrollableInputfield(TextBox inputField)
    {
        m_inputField = inputField;
        inputField.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);
        inputField.AddHandler(InputElement.TappedEvent, (_, _) => inputField.Focus(), RoutingStrategies.Bubble, true);
    }

    /// <summary>Ends typing and puts the on-screen keyboard away.</summary>
    public void Disable()
    {
        if (m_inputField.IsFocused)
            TopLevel.GetTopLevel(m_inputField)?.FocusManager?.Focus(null);
    }

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (e.Pointer.Type == PointerType.Touch && !m_inputField.IsFocused)
            e.Handled = true;
    }
}
