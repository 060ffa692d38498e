/*
 * Drives FrameClock by hand through Advance, so that time passes without real waiting. Tasks that
 * await a frame, a fixed step or a delay resume inside that call, which lets the tests check their
 * effects right after it. TaskHost adds named tasks that can be stopped and that report their
 * errors.
 */
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class FrameClockTests
{
    private readonly FrameClock m_clock = new();

    [Fact]
    public void FixedStepsAreCountedExactlyWhateverTheFrames()
    {
        var steps = 0;
        m_clock.FixedTick += () => steps++;
        // The frames add up to 3 s, or 150 steps of 0.02 s. The clock must carry what 0.016 leaves
        // over, and run 20 steps in the last frame.
        foreach (var frame in Enumerable.Repeat(0.016, 100).Concat(Enumerable.Repeat(0.02, 50)).Append(0.4))
            m_clock.Advance(frame);
        Assert.Equal(150, steps); // 1.6 s + 1 s + 0.4 s
    }

    [Fact]
    public void ATaskGoesOnInsideTheFrameItWaitedFor()
    {
        var log = new List<string>();
        async Task Work()
        {
            log.Add("begun");
            await m_clock.NextFrame();
            log.Add("frame");
            await m_clock.Delay(0.5);
            log.Add("delay");
        }

        // Work runs up to its first await within this call, so it has logged and is waiting before
        // time moves.
        _ = Work();
        Assert.True(m_clock.IsBusy);
        m_clock.Advance(0.01);
        Assert.Equal(["begun", "frame"], log);
        m_clock.Advance(0.4);
        Assert.Equal(2, log.Count);
        // The delay counts from the frame in which it began: 0.4 is too short, 0.4 + 0.11 passes
        // 0.5.
        m_clock.Advance(0.11);
        Assert.Equal("delay", log[^1]);
        Assert.False(m_clock.IsBusy);
    }

    [Fact]
    public void StoppingATaskEndsItAtOnceAndRunsItsEnd()
    {
        var errors = new List<string>();
        TaskHost.OnError = (operation, _) => errors.Add(operation);
        using var host = new TaskHost();
        var ended = 0;
        host.Start("turning", async cancel => { while (true) await m_clock.NextFixedStep(cancel); }, () => ended++);
        host.Start("failing", async cancel =>
        {
            await m_clock.NextFrame(cancel);
            throw new InvalidOperationException();
        }, () => ended++);

        m_clock.Advance(0.02);
        Assert.Equal(1, host.RunningCount);
        // Only the endless task is left here. Its end action must have run when StopAll returns,
        // and its cancellation is not reported as an error.
        host.StopAll();

        Assert.Equal(2, ended);
        Assert.Equal(["failing"], errors);
        Assert.False(m_clock.IsBusy);
    }

    [Fact]
    public void PausedAndSlowedTime()
    {
        m_clock.TimeScale = 0.5;
        m_clock.Advance(1);
        m_clock.IsPaused = true;
        m_clock.Advance(1);
        Assert.Equal(0.5, m_clock.Time, 9);
    }

    /// <summary>
    /// A waiting task does not make a paused clock busy. Resuming raises Woken once, which tells a
    /// listener that frames are needed again.
    /// </summary>
    [Fact]
    public void PausedTimeAsksForNoFramesUntilItGoesOn()
    {
        _ = WaitAsync();
        m_clock.IsPaused = true;
        Assert.False(m_clock.IsBusy);
        var woken = 0;
        m_clock.Woken += () => woken++;
        m_clock.IsPaused = false;
        Assert.Equal((1, true), (woken, m_clock.IsBusy));

        async Task WaitAsync() => await m_clock.NextFrame();
    }
}
