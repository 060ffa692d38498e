using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>A button to hold: a ring fills meanwhile, and when it is full the button has been clicked.</summary>
public sealed partial class CircleLoadButton : Button
{
    private const double FillStep = 0.03;

    private double m_fill;
    private bool m_reported;

    public CircleLoadButton()
    {
        InitializeComponent();
        Ring.Stroke = new ImmutableSolidColorBrush(Color.FromRgb(90, 200, 110));
        _ = new HeldButton(this, Fill, ResetCircle);
    }

    /// <summary>Once for each press, when the ring is full.</summary>
    public event Action? OnClicked;

    public string? Sprite
    {
        get => Icon.Sprite;
        set => Icon.Sprite = value;
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Empties the ring.</summary>
    public void ResetCircle()
    {
        m_reported = false;
        Show(0);
    }

    private void Fill()
    {
        if (m_fill < 1)
        {
            Show(Math.Min(1, m_fill + FillStep));
        }
        else if (!m_reported)
        {
            m_reported = true;
            OnClicked?.Invoke();
        }
    }

    private void Show(double fill)
    {
        m_fill = fill;
        Ring.SweepAngle = fill * 360;
    }
}
