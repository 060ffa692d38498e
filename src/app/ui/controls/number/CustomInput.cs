using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A number with its unit. A tap opens the number pad; a keyboard types straight into the field.
/// <see cref="SetValue(double)"/> shows a stored value, <see cref="ChangeValue"/> takes one as if the user had entered it.
/// </summary>
public sealed class CustomInput : TypingField<NumberEntry>
{
    private double m_value;
    private Zahleneingabe? m_eingabe;
    private bool m_isTaking;

    public CustomInput()
        : base("number") => ShowText();

    /// <summary>The user has entered another value, or <see cref="ChangeValue"/> has taken one.</summary>
    public event Action<double>? OnValueChanged;

    /// <summary>The number as far as it is typed, with keys or on the pad; when that ends, the value again.</summary>
    public event Action<double>? OnTyping;

    /// <summary>The value shown. Set in XAML it is the field's first one.</summary>
    public double Value
    {
        get => m_value;
        set => SetValue(value);
    }

    public Zahleneingabe.InputType InputType
    {
        get;
        set
        {
            field = value;
            RefreshNumber();
        }
    } = Zahleneingabe.InputType.Float;

    public bool AllowNegative { get; set; }

    /// <summary>How many digits may stand before the comma.</summary>
    public int MaxDigits { get; set; } = 3;

    /// <summary>The unit behind the value.</summary>
    public string Einheit
    {
        get;
        set
        {
            field = value;
            RefreshNumber();
        }
    } = "";

    /// <summary>How many digits stand behind the comma.</summary>
    public string Format
    {
        get;
        set
        {
            field = value;
            RefreshNumber();
        }
    } = "0.00";

    /// <summary>The user is entering a number here. Still true while <see cref="OnValueChanged"/> reports it.</summary>
    public bool IsActive => m_eingabe is not null || m_isTaking || IsTyping;

    protected override string CopyText => m_value.DoubleToString("0.##");

    private int Digits => InputType == Zahleneingabe.InputType.Percent ? Zahleneingabe.PercentDigits : MaxDigits;

    protected override string ValueText =>
        m_value.DoubleToString(InputType == Zahleneingabe.InputType.Integer ? "0" : Format) + " " + Einheit;

    public override void EndInit()
    {
        if (InputType == Zahleneingabe.InputType.Integer)
            m_value = Math.Truncate(m_value);
        ShowText();
        base.EndInit();
    }

    /// <summary>Shows a value; nobody is told.</summary>
    public void SetValue(double value)
    {
        if (value == m_value)
            return;
        m_value = value;
        GiveUp();
    }

    /// <summary>Takes a value as if the user had entered it.</summary>
    public void ChangeValue(double value)
    {
        if (value == m_value)
            return;
        if (value < 0 && !AllowNegative)
        {
            Statusbar.Instance.Log(NumberText.BelowZero.Current, EnumClasses.StatusType.Warning);
            value = 0;
        }
        else
        {
            Statusbar.Instance.Withdraw(NumberText.BelowZero.Current);
        }

        m_value = value;
        GiveUp();
        if (!MainManager.Instance.InitPhase)
            OnValueChanged?.Invoke(value);
    }

    /// <summary>Forgets every subscriber, before the field is bound to another record.</summary>
    public void ResetBindings()
    {
        // A number typed for the old record still belongs to it.
        Commit();
        OnValueChanged = null;
    }

    protected override NumberEntry CreateEntry(bool fromValue)
    {
        var entry = new NumberEntry(InputType, Digits, AllowNegative);
        if (fromValue)
            entry.Start(NumberText.ToDecimal(m_value));
        return entry;
    }

    protected override void OnTyped(NumberEntry? entry) => OnTyping?.Invoke((double?)entry?.Value ?? m_value);

    protected override void Take(NumberEntry entry) => TakeEntered((double)entry.Value);

    protected override void OnClick()
    {
        base.OnClick();
        if (m_eingabe is not null)
            return;
        m_eingabe = new Zahleneingabe { AllowNegative = AllowNegative, Field = this };
        m_eingabe.OnValueChanged += TakeEntered;
        m_eingabe.OnTyping += value => OnTyping?.Invoke(value);
        m_eingabe.OnCanceled += () =>
        {
            m_eingabe = null;
            OnTyping?.Invoke(m_value);
        };
        m_eingabe.ShowEingabePanel(m_value, InputType, MaxDigits);
    }

    private void RefreshNumber()
    {
        if (!IsTyping && Text.Text != "")
            ShowText();
    }

    private void TakeEntered(double value)
    {
        m_isTaking = true;
        m_eingabe = null;
        try
        {
            ChangeValue(value);
        }
        finally
        {
            m_isTaking = false;
        }
    }
}
