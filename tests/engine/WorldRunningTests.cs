/*
 * Checks when FrameClock.Main has a World to step: it must have a view, and an active component in
 * it must be moving. Runner counts its steps down and stops moving at 0. The clock is shared
 * between tests, so the constructor first lets it run out.
 */
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public sealed class WorldRunningTests
{
    private readonly World m_world = new();

    // A notice of an earlier test may still wait for its end.
    public WorldRunningTests() => Advance(500);

    [Fact]
    public void OnlyAWorldThatIsSeenAndInWhichSomethingMovesIsStepped()
    {
        var runner = new SceneObject("Läufer", m_world).Add<Runner>();
        runner.Run(3);
        Assert.False(FrameClock.Main.IsBusy);

        m_world.AddView();
        Advance(10);
        Assert.Equal(0, runner.Left);
        Assert.False(FrameClock.Main.IsBusy);

        runner.Object.IsActive = false;
        runner.Run(2);
        Assert.False(FrameClock.Main.IsBusy);
        runner.Object.IsActive = true;
        Advance(1);
        m_world.RemoveView();
        Advance(5);
        // One of the 2 steps was taken while the world was seen; the five without a view took
        // none.
        Assert.Equal(1, runner.Left);
        Assert.False(FrameClock.Main.IsBusy);

        m_world.AddView();
        // Destroyed with a step still to go, so that it is the removal that brings the clock to
        // rest.
        runner.Object.Destroy();
        Advance(1);
        Assert.False(FrameClock.Main.IsBusy);
    }

    private static void Advance(int steps)
    {
        for (var i = 0; i < steps; i++)
            FrameClock.Main.Advance(FrameClock.FixedStep);
    }

    private sealed class Runner : Component
    {
        public int Left { get; private set; }

        public void Run(int steps)
        {
            Left = steps;
            IsMoving = true;
        }

        protected override void OnFixedStep() => IsMoving = --Left > 0;
    }
}
