using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;

namespace Pelvora.Ui;

public static partial class PopUpManager
{
    private const double DatePickerWidth = 420;

    /// <summary>Opens the wheels of a date field.</summary>
    public static PopUp ShowPopUp(DateField field, I18n_String title)
    {
        var picker = new DatePicker();
        picker.SetList();
        picker.SetDate(field.SelectedDate);
        var popUp = ShowWheels(new PopUp(), picker, title, field is { IsOptional: true, IsEmpty: false } ? field.Clear : null);
        popUp.OnOkButtonClicked += () => field.SetDate(picker.SelectedDate);
        return popUp;
    }

    /// <summary>Opens the wheels of a date or a time.</summary>
    /// <param name="delete">What happens when the user wants none at all; without it he must choose.</param>
    internal static PopUp ShowWheels(PopUp popUp, Control wheels, I18n_String title, Action? delete)
    {
        var content = new StackPanel { Width = DatePickerWidth, Children = { wheels } };
        if (delete is not null)
        {
            var button = new Button
            {
                Content = new I18nText(new I18n_String("Löschen", "Delete")),
                Classes = { "danger" },
                Margin = new(20, 12),
                HorizontalAlignment = HorizontalAlignment.Stretch,
            };
            button.Click += (_, _) =>
            {
                delete();
                popUp.ForceDelete();
            };
            content.Children.Add(button);
        }

        return Open(popUp, _ => popUp.ShowCustomPanel(content, PopUpPosition.Center, PopUpStyle.OK_Cancel, ButtonPosition.Bottom, title, [], true));
    }
}
