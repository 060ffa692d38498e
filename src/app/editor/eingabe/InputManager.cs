using System.Numerics;

namespace Pelvora.Editor;

/// <summary>Tells which way a finger goes. It begins where the finger went down.</summary>
internal sealed class InputManager(Vector2 lastPosition)
{
    private const float Treshold = 9;

    // Half the length of a step: so it is upright from 30° on.
    private const float UprightShare = 0.5f;

    public enum InputDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 3,
        Down = 4,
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
