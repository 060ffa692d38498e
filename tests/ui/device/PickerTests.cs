using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Layout;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Ui.Picker;

namespace Pelvora.Tests.Ui;

public sealed class PickerTests : IDisposable
{
    private static readonly DateTime s_date = new(2023, 12, 24, 12, 30, 5);

    private readonly Button m_below = new() { Content = "below", HorizontalAlignment = HorizontalAlignment.Stretch, VerticalAlignment = VerticalAlignment.Stretch };
    private readonly TestWindow m_window;
    private readonly List<(DateTime Date, bool Cancelled, bool Deleted)> m_answers = [];
    private int m_clicks;

    public PickerTests()
    {
        m_window = new TestWindow(m_below);
        m_below.Click += (_, _) => m_clicks++;
        DatePickerProcessed += OnProcessed;
    }

    public void Dispose()
    {
        DatePickerProcessed -= OnProcessed;
        Dialog = new PickerPopUp();
        m_window.Dispose();
    }

    [AvaloniaTheory]
    [InlineData("12:30:00 24-12-2023", "2023-12-24 12:30", false, false)]
    [InlineData("Delete", null, false, true)]
    [InlineData("", null, true, false)]
    [InlineData(null, null, true, false)]
    [InlineData("24.12.2023", null, true, false)]
    public void TheAnswerOfTheDeviceIsUnderstood(string? answer, string? date, bool cancelled, bool deleted)
    {
        Dialog = new StandIn(answer);

        Assert.True(ShowDatePicker(DatePickerMode.Date, s_date, true));

        Assert.Equal([(date is null ? DateTime.MinValue : DateTime.Parse(date), cancelled, deleted)], m_answers);
        Assert.False(PickerActive);
    }

    [AvaloniaFact]
    public void AskedForTwiceItOpensOnceAndKeepsTheRestOfTheDate()
    {
        m_below.Focus();
        Assert.True(ShowDatePicker(DatePickerMode.Date, s_date, false));
        var popUp = PopUpManager.ActivePopUp;
        Assert.False(ShowDatePicker(DatePickerMode.Time, s_date, false));
        Assert.Same(popUp, PopUpManager.ActivePopUp);

        m_window.Settle();
        m_window.Press(PhysicalKey.ArrowDown);
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal([(s_date.AddDays(1), false, false)], m_answers);

        Assert.True(ShowDatePicker(DatePickerMode.Time, s_date, true));
        m_window.Settle();
        m_window.Press(PhysicalKey.ArrowUp);
        m_window.Click(m_window.Button("OK"));
        Assert.Equal((new DateTime(2023, 12, 24, 11, 30, 0), false, false), m_answers[^1]);

        Assert.True(ShowDatePicker(DatePickerMode.Date, s_date, true));
        m_window.Settle();
        m_window.Click(m_window.Button("Löschen"));
        Assert.Equal((DateTime.MinValue, false, true), m_answers[^1]);
        Assert.True(m_below.IsFocused);
    }

    [AvaloniaFact]
    public void WhatLiesBelowIsLockedUntilTheLastCallerAllowsIt()
    {
        m_below.Focus();
        InputDisabler.Enable();
        InputDisabler.Disable();
        InputDisabler.Disable();
        InputDisabler.Enable();
        m_window.Click(m_below);
        m_window.Press(PhysicalKey.Enter);
        Assert.Equal(0, m_clicks);

        var answers = 0;
        PopUpManager.ShowMessageBox("Text", "Titel", PopUpManager.PopUpStyle.OK, PopUpManager.MessageType.None).OnOkButtonClicked += () => answers++;
        m_window.Settle();
        m_window.Click(m_window.Button("OK"));
        Assert.Equal(1, answers);

        InputDisabler.Enable();
        m_window.Press(PhysicalKey.Enter);
        m_window.Click(m_below);
        Assert.Equal(2, m_clicks);
    }

    private void OnProcessed(DateTime date, bool cancelled, bool deleted) => m_answers.Add((date, cancelled, deleted));

    private sealed class StandIn(string? result) : IPickerDialog
    {
        public void Show(DatePickerMode mode, DateTime date, bool deletable, Action<string?> answer) => answer(result);
    }
}
