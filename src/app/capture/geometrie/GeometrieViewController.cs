using Pelvora.Core;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Type, ground plan, roof, storeys and windows of the house.</summary>
public sealed class GeometrieViewController() : SceneBaseController(
    SceneMode.Geometrie, AppGlobal.AppState.Geometrie3D, new("In den Geometrie-Modus gewechselt", "Changed to geometry-mode"), 320)
{
    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (active)
            CameraAnimation.Instance.StartGeometrieCam();
    }

    public override void ResetCamera() => CameraAnimation.Instance.StartGeometrieCam();

    public override void CheckObjectClick(HausTeil teil)
    {
    }

    protected override IEnumerable<CapturePage> CreatePages()
    {
        yield return new GebaeudeartSettings();
    }
}
