/*
 * Supplies the tile tab with the rooms of all storeys as one list. Add stores a room on the ground
 * floor and opens its form at once, and Open hands Add on to the form for the next room. Deleting
 * has to find the storey again, because rooms are removed through the storey that holds them.
 */
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The rooms of the house.</summary>
public sealed class UC_RaumAssistent : KachelTab
{
    public override I18n_String AddText => new("Raum hinzufügen", "Add a room");

    protected override IEnumerable<Record> Records => Haus.Geschosse.Values.SelectMany(geschoss => geschoss.AssistentRaeume);

    /// <summary>
    /// The number comes from the rooms of all storeys, not just the ground floor: two there and one
    /// above make the new one "Raum 4".
    /// </summary>
    public override void Add()
    {
        if (Navigation.BlockNavigation)
            return;
        // German in both languages, as the room's use is.
        Entry.TryStore(() => Open(Haus.Erdgeschoss.AddRaum("Raum " + (Records.Count() + 1))));
    }

    protected override void Open(Record record) =>
        Navigation.Open(() => new VC_RaumAssistent((AssistentRaum)record) { AddNext = Add });

    protected override void Show(AssistentButton tile, Record record)
    {
        var raum = (AssistentRaum)record;
        (tile.Title, tile.UpperRight, tile.LowerRight) =
            (raum.Name, raum.Temperatur + " °C", ((double)raum.Raumflaeche).DoubleToString("0.##") + " m²");
        tile.SetUpperLeft(raum.Beheizt ? Kachelzeichen.Beheizt : Kachelzeichen.Unbeheizt);
        tile.CenterIcon = GetIconForRoom(raum.Nutzungsart);
    }

    protected override (I18n_String Title, I18n_String Question) AskToDelete(int count) => count == 1
        ? (new("1 Raum löschen?"), new("Wollen Sie den ausgewählten Raum wirklich löschen?"))
        : (new(count + " Räume löschen?"), new("Wollen Sie die ausgewählten Räume wirklich löschen?"));

    /// <summary>
    /// First throws if no storey holds the room; the search therefore runs inside the action given
    /// to TryDelete, together with the removal.
    /// </summary>
    protected override void Delete(Record record) => Entry.TryDelete(() =>
        Haus.Geschosse.Values.First(geschoss => geschoss.AssistentRaeume.Contains(record)).RemoveRaum((AssistentRaum)record));

    /// <summary>
    /// Uses without a picture of their own fall back to the floor plan, so a new member of the enum
    /// still gets an icon.
    /// </summary>
    private static string GetIconForRoom(RaumNutzungsArt nutzung) => nutzung switch
    {
        RaumNutzungsArt.Wohnraum => "bild_wohnzimmer",
        RaumNutzungsArt.Schlafraum => "bild_schlafzimmer",
        RaumNutzungsArt.Kueche => "bild_kueche",
        RaumNutzungsArt.Bad_Dusche_Umkleide => "bild_bad",
        RaumNutzungsArt.WC => "bild_wc",
        _ => "bild_raumplan",
    };
}
