using Pelvora.Storage;

namespace Pelvora.Tests.Storage;

/// <summary>Writes files as earlier versions of the program left them, with two rows in every table.</summary>
internal static class OldDatabase
{
    // What each version added, undone from the newest to the oldest.
    private static readonly (int Version, string[] Statements)[] s_steps =
    [
        (5,
        [
            "DROP TABLE Media",
            "CREATE TABLE Media (ID INTEGER PRIMARY KEY AUTOINCREMENT, UUID VARCHAR(36) NOT NULL, Projekt_UUID VARCHAR(36), " +
            "OwnerType INTEGER, Content BLOB, StampCreate DATETIME NOT NULL, StampEdit DATETIME, StampAdded DATETIME, " +
            "StampDeleted DATETIME, StampCloudSync DATETIME)",
            "CREATE UNIQUE INDEX media_id_idx ON Media (ID)",
        ]),
        (4,
        [
            "ALTER TABLE Heizung DROP COLUMN Raum_CAD_UUID",
            "ALTER TABLE Tuer DROP COLUMN Wand_CAD_UUID",
            "ALTER TABLE Fenster DROP COLUMN Wand_CAD_UUID",
            "ALTER TABLE Wand DROP COLUMN Json",
            "ALTER TABLE Wand DROP COLUMN SortNum",
            "ALTER TABLE Tuer DROP COLUMN Json",
            "ALTER TABLE Fenster DROP COLUMN Json",
        ]),
        (3, ["ALTER TABLE Projekt DROP COLUMN BauflaechenGroesse"]),
        (2, ["ALTER TABLE Projekt DROP COLUMN AppVersion"]),
    ];

    public static void Write(string path, int version)
    {
        var database = new SqliteDatabase(path);
        database.Open();
        database.ExecuteNonQuery("BEGIN");
        foreach (var statement in DbManager.Instance.TableDefinition().Values)
            database.ExecuteNonQuery(statement);
        if (version >= 1)
            database.ExecuteNonQuery("ALTER TABLE ProjektState ADD COLUMN Dachfenster_Bearbeitet INTEGER");
        foreach (var statement in s_steps.Where(step => step.Version > version).SelectMany(step => step.Statements))
            database.ExecuteNonQuery(statement);

        foreach (var table in database.ExecuteQuery("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'").Rows)
            AddRows(database, table.GetText("name")!);
        database.ExecuteNonQuery("PRAGMA user_version = " + version);
        database.ExecuteNonQuery("COMMIT");
        database.Close();
    }

    private static void AddRows(SqliteDatabase database, string table)
    {
        var columns = database.ExecuteQuery($"SELECT name FROM pragma_table_info('{table}') WHERE name <> 'ID'").Rows
            .Select(row => row.GetText("name")!).ToList();
        foreach (var row in (string[])["a", "b"])
        {
            database.ExecuteNonQueryWithBind(
                $"INSERT INTO {table} ({string.Join(", ", columns)}) VALUES ({string.Join(", ", columns.Select(_ => "?"))})",
                [.. columns.Select(column => $"{row} {column}")], []);
        }
    }
}
