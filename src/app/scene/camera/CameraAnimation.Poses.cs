using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Scene;

// The places where rides end. They fit a house twice life size, seen with a lens of 45°.
public sealed partial class CameraAnimation
{
    private static readonly CameraPose s_perfectStart = Pose(-43.5f, 7.3f, 23.4f, 355.8f, 114.5f, 0);
    private static readonly CameraPose s_perfectStartSmart = Pose(-103, 35.9f, 18.9f, 8.53f, 100.15f, 0);
    private static readonly CameraPose s_frontal = Pose(-48, 10, 0, 0, 90, 0);
    private static readonly CameraPose s_roof = Pose(-35.4f, 38, -15.7f, 35.6f, 67.5f, 13.7f);
    private static readonly CameraPose s_roofFromRight = Pose(-19, 32, -40, 28.5f, 27, 0);
    private static readonly Quaternion s_heating = Turns.FromEuler(13.2f, 113.13f, 2.56f);
    private static readonly Quaternion s_slightlyUp = Turns.FromEuler(-15, 80, 0);

    private static readonly Dictionary<CamRotationType, CameraPose> s_fixed = new()
    {
        [CamRotationType.Front] = s_frontal,
        [CamRotationType.TopDown] = Pose(0, 53, 0, 90, 270, 0),
        [CamRotationType.Free] = Pose(-62.16f, 22.25f, 27.72f, 7.56f, 113.15f, 1.06f),
        [CamRotationType.BuildingFrontLeft_Zoom] = Pose(-23.5f, 6.51f, 17.7f, 359.49f, 118.27f, 0.96f),
        [CamRotationType.LookAtFront] = s_frontal,
        [CamRotationType.LookAtLeft] = Pose(-0.4f, 10.8f, 50.6f, 358.44f, 174.1f, 0),
        [CamRotationType.LookAtBack] = Pose(53, 10, 0, 357.12f, 271.28f, 0),
        [CamRotationType.LookAtRight] = Pose(0.1f, 9.8f, -51.1f, 357.14f, 2.13f, 0),
        [CamRotationType.LookAtFrontLeft] = Pose(-23.5f, 10.36f, 39.33f, 357.83f, 144.68f, 0),
        [CamRotationType.LookAtFrontRight] = Pose(-26.2f, 9.1f, -35.1f, 357.21f, 39.23f, 0),
        [CamRotationType.LookAtFrontalLeft] = Pose(-30.84f, 10, -5.2f, 0, 70.14f, 0),
        [CamRotationType.LookAtFrontalRight] = Pose(-30.84f, 10, 5.2f, 0, 109.86f, 0),
    };

    /// <summary>Overviews of high houses; later rides come back to the last one.</summary>
    private static readonly Dictionary<CamRotationType, CameraPose> s_manyFloors = new()
    {
        [CamRotationType.ManyFloors2] = Pose(-52.4f, 16.2f, 23.1f, 3.1f, 116.15f, 0),
        [CamRotationType.ManyFloors4] = Pose(-66, 18.4f, 23.2f, 359.4f, 107.8f, 0),
        [CamRotationType.ManyFloors6] = Pose(-78, 17, 33, 358.6f, 112.9f, 0),
        [CamRotationType.ManyFloors8] = Pose(-104, 24, 44, 357.5f, 112.9f, 0),
        [CamRotationType.ManyFloors11] = Pose(-128, 27, 49, 358, 110.9f, 0),
        [CamRotationType.ManyFloors2Smart] = Pose(-52.4f, 16.2f, 23.1f, 3.1f, 116.15f, 0),
        [CamRotationType.ManyFloors4Smart] = Pose(-66, 18.4f, 23.2f, 359.4f, 107.8f, 0),
        [CamRotationType.ManyFloors6Smart] = Pose(-119.46f, 6.6f, -14.9f, 343.8f, 82.3f, 0),
        [CamRotationType.ManyFloors8Smart] = Pose(-117.1f, 7.2f, 2.65f, 342.2f, 90.1f, 0),
        [CamRotationType.ManyFloors11Smart] = Pose(-128, 27, 49, 358, 110.9f, 0),
    };

    /// <summary>A house that is not recorded yet shows its one storey.</summary>
    private static int StoreyCount => Math.Max(1, DataManager.Instance.AktuelleAnzEtagen);

    /// <summary>From where the project picture is taken. The camera itself stays where it is.</summary>
    public static CameraPose ScreenShotPosition() => ScreenShotPosition(StoreyCount);

    public static CameraPose ScreenShotPosition(int storeys)
    {
        // Tiles show the middle of the picture: the house fits into it, from the foot of a cellar that stands out of the ground.
        const float low = -2 * HausMass.Cellar;
        var high = StoreyHeight * (storeys + 2);
        // The corner in front is nearer and looks larger than the ridge.
        var middle = new Vector3(0, (low + high) / 2 - 3, 0);
        return CameraPose.Towards(middle + new Vector3(-0.88f, 0, 0.47f) * (1.85f * (high - low) + 10), middle);
    }

    /// <summary>Towards the end of the roof that its page opens: a rectangular house has none at the front. Upright, where a page covers
    /// the lower part of the picture, from further away.</summary>
    private CameraPose RoofPose
    {
        get
        {
            var isRectangular = DataManager.Instance.Current_Haus is { Haustyp: EnumClasses.HouseTypes.R_House };
            var pose = Raise(isRectangular ? s_roofFromRight : s_roof, 9 * Math.Max(0, m_lastFloorCount - 1));
            return BackUpright(pose, 28);
        }
    }

    /// <param name="pose">Where the ride would end without a place of its own.</param>
    private CameraPose PoseOf(CamTarget target, CameraPose pose)
    {
        var type = target.EndRotation;
        if (s_fixed.TryGetValue(type, out var place))
            return currentCamView == CamView.FensterPosition ? BackUpright(place, 15) : place;
        if (s_manyFloors.TryGetValue(type, out place))
            return Keep(place);

        var at = target.TargetObject?.Position ?? pose.Position;
        switch (type)
        {
            case CamRotationType.CenterObject:
                return target.TargetObject is { } device ? Before(device, 14) : new CameraPose(at, s_heating);
            case CamRotationType.slighlyUp or CamRotationType.slightlyLeft:
                return new CameraPose(at, s_slightlyUp);
            case CamRotationType.PositionLeft:
                return new CameraPose(at - new Vector3(40, 0, 0), RotationStartUp);
            case CamRotationType.Info:
                currentCamView = CamView.Teichansicht;
                // From a little further away: the summary leaves a third of the window.
                var overview = OverviewOf(StoreyCount);
                return Raise(overview with { Position = overview.Position * (m_isPortrait ? 1 : 1.25f) }, m_TerrainHeightY);
            case CamRotationType.Roof:
                return RoofPose;
            case CamRotationType.LookRoofTop:
                return Pose(1.83f, 9 * DataManager.Instance.AktuelleAnzEtagen + 50, -3.31f, 90, 83.37f, 0);
            case CamRotationType.LastVisiblePos:
                return LastVisible;
            case CamRotationType.Reset2Start:
                return Keep(PerfectStart);
            case CamRotationType.TechnicHeater:
                currentCamView = CamView.Anlagen_Overview;
                return target.TargetObject is { } heating ? Before(heating, 18) : new CameraPose(pose.Position, s_heating);
            default:
                return pose;
        }
    }

    /// <summary>A device of the installation, as one sees it from the room. Held upright, the window shows less of the room.</summary>
    private CameraPose Before(SceneObject device, float distance)
    {
        const float eyeLevel = 2.6f;
        var middle = device.Get<MeshRenderer>()?.Bounds.Center ?? device.Position;
        var aim = middle with { Y = device.Position.Y + eyeLevel };
        return new CameraPose(aim - Vector3.Transform(Vector3.UnitZ, s_heating) * distance * (m_isPortrait ? 1.3f : 1), s_heating);
    }

    private static Vector3 Correct(Vector3 position, CamTarget target) => target.ViewPort switch
    {
        CamViewPortType.Outside => position - new Vector3(40, 0, 0),
        CamViewPortType.Inside => position + new Vector3(-6, 0.3f, 0),
        CamViewPortType.FarAway => position - new Vector3(80, 0, 0),
        CamViewPortType.Nearby => position + new Vector3(20, 0, 0),
        CamViewPortType.ZoomInTotal => (target.TargetObject?.Position ?? position) - new Vector3(5, 0, 0),
        _ => position,
    };

    /// <summary>Held upright, the window needs more distance for the same width.</summary>
    private CameraPose BackUpright(CameraPose pose, float distance) =>
        m_isPortrait ? pose with { Position = pose.Position - pose.Forward * distance } : pose;

    private CameraPose Keep(CameraPose pose)
    {
        m_lastVisible = pose;
        return pose;
    }

    private static CameraPose Raise(CameraPose pose, float height) => pose with { Position = pose.Position + new Vector3(0, height, 0) };

    private static CameraPose Pose(float x, float y, float z, float pitch, float yaw, float roll) =>
        CameraPose.FromEuler(new Vector3(x, y, z), new Vector3(pitch, yaw, roll));
}
