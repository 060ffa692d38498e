namespace Pelvora.Ui;

/// <summary>
/// What a number pad makes of its keys: a number, and on the calculator a second one joined to it by an operator.
/// From left to right, one operation at a time.
/// </summary>
public sealed class Calculation
{
    /// <summary>The key for the sign before a negative number. Only keyboards have it.</summary>
    public const string Negative = "±";

    private const char NoSign = ' ';

    private readonly NumberEntry m_first;
    private readonly NumberEntry m_second;
    private readonly bool m_allowNegative;
    private char m_sign = NoSign;

    public Calculation(Zahleneingabe.InputType type, int maxDigits, bool allowNegative = false)
    {
        m_allowNegative = allowNegative;
        m_first = new NumberEntry(type, maxDigits, allowNegative);
        m_second = new NumberEntry(type, maxDigits);
        m_first.Refused += message => Refused?.Invoke(message);
        m_second.Refused += message => Refused?.Invoke(message);
    }

    public event Action<Core.I18n_String>? Refused;

    /// <summary>The first number, the one that OK takes. An operation counts only after "=".</summary>
    public decimal Value => m_first.Value;

    /// <summary>A key has changed the first number: from then on it is what was typed, not what it started from.</summary>
    public bool IsEdited { get; private set; }

    public string Text => Current.Text;

    public string UpperText => IsPending ? m_first.Text + " " + m_sign : "";

    private bool IsPending => m_sign != NoSign;

    private NumberEntry Current => IsPending ? m_second : m_first;

    public void Start(decimal value)
    {
        m_first.Start(value);
        m_sign = NoSign;
    }

    /// <param name="key">0 to 9 , C CE Back + - x ÷ = and from a keyboard the point</param>
    /// <param name="isFirst">No digit has been typed yet: the next one replaces the number that is shown.</param>
    public void Press(string key, ref bool isFirst)
    {
        if (key is [>= '0' and <= '9'] or "," or ".")
        {
            if (isFirst)
                Clear();
            isFirst = false;
            IsEdited |= !IsPending;
            Current.Add(key[0]);
            return;
        }

        switch (key)
        {
            case "C":
                Clear();
                IsEdited = true;
                break;
            case "CE":
                Current.Clear();
                IsEdited |= !IsPending;
                break;
            case "Back":
                Current.RemoveDigit();
                IsEdited |= !IsPending;
                break;
            case "=":
                Complete();
                break;
            case Negative:
                if (isFirst && m_allowNegative)
                    Clear();
                isFirst &= !m_first.Add('-');
                break;
            case "+" or "-" or "x" or "÷" when Value != 0 && Complete():
                m_second.Clear();
                m_sign = key[0];
                // The next digit belongs to the second number; the first one stays.
                isFirst = false;
                break;
        }
    }

    /// <summary>Puts a pasted number in the place of the one being entered.</summary>
    public void Paste(string text, ref bool isFirst)
    {
        if (!Current.Paste(text))
            return;
        isFirst = false;
        IsEdited |= !IsPending;
    }

    private void Clear()
    {
        Start(0);
        m_second.Clear();
    }

    /// <summary>False when the pending operation has no result; the first number then stays as it was.</summary>
    private bool Complete()
    {
        if (!IsPending)
            return true;

        var (first, second, sign) = (m_first.Value, m_second.Value, m_sign);
        m_sign = NoSign;
        if (sign == '÷' && second == 0)
        {
            Refused?.Invoke(NumberText.DivisionByZero);
            return false;
        }

        var result = sign switch
        {
            '+' => first + second,
            '-' => first - second,
            'x' => first * second,
            _ => first / second,
        };
        if (Math.Abs(result) > NumberEntry.Largest)
        {
            Refused?.Invoke(NumberText.ResultTooLarge);
            return false;
        }

        m_first.Start(Math.Round(m_first.Limit(result), 2));
        IsEdited = true;
        return true;
    }
}
