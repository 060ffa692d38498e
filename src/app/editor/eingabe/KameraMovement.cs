using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Editor;

/// <summary>Moves and zooms the cameras of the plan and of the rooms in 3D. Points are those of the camera's screen.</summary>
public static partial class KameraMovement
{
    // Metres above and below the middle of the plan, or degrees from the lower to the upper edge.
    private const float Smallest = 1;
    private const float Largest = 80;

    private const float SensitivityDistanceMWheel = 15;

    // The share of a step that is taken at once.
    private const float Damping = 1 / 3f;

    /// <summary>Zooms by the wheel or a button, about the middle.</summary>
    /// <param name="pDirection">0.1 for one notch or press; a positive one zooms in.</param>
    public static void Pinch(Camera pCamera, float pDirection)
    {
        var distance = Distance(pCamera);
        var target = Math.Clamp(distance - SensitivityDistanceMWheel * pDirection, Smallest, Largest);
        Zoom(pCamera, distance + (target - distance) * Damping);
    }

    /// <summary>Zooms by two fingers. What lies between them stays there.</summary>
    public static void Pinch(Camera pCamera, (Vector2 First, Vector2 Second) before, (Vector2 First, Vector2 Second) after)
    {
        var (old, spread) = (Vector2.Distance(before.First, before.Second), Vector2.Distance(after.First, after.Second));
        var middle = (before.First + before.Second) / 2;
        var place = FindGround(pCamera, middle);
        if (old > 0 && spread > 0)
            Zoom(pCamera, Distance(pCamera) * old / spread);
        Move(pCamera, place, FindGround(pCamera, (after.First + after.Second) / 2));
    }

    /// <summary>Moves the view along the ground. What lay under the finger stays under it.</summary>
    public static void Drag(Camera pCamera, Vector2 from, Vector2 to) => Move(pCamera, FindGround(pCamera, from), FindGround(pCamera, to));

    private static void Move(Camera camera, Vector3? from, Vector3? to)
    {
        if (from is { } start && to is { } end)
            camera.Object.Position += start - end;
    }

    /// <summary>None where the camera looks above the ground.</summary>
    private static Vector3? FindGround(Camera camera, Vector2 point)
    {
        var ray = camera.ScreenPointToRay(point);
        return ray.Direction.Y < 0 ? ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y) : null;
    }

    private static float Distance(Camera camera) => camera.IsOrthographic ? camera.OrthographicSize : camera.FieldOfView;

    private static void Zoom(Camera camera, float distance)
    {
        distance = Math.Clamp(distance, Smallest, Largest);
        if (camera.IsOrthographic)
            camera.OrthographicSize = distance;
        else
            camera.FieldOfView = distance;
    }
}
