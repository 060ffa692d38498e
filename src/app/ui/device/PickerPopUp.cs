using System.Globalization;
using Avalonia.Controls;
using Pelvora.Core;
using static Pelvora.Ui.PopUpManager;

namespace Pelvora.Ui;

/// <summary>A pop-up with wheels. The half of the date that it does not ask for stays.</summary>
internal sealed class PickerPopUp : IPickerDialog
{
    public void Show(Picker.DatePickerMode mode, DateTime date, bool deletable, Action<string?> answer)
    {
        string? result = null;
        var popUp = new PopUp();
        popUp.OnDestroyed += () => answer(result);

        var (wheels, selected) = mode == Picker.DatePickerMode.Date ? CreateDate(date) : CreateTime(date);
        popUp.OnOkButtonClicked += () => result = selected().ToString(Picker.DATE_FORMAT_STRING, CultureInfo.InvariantCulture);

        var title = mode == Picker.DatePickerMode.Date ? new I18n_String("Datum", "Date") : new I18n_String("Uhrzeit", "Time");
        ShowWheels(popUp, wheels, title, deletable ? () => result = Picker.Delete : null);
    }

    private static (Control, Func<DateTime>) CreateDate(DateTime date)
    {
        var picker = new DatePicker();
        picker.SetList();
        picker.SetDate(date);
        return (picker, () => picker.SelectedDate.Date + date.TimeOfDay);
    }

    private static (Control, Func<DateTime>) CreateTime(DateTime date)
    {
        var picker = new TimePicker { SelectedTime = date.TimeOfDay };
        return (picker, () => date.Date + picker.SelectedTime);
    }
}
