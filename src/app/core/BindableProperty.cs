namespace Pelvora.Core;

public delegate void ValueChangedHandler<in T>(T newValue);

/// <summary>A value that tells its real changes.</summary>
public sealed class BindableProperty<T>
{
    private T m_value = default!;

    public event ValueChangedHandler<T>? OnValueChanged;

    public T Value
    {
        get => m_value;
        set
        {
            if (Equals(m_value, value))
                return;
            m_value = value;
            ValueChanged(value);
        }
    }

    public void ValueChanged(T value) => OnValueChanged?.Invoke(value);

    public override string ToString() => m_value?.ToString() ?? "null";
}
