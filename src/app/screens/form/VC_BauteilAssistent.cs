/*
 * Builds the form for one component of a room by binding each control to a property of the record.
 * The type drives the rest: it determines which adjacencies are on offer and, with width and
 * height, what the sketch shows.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a component of a room.</summary>
public sealed class VC_BauteilAssistent(Bauteil_Tervana bauteil)
    : FormViewController<Bauteil_Tervana>(bauteil, new("Weiteres Bauteil", "Another component"))
{
    /// <summary>
    /// Built once and shared by the forms. None is filtered out, so the user cannot pick it.
    /// </summary>
    private static readonly FieldProperty[] s_typen =
        [.. Enum.GetValues<Bauteil_Typ>().Where(typ => typ != Bauteil_Typ.None).Select(typ => new FieldProperty(typ, new(GetDescription(typ, false))))];

    protected override string Name => Record.Beschreibung;

    protected override void Adjust() => Record.CorrectAngrenzart();

    protected override ContentView CreateView()
    {
        var view = new View_BauteilAssistent();
        view.Bauteiltyp.SetList(s_typen);
        // Writes through ChangeTyp rather than a plain setter, so the record handles the change of
        // type itself.
        Bindings.Add(bauteil => bauteil.Typ, (bauteil, typ) => bauteil.ChangeTyp(typ)).In(view.Bauteiltyp);
        Bindings.Add(bauteil => bauteil.Beschreibung, (bauteil, text) => bauteil.Beschreibung = text).In(view.Beschreibung);
        Bindings.AddChoice(view.Angrenzart, bauteil => AngrenzungFields.ArtenOf(bauteil.Typ), bauteil => bauteil.Angrenzart,
            (bauteil, art) => bauteil.Angrenzart = art);
        Bindings.Add(bauteil => bauteil.UWert, (bauteil, uWert) => bauteil.UWert = uWert).In(view.UWert);
        Bindings.Add(bauteil => bauteil.Breite, (bauteil, breite) => bauteil.Breite = breite).In(view.Breite);
        Bindings.Add(bauteil => bauteil.Hoehe, (bauteil, hoehe) => bauteil.Hoehe = hoehe).In(view.Hoehe);
        // Has no setter and is only displayed: 2 wide and 1.5 high gives 3.
        Bindings.Add(bauteil => bauteil.Breite * bauteil.Hoehe).In(view.Flaeche);
        // One tuple carries the three values, so the sketch receives them together.
        Bindings.Add(bauteil => (bauteil.Typ, bauteil.Breite, bauteil.Hoehe)).Follow(view.Skizze.Show);
        return view;
    }
}
