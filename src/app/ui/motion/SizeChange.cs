using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Brings a length of a control to a target. A second start goes on from the present length.</summary>
public abstract class SizeChange(Control control) : StepChange(control)
{
    /// <param name="speed">The share of the difference in one fixed step.</param>
    public void Initialize(double target, double speed) => Begin(target, (target - Value) * speed);
}

public sealed class WidthChange(Control control) : SizeChange(control)
{
    public event Action? OnChangeFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    protected override double Value
    {
        get => ControlRect.GetWidth(Control);
        set => ControlRect.SetWidth(Control, value);
    }
}

public sealed class HeightChange(Control control) : SizeChange(control)
{
    public event Action? OnChangeFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    protected override double Value
    {
        get => ControlRect.GetHeight(Control);
        set => ControlRect.SetHeight(Control, value);
    }
}

/// <summary>The gaps between the rows of a column of controls.</summary>
public sealed class GridSpacingChange(StackPanel column) : SizeChange(column)
{
    protected override double Value
    {
        get => column.Spacing;
        set => column.Spacing = value;
    }
}
