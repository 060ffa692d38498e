using Pelvora.Engine;

namespace Pelvora.Tests.Ui;

/// <summary>Lets the program's clock run by hand.</summary>
internal static class TestClock
{
    public static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            FrameClock.Main.Advance(FrameClock.FixedStep);
    }
}
