/*
 * A TimeProvider whose timers never fire by themselves, for testing code that waits. Arming a
 * timer notes its length in Pauses and puts it among the running ones; End empties that list and
 * calls the callbacks on the calling thread. The list is locked, since timers may be armed from
 * other threads.
 */
namespace Pelvora.Tests.Ui;

/// <summary>Time that stands still: every pause and every limit lasts until the test ends it.</summary>
internal sealed class StoppedTime : TimeProvider
{
    private readonly List<Timer> m_running = [];

    /// <summary>How long each was to last, in milliseconds.</summary>
    public List<double> Pauses { get; } = [];

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    /// <summary>Ends all that run now.</summary>
    public void End()
    {
        Timer[] due;
        // The callbacks run from a copy and outside the lock. A timer armed by one of them waits
        // for the next call.
        lock (m_running)
        {
            due = [.. m_running];
            m_running.Clear();
        }

        foreach (var timer in due)
            timer.End();
    }

    private sealed class Timer(StoppedTime time, Action end) : ITimer
    {
        public Action End { get; } = end;

        /// <summary>
        /// The period is not used: a timer ends once for each time it is armed.
        /// </summary>
        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.m_running)
            {
                // Removed first, so that a timer armed again stands in the list only once. An
                // infinite time merely disarms it and is not noted as a pause.
                time.m_running.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan)
                    return true;
                time.Pauses.Add(dueTime.TotalMilliseconds);
                time.m_running.Add(this);
            }

            return true;
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
