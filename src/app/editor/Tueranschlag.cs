using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>A door opens into the room in whose wall it was placed, and hangs at the end next to a side wall. The records don't say more.</summary>
internal static class Tueranschlag
{
    /// <summary>Whether it hangs at its left end on an upper or lower wall, at its upper end on the others.</summary>
    public static bool HaengtLinks(Tuer tuer)
    {
        var box = tuer.Waende[0].Box;
        return tuer.Waende[0].IsHorizontal
            ? tuer.Mitte - box.leftX <= box.rightX - tuer.Mitte
            : box.backZ - tuer.Mitte <= tuer.Mitte - box.frontZ;
    }
}
