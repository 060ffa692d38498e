using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

/// <summary>The rows from which records build themselves; an empty list when there are none.</summary>
public sealed partial class DbManager
{
    /// <summary>Every project without its picture, which a list loads when it shows it.</summary>
    public IReadOnlyList<DbRow> LoadProjectRows()
    {
        try
        {
            var columns = SqliteConnection.ExecuteQuery("SELECT name FROM pragma_table_info('Projekt') WHERE name <> 'ProjektBild'").Rows;
            var names = string.Join(", ", columns.Select(column => column.GetText("name")));
            return SqliteConnection.ExecuteQuery($"SELECT {names} FROM Projekt").Rows;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error("Fehler in SelectTable: " + ex.Message);
            return [];
        }
    }

    public IReadOnlyList<DbRow> LoadGeschosse(Guid pHausUUID, string orderField) =>
        LoadChildren("Geschoss", "Haus_UUID", pHausUUID, orderField);

    public IReadOnlyList<DbRow> LoadDach(Guid pHausUUID) => LoadDbByForeignKey("Dach", "Haus_UUID", pHausUUID);

    public IReadOnlyList<DbRow> LoadWaende(Guid pGeschossUUID) => LoadDbByForeignKey("Wand", "Geschoss_UUID", pGeschossUUID);

    public IReadOnlyList<DbRow> LoadFenster(Guid pWandUUID, string orderField) =>
        LoadChildren("Fenster", "Wand_UUID", pWandUUID, orderField);

    public IReadOnlyList<DbRow> LoadRaeume(Guid pGeschossUUID, string orderField) =>
        LoadChildren("Raum", "Geschoss_UUID", pGeschossUUID, orderField);

    private IReadOnlyList<DbRow> LoadChildren(string table, string foreignField, Guid parent, string orderField) =>
        SelectTableASC(dbCRUD.Children(table, foreignField, parent), orderField)?.Rows ?? [];
}
