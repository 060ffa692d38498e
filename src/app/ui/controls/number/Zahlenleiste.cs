using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The digit bar, the number pad that comes first: one row of keys across the screen, two where it is narrow.</summary>
public sealed class Zahlenleiste : NumberPad
{
    private const double DisplayHeight = 70;
    private const double RowHeight = 70;

    private static readonly string[] OneRow = ["1 2 3 4 5 6 7 8 9 0 , Back C"];
    private static readonly string[] TwoRows = ["1 2 3 4 5 Back C", "6 7 8 9 0 , ,"];

    public Zahlenleiste()
        : base(new I18n_String("Rechner", "Calculator"), "calculator-variant-outline")
    {
    }

    public event Action? OnRechnerButtonClicked
    {
        add => SwitchRequested += value;
        remove => SwitchRequested -= value;
    }

    /// <summary>The number entered last on any digit bar; it outlives the bar.</summary>
    public static double Value { get; private set; }

    public void SetLeiste(double value, Zahleneingabe.InputType type, int maxDigits)
    {
        var rows = IsWide ? OneRow : TwoRows;
        Height = DisplayHeight + RowHeight * rows.Length;
        Keys.Arrange(rows, type == Zahleneingabe.InputType.Integer ? "," : null);
        foreach (var key in new[] { ",", "Back", "C" })
            Keys.Find(key)?.Classes.Add("fn");
        Start(value, type, maxDigits);
    }

    protected override void Keep(double value) => Value = value;
}
