using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>
/// Turns its object with one finger, about the upright axis for swipes to the side and about a level one for swipes up and
/// down: as long as the finger is held away from where it began, and the faster the further it is.
/// </summary>
public sealed class RotateBySwipe : TouchComponent
{
    private Vector2? m_start;
    private Vector3? m_axis;
    private float m_speedMod = 1;

    /// <summary>A swipe turns about the axis with which it began.</summary>
    public bool onlyOneAxisAtTime { get; set; }

    public Vector3 rotationPoint { get; set; }

    /// <summary>A finger over a control does not swipe.</summary>
    public bool IgnoreGuiFingers { get; set; } = true;

    /// <summary>Above 0; anything else means 1.</summary>
    public float speedMod
    {
        get => m_speedMod;
        set => m_speedMod = value > 0 ? value : 1;
    }

    /// <summary>Pixels in each direction that do not turn yet.</summary>
    public float beginOffset { get; set; } = 1;

    /// <summary>Puts the object back as it was made.</summary>
    public void ResetTrans() => Object.ResetTransformation();

    protected override void OnTouches(IReadOnlyList<SceneTouch> touches)
    {
        var swipe = FindSwipe(touches);
        Turn(swipe.X, Vector3.UnitY);
        Turn(swipe.Y, -Vector3.UnitX);
    }

    private Vector2 FindSwipe(IReadOnlyList<SceneTouch> touches)
    {
        if (touches is not [{ Phase: not (TouchPhase.Ended or TouchPhase.Canceled) } touch])
        {
            if (touches.Count < 2)
                (m_start, m_axis) = (null, null);
            return default;
        }

        if (IgnoreGuiFingers && SceneInput.IsPointerOverGui)
            return default;
        m_start ??= touch.Position;
        return m_start.Value - touch.Position;
    }

    private void Turn(float way, Vector3 axis)
    {
        if (MathF.Abs(way) <= beginOffset || onlyOneAxisAtTime && m_axis is { } first && first != axis)
            return;
        m_axis = axis;
        Object.TurnAround(rotationPoint, axis, way * (float)FrameClock.FixedStep * m_speedMod);
    }
}
