using Avalonia.Controls;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// One entry of a number: a pop-up at the foot of the screen with the digit bar or the calculator, whichever the user
/// chose last. It ends with OK or Cancel.
/// </summary>
public sealed class Zahleneingabe
{
    internal const int PercentDigits = 3;

    private const int CalculatorMode = 0;
    private const int DigitBarMode = 1;

    // Wider than any window: the pop-up takes what there is, also after a change of size.
    private const double WholeWidth = 100_000;

    private PopUp? m_popUp;
    private NumberPad? m_pad;
    private PadRoom? m_room;
    private double m_value;
    private InputType m_inputType;
    private int m_maxDigits;

    public Zahleneingabe() => FirstInput = true;

    /// <summary>The kind of number.</summary>
    public enum InputType
    {
        Integer = 0,
        Float = 1,
        Percent = 2,
        Degree = 3,
    }

    /// <summary>OK: the number typed, or the very one that the entry began with when nothing was typed.</summary>
    public event Action<double>? OnValueChanged;

    public event Action? OnCanceled;

    /// <summary>Measuring walls one after the other, the user goes to the next one (1) or the one before (-1). The entry ends
    /// with the number typed.</summary>
    public event Action<int, double>? OnWallChanged;

    /// <summary>So much of the window's foot is covered now.</summary>
    public event Action<double>? OnShown;

    /// <summary>The number after each key.</summary>
    internal event Action<double>? OnTyping;

    /// <summary>Nothing has been typed yet: the next digit replaces the number that is shown.</summary>
    public static bool FirstInput { get; set; } = true;

    /// <summary>A keyboard may type a sign before the number.</summary>
    public bool AllowNegative { get; init; }

    /// <summary>The wall being measured, 0 is the A side; -1 for any other number.</summary>
    public int Wand { get; init; } = -1;

    /// <summary>Shows the number, and stays in sight beside the pad.</summary>
    internal Control? Field { get; init; }

    private static bool IsCalculator => SettingsManager.Instance.ZahlenEingabeMode == CalculatorMode;

    private double Value => m_pad switch
    {
        { IsEdited: false } or null => m_value,
        Taschenrechner => Taschenrechner.Value,
        _ => Zahlenleiste.Value,
    };

    public void ShowEingabePanel(double value, InputType inputType, int maxDigits)
    {
        m_value = value;
        m_inputType = inputType;
        m_maxDigits = inputType == InputType.Percent ? PercentDigits : maxDigits;
        GUIController.OnSizeChanged += Refit;
        Show();
    }

    /// <summary>From the digit bar to the calculator or back, for this and every later entry.</summary>
    public void ChangePaneltyp()
    {
        m_value = Value;
        SettingsManager.Instance.ZahlenEingabeMode = IsCalculator ? DigitBarMode : CalculatorMode;
        var old = m_popUp;
        m_popUp = null;
        old?.ForceDelete();
        Show();
    }

    private void Show()
    {
        m_pad = CreatePad();
        m_pad.AllowNegative = AllowNegative;
        m_pad.Initialize(Wand >= 0, Wand);
        m_pad.OnPreviousWallButtonClicked += () => ChangeWall(-1);
        m_pad.OnNextWallButtonClicked += () => ChangeWall(1);
        m_pad.Width = WholeWidth;
        m_pad.OnTyped += () => OnTyping?.Invoke(Value);
        Prepare();
        var popUp = m_popUp = PopUpManager.ShowCustomPanel(
            m_pad,
            PopUpManager.PopUpPosition.Bottom,
            PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Top,
            new I18n_String(""),
            // The plan shows the wall.
            fadeOverlay: Wand < 0);
        m_room?.Dispose();
        m_room = Field is { } field ? new PadRoom(field, m_pad) : null;
        popUp.OnOkButtonClicked += ChangeValue;
        popUp.OnCancelButtonClicked += Canceled;
        popUp.OnDestroyed += () =>
        {
            // Taken away by others: the entry ends as if cancelled.
            if (popUp == m_popUp)
                Canceled();
        };
        // The pad has no size before the window has laid it out.
        var pad = m_pad;
        Dispatcher.UIThread.Post(() => OnShown?.Invoke(pad.FindAncestorOfType<PopUpFrame>()?.Bounds.Height ?? 0), DispatcherPriority.Loaded);
    }

    private void ChangeWall(int step)
    {
        var popUp = m_popUp;
        Close();
        popUp?.ForceDelete();
        OnWallChanged?.Invoke(step, Value);
    }

    private NumberPad CreatePad()
    {
        if (IsCalculator)
        {
            var taschenrechner = new Taschenrechner();
            taschenrechner.OnLeistenButtonClicked += ChangePaneltyp;
            return taschenrechner;
        }

        var zahlenleiste = new Zahlenleiste();
        zahlenleiste.OnRechnerButtonClicked += ChangePaneltyp;
        return zahlenleiste;
    }

    /// <summary>The screen has turned or changed its size: the keys are laid out anew, and only the number survives.</summary>
    private void Refit()
    {
        m_value = Value;
        Prepare();
    }

    private void Prepare()
    {
        if (m_pad is Taschenrechner taschenrechner)
            taschenrechner.SetValue(m_value, m_inputType, m_maxDigits);
        else if (m_pad is Zahlenleiste zahlenleiste)
            zahlenleiste.SetLeiste(m_value, m_inputType, m_maxDigits);
    }

    private void ChangeValue()
    {
        Close();
        OnValueChanged?.Invoke(Value);
    }

    private void Canceled()
    {
        Close();
        OnCanceled?.Invoke();
    }

    private void Close()
    {
        GUIController.OnSizeChanged -= Refit;
        m_room?.Dispose();
        m_popUp = null;
    }
}
