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

    private Vector2 m_startPoint;
    private bool m_active;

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
        if (CameraAnimation.Instance.ActivCamTopDownMode || touches.Count == 0 || touches[0].TapCount > 1)
            return;

        foreach (var touch in touches)
        {
            switch (touch.Phase)
            {
                case TouchPhase.Began:
                    m_startPoint = touch.Position;
                    m_active |= IsOnTerrain(touch);
                    break;
                case TouchPhase.Stationary:
                    m_startPoint = touch.Position;
                    break;
                case TouchPhase.Moved when m_active:
                    RotateCamera(null, (touch.Position.X - m_startPoint.X) * TouchSpeed);
                    break;
                case TouchPhase.Ended or TouchPhase.Canceled:
                    (m_active, m_startPoint) = (false, Vector2.Zero);
                    break;
            }
        }
    }

    private static bool IsOnTerrain(SceneTouch touch) =>
        Camera.Main is { } camera && Raycast3D.Raycast(camera.ScreenPointToRay(touch.Position), out var hit, touch.FingerId)
        && hit.Object.Tag == GardenScene.TerrainTag;
}
