namespace Pelvora.Storage;

public sealed partial class DbManager
{
    private const string RaeumeOfStorey = "SELECT UUID FROM Raum WHERE Geschoss_UUID = ?1";
    private const string WaendeOfStorey = $"SELECT UUID FROM Wand WHERE Raum_UUID IN ({RaeumeOfStorey})";

    /// <summary>The walls of all rooms of a storey, in the order in which they go round their room. Throws when they cannot be read.</summary>
    public IReadOnlyList<DbRow> LoadRaumWaende(Guid pGeschossUUID) =>
        LoadOfStorey($"SELECT * FROM Wand WHERE Raum_UUID IN ({RaeumeOfStorey}) ORDER BY SortNum, ID", pGeschossUUID);

    /// <summary>The doors or windows in those walls. Throws when they cannot be read.</summary>
    public IReadOnlyList<DbRow> LoadOeffnungen(string pTableName, Guid pGeschossUUID) => LoadOfStorey(
        $"SELECT * FROM {pTableName} WHERE Wand_UUID IN ({WaendeOfStorey}) OR Wand2_UUID IN ({WaendeOfStorey}) ORDER BY ID", pGeschossUUID);

    /// <summary>The heating surfaces at those walls. Throws when they cannot be read.</summary>
    public IReadOnlyList<DbRow> LoadHeizungen(Guid pGeschossUUID) =>
        LoadOfStorey($"SELECT * FROM Heizung WHERE Wand_UUID IN ({WaendeOfStorey}) ORDER BY ID", pGeschossUUID);

    /// <summary>The links of all rooms of a storey to heating circuits. Throws when they cannot be read.</summary>
    public IReadOnlyList<DbRow> LoadHeizkreisRaum(Guid pGeschossUUID) =>
        LoadOfStorey($"SELECT Heizkreis_UUID, Raum_UUID FROM HeizkreisRaum WHERE Raum_UUID IN ({RaeumeOfStorey}) ORDER BY ID", pGeschossUUID);

    private IReadOnlyList<DbRow> LoadOfStorey(string query, Guid geschoss) =>
        SqliteConnection.ExecuteQuery(query, StoredValue.Format(geschoss)).Rows;
}
