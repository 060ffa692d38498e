using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Moves a control to a place.</summary>
public sealed class ControlMove(Control control) : ControlAnimation(control)
{
    private SteppedValue m_x;
    private SteppedValue m_y;

    public event Action? OnFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    /// <summary>The share of the way in one fixed step, for the next start.</summary>
    public double StepPercentage { private get; set; } = 0.05;

    public void Initialize(Vector finalPosition)
    {
        var start = ControlRect.GetPosition(Control);
        m_x = SteppedValue.ByShare(start.X, finalPosition.X, StepPercentage);
        m_y = SteppedValue.ByShare(start.Y, finalPosition.Y, StepPercentage);
        Begin();
    }

    protected override bool Step()
    {
        var position = ControlRect.GetPosition(Control);
        if (!m_x.IsAway(position.X) && !m_y.IsAway(position.Y))
            return false;
        ControlRect.SetPosition(Control, new Vector(m_x.Next(position.X), m_y.Next(position.Y)));
        return true;
    }

    protected override void Arrive() => ControlRect.SetPosition(Control, new Vector(m_x.Target, m_y.Target));
}
