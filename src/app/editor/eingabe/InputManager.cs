using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;

namespace Pelvora.Editor;

/// <summary>Tells which way a finger goes, and one tap from two. It begins where the finger went down.</summary>
internal sealed class InputManager(Vector2 lastPosition)
{
    private const float Treshold = 9;

    // Half the length of a step: so it is upright from 30° on.
    private const float UprightShare = 0.5f;

    // In seconds.
    private const double DoubleClickTime = 0.3;

    private double m_clickTimer;
    private int m_clickCount;

    public enum InputDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 3,
        Down = 4,
    }

    public enum InputType
    {
        None = 0,
        SingleTap = 1,
        DoubleTap = 2,
    }

    /// <summary>Asked once for each frame: what was tapped in the 3D view. One tap is known only when no second can follow.</summary>
    public InputType CheckUserInput()
    {
        if (SceneInput.Touches is [{ Phase: TouchPhase.Began } touch, ..] && Camera.Main is { } camera
            && Raycast3D.Raycast(camera.ScreenPointToRay(touch.Position), out _, touch.FingerId))
            m_clickCount++;
        if (m_clickCount == 0)
            return InputType.None;

        m_clickTimer += FrameClock.Main.FrameDuration;
        if (m_clickCount == 1 && m_clickTimer <= DoubleClickTime)
            return InputType.None;

        var input = m_clickCount == 2 && m_clickTimer < DoubleClickTime ? InputType.DoubleTap : InputType.SingleTap;
        (m_clickCount, m_clickTimer) = (0, 0);
        return input;
    }

    /// <summary>None until the finger has gone far enough from the last answer.</summary>
    /// <param name="position">Pixels, y up.</param>
    public InputDirection CheckInputDirection(Vector2 position)
    {
        var way = position - lastPosition;
        if (way.Length() < Treshold)
            return InputDirection.None;

        lastPosition = position;
        way = Vector2.Normalize(way);
        return way switch
        {
            { Y: >= UprightShare } => InputDirection.Up,
            { Y: <= -UprightShare } => InputDirection.Down,
            { X: > 0 } => InputDirection.Right,
            _ => InputDirection.Left,
        };
    }
}
