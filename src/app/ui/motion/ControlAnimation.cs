using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>
/// One change of one control, a step in each fixed step of the clock. A control that is hidden or taken away on the way
/// counts as arrived, so whoever waits for the end is always told.
/// </summary>
public abstract class ControlAnimation
{
    protected ControlAnimation(Control control) => Control = control;

    public Control Control { get; }

    public bool IsRunning { get; private set; }

    /// <summary>Raised once, when the target is reached.</summary>
    protected event Action? Arrived;

    /// <summary>Jumps to the target and reports the end. Nothing happens when nothing runs.</summary>
    public void Finish()
    {
        if (!IsRunning)
            return;
        Halt();
        Arrive();
        Arrived?.Invoke();
    }

    /// <summary>Stays where it is and reports nothing: for an owner who moves the control on from here.</summary>
    public void Remove()
    {
        if (IsRunning)
            Halt();
    }

    protected static bool IsShown(Control control) => control.IsAttachedToVisualTree() && control.IsEffectivelyVisible;

    /// <summary>Starts, or goes on with a new target. Listeners are there before: a control that is not shown arrives now.</summary>
    protected void Begin()
    {
        if (!IsRunning)
        {
            IsRunning = true;
            FrameClock.Main.FixedTick += OnFixedTick;
            Control.DetachedFromVisualTree += OnDetached;
        }

        if (!IsShown(Control))
            Finish();
    }

    /// <summary>One step. False when the target is within reach of it.</summary>
    protected abstract bool Step();

    /// <summary>Sets the target exactly.</summary>
    protected abstract void Arrive();

    /// <summary>The change has stopped, at its target or before.</summary>
    protected virtual void Stopped()
    {
    }

    private void OnFixedTick()
    {
        if (!IsRunning)
            return;
        if (!IsShown(Control) || !Step())
            Finish();
    }

    private void OnDetached(object? sender, VisualTreeAttachmentEventArgs e) => Finish();

    private void Halt()
    {
        IsRunning = false;
        FrameClock.Main.FixedTick -= OnFixedTick;
        Control.DetachedFromVisualTree -= OnDetached;
        Stopped();
    }
}
