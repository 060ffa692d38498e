/*
 * Builds the form of one AssistentRaum and keeps it in step with the record. CreateView ties the
 * plain fields and three lists to the room through Bindings and BindListe. Each list gets its
 * rows, a way to add, a question before deleting, a way to remove and a way to open. Adding goes
 * through Create and opening through Open, and the opened form gets an AddNext that leads back to
 * the same kind of adding.
 */
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The form of a room, with its components and heating surfaces.</summary>
public sealed class VC_RaumAssistent(AssistentRaum raum) : FormViewController<AssistentRaum>(raum, new("Weiterer Raum", "Another room"))
{
    protected override string Name => Record.Name;

    protected override ContentView CreateView()
    {
        var view = new View_RaumAssistent();
        Bindings.Add(raum => raum.Name, (raum, name) => raum.Name = name).In(view.Bezeichnung);
        // This change is run directly, while the assignment of heating circuits below hands its
        // change to Entry.TryStore.
        Bindings.BindNutzung(view.Nutzung, view.Temperatur, view.Luftwechsel, view.Beheizt, (_, change) => change());
        // The lock is the inverse: a room with HatEigeneWerte is shown unlocked.
        Bindings.Add(raum => raum.HatEigeneWerte).Follow(isFree => view.ShowIsLocked(!isFree));
        Bindings.Add(raum => raum.Raumhoehe, (raum, hoehe) => raum.Raumhoehe = hoehe).In(view.Hoehe);
        // The record holds the area as decimal and the field works with double, hence a cast each
        // way.
        Bindings.Add(raum => (double)raum.Raumflaeche, (raum, flaeche) => raum.Raumflaeche = (decimal)flaeche).In(view.Flaeche);
        // Has no setter, as the volume is derived: 20 of area times 2.5 of height shows 50.
        Bindings.Add(raum => (double)raum.Raumflaeche * raum.Raumhoehe).In(view.Volumen);

        // The joined names only serve as a value to watch, since a string compares by content and
        // a fresh sequence does not. Follow ignores it and reads the names from the record again.
        Bindings.Add(raum => string.Join('\n', raum.Heizkreise.Select(kreis => kreis.Bezeichnung)))
            .Follow(_ => view.ShowHeizkreise(Record.Heizkreise.Select(kreis => kreis.Bezeichnung)));
        view.Zuordnen.Click += (_, _) => HeizkreiseField.Open(Record, (_, change) => Entry.TryStore(change));

        BindListe<Bauteil_Tervana>(view.Bauteile, raum => raum.Bauteile.Select(ToZeile), AddBauteil, new("Bauteil löschen?"),
            new("Wollen Sie das Bauteil wirklich löschen?"), Record.RemoveBauteil, OpenBauteil);
        // Both heating lists draw on the same Heizkoerper collection; the flag splits it, so they
        // share removing and opening.
        BindListe<Heizung>(view.Heizkoerper, raum => GetHeizungen(raum, false), () => AddHeizung(false), new("Heizkörper löschen?"),
            new("Wollen Sie den Heizkörper wirklich löschen?"), Record.RemoveHeizung, OpenHeizung);
        BindListe<Heizung>(view.Fussbodenheizungen, raum => GetHeizungen(raum, true), () => AddHeizung(true), new("Fußbodenheizung löschen?"),
            new("Wollen Sie die Fußbodenheizung wirklich löschen?"), Record.RemoveHeizung, OpenHeizung);
        return view;
    }

    /// <summary>
    /// Types not named here, walls among them, fall through to the "wall" sign.
    /// </summary>
    private static AssistentListe.Zeile ToZeile(Bauteil_Tervana bauteil) => new(bauteil, bauteil.Beschreibung, bauteil.Info, bauteil.Typ switch
    {
        Bauteil_Typ.Aussenfenster or Bauteil_Typ.Innenfenster or Bauteil_Typ.Dachfenster => "window-closed-variant",
        Bauteil_Typ.Aussentuer or Bauteil_Typ.Innentuer => "door",
        Bauteil_Typ.Dach or Bauteil_Typ.Decke or Bauteil_Typ.Fussboden => "layers-outline",
        _ => "wall",
    });

    private static IEnumerable<AssistentListe.Zeile> GetHeizungen(AssistentRaum raum, bool fussbodenheizung) =>
        from heizung in raum.Heizkoerper
        where heizung.IsFussbodenheizung == fussbodenheizung
        select new AssistentListe.Zeile(
            heizung, heizung.Bezeichnung, heizung.Info, fussbodenheizung ? "bild_fussbodenheizung" : "bild_heizkoerper");

    private void AddBauteil() => Create(() => Record.CreateBauteil(Record.Raumhoehe), OpenBauteil);

    private void AddHeizung(bool fussbodenheizung) => Create(() => Record.AddHeizung(fussbodenheizung), OpenHeizung);

    private void OpenBauteil(Bauteil_Tervana bauteil) => Open(() => new VC_BauteilAssistent(bauteil) { AddNext = AddBauteil });

    /// <summary>
    /// The kind of the heating picks the form and also the flag for AddNext, so the next one added
    /// is of the same kind.
    /// </summary>
    private void OpenHeizung(Heizung heizung) => Open(() => heizung.IsFussbodenheizung
        ? new VC_FussbodenheizungAssistent(heizung) { AddNext = () => AddHeizung(true) }
        : new VC_HeizkoerperAssistent(heizung) { AddNext = () => AddHeizung(false) });
}
