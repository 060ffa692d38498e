using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>Lets the hints of the plan swell and fade where somebody sees them. After ten seconds without a change they rest at full size.</summary>
/// <param name="show">Takes the share of the full size, from 0 to 1.</param>
internal sealed class HintPulse(Control plan, Action<double> show) : ControlAnimation(plan)
{
    // As few as still look smooth: without a graphics card each costs a picture of the whole window, however little has changed.
    private const int Sizes = 4;

    private const int StepsPerPulse = 60;
    private const int StepsToRest = 8 * StepsPerPulse; // ten seconds, in whole pulses

    private object? m_target;
    private int m_stepsLeft;

    /// <param name="target">What the hint points to, if somebody sees it: another one lets it pulse anew, the same one only longer.</param>
    public void Follow(object? target)
    {
        var isNew = target != m_target;
        m_target = target;
        if (target is null)
        {
            Finish();
        }
        else if (isNew || IsRunning)
        {
            m_stepsLeft = StepsToRest + m_stepsLeft % StepsPerPulse;
            Begin();
        }
    }

    protected override bool Step()
    {
        var share = 0.5 + 0.5 * Math.Cos(--m_stepsLeft * Math.Tau / StepsPerPulse);
        show(Math.Round(share * Sizes) / Sizes);
        return m_stepsLeft > 0;
    }

    protected override void Arrive()
    {
        m_stepsLeft = 0;
        show(1);
    }
}
