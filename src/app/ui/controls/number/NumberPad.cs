using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>What digit bar and calculator have in common: a display above keys, and a keyboard that types the same keys.</summary>
public abstract class NumberPad : UserControl
{
    private const double LeastWideWidth = 800;
    private const string Comma = ",";
    private const string Point = ".";
    private const string Minus = "-";

    private readonly PadDisplay m_display = new();
    private readonly KeyPanel m_keys = new() { Margin = new(12, 8) };
    private Calculation m_calculation = new(Zahleneingabe.InputType.Float, 0);
    private bool m_isWandmass;

    protected NumberPad(I18n_String other, string otherIcon)
    {
        m_display.SetSwitch(other, otherIcon);
        m_display.OnSwitchClicked += () => SwitchRequested?.Invoke();
        m_display.OnPreviousClicked += () => OnPreviousWallButtonClicked?.Invoke();
        m_display.OnNextClicked += () => OnNextWallButtonClicked?.Invoke();
        m_keys.OnButtonClicked += ButtonClicked;

        DockPanel.SetDock(m_display, Dock.Top);
        Content = new DockPanel { Children = { m_display, new Border { Classes = { "keys" }, Child = m_keys } } };
        Focusable = true;
        FocusAdorner = null;
        AttachedToVisualTree += (_, _) => Focus();
    }

    /// <summary>Measuring a room's walls one after the other: the wall before this one.</summary>
    public event Action? OnPreviousWallButtonClicked;

    public event Action? OnNextWallButtonClicked;

    /// <summary>A key has been taken.</summary>
    internal event Action? OnTyped;

    protected event Action? SwitchRequested;

    private delegate void Input(string text, ref bool isFirst);

    /// <summary>Set when an entry of wall lengths begins; the next digit then replaces the shown length.</summary>
    public static bool WandmassFirstInput { get; set; } = true;

    /// <summary>A keyboard may type a sign before the number.</summary>
    public bool AllowNegative { get; set; }

    /// <summary>A key has changed the number since it was set.</summary>
    public bool IsEdited => m_calculation.IsEdited;

    protected bool IsWide => GUIController.IsLandscape && GUIController.CanvasSize.Width > LeastWideWidth;

    protected KeyPanel Keys => m_keys;

    /// <param name="isWandmass">The pad measures the walls of a room.</param>
    /// <param name="wall">The wall being measured, 0 is the A side; -1 outside that mode.</param>
    public virtual void Initialize(bool isWandmass, int wall)
    {
        m_isWandmass = isWandmass;
        if (isWandmass)
            m_display.ShowWall(wall);
    }

    public void ButtonClicked(string key) => Take(m_calculation.Press, key);

    internal void Paste(string text) => Take(m_calculation.Paste, text);

    protected void Start(double value, Zahleneingabe.InputType type, int maxDigits)
    {
        m_calculation = new Calculation(type, maxDigits, AllowNegative);
        m_calculation.Refused += m_display.Warn;
        m_calculation.Start(NumberText.ToDecimal(value));
        Refresh();
    }

    /// <summary>Keeps the number where it can be read after the pad is gone.</summary>
    protected abstract void Keep(double value);

    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        foreach (var letter in e.Text ?? "")
        {
            // A comma counts also where whole numbers leave out its key: "2,5" is not 25.
            if (KeyOf(letter) is not { } key || key is not (Comma or Point or Minus) && Keys.Find(key) is null)
                continue;
            ButtonClicked(key == Minus && Keys.Find(key) is null ? Calculation.Negative : key);
            e.Handled = true;
        }
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        var key = e.Key switch
        {
            Key.Back => "Back",
            Key.Delete => "C",
            // The first Enter works an open operation out, the next one is OK.
            Key.Enter when m_calculation.UpperText != "" => "=",
            _ => null,
        };
        if (key is not null)
            ButtonClicked(key);
        e.Handled |= key is not null || ClipboardText.Handle(this, e, m_calculation.Text, Paste);

        base.OnKeyDown(e);
    }

    private static string? KeyOf(char letter) => letter switch
    {
        >= '0' and <= '9' or '+' or '=' or ',' or '.' => letter.ToString(),
        '-' or '−' => Minus,
        '*' or 'x' or 'X' or '×' => "x",
        '/' or ':' or '÷' => "÷",
        _ => null,
    };

    private void Take(Input input, string text)
    {
        var isFirst = m_isWandmass ? WandmassFirstInput : Zahleneingabe.FirstInput;
        input(text, ref isFirst);
        if (m_isWandmass)
            WandmassFirstInput = isFirst;
        else
            Zahleneingabe.FirstInput = isFirst;
        Refresh();
        OnTyped?.Invoke();
    }

    private void Refresh()
    {
        Keep((double)m_calculation.Value);
        m_display.Show(m_calculation.Text, m_calculation.UpperText);
    }
}
