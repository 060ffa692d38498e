/*
 * Shows one Baumzeile as a row of the tree and keeps the rows below it in step with the house. The
 * constructor sets only identity, heading style and folding; title, icon, colour, record and
 * children come from Show, which has to follow. Show and Mark both start at the top row and work
 * down through the children, and rows are matched by UUID, so a refresh reuses those that remain.
 */
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A row of the house: a record, or the heading of several.</summary>
public sealed class RoomListRow : TreeViewChild
{
    private static readonly Color s_moss = Color.Parse("#E8ECE1");

    internal RoomListRow(Baumzeile zeile)
    {
        (ObjectID, ObjectTypeID) = (zeile.UUID, (int)zeile.Art);
        // A storey looks like a heading but keeps its Record, so pressing it chooses it instead of
        // folding it.
        IsTitle = zeile.Record is null or Geschoss;
        // Rooms and the headings within them start folded; the heading of the manifolds stays
        // open.
        if (zeile.Art == TervanaElementType.Raum || (zeile.Record is null && zeile.Art != TervanaElementType.Verteiler))
            Close(false);
    }

    /// <summary>What the row stands for; what a heading lists.</summary>
    public TervanaElementType Art => (TervanaElementType)ObjectTypeID;

    /// <summary>Rows of one kind are shown by the same controls.</summary>
    internal (TervanaElementType Art, bool IsTitle) Kind => (Art, IsTitle);

    /// <summary>None for a heading.</summary>
    public Record? Record { get; private set => Set(ref field, value); }

    /// <summary>Shows the records as they are now. Rows that stay keep their state.</summary>
    internal void Show(Baumzeile zeile, Func<Baumzeile, RoomListRow> create)
    {
        // Comes first because title, icon and colour are all read from it.
        Record = zeile.Record;
        (Title, Icon) = Record is null ? HeadingOf(Art) : LookOf(Record);
        // A circuit and its heaters share the colour they have in the plan; headings, having no
        // record, get the standard one.
        IconColor = Record switch
        {
            Heizkreis kreis => HeizkreisFarben.ImPlan(kreis),
            Heizung heizung => HeizkreisFarben.ImPlan(heizung.Heizkreis),
            _ => StandardColor.StandardAppColor,
        };
        // Duplicate IDs among the children would throw. Headings of one room differ because their
        // keys mix the kind into the room's UUID. A room in two circuits has its rows under
        // different parents.
        var rows = Children.Cast<RoomListRow>().ToDictionary(row => row.ObjectID);
        // The order is that of zeile.Zeilen; rows no longer listed there drop out.
        SetChildren([.. zeile.Zeilen.Select(child => rows.GetValueOrDefault(child.UUID) ?? create(child))]);
        // Both sequences now have the same order, so each row meets its own Baumzeile. New rows
        // get their content here as well.
        foreach (var (row, child) in Children.Cast<RoomListRow>().Zip(zeile.Zeilen))
            row.Show(child, create);
    }

    /// <summary>Marks the chosen row, and the chosen room with all below it.</summary>
    internal void Mark(TreeViewChild? chosen, Guid raum)
    {
        // The colour says it of a room.
        Selected = this == chosen && Art != TervanaElementType.Raum;
        // Rows other than the room take the colour of their parent, which therefore has to be set
        // before the loop below. That carries the room's colour down to its doors and walls.
        BackgroundColor = ObjectID == raum ? s_moss : Parent?.BackgroundColor;
        foreach (var row in Children.Cast<RoomListRow>())
            row.Mark(chosen, raum);
    }

    /// <summary>
    /// The last case serves the manifolds, the only other kind that gets a heading.
    /// </summary>
    private static (I18n_String Title, string Icon) HeadingOf(TervanaElementType art) => art switch
    {
        TervanaElementType.Wand => (new("Wände", "Walls"), "wall"),
        TervanaElementType.Fenster => (new("Fenster", "Windows"), "window"),
        TervanaElementType.Tuer => (new("Türen", "Doors"), "tuer"),
        TervanaElementType.Heizflaeche => (new("Heizflächen", "Heating surfaces"), "heizkoerper"),
        _ => (new("Verteiler", "Manifolds"), "verteiler"),
    };

    /// <summary>
    /// Whatever has no case of its own is shown as the heat generator, so a new type of record
    /// needs one.
    /// </summary>
    private static (I18n_String Title, string Icon) LookOf(Record record) => record switch
    {
        Haus => (new("Gebäude", "Building"), "house"),
        Geschoss geschoss => (TitleOf(geschoss.SortNum), "Raumplan"),
        Raum raum => (new(raum.Name), GetIconForRoom(raum.Nutzungsart)),
        RaumWand => (new("Wand", "Wall"), "wall"),
        RaumFenster => (new("Fenster", "Window"), "window"),
        Tuer => (new("Tür", "Door"), "tuer"),
        Heizung heizung => (new(heizung.Bezeichnung), heizung.IsFussbodenheizung ? "fussbodenheizung" : "heizkoerper"),
        Heizkreis kreis => (new(kreis.Bezeichnung), "heizkreis"),
        Verteiler verteiler => (new(verteiler.Bezeichnung), "verteiler"),
        Heizkreispumpe => (new("Pumpe", "Pump"), "pumpe_tervana"),
        _ => (new("Wärmeerzeuger", "Heat generator"), "heating"),
    };

    /// <summary>
    /// Storey 1 is the ground floor: 2 gives "1. Geschoss", 0 gives "1. Keller" and -1 gives "2.
    /// Keller".
    /// </summary>
    private static I18n_String TitleOf(int etage) => etage switch
    {
        1 => new("Erdgeschoss", "Ground floor"),
        > 1 => new($"{etage - 1}. Geschoss", $"{etage - 1}. floor"),
        _ => new($"{1 - etage}. Keller", $"{1 - etage}. basement"),
    };

    /// <summary>
    /// Uses with no picture of their own, such as the adjoining rooms, share the last icon.
    /// </summary>
    private static string GetIconForRoom(RaumNutzungsArt nutzung) => nutzung switch
    {
        RaumNutzungsArt.Wohnraum => "Wohnzimmer",
        RaumNutzungsArt.Schlafraum => "Schlafzimmer",
        RaumNutzungsArt.Kueche => "Kueche",
        RaumNutzungsArt.Bad_Dusche_Umkleide => "Bad",
        RaumNutzungsArt.WC => "WC",
        _ => "RaumEigenschaft",
    };
}
