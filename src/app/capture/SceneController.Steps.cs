using Pelvora.Engine;
using Pelvora.Scene;

namespace Pelvora.Capture;

// Steps the world while something moves in it. A still picture costs nothing.
public sealed partial class SceneController
{
    private bool m_isStepping;
    private bool m_hasStepped;

    private static bool IsMoving =>
        SceneInput.Touches.Count > 0 || CameraAnimation.Instance is { bStartCamRide: true, TargetList.Count: > 0 };

    /// <summary>Something may begin to move.</summary>
    private void Step()
    {
        if (m_isStepping || !IsActive || !IsMoving)
            return;
        m_isStepping = true;
        FrameClock.Main.FixedTick += OnFixedTick;
        FrameClock.Main.Frame += OnFrame;
    }

    private void OnFixedTick()
    {
        m_hasStepped = true;
        World.Main.FixedStep();
        if (CameraAnimation.Instance.bStartCamRide)
            CameraAnimation.Instance.StartRide();
    }

    private void OnFrame(double delta)
    {
        // A quick frame may have had no step: what a finger did in it waits for the next.
        if (m_hasStepped)
            SceneInput.NextFrame();
        m_hasStepped = false;
        if (IsActive && IsMoving)
            return;
        m_isStepping = false;
        FrameClock.Main.FixedTick -= OnFixedTick;
        FrameClock.Main.Frame -= OnFrame;
    }
}
