namespace Pelvora.Storage;

// The rows from which records build themselves; an empty list when there are none. Every method throws when they cannot be read.
public sealed partial class DbManager
{
    private const string OfHouse =
        "Geschoss_UUID IN (SELECT UUID FROM Geschoss WHERE Haus_UUID = ?1 UNION ALL SELECT UUID FROM Dach WHERE Haus_UUID = ?1)";

    /// <summary>Every project without its picture, which a list loads when it shows it.</summary>
    public IReadOnlyList<DbRow> LoadProjectRows() => SelectWithout("ProjektBild", "Projekt", "");

    /// <summary>One cell, in a row of its own; null when there is no such row.</summary>
    public DbRow? LoadCell(string pField, string pTableName, Guid pUUID) =>
        Select($"SELECT {pField} FROM {pTableName} WHERE UUID = ?", StoredValue.Format(pUUID)).Rows.FirstOrDefault();

    /// <summary>The photos of a project without their pictures, in the order in which they were taken.</summary>
    public IReadOnlyList<DbRow> LoadFotoRows(Guid pProjektUUID)
    {
        const string Condition = " WHERE Owner_UUID = ? AND MimeType = '1' AND Content IS NOT NULL ORDER BY ID";
        return SelectWithout("Content", "Media", Condition, StoredValue.Format(pProjektUUID));
    }

    public IReadOnlyList<DbRow> LoadGeschosse(Guid pHausUUID, string orderField) =>
        LoadChildren("Geschoss", "Haus_UUID", pHausUUID, orderField);

    public IReadOnlyList<DbRow> LoadDach(Guid pHausUUID) => LoadDbByForeignKey("Dach", "Haus_UUID", pHausUUID);

    public IReadOnlyList<DbRow> LoadWaende(Guid pGeschossUUID) => LoadDbByForeignKey("Wand", "Geschoss_UUID", pGeschossUUID);

    /// <summary>The walls of all storeys and roofs of a house, in one pass over the table.</summary>
    public IReadOnlyList<DbRow> LoadHausWaende(Guid pHausUUID) => LoadOfHouse($"SELECT * FROM Wand WHERE {OfHouse}", pHausUUID);

    /// <summary>The windows of those walls, by their order on the wall.</summary>
    public IReadOnlyList<DbRow> LoadHausFenster(Guid pHausUUID) =>
        LoadOfHouse($"SELECT * FROM Fenster WHERE Wand_UUID IN (SELECT UUID FROM Wand WHERE {OfHouse}) ORDER BY SortNum", pHausUUID);

    public IReadOnlyList<DbRow> LoadFenster(Guid pWandUUID, string orderField) =>
        LoadChildren("Fenster", "Wand_UUID", pWandUUID, orderField);

    public IReadOnlyList<DbRow> LoadRaeume(Guid pGeschossUUID, string orderField) =>
        LoadChildren("Raum", "Geschoss_UUID", pGeschossUUID, orderField);

    private IReadOnlyList<DbRow> LoadChildren(string table, string foreignField, Guid parent, string orderField) =>
        SelectTableASC(dbCRUD.Children(table, foreignField, parent), orderField).Rows;

    private IReadOnlyList<DbRow> SelectWithout(string pictureColumn, string table, string condition, params string[] values)
    {
        var columns = SqliteConnection.ExecuteQuery("SELECT name FROM pragma_table_info(?) WHERE name <> ?", table, pictureColumn).Rows;
        var names = string.Join(", ", columns.Select(column => column.GetText("name")));
        return Select($"SELECT {names} FROM {table}{condition}", values).Rows;
    }

    private IReadOnlyList<DbRow> LoadOfHouse(string query, Guid haus) => Select(query, StoredValue.Format(haus)).Rows;
}
