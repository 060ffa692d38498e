using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

// What panels and modes ask the camera to show.
public sealed partial class CameraAnimation
{
    /// <summary>The whole house, from as far away as its storeys need.</summary>
    public void StartGeometrieCam()
    {
        Ride(CamRotationType.LastVisiblePos, CamView.Geometrie_Overview);
        AdjustCam2FloorNumber(StoreyCount);
    }

    public void StartRoofCam() => Ride(CamRotationType.Roof, CamView.Dach);

    public void StartBauteilCam() => Ride(CamRotationType.LastVisiblePos, CamView.Bauteile_Overview);

    public void StartInfoCam() => Ride(CamRotationType.Info, CamView.Info_Overview);

    public void StartFreeRideMode() => Ride(CamRotationType.Free, CamView.FreeFlow);

    public void ResetCam2Start() => Ride(CamRotationType.Reset2Start, CamView.Geometrie_Overview);

    public void StartMoreThan2FloorsCam(CamRotationType pRotation)
    {
        // Another ride may begin before this one has taken a step: it, too, shall see the whole house.
        Keep(s_manyFloors[pRotation]);
        Ride(pRotation, CamView.ManyFloors6);
    }

    /// <summary>Round the house until something else is asked for.</summary>
    public void StartAutoRotate()
    {
        AddTarget(GO_Haus, CamRotationType.AutoRotate, CamViewPortType.NoCorrection, true);
        Start();
    }

    /// <summary>Back from a detail to the overview that it belongs to.</summary>
    public void Reset2StartUpView()
    {
        switch (currentCamView)
        {
            case CamView.Bauteile_Overview or CamView.Anlagen_Overview or CamView.ProjektModus:
                break;
            case CamView.Geometrie_Overview:
                Ride(CamRotationType.Reset2Start, CamView.Geometrie_Overview);
                break;
            case CamView.Feuerstaette or CamView.Gaszaehler or CamView.Warmwasserspeicher:
                Ride(CamRotationType.TechnicHeater, CamView.Anlagen_Overview, GO_Heizung);
                break;
            case CamView.FreeFlow:
                Ride(CamRotationType.Free, CamView.FreeFlow);
                break;
            case CamView.DemoModus:
                Ride(CamRotationType.AutoRotate, CamView.DemoModus);
                break;
            case CamView.Info_Overview:
                Ride(CamRotationType.Info, CamView.Info_Overview);
                break;
            default:
                Ride(CamRotationType.LastVisiblePos, CamView.Geometrie_Overview);
                break;
        }
    }

    /// <summary>The house has so many storeys now. The camera moves away at some numbers, and nearer again at others.</summary>
    public void AdjustCam2FloorNumber(int pFloorNumber)
    {
        if (current_RotationType == CamRotationType.TopDown)
            return;

        var ride = pFloorNumber > m_lastFloorCount ? RideWhenGrown(m_lastFloorCount, pFloorNumber)
            : pFloorNumber < m_lastFloorCount || pFloorNumber == 1 ? RideWhenShrunk(pFloorNumber)
            : null;
        if (ride == CamRotationType.Reset2Start)
            ResetCam2Start();
        else if (ride is { } many)
            StartMoreThan2FloorsCam(many);
        m_lastFloorCount = pFloorNumber;
    }

    /// <summary>The ground has no height of its own for the camera.</summary>
    public void AdjustCam2Terrain(float pTerrainHeight)
    {
    }

    /// <summary>The window has been turned: what was shown is shown from where it fits.</summary>
    public void SetPortraitModus(bool pPortrait)
    {
        m_isPortrait = pPortrait;
        m_lastVisible = OverviewOf(StoreyCount);
        if (m_LastTarget is null && currentCamView is CamView.Geometrie_Overview or CamView.ManyFloors6)
            Ride(CamRotationType.LastVisiblePos, CamView.Geometrie_Overview);
        else
            ReloadCurrentView();
    }

    /// <summary>From where a house of so many storeys is seen as a whole.</summary>
    public CameraPose OverviewOf(int storeys) => RideWhenGrown(0, storeys) is { } many ? s_manyFloors[many] : PerfectStart;

    public void ReloadCurrentView()
    {
        TargetList.Clear();
        if (m_LastTarget is not { } last)
        {
            Reset2StartUpView();
            return;
        }

        TargetList.Add(last);
        Begin();
    }

    /// <summary>From high above down to the house.</summary>
    public void Intro()
    {
        if (Camera.Main?.Object is { } camera)
            (camera.Rotation, camera.Position) = (Turns.FromEuler(90, 90, 90), new Vector3(0, 260, 0));
        AddTarget(null, CamRotationType.LastVisiblePos, CamViewPortType.NoCorrection, true);
        Begin();
    }

    /// <summary>The number on the way that moves the camera last decides, so that a house that opens with many storeys
    /// looks as if it had grown to them.</summary>
    private CamRotationType? RideWhenGrown(int from, int to)
    {
        (int Floors, CamRotationType Ride)[] rides = m_isPortrait
            ? [(5, CamRotationType.ManyFloors6Smart)]
            :
            [
                (2, CamRotationType.ManyFloors2), (3, CamRotationType.ManyFloors4), (5, CamRotationType.ManyFloors6),
                (7, CamRotationType.ManyFloors8), (11, CamRotationType.ManyFloors11),
            ];
        var passed = rides.Where(ride => ride.Floors > from && ride.Floors <= to).ToList();
        return passed.Count == 0 ? null : passed[^1].Ride;
    }

    private CamRotationType? RideWhenShrunk(int to) => (m_isPortrait, to) switch
    {
        (true, 4) or (false, 1) => CamRotationType.Reset2Start,
        (false, 3) => CamRotationType.ManyFloors2,
        (false, 4) => CamRotationType.ManyFloors4,
        (false, 6) => CamRotationType.ManyFloors6,
        (false, 10) => CamRotationType.ManyFloors8,
        _ => null,
    };

    private void Ride(CamRotationType rotation, CamView view, SceneObject? target = null)
    {
        AddTarget(target, rotation, CamViewPortType.NoCorrection, true);
        currentCamView = view;
        Begin();
    }
}
