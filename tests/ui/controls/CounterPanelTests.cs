/*
 * Checks that CounterPanel and BoolSelectionField report changes made by the user once and stay
 * silent when code merely shows a value. Counter attaches m_reported to a panel, and the tests
 * then tap, type or press arrow keys in a ControlWindow.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui.Controls;

public sealed class CounterPanelTests
{
    private readonly List<int> m_reported = [];

    [AvaloniaFact]
    public void StepsStayInTheRangeAndEachIsReportedOnce()
    {
        var counter = Counter(new CounterPanel { MaxValue = 4 });
        using var window = new ControlWindow(counter);

        window.Tap("Weniger");
        for (var i = 0; i < 5; i++)
            window.Tap("Mehr");

        // The panel starts at its lowest value 1, so Weniger does nothing; three of the five taps
        // lead to 4, and the other two stay unreported.
        Assert.Equal([2, 3, 4], m_reported);
    }

    [AvaloniaFact]
    public void AShownValueIsSilentAndStepsGoOnFromIt()
    {
        var counter = Counter(new CounterPanel { StartValue = 15 });
        // The start value 15 is brought down to the upper limit, which is 10 unless set.
        Assert.Equal(10, counter.SelectedValue);

        counter.SetValue(4);
        // Outside the range SetValue changes nothing, unlike StartValue: the 4 stays and is not
        // raised to 10.
        counter.SetValue(40);
        Assert.Equal(4, counter.SelectedValue);
        Assert.Empty(m_reported);

        using var window = new ControlWindow(counter);
        window.Tap("Mehr");
        window.Press(PhysicalKey.ArrowUp, PhysicalKey.ArrowUp, PhysicalKey.ArrowDown);
        Assert.Equal([5, 6, 7, 6], m_reported);
    }

    [AvaloniaFact]
    public void ATypedNumberIsOneChange()
    {
        var counter = Counter(new CounterPanel { MaxValue = 20, title = new I18n_String("Glieder", "Sections") });
        using var window = new ControlWindow(counter);
        I18n.Language = 1;

        window.Find<SelectionField>().Focus();
        window.Type("15");
        // Typing alone reports nothing, or 1 would come before 15. The tap on the button below
        // ends the entry, which reports 15, and then adds one.
        Assert.Empty(m_reported);
        // The name of the button is made of the field's title and its own word, both in the
        // current language.
        window.Tap("Sections More");

        Assert.Equal([15, 16], m_reported);
    }

    [AvaloniaFact]
    public void OwnItemsMayHaveGapsAndTexts()
    {
        var counter = Counter(new CounterPanel { UseCustomValues = true, MinValue = -2, MaxValue = 11 });
        using var window = new ControlWindow(counter);

        counter.SetCustomValues([Storey(-1, "Keller"), Storey(0, "EG"), Storey(1, "1. OG"), Storey(3, "Dach")]);
        Assert.True(window.Shows("1. OG"));
        // From 1 the next number would be 2, which has no item. The step is not taken, nor does it
        // jump to 3, so the first report is the 0 of Weniger.
        window.Tap("Mehr");
        window.Tap("Weniger");

        Assert.Equal([0], m_reported);
        Assert.True(window.Shows("EG"));

        static FieldProperty Storey(int number, string name) => new(number, new I18n_String(name));
    }

    [AvaloniaFact]
    public void ASwitchReportsRealChangesOnly()
    {
        var field = new BoolSelectionField { title = new I18n_String("Vibration") };
        var reported = new List<bool>();
        field.OnPropertyChanged += reported.Add;
        using var window = new ControlWindow(field);

        field.SetValueWithoutEvent(true);
        // The switch is already on, so setting it again is no change, even with the call that can
        // report.
        field.SetValue(true);
        Assert.Empty(reported);

        window.Tap("Vibration");
        field.SetValue(true);
        Assert.Equal([false, true], reported);
    }

    /// <summary>
    /// The handler is attached after the initializer has run, so setting limits and start value
    /// leaves no entries.
    /// </summary>
    private CounterPanel Counter(CounterPanel counter)
    {
        counter.OnSelectedValueChanged += m_reported.Add;
        return counter;
    }
}
