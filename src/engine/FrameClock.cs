using System.Runtime.CompilerServices;

namespace Pelvora.Engine;

/// <summary>
/// The one source of time. It runs only while somebody waits or subscribes: <see cref="IsBusy"/> tells the window
/// whether to ask for frames. Everything happens on the thread that calls <see cref="Advance"/>.
/// </summary>
public sealed class FrameClock
{
    public const double FixedStep = 0.02;

    // After a long pause (a file dialog, a suspended laptop) time goes on from where it stood.
    private const double LongestFrame = 0.25;

    private readonly List<Waiter> m_frameWaiters = [];
    private readonly List<Waiter> m_stepWaiters = [];
    private readonly List<Waiter> m_timeWaiters = [];
    private Action<double>? m_frame;
    private Action? m_fixedStep;
    private double m_nextStep = FixedStep;

    public static FrameClock Main { get; } = new();

    public double Time { get; private set; }

    public long FrameCount { get; private set; }

    /// <summary>The clock time that the last frame took, in seconds.</summary>
    public double FrameDuration { get; private set; }

    /// <summary>1 is real time; 0.5 is slow motion.</summary>
    public double TimeScale { get; set; } = 1;

    /// <summary>Time stands still: whoever waits goes on waiting, and no frame is asked for.</summary>
    public bool IsPaused
    {
        get;
        set
        {
            field = value;
            if (!value)
                Wake();
        }
    }

    public bool IsBusy => !IsPaused && (m_frame is not null || m_fixedStep is not null
        || m_frameWaiters.Count + m_stepWaiters.Count + m_timeWaiters.Count > 0);

    /// <summary>Every frame, with the seconds since the last one. Unsubscribe as soon as nothing moves.</summary>
    public event Action<double> Frame
    {
        add { m_frame += value; Wake(); }
        remove => m_frame -= value;
    }

    /// <summary>Every 0.02 s of clock time. Unsubscribe as soon as nothing moves.</summary>
    public event Action FixedTick
    {
        add { m_fixedStep += value; Wake(); }
        remove => m_fixedStep -= value;
    }

    /// <summary>Somebody began to wait: the window starts asking for frames.</summary>
    public event Action? Woken;

    public Pause NextFrame(CancellationToken cancel = default) => new(this, m_frameWaiters, 0, cancel);

    public Pause NextFixedStep(CancellationToken cancel = default) => new(this, m_stepWaiters, 0, cancel);

    public Pause Delay(double seconds, CancellationToken cancel = default) => new(this, m_timeWaiters, Time + seconds, cancel);

    /// <summary>One frame, <paramref name="seconds"/> after the last one. Tests call it by hand.</summary>
    public void Advance(double seconds)
    {
        if (IsPaused)
            return;

        var delta = seconds * TimeScale;
        var end = Time + delta;
        // Half a millionth of slack: 0.02 + 0.02 + … must count its steps exactly.
        for (; m_nextStep <= end + 1e-8; m_nextStep += FixedStep)
        {
            Time = m_nextStep;
            m_fixedStep?.Invoke();
            Release(m_stepWaiters, double.MaxValue);
            Release(m_timeWaiters, Time);
        }

        Time = end;
        FrameCount++;
        FrameDuration = delta;
        m_frame?.Invoke(delta);
        Release(m_timeWaiters, Time);
        Release(m_frameWaiters, double.MaxValue);
    }

    /// <summary>One frame of the window, by its own clock.</summary>
    public void AdvanceReal(double seconds) => Advance(Math.Min(seconds, LongestFrame));

    private void Wake() => Woken?.Invoke();

    // Who begins to wait during the release waits for the next one.
    private static void Release(List<Waiter> waiters, double until)
    {
        var due = waiters.FindAll(waiter => waiter.Until <= until + 1e-9);
        if (due.Count == 0)
            return;
        waiters.RemoveAll(due.Contains);
        foreach (var waiter in due)
            waiter.Continue();
    }

    private sealed class Waiter(double until, Action next)
    {
        private Action? m_next = next;
        private CancellationTokenRegistration m_registration;

        public double Until { get; } = until;

        public void CancelWith(CancellationToken cancel, Action remove) => m_registration = cancel.Register(() =>
        {
            remove();
            Continue();
        });

        public void Continue()
        {
            m_registration.Dispose();
            Interlocked.Exchange(ref m_next, null)?.Invoke();
        }
    }

    /// <summary>What a task awaits. It goes on inside <see cref="Advance"/>, or at once when it is cancelled.</summary>
    public readonly struct Pause : ICriticalNotifyCompletion
    {
        private readonly FrameClock m_clock;
        private readonly object m_waiters;
        private readonly double m_until;
        private readonly CancellationToken m_cancel;

        internal Pause(FrameClock clock, object waiters, double until, CancellationToken cancel) =>
            (m_clock, m_waiters, m_until, m_cancel) = (clock, waiters, until, cancel);

        public bool IsCompleted => m_cancel.IsCancellationRequested;

        public Pause GetAwaiter() => this;

        public void GetResult() => m_cancel.ThrowIfCancellationRequested();

        public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

        public void UnsafeOnCompleted(Action continuation)
        {
            var waiters = (List<Waiter>)m_waiters;
            var waiter = new Waiter(m_until, continuation);
            waiters.Add(waiter);
            if (m_cancel.CanBeCanceled)
                waiter.CancelWith(m_cancel, () => waiters.Remove(waiter));
            m_clock.Wake();
        }
    }
}
