/*
 * Lets the user choose a time of day on two wheels, filled once with 24 and 60 rows. Rows count
 * from zero, so the index of a row is the hour or minute itself and SelectedTime needs no
 * conversion.
 */
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Two wheels for hour and minute.</summary>
public sealed class TimePicker : Grid
{
    private readonly ScrollPicker m_hourPicker = CreateWheel("HourPicker", new I18n_String("Stunde", "Hour"), 24);
    private readonly ScrollPicker m_minutePicker = CreateWheel("MinutePicker", new I18n_String("Minute"), 60);

    public TimePicker()
    {
        ColumnDefinitions = new ColumnDefinitions("*,*");
        SetColumn(m_minutePicker, 1);
        Children.AddRange([m_hourPicker, m_minutePicker]);
        Loaded += (_, _) => m_hourPicker.TakeFocus();
    }

    /// <summary>The time of day; wheels that still turn stop on their rows.</summary>
    public TimeSpan SelectedTime
    {
        get => new(m_hourPicker.SelectedIndex, m_minutePicker.SelectedIndex, 0);
        set
        {
            // Only the hour and minute parts are taken: 1 day and 2:30:45 selects rows 2 and 30.
            m_hourPicker.SelectIndex(value.Hours);
            m_minutePicker.SelectIndex(value.Minutes);
        }
    }

    private static ScrollPicker CreateWheel(string name, I18n_String spokenName, int count)
    {
        var wheel = new ScrollPicker { Name = name };
        wheel.SetName(spokenName);
        // The value is the bare number, the text has two digits: 7 is shown as "07".
        wheel.SetList([.. Enumerable.Range(0, count).Select(number => new FieldProperty(number, new I18n_String(number.ToString("00"))))], true);
        return wheel;
    }
}
