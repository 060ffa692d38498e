/*
 * Opens the date or the time picker and tells what was chosen. The derived classes differ in title
 * and mode; their constructors take no parameters, as the device page creates them that way.
 */
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal abstract class PickerEntry(I18n_String title, Picker.DatePickerMode mode) : IDeviceEntry
{
    public I18n_String Title => title;

    public void Open(Action<I18n_String> tell)
    {
        // Subscribed if the picker really opened; otherwise the handler would wait and catch the
        // result of a later one.
        if (Picker.ShowDatePicker(mode, DateTime.MinValue, deletable: true))
            Picker.DatePickerProcessed += OnProcessed;

        void OnProcessed(DateTime date, bool cancelled, bool deleted)
        {
            // Each Open adds its own handler, which must go after one result, or the next choice
            // would be told twice.
            Picker.DatePickerProcessed -= OnProcessed;
            tell(cancelled ? new I18n_String("Abgebrochen", "Cancelled")
                : deleted ? new I18n_String("Gelöscht", "Deleted")
                : new I18n_String(date.ToString("dd.MM.yyyy HH:mm")));
        }
    }
}

internal sealed class DateEntry() : PickerEntry(new I18n_String("Datum wählen", "Choose a date"), Picker.DatePickerMode.Date);

internal sealed class TimeEntry() : PickerEntry(new I18n_String("Uhrzeit wählen", "Choose a time"), Picker.DatePickerMode.Time);
