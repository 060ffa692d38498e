using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// A text field in a scrolling form. Text fields let a finger scroll by themselves and take the cursor only on a tap; this
/// ends their editing when the form is shown or hidden.
/// </summary>
public static class ScrollableInputfield
{
    /// <summary>Ends typing in the field and puts the on-screen keyboard away.</summary>
    public static void Disable(TextBox inputField)
    {
        if (inputField.IsFocused)
            TopLevel.GetTopLevel(inputField)?.FocusManager?.Focus(null);
    }
}
