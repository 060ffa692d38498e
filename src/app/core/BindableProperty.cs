using System.ComponentModel;

namespace Pelvora.Core;

public delegate void ValueChangedHandler<in T>(T newValue);

/// <summary>A value that tells its real changes; views bind to <see cref="Value"/>.</summary>
public sealed class BindableProperty<T> : INotifyPropertyChanged
{
    private static readonly PropertyChangedEventArgs ValueChangedArgs = new(nameof(Value));

    private T m_value = default!;

    public event ValueChangedHandler<T>? OnValueChanged;

    /// <summary>For views, which follow after everybody else.</summary>
    public event PropertyChangedEventHandler? PropertyChanged;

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

    public void ValueChanged(T value)
    {
        OnValueChanged?.Invoke(value);
        PropertyChanged?.Invoke(this, ValueChangedArgs);
    }

    public override string ToString() => m_value?.ToString() ?? "null";
}
