using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Slides a control up or down to a given y.</summary>
public sealed class PanelMove(Control control) : StepChange(control)
{
    private const double StandardStep = 8;

    public event Action? OnFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    protected override double Value
    {
        get => ControlRect.GetPosition(Control).Y;
        set => ControlRect.SetPosition(Control, ControlRect.GetPosition(Control).WithY(value));
    }

    /// <param name="step">The distance of one fixed step.</param>
    public void Initialize(double targetY, double step = StandardStep) => Begin(targetY, step);
}
