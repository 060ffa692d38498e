using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A number with its unit. A tap opens the number pad; a keyboard types straight into the field.
/// <see cref="SetValue(double)"/> shows a stored value, <see cref="ChangeValue"/> takes one as if the user had entered it.
/// </summary>
public sealed partial class CustomInput : FieldButton
{
    private double m_value;
    private Zahleneingabe? m_eingabe;

    public CustomInput()
        : base("number")
    {
        Content = new StackPanel { Orientation = Orientation.Horizontal, Children = { Text, m_caret } };
        ShowText();
    }

    /// <summary>The user has entered another value, or <see cref="ChangeValue"/> has taken one.</summary>
    public event Action<double>? OnValueChanged;

    /// <summary>The value shown. Set in XAML it is the field's first one.</summary>
    public double Value
    {
        get => m_value;
        set => SetValue(value);
    }

    public Zahleneingabe.InputType InputType { get; set; } = Zahleneingabe.InputType.Float;

    public bool AllowNegative { get; set; }

    /// <summary>How many digits may stand before the comma.</summary>
    public int MaxDigits { get; set; } = 3;

    /// <summary>The unit behind the value; it shows with the next value.</summary>
    public string Einheit { get; set; } = "";

    /// <summary>The user is entering a number here. Still true while <see cref="OnValueChanged"/> reports it.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The label that shows the number.</summary>
    public TextBlock Text { get; } = new() { VerticalAlignment = VerticalAlignment.Center };

    protected override string ValueText =>
        m_value.DoubleToString(InputType == Zahleneingabe.InputType.Integer ? "0" : "0.00") + " " + Einheit;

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
        ShowText();
    }

    /// <summary>Takes a value as if the user had entered it.</summary>
    public void ChangeValue(double value)
    {
        m_eingabe = null;
        if (value != m_value)
            Take(value);
        IsActive = false;
    }

    public void ShowText()
    {
        Text.Text = ValueText;
        RefreshTexts();
    }

    public void HideText() => Text.Text = "";

    /// <summary>Forgets every subscriber, before the field is bound to another record.</summary>
    public void ResetBindings() => OnValueChanged = null;

    protected override void OnClick()
    {
        base.OnClick();
        CommitTyping();
        if (m_eingabe is not null)
            return;

        IsActive = true;
        m_eingabe = new Zahleneingabe();
        m_eingabe.ShowEingabePanel(m_value, InputType, MaxDigits);
        m_eingabe.OnValueChanged += ChangeValue;
        m_eingabe.OnCanceled += () =>
        {
            m_eingabe = null;
            IsActive = false;
        };
    }

    private void Take(double value)
    {
        if (value < 0 && !AllowNegative)
        {
            Statusbar.Instance.Log(NumberText.BelowZero.Current, EnumClasses.StatusType.Warning);
            value = 0;
        }

        m_value = value;
        ShowText();
        if (!MainManager.Instance.InitPhase)
            OnValueChanged?.Invoke(value);
    }
}
