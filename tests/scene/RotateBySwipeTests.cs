using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;
using Xunit;

namespace Pelvora.Tests.Scene;

public sealed class RotateBySwipeTests : IDisposable
{
    private const int Finger = 1;

    private readonly SceneObject m_thing = new("Modell");
    private readonly RotateBySwipe m_swipe;

    public RotateBySwipeTests() => m_swipe = m_thing.Add<RotateBySwipe>();

    [Fact]
    public void AHeldFingerTurnsOnAndOnTowardsIt()
    {
        Hold(new Vector2(-50, 0), steps: 10);
        // 50 pixels at 0.02 s make a degree a step.
        Assert.Equal(10, m_thing.EulerAngles.Y, 0.01f);

        SceneInput.Release(Finger);
        SceneInput.NextFrame();
        World.Main.FixedStep();
        Assert.Equal(10, m_thing.EulerAngles.Y, 0.01f);
        m_swipe.ResetTrans();
        Assert.Equal(Quaternion.Identity, m_thing.Rotation);
    }

    [Fact]
    public void ASwipeKeepsToTheAxisWithWhichItBegan()
    {
        m_swipe.onlyOneAxisAtTime = true;
        Hold(new Vector2(0, 40), steps: 1);
        Hold(new Vector2(200, 40), steps: 5);
        Assert.Equal(0, m_thing.EulerAngles.Y, 0.01f);
        Assert.NotEqual(0, m_thing.EulerAngles.X);
    }

    public void Dispose()
    {
        SceneInput.Clear();
        m_thing.Destroy();
    }

    private static void Hold(Vector2 way, int steps)
    {
        var start = new Vector2(400, 400);
        if (SceneInput.Touches.Count == 0)
        {
            SceneInput.Press(Finger, start);
            World.Main.FixedStep();
        }
        SceneInput.Move(Finger, start + way);
        SceneInput.NextFrame();
        for (var i = 0; i < steps; i++)
            World.Main.FixedStep();
    }
}
