using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Pelvora.Ui;

/// <summary>Fades one colour of a control, such as its background.</summary>
/// <param name="brush">The property that holds the colour, such as <c>Border.BackgroundProperty</c>.</param>
public sealed class ColorTransition(Control control, AvaloniaProperty<IBrush?> brush) : ControlAnimation(control)
{
    private const double StandardStep = 0.1;

    private static int s_running;

    private Color m_startColor;
    private Color m_targetColor;
    private SteppedValue m_way;
    private double m_done;

    public event Action? OnAnimationFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    /// <summary>Some colour is fading somewhere.</summary>
    public static bool AnimationActive => s_running > 0;

    /// <summary>The share of the difference in one fixed step, for the next start.</summary>
    public double StepPercentage { private get; set; } = StandardStep;

    public void Initialize(Color targetColor)
    {
        m_startColor = (Control.GetValue(brush) as ISolidColorBrush)?.Color ?? Colors.Transparent;
        m_targetColor = targetColor;
        m_way = new SteppedValue(1, StepPercentage);
        m_done = 0;
        if (!IsRunning)
            s_running++;
        Begin();
    }

    protected override bool Step()
    {
        if (!m_way.IsAway(m_done))
            return false;
        m_done = m_way.Next(m_done);
        Show(Mix(m_startColor, m_targetColor, m_done));
        return true;
    }

    protected override void Arrive() => Show(m_targetColor);

    protected override void Stopped() => s_running--;

    private static Color Mix(Color from, Color to, double share)
    {
        return new Color(Channel(from.A, to.A), Channel(from.R, to.R), Channel(from.G, to.G), Channel(from.B, to.B));

        byte Channel(byte start, byte end) => (byte)Math.Round(start + (end - start) * share);
    }

    private void Show(Color color) => Control.SetValue(brush, new ImmutableSolidColorBrush(color));
}
