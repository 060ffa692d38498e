using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Tells when the height of a control has changed. It lives and ends with the control.</summary>
public sealed class HeightWatcher
{
    private double m_lastHeight;
    private bool m_heightChanged;

    public HeightWatcher(Control control) => control.SizeChanged += (_, e) =>
    {
        if (e.NewSize.Height <= 0 || e.NewSize.Height == m_lastHeight)
            return;
        m_lastHeight = e.NewSize.Height;
        HeightChanged = true;
    };

    public event Action? OnHeightChanged;

    /// <summary>Setting it to true tells the listeners.</summary>
    public bool HeightChanged
    {
        get => m_heightChanged;
        set
        {
            m_heightChanged = value;
            if (value)
                OnHeightChanged?.Invoke();
        }
    }
}

/// <summary>Tells the new rectangle of a control whenever its size has changed. It lives and ends with the control.</summary>
public sealed class RectTransformDimensionChanged
{
    public RectTransformDimensionChanged(Control control) =>
        control.SizeChanged += (_, e) => OnRectTransformDimensionsChanged?.Invoke(new Rect(e.NewSize));

    public event Action<Rect>? OnRectTransformDimensionsChanged;
}
