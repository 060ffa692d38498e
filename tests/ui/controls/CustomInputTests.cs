/*
 * Tests CustomInput, a number field with a unit, through its ways of entry: the pad that opens on
 * a tap, the keyboard while the field has focus, pasting, and calls from code. A typed number is
 * taken over by OK, Enter or leaving the field, and dropped by cancel or Escape. OnValueChanged
 * must then report it once, and not at all if the value is the same. Field builds the control and
 * connects it to m_reported; unless a test changes it, three digits and two decimals are allowed.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui.Controls;

public sealed class CustomInputTests
{
    /// <summary>
    /// Filled by the fields that Field creates; a test with two of them therefore also notices a
    /// stray report from the second.
    /// </summary>
    private readonly List<double> m_reported = [];

    [AvaloniaFact]
    public void AShownValueIsSilentAndATypedOneIsReportedOnce()
    {
        var field = Field();
        using var window = new ControlWindow(field);

        field.SetValue(12.5);
        Assert.Equal("12,50 m", field.Text.Text);
        // SetValue shows a number without reporting it; many tests below use it to set a starting
        // value.
        Assert.Empty(m_reported);

        // A tap opens the pad, whose keys are then found by their text or, like Komma, by their
        // automation name.
        window.Tap(field);
        window.Tap("3");
        window.Tap("Komma");
        window.Tap("7");
        window.Tap("OK");

        Assert.Equal("3,70 m", field.Text.Text);
        Assert.Equal([3.7], m_reported);
        Assert.False(field.IsActive);
    }

    [AvaloniaFact]
    public void ADigitCountsAlsoWhenTheFingerSlipsOnItsKey()
    {
        var field = Field();
        using var window = new ControlWindow(field);
        window.Tap(field);
        var (top, key) = (TopLevel.GetTopLevel(field)!, window.PlaceOf(window.Find<ZahleneingabeButton>(button => button.Value == "3")).Center);
        // The finger lands 10 left of the centre and lifts 10 right of it. Such a movement could
        // be mistaken for a drag, which would swallow the digit.
        var finger = top.TouchBegin(key - new Point(10, 0));
        top.TouchMove(finger, key + new Point(10, 0));
        top.TouchEnd(finger, key + new Point(10, 0));
        window.Tap("OK");
        Assert.Equal([3], m_reported);
    }

    [AvaloniaFact]
    public void AnotherUnitShowsAtOnce()
    {
        var field = Field(Zahleneingabe.InputType.Integer);
        Assert.Equal("0 m", field.Text.Text);

        // The text must be rebuilt on a change of unit alone, without a new value.
        field.Einheit = "l";

        Assert.Equal("0 l", field.Text.Text);
    }

    /// <summary>
    /// None of these values fits what the pad can show: 0.355 has three decimals, 2.9 is no whole
    /// number and 1e20 has too many digits. Writing back the shown number would damage them, so OK
    /// without a key must leave the value as it is.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0.355, Zahleneingabe.InputType.Float)]
    [InlineData(2.9, Zahleneingabe.InputType.Integer)]
    [InlineData(1e20, Zahleneingabe.InputType.Float)]
    public void ConfirmingWithoutAKeyLeavesTheValue(double value, Zahleneingabe.InputType type)
    {
        var field = Field(type);
        using var window = new ControlWindow(field);
        field.SetValue(value);

        window.Tap(field);
        // Turning the window upright and switching the pad must not count as an edit either.
        window.Resize(600, 900);
        window.Tap("Rechner");
        window.Tap("OK");

        Assert.Equal(value, field.Value);
        Assert.Empty(m_reported);
        Assert.False(field.IsActive);
    }

    [AvaloniaTheory]
    [InlineData(1.4f, "1,4")] // a usual U-value, stored with the digits of a single-precision number
    [InlineData(0.355, "0,35")]
    public void ThePadBeginsWithTheNumberOfTheField(double value, string shown)
    {
        var field = Field();
        using var window = new ControlWindow(field);
        field.SetValue(value);

        window.Tap(field);

        Assert.True(window.Shows(shown));
    }

    [AvaloniaFact]
    public void CancelKeepsTheValueAndEndsTheEntry()
    {
        var field = Field();
        using var window = new ControlWindow(field);

        window.Tap(field);
        Assert.True(field.IsActive);
        window.Tap("5");
        window.Tap("Abbrechen");

        Assert.Equal(0, field.Value);
        Assert.Empty(m_reported);
        Assert.False(field.IsActive);
    }

    [AvaloniaFact]
    public void TheTypedNumberSurvivesATurnAndAChangeOfThePad()
    {
        var field = Field();
        using var window = new ControlWindow(field);

        window.Tap(field);
        window.Type("0,33");
        window.Resize(600, 900);
        window.Tap("Rechner");
        // The tap on Rechner changes the kind of pad, and the choice is kept in the settings.
        Assert.Equal(0, SettingsManager.Instance.ZahlenEingabeMode);
        window.Resize(1280, 800);
        window.Tap("+");
        window.Tap("1");
        // The first Enter finishes 0,33 + 1, the second confirms the result and closes the pad.
        window.Press(PhysicalKey.Enter, PhysicalKey.Enter);

        Assert.Equal([1.33], m_reported);
        // The lock set for the open pad must be gone once it closes.
        Assert.False(MainManager.Instance.LockRaycast);
    }

    /// <summary>
    /// Typing is judged key by key: a refused key is left out and the rest stays. So 1234 becomes
    /// 123, -5 becomes 5, and letters are skipped without a message.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("12,5", 12.5, null)]
    [InlineData("12.5", 12.5, null)]
    [InlineData(",5", 0.5, null)]
    [InlineData("a7b", 7, null)]
    [InlineData("1234", 123, "Maximale Anzahl an Ziffern (3) erreicht!")]
    [InlineData("1,005", 1, "Maximale Anzahl an Nachkommastellen (2) erreicht!")]
    [InlineData("-5", 5, "Werte kleiner als 0 sind nicht erlaubt!")]
    public void AKeyboardTypesIntoTheFieldUnderTheSameLimits(string keys, double value, string? message)
    {
        var (field, next) = (Field(), Field());
        using var window = new ControlWindow(field, next);
        // The first typed key replaces the 99 instead of extending it.
        field.SetValue(99);

        field.Focus();
        window.Type(keys);
        // The message has to appear during typing, before Tab ends the entry.
        Assert.True(message is null || window.Shows(message));
        Assert.Empty(m_reported);
        window.Press(PhysicalKey.Tab);

        Assert.Equal([value], m_reported);
        Assert.True(next.IsFocused);
        Assert.Null(PopUpManager.ActivePopUp);
    }

    /// <summary>
    /// Pasted text is judged as a whole. Too many digits, a forbidden sign or no number leave the
    /// 99 untouched, while surplus decimals are cut with a message. Leading zeros, spaces and a
    /// unit do no harm. The number with 40 digits is beyond the range of decimal and must be
    /// refused, not overflow.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("12,5", 12.5, null)]
    [InlineData(" 12.5 m² ", 12.5, null)]
    [InlineData("0012", 12, null)]
    [InlineData("850", 850, null)]
    [InlineData("3,14159", 3.14, "Maximale Anzahl an Nachkommastellen (2) erreicht!")]
    [InlineData("1.234,50", 99, "Maximale Anzahl an Ziffern (3) erreicht!")]
    [InlineData("1234567890123456789012345678901234567890", 99, "Maximale Anzahl an Ziffern (3) erreicht!")]
    [InlineData("-12", 99, "Werte kleiner als 0 sind nicht erlaubt!")]
    [InlineData("zwölf", 99, "Das ist keine Zahl!")]
    [InlineData("", 99, "Das ist keine Zahl!")]
    public void APastedNumberObeysTheLimits(string text, double value, string? message)
    {
        var field = Field();
        using var window = new ControlWindow(field);
        field.SetValue(99);

        field.Focus();
        field.Paste(text);
        Assert.True(message is null || window.Shows(message));
        window.Press(PhysicalKey.Enter);

        Assert.Equal(value, field.Value);
    }

    /// <summary>
    /// A point groups thousands if one to three digits stand before it, not a lone 0, and exactly
    /// three behind it: 12.345 is 12345. Otherwise it is a decimal point, so 0.125 is cut to 0.12
    /// and 1234.567 to 1234.56.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("1.234,56", 1234.56)]
    [InlineData("1.234.567,8", 1234567.8)]
    [InlineData("12.345,", 12345)]
    [InlineData("12.345", 12345)] // as bills print a consumption
    [InlineData("12.5", 12.5)]
    [InlineData("12.50", 12.5)]
    [InlineData("12,500", 12.5)]
    [InlineData("0.125", 0.12)]
    [InlineData("1234.567", 1234.56)]
    [InlineData("2.5", 2.5)]
    public void APointBeforeThreeDigitsGroupsThousands(string keys, double value)
    {
        var field = Field();
        // With the usual three digits, 12.345 could not be read as thousands.
        field.MaxDigits = 8;
        using var window = new ControlWindow(field);

        field.Focus();
        window.Type(keys);
        window.Press(PhysicalKey.Enter);
        // The same keys now go to the pad, which must read them just as the field did.
        window.Tap(field);
        window.Type(keys);
        window.Press(PhysicalKey.Enter);
        Assert.Equal([value], m_reported); // the second time it is no change

        field.Paste(keys);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(value, field.Value);
    }

    /// <summary>
    /// Grouping is given up when the result would have more digits than allowed: 12.500 needs five,
    /// so with a limit of four it is 12.5.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("1.500", 3, 1.5)] // a length
    [InlineData("12.500", 4, 12.5)]
    [InlineData("12.500", 5, 12500)]
    public void APointGroupsNoMoreDigitsThanTheFieldTakes(string keys, int maxDigits, double value)
    {
        var field = Field();
        field.MaxDigits = maxDigits;
        using var window = new ControlWindow(field);

        field.Focus();
        window.Type(keys);
        window.Press(PhysicalKey.Enter);
        // Back to 0 without a report, so that pasting the same number counts as a change again.
        field.SetValue(0);
        field.Paste($" {keys} kWh");
        window.Press(PhysicalKey.Enter);

        Assert.Equal([value, value], m_reported);
    }

    /// <summary>
    /// The field must remember the typed point through a Backspace. From 1.23 the 3 is removed, 34
    /// follows, and 1.234 groups again, so that ,56 makes 1234.56. Had the point been fixed as a
    /// decimal one, the later digits would be refused.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("1.23", "34,56", 1234.56)]
    [InlineData("1.235", "4,56", 1234.56)]
    [InlineData("1.2345", "5,6", 12345.6)]
    [InlineData("1.2", "234,5", 1234.5)]
    public void APointGroupsThousandsAlsoWhenADigitBehindItWasTakenBack(string keys, string rest, double value)
    {
        var field = Field();
        field.MaxDigits = 8;
        using var window = new ControlWindow(field);

        field.Focus();
        TypeBoth();
        window.Tap(field);
        // The second round goes through the pad and must give the same number, hence one report in
        // all.
        TypeBoth();
        Assert.Equal([value], m_reported);

        void TypeBoth()
        {
            window.Type(keys);
            window.Press(PhysicalKey.Backspace);
            window.Type(rest);
            window.Press(PhysicalKey.Enter);
        }
    }

    /// <summary>
    /// Decimals are cut from a pasted text, so 2,5 gives 2, but the point in 2.400 still groups
    /// thousands.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("2,5", 2)]
    [InlineData("2.400", 2400)]
    public void AWholeNumberHasNoDecimals(string text, double value)
    {
        var field = Field(Zahleneingabe.InputType.Integer);
        field.MaxDigits = 6;
        using var window = new ControlWindow(field);

        field.Focus();
        field.Paste(text);
        window.Press(PhysicalKey.Enter);

        Assert.Equal([value], m_reported);
    }

    /// <summary>
    /// In the field a comma is a character of its own: Backspace on 12, removes the comma, and 7
    /// makes 127. On 12,5 it removes the 5 and keeps the comma, and in 12,05 the zero stays, giving
    /// 12,07.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("12,", "7", 127)]
    [InlineData("12,5", "7", 12.7)]
    [InlineData("12,05", "7", 12.07)]
    public void BackspaceTakesBackWhatWasTypedLast(string keys, string more, double value)
    {
        var field = Field();
        using var window = new ControlWindow(field);

        field.Focus();
        window.Type(keys);
        window.Press(PhysicalKey.Backspace);
        window.Type(more);
        window.Press(PhysicalKey.Enter);

        Assert.Equal([value], m_reported);
    }

    [AvaloniaTheory]
    [InlineData(false, 5, "Werte kleiner als 0 sind nicht erlaubt!")]
    [InlineData(true, -5, null)]
    public void AKeyboardTypesTheSignOnThePadToo(bool allowed, double value, string? message)
    {
        var field = Field();
        field.AllowNegative = allowed;
        field.SetValue(12);
        using var window = new ControlWindow(field);

        window.Tap(field);
        // As first key the sign replaces the 12. If it is refused, the 5 that follows is still
        // taken as a positive number.
        window.Type("-");
        Assert.True(message is null || window.Shows(message));
        window.Type("5");
        window.Press(PhysicalKey.Enter);

        Assert.Equal([value], m_reported);
    }

    [AvaloniaFact]
    public void ThePadTakesPastedNumbersUnderItsLimits()
    {
        var field = Field();
        using var window = new ControlWindow(field);

        window.Tap(field);
        window.Find<Zahlenleiste>().Paste("17,5 m");
        // A refused paste leaves the 17,5 of the previous one in place.
        window.Find<Zahlenleiste>().Paste("1234567890123456789012345678901234567890");
        Assert.True(window.Shows("Maximale Anzahl an Ziffern (3) erreicht!"));
        window.Press(PhysicalKey.Enter);

        Assert.Equal([17.5], m_reported);
    }

    [AvaloniaTheory]
    [InlineData("press")]
    [InlineData("hide")]
    [InlineData("remove")]
    [InlineData("rebind")]
    public void LeavingAFieldInAnyWayTakesWhatWasTyped(string way)
    {
        var field = Field();
        var panel = new StackPanel { Children = { field } };
        using var window = new ControlWindow(panel);

        field.Focus();
        window.Type("12");
        if (way == "press")
            window.Click(new Avalonia.Point(900, 600));
        else if (way == "hide")
            panel.IsVisible = false;
        else if (way == "remove")
            panel.Children.Clear();
        else
            field.ResetBindings();
        // The 12 must have been taken over by now. If it were still pending, it would overwrite
        // the 99 later or be lost; the 99 itself is shown silently.
        field.SetValue(99);
        window.Settle();

        Assert.Equal([12], m_reported);
        Assert.Equal(99, field.Value);
    }

    [AvaloniaFact]
    public void EscapeGivesATypedNumberUp()
    {
        var field = Field();
        using var window = new ControlWindow(field);
        field.SetValue(99);

        field.Focus();
        window.Type("12");
        // After Escape the field shows the 99 from before the entry, and nothing is reported.
        window.Press(PhysicalKey.Escape);

        Assert.Equal("99,00 m", field.Text.Text);
        Assert.Empty(m_reported);
    }

    [AvaloniaTheory]
    [InlineData(false, 0, "0,00 m")]
    [InlineData(true, -3, "-3,00 m")]
    public void NegativeResultsAreTakenWhereTheyMakeSense(bool allowed, double value, string text)
    {
        var field = Field();
        field.AllowNegative = allowed;
        field.SetValue(5);

        // Where negative numbers are not allowed, -3 becomes 0. That still differs from the 5
        // before, so the 0 is reported.
        field.ChangeValue(-3);

        Assert.Equal([value], m_reported);
        Assert.Equal(text, field.Text.Text);
    }

    [AvaloniaFact]
    public void AValueTakenWhileAProjectLoadsIsNotReported()
    {
        var field = Field();
        // While InitPhase is set, ChangeValue stores the number but does not report it. The flag
        // sits on a shared instance and is therefore set back right after the call.
        MainManager.Instance.InitPhase = true;
        field.ChangeValue(4);
        MainManager.Instance.InitPhase = false;

        Assert.Equal(4, field.Value);
        Assert.Empty(m_reported);
    }

    /// <summary>
    /// The listener is attached last, so the initializer cannot cause a report.
    /// </summary>
    private CustomInput Field(Zahleneingabe.InputType type = Zahleneingabe.InputType.Float)
    {
        var field = new CustomInput { InputType = type, Einheit = "m", title = new I18n_String("Wandlänge", "Wall length") };
        field.OnValueChanged += m_reported.Add;
        return field;
    }
}
