using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Three wheels for day, month and year. A day that the chosen month does not have becomes its last one.</summary>
public sealed class DatePicker : Grid
{
    private const int StartYear = 1980;
    private const int EndYear = 2050;

    private static readonly I18n_String[] Months =
    [
        new("Januar", "January"), new("Februar", "February"), new("März", "March"), new("April"), new("Mai", "May"),
        new("Juni", "June"), new("Juli", "July"), new("August"), new("September"), new("Oktober", "October"),
        new("November"), new("Dezember", "December"),
    ];

    private readonly ScrollPicker m_dayPicker = new() { Name = "DayPicker", IsNumbered = true };
    private readonly ScrollPicker m_monthPicker = new() { Name = "MonthPicker", IsNumbered = true };
    private readonly ScrollPicker m_yearPicker = new() { Name = "YearPicker" };
    private DateTime m_selectedDate;
    private int m_days;

    // The day to show again in a month that has it: typed ahead of that month, or cut by a shorter one on the way there.
    private int m_meantDay;

    public DatePicker()
    {
        ColumnDefinitions = new ColumnDefinitions("2*,4*,3*");
        ScrollPicker[] wheels = [m_dayPicker, m_monthPicker, m_yearPicker];
        for (var i = 0; i < wheels.Length; i++)
        {
            SetColumn(wheels[i], i);
            Children.Add(wheels[i]);
        }

        m_dayPicker.SetName(new I18n_String("Tag", "Day"));
        m_monthPicker.SetName(new I18n_String("Monat", "Month"));
        m_yearPicker.SetName(new I18n_String("Jahr", "Year"));
        m_dayPicker.OnIndexChanged += index => Choose(m_selectedDate.Year, m_selectedDate.Month, index + 1);
        m_dayPicker.OnSelectedTapped += () => m_meantDay = 0;
        m_dayPicker.OnMissingTyped += typed => m_meantDay = int.TryParse(typed, out var day) && day <= 31 ? day : 0;
        m_monthPicker.OnIndexChanged += index => Choose(m_selectedDate.Year, index + 1, Day);
        m_yearPicker.OnIndexChanged += index => Choose(StartYear + index, m_selectedDate.Month, Day);
        Loaded += (_, _) => m_dayPicker.TakeFocus();
    }

    /// <summary>The picked date; wheels that still turn stop on their rows. Untouched it is the very one that was set.</summary>
    public DateTime SelectedDate
    {
        get
        {
            foreach (var wheel in Children.Cast<ScrollPicker>())
                wheel.Settle();
            return m_selectedDate;
        }
    }

    // Asking the wheel lets it stop first, should it still turn: it may be filled anew.
    private int Day => Math.Max(m_dayPicker.SelectedIndex + 1, m_meantDay);

    public static int GetIndexOfYear(int year) => year - StartYear;

    public void SetList()
    {
        FillDays();
        m_monthPicker.SetList([.. Months.Select(month => new FieldProperty(month))], true);
        m_yearPicker.SetList(Numbers(StartYear, EndYear), true);
    }

    /// <summary>Turns the wheels to a date. One outside their years is kept until the year is changed.</summary>
    public void SetDate(DateTime date)
    {
        (m_selectedDate, m_meantDay) = (date, 0);
        FillDays();
        m_dayPicker.SelectIndexWithoutEvent(date.Day - 1);
        m_monthPicker.SelectIndexWithoutEvent(date.Month - 1);
        m_yearPicker.SelectIndexWithoutEvent(GetIndexOfYear(date.Year));
    }

    private static List<FieldProperty> Numbers(int first, int last) =>
        [.. Enumerable.Range(first, last - first + 1).Select(number => new FieldProperty(number))];

    private void Choose(int year, int month, int day)
    {
        m_meantDay = day;
        m_selectedDate = new DateTime(year, month, Math.Min(day, DateTime.DaysInMonth(year, month)));
        FillDays();
        m_dayPicker.SelectIndexWithoutEvent(m_selectedDate.Day - 1);
    }

    private void FillDays()
    {
        var days = DateTime.DaysInMonth(m_selectedDate.Year, m_selectedDate.Month);
        if (days == m_days)
            return;
        m_days = days;
        m_dayPicker.SetList(Numbers(1, days), true);
    }
}
