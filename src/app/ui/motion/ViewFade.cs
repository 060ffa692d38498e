using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Slides a whole view sideways, a twentieth of its width in each fixed step.</summary>
public abstract class ViewFade(Control view) : StepChange(view)
{
    private const double StepShare = 0.05;

    protected override double Value
    {
        get => ControlRect.GetPosition(Control).X;
        set => ControlRect.SetPosition(Control, ControlRect.GetPosition(Control).WithX(value));
    }

    protected double ViewWidth => Control.Bounds.Width;

    protected void SlideTo(double x) => Begin(x, StepShare * ViewWidth);
}

/// <summary>Slides a view in from one side to its place.</summary>
public sealed class ViewFadeIn(Control view) : ViewFade(view)
{
    public event Action? OnFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    /// <param name="direction">Where the view moves to: <c>left</c> comes in from the right edge.</param>
    public void Initialize(FadeDirection direction)
    {
        Value = direction switch
        {
            FadeDirection.left => ViewWidth,
            FadeDirection.right => -ViewWidth,
            _ => 0,
        };
        SlideTo(0);
    }
}

/// <summary>Slides a view out over one side.</summary>
public sealed class ViewFadeOut : ViewFade
{
    private ViewController? m_controller;

    public ViewFadeOut(Control view)
        : base(view) => Arrived += () => OnFinished?.Invoke(m_controller);

    /// <summary>With the screen given by <see cref="SetParentController"/>.</summary>
    public event Action<ViewController?>? OnFinished;

    public void SetParentController(ViewController controller) => m_controller = controller;

    public void Initialize(FadeDirection direction) => SlideTo(direction switch
    {
        FadeDirection.left => -ViewWidth,
        FadeDirection.right => ViewWidth,
        _ => Value,
    });
}
