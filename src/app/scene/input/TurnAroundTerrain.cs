using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>
/// Turns the camera round the house while a finger that went down on the ground moves sideways: the further it is from
/// where it began or last rested, the faster.
/// </summary>
public sealed class TurnAroundTerrain : TouchComponent
{
    private const float MouseSpeed = 0.04f;
    private const float ButtonStep = 2;

    private static float TouchSpeed => 0.01f / SceneInput.PixelsPerUnit;

    private static readonly Vector3 target = Vector3.Zero;

    // Of the fingers that went down on the ground: where each began or last rested.
    private readonly Dictionary<int, Vector2> m_startPoints = [];

    /// <summary>Degrees about the vertical axis; nothing while turning is locked. Without a camera the main one turns.</summary>
    public static void RotateCamera(Camera? pCamera, float pAngle)
    {
        if (!MainManager.Instance.LockRotation)
            (pCamera ?? Camera.Main)?.Object.TurnAround(target, Vector3.UnitY, pAngle);
    }

    /// <summary>The main camera, locked or not.</summary>
    public static void RotateCamera(float pAngle) => Camera.Main?.Object.TurnAround(target, Vector3.UnitY, pAngle);

    public static void moveTerrain(Vector2 pStart, Vector2 pEnd, bool pTouch) =>
        RotateCamera((pEnd.X - pStart.X) * (pTouch ? TouchSpeed : MouseSpeed));

    /// <summary>A step to the side of the screen on which the point lies.</summary>
    public static void moveTerrain(Vector2 pEnd)
    {
        if (Camera.Main is { } camera)
            RotateCamera(pEnd.X > (int)camera.ScreenSize.X / 2 ? ButtonStep : -ButtonStep);
    }

    /// <summary>Whether an object of exactly that name is seen at a point of the screen.</summary>
    public static bool checkSelect(Vector2 pPosition, string pName) =>
        Camera.Main is { } camera && Raycast3D.Raycast(camera.ScreenPointToRay(pPosition), out var hit) && hit.Object.Name == pName;

    protected override void OnTouches(IReadOnlyList<SceneTouch> touches)
    {
        // Whoever leaves the view takes his fingers along without an end.
        if (touches.Count == 0)
            m_startPoints.Clear();
        if (CameraAnimation.Instance.ActivCamTopDownMode || touches.Count == 0 || touches[0].TapCount > 1)
            return;

        foreach (var touch in touches)
        {
            switch (touch.Phase)
            {
                case TouchPhase.Began when IsOnTerrain(touch):
                case TouchPhase.Stationary when m_startPoints.ContainsKey(touch.FingerId):
                    m_startPoints[touch.FingerId] = touch.Position;
                    break;
                case TouchPhase.Moved when m_startPoints.TryGetValue(touch.FingerId, out var start):
                    RotateCamera(null, (touch.Position.X - start.X) * TouchSpeed);
                    break;
                case TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled:
                    m_startPoints.Remove(touch.FingerId);
                    break;
            }
        }
    }

    private static bool IsOnTerrain(SceneTouch touch) =>
        Camera.Main is { } camera && Raycast3D.Raycast(camera.ScreenPointToRay(touch.Position), out var hit, touch.FingerId)
        && hit.Object.Tag == GardenScene.TerrainTag;
}
