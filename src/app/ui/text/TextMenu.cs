/*
 * Builds three menu items for one text box, each tied to the box's own command and to the property
 * that says whether it is possible now.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Cut, copy and paste on the right button of a text field.</summary>
internal sealed class TextMenu : MenuFlyout
{
    public TextMenu(TextBox field)
    {
        Add(new I18n_String("Ausschneiden", "Cut"), TextBox.CanCutProperty, field.Cut);
        Add(new I18n_String("Kopieren", "Copy"), TextBox.CanCopyProperty, field.Copy);
        Add(new I18n_String("Einfügen", "Paste"), TextBox.CanPasteProperty, field.Paste);

        void Add(I18n_String text, AvaloniaProperty<bool> isPossible, Action action)
        {
            var item = new MenuItem { Header = new I18nText(text) };
            SpokenName.Set(item, text);
            // Bound rather than read once, so the item follows the selection and clipboard state
            // that the field reports.
            item.Bind(InputElement.IsEnabledProperty, field.GetObservable(isPossible));
            item.Click += (_, _) => action();
            Items.Add(item);
        }
    }
}
