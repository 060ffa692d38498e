/*
 * Drives the date wheels of DatePicker and the DateField around them in a headless window, by
 * index, key, click and drag, and checks the stored date and what is reported. Tests of the wheels
 * build their own picker and fill it with SetList before SetDate. Tests of the field share
 * m_field, whose OnDateChanged the constructor leads into m_reported. xUnit makes a new instance
 * for each case, so neither a date nor a report carries over to the next.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using DatePicker = Pelvora.Ui.DatePicker;

namespace Pelvora.Tests.Ui.Controls;

public sealed class DateFieldTests
{
    private readonly DateField m_field = new() { title = new I18n_String("Von", "From") };
    private readonly List<DateTime> m_reported = [];

    public DateFieldTests() => m_field.OnDateChanged += m_reported.Add;

    /// <summary>
    /// Indexes count from 0, so month 1 is February and day 11 is the 12th. The year wheel starts
    /// at 1980: 1980 + 43 = 2023 and 1980 + 20 = 2000. A date of 1975 lies before its first row,
    /// yet turning the day keeps that year.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("2023-01-31", "MonthPicker", 1, "2023-02-28", 28)]
    [InlineData("2023-03-31", "MonthPicker", 3, "2023-04-30", 30)]
    [InlineData("2024-02-29", "YearPicker", 43, "2023-02-28", 28)]
    [InlineData("2024-02-29", "YearPicker", 20, "2000-02-29", 29)]
    [InlineData("1975-05-10", "DayPicker", 11, "1975-05-12", 31)]
    [InlineData("1975-05-10", "YearPicker", 1, "1981-05-10", 31)]
    public void ADayThatAMonthDoesNotHaveBecomesItsLast(string start, string wheel, int index, string expected, int days)
    {
        var picker = new DatePicker();
        using var window = new ControlWindow(picker);
        picker.SetList();
        picker.SetDate(DateTime.Parse(start));

        window.Find<ScrollPicker>(control => control.Name == wheel).SelectIndex(index);

        Assert.Equal(DateTime.Parse(expected), picker.SelectedDate);
        // Without a name to look for, Find returns the list of days, whose length has to follow
        // the month: 28 rows for February 2023, 29 for February 2000.
        Assert.Equal(days, window.Find<ScrollList>().ItemCount);
    }

    [AvaloniaFact]
    public void ADayCutOnTheWayReturnsWithAMonthThatHasItUnlessAnotherIsChosen()
    {
        var picker = new DatePicker();
        using var window = new ControlWindow(picker);
        picker.SetList();
        picker.SetDate(new DateTime(2025, 1, 31));
        var months = window.Find<ScrollPicker>(control => control.Name == "MonthPicker");
        // The way to December leads over February, which cuts the 31st to the 28th. The picker
        // must remember the chosen 31 apart from the cut day, or December would end on the 28th.
        for (var month = 1; month < 12; month++)
            months.SelectIndex(month);
        Assert.Equal(new DateTime(2025, 12, 31), picker.SelectedDate);

        months.SelectIndex(1);
        // Index 26 is the 27th. A day turned to by hand replaces the remembered 31, so December
        // now shows the 27th.
        window.Find<ScrollPicker>(control => control.Name == "DayPicker").SelectIndex(26);
        months.SelectIndex(11);
        Assert.Equal(new DateTime(2025, 12, 27), picker.SelectedDate);
    }

    /// <summary>
    /// The day starts at 20 and the month at the value of before. Input that fits no row leaves its
    /// wheel alone: month 13 stays October, day 32 stays the 20th. A 31 typed while February is
    /// shown still counts once December follows.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("31", "12", "2025-12-31")]
    [InlineData("05", "03", "2025-03-05")]
    [InlineData("1", "1", "2025-01-01")]
    [InlineData("31", "13", "2025-10-31")] // no such month
    [InlineData("10", "feb", "2025-02-10")]
    [InlineData("31", "12", "2025-12-31", 2)] // the month before has no such day
    [InlineData("32", "12", "2025-12-20", 2)]
    public void ADateIsTypedOnTheWheels(string day, string month, string expected, int before = 10)
    {
        var picker = new DatePicker();
        using var window = new ControlWindow(picker);
        picker.SetList();
        picker.SetDate(new DateTime(2023, before, 20));

        // The day wheel comes first and Tab leads on to month and year, so the typed texts must
        // keep this order.
        window.Find<ScrollList>().Focus();
        foreach (var typed in (string[])[day, month, "2025"])
        {
            window.Type(typed);
            window.Press(PhysicalKey.Tab);
        }

        Assert.Equal(DateTime.Parse(expected), picker.SelectedDate);
    }

    [AvaloniaTheory]
    [InlineData("not")]
    [InlineData("by page")]
    [InlineData("by drag")]
    [InlineData("by notches")]
    public void AClickedWheelStoresWhatItShowsAndTakesAllDigitsHoweverItIsTurned(string turn)
    {
        var picker = new DatePicker();
        picker.SetList();
        picker.SetDate(new DateTime(2025, 10, 20));
        using var window = new ControlWindow(picker);

        var years = window.Find<ScrollPicker>(control => control.Name == "YearPicker");
        var middle = window.PlaceOf(years).Center;
        window.Click(middle);
        if (turn == "by page")
            window.Press(PhysicalKey.PageDown, PhysicalKey.PageDown);
        if (turn == "by drag")
            window.Drag(years, -180);
        for (var notch = 0; turn == "by notches" && notch < 5; notch++)
            window.Wheel(middle, 1);
        // The wheel may still be turning; its middle row can be compared with the stored year only
        // once it has come to rest.
        window.Wait(2);
        // The year is read from the four-character text lying over the middle of the wheel, so the
        // test compares what a user sees and not the picker's own state.
        var shown = window.Find<TextBlock>(text => text.Text?.Length == 4 && window.PlaceOf(text).Contains(middle)).Text;
        // Two checks in one: the wheel has moved unless the turn is "not", and the stored year is
        // the visible one. Unturned, both sides are (False, 2025).
        Assert.Equal((turn != "not", $"{picker.SelectedDate.Year}"), (shown != "2025", shown));

        // No second click comes before the digits, so the wheel must have kept the focus, and the
        // four digits must count as one number.
        window.Type("1987");
        Assert.Equal(1987, picker.SelectedDate.Year);
    }

    [AvaloniaFact]
    public void AMonthChosenWhileTheDaysStillTurnKeepsTheDayAhead()
    {
        var picker = new DatePicker();
        using var window = new ControlWindow(picker);
        picker.SetList();
        picker.SetDate(new DateTime(2023, 1, 10));
        window.Settle();

        // Nothing waits after the drag, so the month changes while the days still turn. The drag
        // carries the wheel two rows on, from the 10th to the 12th, and that target must survive.
        window.Drag(window.Find<ScrollPicker>(control => control.Name == "DayPicker"), -95);
        window.Find<ScrollPicker>(control => control.Name == "MonthPicker").SelectIndex(1);

        Assert.Equal(new DateTime(2023, 2, 12), picker.SelectedDate);
    }

    [AvaloniaFact]
    public void OkReportsTheDateEvenUnchangedAndCancelDoesNot()
    {
        var date = new DateTime(2025, 10, 1, 14, 30, 5);
        m_field.SetDateWithoutEvent(date);
        using var window = new ControlWindow(m_field);
        Assert.Equal("01.10.2025", m_field.Text.Text);

        window.Tap(m_field);
        window.Press(PhysicalKey.ArrowDown);
        window.Tap("Abbrechen");
        Assert.Empty(m_reported);

        // The arrow turn cancelled above must be forgotten. The date comes back with its time of
        // day, 14:30:05, although the field shows just the day.
        window.Tap(m_field);
        window.Tap("OK");
        Assert.Equal([date], m_reported);
    }

    /// <summary>
    /// Dots, slashes or no separator are taken, and 24 is read as 2024. Where null is expected the
    /// field keeps its date and shows the message.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("5.3.2024", "2024-03-05")]
    [InlineData("05032024", "2024-03-05")]
    [InlineData("5/3/24", "2024-03-05")]
    [InlineData("30.2.2024", null)]
    [InlineData("12", null)]
    public void AKeyboardTypesTheDate(string keys, string? expected)
    {
        var before = m_field.SelectedDate;
        using var window = new ControlWindow(m_field);

        m_field.Focus();
        window.Type(keys);
        window.Press(PhysicalKey.Enter);

        Assert.Equal(expected is null ? before : DateTime.Parse(expected), m_field.SelectedDate);
        Assert.Equal(expected is null, window.Shows("Das ist kein Datum!"));
        Assert.Null(PopUpManager.ActivePopUp);
    }

    [AvaloniaFact]
    public void AnOptionalDateCanBeTakenAwayAgain()
    {
        m_field.IsOptional = true;
        m_field.SetDateWithoutEvent(new DateTime(2025, 10, 1));
        using var window = new ControlWindow(m_field);

        window.Tap(m_field);
        window.Tap("Löschen");
        Assert.Equal("", m_field.Text.Text);

        // The second way to empty the field is by keyboard: Delete clears it and Enter confirms.
        // Both ways report DateTime.MinValue for no date.
        m_field.SetDateWithoutEvent(new DateTime(2025, 10, 1));
        m_field.Focus();
        window.Press(PhysicalKey.Delete, PhysicalKey.Enter);
        Assert.True(m_field.IsEmpty);
        Assert.Equal([DateTime.MinValue, DateTime.MinValue], m_reported);
    }
}
