/*
 * Drives Calculation, the arithmetic behind the number pad, without any window. A test gives its
 * keys as one string separated by spaces; Type presses them one after the other, and Check
 * compares the shown text and the last refusal. Input is limited to three digits unless a test
 * says otherwise, and to two decimals for Float.
 */
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Ui.Zahleneingabe;

namespace Pelvora.Tests.Ui.Controls;

public sealed class CalculationTests
{
    private const string Digits3 = "Maximale Anzahl an Ziffern (3) erreicht!";
    private const string Decimals = "Maximale Anzahl an Nachkommastellen (2) erreicht!";
    private const string Percent = "Der Prozentwert muss zwischen 0 und 100 liegen! ";
    private const string Degree = "Die Gradzahl muss zwischen 0 und 360 liegen! ";

    /// <summary>
    /// Holds the last refusal of the run; null means that no key was refused.
    /// </summary>
    private string? m_message;

    /// <summary>
    /// Typed zeros use up digits, so in 0 0 0 5 the 5 is already the fourth. Back removes the last
    /// visible digit and a comma left without decimals: 1,2 becomes 1, and a following 5 makes 15.
    /// </summary>
    [Theory]
    [InlineData("1 2 3 4", "123", Digits3)]
    [InlineData("0 0 0 5", "0", Digits3)]
    [InlineData("1 , 0 0 5", "1", Decimals)]
    [InlineData("1 , 0 5", "1,05", null)]
    [InlineData("1 , 2 5 7", "1,25", Decimals)]
    [InlineData(", 5", "0,5", null)]
    [InlineData("1 , 2 5 Back", "1,2", null)]
    [InlineData("1 , 2 Back 5", "15", null)]
    [InlineData("1 2 , Back 5", "15", null)] // the comma was never seen
    [InlineData("1 2 C 3", "3", null)]
    [InlineData("0 5 Back 1 2 3", "123", null)]
    public void KeysMakeTheNumberThatWasMeant(string keys, string shown, string? message) =>
        Check(InputType.Float, 0, keys, shown, message);

    /// <summary>
    /// A digit as first key starts a new number, while Back shortens the shown one. After Back
    /// alone the next digit still replaces: 12,25 becomes 12,2 and then 7. Surplus decimals are
    /// cut, not rounded, so 1.237 shows 1,23.
    /// </summary>
    [Theory]
    [InlineData(12.5, "3", "3")]
    [InlineData(12.5, ", 5", "0,5")]
    [InlineData(12.5, "Back", "12")]
    [InlineData(12.25, "Back", "12,2")]
    [InlineData(12.25, "Back 7", "7")]
    [InlineData(1.237, "", "1,23")]
    [InlineData(0.33, "", "0,33")]
    public void TheFirstDigitReplacesTheShownNumber(double start, string keys, string shown) =>
        Check(InputType.Float, start, keys, shown, null);

    /// <summary>
    /// Values outside the range are set to its nearest end, whether typed or calculated: 80 + 50
    /// gives 100, 3 - 5 gives 0. For Integer a typed decimal is refused with a message, but the
    /// decimals of a quotient are dropped silently.
    /// </summary>
    [Theory]
    [InlineData(InputType.Percent, "1 5 0", "100", Percent)]
    [InlineData(InputType.Percent, "1 0 0 , 5", "100", Percent)]
    [InlineData(InputType.Degree, "3 7 0", "360", Degree)]
    [InlineData(InputType.Percent, "8 0 + 5 0 =", "100", Percent)]
    [InlineData(InputType.Percent, "3 - 5 =", "0", Percent)]
    [InlineData(InputType.Integer, "1 , 5", "1", "Maximale Anzahl an Nachkommastellen (0) erreicht!")]
    [InlineData(InputType.Integer, "1 0 ÷ 3 =", "3", null)]
    public void EachKindKeepsItsRange(InputType type, string keys, string shown, string? message) =>
        Check(type, 0, keys, shown, message);

    /// <summary>
    /// There is no precedence: 2 + 3 x 4 is 5 x 4. A digit after = is appended to the result, so 4
    /// becomes 43 and -2 becomes -23. CE clears the second number and C the whole calculation. The
    /// digit limit holds for typed numbers, not for results: 999 may grow to 996005996001, and the
    /// next product is refused and leaves that number standing.
    /// </summary>
    [Theory]
    [InlineData("1 2 , 5 + 3 =", "15,5", null)]
    [InlineData("2 + 3 x 4 =", "20", null)]
    [InlineData("1 0 ÷ 3 =", "3,33", null)]
    [InlineData("1 , 5 + 2 , 5 = 3", "43", null)]
    [InlineData("3 - 5 = 3", "-23", null)]
    [InlineData("8 ÷ 0 =", "8", "Durch 0 kann nicht geteilt werden!")]
    [InlineData("+ 3", "3", null)]
    [InlineData("7 =", "7", null)]
    [InlineData("5 + 3 CE 2 =", "7", null)]
    [InlineData("5 + 3 C", "0", null)]
    [InlineData("1 2 3 + 4 5 6 7", "456", Digits3)]
    [InlineData("9 9 9 x 9 9 9 = x 9 9 9 = x 9 9 9 = x 9 9 9 =", "996005996001", "Das Ergebnis ist zu groß!")]
    public void OperationsRunFromLeftToRight(string keys, string shown, string? message) =>
        Check(InputType.Float, 0, keys, shown, message);

    [Fact]
    public void AnOperatorContinuesTheShownNumber() => Check(InputType.Float, 12.5, "+ 3 =", "15,5", null);

    [Fact]
    public void OkTakesTheFirstNumberWhileAnOperationIsOpen()
    {
        var calculation = Check(InputType.Float, 0, "1 2 , 5 + 3", "3", null);

        Assert.Equal("12,5 +", calculation.UpperText);
        // The open + 3 is left out of Value until = is pressed, although the 3 is what the text
        // shows.
        Assert.Equal(12.5m, calculation.Value);
    }

    /// <summary>
    /// The start value 0.355 has more decimals than the display. IsEdited tells whether the number
    /// was really changed, so that a caller can keep the exact value; an unfinished + 3 does not
    /// count, a typed 0 does.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("+ 3", false)]
    [InlineData("+ 3 =", true)]
    [InlineData("=", false)]
    [InlineData("0", true)]
    [InlineData("Back", true)]
    public void OnlyAChangeOfTheFirstNumberCountsAsAnEdit(string keys, bool edited) =>
        Assert.Equal(edited, Type(InputType.Float, 0.355, keys).IsEdited);

    /// <summary>
    /// A point followed by three digits groups thousands, otherwise it separates decimals: 2.500 x
    /// 1.25 is 2500 times 1,25, thus 3125. Six digits are allowed here, because 2500 would not fit
    /// into three.
    /// </summary>
    [Theory]
    [InlineData("2 . 5 0 0 + 2 . 5 0 0 =", "5000")]
    [InlineData("5 . 0 0 0 ÷ 1 . 2 5 0 =", "4")]
    [InlineData("2 x 1 . 2 3 4 , 5 =", "2469")]
    [InlineData("2 . 5 0 0 x 1 . 2 5 =", "3125")]
    public void APointGroupsTheThousandsOfBothNumbers(string keys, string shown) =>
        Assert.Equal(shown, Type(InputType.Float, 0, keys, maxDigits: 6).Text);

    private Calculation Check(InputType type, double start, string keys, string shown, string? message)
    {
        var calculation = Type(type, start, keys);
        Assert.Equal(shown, calculation.Text);
        Assert.Equal(message, m_message);
        return calculation;
    }

    private Calculation Type(InputType type, double start, string keys, int maxDigits = 3)
    {
        var calculation = new Calculation(type, maxDigits);
        calculation.Refused += (I18n_String message) => m_message = message.de;
        calculation.Start(NumberText.ToDecimal(start));
        // Passed by reference from key to key; while it is true, a digit replaces the shown number
        // instead of extending it.
        var isFirst = true;
        foreach (var key in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            calculation.Press(key, ref isFirst);
        return calculation;
    }
}
