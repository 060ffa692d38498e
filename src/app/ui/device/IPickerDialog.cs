namespace Pelvora.Ui;

/// <summary>The device's question for a date or a time of day.</summary>
public interface IPickerDialog
{
    /// <param name="deletable">The user may also want no date at all.</param>
    /// <param name="answer">Hears once a date as <see cref="Picker.DATE_FORMAT_STRING"/>, <see cref="Picker.Delete"/>, or nothing when the user gives up.</param>
    void Show(Picker.DatePickerMode mode, DateTime date, bool deletable, Action<string?> answer);
}
