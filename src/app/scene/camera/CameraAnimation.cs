using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>
/// Rides of the main camera to places where the house is seen well. Whoever wants something shown asks for a ride; each
/// fixed step then takes the camera a share of the rest of its way, from wherever it is.
/// </summary>
public sealed partial class CameraAnimation
{
    private const float timeTakenDuringLerp = 2.2f;

    /// <summary>Share of the nominal time after which the camera is as good as there.</summary>
    private const float EndOfRide = 0.4f;

    private const float AutoRotateSpeed = 10;

    private const float StoreyHeight = 5.5f;

    private CameraPose m_startUp = s_perfectStart;
    private CameraPose? m_lastVisible;
    private bool m_isPortrait;
    private bool m_isRiding;
    private int m_lastFloorCount;
    private double m_started;

    public static CameraAnimation Instance { get; } = new();

    /// <summary>That of the last step of a ride; it stays when the ride has ended.</summary>
    public static CamRotationType current_RotationType { get; set; } = CamRotationType.CenterObject;

    public List<CamTarget> TargetList { get; } = [];

    /// <summary>Ridden to again when the window is turned.</summary>
    public CamTarget? m_LastTarget { get; set; }

    /// <summary>Raises the view of the pond.</summary>
    public float m_TerrainHeightY { get; set; }

    public Vector3 PositionStartUp
    {
        get => m_startUp.Position;
        set => m_startUp = m_startUp with { Position = value };
    }

    public Quaternion RotationStartUp
    {
        get => m_startUp.Rotation;
        set => m_startUp = m_startUp with { Rotation = value };
    }

    public Vector3 PositionTop { get; set; } = new(0, 60, 0);

    public CamView currentCamView { get; set; } = CamView.none;

    /// <summary>The camera shows the floor plan from above.</summary>
    public bool ActivCamTopDownMode { get; set; }

    public int CamSpeed { get; set; } = 10;

    /// <summary>The root object of the open house; whoever builds the house sets it.</summary>
    public SceneObject? GO_Haus { get; set; }

    /// <summary>Where the heating stands in the open house; whoever builds the house sets it.</summary>
    public SceneObject? GO_Heizung { get; set; }

    /// <summary>A ride is under way: <see cref="StartRide"/> wants to be called in each fixed step.</summary>
    public bool bStartCamRide
    {
        get => m_isRiding;
        set
        {
            // Without a house to see, or a camera, a ride would never end.
            m_isRiding = value && MainManager.Instance.ShowsHouse && Camera.Main is not null;
            if (m_isRiding)
                RideRequested?.Invoke();
        }
    }

    /// <summary>The last pose that showed the whole house; the start pose before there was one.</summary>
    public Vector3 LastVisibleGEO_Position
    {
        get => LastVisible.Position;
        set => m_lastVisible = LastVisible with { Position = value };
    }

    public Quaternion LastVisibleGEO_Rotation
    {
        get => LastVisible.Rotation;
        set => m_lastVisible = LastVisible with { Rotation = value };
    }

    /// <summary>Where the house stands when the ride has ended, from the middle of the picture, in halves of its width and height.
    /// Seen from above, and in the overview of a wide window, it stands in the middle;
    /// so does what a view of the installation shows.</summary>
    public Vector2 HousePlace
    {
        get
        {
            var isRoof = currentCamView == CamView.Dach;
            var isOverview = m_isPortrait && !ActivCamTopDownMode
                && currentCamView is < CamView.Anlagen_Overview or > CamView.Pumpe_Tervana;
            if (Camera.Main is not { } camera || !isRoof && !isOverview)
                return Vector2.Zero;
            var (pose, height) = isRoof
                ? (RoofPose, StoreyHeight * (StoreyCount + 1))
                : (LastVisible, StoreyHeight * (StoreyCount + 0.5f) / 2);
            var house = Vector3.Transform(new Vector3(0, height, 0), pose.WorldToView);
            var zoom = 1 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
            return new Vector2(house.X / camera.Aspect, house.Y) * zoom / house.Z;
        }
    }

    private CameraPose LastVisible
    {
        get
        {
            if (m_lastVisible is { } pose)
                return pose;
            SetStartViewPositions();
            return Keep(m_startUp);
        }
    }

    private CameraPose PerfectStart => m_isPortrait ? s_perfectStartSmart : s_perfectStart;

    /// <summary>A ride has ended; the sender is its <see cref="CamRotationType"/>.</summary>
    public event EventHandler? CamActionDone;

    /// <summary>Somebody must begin to call <see cref="StartRide"/>.</summary>
    public event Action? RideRequested;

    /// <summary>The house has been built.</summary>
    public void InitCamera()
    {
        SetStartViewPositions();
        ActivCamTopDownMode = false;
    }

    /// <summary>Another project opens: nothing leads back to what was seen of the last one.</summary>
    public void Forget()
    {
        StopAnimation();
        TargetList.Clear();
        (m_LastTarget, m_lastVisible, m_lastFloorCount) = (null, null, 0);
        (currentCamView, current_RotationType) = (CamView.none, CamRotationType.CenterObject);
    }

    public void SetStartViewPositions() => m_startUp = PerfectStart;

    public void AddTarget(SceneObject? pTargetObject, CamRotationType pEndRotation, CamViewPortType pViewPort, bool pClear)
    {
        if (pClear)
            TargetList.Clear();
        TargetList.Add(new CamTarget(pTargetObject, pEndRotation, pViewPort));
    }

    /// <summary>Starts the ride to what was added.</summary>
    public void Start()
    {
        Begin();
        SaveLastTarget();
    }

    public void SaveLastTarget()
    {
        if (TargetList is [.., var last])
            m_LastTarget = new CamTarget(last.TargetObject, last.EndRotation, last.ViewPort);
    }

    /// <summary>The camera stays where it is.</summary>
    public void StopAnimation() => m_isRiding = false;

    /// <summary>One fixed step of the ride.</summary>
    public void StartRide()
    {
        if (Camera.Main?.Object is not { } camera)
            return;

        var share = (float)(FrameClock.Main.Time - m_started) / timeTakenDuringLerp;
        var pose = m_startUp;
        // A copy: who hears of the end may ask for the next ride.
        foreach (var target in TargetList.ToArray())
        {
            current_RotationType = target.EndRotation;
            if (target.EndRotation == CamRotationType.AutoRotate)
            {
                camera.TurnAround(GO_Haus?.Position ?? Vector3.Zero, Vector3.UnitY, AutoRotateSpeed * (float)FrameClock.FixedStep);
                continue;
            }

            TurnFirst(camera, target, Math.Clamp(share, 0, 1));
            pose = PoseOf(target, target.TargetObject is null ? LastVisible : pose);
            pose = pose with { Position = Correct(pose.Position, target) };
            Approach(camera, pose, Math.Clamp(share, 0, 1));
            if (share < EndOfRide)
                continue;

            m_isRiding = false;
            CamActionDone?.Invoke(target.EndRotation, EventArgs.Empty);
            return;
        }
    }

    /// <summary>Takes the camera into the targets themselves, by a share of the way in each frame.</summary>
    public void MoveInside()
    {
        var share = Math.Clamp(CamSpeed * (float)FrameClock.Main.FrameDuration, 0, 1);
        foreach (var target in TargetList)
        {
            if (Camera.Main?.Object is { } camera && target.TargetObject is { } goal)
                Approach(camera, new CameraPose(goal.Position, goal.Rotation), share);
        }
    }

    /// <summary>One step of the free ride, along or about the camera's own axes.</summary>
    /// <param name="pSpeed">Units of the scene, or degrees.</param>
    public void Move(MoveDirection pDirection, float pSpeed)
    {
        if (Camera.Main?.Object is not { } camera)
            return;

        var way = pDirection switch
        {
            MoveDirection.Forward => camera.Forward,
            MoveDirection.Backward => -camera.Forward,
            MoveDirection.StrafeLeft => -camera.Right,
            MoveDirection.StrafeRight => camera.Right,
            MoveDirection.Up => camera.Up,
            MoveDirection.Down => -camera.Up,
            _ => Vector3.Zero,
        };
        var turn = pDirection switch
        {
            MoveDirection.RotateUp => new Vector3(-pSpeed, 0, 0),
            MoveDirection.RotateDown => new Vector3(pSpeed, 0, 0),
            MoveDirection.RotateLeft => new Vector3(0, -pSpeed, 0),
            MoveDirection.RotateRight => new Vector3(0, pSpeed, 0),
            _ => Vector3.Zero,
        };
        camera.Position += way * pSpeed;
        if (turn != Vector3.Zero)
            camera.Rotation *= Turns.FromEuler(turn);
    }

    public void OnCamActionDone() => CamActionDone?.Invoke(this, EventArgs.Empty);

    private static void Approach(SceneObject camera, CameraPose pose, float share)
    {
        camera.Rotation = Quaternion.Slerp(camera.Rotation, pose.Rotation, share);
        camera.Position = Vector3.Lerp(camera.Position, pose.Position, share);
    }

    private static void TurnFirst(SceneObject camera, CamTarget target, float share)
    {
        if (target.TargetObject is not { } goal)
            return;
        if (target.EndRotation == CamRotationType.defaultTargetRotation)
        {
            camera.Rotation = Quaternion.Slerp(camera.Rotation, goal.Rotation, share);
        }
        else if (target.EndRotation == CamRotationType.LookAtObject && camera.Get<Camera>() is { } lens)
        {
            const float depth = 8;
            var ray = lens.ScreenPointToRay(new Vector2(goal.Position.X, goal.Position.Y));
            camera.LookAt(ray.At(depth / Vector3.Dot(ray.Direction, camera.Forward)));
        }
    }

    private void Begin()
    {
        m_started = FrameClock.Main.Time;
        bStartCamRide = true;
    }
}
