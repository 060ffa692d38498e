using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Shows the heat load of the rooms, as far as it is known, beside their names.</summary>
public static class CalcManager
{
    /// <summary>On the plan only the storey on show gets it; hidden it is everywhere.</summary>
    public static void ShowRoomStamps(bool visible)
    {
        var manager = RoomManager.Instance;
        foreach (var raum in manager.Haus?.AlleRaeume.Values ?? [])
        {
            if (!visible || manager.AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D || raum.GeschossNr == manager.AktuellesGeschoss)
                raum.HeizlastStamp = visible;
        }
    }
}
