/*
 * Turns a window's animation frames into real-time steps of the clock. A wake requests one frame;
 * that frame advances the clock and requests another only while the clock stays busy.
 */
using Avalonia.Controls;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Drives the clock with the frames of a window, and only while somebody waits for them.</summary>
public sealed class ClockPump : IDisposable
{
    private readonly TopLevel m_window;
    private readonly FrameClock m_clock;
    private TimeSpan? m_last;
    private bool m_asked;

    public ClockPump(TopLevel window, FrameClock clock)
    {
        m_window = window;
        m_clock = clock;
        clock.Woken += Ask;
        Ask();
    }

    public void Dispose() => m_clock.Woken -= Ask;

    private void Ask()
    {
        if (m_asked || !m_clock.IsBusy)
            return;
        m_asked = true;
        m_window.RequestAnimationFrame(Tick);
    }

    private void Tick(TimeSpan now)
    {
        // Cleared before the advance, so that a wake raised during it can request the next frame;
        // the Ask below then returns at once.
        m_asked = false;
        // The first frame after a rest counts 0 seconds, which keeps idle time out of the clock.
        // Frames at 2.000 s and 2.016 s give 0.016.
        var delta = m_last is { } last ? (now - last).TotalSeconds : 0;
        m_last = now;
        m_clock.AdvanceReal(delta);
        if (m_clock.IsBusy)
            Ask();
        else
            m_last = null;
    }
}
