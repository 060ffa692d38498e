/*
 * Moves a control sideways with the pointer between MinX and MaxX, and on release either puts it
 * back or reports the end to go to.
 */
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Lets the user drag a control between two places; the listener brings it to the one that is reported.</summary>
public sealed class HorizontalDrag(Control control, double minX, double maxX) : HorizontalPan(control)
{
    private const double MinDeltaForTrigger = 50;

    private double m_startX;

    public event Action<DragResult>? OnDragFinished;

    public enum DragResult
    {
        Min = 0,
        Max = 1,
    }

    public double MinX { get; } = minX;

    public double MaxX { get; } = maxX;

    protected override void BeginDrag(double way) => m_startX = X;

    protected override void Drag(double way)
    {
        // A step that would leave the range is dropped whole and not counted: at 95 with a maximum
        // of 100, a step of 10 changes nothing.
        if (X + way < MinX || X + way > MaxX)
            return;
        X += way;
        Count(way);
    }

    protected override void EndDrag()
    {
        // Under 50 the control returns and no event is raised. Beyond that the sign of Delta picks
        // the end, unless TempDelta is 50 or more the other way.
        if (Math.Abs(Delta) < MinDeltaForTrigger)
            X = m_startX;
        else if (Delta > 0)
            OnDragFinished?.Invoke(TempDelta <= -MinDeltaForTrigger ? DragResult.Min : DragResult.Max);
        else
            OnDragFinished?.Invoke(TempDelta >= MinDeltaForTrigger ? DragResult.Max : DragResult.Min);
    }
}
