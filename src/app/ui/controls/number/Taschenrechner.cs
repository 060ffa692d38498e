/*
 * Lays the calculator's keys out to suit the window and leaves the arithmetic to the base pad,
 * which hands each new number back through Keep into the static Value; SetValue follows Initialize
 * and runs again on a resize, starting a new calculation.
 */
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The number pad that also calculates.</summary>
public sealed class Taschenrechner : NumberPad
{
    private const double DisplayHeight = 70;
    private const double RowHeight = 66;

    private static readonly string[] TwoRows = ["1 2 3 4 5 + - Back CE C", "6 7 8 9 0 x ÷ , = ="];
    /// <summary>
    /// The doubled 0 becomes one key two columns wide.
    /// </summary>
    private static readonly string[] FourRows = ["7 8 9 ÷ Back", "4 5 6 x CE", "1 2 3 - C", "0 0 , + ="];

    public Taschenrechner()
        : base(new I18n_String("Zahlenleiste", "Digit bar"), "dialpad")
    {
    }

    public event Action? OnLeistenButtonClicked
    {
        add => SwitchRequested += value;
        remove => SwitchRequested -= value;
    }

    /// <summary>The first number of the last calculator, the one that OK takes; it outlives the calculator.</summary>
    public static double Value { get; private set; }

    public override void Initialize(bool isWandmass, int wall)
    {
        Value = 0;
        base.Initialize(isWandmass, wall);
    }

    public void SetValue(double value, Zahleneingabe.InputType type, int maxDigits)
    {
        var rows = IsWide ? TwoRows : FourRows;
        // Two rows give 70 + 66 * 2 = 202, four give 334.
        Height = DisplayHeight + RowHeight * rows.Length;
        Keys.Arrange(rows);
        // Arrange creates the keys, so it must run before Find; both drawings need each key looked
        // up here.
        foreach (var key in new[] { "+", "-", "x", "÷", "=", "Back", "CE", "C" })
            Keys.Find(key)!.Classes.Add("fn");

        var comma = Keys.Find(",")!;
        comma.IsEnabled = type != Zahleneingabe.InputType.Integer;
        comma.Classes.Set("soft", type == Zahleneingabe.InputType.Percent);
        // Stores the starting number through Keep before a key is pressed.
        Start(value, type, maxDigits);
    }

    protected override void Keep(double value) => Value = value;
}
