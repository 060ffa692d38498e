using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Slides a control by a distance.</summary>
public abstract class ControlFade(Control control) : StepChange(control)
{
    private const double SlowestSpeed = 0.01;
    private const double FastestSpeed = 1;

    private bool m_vertical;

    public event Action? OnFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    protected override double Value
    {
        get => m_vertical ? ControlRect.GetPosition(Control).Y : ControlRect.GetPosition(Control).X;
        set
        {
            var position = ControlRect.GetPosition(Control);
            ControlRect.SetPosition(Control, m_vertical ? position.WithY(value) : position.WithX(value));
        }
    }

    /// <summary>
    /// Starts the slide; <paramref name="speed"/> is the share of the distance in one fixed step. A control that is not
    /// shown stays where it is: the answer is false and no end will be reported.
    /// </summary>
    public bool Initialize(FadeDirection direction, double distance, double speed)
    {
        if (!IsShown(Control))
            return false;

        // What appears with the slide is laid out now, not on the way.
        Control.UpdateLayout();
        m_vertical = direction is FadeDirection.up or FadeDirection.down;
        var way = direction is FadeDirection.left or FadeDirection.down ? -distance : distance;
        Begin(Value + way, distance * Math.Clamp(speed, SlowestSpeed, FastestSpeed));
        return true;
    }
}

/// <summary>Slides a control into view.</summary>
public sealed class ControlFadeIn(Control control) : ControlFade(control);

/// <summary>Slides a control out of view.</summary>
public sealed class ControlFadeOut(Control control) : ControlFade(control);
