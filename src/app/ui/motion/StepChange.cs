using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Brings one number of a control, such as its height, to a target in equal steps.</summary>
public abstract class StepChange(Control control) : ControlAnimation(control)
{
    private SteppedValue m_way;

    protected abstract double Value { get; set; }

    protected void Begin(double target, double step)
    {
        m_way = new SteppedValue(target, Math.Abs(step));
        Begin();
    }

    protected override bool Step()
    {
        if (!m_way.IsAway(Value))
            return false;
        Value = m_way.Next(Value);
        return true;
    }

    protected override void Arrive() => Value = m_way.Target;
}
