/*
 * Drags a control along a row of stops and keeps the index of the one it belongs to in
 * CurrentStop. BeginDrag sets the distance that counts as a real drag, Drag moves the control and
 * updates the index as stops are passed, and EndDrag picks the stop to settle on.
 * SwitchToPreviousStop and SwitchToNextStop reach the same final event without a drag. That event
 * only reports the stop and its x; the listener does the moving.
 */
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// Lets the user drag a control between several stops. The listener of the end brings it to the stop that is reported.
/// </summary>
public sealed class HorizontalDragMulti(Control control) : HorizontalPan(control)
{
    private const double MinPercentForTrigger = 50;

    private double[] m_stops = [];
    /// <summary>
    /// Half the gap to the neighbouring stop: 150 between stops at 0 and 300.
    /// </summary>
    private double m_minDeltaForTrigger;

    public event Action<int, DragDirection>? OnDragBegan;

    /// <summary>The control passed a stop while it was dragged.</summary>
    public event Action<int, DragDirection>? OnStopReached;

    /// <summary>The stop to settle on, with its x.</summary>
    public event Action<int, DragDirection, double>? OnDragFinished;

    public enum DragDirection
    {
        Left = 0,
        Right = 1,
        None = 2,
    }

    public int CurrentStop { get; private set; }

    /// <param name="stops">The x of each stop, ascending.</param>
    public void SetStops(params double[] stops) => m_stops = stops;

    public void SwitchToPreviousStop() => Switch(-1);

    public void SwitchToNextStop() => Switch(1);

    protected override void BeginDrag(double way)
    {
        var direction = Math.Sign(way);
        SetTrigger(direction);
        OnDragBegan?.Invoke(CurrentStop, Name(direction));
    }

    protected override void Drag(double way)
    {
        if (m_stops.Length < 2 || way == 0)
            return;

        var direction = Math.Sign(way);
        var (before, after) = (X, X + way);
        if (!HasStop(direction) && HasReached(after, CurrentStop))
        {
            if (HasReached(before, CurrentStop))
                X = m_stops[CurrentStop];
            return;
        }

        X = after;
        Count(way);
        // Two cases go on to the report: the next stop is reached and becomes current, or the
        // control comes back over the current one. With stops 0, 300 and 600 and the middle one
        // current, going from 290 to 310 reports stop 1 again.
        if (HasStop(direction) && HasReached(after, CurrentStop + direction))
            CurrentStop += direction;
        else if (HasReached(before, CurrentStop) || !HasReached(after, CurrentStop))
            return;
        ResetCount();
        SetTrigger(direction);
        OnStopReached?.Invoke(CurrentStop, Name(direction));

        // Multiplying by the direction lets one comparison serve both ways: leftwards, 290 has
        // reached 300, as -10 times -1 is 10.
        bool HasReached(double x, int stop) => (x - m_stops[stop]) * direction >= 0;
    }

    protected override void EndDrag()
    {
        if (m_stops.Length < 2)
            return;

        var direction = Math.Sign(Delta);
        // Too short a drag settles on the current stop, with None as its direction.
        if (Math.Abs(Delta) < m_minDeltaForTrigger)
        {
            Finish(0);
        }
        else if (TempDelta * direction <= -m_minDeltaForTrigger)
        {
            // The finger turned round and went back a good way.
            Finish(-direction);
        }
        else if (direction != 0)
        {
            // Steps on only if the control is already beyond the current stop: released at 160
            // between 0 and 300, it settles on 300. Otherwise the current stop is still ahead and
            // is the target.
            if (HasStop(direction) && (X - m_stops[CurrentStop]) * direction > 0)
                CurrentStop += direction;
            Finish(direction);
        }
    }

    private static DragDirection Name(int direction) =>
        direction < 0 ? DragDirection.Left : direction > 0 ? DragDirection.Right : DragDirection.None;

    private bool HasStop(int direction) => CurrentStop + direction >= 0 && CurrentStop + direction < m_stops.Length;

    /// <summary>
    /// With no stop that way the former distance stays in force.
    /// </summary>
    private void SetTrigger(int direction)
    {
        if (direction != 0 && HasStop(direction))
            m_minDeltaForTrigger = Math.Abs(m_stops[CurrentStop + direction] - m_stops[CurrentStop]) * MinPercentForTrigger / 100;
    }

    private void Switch(int direction)
    {
        // At either end of the row nothing happens and no event is raised.
        if (BlockDrag || !HasStop(direction))
            return;
        CurrentStop += direction;
        Finish(direction);
    }

    private void Finish(int direction) => OnDragFinished?.Invoke(CurrentStop, Name(direction), m_stops[CurrentStop]);
}
