using System.Numerics;

namespace Pelvora.Scene;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Canceled,
}

/// <summary>A finger on the 3D view as it is in this frame. The left mouse button counts as one.</summary>
/// <param name="Position">Pixels of the view, y up from its lower edge.</param>
/// <param name="TapCount">2 for the second press of a double tap.</param>
public readonly record struct SceneTouch(int FingerId, Vector2 Position, TouchPhase Phase, int TapCount);
