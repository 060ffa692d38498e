using Avalonia.Controls.Primitives;
using Pelvora.Capture;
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

    /// <param name="unheat">Stores a change that leaves the room unheated, after whatever is to be asked or removed before.</param>
    public static void BindNutzung<TRaum>(this RecordBindings<TRaum> bindings, SelectionField nutzung, CustomInput temperatur,
        CustomInput luftwechsel, ToggleButton beheizt, Action<TRaum, Action> unheat)
        where TRaum : RaumRecord
    {
        nutzung.SetList(Nutzungen);
        bindings.Add(raum => raum.Nutzungsart, (raum, art) => Store(raum, () => raum.Nutzungsart = art, !RaumRecord.IsUnbeheizt(art))).In(nutzung);
        bindings.Add(raum => (double)raum.Temperatur, (raum, grad) => raum.Temperatur = (int)grad).In(temperatur);
        bindings.Add(raum => raum.Luftwechselrate, (raum, rate) => raum.Luftwechselrate = rate).In(luftwechsel);
        bindings.Add(raum => raum.Beheizt, (raum, isOn) => Store(raum, () => raum.Beheizt = isOn, isOn)).In(beheizt);
        bindings.Add(raum => raum.HatEigeneWerte).Follow(isFree =>
        {
            temperatur.SetInteractable(isFree);
            luftwechsel.SetInteractable(isFree);
            beheizt.IsEnabled = isFree;
        });

        void Store(TRaum raum, Action change, bool staysHeated)
        {
            if (staysHeated)
                change();
            else
                unheat(raum, change);
        }
    }
}
