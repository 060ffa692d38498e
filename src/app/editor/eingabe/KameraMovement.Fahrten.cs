using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Editor;

// Moves that go on with every frame until they are done or cancelled.
public static partial class KameraMovement
{
    // Metres or degrees in a second; turning towards something, the shares of what is left.
    private const float Speed = 165;

    // Rounding must keep no camera on its way.
    private const float Tolerance = 1e-3f;
    private const float SameTurn = 1 - 1e-6f;

    // Round a room that fills the plan.
    private const float Rand = 1.25f;

    /// <summary>Shows the chosen room in the middle of the plan, as large as it fits.</summary>
    public static void cam2DfocusSelectedRoom()
    {
        if (RoomManager.Instance is not { SelektierterRaum: { } raum, Cam2D: var camera })
            return;

        var place = raum.Grundriss.FindeExtremPunkteRaum();
        var (width, height) = ((float)place.width, (float)place.height);
        camera.Object.Position = camera.Object.Position with { X = (float)place.x + width / 2, Z = (float)place.y - height / 2 };
        Zoom(camera, MathF.Max(height, width / camera.Aspect) / 2 * Rand);
    }

    /// <summary>Goes straight ahead until no more than that distance is left.</summary>
    public static async Task MoveTowardsTarget(Camera pCamera, Vector3 target, float distance, CancellationToken cancel = default)
    {
        while (Vector3.Distance(pCamera.Object.Position, target) is var left && left > distance + Tolerance)
        {
            pCamera.Object.Position = Vector3.Lerp(pCamera.Object.Position, target, MathF.Min(Step, left - distance) / left);
            await FrameClock.Main.NextFrame(cancel);
        }
    }

    /// <summary>Goes to a place that much above the target.</summary>
    public static Task MoveToTarget(Camera pCamera, Vector3 target, float height, CancellationToken cancel = default) =>
        MoveTowardsTarget(pCamera, target with { Y = target.Y + height }, 0, cancel);

    /// <summary>Turns until it looks at the target, upright.</summary>
    public static async Task RotateTowardsTarget(Camera pCamera, Vector3 target, CancellationToken cancel = default)
    {
        var goal = Turns.Towards(target - pCamera.Object.Position);
        while (MathF.Abs(Quaternion.Dot(pCamera.Object.Rotation, goal)) < SameTurn)
        {
            pCamera.Object.Rotation = Quaternion.Slerp(pCamera.Object.Rotation, goal, MathF.Min(1, Step));
            await FrameClock.Main.NextFrame(cancel);
        }
    }

    /// <summary>Goes round a point, which keeps its place in the picture, until the camera itself is turned that far about the axis.</summary>
    /// <param name="axis">One of the six ways along the axes of space; about any other it stays where it is.</param>
    /// <param name="angle">In degrees, as <see cref="Turns.ToEuler"/> gives them.</param>
    public static async Task RotateAroundTarget(Camera pCamera, Vector3 point, Vector3 axis, float angle, CancellationToken cancel = default)
    {
        var thing = pCamera.Object;
        var own = Vector3.Abs(axis);
        while ((own == Vector3.UnitX || own == Vector3.UnitY || own == Vector3.UnitZ) && Vector3.Dot(Turns.ToEuler(thing.Rotation), own) < angle)
        {
            var turn = Quaternion.CreateFromAxisAngle(axis, Step * MathF.PI / 180);
            (thing.Position, thing.Rotation) = (point + Vector3.Transform(thing.Position - point, turn), turn * thing.Rotation);
            await FrameClock.Main.NextFrame(cancel);
        }
    }

    private static float Step => Speed * (float)FrameClock.Main.FrameDuration;
}
