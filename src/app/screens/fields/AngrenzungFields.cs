/*
 * Fills selection fields with bilingual choices and ties them to a record that implements
 * IAngrenzend. A caller passes the type list that suits its component to BindAngrenzung, which
 * binds the type first and then the kind of surroundings. The choices for the second field come
 * from ArtenOf, which asks Angrenzung.Of what the component's Typ permits and looks up the names
 * in s_arten.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Whether a component is an inner or an outer one, and what lies behind it.</summary>
internal static class AngrenzungFields
{
    public static IReadOnlyList<FieldProperty> Wandtypen { get; } =
    [
        new(Bauteil_Angrenztyp.Innen, new("Innenwand", "Interior wall")),
        new(Bauteil_Angrenztyp.Aussen, new("Außenwand", "External wall")),
    ];

    public static IReadOnlyList<FieldProperty> Fenstertypen { get; } =
    [
        new(Bauteil_Angrenztyp.Aussen, new("Außenfenster", "External window")),
        new(Bauteil_Angrenztyp.Innen, new("Innenfenster", "Interior window")),
    ];

    public static IReadOnlyList<FieldProperty> Tuertypen { get; } =
    [
        new(Bauteil_Angrenztyp.Innen, new("Innentür", "Interior door")),
        new(Bauteil_Angrenztyp.Aussen, new("Außentür", "External door")),
    ];

    /// <summary>
    /// The position is the key: ArtenOf uses the numeric value of a Bauteil_Angrenzart as index, so
    /// the entries must keep the order of the enum's values, starting at 0.
    /// </summary>
    private static readonly FieldProperty[] s_arten =
    [
        new(Bauteil_Angrenzart.Aussenluft, new("Außenluft", "external")),
        new(Bauteil_Angrenzart.Erdreich, new("Erdreich", "ground")),
        new(Bauteil_Angrenzart.unbeheizt, new("unbeheizt", "unheated")),
        new(Bauteil_Angrenzart.beheizt, new("beheizt", "heated")),
    ];

    /// <summary>What can lie behind a component of this kind.</summary>
    public static IReadOnlyList<FieldProperty> ArtenOf(Bauteil_Typ typ) => [.. Angrenzung.Of(typ).Select(art => s_arten[(int)art])];

    public static void BindAngrenzung<T>(
        this RecordBindings<T> bindings, SelectionField typ, IReadOnlyList<FieldProperty> typen, SelectionField angrenzung)
        where T : Record, IAngrenzend
    {
        typ.SetList(typen);
        bindings.Add(bauteil => bauteil.Angrenztyp, (bauteil, neu) => bauteil.ChangeAngrenztyp(neu)).In(typ);
        // The list is a function of the record, since what can lie behind a component depends on
        // its Typ.
        bindings.AddChoice(angrenzung, bauteil => ArtenOf(bauteil.Typ), bauteil => bauteil.Angrenzart, (bauteil, art) => bauteil.Angrenzart = art);
    }
}
