/*
 * Holds one ready-made PlanAenderung per reason, carrying only its Grund, which the plan
 * operations return in place of a change.
 */
using Pelvora.Core;

namespace Pelvora.Plan;

/// <summary>Why a plan cannot be changed as wished.</summary>
internal static class Refusal
{
    public static readonly PlanAenderung NotClosed = Because(new(
        "Die Wände eines Raums schließen sich nicht!",
        "The walls of a room do not close!"));

    /// <summary>
    /// Tiles that meet only at a corner also end here, as they form two outer rings.
    /// </summary>
    public static readonly PlanAenderung Apart = Because(new("Neue Teilstücke müssen untereinander verbunden sein!"));

    /// <summary>
    /// One piece, but with a hole: the hole counts as a second ring.
    /// </summary>
    public static readonly PlanAenderung Ring = Because(new("Kreisformen sind nicht erlaubt!", "Circular rooms are not allowed!"));

    /// <summary>
    /// Checked only when tiles alone form the room: 299 mm between centre lines is refused, 300
    /// passes.
    /// </summary>
    public static readonly PlanAenderung SmallRaum = Because(new("Zu kleiner Raum!", "Too small room!"));

    public static readonly PlanAenderung ShortWand = Because(new("Zu kurze Wand (min. 0,2m)"));

    public static readonly PlanAenderung Conflict = Because(new(
        "Ändern der Wandlänge nicht möglich, da sie in einem Konflikt zu einer anderen Wand steht!",
        "Changing the length of the Wall not possible. It is in conflict to another wall!"));

    private static PlanAenderung Because(I18n_String grund) => new() { Grund = grund };
}
