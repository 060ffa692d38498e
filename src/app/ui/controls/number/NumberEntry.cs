using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// One number while it is typed, digit by digit, within its limits. It counts in decimal: what is typed is what comes out.
/// </summary>
public sealed class NumberEntry(Zahleneingabe.InputType type, int maxDigits, bool allowNegative = false) : ITypedEntry
{
    /// <summary>Beyond this a double no longer holds two exact decimals.</summary>
    public const decimal Largest = 1e12m;

    private const int MostDigits = 12;

    private readonly int m_maxDigits = Math.Min(maxDigits, MostDigits);
    private readonly int m_maxDecimals = type == Zahleneingabe.InputType.Integer ? 0 : 2;
    private decimal m_magnitude;
    private bool m_isNegative;
    private int m_digits;
    private int m_decimals;

    // The digits behind a point, until a third one tells what it parts.
    private string? m_behindPoint;
    private bool m_hasThousands;

    /// <summary>A key was refused or its result limited; the text tells why.</summary>
    public event Action<I18n_String>? Refused;

    public decimal Value => m_isNegative && m_magnitude != 0 ? -m_magnitude : m_magnitude;

    /// <summary>The comma is typed: further digits are decimals.</summary>
    public bool HasComma { get; private set; }

    /// <summary>The number as the pads show it.</summary>
    public string Text => Value.DecimalToString("0.##");

    /// <summary>The number as it was typed, with its comma and its closing zeros.</summary>
    public string TypedText => (m_isNegative ? "-" : "") + m_magnitude.DecimalToString("F" + m_decimals)
        + (HasComma && m_decimals == 0 ? "," : "");

    /// <summary>Goes on from a given number as if it had been typed; more than two decimals are cut off.</summary>
    public void Start(decimal value)
    {
        m_magnitude = Cut(Math.Min(Math.Abs(value), Largest), m_maxDecimals);
        m_isNegative = value < 0 && m_magnitude != 0;
        m_digits = m_magnitude < 1 ? 0 : Cut(m_magnitude, 0).DecimalToString("F0").Length;
        m_decimals = m_magnitude == Cut(m_magnitude, 0) ? 0 : m_magnitude == Cut(m_magnitude, 1) ? 1 : 2;
        HasComma = m_decimals > 0;
        m_behindPoint = null;
        m_hasThousands = false;
    }

    public void Clear() => Start(0);

    public void AddDigit(int digit)
    {
        if (m_behindPoint is not null)
            m_behindPoint += digit;
        if (m_behindPoint is { Length: 3 } && JoinThousands())
            return;
        if (HasComma ? m_decimals == m_maxDecimals : m_digits >= m_maxDigits)
        {
            Refused?.Invoke(HasComma ? NumberText.TooManyDecimals(m_maxDecimals) : NumberText.TooManyDigits(m_maxDigits));
            return;
        }

        if (HasComma)
        {
            m_decimals++;
            m_magnitude += digit * (m_decimals == 1 ? 0.1m : 0.01m);
        }
        else
        {
            m_digits++;
            m_magnitude = m_magnitude * 10 + digit;
        }

        var limited = Limit(Value);
        if (limited == Value)
            return;
        m_magnitude = limited;
        m_isNegative = false;
    }

    public void AddComma()
    {
        HasComma = true;
        m_behindPoint = null;
    }

    /// <summary>A comma to begin with. A third digit behind it makes it one between thousands, as bills print them.</summary>
    public void AddPoint()
    {
        if (HasComma || m_hasThousands)
            return;
        HasComma = true;
        m_behindPoint = "";
    }

    /// <summary>A letter of a keyboard. It knows a key that the pads lack: the sign before a negative number.</summary>
    public bool Add(char letter)
    {
        switch (letter)
        {
            case >= '0' and <= '9':
                AddDigit(letter - '0');
                return true;
            case ',':
                AddComma();
                return true;
            case '.':
                AddPoint();
                return true;
            case '-' or '−' when !allowNegative:
                return Refuse(NumberText.BelowZero);
            case '-' or '−' when m_digits == 0 && !HasComma:
                return m_isNegative = true;
            default:
                return false;
        }
    }

    /// <summary>Takes back what was typed last: a digit or the comma.</summary>
    public void RemoveLast()
    {
        m_behindPoint = m_decimals > 0 ? m_behindPoint?[..(m_decimals - 1)] : null;
        if (m_decimals > 0)
        {
            m_decimals--;
            m_magnitude = Cut(m_magnitude, m_decimals);
        }
        else if (HasComma)
            HasComma = false;
        else
        {
            m_magnitude = Cut(m_magnitude / 10, 0);
            m_digits = m_magnitude == 0 ? 0 : m_digits - 1;
            m_hasThousands = false;
        }

        m_isNegative &= m_magnitude != 0;
    }

    /// <summary>The pads show no comma without a decimal behind it: there it goes with the digit.</summary>
    public void RemoveDigit()
    {
        HasComma = m_decimals > 0;
        RemoveLast();
        HasComma = m_decimals > 0;
        m_behindPoint = HasComma ? m_behindPoint : null;
    }

    /// <summary>A number too long for the field is refused whole: its first digits would be another number.</summary>
    public bool Paste(string text)
    {
        if (!NumberText.TryRead(text, m_maxDecimals == 0, m_maxDigits, out var keys))
            return Refuse(NumberText.NoNumber);
        if (keys.TrimStart('-').Split(',')[0].Length > m_maxDigits)
            return Refuse(NumberText.TooManyDigits(m_maxDigits));
        if (keys.StartsWith('-') && !allowNegative)
            return Refuse(NumberText.BelowZero);

        Clear();
        foreach (var key in keys)
            Add(key);
        return true;
    }

    /// <summary>Percentages and angles stay within their range, with a word about it.</summary>
    public decimal Limit(decimal value)
    {
        if (type is not (Zahleneingabe.InputType.Percent or Zahleneingabe.InputType.Degree))
            return value;

        var most = type == Zahleneingabe.InputType.Percent ? 100 : 360;
        if (value < 0 || value > most)
            Refused?.Invoke(type == Zahleneingabe.InputType.Percent ? NumberText.PercentRange : NumberText.DegreeRange);
        return Math.Clamp(value, 0, most);
    }

    /// <summary>Only 1 to 999 stand before a thousands point, and the field has to take all the digits.</summary>
    private bool JoinThousands()
    {
        var thousands = m_behindPoint!;
        m_behindPoint = null;
        if (m_magnitude is < 1 or >= 1000 || m_digits + thousands.Length > m_maxDigits)
            return false;

        (HasComma, m_hasThousands, m_decimals) = (false, true, 0);
        m_magnitude = Cut(m_magnitude, 0);
        foreach (var digit in thousands)
            AddDigit(digit - '0');
        return true;
    }

    private bool Refuse(I18n_String message)
    {
        Refused?.Invoke(message);
        return false;
    }

    private static decimal Cut(decimal value, int places) => Math.Round(value, places, MidpointRounding.ToZero);
}
