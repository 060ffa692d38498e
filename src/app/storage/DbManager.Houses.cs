using static Pelvora.Core.EnumClasses;

namespace Pelvora.Storage;

// A project can have two houses: that of the panels, which has roofs, and that of its rooms, drawn or captured by forms, which has none.
public sealed partial class DbManager
{
    private const string HasDach = "EXISTS (SELECT 1 FROM Dach WHERE Haus_UUID = Haus.UUID)";

    // What only a house of rooms has, beside the rooms.
    private static readonly (string Table, string Column)[] s_ofRaeume =
    [
        ("Waermeerzeuger", "Haus_UUID"),
        ("Heizkreis", "Haus_UUID"),
        ("Fenster", "Vorlage_Haus_UUID"),
        ("Tuer", "Vorlage_Haus_UUID"),
        ("Heizung", "Vorlage_Haus_UUID"),
    ];

    /// <summary>The row of one of the two houses; none before it was made. Throws when it cannot be read.</summary>
    public DbRow? LoadHaus(Guid pProjektUUID, bool hasDach) => SqliteConnection.ExecuteQuery(
        $"SELECT * FROM Haus WHERE Projekt_UUID = ? AND {(hasDach ? "" : "NOT ")}{HasDach} ORDER BY ID LIMIT 1",
        StoredValue.Format(pProjektUUID)).Rows.FirstOrDefault();

    /// <summary>Older programs kept both houses in one row. The rooms and their heating move into a row of their own, with a copy of the
    /// storeys, and keep their Guids.</summary>
    public void SeparateRaeume(Guid pProjektUUID)
    {
        var hasRooms = string.Join(" OR ", s_ofRaeume.Select(part => $"EXISTS (SELECT 1 FROM {part.Table} WHERE {part.Column} = Haus.UUID)"));
        var mixed = SqliteConnection.ExecuteQuery(
            $"SELECT * FROM Haus WHERE Projekt_UUID = ? AND {HasDach} AND ({hasRooms} OR EXISTS " +
            "(SELECT 1 FROM Geschoss JOIN Raum ON Geschoss_UUID = Geschoss.UUID WHERE Haus_UUID = Haus.UUID))",
            StoredValue.Format(pProjektUUID)).Rows;
        foreach (var haus in mixed)
            SeparateRaeume(haus);
    }

    private void SeparateRaeume(DbRow haus)
    {
        string[] kept = ["Projekt_UUID", "Baujahr", "Typologie", "Typologie_GebaeudeTyp", "Typologie_Kategorie", "StampCreate", "StampEdit", "StampAdded"];
        var (old, fresh) = (haus.GetText("UUID"), StoredValue.Format(Guid.NewGuid()));
        using var transaction = OpenTransaction();
        InsertRow("Haus", [KeyValuePair.Create("UUID", (object?)fresh), .. haus.Where(cell => kept.Contains(cell.Key))]);

        // An attic counts only if somebody drew rooms there.
        var geschosse = SqliteConnection.ExecuteQuery(
            $"SELECT * FROM Geschoss WHERE Haus_UUID = ? AND (Geschosstyp < {(int)Geschosstyp.Dachgeschoss} " +
            "OR UUID IN (SELECT Geschoss_UUID FROM Raum)) ORDER BY ID", old).Rows;
        foreach (var same in geschosse.GroupBy(geschoss => geschoss.GetInt("SortNum")))
        {
            var copy = same.First().ToDictionary();
            copy.Remove("ID");
            (copy["UUID"], copy["Haus_UUID"]) = (StoredValue.Format(Guid.NewGuid()), fresh);
            copy["Geschosstyp"] = (int)(same.Key > 0 ? Geschosstyp.Normal : Geschosstyp.Keller);
            InsertRow("Geschoss", copy);
            foreach (var geschoss in same)
                Rename("Raum", "Geschoss_UUID", geschoss.GetText("UUID"), (string?)copy["UUID"]);
        }

        foreach (var (table, column) in s_ofRaeume)
            Rename(table, column, old, fresh);
        transaction.Commit();
    }

    private void Rename(string table, string column, string? old, string? value) =>
        SqliteConnection.ExecuteNonQueryWithBind($"UPDATE {table} SET {column} = ?1 WHERE {column} = ?2", [value, old], []);
}
