using Pelvora.Core;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>A page about a device of the installation, which glows while the page is open.</summary>
public abstract class AnlagenPage(TechnicTypes technik, ProgrammKontext kontext, AppGlobal.GUIState3D state,
    MessageHandler.HandlerList<Status> statusHandlers, MessageReceiver<Status> sendStatus)
    : CapturePage(kontext, state, statusHandlers, sendStatus)
{
    public TechnicTypes Technik => technik;

    public override void Activate() => HouseManager.Shown?.SelectTechnik(technik);

    public override void Deactivate() => HouseManager.Shown?.SelectTechnik(null);
}
