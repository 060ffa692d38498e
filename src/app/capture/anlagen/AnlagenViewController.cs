using Pelvora.Core;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Heating, hot water and consumption.</summary>
public sealed class AnlagenViewController() : SceneBaseController(
    SceneMode.Anlagen, AppGlobal.AppState.Anlagen3D, new("In den Anlagen-Modus gewechselt", "Changed to construction-mode"), 370)
{
    /// <summary>The room with the installation has one view only.</summary>
    public override void ResetCamera()
    {
    }

    public override void CheckObjectClick(HausTeil teil)
    {
    }

    protected override IEnumerable<CapturePage> CreatePages()
    {
        yield return new HeizungSettings();
        yield return new WarmwasserSettings();
        yield return new VerbrauchSettings();
    }
}
