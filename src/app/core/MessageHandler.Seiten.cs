/*
 * Finds the messages of one side of the house from its enum value, so that callers can loop over
 * sides instead of naming each field. Every lookup returns a Message pairing the handler list with
 * the setter of that side. The pair is made anew on each call but refers to the same list, so a
 * handler added through it is heard like one added to the field. The two halves must belong to the
 * same side, or a panel would listen to one wall and write to another.
 */
using static Pelvora.Core.EnumClasses.WandTypen;

namespace Pelvora.Core;

// The messages that every side of the house has, by side.
public sealed partial class MessageHandler
{
    /// <summary>
    /// Send is the setter itself, so a value sent through it takes the same path as a direct call.
    /// As a delegate it has no default for option, which must be passed each time.
    /// </summary>
    public Message<double> Wandlaenge(EnumClasses.WandTypen seite) => seite switch
    {
        A_Seite => new(setWandlaenge_A, SetWandlaenge_A),
        B_Seite => new(setWandlaenge_B, SetWandlaenge_B),
        C_Seite => new(setWandlaenge_C, SetWandlaenge_C),
        D_Seite => new(setWandlaenge_D, SetWandlaenge_D),
        E_Seite => new(setWandlaenge_E, SetWandlaenge_E),
        F_Seite => new(setWandlaenge_F, SetWandlaenge_F),
        G_Seite => new(setWandlaenge_G, SetWandlaenge_G),
        H_Seite => new(setWandlaenge_H, SetWandlaenge_H),
        J_Seite => new(setWandlaenge_J, SetWandlaenge_J),
        _ => throw new ArgumentOutOfRangeException(nameof(seite), seite, null),
    };

    /// <summary>
    /// J_Seite has a length but no contact area, so it throws here and in
    /// Beruehrungsflaeche_Checked; a loop over the sides of Wandlaenge cannot be reused as it is.
    /// </summary>
    public Message<double> Beruehrungsflaeche(EnumClasses.WandTypen seite) => seite switch
    {
        A_Seite => new(setBeruehrungsflaeche_A, SetBeruehrungsflaeche_A),
        B_Seite => new(setBeruehrungsflaeche_B, SetBeruehrungsflaeche_B),
        C_Seite => new(setBeruehrungsflaeche_C, SetBeruehrungsflaeche_C),
        D_Seite => new(setBeruehrungsflaeche_D, SetBeruehrungsflaeche_D),
        E_Seite => new(setBeruehrungsflaeche_E, SetBeruehrungsflaeche_E),
        F_Seite => new(setBeruehrungsflaeche_F, SetBeruehrungsflaeche_F),
        G_Seite => new(setBeruehrungsflaeche_G, SetBeruehrungsflaeche_G),
        H_Seite => new(setBeruehrungsflaeche_H, SetBeruehrungsflaeche_H),
        _ => throw new ArgumentOutOfRangeException(nameof(seite), seite, null),
    };

    /// <summary>Whether the side touches a neighbour.</summary>
    public Message<bool> Beruehrungsflaeche_Checked(EnumClasses.WandTypen seite) => seite switch
    {
        A_Seite => new(setBeruehrungsflaeche_A_Checked, SetBeruehrungsflaeche_A_Checked),
        B_Seite => new(setBeruehrungsflaeche_B_Checked, SetBeruehrungsflaeche_B_Checked),
        C_Seite => new(setBeruehrungsflaeche_C_Checked, SetBeruehrungsflaeche_C_Checked),
        D_Seite => new(setBeruehrungsflaeche_D_Checked, SetBeruehrungsflaeche_D_Checked),
        E_Seite => new(setBeruehrungsflaeche_E_Checked, SetBeruehrungsflaeche_E_Checked),
        F_Seite => new(setBeruehrungsflaeche_F_Checked, SetBeruehrungsflaeche_F_Checked),
        G_Seite => new(setBeruehrungsflaeche_G_Checked, SetBeruehrungsflaeche_G_Checked),
        H_Seite => new(setBeruehrungsflaeche_H_Checked, SetBeruehrungsflaeche_H_Checked),
        _ => throw new ArgumentOutOfRangeException(nameof(seite), seite, null),
    };

    /// <summary>Who hears a message, and how it is sent.</summary>
    public readonly record struct Message<T>(HandlerList<T> Handlers, MessageReceiver<T> Send);
}
