using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Fills fields of a view by their names. A name that is not there changes nothing.</summary>
public sealed class UI_Interface
{
    public static UI_Interface Instance { get; } = new();

    public void SetInputText(string controlName, string text, ContentView view) => SetInputText(view, controlName, text);

    public void SetInputText(Control root, string controlName, string text) => GetInputAndSetText(root, controlName, text);

    /// <param name="removeListener">Whoever waited for the end of an entry does so no longer.</param>
    public TextBox? GetInputAndSetText(Control root, string controlName, string text, bool removeListener = false)
    {
        if (root.FindControl<TextBox>(controlName) is not { } field)
            return null;
        field.Text = text;
        if (removeListener)
            (field as TextField)?.ResetEventSubscriptions();
        return field;
    }

    /// <summary>Selects the item that stands for a value. Whoever listened to the field before does so no longer.</summary>
    public SelectionField? GetSelectionfieldAndSetValue(Control root, string controlName, object value)
    {
        var field = root.FindControl<SelectionField>(controlName);
        field?.ResetEventSubscriptions();
        field?.SetValue(value);
        return field;
    }
}
