using Pelvora.Core;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Heating, hot water and consumption, beside the room where their devices stand.</summary>
public sealed class AnlagenViewController() : SceneBaseController(
    SceneMode.Anlagen, AppGlobal.AppState.Anlagen3D, new("In den Anlagen-Modus gewechselt", "Changed to construction-mode"), 370)
{
    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (HouseManager.Shown is not { } haus)
            return;
        if (haus.bExploded)
            haus.bExploded = false;
        haus.ShowHeizraum(active);
        if (active)
            haus.SelectTechnik(null);
    }

    /// <summary>The room has one view only.</summary>
    public override void ResetCamera()
    {
    }

    /// <summary>A tap on a device opens its page, or closes it again.</summary>
    public override void CheckObjectClick(HausTeil teil)
    {
        if (teil.Technik is not { } technik)
            return;
        if (Pages.FirstOrDefault(page => ((AnlagenPage)page).Technik == technik) is not { } page)
            HouseManager.Shown?.SelectTechnik(technik);
        else
            TogglePage(page.Kontext);
    }

    protected override IEnumerable<CapturePage> CreatePages()
    {
        yield return new HeizungSettings();
        yield return new WarmwasserSettings();
        yield return new VerbrauchSettings();
    }
}
