/*
 * Ties the use of a room, its temperature, its air change rate and whether it is heated to the
 * controls of a page. The longer BindNutzung adds the heated toggle to what the shorter one binds.
 * Changes of use and of heating pass through Store, which applies them at once or hands them to
 * the caller's unheat action. Temperature, air change and the toggle can be edited only while the
 * room reports HatEigeneWerte.
 */
using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The use of a room, and what follows from it unless the user defines it.</summary>
internal static class NutzungFields
{
    public static IReadOnlyList<FieldProperty> Nutzungen { get; } =
    [
        new(RaumNutzungsArt.Wohnraum, new("Wohnraum (beheizt)")),
        new(RaumNutzungsArt.Schlafraum, new("Schlafraum (beheizt)")),
        new(RaumNutzungsArt.Kueche, new("Küche (beheizt)")),
        new(RaumNutzungsArt.Bad_Dusche_Umkleide, new("Bad / Dusche / Umkleideraum (beheizt)")),
        new(RaumNutzungsArt.WC, new("WC-Raum (beheizt)")),
        new(RaumNutzungsArt.beheizter_Nebenraum, new("Nebenraum (beheizt)")),
        new(RaumNutzungsArt.unbeheizter_Nebenraum, new("Nebenraum (unbeheizt)")),
        new(RaumNutzungsArt.unbeheizter_Vorratsraum, new("Vorratsraum (unbeheizt)")),
        new(RaumNutzungsArt.benutzerdefiniert, new("Benutzerdefiniert")),
    ];

    /// <summary>Where nothing else says whether a room is heated.</summary>
    public static IReadOnlyList<FieldProperty> Raumtypen { get; } =
        [.. Enum.GetValues<RaumNutzungsArt>().Select(art => new FieldProperty(art, new(GetDescription(art))))];

    /// <param name="unheat">Stores a change that leaves the room unheated, after whatever is to be asked or removed before.</param>
    public static void BindNutzung<TRaum>(this RecordBindings<TRaum> bindings, SelectionField nutzung, CustomInput temperatur,
        CustomInput luftwechsel, ToggleButton beheizt, Action<TRaum, Action> unheat)
        where TRaum : RaumRecord
    {
        bindings.BindNutzung(nutzung, Nutzungen, temperatur, luftwechsel, unheat);
        // The new state of the toggle doubles as the answer to whether the room stays heated, so
        // only switching off takes the way through unheat.
        bindings.Add(raum => raum.Beheizt, (raum, isOn) => Store(raum, () => raum.Beheizt = isOn, isOn, unheat)).In(beheizt);
        bindings.Add(raum => raum.HatEigeneWerte).Follow(isFree => beheizt.IsEnabled = isFree);
    }

    /// <param name="nutzungen">How the uses are called.</param>
    /// <param name="unheat">As above.</param>
    public static void BindNutzung<TRaum>(this RecordBindings<TRaum> bindings, SelectionField nutzung, IReadOnlyList<FieldProperty> nutzungen,
        CustomInput temperatur, CustomInput luftwechsel, Action<TRaum, Action> unheat)
        where TRaum : RaumRecord
    {
        nutzung.SetList(nutzungen);
        // The use being chosen decides here, not the present one: changing from one unheated use
        // to another calls unheat as well.
        bindings.Add(raum => raum.Nutzungsart, (raum, art) => Store(raum, () => raum.ChangeNutzungsart(art), !RaumRecord.IsUnbeheizt(art), unheat))
            .In(nutzung);
        // The record holds whole degrees and the cast cuts off the rest: 20.7 is stored as 20.
        // RecordBindings shows the stored value again after each entry, so the field then reads 20
        // too.
        bindings.Add(raum => (double)raum.Temperatur, (raum, grad) => raum.Temperatur = (int)grad).In(temperatur);
        bindings.Add(raum => raum.Luftwechselrate, (raum, rate) => raum.Luftwechselrate = rate).In(luftwechsel);
        bindings.Add(raum => raum.HatEigeneWerte).Follow(isFree =>
        {
            temperatur.SetInteractable(isFree);
            luftwechsel.SetInteractable(isFree);
        });
    }

    /// <summary>
    /// The change is passed on unexecuted, so unheat may ask first, run it later or drop it. Until
    /// it has run, the record is untouched and the controls keep showing the old value.
    /// </summary>
    private static void Store<TRaum>(TRaum raum, Action change, bool staysHeated, Action<TRaum, Action> unheat)
    {
        if (staysHeated)
            change();
        else
            unheat(raum, change);
    }
}
