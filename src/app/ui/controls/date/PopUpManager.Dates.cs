using Pelvora.Core;

namespace Pelvora.Ui;

public static partial class PopUpManager
{
    private const double DatePickerWidth = 420;

    /// <summary>Opens the wheels of a date field.</summary>
    public static PopUp ShowPopUp(DateField field, I18n_String title)
    {
        var picker = new DatePicker { Width = DatePickerWidth };
        picker.SetList();
        picker.SetDate(field.SelectedDate);
        var popUp = ShowCustomPanel(picker, PopUpPosition.Center, PopUpStyle.OK_Cancel, ButtonPosition.Bottom, title);
        popUp.OnOkButtonClicked += () => field.SetDate(picker.SelectedDate);
        return popUp;
    }
}
