using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Owns the house in the 3D view: opens it, keeps the camera riding round it, and answers taps on it.</summary>
public sealed class HouseManager : GenericSingletonClass<HouseManager>
{
    /// <summary>The house for whoever captures it; none where the building is captured on its pages alone.</summary>
    public static HausSzene? Shown => MainManager.Instance.ShowsHouse ? Instance.Haus : null;

    /// <summary>None until a house has been opened.</summary>
    public HausSzene? Haus { get; private set; }

    /// <summary>Another house is shown, or something of it has changed: at most once a frame.</summary>
    public event Action? HausChanged;

    /// <summary>A part of the house has been tapped that the house itself does nothing with.</summary>
    public event Action<HausTeil>? onClickObject;

    private static CameraAnimation Rides => CameraAnimation.Instance;

    /// <summary>Takes the place of the house of the last project.</summary>
    /// <param name="scene">The root of the garden.</param>
    public void Open(SceneObject scene, Haus haus)
    {
        Haus?.Dispose();
        Haus = new HausSzene(scene, haus, () => HausChanged?.Invoke());
        HausChanged?.Invoke();
        Rides.GO_Haus = Haus.GO_Haus;
        Rides.InitCamera();
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Object.IsDestroyed)
            return;
        Object.Add<SceneTaps>().Tapped += OnClick;
        SceneInput.Pointed += OnPointed;
        Rides.RideRequested += OnRideRequested;
        OnRideRequested();
    }

    protected override void OnFixedStep()
    {
        IsMoving = Rides is { bStartCamRide: true, TargetList.Count: > 0 };
        if (IsMoving)
            Rides.StartRide();
    }

    protected override void OnDestroy()
    {
        Rides.RideRequested -= OnRideRequested;
        SceneInput.Pointed -= OnPointed;
        Haus?.Dispose();
        Haus = null;
        base.OnDestroy();
    }

    private void OnRideRequested() => IsMoving = true;

    private void OnPointed(Vector2? place)
    {
        if (Haus is { HasFreiePlaetze: true } haus)
            haus.PointAt(place is { } point ? TeilAt(point) : null);
    }

    private void OnClick(SceneTouch touch)
    {
        if (MainManager.Instance.ApplicationState.AppState == AppGlobal.AppState.Kamera3D || TeilAt(touch.Position) is not { } teil)
            return;

        if (teil.Nachbar is not { } nachbar)
            onClickObject?.Invoke(teil);
        else if (!Rides.ActivCamTopDownMode)
            Toggle(nachbar);
    }

    private HausTeil? TeilAt(Vector2 place) =>
        Camera.Main is { } camera && Raycast3D.Raycast(camera.ScreenPointToRay(place), out var hit) ? Haus?.TeilVon(hit.Object) : null;

    private static void Toggle(NebengebaeudeTyp nachbar)
    {
        if (DataManager.Instance.Current_Haus is not { } haus)
            return;
        var seite = Grundform.Nachbarseite(haus.Haustyp, nachbar);
        MessageHandler.Instance.Beruehrungsflaeche_Checked(seite).Send(Sender.Object, !haus.HasNachbar(nachbar), 1);
    }
}
